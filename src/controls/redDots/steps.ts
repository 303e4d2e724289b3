/*
 * Answers whether the player can take a given step to raise a hero now. isStepPossible finds the
 * step by its index, asks whether its feature is open and only then runs its test. The tests take
 * the hero or the gear it wears, read costs and limits from the JSON tables and compare them with
 * what DataManager says the player has. Artifacts and mounts share pieceSteps, which differs for
 * them only in the tables and the training item. No result is kept here, so callers must ask again
 * after a change.
 */
import { favourLevels } from '#data/favour';
import type { EquipValue } from '#data/messages/equip';
import type { HeroValue } from '#data/messages/hero';
import { ResourceType } from '#data/ResourceType';
import { ItemNameHelper } from '#helpers/ItemNameHelper';
import { isFeatureOpen } from '#helpers/openConditions';
import { priceAt } from '#helpers/prices';
import { DataManager } from '#managers/DataManager';

interface Step {
  /** The condition that opens it. */
  opens: number;
  isPossible: (hero: HeroValue) => boolean;
}

/** The row with the price of a new character. */
const WASH = 7001;

/** What can raise a hero, in the order of the flags that screens ask for. */
const steps: readonly (Step | undefined)[] = [
  { opens: 34, isPossible: ({ pid }) => DataManager.getEquipListWithHeroPid(pid).some(canRaiseEquip) },
  { opens: 85, isPossible: ({ pid }) => DataManager.getWeaponListWithHeroPid(pid).some(canRaiseTreasure) },
  { opens: 86, isPossible: ({ pid }) => DataManager.getDharmListWithHeroPid(pid).some(canRaiseStone) },
  undefined,
  { opens: 67, isPossible: canBeReborn },
  { opens: 40, isPossible: canGainStar },
  { opens: 96, isPossible: canRelife },
  { opens: 97, isPossible: ({ pid }) => artifactSteps(pid).some(Boolean) },
  { opens: 88, isPossible: ({ pid }) => mountSteps(pid).some(Boolean) },
  { opens: 93, isPossible: canWinFavour },
  { opens: 94, isPossible: () => DataManager.getDirectByIdNum(ResourceType.HeroGrownItemId) > 0 },
  {
    opens: 95,
    isPossible: ({ cha }) => !cha && canPay(priceAt(WASH)),
  },
];

/**
 * The gap at index 3 counts as well, which makes 12 and keeps each flag at the index of its step.
 */
export const STEPS = steps.length;

/** Whether the player can take this step for a hero now. */
export function isStepPossible(step: number, hero: HeroValue): boolean {
  // The gap and an index outside the list both give undefined, which means not possible.
  const known = steps[step];
  return known !== undefined && isFeatureOpen(known.opens) && known.isPossible(hero);
}

/** Whether the player has what a text like "6,12071,3" names. Only items of the bag and resources can be counted. */
function canPay(cost: string): boolean {
  const owned = ItemNameHelper.GetNameNum(undefined, cost)[2];
  // For "6,12071,3" the player needs at least 3. A count that is missing or not a number is taken
  // as 0, while an unknown owned amount means the cost cannot be paid.
  return owned !== undefined && owned >= (Number.parseInt(cost.split(',')[2] ?? '') || 0);
}

/** These costs are made of two items. */
const canPayBoth = (costs = ''): boolean => costs.split('|').filter(canPay).length === 2;

/** How many steps of strengthening have to be paid at once to be worth a red dot. */
const STRENGTHENINGS = [0, 1, 2, 3, 4];

/**
 * One possible improvement is enough: five levels of strengthening, a refinement, a gem or an
 * enchantment.
 */
export function canRaiseEquip(equip: EquipValue): boolean {
  const quality = DataManager.getJsonItem('JsonItemArm', equip.equipId)?.quality;
  // The function is called apart from DataManager here, so it has to work without its `this`.
  const { getJsonItem } = DataManager;
  const refined = (level: number) => getJsonItem('JsonEquipRefine', `${quality}_${level}`);
  const enchanted = (level: number) => getJsonItem('JsonEquipEnchant', `${quality}_${level}`);
  // The next row only proves that there is a further level; the cost stands in the row of the
  // current one. At the last level this is undefined, and the step is ruled out.
  const enchantment = enchanted(equip.enchant + 1) && enchanted(equip.enchant);
  return (
    canStrengthen(equip, quality) ||
    (refined(equip.refineLevel + 1) !== undefined && canPayBoth(refined(equip.refineLevel)?.cost)) ||
    canRaiseGem(equip) ||
    (enchantment !== undefined && canPay(enchantment.cost))
  );
}

