import { useRef, useState } from 'react';
import { LocationServices, type PlacePrediction } from '../../services/LocationServices.ts';

export interface FoundPlaces {
  /** What was searched for. */
  text: string;
  places: PlacePrediction[];
  isSearching?: boolean;
  hasFailed?: boolean;
}

const NOTHING: FoundPlaces = { text: '', places: [] };

export function useLocationSearch() {
  const [found, setFound] = useState(NOTHING);
  const latest = useRef('');

  function show(outcome: Omit<FoundPlaces, 'text'>) {
    // The search may have been emptied meanwhile.
    if (latest.current) setFound({ text: latest.current, ...outcome });
  }
  const [askForPlaces] = useState(() =>
    LocationServices.getGooglePlaces(
      (places) => show({ places }),
      () => show({ places: [], hasFailed: true }),
    ),
  );
  function ask() {
    // Hide the results of the previous search.
    show({ places: [], isSearching: true });
    askForPlaces(latest.current);
  }

  return {
    found,
    search(typed: string) {
      const text = typed.trim();
      if (text === latest.current) return;
      latest.current = text;
      if (text) ask();
      else setFound(NOTHING);
    },
    searchAgain: ask,
  };
}
