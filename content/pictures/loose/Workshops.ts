import {
  billet,
  blankSeal,
  drillGround,
  hammer,
  pressPlate,
  sealRoom,
  smithy,
  terrace,
} from '../kit/workshops';
import type { Recipes } from '../picture';

/** The places in the city where the player's people work and train, and what moves there. */
export default {
  'smithy.png': smithy(),
  'sealRoom.png': sealRoom(),
  'hammer.png': hammer(),
  'press.png': pressPlate(),
  'billet.png': billet(),
  'blankSeal.png': blankSeal(),
  'terrace.png': terrace(),
  'drillGround.png': drillGround(),
} satisfies Recipes;
