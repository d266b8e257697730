/*
 * Ties each preset to the real props of the component it is for. Names are derived from the
 * exports of the controls package and joined with hand-listed parts and library components, so a
 * misspelt name or prop fails the type check. `Presets` then holds two tables of such entries, and
 * `keepLast` is the one piece that exists at runtime.
 */
import type * as controls from '@vop/controls';
import type { ThemeScope } from '@vop/controls';
import type { ComponentProps, ComponentType } from 'react';
import type { AvatarStripProps } from '../../components/AvatarStrip/AvatarStrip.tsx';
import type { CollapsingHeaderProps } from '../../components/CollapsingHeader/CollapsingHeader.tsx';
import type { DateTimePickerProps } from '../../components/DateTimePicker/DateTimePicker.tsx';
import type { LegacyDurationPickerProps } from '../../components/DurationPicker/LegacyDurationPicker.tsx';
import type { FeatureHighlightProps } from '../../components/FeatureHighlight/FeatureHighlight.tsx';
import type { FilterChipsProps } from '../../components/FilterChips/FilterChips.tsx';
import type { LabelProps } from '../../components/Label/Label.tsx';
import type { LoaderProps } from '../../components/Loader/Loader.tsx';
import type { TabBarProps } from '../../components/TabBar/TabBar.tsx';
import type { TabInBarProps } from '../../components/TabBar/TabBarItem.tsx';
import type { TabControllerProps } from '../../components/TabController/TabController.tsx';
import type { TabControllerBarProps } from '../../components/TabController/TabControllerBar.tsx';

type Controls = typeof controls;

type ComponentName = {
  /**
   * For a lower-case export such as `contrastColor`, the intersection of 'contrastColor' and
   * 'ContrastColor' is `never`, even if its signature would pass for a component. The index at the
   * end turns the map into a union, from which `never` vanishes.
   */
  [Name in keyof Controls]: Controls[Name] extends ComponentType<any> ? Name & Capitalize<Name> : never;
}[keyof Controls];

type ControlProps = { [Name in ComponentName]: ComponentProps<Controls[Name]> };

/** The library's own components with presets. */
interface LibraryProps {
  AvatarStrip: AvatarStripProps;
  CollapsingHeader: CollapsingHeaderProps;
  DateTimePicker: DateTimePickerProps;
  FeatureHighlight: FeatureHighlightProps;
  FilterChips: FilterChipsProps;
  DurationPicker: LegacyDurationPickerProps;
  Label: LabelProps;
  Loader: LoaderProps;
  TabBar: TabBarProps;
  'TabBar.Item': TabInBarProps;
  TabController: TabControllerProps;
  'TabController.TabBar': TabControllerBarProps;
}

/** Controls that belong to another one. */
interface PartProps {
  /**
   * `ControlProps` covers top-level exports only, so components reached through another one are
   * named by hand.
   */
  KeyboardAccessoryView: ComponentProps<Controls['Keyboard']['KeyboardAccessoryView']>;
  'Wizard.Step': ComponentProps<Controls['Wizard']['Step']>;
}

/** Props by the component's display name. */
export type PropsOf = ControlProps & PartProps & LibraryProps;

/**
 * Lets a preset function end in `condition && { ... }`. Zero isn't included, so a numeric
 * condition has to be turned into a boolean first.
 */
type Falsy = null | undefined | false | '';
type PresetFor<P> = Partial<P> | ((props: P, scope: ThemeScope) => Partial<P> | Falsy);
type PresetTable = { [Name in keyof PropsOf]?: PresetFor<PropsOf[Name]> };

/** The caller's props override defaults, but not forced presets. */
export interface Presets {
  defaults?: PresetTable;
  forced?: PresetTable;
}

/** Returns the previous result, as the same object, if the arguments haven't changed since the last call. */
export function keepLast<Args extends unknown[], Result>(make: (...args: Args) => Result): (...args: Args) => Result {
  // Holds a single entry for each wrapped function, so alternating between two argument lists
  // calls `make` every time.
  let last: { args: Args; result: Result } | undefined;
  return (...args) => {
    // The first call finds no entry and therefore builds one. `Object.is` compares objects by
    // identity: an equal but newly made object counts as a change. If `make` throws, the earlier
    // entry stays.
    if (!last?.args.every((arg, index) => Object.is(arg, args[index]))) last = { args, result: make(...args) };
    return last.result;
  };
}
