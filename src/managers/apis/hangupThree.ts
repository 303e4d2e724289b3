import type { HangupFloorInfoResponse } from '#data/messages/modules/hangupThree';
import type { View } from '#engine/View';

export interface HangupThreeApis {
  model: {
    /** The floor that the player stands at. */
    readonly curFloorValue: HangupFloorInfoResponse | undefined;
    /** A battle has ended: the idle fight goes on. */
    iscloseHandler(): void;
  };
  view: View & {
    /** Shows the idle fight, or hides it while another one runs. */
    isShowyHangupBattle(isShown: boolean): void;
    playLevelUpAnim(oldLevel: number): void;
    /** Goes on with the challenge of the player's floor, as the button on the home screen does. */
    onClickBtnNewEvent(): void;
    /** Closes the rewards for passed floors, if they are shown. */
    closeRewPopup(): void;
    /** The bar at the top, once it is there. */
    readonly userInfoView: { isGuiBoxBool(isShown: boolean): void } | undefined;
  };
}
