import { expect, test } from 'vitest';
import { Linking } from './Linking.ts';

test.each(['javascript:alert(1)', 'file:///etc/passwd', 'intent://x', 'no address'])('refuses to open %s', (url) =>
  // Checks the message, because opening any URL fails here: Node.js has no document.
  expect(Linking.openURL(url)).rejects.toThrow(/^(No app opens|Invalid URL)/),
);
