import type {
  HeroEvolveResponse,
  HeroInfo,
  HeroLevelUpResponse,
  HeroReliveNextResponse,
  HeroUpStarResponse,
} from '#data/messages/hero';
import type { GearStep } from '#managers/global/events';

/** What a hero would be after the next step. */
export type NextStep = HeroEvolveResponse | HeroLevelUpResponse | HeroReliveNextResponse | HeroUpStarResponse;

/** Pages about one hero, as links name them. */
export const page = {
  equipment: 0,
  level: 1,
  advance: 2,
  favour: 3,
  character: 5,
  form: 6,
  growth: 8,
} as const;

/** What the training popups can show, as their openers name it. */
export const kind = {
  level: 0,
  advance: 1,
  wideStar: 2,
  favour: 3,
  growth: 4,
  character: 5,
  rebirth: 6,
  star: 7,
  artifact: 8,
  mount: 9,
} as const;

/** The ways in which heroes become stronger. */
export type Training = 'level' | 'advance' | 'star' | 'rebirth' | 'form' | 'growth' | 'favour';

/** A tab of a training popup. Each hears only of what it has a method for. */
export interface TrainingTab {
  /** Steps of other kinds are not for this tab to celebrate or to announce. */
  readonly trains?: Training;
  /** The hero that it trains. */
  readonly Data?: HeroInfo | undefined;
  /** Draws all anew. */
  commitData(): void;
  /** The hero has taken a step here: draws all anew and celebrates it. */
  invalidNow(): void;
  setNextData?(next: NextStep): void;
  /** A new character was rolled, or its answer given. */
  initData?(): void;
  /** An artifact or a mount was put on (1) or taken off. */
  addartifact?(type: number): void;
  addPetgod?(type: number): void;
  /** An artifact or a mount was trained. */
  upDataFact?(step: GearStep, pid: number): void;
}

/** A popup in which heroes are trained. While it is open it stands in a field of the formation's view. */
export interface TrainingPopup {
  readonly showView: TrainingTab | undefined;
  /** Heads and tabs may have other names and red dots. */
  recheHeadData(): void;
  gotoType(tab: number): void;
  hide(): void;
}
