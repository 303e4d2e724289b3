import type { TextKey } from '#data/content';
import { host } from '#engine/host';
import { speaker } from '#framework/speaker';
import { DataManager } from '#managers/DataManager';

/** Tells the player that the connection is lost, in place of what was said of it before. */
export const sayConnectionLost = (text: TextKey, done: () => void): void =>
  speaker.alert({
    title: DataManager.GetLanguage('common_netlabel'),
    text: DataManager.GetLanguage(text),
    ofConnection: true,
    done,
  });

/** Only a new start helps. */
export const askForRestart = (): void => sayConnectionLost('common_badnetreenter', () => host.reload());
