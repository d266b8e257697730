import { type Coordinates, findPlaces, placeText } from '../../services/LocationServices.ts';

/** Rejects if the place isn't found. */
export async function getCoordinatesFromLocation(location: string): Promise<Coordinates> {
  const [place] = await findPlaces(location);
  if (!place?.location) throw new Error(`Cannot find the coordinates of "${location}"`);
  return place.location;
}

/** Returns the nearest address. Rejects if there is none. */
export async function getLocationFromCoordinates(coordinates: Coordinates): Promise<string> {
  const [place] = await findPlaces(placeText(coordinates));
  if (!place) throw new Error(`Cannot find a place at ${placeText(coordinates)}`);
  return place.description;
}
