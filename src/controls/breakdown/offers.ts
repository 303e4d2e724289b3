/*
 * Turns what the player owns into uniform `Offer`s, one list for each kind, and supplies the
 * wording that goes with a kind. The `offers` functions read `DataManager` at each call and build
 * new objects with nothing chosen, so a choice lives only in the list that a caller holds on to.
 * `sorted` puts such a list in display order without changing it, and `textsOf` takes the same
 * index, counted from 0, as `kinds`.
 */
import type { TextKey } from '#data/content';
import { HeroState } from '#data/HeroState';
import type { HeroValue } from '#data/messages/hero';
import { ResourceType } from '#data/ResourceType';
import { type Item, itemOf } from '#helpers/items';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

/** The most that can be given up at once. */
export const MOST = 15;

/** Something of the player's that could be given up. */
export interface Offer {
  /**
   * Identifies the thing among the player's own, not its type; this is the number that goes into
   * the `pids` of the reward popup.
   */
  pid: number;
  quality: number;
  level: number;
  /** In use, so that it has to stay. */
  isLocked: boolean;
  isChosen: boolean;
  /**
   * Set by `heroes`, while `gear` sets `item` instead; `OfferCell` decides by this field which of
   * the two it draws.
   */
  hero?: HeroValue;
  /**
   * Can be missing for gear too, when `itemOf` finds nothing for the id.
   */
  item?: Item;
  refineLevel?: number;
}

/** Things that are given up together, in the order of their tabs; the server counts them from 1. */
interface Kind {
  name: TextKey;
  offers: () => Offer[];
}
/**
 * The position is the kind's number, so a new kind belongs at the end: `HEROES`, `EQUIPMENT` and
 * the `type - 1` lookups rely on this order.
 */
export const kinds: readonly Kind[] = [
  { name: 'breakdown_xianjiHero', offers: heroes },
  {
    name: 'breakdown_zb',
    offers: () => DataManager.Equips.map((piece) => gear(ResourceType.EquipBid, piece.equipId, piece)),
  },
  {
    name: 'breakdown_newmc3',
    offers: () => DataManager.Weapons.map((piece) => gear(ResourceType.TreasureBid, piece.treasureId, piece)),
  },
  {
    name: 'breakdown_newmc4',
    offers: () => DataManager.Dharms.map((piece) => gear(ResourceType.StoneNewBid, piece.stoneId, piece)),
  },
  {
    name: 'breakdown_newmc5',
    offers: () =>
      DataManager.Artifactss.map((piece) => gear(ResourceType.ArtifactBid, piece.artifactId, piece)),
  },
];

const HEROES = 0;
const EQUIPMENT = 1;

/** Heroes above it are never given up. */
const BEST_HERO = 5;

function heroes(): Offer[] {
  // `flatMap` filters and maps in one go: an empty array drops entries without a hero value and
  // heroes of too high a quality.
  return DataManager.Heros.flatMap(({ state, heroValue: hero }) =>
    hero && hero.quality <= BEST_HERO
      ? {
          pid: hero.pid,
          quality: hero.quality,
          level: hero.level,
          isLocked: state !== HeroState.Idle || hero.pid === DataManager.userValue.hpid,
          isChosen: false,
          hero,
        }
      : [],
  );
}

/**
 * The fields that the four gear lists have in common; each list names its own type id differently,
 * so that is passed separately.
 */
interface Piece {
  pid: number;
  level: number;
  heroPid: number;
  refineLevel?: number;
}

/**
 * A piece counts as in use as soon as `heroPid` is not 0. Without a known item the quality falls
 * back to 1, which sorts it among the poorest.
 */
function gear(bid: number, id: number, { pid, level, heroPid, refineLevel }: Piece): Offer {
  const item = itemOf({ bid, id });
  return {
    pid,
    level,
    refineLevel,
    item,
    quality: item?.quality ?? 1,
    isLocked: heroPid !== 0,
    isChosen: false,
  };
}

/** What can be chosen first, poor and untrained things before others; then what is in use. */
export const sorted = (offers: readonly Offer[]): Offer[] =>
  offers.toSorted(
    (a, b) =>
      Number(a.isLocked) - Number(b.isLocked) ||
      a.quality - b.quality ||
      (a.isLocked ? 0 : a.level - b.level),
  );

/** How the player reads of a kind. */
export function textsOf(kind: number) {
  // The index must be within `kinds`; any other number throws here.
  const name = text(kinds[kind]!.name);
  if (kind === HEROES) {
    return {
      action: text('breakdown_xianji'),
      hint: text('breakdown_fjheroText'),
      // A function, since the count changes while the popup is open and the other texts stay the
      // same.
      available: (count: number) => text('breakdown_akfjjl', count),
      chosen: (count: number) => text('breakdown_ajlyfr', count, MOST),
      none: text('breakdown_awjl'),
      locked: text('breakdown_ayszjlwfxz'),
      noneChosen: text('breakdown_aqxzjl'),
      result: text('breakdown_jlfj'),
      brings: text('breakdown_jlfjhdzy'),
      warning: text('breakdown_jiancejingl'),
      warningTitle: text('breakdown_bjlxj'),
    };
  }
  // Equipment has sentences of its own in some places; the remaining kinds share general ones with
  // their name filled in.
  const isEquipment = kind === EQUIPMENT;
  return {
    action: text('breakdown_fenjie'),
    hint: isEquipment ? text('breakdown_desc') : text('breakdown_newfdsm', name),
    available: (count: number) => text('breakdown_newkfjdwp', name, count),
    chosen: (count: number) => text('breakdown_newyfrwp', name, count, MOST),
    none: text('breakdown_newwdx', name),
    locked: text(isEquipment ? 'breakdown_zbwffj' : 'breakdown_cyszjlwfxz'),
    noneChosen: text('breakdown_newqxz', name),
    result: text('breakdown_cjfj', name),
    brings: text('breakdown_cjlhdzy', name),
    warning: isEquipment ? text('breakdown_jcdgpz') : text('breakdown_newjcgpz', name),
    warningTitle: isEquipment ? text('breakdown_zbfj') : text('breakdown_cjfj', name),
  };
}
