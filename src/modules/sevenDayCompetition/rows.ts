/*
 * Draws the two kinds of rows on the contest page: a day in the strip and a place in the list.
 * Each row gets its own data from the list, but also reads the latest reply from the module's
 * model, because the current day, the contest on show and the number of places are not part of a
 * row. So the reply has to be in the model before the lists are filled; without one, the rows
 * count with zeros.
 */
import { fit } from '#controls/items/itemCell';
import { HItemListRender4 } from '#controls/items/strips';
import { colors, ground, heading, inkText, kit, numberText, softText } from '#controls/kit';
import type { TableRow } from '#data/content';
import type { AccSevenContestValue } from '#data/messages/modules/sevenDayCompetition';
import { box, image, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import type { CompetitionModel } from './CompetitionModel';

/**
 * The module is looked up anew at each call, and the result stays undefined as long as there is no
 * module or no reply.
 */
const reply = () =>
  (ModuleManager.getModuleByName('SevenDayCompetition')?.model as CompetitionModel | undefined)?.accCon;

/** One day: its contest, and whether it runs. */
export class CompetitionRender extends viewOf(
  box(
    'CompetitionRender',
    { width: 150, height: 74 },
    image('timg', { skin: kit('plate_ink'), left: 0, right: 0, top: 0, bottom: 0 }),
    inkText('day', { fontSize: 18, left: 10, top: 8 }),
    inkText('kf', { fontSize: 18, right: 10, top: 8 }),
    inkText('title', { fontSize: 22, bold: true, centerX: 0, top: 36 }),
  ),
) {
  declare Data: TableRow<'JsonActivitySevenContest'>;
  declare dataSource: TableRow<'JsonActivitySevenContest'>;

  override commitData(): void {
    const { id, name, day_desc } = this.Data;
    const { day = 0, type = 0 } = reply() ?? {};
    this.title.text = StringHelper.unicodeDecode(name);
    this.day.text = StringHelper.unicodeDecode(day_desc);
    // The sign of `id - day` picks the entry: 0 the current day, 1 a later one, and -1, which `at`
    // counts from the end, a day that is over. On day 3, id 5 gives 1 and id 1 gives -1, so the
    // order of the three entries must stay.
    const [state, color] = (
      [
        ['sevenDayCo_jxz', colors.ink.good],
        ['sevenDayCo_wkq', colors.ink.soft],
        ['sevenDayCo_yjs', colors.ink.bad],
      ] as const
    ).at(Math.sign(id - day))!;
    Object.assign(this.kf, { text: text(state), color });
    const isShown = id === type;
    this.title.color = isShown ? colors.ink.text : colors.ink.number;
    this.timg.skin = kit(isShown ? 'tab_selected' : 'plate_ink');
  }
}

/** A place: who holds it, with what score, and what it brings. */
export class CompetitionItemRender extends viewOf(
  box(
    'CompetitionItemRender',
    { width: 584, height: 78 },
    ground('row'),
    heading('levnum', { fontSize: 22, left: 16, centerY: 0 }),
    view('hitem', HItemListRender4, { x: 112, y: 20 }),
    heading('names', { right: 16, top: 10 }),
    softText('cs', { right: 96, top: 44 }),
    numberText('csNum', { right: 16, top: 43, fontSize: 20, color: colors.paper.good }),
  ),
) {
  declare Data: AccSevenContestValue;
  declare dataSource: AccSevenContestValue;

  override commitData(): void {
    const { id, rewards, role, value } = this.Data;
    const { values = [], type = 0 } = reply() ?? {};
    // The row with the highest id is no place of its own. With 11 values, ids up to 10 are places,
    // while id 11 gets the other label and neither name nor score.
    const isPlace = id < values.length;
    this.levnum.text = isPlace ? text('sevenDayCo_djm', id) : text('sevenDayCo_cyj');
    this.hitem.setData(undefined, rewards, 300, 40);
    this.names.text = isPlace ? (role?.nickname ?? text('sevenDayCo_xwyd')) : '';
    fit(this.names, 170, [22, 18]);
    const score = DataManager.getJsonItem('JsonActivitySevenContest', type)?.value_main;
    const hasScore = isPlace && role !== undefined;
    // Without a score line below it, the name moves down from 10 to 26, nearer to the middle of
    // the row.
    this.names.top = hasScore ? 10 : 26;
    this.cs.text = hasScore ? StringHelper.unicodeDecode(score) : '';
    this.csNum.text = hasScore ? StringHelper.formatNumber(value) : '';
    // Has to follow the text of `csNum`, whose measured width it needs. 26 is the number's own
    // margin of 16 and a gap of 10, so a width of 50 puts the label at 76.
    this.cs.right = 26 + this.csNum.textWidth;
  }
}
