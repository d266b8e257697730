/*
 * Extends a palette with colors that the user mixes. The picker holds the chosen color, the colors
 * added so far and whether the dialog is open; the editor in the dialog holds a draft, which the
 * typed code and the sliders both change. The draft leaves the editor through "Done": it becomes
 * the chosen color, is reported to the caller and joins the palette on the next render. Dismissing
 * drops it.
 */
import { useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, TextInput, type TextStyle } from 'react-native';
import { toHex } from '../foundation/anyColor.ts';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { keepColors } from '../foundation/contrast.ts';
import { flattenFieldText } from '../foundation/flattenFieldText.ts';
import { Colors, Typography } from '../foundation/tokens.ts';
import { useChosenValue } from '../foundation/useChosenValue.ts';
import checkmark from '../pictures/checkmark.svg';
import plus from '../pictures/plus.svg';
import x from '../pictures/x.svg';
import { Button } from './Button.tsx';
import { ColorPalette, type ColorPaletteProps } from './ColorPalette.tsx';
import { ColorSliderGroup } from './ColorSliderGroup.tsx';
import { SWATCH_SIZE } from './ColorSwatch.tsx';
import { Dialog, type DialogProps } from './Dialog/Dialog.tsx';
import { Image } from './Image.tsx';
import { TouchableOpacity } from './TouchableOpacity.tsx';
import { View } from './View.tsx';

interface EditorProps {
  /** The style of the color code. */
  previewInputStyle?: StyleProp<TextStyle>;
  doneButtonColor?: string;
  /**
   * `addButton` also names the dialog, unless `dialogProps` sets a label of its own.
   */
  accessibilityLabels?: { addButton?: string; dismissButton?: string; doneButton?: string; input?: string };
}

export interface ColorPickerProps extends Omit<ColorPaletteProps, 'colors' | 'children'>, EditorProps {
  /** The user can add others. */
  colors?: readonly string[];
  /** Props for the dialog in which the user mixes a color. */
  dialogProps?: Omit<DialogProps, 'visible' | 'onDismiss' | 'children'>;
}

/**
 * Six hex digits, with an optional # and spaces around them; the group captures the digits alone.
 * ' 00FF00 ' yields '00FF00', while '#00ff0' and the short form '#0f0' do not match.
 */
const CODE = /^\s*#?([\da-f]{6})\s*$/i;

/**
 * Compares colors, not strings, so that another spelling of a listed color does not get a second
 * swatch.
 */
const includes = (colors: readonly string[], wanted: string) => colors.some((color) => Colors.areEqual(color, wanted));

/** Mounted each time the dialog opens, so it always starts with the current `color`. */
function ColorEditor(props: EditorProps & { color: string; onDone(color: string): void; onDismiss(): void }) {
  const { previewInputStyle, doneButtonColor, accessibilityLabels: names, onDone, onDismiss } = props;
  // The last complete color. It stays as it is while `code` is unfinished, so the preview and the
  // sliders have something to show.
  const [color, setColor] = useState(() => toHex(props.color));
  // The text as typed, kept apart from `color` so that an unfinished code is not rewritten while
  // the user types.
  const [code, setCode] = useState(color);

  // Accepts any text, but changes the color only when the text is a complete code. '00FF00' sets
  // the color to '#00ff00' and leaves the text without its #.
  function type(text: string) {
    setCode(text);
    const digits = CODE.exec(text)?.[1];
    if (digits) setColor(`#${digits.toLowerCase()}`);
  }
  // A color from the sliders is complete, so it also replaces an unfinished code and thereby
  // enables "Done" again.
  function mix(mixed: string) {
    setColor(mixed);
    setCode(mixed);
  }

  // The code is written on the mixed color itself, so its text and underline have to change with
  // it.
  const textColor = Colors.getReadable(color, Colors.white, Colors.grey10);
  return (
    <>
      <View row spread style={styles.buttons}>
        <Button
          link
          iconSource={x}
          color={Colors.grey10}
          accessibilityLabel={names?.dismissButton}
          onPress={onDismiss}
        />
        <Button
          link
          iconSource={checkmark}
          linkColor={doneButtonColor}
          accessibilityLabel={names?.doneButton}
          disabled={!CODE.test(code)}
          onPress={() => onDone(color)}
        />
      </View>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <View center style={[styles.preview, { backgroundColor: color }]}>
          <TextInput
            accessibilityLabel={names?.input}
            value={code}
            onChangeText={type}
            selectTextOnFocus
            autoCapitalize="characters"
            autoCorrect={false}
            spellCheck={false}
            style={flattenFieldText([
              Typography.heading,
              previewInputStyle,
              styles.code,
              { color: textColor, borderColor: textColor },
            ])}
          />
        </View>
        <ColorSliderGroup value={color} onValueChange={mix} />
      </ScrollView>
    </>
  );
}

