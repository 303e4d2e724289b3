/*
 * Lists fights on paper that grows with their number and starts the replay of one of them. Show
 * brings the title, the records and the sentence for an empty list, and commitData lays them out.
 * A row knows nothing of the popup: it dispatches 'replay' with its record, hearCells leads that
 * to the popup's replay method, and this gives the key to the 'Battle' model before the popup
 * hides.
 */
import { box, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { ModuleManager } from '#managers/ModuleManager';
import { fit } from '../items/itemCell';
import { colors, dialogPaper, ground, heading, plainButton, softText } from '../kit';
import { fillRows, hearCells } from '../lists';
import { popup } from '../Popup';
import { showTitle } from '../titles';

/** One of the player's fights against another one. */
export interface FightRecord {
  /** The other player, and their server. */
  name: string;
  from?: string;
  /** When it was, to be read. */
  time: string;
  /**
   * isGood only picks the colour; the text is shown as it is.
   */
  result: { text: string; isGood: boolean };
  /** What it has changed, such as "积分+12". */
  score?: string;
  /** Shows it again. */
  battleKey?: string;
}

interface Records {
  title: string;
  records: readonly FightRecord[];
  /** Stands there when there are none. */
  none: string;
}

const HEIGHT = 84;
const GAP = 6;
const MOST = 7;

class FightRecordRender extends viewOf(
  box(
    'FightRecordRender',
    { width: 536, height: HEIGHT },
    ground('row'),
    heading('Name', { left: 18, top: 12 }),
    softText('Time', { left: 18, top: 48 }),
    heading('IfWinText', { right: 144, top: 12, fontSize: 22 }),
    softText('Score', { right: 144, top: 48 }),
    plainButton('SeeReport', '回放', { right: 14, centerY: 0, width: 112 }),
  ),
) {
  declare Data: FightRecord;

  override initEvent(): void {
    // Data is read at the tap, so a row that has been given another record since then sends the
    // present one.
    this.SeeReport.addEventListener('click', this, () => this.dispatchEvent('replay', [this.Data]));
  }

  override commitData(): void {
    const { name, from, time, result, score = '', battleKey } = this.Data;
    this.IfWinText.text = result.text;
    this.IfWinText.color = colors.paper[result.isGood ? 'good' : 'bad'];
    this.Name.text = from ? `${name}（${from}）` : name;
    // Both texts must be set before this, since the room for the name depends on the measured
    // result. With a result 90 wide the name gets 536 - 180 - 90 = 266. The margins 18 and 144
    // make up 162 of the 180, and the other 18 keep the two texts apart.
    fit(this.Name, this.width - 180 - this.IfWinText.textWidth, [24, 18]);
    this.Time.text = time;
    this.Score.text = score;
    // Without a key there is nothing to replay, so the button goes.
    this.SeeReport.visible = Boolean(battleKey);
  }
}

/** The player's fights against others, to be watched again. */
export class FightRecordsPopup extends popup(
  viewOf(
    dialog(
      'FightRecordsPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '', width: 580 },
        list('RecordList', {
          left: 22,
          right: 22,
          top: 84,
          gapY: GAP,
          itemRender: FightRecordRender,
          repeatX: 1,
        }),
        softText('Nothing', { centerX: 0, top: 100, fontSize: 22 }),
      ),
    ),
  ),
) {
  static Show = (records: Records) => FightRecordsPopup.open(records);
  declare Data: Records;

  override initEvent(): void {
    hearCells(this.RecordList, 'replay', this, this.replay);
  }

  override commitData(): void {
    const { title, records, none } = this.Data;
    showTitle(this.Title, title);
    this.Nothing.text = records.length ? '' : none;
    // When fillRows gives 0, the 44 takes its place: the paper is then 156 high, which leaves room
    // for the sentence at 100.
    this.Box.height = 112 + (fillRows(this.RecordList, records, { pitch: HEIGHT + GAP, most: MOST }) || 44);
    ControlsHelper.startListAnimation(this.RecordList, 1);
  }

  protected replay({ battleKey = '' }: FightRecord): void {
    ModuleManager.getModelByName('Battle')?.doCheckBattleRecord(battleKey);
    this.hide();
  }
}
