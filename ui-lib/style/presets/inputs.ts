import { Assets, Colors, Constants, type ThemeScope, Typography } from '@vop/controls';
import { Formatters } from '@vop/localization';
import { StyleSheet } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { uiI18n } from '../../strings/index.ts';
import { getDialogStyle } from '../dialogGeometry.ts';
import type { Presets, PropsOf } from './preset.ts';

const { getThemeColor } = ThemeService;

function textField(props: PropsOf['TextField'], scope: ThemeScope) {
  const theme = getThemeColor(props, scope);
  const { disabledText, error, grey10, grey30, grey40, grey50 } = Colors;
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

function tagsInput(props: PropsOf['ChipsInput'], scope: ThemeScope) {
  return {
    floatingPlaceholder: false,
    placeholder: uiI18n.i18n('SearchBox.DEFAULT_PLACEHOLDER'),
    placeholderTextColor: Colors.grey10,
    selectionColor: getThemeColor(props, scope),
    inputStyle: { flex: 1, color: Colors.grey10 },
    style: { flex: 1, height: 160, flexDirection: 'row', alignItems: 'center', overflow: 'hidden' } as const,
  };
}

const dialogContainerStyle = ({ containerStyle }: PropsOf['Dialog']) => ({
  ...getDialogStyle().containerStyle,
  ...StyleSheet.flatten(containerStyle),
});

export const inputPresets: Presets = {
  defaults: {
    Dialog: ({ useTemplate }) => {
      const { containerStyle, ...template } = getDialogStyle();
      return useTemplate && template;
    },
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
    DateTimePicker: (props, scope) => ({
      color: getThemeColor(props, scope),
      dateFormatter: (value: Date) => Formatters.Date(value).date(),
      timeFormatter: (value: Date) => Formatters.Date(value).time(),
      rightIconSource: Assets.icons.general.chevronDown,
    }),
    KeyboardAccessoryView: { useSafeArea: true },
    TagsInput: tagsInput,
    ChipsInput: tagsInput,
    TextField: textField,
  },
  forced: {
    Dialog: (props) => props.useTemplate && { containerStyle: dialogContainerStyle(props) },
    DateTimePicker: ({ dialogProps }) => ({ dialogProps: { ...getDialogStyle(), ...dialogProps } }),
    // The button is always in the theme's colour, whatever the caller's record says.
    TextField: (props, scope) => {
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
