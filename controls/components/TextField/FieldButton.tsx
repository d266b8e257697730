import { type Ref, useEffect, useRef } from 'react';
import { asBaseComponent } from '../../foundation/asBaseComponent.tsx';
import { resolveModifiers, type WithModifiers } from '../../foundation/modifiers.ts';
import { useHandle } from '../../foundation/useHandle.ts';
import { Text } from '../Text.tsx';
import { TouchableOpacity } from '../TouchableOpacity.tsx';
import { FieldFrame } from './FieldFrame.tsx';
import { type FieldProps, useField } from './useField.ts';

export interface FieldButtonHandle {
  /** Validates the value and shows the error, if there is one. */
  validate(): boolean;
}

export type FieldButtonProps = WithModifiers<
  FieldProps & {
    ref?: Ref<FieldButtonHandle>;
    /** The selected value as text. */
    value?: string;
    /** Opens the view in which the user selects the value. */
    onPress?(): void;
    /** Whether that view is open. */
    isOpen?: boolean;
  }
>;

/** A button that looks like a text field, for values that are selected elsewhere, such as dates. */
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
  // The caller's label may already include the value.
  const includesValue = props.accessibilityLabel?.includes(value);
  return (
    <TouchableOpacity
      role="button"
      accessibilityLabel={includesValue ? accessibilityLabel : [accessibilityLabel, value].filter(Boolean).join(', ')}
      {...{ 'aria-describedby': describedBy, 'aria-haspopup': 'dialog', 'aria-expanded': isOpen }}
      disabled={!editable}
      onPress={() => onPress?.()}
      testID={testID}
    >
      {/* Hidden from screen readers: they read the button's name and description. */}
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
// Uses the theme presets of text fields.
FieldButtonView.displayName = 'TextField';

export const FieldButton = asBaseComponent(FieldButtonView);
