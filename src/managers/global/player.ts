import { activityCategories } from '#data/activityCategories';
import { global } from '#data/addresses/global';
import type { ActionResult } from '#data/messages/common';
import type { PlayerBagNumRequest, PlayerNameRequest, PlayerNameResponse } from '#data/messages/player';
import type { PushResourceResponse, PushResourceValue } from '#data/messages/push';
import type { PushPlayerExtResponse } from '#data/messages/red';
import { Slot } from '#data/Slot';
import { isGranted } from '#framework/Model';
import { speaker } from '#framework/speaker';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalConst } from '#managers/GlobalConst';
import { keep, model, onGranted } from './model';
import { signed } from './signed';

const FREE_RENAME = 3;

/** What nobody can use without paying; some entries have only a number. */
const paidSlots: readonly number[] = [
  ...[Slot.startGift, Slot.straightPackage, Slot.guildEnvelopes, Slot.battlePass, Slot.marketPass],
  ...[2, 6, 32, 46, 47, 48],
];

/** The member of the store that holds how much a bag takes, by the kind of bag. */
const capacities = { 2: 'HeroMaxNum', 3: 'EquipMaxNum', 4: 'HaloMaxNum', 5: 'StoneMaxNum' } as const;

/** The player's own record, profile and red dots. */
export const player = {
  /** Asks for the player's record anew. */
  doUpdateCharacter(): void {
    model.request(global.updateCharacter);
  },

  /** A rename takes no `fashionId`, a change of the head no name. */
  doPlayerName(name: string, fashionId = 0, recCode = 0): void {
    model.request(global.playerName, { name, fashionId, recCode });
  },
  PlayerNameCallback(reply: PlayerNameResponse, request?: PlayerNameRequest): void {
    if (!isGranted(reply) || !request) return;
    const { userValue } = DataManager;
    const { name = '' } = request;
    // Who only names a recommender sends the name that it has.
    const isRenamed = request.fashionId === 0 && name !== userValue.nickname;
    if (isRenamed) userValue.ext_First[FREE_RENAME] = 0;
    if (request.recCode > 0) DataManager.ifRecommendNumber = 1;
    if (request.fashionId > 0) {
      userValue.fashionId = request.fashionId;
      model.dispatchEvent('PersonalPlayerEvent', [5]);
      speaker.toast(DataManager.GetLanguage('create_headsuccesslabel'));
    } else {
      userValue.nickname = name;
      player.heroRenamed(name);
      model.dispatchEvent('PersonalPlayerEvent', [1, reply.values]);
      const text = model.isNaming ? 'create_namesuccesslabel2' : 'create_namesuccesslabel';
      if (isRenamed) speaker.toast(DataManager.GetLanguage(text));
    }
    model.dispatchEvent('UpdatePushResources');
    if (!name) model.dispatchEvent('HeadIconRecha');
  },
  /** The player's own hero bears the player's name. */
  heroRenamed(name: string): void {
    const hero = DataManager.getHeroByPid(DataManager.userValue.hpid)?.heroValue;
    if (hero) hero.heroName = name;
  },

  /** Of a new character, with the number of the friend who recommended the game, if there is one. */
  doCheckNickname(nickname: string, serverId: number, recommender = 0): void {
    model.request(global.checkNickname, { nickname, serverId, ...(recommender && { recCode: recommender }) });
  },
  doPlayerExchange(exchangeKey: string): void {
    model.request(global.playerExchange, { exchangeKey, token: signed(exchangeKey) });
  },
  doPlayerDesc(desc: string): void {
    model.request(global.playerDesc, { desc });
  },
  doPlayerFeed(type: number, desc: string, info = ''): void {
    model.request(global.playerFeed, { type, desc, info, token: signed(type, desc, info) });
  },

  /** Buys more room for 2 heroes, 3 equipment, 4 halos or 5 rune stones. */
  doPlayerBagNum(type: number): void {
    model.request(global.playerBagNum, { type });
  },
  PlayerBagNumCallback(reply: ActionResult, request?: PlayerBagNumRequest): void {
    if (!isGranted(reply)) return;
    const capacity = capacities[request?.type as keyof typeof capacities];
    if (capacity) DataManager[capacity] = reply.orders ?? 0;
    model.dispatchEvent('BuyBagNumSuccessEvent');
  },

  /** Sets a red dot or counter: -1 hides its entry, 0 is nothing, 1 a dot, more is a count. */
  redChange(slot: number, value: number): void {
    storeRedDot(slot, value);
    model.dispatchEvent('TypeRedDisplay', [slot]);
    if (slot === Slot.friendApplications) GlobalConst.FriendApplyRed = Number(value === 1);
    if (slot === Slot.friendApplications || slot === Slot.mail) model.dispatchEvent('ContactRed');
  },
  doPlayerRed(reds: number[]): void {
    model.request(global.playerRed, { reds });
  },

  doPlayerTitle(): void {
    model.request(global.playerTitle);
  },
  /** Wears a title; one that is new takes its item. */
  doPlayerTitleUse(selectTitle: number): void {
    model.request(global.playerTitleUse, { selectTitle });
  },
  doPlayerScoreInfo(): void {
    model.request(global.playerScoreInfo);
  },
  doPlayerScore(score: number): void {
    model.request(global.playerScore, { score });
  },

  pushResourcesCallBack({ pushResourceList }: PushResourceResponse): void {
    for (const resource of pushResourceList) {
      takeResource(resource);
      model.dispatchEvent('UpdatePushResources');
    }
  },
};

