import { type Ref, useEffect, useRef } from 'react';
import { asBaseComponent } from '../../foundation/asBaseComponent.tsx';
import { resolveModifiers, type WithModifiers } from '../../foundation/modifiers.ts';
import { useHandle } from '../../foundation/useHandle.ts';
import { Text } from '../Text.tsx';
import { TouchableOpacity } from '../TouchableOpacity.tsx';
import { FieldFrame } from './FieldFrame.tsx';
import { type FieldProps, useField } from './useField.ts';

export interface FieldButtonHandle {
  /** Runs the checks and shows their message. */
  validate(): boolean;
}

export type FieldButtonProps = WithModifiers<
  FieldProps & {
    ref?: Ref<FieldButtonHandle>;
    /** What was chosen, in words. */
    value?: string;
    /** Opens whatever the value is chosen in. */
    onPress?(): void;
    /** Whether that is open. */
    isOpen?: boolean;
  }
>;

/** Looks like a text field and is a button: for what is chosen elsewhere, such as a date or a place. */
function FieldButtonView(props: FieldButtonProps) {
  const given = resolveModifiers(props);
  const { ref, value = '', onPress, isOpen = false, editable = true, testID } = given.rest;
  const field = useField(given.rest, value, isOpen);
  useHandle(ref, { validate: () => field.check() });

  const checked = useRef(value);
  useEffect(() => {
    if (checked.current === value) return;
    checked.current = value;
    field.check();
  });

  const { accessibilityLabel, 'aria-describedby': describedBy } = field.accessibility;
  // A caller's own label may already say the value.
  const saysValue = props.accessibilityLabel?.includes(value);
  return (
    <TouchableOpacity
      role="button"
      accessibilityLabel={saysValue ? accessibilityLabel : [accessibilityLabel, value].filter(Boolean).join(', ')}
      {...{ 'aria-describedby': describedBy, 'aria-haspopup': 'dialog', 'aria-expanded': isOpen }}
      disabled={!editable}
      onPress={() => onPress?.()}
      testID={testID}
    >
      {/* The button's name and description say it all. */}
      <FieldFrame aria-hidden field={field} given={given}>
        {(textStyle) => (
          <Text
            numberOfLines={2}
            color={value || props.floatingPlaceholder ? field.colors.text : field.colors.hint}
            style={textStyle}
          >
            {value || (props.floatingPlaceholder ? '\u00a0' : field.hint)}
          </Text>
        )}
      </FieldFrame>
    </TouchableOpacity>
  );
}
// It takes the presets of the text fields among which it stands.
FieldButtonView.displayName = 'TextField';

export const FieldButton = asBaseComponent(FieldButtonView);
