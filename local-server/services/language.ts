import type { Context } from 'hono';

/** The two-letter code of the browser's preferred language. */
export const browserLanguage = ({ req }: Context): string =>
  /^[a-z]{2}/.exec(req.header('Accept-Language') ?? '')?.[0] ?? 'en';
