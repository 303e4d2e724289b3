import type { CatchItemValue } from './messages/catchItem';
import type { HeroCheckInfo } from './messages/leaderboard';
import type { BusinessValue } from './messages/transaction';

// What the shared popups show in their lists.

/** One rated area of the strategy guide. */
export class BecomeData {
  name?: string;
  point = 0;
  maxPoint = 0;
  id = 0;
}

export class CatchItemData {
  isSelect = false;
  catchItem?: CatchItemValue;
}

/** One refine bonus; `state` is 1 once it is reached. */
export class EquipTrainData {
  name = '';
  state = 0;
}

/** One attribute line; `state` is 1 once it is reached. */
export class FormationPropertyData {
  desc = '';
  state = 0;
}

/** One favour level of a hero and what it adds. */
export class HeroIntimacyData {
  level = 0;
  attrId = 0;
  value = 0;
  maxExp = 0;
  curLevel = 0;
}

/** A hero in the preview of another player's line-up. */
export class LineupPreData {
  hero?: HeroCheckInfo;
  select = false;
}

export class PlayerTitleTabData {
  name?: string;
  id = 0;
  selected = false;
  order = 0;
}

/** One cell of the trading market; without an item it is an empty place. */
export class TransactionData {
  item?: BusinessValue;
  slect = false;
  isKong = false;
}

/** One goods category or kind of bill. */
export class TransactionNameData {
  name?: string;
  id = 0;
}
