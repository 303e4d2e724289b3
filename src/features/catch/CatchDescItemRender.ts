/*
 * Fills one speech line of a conversation: portrait, name and words. `commitData` chooses between
 * hero and player by whether `JsonHero` has a row for the id, then mirrors the layout to match.
 */
import { dialog, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { ground, heading, paperText } from '#controls/kit';

/** What somebody says to a hero, or the hero answers. */
export class CatchDescItemRender extends viewOf(
  dialog(
    'CatchDescItemRender',
    { width: 540, height: 136 },
    ground('row'),
    image('GuideBody', { centerY: 0, width: 100, height: 100 }),
    heading('GuideName', { top: 18 }),
    paperText('GuideDesc', { top: 56, width: 384, wrap: true }),
  ),
) {
  /** Without a hero the player speaks. */
  declare Data: { hero?: number; words: string };

  override commitData(): void {
    const { hero: id = 0, words } = this.Data;
    const { fashionId, nickname } = DataManager.userValue;
    const hero = DataManager.getJsonItem('JsonHero', id);
    // A missing hero becomes id 0, which finds no row as long as the table has none for 0; the
    // player's head then comes from the dress being worn.
    const head = hero ? `hero_${hero.model_id}` : DataManager.getJsonItem('JsonDress', fashionId)?.head_icon;
    this.GuideBody.skin = head ? GameConfig.getHeadImagePath(head) : '';
    this.GuideName.text = hero ? StringHelper.unicodeDecode(hero.name) : nickname;
    this.GuideDesc.text = words;
    // They face each other.
    this.GuideBody.x = hero ? 18 : 422;
    // Name and words share one left edge, beside whichever side the portrait takes.
    this.GuideName.x = this.GuideDesc.x = hero ? 136 : 24;
  }
}
