import type { HeroValue } from '#data/messages/hero';
import { dialog, image, label } from '#engine/layout';
import { LINE_HEIGHT } from '#engine/text';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { inTwoLines } from '#helpers/text';
import { fit } from '../items/itemCell';
import { colors, inkText, outline, qualitySkin } from '../kit';

/** From one character to the next, in sizes of the text; closer than lines stand otherwise. */
const PITCH = 1.1;

/** Where the name stands: beside the seal, or below it. */
const columnRoom = { x: 10, y: 8, width: 40, height: 74 };
const rowRoom = { x: 7, y: 32, width: 70, height: 50 };

type CardHero = Pick<HeroValue, 'id' | 'quality'> & Partial<Pick<HeroValue, 'level' | 'heroName'>>;

/** A hero as a card: the name in brush script on an ink wash, the seal of the side, and the level below. */
export class HeroCard extends viewOf(
  dialog(
    'HeroCard',
    { width: 84, height: 112 },
    image('Wash', { width: 84, height: 112 }),
    label('Name', { color: '#fff8e6', ...outline(2), align: 'center' }),
    image('Side', { right: 8, top: 8, width: 24, height: 24 }),
    inkText('Level', { centerX: 0, bottom: 7, fontSize: 18, color: colors.ink.text }),
  ),
) {
  declare Data: CardHero | undefined;

  override commitData(): void {
    const { id = 0, quality = 1, level = 0, heroName } = this.Data ?? {};
    const row = DataManager.getJsonItem('JsonHero', id);
    const ownName = row ? StringHelper.unicodeDecode(row.name) : '';
    const name = heroName || ownName;
    this.Wash.skin = qualitySkin('hero_card', quality);
    this.Side.skin = row ? GameConfig.getImagePath('Common', `side_${row.race_new}`) : '';
    this.Level.text = level > 0 ? `Lv.${level}` : '';
    this.#writeName(name, name === ownName);
  }

  /**
   * One character below the other, or long names in rows below the seal. Only names that the game itself brings are
   * sure to be known to the brush.
   */
  #writeName(name: string, brush: boolean): void {
    const { Name } = this;
    const letters = Array.from(name);
    const isLong = letters.length > 4;
    const rows = isLong ? inTwoLines(name) : letters;
    const room = isLong ? rowRoom : columnRoom;
    Name.font = brush ? 'brush' : 'py';
    Name.text = rows.join('\n');
    fit(Name, room.width, [Math.min(34, Math.floor(room.height / Math.max(rows.length, 1) / PITCH)), 8]);
    Name.leading = (PITCH - LINE_HEIGHT) * Name.fontSize;
    Name.x = room.x + (room.width - Name.textWidth) / 2;
    Name.y = room.y + (room.height - Name.textHeight) / 2;
  }
}
