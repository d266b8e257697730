/*
 * Shows the map with its default settings, with a choice of navigation apps, and with custom
 * content instead of the picture.
 */
import { Colors, Text, View } from '@vop/controls';
import { MapView } from './MapView.tsx';
import { previewMap } from './previewMap.ts';

// Must run before a map is rendered, because it replaces the host of the map pictures.
previewMap();

const mapSettings = { zoom: 14, height: 160 };

export const Defaults = () => <MapView location="Rue de Rivoli 50, Paris" />;
export const Place = () => <MapView openExternally location="Rue de Rivoli 50, Paris" mapSettings={mapSettings} />;
export const CustomMap = () => (
  <MapView
    location="Rue de Rivoli 50, Paris"
    mapSettings={mapSettings}
    renderCustom={() => (
      <View center style={{ height: 80, backgroundColor: Colors.grey70 }}>
        <Text>Rue de Rivoli 50</Text>
      </View>
    )}
  />
);
