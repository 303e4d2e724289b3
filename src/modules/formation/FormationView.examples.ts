import { heroes } from '#content/heroes';
import heroRows from '#content/tables/JsonHero';
import { HeroState } from '#data/HeroState';
import { DirectValue } from '#data/messages/direct';
import { EquipValue } from '#data/messages/equip';
import { HeroInfo, HeroTeamInfo, HeroValue } from '#data/messages/hero';
import { StoneNewValue, TreasureValue } from '#data/messages/stone';
import { HeroTeamData, HeroTeamSelectData } from '#data/teams';
import { loader } from '#engine/Loader';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { FormationModel } from './FormationModel';
import { FormationView } from './FormationView';

const LEADER = 101;

const hero = (pid: number, changes: Partial<HeroValue> = {}): HeroInfo => {
  const { id, name } = heroes.filter(({ quality }) => quality >= 5)[(pid - LEADER) * 5]!;
  const heroValue = new HeroValue({
    ...{ pid, id, quality: heroRows[id]!.hero_quality, heroName: name, level: 50, reliveLevel: 5 },
    ...{ hp: 140_247, pattack: 6280, mattack: 1250, pdef: 3120, mdef: 2980, speed: 96, qualifications: 6 },
    ...changes,
  });
  return new HeroInfo({ state: HeroState.Up, upRate: 65, heroValue });
};

/** Slot after slot, as many as there are ids. */
const equips = (ids: readonly number[]) =>
  ids.map(
    (equipId, index) => new EquipValue({ pid: 500 + index, equipId, heroPid: LEADER, gemstone: '0,0,0,0' }),
  );
const treasures = (ids: readonly number[]) =>
  ids.map(
    (treasureId, index) =>
      new TreasureValue({ pid: 600 + index, treasureId, heroPid: LEADER, pos: index + 1 }),
  );
const stones = (ids: readonly number[]) =>
  ids.map(
    (stoneId, index) => new StoneNewValue({ pid: 700 + index, stoneId, heroPid: LEADER, pos: index + 1 }),
  );

/** The window over a team and what its first hero wears; `gear` is the kind that is looked at. */
async function show(
  team: HeroInfo[],
  level: number,
  worn: Partial<Record<'Equips' | 'Weapons' | 'Dharms', object[]>> = {},
  gear = 0,
): Promise<void> {
  await loader.load(GameConfig.getUIJsonPath('Formation', 'FormationModule'));
  const up = Array.from({ length: 6 }, (_, place) => team[place]?.heroValue?.pid ?? 0).join();
  const teamInfo = new HeroTeamInfo({ pid: 1, team: 1, upHerosPid: up, teamPosHerosPid: up });
  const seals = [new DirectValue({ pid: 1, itemId: 12_078, num: 500 })];
  const { userValue } = DataManager;
  Object.assign(userValue, {
    level,
    hpid: LEADER,
    hero_soul: 5_000_000,
    silver: 90_000,
    start_day: 30,
    fashionId: 11_110,
  });
  Object.assign(DataManager, {
    ...{ Heros: team, heroTeamData: new HeroTeamData(), Directs: seals, Equips: [], Weapons: [], Dharms: [] },
    ...{ HeroTeams: [Object.assign(new HeroTeamSelectData(), { teamInfo })], ...worn },
  });
  DataManager.initUpHeros();
  const view = FormationView.create<FormationView>();
  view.settle(new FormationModel());
  GlobalModel.instance.gotoModuleType = 10 + gear;
  ModuleManager.openByView(view, undefined, false, false, false);
  view.invalidNow();
  view.openPopup();
}

const famous = [
  hero(LEADER, { heroName: '常胜将军', level: 70 }),
  ...[1, 2, 3, 4, 5].map((place) =>
    hero(LEADER + place, { qualifications: 14 - place * 2, reliveLevel: 30, strength: 6 - place }),
  ),
];

export default {
  Formation: () =>
    show(famous, 70, {
      Equips: equips([30106, 30205, 30304, 30403]),
    }),
  'Formation, treasures': () => show(famous, 70, { Weapons: treasures([40101, 40106, 40203]) }, 1),
  'Formation, stones': () => show(famous, 70, { Dharms: stones([50101, 50205, 50307]) }, 2),
  'Formation, new player': () =>
    show([hero(LEADER, { heroName: '天下第一猛将', level: 1, reliveLevel: 0, hp: 820 })], 1),
};
