/*
 * Previews the picker as an editable field and read-only, with and without a map. `previewMap`
 * runs once on import, before anything renders.
 */
import { previewMap } from '../MapView/previewMap.ts';
import { LocationPicker } from './LocationPicker.tsx';

previewMap();

const value = 'Rue de Rivoli 50, Paris';

export const Empty = () => <LocationPicker />;
export const Filled = () => <LocationPicker value={value} />;
export const DisplayMode = () => <LocationPicker displayMode value={value} />;
export const WithoutMap = () => <LocationPicker displayMode hideMap value={value} />;
