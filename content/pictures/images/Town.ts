import {
  barracks,
  chosenPlot,
  college,
  forge,
  formationGround,
  hall,
  houses,
  platform,
  scaffold,
  sealWorkshop,
  smoke,
} from '../kit/buildings';
import { numbered } from '../picture';

/** The buildings of the player's city; most change their looks while they rise. */
export default {
  ...numbered('Government', [1, 2, 3], hall),
  ...numbered('House', [1, 2, 3], houses),
  ...numbered('Support', [1, 2, 3], platform),
  ...numbered('Training', [1, 2, 3], barracks),
  ...numbered('TrainingGround', [1, 2, 3], formationGround),
  College1: college(),
  Drugstore1: sealWorkshop(),
  Blacksmith1: forge(),
  chosen: chosenPlot(),
  smoke: smoke(),
  scaffold: scaffold(),
};
