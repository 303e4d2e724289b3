import { inGold } from '#content/items';
import type { SiteKind } from '#content/sites';
import type { Table } from '#content/table';
import altarKinds from '#content/tables/JsonGranary';
import veinKinds from '#content/tables/JsonMine';
import { granary } from '#data/addresses/granary';
import { newMine } from '#data/addresses/newMine';
import { BattleType } from '#data/battles';
import type { TextKey } from '#data/content';
import { ResourceValue } from '#data/messages/common';
import { MineMakeArrayLog, ShowMakeArrayLog } from '#data/messages/modules/granary';
import { altars, AttackState, type SiteMessages, SPEED_UP, veins, Way } from '#data/sites';
import { Slot } from '#data/Slot';
import { amountsOf, priceAt } from '../amounts';
import { daily, now, onClocks } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { light } from '../core/redDots';
import { type Player, record, type World } from '../core/state';
import { opponentOf } from '../fight/lineUps';
import { fights } from '../fights';
import { requireOpen } from '../gates';
import { opponentsFor } from '../ladder';
import { miners } from '../mines/miners';
import { serverOf } from '../players/characters';
import { roleOf } from '../players/strangers';
import { give, take } from '../rewards';

const BUILDS = 3;
const BUILD_TIME = 8 * 60;
const RAIDS = 5;
/** Seconds in which a raid comes back. */
const RAID = 30 * 60;
/** How long an altar burns. */
const FIRE = 60;
/** Invented players who come for a site that can be raided. */
const RAIDERS = 2;
const FREE_DRAWS = 1;
/** The price of the others. */
const DRAW = 7102;
/** What each raid takes from the yield. */
const LOSS = 0.1;

const OWN_PLACE = 2;
const RIVAL_PLACES = [1, 3, 4, 5, 6];

/** What a player builds, or has built. Invented players will have raided it by then. */
interface Site {
  pid: number;
  kind: number;
  begunAt: number;
  doneAt: number;
  isCollected: boolean;
  raids: { by: number; at: number }[];
}

/** A site as another player has found it. */
interface Found {
  place: number;
  owner: number;
  site: Site;
}

/** What was drawn outlasts the day, since only mining it uses it up. */
interface Draws {
  free: number;
  kind?: number;
}

interface Family {
  messages: SiteMessages;
  kinds: Table<SiteKind>;
  slot: number;
  /** The row of JsonOpenConditions that opens it. */
  gate: number;
  /** `burning` is for altars alone: nobody can raid them then. */
  refusals: Record<'noBuilds' | 'noRaids' | 'closed', TextKey> & { isBusy: string; burning?: TextKey };
}

