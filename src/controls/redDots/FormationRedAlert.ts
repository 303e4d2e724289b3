import type { EquipValue } from '#data/messages/equip';
import type { HeroInfo } from '#data/messages/hero';
import type { ArtifactValue, PetgodValue, StoneNewValue, TreasureValue } from '#data/messages/stone';
import { isFeatureOpen } from '#helpers/openConditions';
import { DataManager } from '#managers/DataManager';
import { spareArtifacts, spareEquips, spareMounts, spareStones, spareTreasures } from './spareGear';
import { isStepPossible, STEPS } from './steps';

const POSITIONS = 6;

/** What can be done for the hero in one position of the line-up. */
class HeroRed {
  heroID = 0;
  /** Whether anything can. */
  heroBool = false;
  type: boolean[] = Array.from({ length: STEPS }, () => false);
}

/** Knows for which heroes of the line-up the player could do something; screens ask for it to be worked out anew. */
export class FormationRedAlert {
  static readonly instance = new FormationRedAlert();

  /** By position. */
  formationHeroRed = Array.from({ length: POSITIONS }, () => new HeroRed());
  /** The best pieces that nobody wears. Equipment stands in the order of its slots, the others under their slot. */
  EquipTopArr: (EquipValue | undefined)[] = Array.from({ length: POSITIONS });
  WeapontopArr: Record<number, TreasureValue> = {};
  StoneTopArr: Record<number, StoneNewValue> = {};
  ArtifactTop: Record<number, ArtifactValue> = {};
  PetgodTop: Record<number, PetgodValue> = {};

  /** What finds the spare pieces for a step. */
  #gear = new Map([
    [0, this.equipTopData],
    [1, this.newWeaponTopData],
    [2, this.newStoneTopData],
    [7, this.ArtifactTopData],
    [8, this.PetgodTopData],
  ]);

  upHeroList(): void {
    for (const refresh of this.#gear.values()) refresh.call(this);
    const heroes = DataManager.getUpHeros();
    this.formationHeroRed.forEach((_, position) => this.swithHero(position, heroes[position]));
  }

  /** Works out one kind of step alone. */
  refreshHeroType(type: number): void {
    this.#gear.get(type)?.call(this);
    DataManager.getUpHeros().forEach((hero, position) => {
      const red = this.formationHeroRed[position];
      if (!hero || !red) return;
      red.type[type] = this.HeroTypeBa(type, hero);
      red.heroBool = red.type.includes(true);
    });
  }

  /** Works out one position, and tells whether anything can be done there. An empty one is forgotten. */
  swithHero(position: number, hero?: HeroInfo): boolean {
    const red = new HeroRed();
    if (hero) {
      red.heroID = hero.heroValue?.pid ?? 0;
      red.type = red.type.map((_, type) => this.HeroTypeBa(type, hero));
      red.heroBool = red.type.includes(true);
    }
    this.formationHeroRed[position] = red;
    return red.heroBool;
  }

  HeroTypeBa(type: number, { heroValue }: HeroInfo): boolean {
    return heroValue !== undefined && isStepPossible(type, heroValue);
  }

  isHeroIdBool(pid: number, type: number): boolean {
    return this.#of(pid)?.type[type] ?? false;
  }
  isHeroTypeBool(pid: number): boolean {
    return this.#of(pid)?.heroBool ?? false;
  }
  openLevel(id: number): boolean {
    return isFeatureOpen(id);
  }

  equipTopData(): void {
    const spare = spareEquips();
    this.EquipTopArr = Array.from({ length: POSITIONS }, (_, index) => spare[index + 1]);
  }
  newWeaponTopData(): void {
    this.WeapontopArr = spareTreasures();
  }
  newStoneTopData(): void {
    this.StoneTopArr = spareStones();
  }
  ArtifactTopData(): void {
    this.ArtifactTop = spareArtifacts();
  }
  PetgodTopData(): void {
    this.PetgodTop = spareMounts();
  }

  #of(pid: number): HeroRed | undefined {
    return this.formationHeroRed.find(({ heroID }) => heroID === pid);
  }
}
