/*
 * Provides a price field on top of a masked input. `keepDigits` reduces the input to digits, and
 * `getFormattedValue` turns these into the text on display. The component's own state is the
 * focus, which shows the underline.
 */
import { asBaseComponent, Colors, MaskedInput, type MaskedInputProps, Text, Typography } from '@vop/controls';
import { useState } from 'react';

export type PriceInputProps = Omit<MaskedInputProps, 'transform' | 'renderText'>;

/** Treats the digits as cents: "123" becomes 1 and 23. */
function getPriceObject(digits: string) {
  // The padding guarantees a digit before the point: "5" becomes "005" and then 0 and 05, and an
  // empty text gives 0 and 00.
  const padded = digits.padStart(3, '0');
  return { whole: padded.slice(0, -2), fraction: padded.slice(-2) };
}

function getFormattedValue(digits: string) {
  const { whole, fraction } = getPriceObject(digits);
  return `${whole}.${fraction}`;
}

/**
 * Also drops the point, so "12.5" becomes "125" and is shown as 1.25.
 */
const keepDigits = (text: string) => text.replace(/\D/g, '');

function PriceInputView({ containerStyle, onFocus, onBlur, ...props }: PriceInputProps) {
  const [isFocused, setFocused] = useState(false);
  // The line is transparent rather than absent without focus, so the text doesn't move when the
  // focus changes.
  const line = { borderBottomWidth: 1, borderColor: isFocused ? Colors.dark10 : 'transparent' };
  return (
    <MaskedInput
      {...props}
      transform={keepDigits}
      renderText={(digits) => (
        <Text numberOfLines={1} style={[Typography.text20, { color: digits ? Colors.grey10 : Colors.grey40 }, line]}>
          {getFormattedValue(digits)}
        </Text>
      )}
      containerStyle={[{ alignItems: 'center' }, containerStyle]}
      onFocus={(event) => {
        setFocused(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocused(false);
        onBlur?.(event);
      }}
    />
  );
}
PriceInputView.displayName = 'PriceInput';
PriceInputView.getPriceObject = getPriceObject;
PriceInputView.getFormattedValue = getFormattedValue;

/** An amount of money. New digits enter from the right, as on a cash register. */
export const PriceInput = asBaseComponent(PriceInputView);
