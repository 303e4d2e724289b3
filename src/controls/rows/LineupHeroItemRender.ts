/*
 * Fills a small cell with the name, level, race, stars and quality colours of a hero. The record
 * brings what the player has made of the hero, and the JsonHero row with the same id adds what is
 * common to all who own it. The cell starts hidden and shows once both are found.
 */
import type { LineupPreData } from '#data/popupRecords';
import { box, dialog, hbox, image, label } from '#engine/layout';
import { viewOf } from '#engine/View';
import { HeroHelper } from '#helpers/HeroHelper';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { inkSoftText, kit, qualityColor, qualitySkin, starRow } from '../kit';
import { fit } from '../items/itemCell';

const outline = { stroke: 3, strokeColor: '#140b05', bold: true } as const;
/**
 * From this strength on, the name gets a prefix.
 */
const GOD = 5;

/** A hero in the line-up of another player. */
export class LineupHeroItemRender extends viewOf(
  dialog(
    'LineupHeroItemRender',
    { width: 145, height: 74, visible: false },
    image('Ground', { left: 0, right: 0, top: 0, bottom: 0 }),
    image('Select', { left: 0, right: 0, top: 0, bottom: 0, skin: kit('select'), visible: false }),
    label('Name', { centerX: 0, top: 7, ...outline }),
    hbox(
      '',
      { centerX: 0, top: 30, gap: 6, align: 'middle' },
      box(
        'RaceImg',
        { width: 22, height: 22 },
        image('', { skin: kit('seal'), width: 22, height: 22 }),
        label('Race', { fontSize: 15, bold: true, color: '#fff3d6', centerX: 0, centerY: 0 }),
      ),
      inkSoftText('Relive', { fontSize: 18 }),
    ),
    starRow(11, { centerX: 0, bottom: 7 }),
  ),
) {
  declare Data: LineupPreData | undefined;

  override commitData(): void {
    const hero = this.Data?.hero?.heroValue;
    // An id that the table lacks leaves the row undefined, which hides the cell and ends
    // commitData before a label is touched.
    const row = hero && DataManager.getJsonItem('JsonHero', hero.id);
    this.visible = row !== undefined;
    if (!hero || !row) return;
    // An empty heroName falls back, too, to the table's name, which has to be decoded first.
    const name = hero.heroName || StringHelper.unicodeDecode(row.name);
    // Strength 5, the name 关羽 and reliveLevel 3 give "神·关羽+3"; with strength 4 it is "关羽+3".
    this.Name.text = `${hero.strength >= GOD ? '神·' : ''}${name}+${hero.reliveLevel}`;
    this.Name.color = qualityColor(hero.quality, 'ink');
    fit(this.Name, this.width - 14, [20, 14]);
    this.Relive.text = `${hero.level}级`;
    this.Race.text = DataManager.findLanguage(`common_herotypelabeldesc${row.hero_position}`) ?? '';
    HeroHelper.SetHeroStarQualif(hero.qualifications, this);
    this.Select.visible = this.Data!.select;
    this.Ground.skin = qualitySkin('item_bg', hero.quality);
  }
}
