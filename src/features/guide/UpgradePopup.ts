import type { TableRow } from '#data/content';
import { ease } from '#engine/Ease';
import { box, dialog } from '#engine/layout';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { UpdateManager } from '#managers/UpdateManager';
import { GuidePopup, isLearnt } from '#controls/GuidePopup';
import { backdrop, brushText, ground, inkText } from '#controls/kit';
import { whenHome } from '#controls/page';
import { popup } from '#controls/Popup';
import { showPopup } from '#controls/popups';
import { openedAbove } from './opened';

const STAY = 3000;

/** Announces the first feature that a new level has opened, and leads on to its lesson or to the level's gift. */
export class UpgradePopup extends popup(
  viewOf(
    dialog(
      'UpgradePopup',
      { width: 640, height: 1136 },
      backdrop(),
      box(
        'BoxImg',
        { left: 0, right: 0, top: 400, height: 170, tappable: false },
        ground('plate_ink', { left: -20, right: -20 }),
        brushText('Name', { centerX: 0, top: 22, fontSize: 48 }),
        inkText('Point', { centerX: 0, top: 106, fontSize: 24 }),
      ),
    ),
  ),
  { opening: false, closing: false, overlay: false },
) {
  /** Takes the level that the player had before. */
  static Show = (before: number): void => {
    const opened = openedAbove(before).find(
      ({ display, point_out_desc }) => display === 1 && point_out_desc !== '',
    );
    if (opened) UpgradePopup.open({ before, opened }, LayerManager.top);
    else lead(before);
  };
  declare Data: { before: number; opened: TableRow<'JsonOpenConditions'> };

  override commitData(): void {
    const { opened } = this.Data;
    this.Name.text = StringHelper.unicodeDecode(opened.name);
    this.Point.text = StringHelper.unicodeDecode(opened.point_out_desc);
    Tween.from(this.Point, { centerX: -600 }, 300, ease.quadOut);
    Tween.from(this.Name, { centerX: 600 }, 300, ease.quadOut);
    UpdateManager.instance.delayCall(this, this.close, STAY);
  }

  override close(): void {
    if (!this.isOpen) return;
    super.close();
    lead(this.Data.before);
  }
}

const isNew = (level: number, before: number): boolean =>
  level > before && level <= DataManager.userValue.level;

/** A lesson comes before a gift. */
function lead(before: number): void {
  const { guide, userValue } = DataManager;
  if (!guide) return;
  const lessons = Object.values(DataManager.getJson('JsonGuideNews'))
    .filter(
      ({ id, oepn_level, plot, isShow }) => isNew(oepn_level, before) && !plot && isShow && !isLearnt(id),
    )
    .toSorted((one, other) => one.oepn_level - other.oepn_level);
  const hasGift = Object.values(DataManager.getJson('JsonUpgradeGift')).some(({ level }) =>
    isNew(level, before),
  );
  const game = GlobalModel.instance;
  game.doActUpgradeGift(userValue.id, 1);
  game.doGetUpgradeGift();
  if (lessons.length) return GuidePopup.follow(lessons.map(({ id }) => id));
  if (!hasGift) return;
  game.isFbMax = false;
  game.once('UpgradeGiftSuccessEvent', UpgradePopup, () => {
    if (game.upgradeGiftInfoResponse?.values.length)
      whenHome(() => void showPopup('UpgradeLimitedTimeGiftPopup', 0));
  });
}
