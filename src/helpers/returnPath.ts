import { GlobalModel } from '#managers/GlobalModel';
import type { ModuleName } from '#managers/ModuleName';
import { StringHelper } from './StringHelper';

/** A place inside a module: its tab and what is open there. */
interface Place {
  module: string;
  tab: number;
  sub: number;
}

/** What the last module that arrived has left for the next one. */
let handedOn = '';

/**
 * Where a module is to open, and where the player came from. An opener stores it with `GlobalModel.modelNameAndIndex`;
 * the controller of the module that it names calls `arrive` when its view is added and `leave` when it is removed.
 */
export const returnPath = {
  /** Where the player wants to go in this module; the place to return to is kept for the module that it names. */
  arrive(module: ModuleName): Place {
    const [target, back] = GlobalModel.instance.getModule().split('|').map(read);
    if (target?.module !== module) return { module, tab: 0, sub: 0 };
    const isFromElsewhere = back?.module && back.module !== module;
    handedOn = isFromElsewhere
      ? StringHelper.stringModuleName(back.module, back.tab, back.sub, '', 0, 0)
      : '';
    GlobalModel.instance.modelNameAndIndex(handedOn);
    return target;
  },

  /** Forgets what `arrive` has left, unless the player is on the way to somewhere else. */
  leave(): void {
    if (GlobalModel.instance.getModule() === handedOn) GlobalModel.instance.modelNameAndIndex('');
  },
};

function read(part: string): Place {
  const [module = '', tab = '', sub = ''] = part.split(',');
  return { module, tab: Number.parseInt(tab) || 0, sub: Number.parseInt(sub) || 0 };
}
