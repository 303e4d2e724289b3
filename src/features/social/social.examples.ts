/*
 * Gives, under each popup's name, a function that opens it, PersonalInformationPopup with a sample
 * player id.
 */
import { PersonalInformationPopup } from './PersonalInformationPopup';
import { RecommendNumberPopup } from './RecommendNumberPopup';
import { RedBagPopup } from './RedBagPopup';

export default {
  PersonalInformationPopup: () => PersonalInformationPopup.Show(900_001),
  RecommendNumberPopup: () => RecommendNumberPopup.Show(),
  RedBagPopup: () => RedBagPopup.Show(),
};
