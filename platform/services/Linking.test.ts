import { expect, test } from 'vitest';
import { Linking } from './Linking.ts';

test.each(['javascript:alert(1)', 'file:///etc/passwd', 'intent://x', 'no address'])('refuses to open %s', (url) =>
  expect(Linking.openURL(url)).rejects.toThrow(),
);
