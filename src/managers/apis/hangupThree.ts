import type { HangupFloorInfoResponse, HangupValue } from '#data/messages/modules/hangupThree';
import type { Node } from '#engine/Node';
import type { View } from '#engine/View';

export interface HangupThreeApis {
  model: {
    /** The floor that the player stands at. */
    readonly curFloorValue: HangupFloorInfoResponse | undefined;
    /** Where the idle fight goes on. */
    readonly hangupValue: HangupValue | undefined;
    doGetHangupFloorInfo(floor: number, difficulty?: number): void;
    doHangupFloorFight(floor: number, difficulty: number, cpid: string): void;
    doHangupFloorGift(star: number): void;
    /** A battle has ended: the idle fight goes on. */
    iscloseHandler(): void;
  };
  view: View & {
    /** The heroes of the last fight for a floor, as its request names them. */
    readonly curFightHeroStr: string | undefined;
    /** The idle fight; `isShowPan` lets it begin anew after the line-up has changed. */
    readonly mapView: { isShowPan(): void };
    /** Shows the idle fight, or hides it while another one runs. */
    isShowyHangupBattle(isShown: boolean): void;
    playLevelUpAnim(oldLevel: number): void;
    /** Goes on with the challenge of the player's floor, as the button on the home screen does. */
    onClickBtnNewEvent(): void;
    /** Opens the quick sweep. */
    onClickBtnFast(): void;
    /** Shows the straight package. */
    onBtnzcdlb(): void;
    /** Goes on with a challenge after the floor's story. */
    FloorBoxRew(): void;
    /** Opens a main entry at one of its tabs, whether it is open already or not. */
    ordinaryGotoModel(name: string, tab: number): void;
    /** Lets the challenge button draw attention, or ends that. */
    isBattleAmin(isOn?: boolean): void;
    /** The bar over the home screen, once it is there. */
    readonly userInfoView: HeadUpBar | undefined;
  };
}

interface HeadUpBar {
  /** Keeps all taps from the home screen; they come back half a second after the end. */
  isGuiBoxBool(isShown?: boolean): void;
  /** The same, at once. */
  isGuiTimeBool(isShown?: boolean): void;
  /** Red dots have changed. */
  missRed(): void;
  /** Shows the money as it is now, until `showMoney` shows what has come of it. */
  holdMoney(): void;
  showMoney(): void;
  /** The cell of a main entry, to point at. */
  getNavivation(name: string): Node | undefined;
}
