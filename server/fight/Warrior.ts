import { roles } from '#content/heroes';
import { type Ability, abilities } from '#content/skills';
import heroRows from '#content/tables/JsonHero';
import type { Contender, LineUp } from './lineUps';

export const FULL_RAGE = 4;

const SHIELD = roles.indexOf('盾') + 1;

/** The rows of JsonSkillBuff that the local server knows. */
export const Buff = { attack: 1, defence: 2, burn: 3, poison: 4, stun: 5, confusion: 6, taunt: 7 } as const;

interface ActiveBuff {
  id: number;
  /** How many more turns of its hero it lasts. */
  rounds: number;
  /** Life that it costs in each turn. */
  harm: number;
}

/** Life with which a hero enters the fight. */
export const lifeOf = ({ hp, stats }: Contender): number => hp ?? stats.hp;

/** One hero in the middle of a fight. */
export class Warrior {
  readonly side: 1 | 2;
  readonly serverId: number;
  readonly characterId: number;
  readonly contender: Contender;
  readonly normal: Ability;
  readonly special: Ability | undefined;
  hp: number;
  rage = 2;
  buffs: ActiveBuff[] = [];

  constructor(contender: Contender, side: 1 | 2, { serverId = 1, characterId }: LineUp) {
    const row = heroRows[contender.id];
    this.side = side;
    this.serverId = serverId;
    this.characterId = characterId;
    this.contender = contender;
    this.normal = abilities[Number(row?.normalskill_id)] ?? abilities[1001]!;
    this.special = abilities[Number(row?.rageskill_id)];
    this.hp = lifeOf(contender);
  }

  get isAlive(): boolean {
    return this.hp > 0;
  }
  /** Shields block, and strike back when they are hit. */
  get isShield(): boolean {
    return heroRows[this.contender.id]?.hero_position === SHIELD;
  }
  get isInFront(): boolean {
    return this.contender.place <= 3;
  }

  has(buff: number): boolean {
    return this.buffs.some(({ id }) => id === buff);
  }

  attack(kind: Ability['kind']): number {
    const { pattack, mattack } = this.contender.stats;
    const attack = kind === 'physical' ? pattack : kind === 'magic' ? mattack : Math.max(pattack, mattack);
    return attack * (this.has(Buff.attack) ? 1.3 : 1);
  }
  defence(kind: Ability['kind']): number {
    const { pdef, mdef } = this.contender.stats;
    return (kind === 'physical' ? pdef : mdef) * (this.has(Buff.defence) ? 1.5 : 1);
  }

  /** One of its skills by the row in JsonSkill, if it can pay for it. */
  abilityOf(skill: number): Ability | undefined {
    const known = [this.normal, this.special].find((ability) => ability && ability === abilities[skill]);
    return known && known.rage <= this.rage ? known : undefined;
  }
}
