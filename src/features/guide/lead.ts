/*
 * Finds lessons and gifts whose level lies within the player's latest rise, and starts the lessons
 * or else waits to show the gift.
 */
import { GuidePopup, isLearnt } from '#controls/GuidePopup';
import { whenHome } from '#controls/page';
import { showPopup } from '#controls/popups';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { LoadServiceBar } from '#network/LoadServiceBar';

/**
 * With 9 before and 12 now, the levels 10, 11 and 12 are new, while 9 and 13 are not.
 */
const isNew = (level: number, before: number): boolean =>
  level > before && level <= DataManager.userValue.level;

/** Leads to what the player can do with a new level: a lesson comes before a gift. */
export function lead(before: number): void {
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
  // Both requests go out even if a lesson follows or no gift belongs to the new levels.
  LoadServiceBar.instance.quietly(() => {
    game.doActUpgradeGift(userValue.id, 1);
    game.doGetUpgradeGift();
  });
  if (lessons.length) return GuidePopup.follow(lessons.map(({ id }) => id));
  if (!hasGift) return;
  game.isFbMax = false;
  // The function `lead` stands where other listeners pass `this`. An answer without values opens
  // nothing.
  game.once('UpgradeGiftSuccessEvent', lead, () => {
    if (game.upgradeGiftInfoResponse?.values.length)
      whenHome(() => void showPopup('UpgradeLimitedTimeGiftPopup', 0));
  });
}