const countedTexts: readonly string[] = ['morale', 'soldier_num'];

const changes = { level: 'playerLevelUp', silver: 'playerSilver', gold: 'playerGold' } as const;

/** The player has risen, and got what each new rank brings. */
function rise(rank: number): void {
  const old = DataManager.officerLevel;
  DataManager.officerLevel = rank;
  const ranks = Object.values(DataManager.getJson('JsonTarget')).filter(({ id }) => id > old && id <= rank);
  const rewards = ranks.flatMap(({ reward }) => ResourceHelper.itemStrToValue(reward) ?? []);
  model.dispatchEvent('getUpgradeBuildSuccessEvent', [rewards]);
}

/** The server names the field; only one that counts something can be set so. */
function takeResource({ type = '', value = '' }: PushResourceValue): void {
  if (type === 'officer_level') return rise(Number(value));
  const { userValue } = DataManager;
  const fields = userValue as unknown as Record<string, unknown>;
  if (!/^-?\d+$/.test(value) || !Object.hasOwn(fields, type)) return;
  const old = fields[type];
  if (countedTexts.includes(type)) fields[type] = value;
  if (typeof old !== 'number') return;
  fields[type] = Number(value);
  if (!Object.hasOwn(changes, type) || fields[type] === old) return;
  if (type === 'level') {
    GlobalConst.UpLevel = 1;
    renewActivities();
  }
  model.dispatchEvent(changes[type as keyof typeof changes], [old]);
}

/** Writes down what the server says of a slot. Entries that cost money stay hidden while payments are off. */
export function storeRedDot(slot: number, value: number): void {
  if (GameConfig.isPay || !paidSlots.includes(slot)) DataManager.userValue.ext_icon[slot] = value;
}

/** The player's record brings all slots anew. */
export function hidePaidEntries(): void {
  if (GameConfig.isPay) return;
  for (const slot of paidSlots) DataManager.userValue.ext_icon[slot] = -1;
}

function takeRedDots({ values }: PushPlayerExtResponse): void {
  for (const { order, value } of values) player.redChange(order, value);
  if (values.some(({ order }) => activityCategories.some(({ slot }) => slot === order))) renewActivities();
}

/** The list tells which activity lights its category, or has opened with a new level. It comes with each entry, too. */
function renewActivities(): void {
  if (DataManager.PuList) model.request(global.getPuList);
}

function wearTitle(curTitle: number): void {
  DataManager.userValue.curTitle = curTitle;
  const { playerTitle } = model;
  if (!playerTitle) return;
  playerTitle.curTitle = curTitle;
  const activated = playerTitle.activatedTitle?.split(',').filter(Boolean) ?? [];
  if (activated.includes(String(curTitle))) return;
  playerTitle.activatedTitle = [...activated, curTitle].join();
  playerTitle.activatedNum += 1;
}

export function openPlayer(): void {
  model.addEventListener('playerLevelUp', player, () => model.dispatchEvent('gained'));
  model.register(global.pushResource, player.pushResourcesCallBack);
  model.register(global.pushPlayerExt, takeRedDots);
  model.register(global.pushPlayerBattleNum, ({ battleNum }) => {
    const old = DataManager.userValue.battleNum;
    DataManager.userValue.battleNum = Number(battleNum) || 0;
    model.dispatchEvent('RefreshUserData');
    // Before the game was entered nothing is known.
    if (old > 0) model.dispatchEvent('playerPower', [old]);
  });
  model.register(global.playerName, player.PlayerNameCallback);
  model.register(global.playerBagNum, player.PlayerBagNumCallback);

  keep(global.playerTitle, 'playerTitle', 'playerTitleSuccessEvent');
  keep(global.playerScore, 'playerScore', 'getPlayScoreSuccessEvent');
  keep(global.playerScoreInfo, 'playerScoreInfo', 'getPlayScoreInfoSuccessEvent');

  onGranted(global.updateCharacter, ({ playerValue }) => {
    const { userValue } = DataManager;
    // The tutorial may have gone on since this was asked for, and a cut-off fight is asked about once.
    const { step_point, battleKey } = userValue;
    if (playerValue) userValue.setValue(playerValue);
    Object.assign(userValue, { step_point, battleKey });
    hidePaidEntries();
    model.dispatchEvent('RefreshUserData');
  });
  onGranted(global.playerTitleUse, ({ curTitle }) => {
    wearTitle(curTitle);
    model.dispatchEvent('playerTitleSuccessEvent');
  });
  onGranted(global.playerRed, ({ values }) => {
    for (const { id, value } of values) storeRedDot(id, value);
    model.dispatchEvent('playerRedSuccessEvent');
  });
  onGranted(global.checkNickname, () => model.dispatchEvent('getCheckNickNameSuccessEvent'));
  onGranted(global.playerExchange, ({ values }) => model.dispatchEvent('PersonalPlayerEvent', [3, values]));
  onGranted(global.playerFeed, () => model.dispatchEvent('PersonalPlayerEvent', [2]));
  onGranted(global.playerDesc, () => model.dispatchEvent('PersonalPlayerEvent', [4]));
}
