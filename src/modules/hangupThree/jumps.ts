import { goTo } from '#controls/goTo';
import { showPopup } from '#controls/popups';
import { speaker } from '#framework/speaker';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import type { HomeEntry } from './entries';

/** Offers what makes the player stronger, not what has the highest level. */
const ADVICE = 1;
/** The straight package's activity. */
const STRAIGHT_PACKAGE = 1067;

/** The activity hub remembers that it was opened from the home screen. */
const FROM_HOME = 2;

/** A tap on an entry of the home screen. */
export function openEntry({ name, id, value }: Pick<HomeEntry, 'name' | 'id' | 'value'>): void {
  const { level, start_day } = DataManager.userValue;
  const condition = DataManager.getJsonItem('JsonOpenConditions', id);
  if (condition && level < condition.open_point) {
    speaker.toast(text('limitLevel_djbz', condition.open_point));
    return void showPopup('BStrongerPopup', ADVICE);
  }
  if (condition && start_day < condition.open_day) return speaker.toast(text('play_notday'));
  if (name === 'Straight') return openStraightPackage();
  if (name === 'PuList' || name === 'Pass') GlobalModel.instance.isCityHuang = FROM_HOME;
  goTo(name, value);
}

export function openStraightPackage(): void {
  const activity = DataManager.PuList?.find(({ activityId }) => activityId === STRAIGHT_PACKAGE);
  const { activityId = STRAIGHT_PACKAGE, pid = 0, isTotal = 0 } = activity ?? {};
  void showPopup('StraightPackagePopup', [activityId, pid, isTotal].join('|'));
}

/** Goes to a part of a module, as tasks name it. */
export function openModuleAt(name: string, index: number): void {
  const isHub = name === 'PuList';
  if (!isHub)
    GlobalModel.instance.modelNameAndIndex(index || name === 'Formation' ? pathTo(name, index) : '');
  goTo(name, index);
}

const pathTo = (name: string, index: number): string =>
  StringHelper.stringModuleName(name, index, 0, '', 0, 0);
