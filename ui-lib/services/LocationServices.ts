import { Assets } from '@vop/controls';
import { withTimeout } from 'es-toolkit';
import { serviceHosts } from './serviceHosts.ts';

export interface Coordinates {
  lat: number;
  lng: number;
}

/** An address, or coordinates. */
export type Place = string | Coordinates;

/** Converts coordinates to "48.8576,2.3525", which maps and searches accept like an address. */
export const placeText = (place: Place): string => (typeof place === 'string' ? place : `${place.lat},${place.lng}`);

interface MapPicture {
  width: number;
  height: number;
  zoom: number;
}

export interface PlacePrediction {
  place_id: string;
  description: string;
  structured_formatting: { main_text: string; secondary_text: string };
  location?: Coordinates;
}

/** Milliseconds after which a search fails. */
const SEARCH_TIMEOUT = 10_000;

export const findPlaces = (text: string): Promise<PlacePrediction[]> =>
  withTimeout(async () => {
    const response = await fetch(`${serviceHosts.maps}/places?${new URLSearchParams({ input: text })}`);
    if (!response.ok) throw new Error(`The place search failed with status ${response.status}`);
    const { predictions } = (await response.json()) as { predictions: PlacePrediction[] };
    return predictions;
  }, SEARCH_TIMEOUT);

function getMapUrl(place: Place, { width, height, zoom }: MapPicture): string {
  const query = new URLSearchParams({
    place: placeText(place),
    width: String(Math.round(width)),
    height: String(Math.round(height)),
    zoom: String(zoom),
  });
  return `${serviceHosts.maps}/static?${query}`;
}

export const LocationServices = {
  /** The URL of a map picture centered on the place. */
  getMapUrl,
  isValidMapImageAddress: (place: Place): Promise<boolean> =>
    fetch(getMapUrl(place, { width: 1, height: 1, zoom: 1 })).then(
      (response) => response.ok,
      () => false,
    ),
  /** Append the encoded search text to `link`. */
  get supportedApps() {
    const { map, navigation } = Assets.icons.apps;
    return [
      { label: 'Google Maps', icon: map, link: 'https://www.google.com/maps/search/?api=1&query=' },
      { label: 'Apple Maps', icon: map, link: 'https://maps.apple.com/?q=' },
      { label: 'Waze', icon: navigation, link: 'https://waze.com/ul?q=' },
    ];
  },
  /** Returns a search function. Its result or failure is reported unless a newer search has started. */
  getGooglePlaces(onPlaces: (places: PlacePrediction[]) => void, onFailure?: () => void) {
    let latest = 0;
    return (text: string): void => {
      const search = ++latest;
      findPlaces(text).then(
        (places) => {
          if (search === latest) onPlaces(places);
        },
        (error: unknown) => {
          console.error('Cannot search places', error);
          if (search === latest) onFailure?.();
        },
      );
    };
  },
};
