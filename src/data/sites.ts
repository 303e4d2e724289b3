import type { Empty, RequestAddress } from './addresses/address';
import { granary } from './addresses/granary';
import { newMine } from './addresses/newMine';
import type { Message, MessageClass } from './codec';
import type { ActionResult, ResourceValue } from './messages/common';
import { ArrayBeAttackInfo, MineArrayInfo, ShowArrayInfo } from './messages/modules/granary';
import { BeAttackInfo, MineVeinInfo, ShowVeinInfo } from './messages/modules/newMine';
import { renaming } from './renamed';

// Altars and mining veins are one feature: six sites, of which one is the player's own. What is a site here is an "array"
// or a "vein" in the messages.

/** A raid that the player's own site has suffered. */
export interface Raid extends Message {
  playerId: number;
  playerName?: string;
  /** Seconds since 1970. */
  attackTime: number;
}

interface Site extends Message {
  /** 1 to 6. */
  place: number;
  /** 0 for none. */
  pid: number;
  serverId: number;
  /** From the smallest to the largest, 1 to 4. */
  kind: number;
  /** Altars burn for a while after a raid, in which nobody else can raid them. */
  isBurning?: number;
  burningTime?: number;
}

export interface OwnSite extends Site {
  /** Until it can be collected. */
  remainTime: number;
  raids: Raid[];
  values: ResourceValue[];
}

export interface RivalSite extends Site {
  playerId: number;
  playerName?: string;
  playerLevel: number;
  playerBattleNum?: string;
  playerFamily?: string;
  /** One of `AttackState`. */
  attackState: number;
}

export const AttackState = { open: 1, raided: 2, closed: 3, barred: 4, collected: 5 } as const;

export interface SitesInfo extends Message {
  actionResult?: ActionResult;
  buildsLeft: number;
  mostBuilds: number;
  attactNum: number;
  maxAttackNum: number;
  countDownTime: number;
  own?: OwnSite;
  rivals: RivalSite[];
  /** Of veins alone: the kind that was drawn last, and the draws that are still free. */
  drawnKind?: number;
  refreshFreeNum?: number;
}

interface Granted extends Message {
  actionResult?: ActionResult;
}
interface Raided extends Granted {
  attactNum: number;
  countDownTime: number;
  values: ResourceValue[];
}
export interface Collected extends Granted {
  values: ResourceValue[];
}

/** The requests of both, and the messages that their replies hold. */
export interface SiteMessages {
  info: RequestAddress<Empty, SitesInfo>;
  refresh: RequestAddress<Empty, Granted & Pick<SitesInfo, 'rivals'>>;
  build: RequestAddress<Message & { way: number; kind: number }, Granted>;
  raid: RequestAddress<Message & { pid: number }, Raided>;
  collect: RequestAddress<Empty, Collected>;
  speedUp: RequestAddress<Empty, ActionResult>;
  OwnSite: MessageClass<OwnSite>;
  RivalSite: MessageClass<RivalSite>;
  Raid: MessageClass<Raid>;
}

/** How a kind was chosen: by the player, or drawn. */
export const Way = { chosen: 1, drawn: 2 } as const;

/** What it costs to finish the own site at once, in gold. */
export const SPEED_UP = 20;

const altar = renaming({
  arrayPos: 'place',
  arrayPid: 'pid',
  arrayType: 'kind',
  makingType: 'way',
  mineArrayInfo: 'own',
  showArrayInfo: 'rivals',
  arrayBeAttackInfo: 'raids',
  arrayState: 'isBurning',
  arrayStateTime: 'burningTime',
  makingNum: 'buildsLeft',
  maxmakingNum: 'mostBuilds',
});

export const altars: SiteMessages = {
  info: altar.address(granary.getGranary),
  refresh: altar.address(granary.getGranaryRefresh),
  build: altar.address(granary.getGranaryExploit),
  raid: altar.address(granary.getGranaryAttack),
  collect: altar.address(granary.getGranaryReward),
  speedUp: altar.address(granary.getGranaryExploitAccelerate),
  OwnSite: altar.message(MineArrayInfo),
  RivalSite: altar.message(ShowArrayInfo),
  Raid: altar.message(ArrayBeAttackInfo),
};

const vein = renaming({
  veinPos: 'place',
  veinPid: 'pid',
  veinType: 'kind',
  miningType: 'way',
  mineVeinInfo: 'own',
  showVeinInfo: 'rivals',
  beAttackInfo: 'raids',
  miningNum: 'buildsLeft',
  maxMiningNum: 'mostBuilds',
  randomVeinType: 'drawnKind',
});

export const veins: SiteMessages = {
  info: vein.address(newMine.getNewMine),
  refresh: vein.address(newMine.getNewMineRefresh),
  build: vein.address(newMine.getNewMineExploit),
  raid: vein.address(newMine.getNewMineAttack),
  collect: vein.address(newMine.getNewMineReward),
  speedUp: vein.address(newMine.getNewMineExploitAccelerate),
  OwnSite: vein.message(MineVeinInfo),
  RivalSite: vein.message(ShowVeinInfo),
  Raid: vein.message(BeAttackInfo),
};
