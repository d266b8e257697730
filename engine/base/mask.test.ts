import { expect, test } from 'vitest';
import { maskLine, maskLinks, maskUrl } from './mask.ts';

test('removes the query and the id of a sign-in link from a URL', () => {
  expect(maskUrl('https://a.b/auth/magiclink/1234?x=1')).toBe('https://a.b/auth/magiclink/:passportId');
});

test.each([
  { link: 'auth/loginMagicLink/1234?lang=en', masked: 'auth/loginMagicLink/:passportId?lang=***' },
  { link: 'vop://orders/1?t=a.b-c%2F&utm_source=mail#code=5', masked: 'vop://orders/1?t=***&utm_source=mail#code=***' },
  { link: 'https://ann:secret@a.b/c', masked: 'https://***@a.b/c' },
  { link: 'Cedar & Clay: why? #1 = us', masked: 'Cedar & Clay: why? #1 = us' },
])('masks the link $link as $masked', ({ link, masked }) => {
  expect(maskLinks(link)).toBe(masked);
});

test.each([
  { line: ['sent', 200, { a: 1 }], masked: 'sent 200 {"a":1}' },
  { line: ['GET https://a.b/c?instance=x.y&d=1 ok'], masked: 'GET https://a.b/c ok' },
  { line: ['Authorization: Bearer a.b.c'], masked: 'Authorization: ***' },
  { line: ['password=hunter2, name=Ann'], masked: 'password=***, name=Ann' },
  {
    line: [{ headers: { Cookie: 'a=b' }, signedInstance: 'x' }],
    masked: '{"headers":{"Cookie":"***"},"signedInstance":"***"}',
  },
  { line: ['{"token":"abc","ok":true}'], masked: '{"token":"***","ok":true}' },
  {
    line: [{ body: '{"password":"one, two","headers":{"authorization":"Bearer a.b"}}' }],
    masked: String.raw`{"body":"{\"password\":\"***\",\"headers\":{\"authorization\":\"***\"}}"}`,
  },
  { line: [new Error('token: abc')], masked: 'Error: token: ***' },
])('masks the log line $line as $masked', ({ line, masked }) => {
  expect(maskLine(line)).toBe(masked);
});
