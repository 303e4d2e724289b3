import type { ResourceValue } from './messages/common';
import type { EquipValue } from './messages/equip';
import type { HeroInfo } from './messages/hero';
import type { ArtifactValue, PetgodValue, StoneNewValue, TreasureValue } from './messages/stone';

// What lists show: a record together with what the screen has done to it.

/** A hero in a picker. */
export class HeroSelectData {
  heroInfo?: HeroInfo;
  selected = false;
  /** The hero's place in the selection. */
  selectPos = 0;
  /** The position in the fight, 1 to 6. */
  selectTeamPos = 0;
  /** Whether the hero stands in the line-up already. */
  IsScBool = false;
}

export class EquipSelectData {
  equipInfo?: EquipValue;
  selected = false;
  selectPos = 0;
  index = 0;
}

/** A treasure, stone, artifact or mount in a picker. */
export class DharmWeaponSelectData {
  data?: TreasureValue | StoneNewValue | ArtifactValue | PetgodValue;
  type = 0;
  selected = false;
  selectPos = 0;
  index = 0;
}

export class GoodsData {
  resourceValue?: ResourceValue;
  selected = false;
}

/** A head portrait. */
export class CreateData {
  fashionId = 0;
  selected = false;
}
