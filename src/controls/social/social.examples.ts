/*
 * Maps the name of each popup to a function that opens it with sample arguments, so importing the
 * map opens nothing until an entry is called.
 */
import { PersonalInformationPopup } from './PersonalInformationPopup';
import { RecommendNumberPopup } from './RecommendNumberPopup';
import { RedBagPopup } from './RedBagPopup';
import { UnionDeclarationPopup } from './UnionDeclarationPopup';

export default {
  PersonalInformationPopup: () => PersonalInformationPopup.Show(900_001),
  RecommendNumberPopup: () => RecommendNumberPopup.Show(),
  RedBagPopup: () => RedBagPopup.Show(),
  UnionDeclarationPopup: () =>
    UnionDeclarationPopup.Show(() => {}, '桃园结义，生死与共。每晚八点，军团同袍共赴沙场！'),
};
