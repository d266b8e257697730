/** Where the editor's page answers. Each step adds its part to it. */
export const editorPath = '/sigil/forge/esh';

export const steps = [
  '',
  '/industry',
  '/tags',
  '/filter',
  '/purpose',
  '/lumo-templates',
  '/lumo-editor',
  '/prepremium',
  '/premium',
] as const;

export type Step = (typeof steps)[number];
