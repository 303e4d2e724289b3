import type { EquipValue } from '#data/messages/equip';
import type { HeroValue } from '#data/messages/hero';
import type { ArtifactValue, PetgodValue, StoneNewValue, TreasureValue } from '#data/messages/stone';
import { DataManager } from '#managers/DataManager';
import { spareArtifacts, spareEquips, spareMounts, spareStones, spareTreasures } from './spareGear';
import { isStepPossible, STEPS } from './steps';

const POSITIONS = 6;

/** What can be done for the hero in one position of the line-up. */
interface HeroRed {
  heroID: number;
  /** Whether anything can. */
  heroBool: boolean;
  type: boolean[];
}

function redOf(hero?: HeroValue): HeroRed {
  const type = Array.from({ length: STEPS }, (_, step) => hero !== undefined && isStepPossible(step, hero));
  return { heroID: hero?.pid ?? 0, heroBool: type.includes(true), type };
}

/** Knows for which heroes of the line-up the player could do something; screens ask for it to be worked out anew. */
export class FormationRedAlert {
  static readonly instance = new FormationRedAlert();

  /** By position. */
  formationHeroRed = Array.from({ length: POSITIONS }, () => redOf());
  /** The best pieces that nobody wears. Equipment stands in the order of its slots, the others under their slot. */
  EquipTopArr: (EquipValue | undefined)[] = Array.from({ length: POSITIONS });
  WeapontopArr: Record<number, TreasureValue> = {};
  StoneTopArr: Record<number, StoneNewValue> = {};
  ArtifactTop: Record<number, ArtifactValue> = {};
  PetgodTop: Record<number, PetgodValue> = {};

  /** By the step that needs them. */
  #findSpare: Partial<Record<number, () => void>> = {
    0: () => {
      const spare = spareEquips();
      this.EquipTopArr = this.EquipTopArr.map((_, index) => spare[index + 1]);
    },
    1: () => (this.WeapontopArr = spareTreasures()),
    2: () => (this.StoneTopArr = spareStones()),
    7: () => (this.ArtifactTop = spareArtifacts()),
    8: () => (this.PetgodTop = spareMounts()),
  };

  upHeroList(): void {
    for (const find of Object.values(this.#findSpare)) find?.();
    const heroes = DataManager.getUpHeros();
    this.formationHeroRed = this.formationHeroRed.map((_, position) => redOf(heroes[position]?.heroValue));
  }

  /** Works out one kind of step alone. */
  refreshHeroType(type: number): void {
    this.#findSpare[type]?.();
    DataManager.getUpHeros().forEach((hero, position) => {
      const red = this.formationHeroRed[position];
      if (!hero?.heroValue || !red) return;
      red.type[type] = isStepPossible(type, hero.heroValue);
      red.heroBool = red.type.includes(true);
    });
  }

  isHeroIdBool(pid: number, type: number): boolean {
    return this.#of(pid)?.type[type] ?? false;
  }
  getHeroPidTypeBool(pid: number, type: number): boolean {
    return this.isHeroIdBool(pid, type);
  }
  isHeroTypeBool(pid: number): boolean {
    return this.#of(pid)?.heroBool ?? false;
  }

  #of(pid: number): HeroRed | undefined {
    return this.formationHeroRed.find(({ heroID }) => heroID === pid);
  }
}
