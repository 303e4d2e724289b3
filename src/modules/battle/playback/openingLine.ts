/*
 * Picks the line spoken before an idle floor's fight and the fighter who speaks it, or undefined
 * if either can't be settled.
 */
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { BattleConst } from '../BattleConst';
import type { Fighter } from './Fighter';

export interface Line {
  speaker: Fighter;
  text: string;
}

/** What is said before the fight for an idle floor: "side-text" in the floor's row. */
export function openingLine(fighters: readonly Fighter[], battleType: number): Line | undefined {
  const floor = GlobalModel.instance.isZuqThreeModel()?.curFloorValue?.floor ?? 0;
  const row = DataManager.getJsonItem('JsonHangup', floor);
  if (battleType !== BattleConst.BATTLE_TYPE_HANGUP || !row?.pre_dialog_id) return undefined;
  const parts = StringHelper.unicodeDecode(row.pre_dialog_id).split('-');
  // "2-Halt" gives side 2 and the text "Halt". A further hyphen in the text makes three parts, and
  // then nothing is said.
  const [side = '', text = ''] = parts;
  const { nickname } = DataManager.userValue;
  // Side 2 speaks through its first fighter, side 1 only through the hero who bears the player's
  // own nickname.
  const speaker = fighters.find(
    (fighter) => fighter.side === Number(side) && (fighter.side === 2 || fighter.hero.heroName === nickname),
  );
  return parts.length === 2 && speaker ? { speaker, text } : undefined;
}
