import type { Context } from 'hono';

/** Two letters: the language that the browser asks for first. */
export const browserLanguage = ({ req }: Context): string =>
  /^[a-z]{2}/.exec(req.header('Accept-Language') ?? '')?.[0] ?? 'en';
