/*
 * Lists the records handed to `Show`, one `MineRecordRender` for each, and makes the paper as high
 * as the rows need. A row doesn't play its fight itself: its button sends the record up as a
 * `replay` event, which `hearCells` brings to the popup. The popup passes the record's `info` to
 * the Battle model and closes.
 */
import { colors, dialogPaper, ground, heading, plainButton, softText } from '#controls/kit';
import { fillRows, hearCells } from '#controls/lists';
import { popup } from '#controls/Popup';
import type { MailValue } from '#data/messages/modules/mine';
import { box, caption, dialog, htmlText, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { ModuleManager } from '#managers/ModuleManager';

/**
 * Height of a row, used both for its layout and for the pitch of the list: 112 and a gap of 6 make
 * 118 from one row to the next.
 */
const HEIGHT = 112;
const GAP = 6;
const MOST = 6;

class MineRecordRender extends viewOf(
  box(
    'MineMailListItemRender',
    { width: 556, height: HEIGHT },
    ground('row'),
    heading('Title', { left: 16, top: 10, fontSize: 22 }),
    softText('Time', { left: 122, top: 13, fontSize: 18 }),
    htmlText('Content', {
      left: 16,
      top: 42,
      width: 410,
      wrap: true,
      leading: 4,
      fontSize: 20,
      color: colors.paper.text,
    }),
    plainButton('SeeReport', '回放', { right: 14, centerY: 0, width: 104 }),
  ),
) {
  declare Data: MailValue;

  override initEvent(): void {
    // `Data` is read at the click, so the event carries the record that the row shows at that
    // moment.
    this.SeeReport.addEventListener('click', this, () => this.dispatchEvent('replay', [this.Data]));
  }

  override commitData(): void {
    // Renamed to `story`, because `text` is already the imported helper.
    const { ctitle = '', text: story = '', state, info, time } = this.Data;
    this.Title.text = ctitle;
    // Only a state of 1 counts as good; any other value gets the bad colour.
    this.Title.color = colors.paper[state === 1 ? 'good' : 'bad'];
    this.Time.text = StringHelper.formatTime5(time);
    this.Content.html = story;
    // Without `info` there is no fight to play, and hiding the button keeps `replay` from being
    // called with an empty one.
    this.SeeReport.visible = Boolean(info);
  }
}

/** What has happened to the player's mines, with the fights for them. */
export class MineRecordsPopup extends popup(
  viewOf(
    dialog(
      'MineSeeMailPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('mine_record'), width: 600 },
        list('MineMaliList', {
          left: 22,
          right: 22,
          top: 84,
          gapY: GAP,
          itemRender: MineRecordRender,
          repeatX: 1,
        }),
        softText('Nothing', { centerX: 0, top: 104, fontSize: 22 }),
      ),
    ),
  ),
) {
  static Show = (mails: readonly MailValue[]) => MineRecordsPopup.open(mails);
  declare Data: readonly MailValue[];

  override initEvent(): void {
    hearCells(this.MineMaliList, 'replay', this, this.replay);
  }

  override commitData(): void {
    this.Nothing.text = this.Data.length ? '' : text('mine_nonemail');
    const height = fillRows(this.MineMaliList, this.Data, { pitch: HEIGHT + GAP, most: MOST });
    // The list begins 84 below the top, so 112 leaves 28 under it. When `fillRows` gives 0, 44
    // keeps room for the line that says there are no records, and the paper is 156 high.
    this.Box.height = 112 + (height || 44);
  }

  protected replay({ info = '' }: MailValue): void {
    ModuleManager.getModelByName('Battle')?.doCheckBattleRecord(info);
    this.hide();
  }
}
