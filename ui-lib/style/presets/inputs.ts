/*
 * Supplies the props of text fields, tag inputs, dialogs and pickers. Colors, translations and the
 * dialog geometry are read while a preset function runs, so later calls follow a new theme,
 * language or window size. The look of a dialog is split in two: the defaults hold its position
 * and size, and a forced preset merges its container style with the caller's.
 */
import {
  Assets,
  type ChipProps,
  Colors,
  Constants,
  Spacings,
  type Tag,
  type ThemeProps,
  type ThemeScope,
  Typography,
} from '@vop/controls';
import { Formatters } from '@vop/localization';
import { StyleSheet } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { uiI18n } from '../../strings/index.ts';
import { getDialogStyle } from '../dialogGeometry.ts';
import type { Presets, PropsOf } from './preset.ts';

const { getThemeColor } = ThemeService;

/**
 * An ordinary field shows the theme's color only while it has the focus, but a `mainInput` is
 * underlined with it at rest too. An error color applies to the underline and the titles, not to
 * the placeholder.
 */
function textField(props: PropsOf['TextField'], scope: ThemeScope) {
  const theme = getThemeColor(props, scope);
  const { disabledText, error, grey10, grey30, grey40, grey50 } = Colors;
  // Validating an email turns automatic capitals off whatever the caller asked for. For the right
  // icon, a field that isn't editable wins over the theme. Only an explicit `false` counts, so a
  // missing `editable` means that the field can be edited.
  return {
    floatingPlaceholder: true,
    floatOnFocus: true,
    useTopErrors: true,
    markRequired: true,
    allowFontScaling: false,
    body: !props.prominent && !props.mainInput,
    color: { default: grey10, disabled: grey40 },
    autoCapitalize: props.validate === 'email' ? 'none' : props.autoCapitalize,
    keyboardType: props.validate === 'number' ? ('numeric' as const) : undefined,
    placeholderTextColor: { default: grey30, error: grey30, focus: grey30 },
    underlineColor: { default: props.mainInput ? theme : grey50, error, focus: theme },
    floatingPlaceholderColor: { default: grey30, error, focus: theme },
    titleColor: { default: grey30, error, focus: theme, disabled: grey40 },
    rightIconStyle: {
      tintColor: props.editable === false ? disabledText : props.useCustomTheme ? theme : undefined,
    },
  };
}

/**
 * Takes the theme's color first and returns the function that styles a single tag, so a tag input
 * looks up its theme once and not for every tag.
 */
const tagProps =
  (theme: string) =>
  (tag: Tag, isMarked: boolean, label: string): ChipProps => {
    // Tags that aren't objects have no `invalid` flag and count as valid.
    const isInvalid = typeof tag === 'object' && tag.invalid;
    const { white, red10, red30 } = Colors;
    // Valid tags have white text on the theme's color, or on a tint of it when marked. Invalid
    // tags are white with red text and a border in the same red: red30 at first, red10 once
    // marked.
    const foreground = !isInvalid ? white : isMarked ? red10 : red30;
    // A marked tag also shows a cross. The label's end margin then shrinks from s3 to s2, because
    // the cross follows it and brings the s3 margin at the outer end itself.
    return {
      size: 28,
      labelStyle: {
        ...Typography.bodySmall,
        color: foreground,
        textAlign: 'center',
        marginEnd: isMarked ? Spacings.s2 : Spacings.s3,
      },
      ...(isMarked && {
        rightIconSource: Assets.icons.general.xSmallLight,
        iconProps: { tintColor: foreground },
        iconStyle: { height: 8, width: 8, marginEnd: Spacings.s3 },
      }),
      backgroundColor: isInvalid ? white : isMarked ? Colors.getColorTint(theme, 10) : theme,
      containerStyle: {
        borderColor: isInvalid ? foreground : 'transparent',
        marginEnd: Spacings.s2,
        marginBottom: Spacings.s2,
      },
      accessibilityLabel: uiI18n.i18n(isMarked ? 'ChipsInput.REMOVE_TAG' : 'ChipsInput.TAG', { label }),
    };
  };

/**
 * Shared by `TagsInput` and `ChipsInput`. Of the caller's props, only those that choose the theme
 * matter here.
 */
