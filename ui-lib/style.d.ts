/**
 * Allows imports of CSS files in TypeScript, leaving their contents untyped.
 */
declare module '*.css';
