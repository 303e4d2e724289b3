import { ModuleManager } from '#managers/ModuleManager';
import { hasPopup } from '../popups';

/** Entries that open a popup of another name. */
const popups: Partial<Record<string, string>> = {
  Straight: 'StraightPackagePopup',
  Transaction: 'TransactionPopup',
};

/** Whether a tap on an entry leads somewhere: nothing is announced behind a door that doesn't open yet. */
export const isBuilt = (name: string): boolean =>
  hasPopup(popups[name] ?? name) || ModuleManager.hasModule(name);
