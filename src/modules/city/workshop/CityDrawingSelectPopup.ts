import { forge } from './crafts';
import { recipePicker } from './recipePicker';

/** What the forge can make. */
export const CityDrawingSelectPopup = recipePicker(forge, (one, other) => other - one);
