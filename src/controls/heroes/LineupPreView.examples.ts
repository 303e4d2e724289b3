/*
 * Examples that open the line-up dialog with made-up players: one for each of its pages, and some
 * with a single bare hero or nobody at all. For most of them show opens the dialog, stores a
 * made-up answer in DataManager.Leaderboard and dispatches the event the dialog waits for, so the
 * drawing runs as it would after a real answer. One example passes a real character number instead
 * and leaves the answer to the server.
 */
import { RoleValue } from '#data/messages/common';
import { EquipValue } from '#data/messages/equip';
import { HeroValue } from '#data/messages/hero';
import { CheckPlayerInfoResponse, HeroCheckInfo } from '#data/messages/leaderboard';
import { ArtifactValue, PetgodValue, StoneNewValue, TreasureValue } from '#data/messages/stone';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { LineupPreView } from './LineupPreView';

/**
 * Spread first into each record below, so fields named after it win: a piece of equipment ends
 * with level 140, not 59.
 */
const stats = { level: 59, attack: 3280, hp: 128_000, pdef: 2450, mdef: 2450, refineLevel: 29, star: 5 };

const inFullGear = (heroValue: HeroValue): HeroCheckInfo =>
  new HeroCheckInfo({
    heroValue,
    equipValue: [30107, 30207, 30307, 30407].map(
      (equipId) => new EquipValue({ ...stats, equipId, level: 140, gemstone: '9,9,10,10', enchant: 20 }),
    ),
    treasureValue: [40107, 40207, 40307, 40407].map(
      (treasureId, index) => new TreasureValue({ ...stats, treasureId, pos: index + 1 }),
    ),
    stonenewValue: [1, 2, 3, 4, 5, 6].map(
      (pos) => new StoneNewValue({ ...stats, stoneId: 50_007 + pos * 100, pos }),
    ),
    artifactValue: [new ArtifactValue({ ...stats, artifactId: 60_006 })],
    petgodValue: [new PetgodValue({ ...stats, petgodId: 70_007 })],
  });

function show(page: number, heros: HeroCheckInfo[], role: Partial<RoleValue> = {}): void {
  // Nobody's number, so that no answer comes from the server.
  LineupPreView.Show(0, role.nickname);
  // The id 0 has to equal the number given to Show, or the dialog ignores the card. Floor and
  // arena are left out for a player without a nickname, which brings up the texts for missing
  // values.
  DataManager.Leaderboard = new CheckPlayerInfoResponse({
    ...(role.nickname ? { floor: 1250, arena: 1 } : {}),
    role: new RoleValue({ id: 0, ...role }),
    heros,
  });
  // Comes after the record is stored, because the dialog reads it from DataManager and not from
  // the event.
  GlobalModel.instance.dispatchEvent('LeaderboardGet');
  // Comes last, so that the page is built when the dialog already knows which hero it shows.
  LineupPreView.current()!.TypeList.select(page);
}

/**
 * Quality runs 7, 6, 5, 7, 6, 5. Strength is 5 except for the fourth and fifth hero, so the cells
 * show names both with and without the prefix for gods.
 */
const heroes = [10253, 10226, 10229, 10271, 10247, 10401].map(
  (id, index) =>
    new HeroValue({
      id,
      quality: 7 - (index % 3),
      level: 200 - index,
      reliveLevel: 30,
      qualifications: 12 - index,
      heroName: id === 10401 ? '天下第一猛将' : '',
      strength: index < 3 || index > 4 ? 5 : 0,
      hp: 12_800_000,
      pattack: 845_000,
      pdef: 98_000,
      mdef: 87_000,
      hitRate: 10_000,
      dodgeRate: 1299,
      critRate: 2500,
    }),
);
const player = { nickname: '天下第一猛将', familyName: '桃园结义兄弟会', familyPlace: 2, curTitle: 7 };
const full = (page: number) => () => show(page, heroes.map(inFullGear), player);

export default {
  LineupPreView: full(0),
  'LineupPreView, from the server': () => void LineupPreView.Show(900_001, '赵子龙'),
  'LineupPreView, treasures': full(1),
  'LineupPreView, stones': full(2),
  'LineupPreView, artifact': full(3),
  'LineupPreView, mount': full(4),
  'LineupPreView, bare': () => show(0, [new HeroCheckInfo({ heroValue: heroes[0] })]),
  'LineupPreView, bare artifact': () => show(3, [new HeroCheckInfo({ heroValue: heroes[0] })]),
  'LineupPreView, nobody': () => show(0, []),
};
