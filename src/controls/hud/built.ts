import { ModuleManager } from '#managers/ModuleManager';
import { hasPopup } from '../popups';

/** What stands behind names of its own. */
const behind: Partial<Record<string, string>> = {
  Hangup: 'HangupThree',
  Straight: 'StraightPackagePopup',
  Transaction: 'TransactionPopup',
};

/** Whether a tap on an entry leads somewhere: nothing is announced behind a door that doesn't open yet. */
export function isBuilt(name: string): boolean {
  const target = behind[name] ?? name;
  return hasPopup(target) || ModuleManager.hasModule(target);
}
