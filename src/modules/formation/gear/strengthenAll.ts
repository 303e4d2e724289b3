/*
 * Checks three things in turn before the whole set is strengthened: that the hero wears something,
 * that a piece can still rise, and that the silver for it is at hand.
 */
import { GuidePopup } from '#controls/GuidePopup';
import { UseItemAlert } from '#controls/sources/UseItemAlert';
import { ResourceType } from '#data/ResourceType';
import { speaker } from '#framework/speaker';
import { EquipHelper } from '#helpers/EquipHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { FormationModel } from '../FormationModel';

const LAST_LEVEL = 200;

/** All pieces that a hero wears rise together; the first one that still can tells what the first step costs. */
export function strengthenAll(model: FormationModel, heroPid: number): void {
  const { level } = DataManager.userValue;
  const worn = DataManager.getEquipListWithHeroPid(heroPid);
  if (!worn.length) return speaker.toast(text('formation_nothingWorn'));
  // A piece may rise while its level is below twice the player's: at player level 30, one at 59
  // qualifies and one at 60 doesn't.
  const next = worn.find((piece) => piece.level < 2 * level);
  if (!next) return speaker.toast(text(level < LAST_LEVEL ? 'formation_djbzwfqh' : 'formation_zbyqhdz'));
  const silver = `${ResourceType.ResourceBid},${ResourceType.SilverID}`;
  if (UseItemAlert.CheckShow(silver, EquipHelper.getEquipFee(next))) model.doHeroEquipOneLevel(heroPid);
  else GuidePopup.Hide();
}