function canStrengthen({ level }: EquipValue, quality = 0): boolean {
  const { userValue, getJsonItem } = DataManager;
  // A piece may reach twice the player's level, and all five steps must fit: at player level 40 a
  // piece of level 75 passes, one of 76 does not.
  if (level + STRENGTHENINGS.length > 2 * userValue.level) return false;
  // A missing row costs Infinity, so fewer than five remaining rows can never be paid.
  const costs = STRENGTHENINGS.map(
    (more) => getJsonItem('JsonEquipStrength', `${quality}_${level + more}`)?.cost ?? Infinity,
  );
  return costs.reduce((sum, cost) => sum + cost, 0) <= userValue.silver;
}

/**
 * The order matches the four numbers in a piece's gemstone text, as the index of a column also
 * picks its gem.
 */
const gemCosts = ['atk_cost', 'hp_cost', 'def_cost', 'mdef_cost'] as const;

function canRaiseGem({ gemstone = '' }: EquipValue): boolean {
  // Empty text gives a single 0, and slots beyond the list fall back to 0 too.
  const gems = gemstone.split(',').map(Number);
  return gemCosts.some((column, slot) => {
    const gem = DataManager.getJsonItem('JsonEquipGemstone', gems[slot] ?? 0);
    // The next gem is the one with the following id. It must exist, but the cost is read from the
    // present gem.
    return gem && DataManager.getJsonItem('JsonEquipGemstone', gem.id + 1) && canPay(gem[column]);
  });
}

/**
 * Without a row for this quality and level the cost is undefined. canPayBoth then sees one empty
 * part instead of two, so the answer is false.
 */
export function canRaiseTreasure({ treasureId, level }: { treasureId: number; level: number }): boolean {
  const quality = DataManager.getJsonItem('JsonTreasure', treasureId)?.quality;
  return canPayBoth(DataManager.getJsonItem('JsonTreasureUpLevel', `${quality}_${level}`)?.cost);
}

export function canRaiseStone({ stoneId, level }: { stoneId: number; level: number }): boolean {
  const quality = DataManager.getJsonItem('JsonFushiNew', stoneId)?.quality;
  return canPayBoth(DataManager.getJsonItem('JsonFushiUpLevel', `${quality}_${level}`)?.cost);
}

const isOwnHero = ({ pid }: HeroValue): boolean => pid === DataManager.userValue.hpid;
const typeOf = ({ id }: HeroValue) => DataManager.getJsonItem('JsonHero', id)?.hero_type;

/** The column for a quality, as in "cons_5". */
const column = <Row extends object>(row: Row, name: string, quality: number) =>
  row[`${name}_${quality}` as keyof Row];

/**
 * Needs a row for the present rebirth level and one for the next, then pills, heroes to use up
 * and, for high qualities, an extra item.
 */
function canBeReborn(hero: HeroValue): boolean {
  const rowOf = (level: number) =>
    DataManager.getJsonItem('JsonHeroReliveNew', `${typeOf(hero)}_${hero.reliveLevel + level}`);
  const row = rowOf(0);
  if (!row || !rowOf(1)) return false;
  const own = isOwnHero(hero);
  // The own hero has a column of its own; another of quality 5 reads cons_5.
  const pills = own ? row.role_cons : Number(column(row, 'cons', hero.quality));
  // Below quality 7 this is false, and the check for the extra item is passed over.
  const extra = hero.quality >= 7 && row.cons_item_7;
  return (
    pills <= DataManager.getDirectByIdNum(ResourceType.HeroReliveItemId) &&
    (own || row.cons_hero_num <= DataManager.getEquHeroNum(hero.quality)) &&
    (!extra || canPay(extra))
  );
}

/**
 * The own hero pays with items alone. Others need the items for their quality and, besides, either
 * enough copies of the same hero or the card that stands in for them.
 */
function canGainStar(hero: HeroValue): boolean {
  const { quality, qualifications, id, pid } = hero;
  const row = DataManager.getJsonItem('JsonHeroUpstarNew', qualifications);
  if (!row || !DataManager.getJsonItem('JsonHeroUpstarNew', qualifications + 1)) return false;
  // This has to come before the columns by quality, which apply to the other heroes only.
  if (isOwnHero(hero)) return canPay(row.role_cons);
  const card = column(row, 'card_cost', quality);
  return (
    canPay(String(column(row, 'cons', quality))) &&
    (DataManager.getHeroCopies(id, [pid]).length >= row.cons_hero_num || canPay(String(card)))
  );
}

