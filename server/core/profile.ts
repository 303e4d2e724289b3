import { HIGHEST_LEVEL } from '#content/tables/JsonHerosLevelup';
import { global } from '#data/addresses/global';
import { PlayerValue } from '#data/messages/modules/login';
import { PushResourceValue } from '#data/messages/push';
import { UserValue } from '#data/UserValue';
import { type Player, record } from './state';

/** The player's own record, as the client keeps it. The account's keys are no part of it. */
export type Profile = Omit<UserValue, 'setValue' | 'getRes' | 'privateKey' | 'refreshKey'>;

/** The resources that a player can gain and spend, by the field that counts them. */
export const resources = {
  99901: 'silver',
  99902: 'gold',
  99903: 'hero_soul',
  99906: 'catch_soul',
  99907: 'prestige',
  99908: 'donate_num',
  99911: 'exp',
  99921: 'medal',
  99925: 'duel_soul',
  99928: 'business_currency',
  99930: 'medal',
  99935: 'morale',
  99937: 'soldier_num',
  99940: 'endu_max',
} as const satisfies Record<number, keyof Profile>;

const RED_DOTS = 128;

/** A character as it is created. */
export const profileOf = record('profile', ({ id }: Player): Profile =>
  Object.assign(new UserValue(), {
    id,
    nickname: `少侠${id}`,
    level: 1,
    max_exp: neededExp(1),
    fashionId: 11110,
    silver: 1000,
    orders: 100,
    orders_max: 100,
    morale: '0',
    soldier_num: '0',
    battleNum: 0,
    start_day: 1,
    ext_icon: Array<number>(RED_DOTS).fill(0),
    // The first rename and the first call for a guild's members are free, the first ten special draws cost half, and a friend
    // who recommended the game can be named.
    ext_First: [0, 0, 0, 1, 0, 1, 1, 1],
  }),
);

export function neededExp(level: number): number {
  return level < HIGHEST_LEVEL ? 50 * level * (level + 1) : 0;
}

type Plain = {
  [Field in keyof Profile]: Profile[Field] extends number | string ? Field : never;
}[keyof Profile];

const told = (player: Player, fields: Plain[]) => ({
  pushResourceList: fields.map(
    (type) => new PushResourceValue({ type, value: String(profileOf(player)[type]) }),
  ),
});

/** Tells the player what these fields hold now. */
export const pushValues = (player: Player, ...fields: Plain[]): void =>
  player.push(global.pushResource, told(player, fields));

/** As `pushValues`, for what the client itself changes on the reply. */
export const pushValuesAfterReply = (player: Player, ...fields: Plain[]): void =>
  player.pushAfterReply(global.pushResource, told(player, fields));

/** The record that enters the game with the player. */
export function playerValueOf(player: Player): PlayerValue {
  const profile = profileOf(player);
  const members = Object.entries(profile).map(([field, value]) => [
    field.replace(/_(.)/g, (_, letter: string) => letter.toUpperCase()),
    value,
  ]);
  return new PlayerValue({
    ...Object.fromEntries(members),
    vipLv: profile.vip,
    silver: String(profile.silver),
    huid: String(profile.start_day),
  });
}
