import { BattleHeroAttributeValue, type BattleHeroValue } from '#data/messages/modules/battle';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';

/** Server, character, hero and place: what tells one hero of a battle from all others. */
type Named = [serverId: number, characterId: number, heroId: number, place: number];

export const tidOf = (...names: Named): string => names.join('-');

/** Players name some of their heroes themselves. */
export const nameOf = ({ heroId, heroName }: BattleHeroValue): string =>
  heroName || StringHelper.unicodeDecode(DataManager.getJsonItem('JsonHero', heroId)?.name);

/** One hero of a battle. */
export class Fighter {
  readonly tid: string;
  /** 1 for the player's side, 2 for the other. */
  readonly side: number;
  readonly hero: BattleHeroValue;

  constructor(hero: BattleHeroValue, side: number) {
    this.tid = tidOf(hero.serverId, hero.characterId, hero.heroId, hero.upPos);
    this.side = side;
    this.hero = hero;
    hero.attr ??= new BattleHeroAttributeValue();
  }

  /** What it has at this moment. */
  get attr(): BattleHeroAttributeValue {
    return this.hero.attr!;
  }

  get isAlive(): boolean {
    return this.attr.status === 1;
  }
}
