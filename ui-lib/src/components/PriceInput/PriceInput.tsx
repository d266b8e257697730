/*
 * Turns typed text into an amount in hundredths. MaskedInput reduces the text to digits with one
 * function and draws it with the other, so the value stays a plain string of digits and the
 * decimal point exists only on screen.
 */
import { asBaseComponent, Colors, Text, Typography } from '@vop/controls';
import { MaskedInput, type MaskedInputProps } from '../MaskedInput/MaskedInput.tsx';

export type PriceInputProps = Omit<MaskedInputProps, 'transform' | 'renderText'>;

/** Digits as hundredths: "123" gives 1 and 23. */
export function getPriceObject(digits: string) {
  // Padding to three digits leaves at least one for the whole part: "5" becomes "005" and shows as
  // 0.05, and an empty string shows as 0.00.
  const padded = digits.padStart(3, '0');
  return { whole: padded.slice(0, -2), fraction: padded.slice(-2) };
}

export function getFormattedValue(digits: string) {
  const { whole, fraction } = getPriceObject(digits);
  return `${whole}.${fraction}`;
}

const keepDigits = (text: string) => text.replace(/\D/g, '');

/**
 * The transform and renderer come after the spread props, so callers cannot replace them, while
 * their container style is applied last and wins.
 */
function PriceInputView({ containerStyle, ...props }: PriceInputProps) {
  return (
    <MaskedInput
      {...props}
      transform={keepDigits}
      renderText={(digits) => (
        <Text numberOfLines={1} style={[Typography.text20, { color: digits ? Colors.grey10 : Colors.grey40 }]}>
          {getFormattedValue(digits)}
        </Text>
      )}
      containerStyle={[{ alignItems: 'center' }, containerStyle]}
    />
  );
}
PriceInputView.displayName = 'PriceInput';

/** An amount, typed from its last digit on. */
export const PriceInput = asBaseComponent(PriceInputView);
