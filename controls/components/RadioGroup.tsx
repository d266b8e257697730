import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import type { View as NativeView } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { Constants } from '../foundation/Constants.ts';
import type { KeyEvent } from '../foundation/keyboard.ts';
import { useChosenValue } from '../foundation/useChosenValue.ts';
import type { PressHandler, TouchableOpacityProps } from './TouchableOpacity.tsx';
import { View, type ViewProps } from './View.tsx';

export type RadioValue = string | number;

/** A radio button that can be selected. */
interface Choice {
  value: RadioValue;
  view: NativeView;
}

interface Group {
  chosen: RadioValue | null | undefined;
  /** The value of the button at which the Tab key stops. */
  tabStop: RadioValue | null | undefined;
  choose(value: RadioValue): void;
  join(choice: Choice): () => void;
}

const GroupContext = createContext<Group | undefined>(undefined);

/** The value of `Node.DOCUMENT_POSITION_FOLLOWING`. Only `platform/` uses DOM globals. */
const DOCUMENT_POSITION_FOLLOWING = 4;
const byPosition = (one: Choice, other: Choice) =>
  one.view.compareDocumentPosition(other.view) & DOCUMENT_POSITION_FOLLOWING ? -1 : 1;

export interface RadioProps {
  /** The value that the group reports when this button is selected. */
  value?: RadioValue;
  /** Only used outside of a group. */
  selected?: boolean;
}

/** Turns a touchable into a radio button of the surrounding group. `radio` contains all props for the touchable. */
export function useRadio<Props extends TouchableOpacityProps & RadioProps>(props: Props) {
  const { value, selected = false, ...rest } = props;
  const { ref, disabled, onPress } = props;
  const group = useContext(GroupContext);
  const join = group?.join;
  const view = useRef<NativeView>(null);
  useImperativeHandle(ref, () => view.current!, []);
  useLayoutEffect(
    () => (value === undefined || disabled ? undefined : join?.({ value, view: view.current! })),
    [join, value, disabled],
  );

  const isSelected = group ? value !== undefined && value === group.chosen : selected;
  const press: PressHandler = (_props, event) => {
    if (value !== undefined) group?.choose(value);
    onPress?.(props, event);
  };
  const radio = {
    ...rest,
    ref: view,
    role: 'radio' as const,
    'aria-checked': isSelected,
    onPress: group || onPress ? press : undefined,
    ...(group && { tabIndex: value === group.tabStop ? (0 as const) : (-1 as const) }),
  };
  return { isSelected, radio };
}

export type RadioGroupProps = ViewProps & {
  /**
   * The chosen button's value, or `null` if no button is chosen. If undefined, the group remembers the choice itself.
   */
  value?: RadioValue | null;
  onValueChange?(value: any): void;
  /** Radio buttons, each with a `value`. Can include other content. */
  children?: ReactNode;
};

function RadioGroupView({ value, onValueChange, useCustomTheme: _, ...view }: RadioGroupProps) {
  const [chosen, setChosen] = useChosenValue(value);
  const [choices, setChoices] = useState<readonly Choice[]>([]);

  function choose(next: RadioValue) {
    if (next === chosen) return;
    setChosen(next);
    onValueChange?.(next);
  }

  const join = useCallback((choice: Choice) => {
    setChoices((others) => [...others, choice].sort(byPosition));
    return () => setChoices((all) => all.filter((other) => other !== choice));
  }, []);

  const forward = Constants.isRTL ? -1 : 1;
  const steps: Readonly<Record<string, number>> = {
    ArrowDown: 1,
    ArrowUp: -1,
    ArrowRight: forward,
    ArrowLeft: -forward,
  };
  function moveByKeys(event: KeyEvent) {
    const step = steps[event.key];
    // Ignores keys that are pressed in other content, such as a text field.
    const place = choices.findIndex((choice) => choice.view === event.target);
    if (!step || place < 0) return;
    event.preventDefault();
    const next = choices.at((place + step) % choices.length)!;
    next.view.focus();
    choose(next.value);
  }

  const canTabToChosen = choices.some((choice) => choice.value === chosen);
  const tabStop = canTabToChosen ? chosen : choices[0]?.value;
  return (
    <GroupContext value={{ chosen, tabStop, choose, join }}>
      <View role="radiogroup" {...{ onKeyDown: moveByKeys }} {...view} />
    </GroupContext>
  );
}
RadioGroupView.displayName = 'RadioGroup';

/** A group of radio buttons. The Tab key stops at the selected one, and the arrow keys select others. */
export const RadioGroup = asBaseComponent(RadioGroupView);
