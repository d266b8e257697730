import { useRef, useState } from 'react';
import { LocationServices, type PlacePrediction } from '../../services/LocationServices.ts';

interface Found {
  /** What was searched for. */
  text: string;
  places: PlacePrediction[];
  hasFailed?: boolean;
}

const NOTHING: Found = { text: '', places: [] };

export function useLocationSearch() {
  const [found, setFound] = useState(NOTHING);
  const latest = useRef('');

  function answer(answered: Omit<Found, 'text'>) {
    // The search may have been emptied meanwhile.
    if (latest.current) setFound({ text: latest.current, ...answered });
  }
  const [askForPlaces] = useState(() =>
    LocationServices.getGooglePlaces(
      (places) => answer({ places }),
      () => answer({ places: [], hasFailed: true }),
    ),
  );

  return {
    found,
    search(typed: string) {
      const text = typed.trim();
      if (text === latest.current) return;
      latest.current = text;
      // What was found for another text is no longer on offer.
      setFound(NOTHING);
      if (text) askForPlaces(text);
    },
    searchAgain: () => askForPlaces(latest.current),
  };
}
