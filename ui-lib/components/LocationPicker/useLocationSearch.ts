import { useRef, useState } from 'react';
import { LocationServices, type PlacePrediction } from '../../services/LocationServices.ts';

interface Found {
  /** What was searched for. */
  text: string;
  places: PlacePrediction[];
}

const NOTHING: Found = { text: '', places: [] };

export function useLocationSearch() {
  const [found, setFound] = useState(NOTHING);
  const latest = useRef('');
  const [askForPlaces] = useState(() =>
    LocationServices.getGooglePlaces((places) => {
      // The search may have been emptied meanwhile.
      if (latest.current) setFound({ text: latest.current, places });
    }),
  );
  return {
    found,
    search(text: string) {
      latest.current = text;
      if (text) askForPlaces(text);
      else setFound(NOTHING);
    },
  };
}
