/*
 * Lets one tab serve both artifacts and mounts: whatever differs between the two is a field of a
 * record, so the tab needs no branches of its own. Each record spreads the general description of
 * its kind and adds how to find the worn piece, which requests train it and which texts name it.
 * Lookups read `DataManager`, training goes through `GlobalModel`, and putting on or taking off
 * goes through the model of the formation.
 */
import type { TextKey } from '#data/content';
import { artifacts, mounts, type GrownKind, type GrownPiece } from '#controls/gear/grown';
import { GearKind } from '#controls/gear/kinds';
import { WeaponSelectPopup as picker } from '#controls/gear/WeaponSelectPopup';
import { artifactSteps, mountSteps } from '#controls/redDots/steps';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';

/** What tells the tab of artifacts from that of mounts. */
export interface TrainedKind extends GrownKind {
  wornBy: (heroPid: number) => GrownPiece | undefined;
  /** What can be done now: level, refinement, star, cultivation. */
  steps: (heroPid: number) => boolean[];
  /** Flag of the red dots that looks at this kind. */
  red: number;
  /** Column in which levels and stars tell what this piece has gained. */
  gains: (piece: GrownPiece, quality: number) => string;
  /** What a cultivation takes. */
  item: number;
  /**
   * Filters for the choice of a piece: to wear one, to use up as material, or to find others of
   * the same sort for a star.
   */
  picker: { kind: number; unworn: number; untrained: number; same: number };
  /** 1 puts a piece on, 2 takes it off. */
  dress: (heroPid: number, pid: number, way: number) => void;
  levelUp: (pid: number) => void;
  refine: (pid: number) => void;
  /**
   * Takes the pids of the pieces that are given up for the star.
   */
  addStar: (pid: number, materials: number[]) => void;
  cultivate: (pid: number) => void;
  texts: Record<
    | 'none'
    | 'choose'
    | 'details'
    | 'stats'
    | 'talent'
    | 'character'
    | 'bond'
    | 'refiningNote'
    | 'refinedSuccess',
    TextKey
  >;
}

/**
 * Looked up at each use, not once at loading. While there is no such model, the `?.` in `dress`
 * turns the call into nothing.
 */
const formation = () => ModuleManager.getModelByName('Formation');
const game = GlobalModel.instance;

export const artifactTraining: TrainedKind = {
  ...artifacts,
  wornBy: (heroPid) => DataManager.getArtifactHeroByPid(heroPid),
  steps: artifactSteps,
  red: 7,
  // Quality alone picks the column here: quality 5 reads `attr_5`, whatever the piece.
  gains: (_piece, quality) => `attr_${quality}`,
  item: 19017,
  picker: {
    kind: GearKind.artifact,
    unworn: picker.FILTER_UP_FETISH,
    untrained: picker.FILTER_UP_FETISH_BRING,
    same: picker.FILTER_UP_FETISH_SAME,
  },
  dress: (heroPid, pid, way) => formation()?.doHeroArtifact(heroPid, pid, way),
  // Levels and refinements go up by one for each call; the 1 is the number of steps, and the model
  // takes larger ones too.
  levelUp: (pid) => game.doArtifactLevelup(pid, 1),
  refine: (pid) => game.doArtifactRefine(pid, 1),
  addStar: (pid, materials) => game.doArtifactStar(pid, materials),
  cultivate: (pid) => game.doArtifactTran(pid),
  texts: {
    none: 'formation_newswdqyxwcd',
    choose: 'formation_newswxz',
    details: 'formation_newswxq',
    stats: 'formation_newswsx',
    talent: 'formation_newswtf',
    character: 'formation_newswtx',
    bond: 'formation_newswjb',
    refiningNote: 'formation_newbfbjdswyx',
    refinedSuccess: 'formation_newjlcg',
  },
};

export const mountTraining: TrainedKind = {
  ...mounts,
  wornBy: (heroPid) => DataManager.getPetgodHeroByPid(heroPid),
  steps: mountSteps,
  red: 8,
  // Unlike with artifacts, the type in the mount's own row decides and quality is ignored: type 2
  // reads `attr_type_2`.
  gains: (piece) => `attr_type_${DataManager.getJsonItem('JsonPetgod', mounts.idOf(piece))?.type}`,
  item: 19040,
  picker: {
    kind: GearKind.mount,
    unworn: picker.FILTER_UP_PETGOD,
    untrained: picker.FILTER_UP_PETGOD_BRING,
    same: picker.FILTER_UP_PETGOD_SAME,
  },
  dress: (heroPid, pid, way) => formation()?.doHeroPetgod(heroPid, pid, way),
  levelUp: (pid) => game.doPetgodLevelup(pid, 1),
  refine: (pid) => game.doPetgodRefine(pid, 1),
  addStar: (pid, materials) => game.doPetgodStar(pid, materials),
  cultivate: (pid) => game.doPetgodTran(pid),
  texts: {
    none: 'formation_newzqwdzq',
    choose: '坐骑选择',
    details: 'formation_newzqzqxq',
    stats: 'formation_newzqzqsx',
    talent: 'formation_newzqzqtf',
    character: 'formation_newzqzqtx',
    bond: 'formation_newzqzqjb',
    refiningNote: 'formation_newzqzqx',
    refinedSuccess: 'formation_newjxcg',
  },
};
