import { CityPrescriptionSelectPopup } from './CityPrescriptionSelectPopup';
import { sealWorkshop } from './crafts';
import { workshopPopup } from './workshopPopup';

/** The seal workshop: its master practises, and seals of office are made in its moulds. */
export const CityDrugstorePopup = workshopPopup(sealWorkshop, CityPrescriptionSelectPopup.Show);
