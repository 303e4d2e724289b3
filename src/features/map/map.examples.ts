/*
 * Exports a function that opens the map popup, keyed by name.
 */
import { MapPopup } from './MapPopup';

export default { MapPopup: () => MapPopup.Show() };
