/*
 * Holds the bag and the lists of everything the player owns up to date, and handles the use,
 * synthesis and breaking down of items. openItems registers two kinds of handlers: onList replaces
 * a whole list when it is asked for, and onPushed merges a partial push and then fires an event.
 * Using an item spans request and reply, so its kind is remembered in `used` between the two.
 * Breaking down is one request with a preview mode, and only the real run removes records.
 */
import type { Address } from '#data/addresses/address';
import { global } from '#data/addresses/global';
import type { Message } from '#data/codec';
import { ItemUse } from '#data/ItemUse';
import type { DirectUseRequest, DirectUseResponse } from '#data/messages/direct';
import { isGranted } from '#framework/Model';
import { speaker } from '#framework/speaker';
import { mergeRecords, mergeStacks, removeRecords, replaceRecords } from '#managers/data/records';
import { pidsIn } from '#managers/data/teams';
import { DataManager } from '#managers/DataManager';
import { heroes } from './heroes';
import { onList } from './initialData';
import { type BareEvent, model, onGranted } from './model';
import { signed } from './signed';

/** What the use of a city's item tells. */
const lessons = {
  [ItemUse.Lesson]: 'city_learnsuccess',
  [ItemUse.Anvil]: 'city_usesuccessblacksmith',
  [ItemUse.Mould]: 'city_usesuccessdrugstore',
} as const;

/** Kinds of items by the stack that is being used: a stack that is used up is gone before the answer. */
const used = new Map<number, number>();

/** The bag. */
export const items = {
  doGetDirect(): void {
    model.request(global.getDirect);
  },
  /** `minorId` names the reward of an item that lets the player choose. */
  doGetUseDirect(pid: number, num: number, minorId?: number): void {
    // The kind must be noted before sending, since the stack may already be gone from Directs when
    // the reply is handled. An unknown stack is noted as 0.
    used.set(pid, DataManager.getDirectByPid(pid)?.itemId ?? 0);
    // Without a choice minorId is left out of the request altogether instead of being sent as
    // undefined.
    model.request(global.getUseDirect, minorId === undefined ? { pid, num } : { pid, num, minorId });
    speaker.showProgress();
  },
  getUseDirectCallback(reply: DirectUseResponse, request?: DirectUseRequest): void {
    // Comes before the check of the result, so that a refused use also takes the progress display
    // away.
    speaker.hideProgress();
    if (!isGranted(reply)) return;
    const item = DataManager.getJsonItem('JsonItemDirect', used.get(request?.pid ?? 0) ?? 0);
    // Item types without a lesson, and items not found in the table, give undefined here and show
    // no tip.
    const lesson = lessons[item?.minor_type as keyof typeof lessons];
    if (lesson) speaker.tip(DataManager.GetLanguage(lesson));
    model.dispatchEvent('getUseDirectSuccess', [reply.values]);
  },

  doHeroFragmentSynthesis(pid: number, count: number): void {
    model.request(global.heroFragmentSynthesis, { pid, count });
  },

  /**
   * Breaks 1 heroes, 2 equipment, 3 treasures, 4 stones or 5 artifacts down; with `view` 0 only asks what they would
   * return.
   */
  doResolve(pids: string, type: number, view: number): void {
    // The token is made from the same three values that are sent, so a new field or another order
    // has to be changed in both places.
    model.request(global.resolve, { pids, type, view, token: signed(pids, type, view) });
  },
};

function removeResolved(type: number, pids: string): void {
  const { Heros, Equips, Weapons, Dharms, Artifactss } = DataManager;
  // Gear comes off first, while the heroes are still in the list. Its heroPid becomes 0, so no
  // piece keeps pointing to a hero who is gone.
  if (type === 1) heroes.heroPidClose(pids);
  // Types count from 1 and the array from 0: type 2 takes index 1, Equips. A type outside 1 to 5
  // finds no list and removes nothing.
  const list = [Heros, Equips, Weapons, Dharms, Artifactss][type - 1];
  if (list) removeRecords(list, pidsIn(pids));
}

/** Stores what a push brings, then fires the event. */
function onPushed<Push extends Message>(
  address: Address<Push>,
  store: (push: Push) => void,
  event: BareEvent,
): void {
  // Stores first and fires afterwards, so listeners that read DataManager find the pushed values.
  model.register<Message, Push>(address, (push) => {
    store(push);
    model.dispatchEvent(event);
  });
}

