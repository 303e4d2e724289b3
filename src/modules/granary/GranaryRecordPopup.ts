/*
 * Shows two lists of log lines, one for the altars of others and one for the player's own.
 * keepAsking is given the model's request for the log; once an answer is stored there, commitData
 * turns each entry into one line of text, and an empty list gets a hint instead. The popup keeps
 * no copy of the log, but reads the model's each time it draws.
 */
import { dialogPaper, heading, softText } from '#controls/kit';
import { keepAsking, popup } from '#controls/Popup';
import { SiteLineRender } from '#controls/sites/SiteLineRender';
import type { MineMakeArrayLog, ShowMakeArrayLog } from '#data/messages/modules/granary';
import { caption, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import type { GranaryModel } from './GranaryModel';

/**
 * Shared by both lists, which add their own top. With a height of 200 the first runs from 124 to
 * 324 and so ends above the second heading at 340.
 */
const lines = { itemRender: SiteLineRender, left: 34, right: 34, height: 200, gapY: 2 };

/** What has happened to the altars of others, and to the player's own. */
export class GranaryRecordPopup extends popup(
  viewOf(
    dialog(
      'GranaryRecordPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('granary_record'), width: 580, height: 610 },
        heading('Record1', { text: caption('granary_record1'), left: 40, top: 88 }),
        list('OtherList', { ...lines, top: 124 }),
        softText('OtherTips', { centerX: 0, top: 200 }),
        heading('Record2', { text: caption('granary_record2'), left: 40, top: 340 }),
        list('MyList', { ...lines, top: 376 }),
        softText('MyTips', { centerX: 0, top: 452 }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = (model: GranaryModel) => GranaryRecordPopup.open(model);
  declare Data: GranaryModel;

  override initEvent(): void {
    keepAsking(this, () => this.Data.askForLog());
  }

  override commitData(): void {
    const { log } = this.Data;
    // Before the first answer neither the lists nor the hints are touched, so no hint claims that
    // nothing has happened.
    if (!log) return;
    const { showMakeArrayLog: others, mineMakeArrayLog: own } = log;
    this.OtherList.array = others.map((entry) => this.#lineOf(entry));
    this.OtherTips.text = others.length ? '' : text('granary_nonemakerecord');
    this.MyList.array = own.map((entry) => this.#lineOf(entry));
    this.MyTips.text = own.length ? '' : text('granary_nonepersonalrecord');
  }

  #lineOf(entry: ShowMakeArrayLog | MineMakeArrayLog): string {
    // An entry with makeCid 0 is worded like the player's own, whichever list it stands in. The
    // test also narrows the type, which lets makeName be read below.
    const isOther = 'makeCid' in entry && entry.makeCid !== 0;
    const ending = {
      1: isOther ? text('granary_making') : text('granary_makingmy'),
      2: text('granary_makecomplete'),
      3: text('granary_encounterattack'),
    }[entry.logType];
    const altar = this.Data.rowOf(entry.arrayType);
    // A logType other than 1 to 3, or a kind without a row, gives an empty line. The entry still
    // counts towards the length, so the hint stays away.
    if (!ending || !altar) return '';
    const owner = isOther ? `${entry.makeName}${text('granary_of')}` : text('granary_ofyou');
    return `${StringHelper.formatTime5(entry.time)} ${owner}${altar.name}${ending}`;
  }
}
