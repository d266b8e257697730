/**
 * Lets TypeScript accept imports of CSS files without typing their contents.
 */
declare module '*.css';
