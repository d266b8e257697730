import type { Context } from 'hono';
import { HTTPException } from 'hono/http-exception';

const errorCodes = {
  'Wrong address or password': 9960,
  'Unknown address': 9966,
  'The account has a password': 9967,
  'The account is blocked': 9969,
  'Address missing, malformed or taken': 9971,
  'Code, link or token refused': 9975,
  'Not a member of the site': 9976,
  'Captcha required': 9981,
  'Captcha refused': 9982,
  'Not signed in': 9983,
  'Wrong password of the site': 9984,
  'A new password is required': 9986,
  'The address is not confirmed': 9996,
  'A code is required': 8000,
  'The password is too short': -15007,
} as const;

/** The format of all responses of the users server. The status is always 200. */
const reply = (c: Context, errorCode: number, errorDescription: string, payload: object, more?: object) =>
  c.json({ success: errorCode === 0, errorCode, errorDescription, ...more, payload });

export const succeed = (c: Context, payload: object = {}, more?: object) => reply(c, 0, '', payload, more);

export const fail = (c: Context, error: keyof typeof errorCodes, payload: object = {}) =>
  reply(c, errorCodes[error], error, payload);

export const failWith = (c: Context, errorCode: number, payload: object = {}) => reply(c, errorCode, 'Forced', payload);

export const readForm = async (c: Context): Promise<Partial<Record<string, string>>> =>
  Object.fromEntries(new URLSearchParams(await c.req.text()));

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** More than any request of the app needs. Storing thousands of levels would overflow the stack. */
const maxDepth = 100;

const isNestedWithin = (depth: number, value: unknown): boolean =>
  typeof value !== 'object' ||
  value === null ||
  (depth > 0 && Object.values(value).every((item) => isNestedWithin(depth - 1, item)));

/** Reads the fields of a JSON body. Responds with status 400 if there is none, or if it is nested too deeply. */
export async function readBody(c: Context): Promise<Record<string, unknown>> {
  const body: unknown = await c.req.json().catch(() => undefined);
  if (!isRecord(body) || !isNestedWithin(maxDepth, body)) throw new HTTPException(400, { res: c.json({}, 400) });
  return body;
}
