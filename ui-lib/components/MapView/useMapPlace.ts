import { useEffect, useState } from 'react';
import { type Coordinates, LocationServices, type Place } from '../../services/LocationServices.ts';
import { getCoordinatesFromLocation } from './geocoding.ts';

export interface MapPlaceProps {
  /** An address, or a place's name. */
  location?: string;
  /** Stronger than `location`, which need not be looked up then. */
  coordinates?: Coordinates;
  /** Centres the map on the coordinates of `location`. */
  migrate?: boolean;
}

/** The place as a map can show it; nothing when it cannot be shown. */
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

/** Looks the place up once the map's width is known, and again for each new place. Until then the last one stays. */
export function useMapPlace({ location, coordinates, migrate }: MapPlaceProps, width?: number) {
  const [answer, setAnswer] = useState<{ place?: Place }>();
  const [attempts, setAttempts] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new attempt asks again.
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
