import { LabelAlert } from '#controls/LabelAlert';
import type { FamilyInfoResponse } from '#data/messages/modules/union';
import { Model } from '#framework/Model';
import { secondsLeft } from '#helpers/arrivals';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';

export class UnionModel extends Model {
  /** All guilds, as the lobby's first page has asked for them. */
  isUnionInfo: FamilyInfoResponse | undefined;

  /** Whoever has just left a guild has to wait before they join or found another one, and reads how long. */
  isFree(): boolean {
    const { isUnionInfo: known } = this;
    const seconds = known ? secondsLeft(known, known.time) : 0;
    if (seconds > 0) LabelAlert.Show(text('union_tuichugonghui', timeText(seconds)));
    return seconds <= 0;
  }
}

const timeText = (seconds: number): string =>
  seconds < 60 ? StringHelper.formatTime1S(seconds) : StringHelper.formatTime8(seconds);
