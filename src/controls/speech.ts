import { speakThrough } from '#framework/speaker';
import { LoadBar } from './boot/LoadBar';
import { LoadServiceBarUI } from './boot/LoadServiceBarUI';

/** Lets the core speak to the player through the shared controls. */
export function connectSpeaker(): void {
  speakThrough({
    load: (tasks) => LoadBar.instance.startLoad(tasks),
    showWaiting: LoadServiceBarUI.show,
    hideWaiting: LoadServiceBarUI.hide,
  });
}
