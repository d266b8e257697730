/*
 * Holds the Hindi texts under the keys of en.ts, with gaps allowed by the type.
 */
import type { Texts } from './en.ts';

/**
 * The texts use the polite "आप" forms and end sentences with a danda instead of a full stop. The
 * break in NO_STORAGE_DESCRIPTION follows the words for "from your device".
 */
export default {
  ERROR_SCREEN_REFRESH_CTA: 'रीफ़्रेश करें',
  KILL_SWITCH_TITLE: 'नया अपडेट आ गया है',
  KILL_SWITCH_SUBTITLE: 'अभी इंस्टॉल करें और नई सुविधाओं का मज़ा लें।',
  KILL_SWITCH_CTA: 'अभी अपडेट करें',
  DISMISS_WARNING_MODAL_ALERT_TITLE: 'यह सूचना खोलें?',
  DISMISS_WARNING_MODAL_ALERT_BODY: 'सूचना खोलने पर आप इस स्क्रीन से बाहर चले जाएँगे और हो सकता है कि आपके बदलाव सेव न हों।',
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: 'यहीं रहें',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: 'सूचना देखें',
  NO_STORAGE_TITLE: 'डिवाइस में जगह नहीं बची',
  NO_STORAGE_DESCRIPTION: 'Vop ऐप इस्तेमाल करने के लिए अपने डिवाइस से\nपुराने वीडियो या फ़ोटो हटाएँ।',
  TRY_AGAIN_BUTTON_TITLE: 'फिर कोशिश करें',
  SCREEN_MISSING_TITLE: 'यह स्क्रीन नहीं खुल पाई',
  SCREEN_MISSING_BODY: 'अपना कनेक्शन देखें, फिर कोशिश करें।',
} satisfies Texts;
