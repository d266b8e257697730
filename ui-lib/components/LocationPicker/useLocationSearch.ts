/*
 * Keeps the state of a place search while the user types: each new trimmed text goes to the
 * searcher, whose callbacks store their result through `show`. The ref has the newest text at
 * once, while the state follows with the next render.
 */
import { useRef, useState } from 'react';
import { LocationServices, type PlacePrediction } from '../../services/LocationServices.ts';

export interface FoundPlaces {
  /** The search text. */
  text: string;
  places: PlacePrediction[];
  isSearching?: boolean;
  hasFailed?: boolean;
}

const NO_RESULTS: FoundPlaces = { text: '', places: [] };

export function useLocationSearch() {
  const [found, setFound] = useState(NO_RESULTS);
  const latest = useRef('');

  function show(result: Omit<FoundPlaces, 'text'>) {
    // The user may have cleared the search in the meantime.
    if (latest.current) setFound({ text: latest.current, ...result });
  }
  // Created once, so the callbacks stay those of the first render. They still work later because
  // `show` only uses the ref and the state setter.
  const [searchPlaces] = useState(() =>
    LocationServices.getGooglePlaces(
      (places) => show({ places }),
      () => show({ places: [], hasFailed: true }),
    ),
  );
  function startSearch() {
    // Hide the results of the previous search.
    show({ places: [], isSearching: true });
    searchPlaces(latest.current);
  }

  return {
    found,
    search(typed: string) {
      const text = typed.trim();
      // Typing a space after "Paris" gives the same trimmed text and starts no second search.
      if (text === latest.current) return;
      latest.current = text;
      if (text) startSearch();
      else setFound(NO_RESULTS);
    },
    searchAgain: startSearch,
  };
}
