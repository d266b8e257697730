/**
 * Finds places in a short fixed list, either by text or by closeness to coordinates. The entries
 * have the nested shape that the app receives as predictions.
 */
const place = (id: string, street: string, city: string, lat: number, lng: number) => ({
  place_id: id,
  description: `${street}, ${city}`,
  structured_formatting: { main_text: street, secondary_text: city },
  location: { lat, lng },
});

const places = [
  place('lisbon', 'Rua Augusta 100', 'Lisbon, Portugal', 38.7109, -9.1378),
  place('paris', 'Rue de Rivoli 50', 'Paris, France', 48.8576, 2.3525),
  place('berlin', 'Torstraße 60', 'Berlin, Germany', 52.5294, 13.4061),
  place('london', 'Columbia Road 120', 'London, United Kingdom', 51.5296, -0.0699),
  place('new-york', 'Bleecker Street 200', 'New York, NY, USA', 40.7289, -74.001),
  place('portland', 'Hawthorne Boulevard 3400', 'Portland, OR, USA', 45.5121, -122.6285),
  place('toronto', 'Queen Street West 700', 'Toronto, Canada', 43.6468, -79.4082),
  place('tokyo', 'Omotesando 4', 'Tokyo, Japan', 35.6653, 139.7121),
  place('tel-aviv', 'Dizengoff Street 99', 'Tel Aviv, Israel', 32.0784, 34.7741),
  place('melbourne', 'Brunswick Street 250', 'Melbourne, Australia', -37.7975, 144.9783),
];

/** If the input is coordinates such as "48.9,2.4", sorts the places by distance. */
export function findPlaces(input: string) {
  // Blank input has to end here, because every description includes the empty string.
  const text = input.trim().toLowerCase();
  if (!text) return [];
  const [, lat, lng] = /^(-?[\d.]+),(-?[\d.]+)$/.exec(text) ?? [];
  // The coordinates are still strings here, so "0" counts as present. Input with a space after the
  // comma is searched as text.
  if (!lat || !lng) return places.filter(({ description }) => description.toLowerCase().includes(text));
  const distance = ({ location }: (typeof places)[number]) =>
    Math.hypot(location.lat - Number(lat), location.lng - Number(lng));
  // Sorts a copy, because `sort` would reorder the shared list. Distances are in degrees: for
  // "48.9,2.4", Paris is about 0.06 away and London about 3.6.
  return [...places].sort((one, other) => distance(one) - distance(other));
}
