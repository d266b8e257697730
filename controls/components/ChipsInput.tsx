/*
 * Edits a list of tags, with a text field after the last one. Submitting appends the trimmed text,
 * while removal takes two steps: a press, or a Backspace in the empty field, first marks a tag and
 * then removes it. Tags and text are held through `useShownValue`, which starts from the props and
 * lets the component change what it shows. Edits to the list go through `changeTags` and edits to
 * the text through `changeText`, and both clear the mark and tell the caller.
 */
import { type ReactNode, type Ref, useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { Constants } from '../foundation/Constants.ts';
import { flattenFieldText } from '../foundation/flattenFieldText.ts';
import { focusOnPress } from '../foundation/keyboard.ts';
import type { ThemeProps } from '../foundation/ThemeManager.ts';
import { Colors, Spacings, Typography } from '../foundation/tokens.ts';
import { useHandle } from '../foundation/useHandle.ts';
import { useShownValue } from '../foundation/useShownValue.ts';
import { Chip, type ChipProps } from './Chip.tsx';
import { TouchableOpacity } from './TouchableOpacity.tsx';
import { View } from './View.tsx';

export type Tag = string | { label: string; invalid?: boolean };

const changes = { ADDED: 'added', REMOVED: 'removed' } as const;
export type TagsChange = (typeof changes)[keyof typeof changes];

export interface ChipsInputHandle {
  focus(): void;
  blur(): void;
  /** Clears the text but keeps the tags. */
  clear(): void;
}

export interface ChipsInputProps extends Omit<TextInputProps, 'style' | 'defaultValue' | 'multiline'>, ThemeProps {
  ref?: Ref<ChipsInputHandle>;
  tags?: readonly Tag[];
  onChangeTags?(tags: Tag[], change: TagsChange, tag: Tag): void;
  /** Replaces the chip. `isMarked` means that the next press or Backspace removes the tag. */
  renderTag?(tag: Tag, index: number, isMarked: boolean, label: string): ReactNode;
  /** Returns props for a tag's chip. */
  getTagProps?(tag: Tag, isMarked: boolean, label: string): ChipProps;
  inputStyle?: StyleProp<TextStyle>;
  /** The style of the box around tags and text. */
  style?: StyleProp<ViewStyle>;
}

/**
 * A constant stays the same array between renders. A new empty array each time could look like a
 * changed `tags` prop.
 */
const NO_TAGS: readonly Tag[] = [];

/**
 * The text field has the same bottom margin, so that chips and text line up within a row.
 */
const getDefaultTagProps = (_tag: Tag, isMarked: boolean): ChipProps => ({
  backgroundColor: isMarked ? Colors.grey50 : Colors.grey70,
  containerStyle: { marginEnd: Spacings.s2, marginBottom: Spacings.s2 },
});

/** A text field that turns every entered text into a tag. */
export function ChipsInputView(props: ChipsInputProps) {
  const { ref, tags = NO_TAGS, value = '', inputStyle, style, ...rest } = props;
  const { onChangeTags, renderTag, getTagProps = getDefaultTagProps, useCustomTheme: _, ...input } = rest;
  // The handlers also stay in `input`, but the field's own handlers come after that spread and
  // call these themselves.
  const { placeholder, onChangeText, onKeyPress, onSubmitEditing } = input;
  const field = useRef<TextInput>(null);
  const [shownTags, setTags] = useShownValue(tags);
  const [text, setText] = useShownValue(value);
  // The index of the marked tag, or undefined. The tag itself wouldn't do, because equal tags may
  // repeat. Every change made here to text or tags resets it, since after a removal the same index
  // would mean another tag.
  const [marked, setMarked] = useState<number>();

  function changeText(next: string) {
    setText(next);
    setMarked(undefined);
    onChangeText?.(next);
  }

  function changeTags(next: Tag[], change: TagsChange, tag: Tag) {
    setTags(next);
    setMarked(undefined);
    onChangeTags?.(next, change, tag);
  }

  function add() {
    // Text such as " ab " becomes "ab". If only spaces were entered, nothing is added and the text
    // stays as it is.
    const tag = text.trim();
    if (!tag) return;
    // The text goes first, so the caller hears of the emptied text before it hears of the new tag.
    changeText('');
    changeTags([...shownTags, tag], changes.ADDED, tag);
  }

  function markOrRemove(index: number) {
    const tag = shownTags[index];
    // Backspace without any tags arrives here with index -1, which finds no tag and ends the call.
    if (tag === undefined) return;
    // A different tag only moves the mark, so at most one tag is marked, and removal needs two
    // actions in a row on the same one.
    if (index !== marked) {
      setMarked(index);
      return;
    }
    // `toSpliced` returns a copy. Changing the list in place could change the caller's own `tags`
    // array.
    changeTags(shownTags.toSpliced(index, 1), changes.REMOVED, tag);
    // Pressing a tag can take the focus from the field, so it is given back and typing can go on.
    field.current?.focus();
  }

  useHandle(ref, {
    focus: () => field.current?.focus(),
    blur: () => field.current?.blur(),
    clear: () => changeText(''),
  });

  return (
    <View {...focusOnPress(field)} style={[styles.box, style]}>
      {shownTags.map((tag, index) => {
        // Custom tags and chip props get this text as an argument, so callers needn't tell the two
        // forms of a tag apart.
        const label = typeof tag === 'string' ? tag : tag.label;
        const isMarked = index === marked;
        return (
          <TouchableOpacity
            // biome-ignore lint/suspicious/noArrayIndexKey: tags may repeat.
            key={index}
            accessibilityRole="button"
            style={styles.tag}
            onPress={() => markOrRemove(index)}
          >
            {renderTag ? (
              renderTag(tag, index, isMarked, label)
            ) : (
              <Chip label={label} {...getTagProps(tag, isMarked, label)} />
            )}
          </TouchableOpacity>
        );
      })}
      <TextInput
        {...input}
        ref={field}
        accessibilityLabel={input.accessibilityLabel ?? placeholder}
        placeholder={shownTags.length === 0 ? placeholder : undefined}
        value={text}
        onChangeText={changeText}
        submitBehavior="submit"
        onSubmitEditing={(event) => {
          // The tag is added before the caller's handler runs. `submitBehavior` keeps the field
          // focused after Enter, so the next tag can be typed at once.
          add();
          onSubmitEditing?.(event);
        }}
        onKeyPress={(event) => {
          // With text in the field, Backspace only edits that text. In an empty field, it acts on
          // the marked tag, or on the last one if none is marked: with three tags, the first press
          // marks index 2 and the second removes it.
          if (event.nativeEvent.key === 'Backspace' && text === '') markOrRemove(marked ?? shownTags.length - 1);
          onKeyPress?.(event);
        }}
        style={flattenFieldText([
          Typography.body,
          styles.input,
          { color: Colors.grey10, marginBottom: Spacings.s2, textAlign: Constants.isRTL ? 'right' : 'left' },
          inputStyle,
        ])}
      />
    </View>
  );
}
ChipsInputView.displayName = 'ChipsInput';
// Lets callers compare the `change` argument with `ChipsInput.changes.ADDED` or `REMOVED` instead
// of repeating the strings.
ChipsInputView.changes = changes;

export const ChipsInput = asBaseComponent(ChipsInputView);

const styles = StyleSheet.create({
  box: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  tag: { maxWidth: '100%' },
  input: {
    flex: 1,
    minWidth: 80,
    minHeight: 28,
    padding: 0,
    // No outline: the caret shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
