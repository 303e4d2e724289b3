/*
 * Lets the player look through eight formations, raise their levels and choose the one in use. A
 * tab sets the selected index, from which the formation's id, its table row and the places of the
 * nine pieces follow. Turning to a tab moves the pieces at once and asks the server for level and
 * attributes, which commitData draws when they arrive. Whether a formation is learnt is worked out
 * here from the player's floor, and the price from the upgrade table. Upgrading and choosing go
 * out through the city model, whose events lead back to commitData.
 */
import { CostLine } from '#controls/cost';
import {
  claimButton,
  colors,
  costLine,
  dialogPaper,
  ground,
  heading,
  kit,
  mainButton,
  paperText,
  qualityColor,
  softText,
} from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { keepAsking, popup } from '#controls/Popup';
import { city } from '#data/addresses/city';
import type { TableRow } from '#data/content';
import { FLOOR_BASE } from '#data/floors';
import { box, button, caption, dialog, each, image, label, tab, type Words } from '#engine/layout';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { writeAttributes } from '#helpers/attributes';
import { ownedOf } from '#helpers/items';
import { numbered } from '#helpers/parts';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { cityModel } from '../CityModel';
import { placesIn } from './arrangements';

/**
 * The id of the first formation. The others follow without a gap, so tab index 0 to 7 stands for
 * 19201 to 19208.
 */
const FIRST = 19201;
/**
 * These count from 1 and are part of the views' names, such as Formation1 or State1, while tab
 * indexes count from 0; hence the steps of 1 up or down below.
 */
const TABS = [1, 2, 3, 4, 5, 6, 7, 8] as const;
/**
 * Piece 1 is the commander, with his own background and sign; the other eight look alike.
 */
const SOLDIERS = [1, 2, 3, 4, 5, 6, 7, 8, 9] as const;

/**
 * The width also sizes the box of attributes below, so both stay in line on the right.
 */
const BOARD = { width: 372, height: 262 } as const;
const PIECE = 40;
/** The two columns of attributes, and where the first one stands alone. */
const COLUMN = 182;
/**
 * With 372 and 182 this is 95, the left edge that puts a single column in the middle.
 */
const ALONE = (BOARD.width - COLUMN) / 2;
/**
 * How long a piece is on its way to its new place.
 */
const MARCH = 420;

/** What a formation gives at one of its levels; the names begin with "Current" or "Next". */
const column = <const Name extends 'Current' | 'Next'>(name: Name, left: number, base: Words) =>
  box(
    `${name}Frame`,
    { left, top: 0, width: COLUMN, height: 246 },
    ground('row'),
    heading(`${name}Level`, { centerX: 0, top: 10, fontSize: 22 }),
    softText(`${name}AttributeInformation`, { text: base, left: 14, top: 40, fontSize: 18 }),
    each([1, 2, 3, 4], (line) =>
      paperText(`${name}Attribute${line}`, { left: 14, top: 40 + line * 24, fontSize: 20 }),
    ),
    softText(`${name}ExclusiveAttributeInformation`, {
      text: caption('city_exclusiveattribute'),
      left: 14,
      top: 166,
      fontSize: 18,
    }),
    each([1, 2], (line) =>
      paperText(`${name}ExclusiveAttribute${line}`, {
        left: 14,
        top: 166 + line * 24,
        fontSize: 20,
        color: colors.paper.number,
      }),
    ),
  );

