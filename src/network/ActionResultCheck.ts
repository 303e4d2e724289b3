import { speaker } from '#framework/speaker';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { askForRestart } from './lostConnection';

/** Message codes that open a dialog instead of a toast. */
const dialogs: Record<string, () => void> = {
  '9_99902': () => speaker.notEnoughGold(),
  '9_99903': () => speaker.itemSource('9,99903'),
  '1_2': askForRestart,
};

/** What the server answered: a message, or the JSON object of an HTTP service. */
interface Outcome {
  result?: unknown;
  msg?: string;
  message?: string;
}

export const ActionResultCheck = {
  /** Whether the server granted the request. Unless told otherwise, the player reads why it did not. */
  Check(value: unknown, showOnSuccess = false, showOnFailure = true): boolean {
    if (typeof value !== 'object' || value === null) return false;
    const { result, msg, message } = value as Outcome;
    const granted = Boolean(result);
    const code = msg ?? message;
    if (code && (granted ? showOnSuccess : showOnFailure)) ActionResultCheck.ShowMsg(String(code));
    return granted;
  },

  ShowMsg(code: string): void {
    if (Object.hasOwn(dialogs, code)) dialogs[code]!();
    else speaker.toast(ActionResultCheck.PrintMsg(code));
  },

  /** The text of a message code: a key of the texts, or three parts of one, then what fills the text ("12_2_6_5#9"). */
  PrintMsg(code: string): string {
    const [dest, cmd, number, values] = code.split('_');
    if (values === undefined) return DataManager.findLanguage(code) ?? code;
    const text = DataManager.findLanguage(`${dest}_${cmd}_${number}`);
    return text === undefined ? code : StringHelper.stringFormat(text, values.split('#'));
  },
};
