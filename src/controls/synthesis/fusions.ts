import { lightTabs } from '#controls/tabs';
import { FUSED, Fusible } from '#data/fusion';
import type { TextKey } from '#data/content';
import { ResourceType } from '#data/ResourceType';
import { isUnusedPiece } from '#data/untrained';
import type { Tab } from '#engine/Tab';
import { itemOf } from '#helpers/items';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

/** Something of the player's that can be fused with others of its quality. */
export interface Material {
  pid: number;
  bid: number;
  id: number;
  quality: number;
}

/** Things that are fused with each other. */
interface FusionKind {
  type: Fusible;
  /** How it is counted and what it is called, joined by ",". */
  name: TextKey;
  /** All that nobody uses and nothing was put into, in the order of the bag. */
  spare: () => Material[];
  /** The qualities that one tap puts in, the plainest first. */
  added: readonly number[];
  /** The best quality of which five light the red dot. */
  announced: number;
}

export const fusionKinds: readonly FusionKind[] = [
  {
    type: Fusible.heroes,
    name: 'synthesis_heroName',
    spare: () =>
      DataManager.getMaterialHeroes().map(({ heroValue: hero }) => ({
        pid: hero!.pid,
        bid: ResourceType.HeroBid,
        id: hero!.id,
        quality: hero!.quality,
      })),
    added: [2, 3, 4],
    announced: 3,
  },
  {
    type: Fusible.equipment,
    name: 'synthesis_equipName',
    spare: () =>
      DataManager.Equips.filter(isUnusedPiece).map(({ pid, equipId }) =>
        gear(pid, ResourceType.EquipBid, equipId),
      ),
    added: [2, 3, 4, 5],
    announced: 5,
  },
  {
    type: Fusible.stones,
    name: 'synthesis_stoneName',
    spare: () =>
      DataManager.Stone.values
        .filter(isUnusedPiece)
        .map(({ pid, stoneId }) => gear(pid, ResourceType.StoneBid, stoneId)),
    added: [1, 2, 3, 4, 5],
    announced: 5,
  },
];

const gear = (pid: number, bid: number, id: number): Material => ({
  pid,
  bid,
  id,
  quality: itemOf({ bid, id })?.quality ?? 0,
});

const ofQuality = (materials: readonly Material[], quality: number): Material[] =>
  materials.filter((material) => material.quality === quality);

/** Whether the player has enough of one quality to make something better of it. */
export function isReady({ spare, announced }: FusionKind): boolean {
  const materials = spare().filter(({ quality }) => quality > 0 && quality <= announced);
  return materials.some(({ quality }) => ofQuality(materials, quality).length >= FUSED);
}
export const canFuse = (): boolean => fusionKinds.some(isReady);

/** Draws the tabs of the kinds. Nothing brings rune stones, so only who has some finds theirs. */
export function drawKinds(tabs: Tab): void {
  const runeStones = fusionKinds.findIndex(({ type }) => type === Fusible.stones);
  tabs.items[runeStones]!.visible = DataManager.Stone.values.length > 0;
  lightTabs(tabs, fusionKinds.map(isReady));
}

/** Five of one quality: as the first one, if it was chosen already, or else the plainest that there are enough of. */
export function completeSet({ added, spare }: FusionKind, first?: Material): Material[] | undefined {
  const materials = spare();
  const others = ofQuality(materials, first?.quality ?? 0).filter(({ pid }) => pid !== first?.pid);
  if (first && others.length >= FUSED - 1) return [first, ...others.slice(0, FUSED - 1)];
  return added
    .map((quality) => ofQuality(materials, quality).slice(0, FUSED))
    .find((set) => set.length === FUSED);
}

/** Silver for one fusion. */
export function fusionPrice(type: Fusible, quality: number): number {
  const rows = Object.values(DataManager.getJson('JsonSynthesis') ?? {});
  const row = rows.findLast((other) => other.type === type && other.before_num === quality);
  return ResourceHelper.itemStrToValueAtOnce(row?.cost)?.num ?? 0;
}

export const qualityName = (quality: number): string =>
  text('synthesis_qualities').split(',')[quality - 1] ?? '';
/** "名" and "武将" */
export const namesOf = ({ name }: FusionKind): string[] => text(name).split(',');
