/** The path of the editor's page. Each step appends its own. */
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