export function openItems(): void {
  // These references are captured by all handlers below, so the lists have to be altered in place
  // and never swapped for new arrays. Stone is an exception: its `values` are read anew on each
  // reply.
  const { Equips, Weapons, Dharms, Artifactss, Petgods, HaloTeams, Stone } = DataManager;
  const { Directs, FoodItems, CatchItems, HeroFragments, FragmentItems } = DataManager;

  onList(global.equipInfo, ({ equips, maxNum }) => {
    replaceRecords(Equips, equips);
    // The limits are overwritten only by a number other than zero; a reply without one keeps the
    // former limit.
    if (maxNum) DataManager.EquipMaxNum = maxNum;
  });
  onList(global.haloInfo, ({ values, maxNum }) => {
    replaceRecords(HaloTeams, values);
    if (maxNum) DataManager.HaloMaxNum = maxNum;
  });
  onList(global.stoneInfo, ({ values, maxNum }) => {
    replaceRecords(Stone.values, values);
    if (maxNum) DataManager.StoneMaxNum = maxNum;
  });
  onList(global.getDirect, ({ directs }) => {
    replaceRecords(Directs, directs);
    model.dispatchEvent('getDirectSuccess');
  });
  onList(global.treasureInfo, ({ treasures }) => replaceRecords(Weapons, treasures));
  onList(global.stoneNewInfo, ({ stones }) => replaceRecords(Dharms, stones));
  onList(global.artifactInfo, ({ artifacts }) => replaceRecords(Artifactss, artifacts));
  onList(global.petgodInfo, ({ petgods }) => replaceRecords(Petgods, petgods));
  onList(global.foodInfo, (reply) => replaceRecords(FoodItems, reply.items));
  onList(global.catchItemInfo, (reply) => replaceRecords(CatchItems, reply.items));
  onList(global.heroFragmentInfo, ({ fragmentList }) => replaceRecords(HeroFragments, fragmentList));
  onList(global.temperamentFragmentInfo, ({ values }) => replaceRecords(FragmentItems, values));

  // A push brings only some records, so it is merged; replaceRecords would lose every piece the
  // push does not mention.
  onPushed(global.pushEquip, (push) => mergeRecords(Equips, push.equipList), 'pushEquipUpData');
  onPushed(global.pushTreasure, (push) => mergeRecords(Weapons, push.treasureList), 'pushEquipUpData');
  onPushed(global.pushArtifact, (push) => mergeRecords(Artifactss, push.artifactList), 'pushEquipUpData');
  onPushed(global.pushPetgod, (push) => mergeRecords(Petgods, push.petgodList), 'pushEquipUpData');
  onPushed(global.pushGenuine, (push) => mergeRecords(HaloTeams, push.genuineList), 'pushEquipUpData');
  onPushed(global.pushStone, (push) => mergeRecords(Stone.values, push.stoneList), 'StoneBuyCard');
  onPushed(global.pushStoneNew, (push) => mergeRecords(Dharms, push.stoneList), 'StoneBuyCard');
  // From here on the lists hold stacks, which go through mergeStacks instead of mergeRecords.
  onPushed(global.pushDirect, (push) => mergeStacks(Directs, push.directList), 'ForMationEvent');
  onPushed(global.pushFood, (push) => mergeStacks(FoodItems, push.foodList), 'ForMationEvent');
  onPushed(global.pushCatchItem, (push) => mergeStacks(CatchItems, push.catchItemList), 'ForMationEvent');
  onPushed(global.pushHeroFragment, (push) => mergeStacks(HeroFragments, push.pushData), 'ForMationEvent');
  onPushed(
    global.pushTemperamentFragment,
    (push) => mergeStacks(FragmentItems, push.fragList),
    'ForMationEvent',
  );

  // The third argument hides the progress display too when the use ends without a reply to handle;
  // otherwise it would stay on the screen.
  model.register(global.getUseDirect, items.getUseDirectCallback, () => speaker.hideProgress());
  // Fires the same event as the use of an item, so the gained values reach the same listeners.
  onGranted(global.heroFragmentSynthesis, ({ values }) =>
    model.dispatchEvent('getUseDirectSuccess', [values]),
  );
  onGranted(global.resolve, ({ values }, request) => {
    if (!request) return;
    const { view, type, pids = '' } = request;
    // Only view 1 has really broken something down. After a preview with view 0 the records must
    // stay, as the player still owns them.
    if (view === 1) removeResolved(type, pids);
    // Preview and real run share this event; view is passed along so that listeners can tell them
    // apart.
    model.dispatchEvent('resolveEvent', [values, view, type, pids]);
  });
}
