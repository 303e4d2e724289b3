// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult, ResourceValue } from './common';

/**
 * Declares the advertisement requests and the share reward response as pairs of interface and
 * class. The two responses share a shape, an ActionResult followed by a list of ResourceValue at
 * the end, and the one for AdvertisementWatchOver puts two counters between them.
 */
export interface AdvertisementClickRequest extends Message, Optional<'advType'> {
  advType: number;
}
export const AdvertisementClickRequest = /* @__PURE__ */ messageClass<AdvertisementClickRequest>(
  'com.data.vo.sharereward.AdvertisementClickRequest',
  'advType',
);

export interface AdvertisementWatchOverRequest extends Message, Optional<'advType' | 'activityPid'> {
  advType: number;
  activityPid: number;
}
/**
 * Both names are bare, so both are numbers and no function for nested classes is needed.
 */
export const AdvertisementWatchOverRequest = /* @__PURE__ */ messageClass<AdvertisementWatchOverRequest>(
  'com.data.vo.sharereward.AdvertisementWatchOverRequest',
  'advType activityPid',
);

export interface AdvertisementWatchOverResponse extends Message, Optional<'advWatchNum' | 'advRemainTime'> {
  actionResult?: ActionResult;
  advWatchNum: number;
  advRemainTime: number;
  values: ResourceValue[];
}
/**
 * The two counters take no entry in the class list: the first @ field gets ActionResult, and the
 * next one, values, gets ResourceValue.
 */
export const AdvertisementWatchOverResponse = /* @__PURE__ */ messageClass<AdvertisementWatchOverResponse>(
  'com.data.vo.sharereward.AdvertisementWatchOverResponse',
  '!actionResult@ advWatchNum advRemainTime *values@',
  () => [ActionResult, ResourceValue],
);

export interface ShareRewardResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const ShareRewardResponse = /* @__PURE__ */ messageClass<ShareRewardResponse>(
  'com.data.vo.sharereward.ShareRewardResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);
