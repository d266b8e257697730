import { useEffect, useState } from 'react';
import { type Coordinates, LocationServices, type Place } from '../../services/LocationServices.ts';
import { getCoordinatesFromLocation } from './geocoding.ts';

export interface MapPlaceProps {
  /** An address or the name of a place. */
  location?: string;
  /** Overrides `location`, which then doesn't need to be looked up. */
  coordinates?: Coordinates;
  /** Centers the map on the coordinates of `location`. */
  migrate?: boolean;
}

/** Returns undefined if the map can't show the place. */
async function findPlace({ location, coordinates, migrate }: MapPlaceProps): Promise<Place | undefined> {
  if (migrate) {
    try {
      return coordinates ?? (await getCoordinatesFromLocation(location ?? ''));
    } catch (error) {
      console.error('MapView', 'Error getting coordinates for:', location, error);
    }
  }
  const place = coordinates ?? location;
  return place && (await LocationServices.isValidMapImageAddress(place)) ? place : undefined;
}

/** Looks the place up once the width is known. Keeps returning the previous place until a new one is found. */
export function useMapPlace({ location, coordinates, migrate }: MapPlaceProps, width?: number) {
  const [answer, setAnswer] = useState<{ place?: Place }>();
  const [attempts, setAttempts] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a retry looks it up again.
  useEffect(() => {
    if (width === undefined) return;
    let isLatest = true;
    findPlace({ location, coordinates, migrate }).then((place) => {
      if (isLatest) setAnswer({ place });
    }, console.error);
    return () => {
      isLatest = false;
    };
  }, [location, coordinates, migrate, width, attempts]);

  return {
    isLoading: answer === undefined,
    place: answer?.place,
    refresh: () => setAttempts(attempts + 1),
  };
}
