/*
 * Combines the search field with a map of the current location. The location is the one picked
 * last or, failing that, the label derived from the props. A pick updates this state and is then
 * reported to the caller, so the field works even if the caller doesn't pass the new value back.
 */
import { asBaseComponent, Spacings, View } from '@vop/controls';
import { useState } from 'react';
import { type MapSettings, MapView } from '../MapView/MapView.tsx';
import { getLabel, type LabelProps, type PickedLocation } from './getLabel.ts';
import { LocationSearchInput, type LocationSearchInputProps } from './LocationSearchInput.tsx';

export interface LocationPickerProps extends LabelProps, Omit<LocationSearchInputProps, 'label' | 'onChange'> {
  onChange?(location: PickedLocation): void;
  /** Settings of the map below the field. It is always as wide as the field. */
  mapSettings?: Omit<MapSettings, 'width'>;
  /** Makes the location read-only, and shows the map above it. */
  displayMode?: boolean;
}

function LocationPickerView(props: LocationPickerProps) {
  // The default settings are replaced as a whole: a caller who passes only a height gets no zoom
  // of 14. `getLabel` is taken out so that it doesn't reach the field, which gets the finished
  // label.
  const { value, getLabel: _, onChange, displayMode, mapSettings = { height: 96, zoom: 14 }, ...field } = props;
  const { placeholder = 'Location', hideMap, testID } = field;
  const [width, setWidth] = useState<number>();
  const [picked, setPicked] = useState<PickedLocation>();
  // Isn't reset when the caller passes another value.
  const [isCustomLocation, setCustomLocation] = useState(false);

  const [previousValue, setPreviousValue] = useState(value);
  // A new value from the caller discards the pick, otherwise the old pick would keep hiding it.
  if (value !== previousValue) {
    setPreviousValue(value);
    setPicked(undefined);
  }
  const location = picked?.description ?? getLabel(props);

  // The map needs a width in points, which is known only after the first layout. Until then, and
  // for an empty or custom location, there is none.
  const map = width !== undefined && !hideMap && location !== '' && !isCustomLocation && (
    <MapView
      openExternally
      location={location}
      mapSettings={{ ...mapSettings, width }}
      style={displayMode ? { marginBottom: Spacings.s3 } : { marginTop: Spacings.s3 }}
      testID={testID && `${testID}.map`}
    />
  );
  return (
    <View testID={testID} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {displayMode && map}
      <LocationSearchInput
        {...field}
        placeholder={placeholder}
        label={location}
        editable={!displayMode}
        onChange={(next) => {
          setPicked(next);
          // Tests for the key and not its value, so even `isCustomLocation: false` would count as
          // custom.
          setCustomLocation('isCustomLocation' in next);
          onChange?.(next);
        }}
        testID={testID && `${testID}.input`}
      />
      {!displayMode && map}
    </View>
  );
}
LocationPickerView.displayName = 'LocationPicker';

/** A field for a location, with a map. */
export const LocationPicker = asBaseComponent(LocationPickerView);
