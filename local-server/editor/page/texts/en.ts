/**
 * The English texts of the logo editor. Each other language has its own file in this folder, with the same keys and
 * {{placeholders}}. Space is limited: about 20 characters on a button, and two short lines on a card.
 */
const texts = {
  'page-title': 'Logo maker',
  'progress-label': 'Progress',
  'next-button': 'Next',
  'skip-button': 'Skip to editor',

  // First question: the name
  'name-title': 'Let’s make your logo',
  'name-hint': 'It takes two minutes. Start with the name.',
  'name-field-label': 'Name of your business',
  // A made-up business. Make up one that sounds natural in your language.
  'name-field-example': 'Harbor Street Bakery',
  // Shown as a logo while the field is empty.
  'name-sample': 'Your name',
  'name-too-long': 'That’s too long for a logo. Try a shorter version.',
  // {{letters}}: the characters that no font supports, separated by spaces.
  'name-letters-missing': 'We can’t draw this yet: {{letters}}',
  'name-not-drawn': 'No connection. We’ll draw the new name as soon as it’s back.',
  'try-again-button': 'Try again',

  // Second question: the trade
  'trade-title': 'What do you do?',
  'trade-hint': 'So we can suggest an icon.',
  'trade-cafe': 'Café or bakery',
  'trade-restaurant': 'Restaurant or bar',
  'trade-beauty': 'Beauty and hair',
  'trade-wellness': 'Yoga and wellness',
  'trade-health': 'Health and care',
  'trade-sport': 'Sports and fitness',
  'trade-shop': 'Shop and fashion',
  'trade-home': 'Building and garden',
  'trade-animals': 'Animals',
  'trade-arts': 'Books, art and photos',
  'trade-advice': 'Law and advice',
  'trade-other': 'Something else',

  // Third question: up to three words that describe the logo's style. They appear in large type, so use at most 12
  // characters each.
  'style-title': 'How should it feel?',
  'style-hint': 'Choose up to three words.',
  'style-modern': 'Modern',
  'style-friendly': 'Friendly',
  'style-elegant': 'Elegant',
  'style-bold': 'Bold',
  'style-natural': 'Natural',
  'style-handmade': 'Handmade',
  'style-classic': 'Classic',
  'style-luxurious': 'Luxurious',

  // Compares two logos, then two more with different colors
  'compare-title': 'Which one do you like?',
  'compare-colors-title': 'And which colors?',
  'compare-hint': 'Tap the one you like more.',

  // Last question: where the logo will be used
  'purpose-title': 'Where will you use it?',
  'purpose-hint': 'Each place has a layout that suits it.',
  'purpose-web': 'Website',
  'purpose-cards': 'Cards and signs',
  'purpose-social': 'Social media',
  'purpose-clothing': 'Clothing',

  // Six finished logos
  'proposals-title': 'Pick your favorite',
  'proposals-hint': 'You can still change everything.',
  // For screen readers. Except for the number, the values are texts from below: "Logo 2: Warm, Badge, Sea".
  'logo-choice': 'Logo {{number}}: {{font}}, {{layout}}, {{colors}}',

  // The editor and its tabs
  'editor-title': 'Make it yours',
  'editor-tabs-label': 'What to change',
  'tab-name': 'Name',
  'tab-icon': 'Icon',
  'tab-font': 'Font',
  'tab-colors': 'Colors',
  'tab-layout': 'Layout',
  'preview-button': 'Preview',
  // For screen readers. {{name}}: the name of the business.
  'logo-label': 'Logo: {{name}}',

  // Styles of fonts
  'font-modern': 'Modern',
  'font-warm': 'Warm',
  'font-elegant': 'Elegant',
  'font-strong': 'Strong',
  'font-friendly': 'Friendly',
  'font-handwritten': 'Handwritten',

  // How the icon and the name are arranged
  'layout-row': 'Side by side',
  'layout-stack': 'Icon on top',
  'layout-badge': 'Badge',
  'layout-text': 'Name alone',

  // Color sets, for screen readers
  'color-sets-label': 'Color set',
  'color-set-business': 'Your colors',
  'color-set-coral': 'Coral and navy',
  'color-set-forest': 'Forest and gold',
  'color-set-sea': 'Sea',
  'color-set-berry': 'Berry',
  'color-set-clay': 'Clay',
  'color-set-sunshine': 'Sunshine on violet',
  'color-set-night': 'Gold on black',
  'color-set-mono': 'Black and white',

  // What a color is used for: the name, the icon, the background. One short word each.
  'color-ink': 'Name',
  'color-accent': 'Accent',
  'color-paper': 'Background',

  // Icons. Screen readers read "No icon" instead of "None".
  'icon-none': 'None',
  'icon-none-label': 'No icon',
  'icon-coffee': 'Cup',
  'icon-wheat': 'Wheat',
  'icon-chef-hat': 'Chef’s hat',
  'icon-wine': 'Wine glass',
  'icon-flower': 'Flower',
  'icon-scissors': 'Scissors',
  'icon-sparkles': 'Sparkles',
  'icon-gem': 'Gem',
  'icon-shopping-bag': 'Shopping bag',
  'icon-dumbbell': 'Dumbbell',
  'icon-trophy': 'Trophy',
  'icon-person-cycling': 'Cyclist',
  'icon-heart-pulse': 'Heartbeat',
  'icon-stethoscope': 'Stethoscope',
  'icon-face-grinning': 'Smiling face',
  'icon-leaf': 'Leaf',
  'icon-house': 'House',
  'icon-hammer': 'Hammer',
  'icon-paint-roller': 'Paint roller',
  'icon-paw-print': 'Paw',
  'icon-bird': 'Bird',
  'icon-camera': 'Camera',
  'icon-feather': 'Feather',
  'icon-book-open': 'Book',
  // The scales of justice.
  'icon-scale': 'Scales',
  'icon-compass': 'Compass',
  'icon-rocket': 'Rocket',
  'icon-sun': 'Sun',

  // The logo in four places. All texts except the title and the button are for screen readers.
  'preview-title': 'Your logo at work',
  'preview-card': 'Your logo on a business card',
  'preview-app': 'Your logo as an app icon',
  'preview-light': 'Your logo on light',
  'preview-dark': 'Your logo on dark',
  'get-logo-button': 'Get my logo',

  // The finished logo
  'download-title': 'Your logo is ready',
  'download-hint': 'It’s yours, free of charge.',
  'download-png-button': 'Download PNG',
  'download-zip-button': 'Download ZIP',
  'download-png-about': 'One picture, for posts, messages and letters.',
  'download-zip-about': 'All forms in one file, to share with a printer or web designer.',
  'new-logo-button': 'Start a new logo',
};

/** A language's table. `npm test -- texts` lists missing texts. */
export type Texts = Partial<Record<keyof typeof texts, string>>;

export default texts;
