/*
 * Checks that styles are built lazily from the tokens, kept between reads and rebuilt after the
 * typography is reloaded.
 */
import { Colors, Typography } from '@vop/controls';
import { phone } from '@vop/platform';
import { expect, it } from 'vitest';
import { uiI18n } from '../strings/index.ts';
import { PaletteColors } from './colors.ts';
import { createStyles, loadStyleTokens, reloadTypography } from './tokens.ts';

it('creates styles when they are read, and again when the language needs another font', async () => {
  // Comes before the tokens are loaded, which works because the callback doesn't run until `title`
  // is read.
  const styles = createStyles(() => ({ title: { ...Typography.bodyBold, color: Colors.primary } }));
  loadStyleTokens();
  const first = styles.title;
  expect(first).toMatchObject({ fontFamily: 'VopFabrikTextApp-Bold', color: PaletteColors.primary });
  expect(styles.title).toBe(first);

  await uiI18n.__init('ja-JP');
  reloadTypography();
  // The same `styles` object now gives the font for Japanese, so components needn't create their
  // styles again.
  expect(styles.title).toMatchObject({ fontFamily: 'Helvetica Neue LT Pro 75 Bold' });
  await phone?.reset();
});