function chipsInput(props: ThemeProps, scope: ThemeScope) {
  const theme = getThemeColor(props, scope);
  return {
    placeholder: uiI18n.i18n('SearchBox.DEFAULT_PLACEHOLDER'),
    placeholderTextColor: Colors.grey10,
    selectionColor: theme,
    getTagProps: tagProps(theme),
    inputStyle: { flex: 1, color: Colors.grey10 },
    // No fixed height, otherwise tags that don't fit would be unreachable.
    style: { flex: 1, minHeight: 160, flexDirection: 'row', alignItems: 'center', overflow: 'hidden' } as const,
  };
}

/**
 * The caller's values win one by one: passing only a `maxHeight` keeps the white background and
 * the round corners. Flattening comes first because a style may be a list, and spreading a list
 * would copy its indexes and not its properties.
 */
const dialogContainerStyle = ({ containerStyle }: PropsOf['Dialog']) => ({
  ...getDialogStyle().containerStyle,
  ...StyleSheet.flatten(containerStyle),
});

export const inputPresets: Presets = {
  defaults: {
    // Leaves out the container style, which the forced preset below adds. Without `useTemplate`
    // the result is falsy, and the dialog gets none of this geometry.
    Dialog: ({ useTemplate }) => {
      const { containerStyle, ...template } = getDialogStyle();
      return useTemplate && template;
    },
    // The button that confirms has the theme's color only with `useCustomTheme`. Otherwise its
    // color stays undefined.
    ColorPicker: (props, scope) => ({
      dialogProps: getDialogStyle(),
      previewInputStyle: Typography.heading,
      doneButtonColor: props.useCustomTheme ? getThemeColor(props, scope) : undefined,
      accessibilityLabels: {
        addButton: uiI18n.i18n('ColorPicker.MAIN_CTA'),
        dismissButton: uiI18n.i18n('Picker.DIALOG_DISMISS_LABEL'),
        doneButton: uiI18n.i18n('Picker.DIALOG_CONFIRM_LABEL'),
        input: uiI18n.i18n('ColorPicker.INPUT'),
      },
    }),
    ColorSliderGroup: () => ({
      labels: {
        hue: uiI18n.i18n('ColorPicker.HUE'),
        lightness: uiI18n.i18n('ColorPicker.LIGHTNESS'),
        saturation: uiI18n.i18n('ColorPicker.SATURATION'),
      },
    }),
    ColorPalette: () => ({ containerWidth: Constants.screenWidth - 2 * Constants.getTabletMargins() }),
    // The formatters belong to the localization library, so dates and times look the same here as
    // in other text that uses it.
    DateTimePicker: (props, scope) => ({
      color: getThemeColor(props, scope),
      dateFormatter: (value: Date) => Formatters.Date(value).date(),
      timeFormatter: (value: Date) => Formatters.Date(value).time(),
      rightIconSource: Assets.icons.general.chevronDown,
    }),
    KeyboardAccessoryView: { useSafeArea: true },
    TagsInput: chipsInput,
    ChipsInput: chipsInput,
    TextField: textField,
  },
  forced: {
    // Replaces the caller's `containerStyle`, but loses nothing, since the merged style already
    // contains it.
    Dialog: (props) => props.useTemplate && { containerStyle: dialogContainerStyle(props) },
    // This merge is shallow: a `containerStyle` in the caller's `dialogProps` replaces the whole
    // default one, unlike in the `Dialog` preset above.
    DateTimePicker: ({ dialogProps }) => ({ dialogProps: { ...getDialogStyle(), ...dialogProps } }),
    // The button always has the theme's color, even if the caller passes another one.
    TextField: (props, scope) => {
      // Without `rightButtonProps`, nothing is forced. The color is set both for the icon and as a
      // tint in the style, each time after the spread, so that it wins over the caller's value.
      const theme = getThemeColor(props, scope);
      const { rightButtonProps } = props;
      return (
        rightButtonProps && {
          rightButtonProps: {
            ...rightButtonProps,
            iconColor: theme,
            style: { ...StyleSheet.flatten(rightButtonProps.style), tintColor: theme },
          },
        }
      );
    },
  },
};
