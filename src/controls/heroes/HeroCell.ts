import { ResourceType } from '#data/ResourceType';
import type { HeroValue } from '#data/messages/hero';
import { animation, box, dialog, hbox, image, label } from '#engine/layout';
import { viewOf } from '#engine/View';
import { HeroHelper } from '#helpers/HeroHelper';
import { itemOf } from '#helpers/items';
import { DataManager } from '#managers/DataManager';
import { fit } from '../items/itemCell';
import { colors, ground, inkText, kit, outline, qualityColor, qualitySkin, starRow } from '../kit';

/** Around the name, which is cut nowhere. */
const MARGIN = 6;

/** A hero in lists: name, rank and stars on the colour of its quality. Lists extend it for records of their own. */
export class HeroCell extends viewOf(
  dialog(
    'HeroCell',
    { width: 178, height: 84 },
    image('Select', { left: 0, right: 0, top: 0, bottom: 0 }),
    image(
      'Selectsd',
      { left: 0, right: 0, top: 0, bottom: 0, skin: kit('select'), visible: false },
      // Twice as thick, to be seen among many colours.
      ground('select', { left: 2, right: 2, top: 2, bottom: 2 }),
    ),
    label('Name', { centerX: 0, bold: true, ...outline(4) }),
    hbox(
      'Line',
      { centerX: 0, height: 24, gap: 6, align: 'middle' },
      box(
        'RaceImg',
        { width: 24, height: 24 },
        image('', { skin: kit('seal'), width: 24, height: 24 }),
        label('Race', { fontSize: 16, bold: true, color: '#fff3d6', centerX: 0, centerY: 0 }),
      ),
      inkText('Relive', { fontSize: 18, ...outline(2) }),
      inkText('IsSc', { fontSize: 18, bold: true, color: colors.ink.good, visible: false, ...outline(2) }),
    ),
    starRow(13, { centerX: 0, bottom: 7 }),
    animation('ani1', {
      tracks: {
        Selectsd: {
          alpha: [
            [0, 1],
            [30, 0],
            [60, 1],
          ],
        },
      },
    }),
  ),
) {
  /** Draws a hero with its role and rank; without one the cell is bare. */
  protected drawHero(hero: HeroValue | undefined, isChosen = false): void {
    const row = hero && DataManager.getJsonItem('JsonHero', hero.id);
    const rank = hero && DataManager.getJsonItem('JsonHerosLevelup', hero.level);
    const quality = hero?.quality ?? 1;
    this.Select.skin = row ? qualitySkin('item_bg', quality) : kit('slot');
    this.Selectsd.visible = isChosen;
    this.write(hero ? nameOf(hero) : '', qualityColor(quality, 'ink'));
    this.RaceImg.visible = row !== undefined;
    this.Race.text = DataManager.findLanguage(`common_herotypelabeldesc${row?.hero_position}`) ?? '';
    this.Relive.text = rank?.name ?? '';
    this.Relive.color = rank ? qualityColor(rank.color, 'ink') : colors.ink.text;
    HeroHelper.SetHeroStar12(hero, this);
    // Without stars, the two lines stand in the middle.
    const top = hero?.qualifications ? 8 : 16;
    this.Name.top = top;
    this.Line.top = top + 30;
  }

  protected write(name: string, color: string): void {
    this.Name.text = name;
    this.Name.color = color;
    fit(this.Name, this.width - 2 * MARGIN, [22, 14]);
  }
}

/** "关羽+3" */
export const nameOf = ({ id, heroName, reliveLevel }: HeroValue): string =>
  `${itemOf({ bid: ResourceType.HeroBid, id, heroName })?.name ?? heroName}+${reliveLevel}`;
