/*
 * Shows one envelope, picked by redPid, with a row for each member who took from it. The popup
 * hands ask to keepAsking, and each reply goes to #show, which fills the header from the table row
 * of the kind and the list from the values. Every value is wrapped in a Taker first, because a
 * cell by itself knows neither the kind of the envelope nor how its amount compares with the
 * others.
 */
import { fit } from '#controls/items/itemCell';
import { dialogPaper, ground, heading, numberText, paperText, softText } from '#controls/kit';
import { showRows } from '#controls/lists';
import { keepAsking, popup } from '#controls/Popup';
import { showTitle } from '#controls/titles';
import { unionJoin } from '#data/addresses/unionJoin';
import type {
  FamilyRobRedGiftContentResponse,
  FamilyRobRedGiftContentValue,
} from '#data/messages/modules/unionJoin';
import { box, caption, dialog, label, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import type { Model } from '#framework/Model';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { kindRow, moneyText, placeText } from './kinds';

/**
 * What a cell needs to draw itself, made anew for every reply.
 */
interface Taker {
  value: FamilyRobRedGiftContentValue;
  kind: number;
  /** Nobody got more. */
  isBest: boolean;
}

class UnionEnvelopeinfoRender extends viewOf(
  box(
    'UnionEnvelopeinfoRender',
    { width: 540, height: 76 },
    ground('row'),
    heading('Name', { left: 18, top: 10 }),
    softText('Time', { left: 18, bottom: 8 }),
    numberText('GoldNum', { right: 18, centerY: 0 }),
    box(
      'IsTop',
      { right: 170, centerY: 0, width: 104, height: 32 },
      ground('chip_selected'),
      label('TopText', {
        text: caption('union_scrsqzj'),
        centerX: 0,
        centerY: 0,
        fontSize: 20,
        color: '#fff3d6',
      }),
    ),
  ),
) {
  declare Data: Taker;

  override commitData(): void {
    const { value, kind, isBest } = this.Data;
    // Without a nickname just the place in its brackets is left.
    this.Name.text = `${value.nickname ?? ''}(${placeText(value.place)})`;
    // The badge needs room: its left edge is at 540 - 170 - 104 = 266, so a name that starts at 18
    // gets 240 pixels and ends by 258. Without the badge it may take 350.
    fit(this.Name, isBest ? 240 : 350, [24, 16]);
    this.Time.text = StringHelper.formatTime9(value.getTime);
    // The amount alone does not tell its currency; that depends on the kind, which is why the
    // Taker carries it.
    this.GoldNum.text = moneyText(kind, value.gold);
    this.IsTop.visible = isBest;
  }
}

/** What is left of an envelope, and who has taken how much. */
export class UnionEnvelopeinfoPopup extends popup(
  viewOf(
    dialog(
      'UnionEnvelopeinfoPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '', width: 584, height: 640 },
        paperText('Desc', { centerX: 0, top: 86 }),
        softText('Num', { left: 26, top: 128 }),
        softText('Time', { right: 26, top: 128 }),
        list('InfoList', {
          left: 22,
          right: 22,
          top: 164,
          bottom: 30,
          itemRender: UnionEnvelopeinfoRender,
          repeatX: 1,
          gapY: 6,
        }),
      ),
    ),
  ),
) {
  /**
   * The model comes from whoever opens the popup, as the requests are sent through it.
   */
  declare Data: { model: Model; redPid: number };

  override initEvent(): void {
    keepAsking(this, this.ask);
  }

  protected ask(): void {
    const { model, redPid } = this.Data;
    model.askServer(unionJoin.unionRobRedContentReq, { redPid }, (reply) => {
      // The reply can arrive after the popup has been closed, and then it is dropped.
      if (this.isOpen) this.#show(reply);
    });
  }

  #show({ type: kind, cnum, ctime, values }: FamilyRobRedGiftContentResponse): void {
    // A kind that has no row in the table leaves title and description empty instead of failing.
    const row = kindRow(kind);
    showTitle(this.Title, row?.name ?? '');
    this.Desc.text = row?.red_message ?? '';
    this.Num.text = text('union_scrsygs', cnum);
    this.Time.text = text('union_scrsysj', StringHelper.formatTime11(ctime));
    // A tie marks everybody who has the top amount: with 30, 50 and 50 both fifties get the badge.
    // With no values the maximum is -Infinity, but then there is no row to compare it with.
    const best = Math.max(...values.map(({ gold }) => gold));
    showRows(
      this.InfoList,
      values.map((value): Taker => ({ value, kind, isBest: value.gold === best })),
    );
  }
}
