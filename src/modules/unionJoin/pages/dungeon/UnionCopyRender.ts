/*
 * Draws one floor in the strip at the top of the dungeon page: name, stars, the boss's race and
 * level, and whether the floor is open, beaten or closed. The cell decides nothing about progress;
 * UnionCopyPopup works out the state and hands it over with the table row. A cell without a row is
 * drawn from fallbacks.
 */
import { fit } from '#controls/items/itemCell';
import { colors, inkText, kit, outline, qualityColor, qualitySkin, starRow } from '#controls/kit';
import type { TableRow } from '#data/content';
import { dialog, hbox, image, label } from '#engine/layout';
import { viewOf } from '#engine/View';
import { HeroHelper } from '#helpers/HeroHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';

/** A floor of the dungeon. The last cell of the list has none: more may come. */
export interface FloorCell {
  row?: TableRow<'JsonFamilyBOSS'>;
  /**
   * Marks the floor whose details the page shows, which need not be the one the guild has reached.
   */
  isShown: boolean;
  state: 'open' | 'beaten' | 'closed';
}

const WIDTH = 150;

export class UnionCopyRender extends viewOf(
  dialog(
    'UnionCopyRender',
    { width: WIDTH, height: 70 },
    image('Select', { left: 0, right: 0, top: 0, bottom: 0 }),
    image('Selectsd', { skin: kit('select'), left: 0, right: 0, top: 0, bottom: 0 }),
    label('Name', { centerX: 0, top: 5, bold: true, ...outline(4) }),
    starRow(12, { centerX: 0, top: 31 }),
    hbox(
      '',
      { centerX: 0, bottom: 5, gap: 5, align: 'middle' },
      image('RaceImg', { width: 20, height: 20 }),
      inkText('Istg', { fontSize: 18, ...outline(3) }),
    ),
  ),
) {
  declare Data: FloorCell;

  override commitData(): void {
    const { row, isShown, state } = this.Data;
    // Without a row the background and the name colour fall back to quality 1, while the stars
    // below get 0.
    const quality = row?.boss_quality ?? 1;
    this.Select.skin = qualitySkin('item_bg', quality);
    this.Selectsd.visible = isShown;
    this.Name.text = row ? text('union_scdjzmz', row.id, row.name) : text('union_jqqd');
    this.Name.color = qualityColor(quality, 'ink');
    fit(this.Name, WIDTH - 16, [22, 16]);
    HeroHelper.SetHeroStarQualif(row?.boss_quality ?? 0, this);
    // The race comes from the hero's table and not from the floor's. No row or an unknown hero
    // leaves the picture without a skin.
    const hero = row && DataManager.getJsonItem('JsonHero', row.heros_Id);
    this.RaceImg.skin = hero ? GameConfig.getImagePath('Common', `side_${hero.race_new}`) : '';
    this.Istg.text = row ? this.#said(row.hero_level) : '';
    this.Istg.color = colors.ink[state === 'beaten' ? 'bad' : 'text'];
    this.Select.alpha = state === 'closed' ? 0.6 : 1;
  }

  /**
   * An open floor shows the level alone, such as "Lv.30"; a beaten or closed one has its state
   * added after a space.
   */
  #said(level: number): string {
    const { state } = this.Data;
    return `Lv.${level}${state === 'open' ? '' : ` ${text(state === 'beaten' ? 'union_yjs' : 'union_wkf')}`}`;
  }
}
