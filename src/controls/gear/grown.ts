import type { TextKey } from '#data/content';
import type { ArtifactValue, PetgodValue } from '#data/messages/stone';
import { ResourceType } from '#data/ResourceType';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';

export type GrownPiece = ArtifactValue | PetgodValue;

/** What artifacts and mounts have in common: their tables, in the same order for both. */
export interface GrownKind {
  bid: number;
  table: 'JsonArtifact' | 'JsonPetgod';
  levels: 'JsonArtifactStrength' | 'JsonPetgodStrength';
  refinements: 'JsonArtifactRefine' | 'JsonPetgodRefine';
  stars: 'JsonArtifactStar' | 'JsonPetgodStar';
  /** What its refinement is called. */
  refining: TextKey;
  withPid: (pid: number) => GrownPiece | undefined;
  idOf: (piece: GrownPiece) => number;
}

export const artifacts: GrownKind = {
  bid: ResourceType.ArtifactBid,
  table: 'JsonArtifact',
  levels: 'JsonArtifactStrength',
  refinements: 'JsonArtifactRefine',
  stars: 'JsonArtifactStar',
  refining: 'formation_newswjl',
  withPid: DataManager.getArtifactByPid,
  idOf: (piece) => (piece as ArtifactValue).artifactId,
};

export const mounts: GrownKind = {
  bid: ResourceType.PetgodBid,
  table: 'JsonPetgod',
  levels: 'JsonPetgodStrength',
  refinements: 'JsonPetgodRefine',
  stars: 'JsonPetgodStar',
  refining: 'formation_newjuexan',
  withPid: DataManager.getPetgodByPid,
  idOf: (piece) => (piece as PetgodValue).petgodId,
};

export const HIGHEST_QUALITY = 7;

/** A column whose name ends in a quality or a type. */
export const cell = (row: object | undefined, column: string): string =>
  (row as Readonly<Record<string, string | undefined>> | undefined)?.[column] ?? '';

/** What the piece gains for good at some level. */
export interface Milestone {
  /** Counts talents from 1; characteristics go by their level. */
  number: number;
  level: number;
  gain: string;
}

const TALENT = 5;
const CHARACTERISTIC = 10;

/** Characteristics come with every tenth level, talents halfway between them. */
export function milestonesOf({ levels }: GrownKind, quality: number) {
  const column = Math.min(quality, HIGHEST_QUALITY);
  const talents: Milestone[] = [];
  const characteristics: Milestone[] = [];
  for (const row of Object.values(DataManager.getJson(levels))) {
    const { id: level } = row;
    const [special, talent] = [cell(row, `attr_spe_${column}`), cell(row, `attr_awake_${column}`)];
    if (level % CHARACTERISTIC === 0) {
      if (special) characteristics.push({ number: level, level, gain: special });
    } else if (level % TALENT === 0 && talent) {
      talents.push({ number: talents.length + 1, level, gain: talent });
    }
  }
  return { talents, characteristics };
}

/** Only so many heroes can have a bond with each other. */
const MOST_IN_BOND = 3;

const ownLineUp = (): number[] =>
  (DataManager.upHeros ?? []).flatMap(({ heroInfo }) => heroInfo?.heroValue?.id ?? []);

/** The heroes who gain more from a piece while all of them stand in the line-up; none for most pieces. */
export function bondOf({ table }: GrownKind, id: number, lineUp: readonly number[] = ownLineUp()) {
  const { union = '', union_attr = '' } = DataManager.getJsonItem(table, id) ?? {};
  if (!union || !union_attr) return undefined;
  const ids = union.split(',').map(Number);
  const figures = lineUp.map(DataManager.getHeroFigure);
  const partners = ids.slice(0, MOST_IN_BOND).map((hero) => {
    const name = DataManager.getJsonItem('JsonHero', hero)?.name;
    return {
      name: name ? StringHelper.unicodeDecode(name) : '',
      isHere: figures.includes(DataManager.getHeroFigure(hero)),
    };
  });
  const isActive = partners.filter(({ isHere }) => isHere).length === ids.length;
  return { partners, isActive, gain: union_attr };
}
