import type { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { DataManager } from '#managers/DataManager';
import type { HangupThreeModel } from '../HangupThreeModel';

type Income = Pick<HangupThreeModel, 'rewStr' | 'hangupValue'>;

const shown: readonly number[] = [ResourceType.SilverID, ResourceType.HeroSoulID, ResourceType.ExpID];
const BEGINNERS = '9,99901,120|9,99903,120|9,99911,120';

/** What a second of the idle fight brings: after the last income, else after what the floor pays. */
export function gainsOf({ rewStr, hangupValue }: Income): ResourceValue[] {
  if (rewStr) return share(ResourceHelper.itemStrToValue(rewStr), 60);
  if (!hangupValue) return share(ResourceHelper.itemStrToValue(BEGINNERS), 60);
  const hour = DataManager.getJsonItem('JsonHangupDrop', hangupValue.gid)?.drop_fix_hour;
  return share(ResourceHelper.itemStrToValue(hour)?.filter(isShown), 3600);
}

const isShown = ({ bid, id }: ResourceValue): boolean => bid !== 0 && shown.includes(id);

/** Only the resources at the beginning are shown, not what was found after them. */
function share(values: readonly ResourceValue[] = [], seconds: number): ResourceValue[] {
  const end = values.findIndex((value) => !isShown(value));
  const gains = values.slice(0, end < 0 ? undefined : end);
  for (const gain of gains) gain.num = Math.ceil(gain.num / seconds);
  return gains;
}
