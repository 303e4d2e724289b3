import { CityDrawingSelectPopup } from './CityDrawingSelectPopup';
import { forge } from './crafts';
import { workshopPopup } from './workshopPopup';

/** The forge: the smith practises, and arms are made at its anvils. */
export const CityBlacksmithPopup = workshopPopup(forge, CityDrawingSelectPopup.Show);
