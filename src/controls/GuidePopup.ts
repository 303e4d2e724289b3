import { DataManager } from '#managers/DataManager';

/** The tutorial's finger that points at what to tap next. Screens tell it when a step has happened on them. */
export const GuidePopup = {
  instance: {
    /** Whether it points at something. */
    isShow: false,
    /** Goes on to the next step. */
    onDelayGuide(): void {},
    /** Keeps everything but the guided place from being tapped. */
    isCard(_isOn: boolean, _isShown: boolean): void {},
  },
  /** Starts at the given step, or goes on where the player was. */
  Show(_step?: number): void {},
  Hide(): void {},
};

/** The tutorial goes on when it has waited at one of these steps. */
export function goOnAt(...steps: readonly number[]): void {
  if (steps.includes(DataManager.userValue.step_point)) GuidePopup.instance.onDelayGuide();
}