function ColorPickerView(props: ColorPickerProps) {
  const { colors = [], value, onValueChange, dialogProps, ...rest } = props;
  // These three are for the editor and the add button; what is left goes to the palette.
  const { previewInputStyle, doneButtonColor, accessibilityLabels, ...palette } = rest;
  const [chosen, setChosen] = useChosenValue(value);
  // Keeps colors in the order in which they were first chosen. Entries are not removed, so a mixed
  // color stays in the palette after the user chooses another.
  const [added, setAdded] = useState<readonly string[]>([]);
  const [isOpen, setOpen] = useState(false);
  // The caller may have added the user's colors to its own.
  const all = [...colors, ...added.filter((color) => !includes(colors, color))];
  // Sets state while rendering, so React renders again before showing anything. This stops after
  // one round, because `all` then includes the color. With colors ['#ffffff'] and '#2f5d50'
  // chosen, the palette shows both.
  if (chosen && !includes(all, chosen)) setAdded([...added, chosen]);

  // Used for swatches and mixed colors alike, so both are stored and reported in the same way.
  function choose(color: string) {
    setChosen(color);
    onValueChange?.(color);
  }
  function finish(color: string) {
    // Ignore a second press while the dialog closes.
    if (!isOpen) return;
    // From the next render on, the check above sees false, although the editor stays on screen
    // until the dialog has disappeared.
    setOpen(false);
    choose(color);
  }

  return (
    <ColorPalette {...palette} colors={all} value={chosen} onValueChange={choose}>
      <TouchableOpacity
        role="button"
        accessibilityLabel={accessibilityLabels?.addButton}
        onPress={() => setOpen(true)}
        style={[styles.add, { borderColor: Colors.grey40 }]}
      >
        <Image source={plus} tintColor={Colors.grey10} />
      </TouchableOpacity>
      <Dialog
        accessibilityLabel={accessibilityLabels?.addButton}
        {...dialogProps}
        visible={isOpen}
        onDismiss={() => setOpen(false)}
      >
        <ColorEditor
          {...{ previewInputStyle, doneButtonColor, accessibilityLabels }}
          color={chosen ?? Colors.primary}
          onDone={finish}
          onDismiss={() => setOpen(false)}
        />
      </Dialog>
    </ColorPalette>
  );
}
ColorPickerView.displayName = 'ColorPicker';

/** A color palette with a button that opens a dialog for mixing another color. */
export const ColorPicker = asBaseComponent(ColorPickerView);

/**
 * The add button is a circle of the swatches' size, so it continues their rows. `flexGrow: 0`
 * stops the scroll view from taking more height than its content needs. `textTransform` changes
 * only how the code looks, not the text in the state.
 */
const styles = StyleSheet.create({
  add: {
    width: SWATCH_SIZE,
    height: SWATCH_SIZE,
    borderRadius: SWATCH_SIZE / 2,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  buttons: { paddingHorizontal: 20, paddingVertical: 12 },
  scroll: { flexGrow: 0 },
  content: { paddingHorizontal: 20, paddingBottom: 24, gap: 20 },
  preview: { height: 112, borderRadius: 12, borderWidth: 1, borderColor: 'rgba(0, 0, 0, 0.25)', ...keepColors },
  code: {
    width: 144,
    height: 44,
    borderBottomWidth: 1,
    textAlign: 'center',
    textTransform: 'uppercase',
    writingDirection: 'ltr',
  },
});
