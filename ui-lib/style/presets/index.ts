/*
 * Registers the presets of each group with `ThemeManager`, the defaults of a group before its
 * forced props. A group may leave out either part, which then counts as empty. The keys of the
 * preset objects are the names under which they are registered, so they have to match the
 * controls.
 */
import { ThemeManager } from '@vop/controls';
import { buttonPresets } from './button.ts';
import { calendarPresets } from './calendars.ts';
import { controlPresets } from './controls.ts';
import { inputPresets } from './inputs.ts';
import { libraryComponentPresets } from './libraryComponents.ts';
import { tabPresets } from './tabs.ts';

export function registerPresets() {
  for (const { defaults = {}, forced = {} } of [
    buttonPresets,
    calendarPresets,
    controlPresets,
    inputPresets,
    libraryComponentPresets,
    tabPresets,
  ]) {
    for (const [name, preset] of Object.entries(defaults)) ThemeManager.setDefaults(name, preset);
    for (const [name, preset] of Object.entries(forced)) ThemeManager.setForced(name, preset);
  }
}
