import { ResourceHelper } from '#helpers/ResourceHelper';
import { text } from '#helpers/text';
import { RewardPopup } from '../rewards/RewardPopup';

/** Shows what a package has brought; `guideId` names the story that waits behind it. */
export function showDelivered(rewards: string, guideId = 0): void {
  const values = ResourceHelper.itemStrToValue(rewards);
  if (values) RewardPopup.Show(values, text('puList_gmcg'), text('puList_jl'), { guideId });
}