function canWinFavour({ pid }: HeroValue): boolean {
  // A hero that is not found counts as level 0.
  const { intimacyLevel = 0 } = DataManager.getHeroByPid(pid) ?? {};
  // One food item of whatever kind is enough, as long as a further favour level remains.
  return intimacyLevel < favourLevels.length && DataManager.FoodItems.length > 0;
}

function canRelife(hero: HeroValue): boolean {
  const rowOf = (step: number) =>
    DataManager.getJsonItem('JsonHeroRelife', `${typeOf(hero)}_${hero.strength + step}`);
  const row = rowOf(0);
  // Besides a next step, the hero needs the rebirth level that the present row demands.
  if (!row || !rowOf(1) || row.need_relive_level > hero.reliveLevel) return false;
  // When the first cost is empty, the second column applies.
  return canPay(row.relife_cons || row.relife_up_cons);
}

/** What artifacts and mounts have in common. */
interface Piece {
  level: number;
  refineLevel: number;
  star: number;
  trans: number;
}
/**
 * Names the tables of one kind of piece, so that the same checks serve artifacts and mounts.
 */
interface Growth {
  strength: 'JsonArtifactStrength' | 'JsonPetgodStrength';
  refine: 'JsonArtifactRefine' | 'JsonPetgodRefine';
  star: 'JsonArtifactStar' | 'JsonPetgodStar';
  /** The item that trains it. */
  training: number;
}

/** Which steps can be taken: level, refinement, star and cultivation. */
function pieceSteps(piece: Piece, quality: number, spare: number, tables: Growth): boolean[] {
  const { getJsonItem } = DataManager;
  const strength = getJsonItem(tables.strength, piece.level);
  const refined = getJsonItem(tables.refine, piece.refineLevel);
  const star = getJsonItem(tables.star, piece.star);
  // A missing row stays undefined instead of becoming text, and canPayBoth turns that into false.
  const costOf = (row: object | undefined) => row && String(column(row, 'cons', quality));
  // The order is fixed, since callers read the flags by position. As with equipment, the next row
  // proves that a level remains and the current row gives the cost. Stars use up spare pieces
  // instead, and cultivation stops at the limit of the current level: with trans_num 10, a piece
  // at 9 can go on and one at 10 cannot.
  return [
    getJsonItem(tables.strength, piece.level + 1) !== undefined && canPayBoth(costOf(strength)),
    getJsonItem(tables.refine, piece.refineLevel + 1) !== undefined && canPayBoth(costOf(refined)),
    getJsonItem(tables.star, piece.star + 1) !== undefined && star !== undefined && star.cons_num <= spare,
    strength !== undefined &&
      piece.trans < strength.trans_num &&
      DataManager.getDirectByIdNum(tables.training) > 0,
  ];
}

/** What can be done for the artifact that a hero wears, in the order of `pieceSteps`; nothing without one. */
export function artifactSteps(heroPid: number): boolean[] {
  const piece = DataManager.getArtifactHeroByPid(heroPid);
  const quality = piece && DataManager.getJsonItem('JsonArtifact', piece.artifactId)?.quality;
  // No artifact, no table row and quality 0 all end here. The list is then empty, so the step
  // shows no red dot.
  if (!quality) return [];
  return pieceSteps(piece, quality, DataManager.getArtifactQualityId(quality, piece.artifactId), {
    strength: 'JsonArtifactStrength',
    refine: 'JsonArtifactRefine',
    star: 'JsonArtifactStar',
    training: 19017,
  });
}

/** The same for its mount. */
export function mountSteps(heroPid: number): boolean[] {
  const piece = DataManager.getPetgodHeroByPid(heroPid);
  const quality = piece && DataManager.getJsonItem('JsonPetgod', piece.petgodId)?.quality;
  // As for artifacts, an empty list means that nothing can be done.
  if (!quality) return [];
  return pieceSteps(piece, quality, DataManager.getPetgodQualityId(quality, piece.petgodId), {
    strength: 'JsonPetgodStrength',
    refine: 'JsonPetgodRefine',
    star: 'JsonPetgodStar',
    training: 19040,
  });
}