/** Answers what altars and mining veins have in common. What comes back is for the rest. */
function serve(name: string, { messages, kinds, slot, gate, refusals }: Family) {
  const { OwnSite, RivalSite, Raid } = messages;
  const sitesOf = record(name, () => ({
    built: [] as Site[],
    found: [] as Found[],
    raidsBackAt: 0,
    /** Invented players whom the player has raided, and when they have built anew. */
    raided: [] as { owner: number; until: number }[],
  }));
  const lastOf = record(`${name} numbers`, (_world: World) => ({ pid: 0 }));
  const buildsOf = daily(`${name} builds`, () => ({ left: BUILDS }));
  const drawOf = daily(`${name} draws`, (): Draws => ({ free: FREE_DRAWS }));
  light(slot, (player) => buildsOf(player).left);

  const ownOf = (player: Player): Site | undefined => sitesOf(player).built.find((site) => !site.isCollected);
  const begin = (player: Player, kind: number): Site => {
    const raiders = kinds[kind]!.rob_count ? opponentsFor(player, RAIDERS, { invented: miners }) : [];
    return {
      pid: (lastOf(player.world).pid += 1),
      kind,
      isCollected: false,
      begunAt: now(),
      doneAt: now() + BUILD_TIME,
      raids: raiders.map((by, index) => ({ by, at: now() + (BUILD_TIME / 3) * (index + 1) })),
    };
  };
  const raidsOn = ({ raids }: Site) => raids.filter(({ at }) => at <= now());
  const raidsTo = ({ raids }: Site) => raids.filter(({ at }) => at > now());
  const fireOf = (site: Site): number => Math.max(0, ...raidsOn(site).map(({ at }) => at + FIRE - now()));
  const burning = (site: Site) => ({ isBurning: Number(fireOf(site) > 0), burningTime: fireOf(site) });
  const shareOf = (site: Site): number => 1 - raidsOn(site).length * LOSS;

  const raidable = Object.keys(kinds)
    .map(Number)
    .filter((kind) => kinds[kind]!.rob_count > 0);

  /**
   * Others than just now, whom the player can raid: real players who are building come first, then invented ones who are about
   * as strong.
   */
  function lookAround(player: Player): void {
    const sites = sitesOf(player);
    sites.raided = sites.raided.filter(({ until }) => until > now());
    const except = [...sites.found, ...sites.raided].map(({ owner }) => owner);
    const real = Array.from(player.world.players.values())
      .flatMap((other) => {
        const site = other === player || except.includes(other.id) ? undefined : ownOf(other);
        return site && stateOf(player, site) === AttackState.open ? [{ owner: other.id, site }] : [];
      })
      .toSorted(() => Math.random() - 0.5);
    const invented = opponentsFor(player, RIVAL_PLACES.length, { invented: miners, except });
    sites.found = RIVAL_PLACES.map((place, index) => {
      const owner = invented[index]!;
      const found = real[index] ?? { owner, site: begin(player, raidable[owner % raidable.length]!) };
      return { place, ...found };
    });
  }

  /** The owner's own record, which others may have changed since. */
  function present({ world }: Player, { owner, site }: Found): Site {
    const other = world.players.get(owner);
    return (other && sitesOf(other).built.find(({ pid }) => pid === site.pid)) ?? site;
  }

  function stateOf(player: Player, site: Site): number {
    if (raidsOn(site).some(({ by }) => by === player.id)) return AttackState.raided;
    if (site.doneAt <= now()) return AttackState.collected;
    return raidsOn(site).length < kinds[site.kind]!.rob_count ? AttackState.open : AttackState.closed;
  }

  const rivalsOf = (player: Player) =>
    sitesOf(player).found.map((found) => {
      const { nickname, level, battleNum, familyName, serverId } = roleOf(player.world, found.owner)!;
      const site = present(player, found);
      return new RivalSite({
        place: found.place,
        pid: site.pid,
        kind: site.kind,
        serverId,
        ...burning(site),
        playerId: found.owner,
        playerName: nickname,
        playerLevel: level,
        playerFamily: familyName,
        playerBattleNum: String(battleNum),
        attackState: stateOf(player, site),
      });
    });

  function ownSite(player: Player) {
    const site = ownOf(player);
    const place = { place: OWN_PLACE, serverId: serverOf(player) };
    if (!site) return new OwnSite({ ...place, pid: 0 });
    return new OwnSite({
      ...place,
      pid: site.pid,
      kind: site.kind,
      ...burning(site),
      remainTime: Math.max(0, site.doneAt - now()),
      raids: raidsOn(site).map(({ by, at }) => {
        const playerName = roleOf(player.world, by)?.nickname;
        return new Raid({ playerId: by, playerName, attackTime: onClocks(at) });
      }),
      values: amountsOf(kinds[site.kind]!.reward, shareOf(site)).map((amount) => new ResourceValue(amount)),
    });
  }

  const triesOf = (player: Player) => {
    const missing = Math.max(0, sitesOf(player).raidsBackAt - now());
    return {
      attactNum: RAIDS - Math.ceil(missing / RAID),
      countDownTime: missing && (missing % RAID || RAID),
    };
  };

  function requireBuild(player: Player): void {
    if (ownOf(player)) refuse(refusals.isBusy);
    if (!buildsOf(player).left) refuse(refusals.noBuilds);
  }

  handle(messages.info, (_request, player) => ({
    buildsLeft: buildsOf(player).left,
    mostBuilds: BUILDS,
    maxAttackNum: RAIDS,
    ...triesOf(player),
    own: ownSite(player),
    rivals: rivalsOf(player),
    drawnKind: drawOf(player).kind ?? 0,
    refreshFreeNum: drawOf(player).free,
  }));

  handle(messages.refresh, (_request, player) => {
    lookAround(player);
    return { rivals: rivalsOf(player) };
  });

  handle(messages.build, ({ way, kind }, player) => {
    requireOpen(player, gate);
    const row = kinds[kind] ?? refuse('请求无法读取');
    requireBuild(player);
    const draw = drawOf(player);
    if (way === Way.chosen) take(player, row.cost);
    else if (draw.kind === kind) draw.kind = 0;
    else refuse('请求无法读取');
    buildsOf(player).left -= 1;
    const sites = sitesOf(player);
    sites.built = [...sites.built.slice(-4), begin(player, kind)];
  });

  handle(messages.speedUp, (_request, player) => {
    const site = ownOf(player);
    if (!site || site.doneAt <= now()) return refuse('已经完成了');
    take(player, inGold(SPEED_UP));
    Object.assign(site, { doneAt: now(), raids: raidsOn(site) });
  });

  handle(messages.collect, (_request, player) => {
    const site = ownOf(player);
    if (!site || site.doneAt > now()) return refuse('还不能领取');
    site.isCollected = true;
    return { values: give(player, kinds[site.kind]!.reward, shareOf(site)) };
  });

  /** A raid that may begin: `spend` takes it from those that are left; `rob` tells the owner, and what it brings. */
  function raid(player: Player, pid: number) {
    requireOpen(player, gate);
    const found = sitesOf(player).found.find(({ site }) => site.pid === pid);
    if (!found || stateOf(player, present(player, found)) !== AttackState.open)
      return refuse(refusals.closed);
    if (refusals.burning && fireOf(present(player, found))) refuse(refusals.burning);
    if (!triesOf(player).attactNum) refuse(refusals.noRaids);
    const loot = kinds[found.site.kind]!.rob_reward;
    return {
      loot,
      owner: found.owner,
      spend() {
        const sites = sitesOf(player);
        sites.raidsBackAt = Math.max(sites.raidsBackAt, now()) + RAID;
        return triesOf(player);
      },
      rob(): string {
        const site = present(player, found);
        if (site === found.site) sitesOf(player).raided.push({ owner: found.owner, until: site.doneAt });
        const raids = [...raidsOn(site), { by: player.id, at: now() }, ...raidsTo(site)];
        // Who would have come later finds that others have been there as often as they can. The owner of a site that was
        // finished during the fight has read by now what it brings.
        if (site.doneAt > now()) site.raids = raids.slice(0, kinds[site.kind]!.rob_count);
        return loot;
      },
    };
  }

  /** Gives the player a site that is complete in so many seconds. */
  const beginEarlier = (player: Player, kind: number, left: number): void => {
    const site = begin(player, kind);
    const ago = BUILD_TIME - left;
    const raids = site.raids.map(({ by, at }) => ({ by, at: at - ago }));
    sitesOf(player).built = [{ ...site, raids, begunAt: site.begunAt - ago, doneAt: site.doneAt - ago }];
  };

  return { raid, sitesOf, present, raidsOn, requireBuild, drawOf, beginEarlier };
}

