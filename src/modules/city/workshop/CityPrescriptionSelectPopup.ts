import { sealWorkshop } from './crafts';
import { recipePicker } from './recipePicker';

/** What the seal workshop can make. */
export const CityPrescriptionSelectPopup = recipePicker(sealWorkshop, (one, other) => one - other);
