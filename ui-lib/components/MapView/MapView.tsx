/*
 * Shows a place as a map picture that can be pressed. The touchable first reports its width
 * through `onLayout`; only then does `useMapPlace` check the place, and the answer decides between
 * the picture and an error with a retry. A press calls `onPress` and, with `openExternally`, also
 * opens a sheet whose options hand the place to a navigation app.
 */
import { Spacings, TouchableOpacity, View } from '@vop/controls';
import { Linking } from '@vop/platform';
import { type ReactNode, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { LocationServices, placeText } from '../../services/LocationServices.ts';
import { uiI18n } from '../../strings/index.ts';
import { ActionSheet } from '../ActionSheet/ActionSheet.tsx';
import { ErrorSection } from '../ErrorSection/ErrorSection.tsx';
import { Image } from '../Image/Image.tsx';
import { SkeletonView } from '../SkeletonView/SkeletonView.tsx';
import { type MapPlaceProps, useMapPlace } from './useMapPlace.ts';

export interface MapSettings {
  zoom: number;
  /** Defaults to the width of the view. */
  width?: number;
  height: number;
}

export interface MapViewProps extends MapPlaceProps {
  mapSettings?: MapSettings;
  /** On a press, lets the user choose a navigation app. */
  openExternally?: boolean;
  onPress?(): void;
  /** Replaces the map. */
  renderCustom?(): ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const DEFAULT_SETTINGS: MapSettings = { zoom: 14, height: 200 };

export function MapView(props: MapViewProps) {
  const { location, coordinates, openExternally, onPress, renderCustom, style, testID } = props;
  const { zoom, width: givenWidth, height } = props.mapSettings ?? DEFAULT_SETTINGS;
  const [containerWidth, setContainerWidth] = useState<number>();
  const [isChoosingApp, setChoosingApp] = useState(false);
  // The lookup waits for the measured width even if `mapSettings` has one. The touchable must
  // therefore be rendered while loading, or the lookup would never start.
  const { isLoading, place, refresh } = useMapPlace(props, containerWidth);

  // A given width of 0 counts as missing, so the measured one is used.
  const width = givenWidth || containerWidth;
  // Comes before `renderCustom`, so an invalid place shows the error there too.
  if (!isLoading && !place) {
    return (
      <View centerV style={{ width, minHeight: height }}>
        <ErrorSection onPress={refresh} />
      </View>
    );
  }

  function renderMap() {
    if (renderCustom) return renderCustom();
    // While a new place is looked up, `place` is still the previous one, so its map stays visible
    // instead of the skeleton.
    if (!place || !width) return <SkeletonView width={width} height={height} />;
    return (
      <Image
        source={{ uri: LocationServices.getMapUrl(place, { width, height, zoom }) }}
        style={{ width, height, borderRadius: Spacings.s1 }}
      />
    );
  }

  // The address wins here, while the lookup prefers the coordinates. Coordinates alone give a text
  // such as "48.8,2.3".
  const searchText = location ?? (coordinates ? placeText(coordinates) : '');
  const options = LocationServices.supportedApps.map(({ label, icon, link }) => ({
    label,
    icon,
    onPress: () => void Linking.openURL(link + encodeURIComponent(searchText)).catch(console.error),
  }));
  const isPressable = Boolean(openExternally || onPress);
  return (
    <View>
      <TouchableOpacity
        role={isPressable ? 'button' : 'img'}
        accessibilityLabel={uiI18n.i18n('MapView.ACCESSIBILITY_LABEL', { location: searchText })}
        disabled={!isPressable}
        onLayout={({ nativeEvent }) => setContainerWidth(nativeEvent.layout.width)}
        onPress={() => {
          onPress?.();
          if (openExternally) setChoosingApp(true);
        }}
        style={style}
        testID={testID && `${testID}.mapView`}
      >
        {renderMap()}
      </TouchableOpacity>
      <ActionSheet
        testID={testID && `${testID}.actionSheet`}
        pannableHeaderProps={{ title: uiI18n.i18n('MapView.ACTION_SHEET_TITLE') }}
        options={options}
        visible={isChoosingApp}
        onDismiss={() => setChoosingApp(false)}
      />
    </View>
  );
}
MapView.displayName = 'MapView';
