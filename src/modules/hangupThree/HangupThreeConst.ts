import type { ResourceValue } from '#data/messages/common';
import type { LevelPresentResponse } from '#data/messages/modules/hangupThree';

/** Events of the home screen's model. */
export const HangupThreeConst = {
  GET_HANGUP_INFO_EVENT: 'getHangupInfoEvent',
  GET_HANGUP_FLOOR_INFO_EVENT: 'getHangupFloorInfoEvent',
  GET_HANGUP_FLOOR_MOPUP_EVENT: 'getHangupFloorMopupEvent',
  /** With what the gift held. */
  GET_HANGUP_FLOOR_GIFT_EVENT: 'getHangupFloorGiftEvent',
  GET_HANGUP_FLOOR_GIFT_FAIL_EVENT: 'getHangupFloorGiftFailEvent',
  GET_HANGUP_FLOOR_STAR_EVENT: 'getHangupFloorStarEvent',
  /** The income of the time away was claimed. */
  GET_HANGUP_SXJL_EVENT: 'getHangupSXjlEvent',
  /** The server has told anew what the time away has brought. */
  GET_HANGUP_OFFLINE_EVENT: 'getHangupOfflineEvent',
  GET_HANGUP_CLEAR_EVENT: 'getHangupClearEvent',
  /** A battle has ended: the idle fight shows again. */
  SHOWCLEAR_BATTLE: 'ShowClearBattle',
  EXTIOC_ACC_EVENT: 'extIconAccEvent',
  CITY_LIST_RED: 'CityListRad',
  /** The idle fight shows a gain: resource and amount. */
  ADD_GOLD_HANGUP: 'AddGoldHangup',
  /** What new levels have brought. */
  LEVEL_PRESENT: 'levelPresent',
  LEVEL_PRESENT_REFUSED: 'levelPresentRefused',
} as const;

type Name = (typeof HangupThreeConst)[keyof typeof HangupThreeConst];

/** What they carry; most say all by their name. */
export type HangupThreeEvents = {
  [Event in Name]: Event extends 'getHangupFloorGiftEvent'
    ? [values: ResourceValue[]]
    : Event extends 'AddGoldHangup'
      ? [resource: number, amount: number]
      : Event extends 'ShowClearBattle'
        ? [isShown: boolean]
        : Event extends 'levelPresent'
          ? [present: LevelPresentResponse]
          : [];
};
