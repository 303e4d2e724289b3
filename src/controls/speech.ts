import { speakThrough } from '#framework/speaker';
import { CustomAlert } from './CustomAlert';
import { LabelAlert } from './LabelAlert';
import { LoadBar } from './boot/LoadBar';
import { LoadServiceBarUI } from './boot/LoadServiceBarUI';
import { RewardPopup } from './rewards/RewardPopup';

/** Lets the core speak to the player through the shared controls. */
export function connectSpeaker(): void {
  speakThrough({
    toast: (text) => void LabelAlert.Show(text),
    alert: (alert) => void CustomAlert.Show(alert),
    load: (tasks) => LoadBar.instance.startLoad(tasks),
    rewards: (title, text, values) => RewardPopup.Show(values, title, text),
    showWaiting: LoadServiceBarUI.show,
    hideWaiting: LoadServiceBarUI.hide,
  });
}
