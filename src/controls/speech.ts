import { speakThrough } from '#framework/speaker';
import { CustomAlert } from './CustomAlert';
import { LabelAlert } from './LabelAlert';
import { LoadBar } from './boot/LoadBar';
import { LoadServiceBarUI } from './boot/LoadServiceBarUI';

/** Lets the core speak to the player through the shared controls. */
export function connectSpeaker(): void {
  speakThrough({
    toast: (text) => void LabelAlert.Show(text),
    alert: (alert) => void CustomAlert.Show(alert),
    load: (tasks) => LoadBar.instance.startLoad(tasks),
    showWaiting: LoadServiceBarUI.show,
    hideWaiting: LoadServiceBarUI.hide,
  });
}
