import { HeroState } from '#data/HeroState';
import type { HeroValue } from '#data/messages/hero';
import { BecomeData } from '#data/popupRecords';
import { isFeatureOpen } from '#helpers/openConditions';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';

/** How far the player has come in an area: the value, and the full value in units of the table's `spvalue`. */
type Rate = () => { value: number; units: number; full?: number };

const sum = (values: readonly (number | undefined)[]): number =>
  values.reduce<number>((total, value) => total + (value ?? 0), 0);

const heroes =
  (valueOf: (hero: HeroValue) => number, full?: () => number): Rate =>
  () => {
    const inTeams = DataManager.Heros.filter(({ state }) => state === HeroState.Up);
    const values = inTeams.map(({ heroValue }) => (heroValue ? valueOf(heroValue) : 0));
    return { value: sum(values), units: values.length, ...(full && { full: values.length * full() }) };
  };

/** What heroes wear. */
const worn =
  <Piece extends { heroPid: number }>(
    list: () => readonly Piece[],
    valueOf: (piece: Piece) => number | undefined,
    full?: () => number,
  ): Rate =>
  () => {
    const values = list()
      .filter(({ heroPid }) => heroPid !== 0)
      .map(valueOf);
    return { value: sum(values), units: values.length, ...(full && { full: values.length * full() }) };
  };

const playerLevel = (): number => DataManager.userValue.level;
const gems = (text = ''): number => sum(text.split(',').map((level) => Number.parseInt(level) || 0));
const known = () => GlobalModel.instance.playerScoreInfo;
const equips = () => DataManager.Equips;
const artifacts = () => DataManager.Artifactss;
const mounts = () => DataManager.Petgods;

/** In the order of their numbers in JsonBecomeStrongth. */
const rates: readonly Rate[] = [
  heroes(({ level }) => level, playerLevel),
  worn(
    equips,
    ({ level }) => level,
    () => 2 * playerLevel(),
  ),
  () => ({ value: known()?.cityMainLevel ?? 0, units: 1 }),
  () => ({ value: known()?.academyTacticsLevel ?? 0, units: known()?.academyTacticsNum ?? 0 }),
  heroes(({ reliveLevel }) => reliveLevel),
  heroes(({ qualifications }) => qualifications),
  heroes(({ strength }) => strength),
  worn(equips, ({ refineLevel }) => refineLevel),
  worn(equips, ({ gemstone }) => gems(gemstone)),
  worn(equips, ({ enchant }) => enchant),
  worn(artifacts, ({ level }) => level),
  worn(artifacts, ({ refineLevel }) => refineLevel),
  worn(artifacts, ({ star }) => star),
  worn(mounts, ({ level }) => level),
  worn(mounts, ({ refineLevel }) => refineLevel),
  worn(mounts, ({ star }) => star),
  worn(
    () => DataManager.Weapons,
    ({ level }) => level,
  ),
  worn(
    () => DataManager.Dharms,
    ({ level }) => level,
  ),
  () => ({ value: known()?.playerTitleNum ?? 0, units: 1 }),
];

/** Rates all areas that the table knows, and adds up what they are worth. */
export function rateAreas(): { areas: BecomeData[]; total: number } {
  let total = 0;
  const areas = rates.flatMap((rate, index) => {
    const id = index + 1;
    const row = DataManager.getJsonItem('JsonBecomeStrongth', id);
    if (!row) return [];
    const { value, units, full = units * row.spvalue } = rate();
    total += value;
    const points = { point: value * row.score, maxPoint: full * row.score };
    return [Object.assign(new BecomeData(), { ...points, id, name: StringHelper.unicodeDecode(row.name) })];
  });
  return { areas, total };
}

/** Where each area is trained: a main entry and its tab, or nothing for titles, which are chosen in a popup. */
export const placeOf = (area: number): readonly [module: string, tab: number] | undefined => places[area - 1];

const formation = (tab: number) => ['Formation', tab] as const;
const places: readonly (readonly [string, number] | undefined)[] = [
  ...[formation(0), formation(10), ['City', 0] as const, ['City', 3] as const],
  ...[formation(13), formation(14), formation(15)],
  ...[formation(10), formation(10), formation(10)],
  ...[formation(16), formation(16), formation(16)],
  ...[formation(17), formation(17), formation(17)],
  ...[formation(11), formation(12), undefined],
];

/** The level from which on the player can train an area, as long as it is not reached. */
export function openingLevel(area: number): number | undefined {
  const opening = openings[area] ?? 0;
  return isFeatureOpen(opening)
    ? undefined
    : DataManager.getJsonItem('JsonOpenConditions', opening)?.open_point;
}

const [gear, artifact, mount] = [34, 97, 88];
/** The conditions of the areas that aren't open from the start. */
const openings: Partial<Record<number, number>> = {
  2: gear,
  5: 67,
  6: 40,
  7: 96,
  8: gear,
  9: gear,
  10: gear,
  11: artifact,
  12: artifact,
  13: artifact,
  14: mount,
  15: mount,
  16: mount,
  17: 85,
  18: 86,
};
