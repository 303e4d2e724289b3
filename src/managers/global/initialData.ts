import type { Address, RequestAddress } from '#data/addresses/address';
import { global } from '#data/addresses/global';
import type { Message } from '#data/codec';
import type { ActionResult } from '#data/messages/common';
import { isGranted } from '#framework/Model';
import { DataManager } from '#managers/DataManager';
import { UpdateManager } from '#managers/UpdateManager';
import { speaker } from '#framework/speaker';
import { model } from './model';

/** What the game needs of the player before the home screen opens. */
const initialData: readonly RequestAddress[] = [
  global.heroInfo,
  global.getTeam,
  global.getAssistUpdate,
  global.equipInfo,
  global.getDirect,
  global.foodInfo,
  global.catchItemInfo,
  global.heroFragmentInfo,
  global.haloInfo,
  global.stoneInfo,
  global.stoneNewInfo,
  global.treasureInfo,
  global.artifactInfo,
  global.petgodInfo,
  global.temperamentFragmentInfo,
  global.getPuList,
  global.mission,
  global.guideInfo,
  global.getShop,
];

/** No answer takes so long; then the connection is lost. */
const PATIENCE = 15_000;

const awaited = new Set<string>();

export const initialRequests = {
  DoInitializeData(): void {
    for (const { name } of initialData) awaited.add(name);
    waitForAnswer();
    for (const address of initialData) model.request(address);
  },

  /** An answer to one of the first requests is in, whatever it says. The last one lets the player into the game. */
  CheckStatus(name: string): void {
    if (!awaited.delete(name)) return;
    if (awaited.size) return waitForAnswer();
    initialRequests.stopWaiting();
    DataManager.initUpHeros();
    model.dispatchEvent('EnterGameRequestCompleteEvent');
  },

  /** All answers are in, or the connection is given up. */
  stopWaiting(): void {
    UpdateManager.instance.removeDelayCall(awaited, giveUp);
  },
};

/** Handles the lists that the game asks for at its start. The server also sends them unasked when much has changed. */
export function onList<R extends Message & { actionResult?: ActionResult }>(
  address: Address<R>,
  handle: (reply: R) => unknown,
): void {
  const count = (): void => initialRequests.CheckStatus(address.name);
  const store = (reply: R): void => {
    try {
      if (isGranted(reply)) handle(reply);
    } finally {
      count();
    }
  };
  model.register<Message, R>(address, store, count);
}

function waitForAnswer(): void {
  UpdateManager.instance.delayCall(awaited, giveUp, PATIENCE);
}

function giveUp(): void {
  speaker.reconnect();
}
