/** Endpoints and event ids for one kind of platform. */
const preset = (platform: string, firstEventId: number) => ({
  src: 72,
  persistentEndpoint: `${platform}-performance`,
  nonPersistentEndpoint: `${platform}-events`,
  appLoadStart: firstEventId,
  loadPhase: firstEventId + 1,
  appLoadFinish: firstEventId + 2,
  interactionStart: firstEventId + 3,
  interactionEnd: firstEventId + 4,
  error: firstEventId + 5,
  resource: firstEventId + 6,
});

/**
 * Each kind has seven ids in a row, so MOBILE runs from 31 for `appLoadStart` to 37 for
 * `resource`. First ids must be at least 7 apart, or events of two kinds would share an id.
 */
const presets = {
  DEFAULT: preset('app', 1),
  ZINC: preset('zinc', 21),
  MOBILE: preset('mobile', 31),
  EDITOR: preset('editor', 41),
};

export type Preset = ReturnType<typeof preset>;
export type PresetType = keyof typeof presets;

/**
 * A type that isn't in the table at run time also gets DEFAULT.
 */
export const presetLoader = (type: PresetType = 'DEFAULT'): Preset => presets[type] ?? presets.DEFAULT;
