/*
 * Draws one letter in the mail list and handles its buttons. The class extends a view made from
 * the layout, so the named parts are reached as members like `this.Title`. `commitData` fills them
 * from `Data` and decides which buttons are shown. The handlers pass requests to the models and
 * leave the row's parts alone; what it shows changes when `commitData` runs again.
 */
import { fit } from '#controls/items/itemCell';
import { GoodsItemRender3 } from '#controls/items/lines';
import { claimButton, colors, ground, heading, kit, plainButton, softText } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import type { MailValue } from '#data/messages/modules/mail';
import { ResourceType } from '#data/ResourceType';
import { box, caption, htmlText, image, list, panel } from '#engine/layout';
import { viewOf } from '#engine/View';
import { roomFor } from '#helpers/bagRoom';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { ModuleManager } from '#managers/ModuleManager';
import { expiryOf } from './expiry';
import { hasRewards, type MailModel, MailState, MailType } from './MailModel';

const ROW = { width: 584, height: 200 } as const;
const buttonSize = { width: 112, height: 52, labelSize: 22, bottom: 12 } as const;
/** How many rewards stand side by side; more of them take two rows. */
const IN_ROW = 3;
/** What the date leaves of the first line. */
const TITLE = 270;
/** The places of one button and of a second one beside it. */
const [PLACE, BESIDE] = [14, 136];

/**
 * Kinds of reward that need room, each with the text that refuses the claim; checked in this
 * order.
 */
const limits = [
  [ResourceType.EquipBid, 'mail_equipbaglimit'],
  [ResourceType.HeroBid, 'mail_herobaglimit'],
] as const;

/** A letter: what it says, how long it is kept, and what is in it. */
export class MailListItemRender extends viewOf(
  box(
    'MailListItemRender',
    ROW,
    ground('row'),
    heading('Title', { fontSize: 22, left: 16, top: 10 }),
    softText('Time', { fontSize: 18, right: 138, top: 14 }),
    softText('Remaining', { fontSize: 18, right: 16, top: 14 }),
    panel(
      'BoxPanal',
      { left: 16, right: 16, top: 42, height: 60 },
      htmlText('Content', { fontSize: 20, color: colors.paper.text, wrap: true, leading: 6, width: 552 }),
    ),
    box(
      'Reward',
      { left: 12, bottom: 8, width: 430, height: 84 },
      list('MailItemList', {
        left: 0,
        right: 0,
        top: 0,
        bottom: 0,
        gapX: 4,
        gapY: 4,
        itemRender: GoodsItemRender3,
        vertical: false,
      }),
      image('IfReceived', { skin: kit('taken'), centerX: 60, centerY: 0, tappable: false }),
    ),
    claimButton('Receive', caption('mail_receive'), { ...buttonSize, right: PLACE }),
    plainButton('See', caption('mail_see'), { ...buttonSize, right: PLACE }),
    plainButton('Delete', caption('mail_delete'), { ...buttonSize, right: PLACE }),
  ),
) {
  /**
   * `declare` only narrows the types. A real field could overwrite the inherited member with
   * undefined.
   */
  declare Data: MailValue;
  declare dataSource: MailValue;

  override initEvent(): void {
    // `this` is handed over as well, because a method passed by itself loses it.
    this.Receive.addEventListener('click', this, this.claim);
    this.Delete.addEventListener('click', this, this.remove);
    this.See.addEventListener('click', this, this.watch);
  }

  /**
   * Looked up on each use; while there is no such module, claiming and deleting do nothing.
   */
  get #model(): MailModel | undefined {
    return ModuleManager.getModuleByName('Mail')?.model as MailModel | undefined;
  }

  /**
   * The type is asked first because `info` isn't always a list of items: `watch` uses it to find a
   * fight. The string is parsed again on each access.
   */
  get #rewards() {
    return (hasRewards(this.Data.type) && ResourceHelper.itemStrToValue(this.Data.info ?? '')) || [];
  }

  override commitData(): void {
    const { title = '', time, type, state } = this.Data;
    const isClaimed = state === MailState.claimed;
    const rewards = this.#rewards;
    // True while there is something left to claim. `Receive` and `Delete` share a place, and this
    // shows exactly one of them.
    const waits = rewards.length > 0 && !isClaimed;
    this.Title.text = title;
    fit(this.Title, TITLE, [22, 14]);
    this.Time.text = StringHelper.formatTime5(time);
    this.Remaining.text = expiryOf(time);
    this.Content.html = this.Data.text ?? '';
    this.BoxPanal.refresh();
    this.Reward.visible = rewards.length > 0;
    // Three rewards fit one row, a fourth starts the second. A single row begins at 42, in the
    // lower half of the box, which is 84 high.
    const rows = rewards.length > IN_ROW ? 2 : 1;
    Object.assign(this.MailItemList, { repeatY: rows, top: rows > 1 ? 0 : 42 });
    this.MailItemList.array = rewards;
    // Lies inside `Reward`, so a claimed letter without rewards shows no stamp.
    this.IfReceived.visible = isClaimed;
    this.IfReceived.centerY = rows > 1 ? 0 : -18;
    // The stamp lies over them.
    this.MailItemList.alpha = isClaimed ? 0.4 : 1;
    this.Receive.visible = waits;
    this.See.visible = type === MailType.report;
    this.Delete.visible = !waits;
    // `See` takes the usual place in a report, so `Delete` moves over: 14 + 112 for the button + a
    // gap of 10 = 136.
    this.Delete.right = type === MailType.report ? BESIDE : PLACE;
  }

  protected claim(): void {
    for (const [kind, refusal] of limits) {
      // Counts entries of the kind, not amounts. Three entries pass with room for three; with room
      // for two the refusal is shown and no request goes out.
      const count = this.#rewards.filter(({ bid }) => bid === kind).length;
      if (count > roomFor(kind)) return void LabelAlert.Show(text(refusal));
    }
    this.#model?.doGetMailReward(this.Data.pid);
  }

  /**
   * Offered only when no reward waits, so the button can't discard an unclaimed one.
   */
  protected remove(): void {
    this.#model?.doGetMailDelete(this.Data.pid);
  }

  /** Shows the fight that the letter tells of, without the hub over it. */
  protected watch(): void {
    ModuleManager.getModelByName('Battle')?.doCheckBattleRecord(this.Data.info ?? '');
    CustomPopUpManager.removePopUp(ModuleManager.getModuleByName('Contact')?.view);
  }
}