const altar = serve('altars', {
  messages: altars,
  kinds: altarKinds,
  slot: Slot.granary,
  gate: 116,
  refusals: {
    isBusy: '请先收取已有的灵坛',
    noBuilds: 'granary_nonemaketimes',
    noRaids: 'granary_notattacknumber',
    closed: 'granary_dontattack',
    burning: 'granary_attacking',
  },
});

handle(altars.raid, ({ pid }, player) => {
  const { spend, rob } = altar.raid(player, pid);
  return { ...spend(), values: give(player, rob()) };
});

const vein = serve('veins', {
  messages: veins,
  kinds: veinKinds,
  slot: Slot.veinMining,
  gate: 114,
  refusals: {
    isBusy: '请先收取已有的矿脉',
    noBuilds: 'newmine_noneexploitationtimes',
    noRaids: 'newmine_notattacknumber',
    closed: '47_5_8',
  },
});

handle(newMine.getNewMineRandom, (_request, player) => {
  vein.requireBuild(player);
  const draw = vein.drawOf(player);
  if (draw.free) draw.free -= 1;
  else take(player, priceAt(DRAW));
  draw.kind = 1 + Math.floor(Math.random() * 4);
  return { veinType: draw.kind };
});

/** An altar that can still be sped up, and a vein that is about to be mined out. */
export function buildEarlier(player: Player): void {
  altar.beginEarlier(player, 2, 370);
  vein.beginEarlier(player, 2, 60);
}

/** Veins are fought for: the winner gets what the reply has promised. */
handle(newMine.getNewMineAttack, ({ veinPid, cpid }, player) => {
  const { loot, owner, spend, rob } = vein.raid(player, veinPid);
  fights.start(player, {
    battleType: BattleType.robbery,
    chosen: cpid,
    enemy: opponentOf(player.world, owner)!,
    isToldAfterwards: true,
    decided: (won) => (won ? rob() : ''),
  });
  // Who can't begin the fight keeps the raid.
  return { ...spend(), values: amountsOf(loot).map((amount) => new ResourceValue(amount)) };
});

const Log = { begun: 1, complete: 2, raided: 3 } as const;

/** What has happened to a site tells itself. */
const storyOf = (site: Site) =>
  [
    { time: site.begunAt, logType: Log.begun },
    ...altar.raidsOn(site).map(({ at }) => ({ time: at, logType: Log.raided })),
    { time: site.doneAt, logType: Log.complete },
  ]
    .filter(({ time }) => time <= now())
    .map(({ time, logType }) => ({ time: onClocks(time), logType, arrayType: site.kind }));

handle(granary.getGranaryRecord, (_request, player) => {
  const { built, found } = altar.sitesOf(player);
  return {
    showMakeArrayLog: found
      .flatMap((one) => {
        const { nickname: makeName, level: makeLevel } = roleOf(player.world, one.owner)!;
        return storyOf(altar.present(player, one)).map(
          (entry) => new ShowMakeArrayLog({ ...entry, makeCid: one.owner, makeName, makeLevel }),
        );
      })
      .toSorted((one, other) => other.time - one.time),
    mineMakeArrayLog: built
      .flatMap((site) => storyOf(site).map((entry) => new MineMakeArrayLog(entry)))
      .toReversed(),
  };
});