/** The eight formations of the drill ground: learnt, levelled, and one of them taken to battle. */
export class CityTrainingGroundPopup extends popup(
  viewOf(
    dialog(
      'CityTrainingGroundPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('city_trainingground'), width: 612, height: 850 },
        tab(
          'TabBar',
          { left: 22, top: 86 },
          ...TABS.map((number, index) =>
            button(
              `item${index}` as string,
              { y: index * 88, width: 184, height: 80 },
              image(`Formation${number}`, { skin: kit('hero_bg'), left: 0, right: 0, top: 0, bottom: 0 }),
              heading(`Name${number}`, { left: 16, centerY: 0 }),
              softText(`Condition${number}`, { left: 16, bottom: 10, fontSize: 18, color: colors.paper.bad }),
              paperText(`State${number}`, {
                right: 12,
                centerY: 0,
                fontSize: 18,
                bold: true,
                color: colors.paper.good,
              }),
            ),
          ),
        ),
        box(
          'Board',
          { right: 22, top: 86, ...BOARD },
          image('', { skin: 'sprites/Workshops/drillGround.png', left: 0, right: 0, top: 0, bottom: 0 }),
          heading('FormationName', { left: 14, top: 10, fontSize: 26, strokeColor: '#f3e4c2', stroke: 4 }),
          each(SOLDIERS, (number) =>
            image(
              `Soldier${number}`,
              {
                skin: `images/Battle/${number === 1 ? 'def_bg' : 'atk_bg'}.png`,
                tappable: false,
                width: PIECE,
                height: PIECE,
                anchorX: 0.5,
                anchorY: 0.5,
                x: BOARD.width / 2,
                y: BOARD.height / 2,
              },
              number === 1
                ? label('', {
                    text: '帅',
                    fontSize: 20,
                    bold: true,
                    color: '#fff3d6',
                    centerX: 0,
                    centerY: 0,
                  })
                : image('', {
                    skin: 'images/Battle/soldier.png',
                    centerX: 0,
                    centerY: 0,
                    width: 24,
                    height: 24,
                  }),
            ),
          ),
          claimButton('Arraying', caption('city_arraying'), {
            right: 10,
            bottom: 10,
            width: 112,
            height: 52,
          }),
        ),
        box(
          '',
          { right: 22, top: 360, width: BOARD.width, height: 440 },
          column('Current', 0, caption('city_currentattribute')),
          column('Next', BOARD.width - COLUMN, caption('city_nextattribute')),
          heading('FullTips', { centerX: 0, top: 290, color: colors.paper.good }),
          box(
            'UpgradeFrame',
            { left: 0, right: 0, top: 258, height: 160 },
            ground('row'),
            costLine({ name: 'Need', count: 'NeedNum', centerX: 0, top: 18 }),
            mainButton('Upgrade', caption('city_upgrade'), { centerX: 0, bottom: 20, width: 220 }),
            heading('NotUnlock', { centerX: 0, bottom: 42, color: colors.paper.bad }),
          ),
        ),
        softText('Tips', { text: caption('city_traininggroundtips'), centerX: 0, bottom: 18 }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = (data?: unknown) => CityTrainingGroundPopup.open(data);
  #cost = new CostLine(this.Need, this.NeedNum);
  /**
   * The index of the shown tab, from 0. Questions, upgrades and the choice for battle all add it
   * to FIRST.
   */
  #selected = 0;

  override initEvent(): void {
    this.TabBar.selectHandler = (index) => this.onSelectTabbar(index);
    this.Upgrade.addEventListener('click', this, this.upgrade);
    this.Arraying.addEventListener('click', this, this.takeOut);
    this.addEventListener('added', this, this.onViewStart);
    keepAsking(this, () => this.ask());
    const model = cityModel();
    if (!model) return;
    // All four answers end in the same redraw, since level, attributes, price and the mark of the
    // formation in use are drawn together.
    for (const event of [
      'getTrainingGroundInfoSuccess',
      'getTrainingGroundInfoUpgradeSuccess',
      'getTrainingGroundInfoArrayingSuccess',
      'getTrainingGroundSuccess',
    ] as const)
      this.hear(model, event, this.invalidNow);
  }

  /**
   * Runs each time the popup is added. Names and conditions depend on the table and on the floor
   * reached, not on the server's answer, so they can be written before it arrives.
   */
  protected onViewStart(): void {
    for (const number of TABS) {
      const row = rowOf(number - 1);
      if (!row) continue;
      this[`Name${number}`].text = StringHelper.unicodeDecode(row.name);
      this[`Name${number}`].color = qualityColor(row.quality, 'paper');
      const isClosed = !isLearnt(row);
      this[`Condition${number}`].text = isClosed ? text('city_through', row.open) : '';
      // The name of a closed formation moves up by 13 to make room for the condition beneath it; a
      // learnt one stands in the middle.
      this[`Name${number}`].centerY = isClosed ? -13 : 0;
    }
    this.#showActive();
    this.TabBar.show(0);
    // Sets index, highlight and pieces for the first tab, as the kept popup may still stand at
    // another formation.
    this.#turnTo(0);
  }

  protected onSelectTabbar(index: number): void {
    // This has to come first, because ask() builds the id from the index that is set here.
    this.#turnTo(index);
    this.ask();
  }

  #turnTo(index: number): void {
    this.#selected = index;
    // Exactly one tab is lit: index 2 lights Formation3 and gives the other seven the plain
    // background.
    for (const number of TABS)
      this[`Formation${number}`].skin = kit(number === index + 1 ? 'hero_bg_light' : 'hero_bg');
    this.#march();
  }

  /** Asks for the formation that is shown. */
  protected ask(): void {
    cityModel()?.doGetTrainingGroundInfo(FIRST + this.#selected);
  }

  override commitData(): void {
    const info = cityModel()?.trainingGroundInfo;
    const row = rowOf(this.#selected);
    // Before the first answer, or without a row, the earlier drawing stays as it is.
    if (!info || !row) return;
    const isOpen = isLearnt(row);
    this.FormationName.text = StringHelper.unicodeDecode(row.name);
    this.FormationName.color = qualityColor(row.quality, 'paper');
    this.NotUnlock.text = isOpen ? '' : text('city_notunlocked', row.open);
    // The button is offered only for a learnt formation that isn't already in use, which is why
    // takeOut() needs no check of its own.
    this.Arraying.visible = isOpen && !info.isUp;
    this.Upgrade.visible = isOpen;
    // The pieces of a formation not yet learnt are shown at half strength.
    for (const soldier of this.#soldiers) soldier.alpha = isOpen ? 1 : 0.5;
    // Without a table row for this level costOf gives undefined, and that is handed on to the cost
    // line.
    this.#cost.draw(costOf(row, info.level));

    this.CurrentLevel.text = String(info.level) + text('city_levellabel');
    this.#write('Current', info.addAttr, info.upAttr);
    // Missing attributes for a next level mean that the highest one is reached. The current column
    // then moves to the middle, the next column and the upgrade frame vanish, and the note of the
    // highest level appears.
    const hasNext = Boolean(info.nextAddAttr);
    this.CurrentFrame.left = hasNext ? 0 : ALONE;
    this.NextFrame.visible = this.UpgradeFrame.visible = hasNext;
    this.FullTips.text = hasNext ? '' : text('city_highestformation');
    this.NextLevel.text = String(info.nextLevel) + text('city_levellabel');
    this.#write('Next', info.nextAddAttr, info.nextUpAttr);
    this.#showActive();
  }

  /**
   * The ranges 1 to 4 and 1 to 2 repeat the lines laid out in column(); a line added there needs
   * its number here as well.
   */
  #write(name: 'Current' | 'Next', base: string | undefined, exclusive: string | undefined): void {
    writeAttributes(numbered(this, `${name}Attribute`, 1, 4) as never, base);
    writeAttributes(numbered(this, `${name}ExclusiveAttribute`, 1, 2) as never, exclusive);
  }

  #showActive(): void {
    // This is the id of the formation in use: 19203 marks State3. As long as it is undefined it
    // equals none of the ids, and all marks stay empty.
    const up = cityModel()?.trainingGround?.upTemper;
    for (const number of TABS) this[`State${number}`].text = up === FIRST + number - 1 ? text('city_up') : '';
  }

  get #soldiers() {
    return numbered<CityTrainingGroundPopup, 'Soldier'>(this, 'Soldier', 1, SOLDIERS.length);
  }

  /** Everybody goes to the place that the formation has for them. */
  #march(): void {
    // Places are offsets from the middle of the board, in the order of the pieces, so the first
    // belongs to the commander. A piece without a place goes to the middle, at 186 and 131.
    const places = placesIn(this.#selected);
    this.#soldiers.forEach((soldier, index) => {
      const [x, y] = places[index] ?? [0, 0];
      // When tabs are changed quickly a piece may still be moving; its old march has to end, or
      // two would pull at the same piece.
      Tween.clear(soldier);
      Tween.to(soldier, { x: BOARD.width / 2 + x, y: BOARD.height / 2 + y }, MARCH);
    });
  }

  /**
   * Takes the price apart again into kind, item and count, and compares it with what the player
   * owns. Too few scrolls bring a notice and no request.
   */
  protected upgrade(): void {
    // What is shown is still the price of another formation.
    if (cityModel()?.isAsking(city.getTrainingGroundInfo)) return;
    const row = rowOf(this.#selected);
    const level = cityModel()?.trainingGroundInfo?.level ?? 0;
    const [bid = 0, id = 0, count = 0] = (row && costOf(row, level))?.split(',').map(Number) ?? [];
    // Without a row or a step the list is empty and count falls back to 0, so nothing is sent when
    // there is no price.
    if (!count) return;
    if (ownedOf({ bid, id }) < count) LabelAlert.Show(text('city_nonedirect'));
    else cityModel()?.doGetTrainingGroundInfoUpgrade(FIRST + this.#selected);
  }

  protected takeOut(): void {
    cityModel()?.doGetTrainingGroundInfoArraying(FIRST + this.#selected);
  }
}

type Row = TableRow<'JsonCityTrainingGroundFormation'>;

/**
 * Takes the index of a tab, not an id: 0 gives the row of 19201.
 */
const rowOf = (index: number): Row | undefined =>
  DataManager.getJsonItem('JsonCityTrainingGroundFormation', FIRST + index);

/** The floor that the player stands at, counted from 1. */
const floorNumber = (): number =>
  (ModuleManager.getModelByName('HangupThree')?.curFloorValue?.floor ?? FLOOR_BASE) - FLOOR_BASE;
/**
 * The floor named by open has to be passed, not just reached: with open at 10, a player on floor
 * 10 is still kept out and one on floor 11 has it.
 */
const isLearnt = ({ open }: Row): boolean => floorNumber() > open;

/** The scrolls that the next level takes. */
function costOf({ itemid }: Row, level: number): string | undefined {
  // The row is found by the level the formation has now, and its cons is the count of scrolls to
  // the next. The result has the form kind, item, count, which both the cost line and upgrade()
  // read; a cons of 20 ends it with 20.
  const step = DataManager.getJsonItem('JsonCityTrainingGroundUpgrade', level);
  return step && `6,${itemid},${step.cons}`;
}
