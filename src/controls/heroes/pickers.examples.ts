/*
 * Opens the hero popups as samples, each with many heroes and most also with none. `ownSome`
 * replaces the player's heroes and team in `DataManager`, which the popups read, so it has to run
 * before `Show`.
 */
import { HeroState } from '#data/HeroState';
import { HeroInfo, HeroTeamInfo, HeroValue } from '#data/messages/hero';
import { HeroTeamData, HeroTeamSelectData } from '#data/teams';
import { DataManager } from '#managers/DataManager';
import { FormationHeroSelectPopup } from './FormationHeroSelectPopup';
import { HeroFightOnceSelectPopup } from './HeroFightOnceSelectPopup';
import { HeroSelectPopup } from './HeroSelectPopup';
import { MultipleHeroPopup } from './MultipleHeroPopup';

/** Heroes of all qualities, some grown to the utmost, under the longest names. */
export function ownSome(count: number): void {
  // Steps of 37 through the table make neighbours differ, and the remainder wraps round when more
  // heroes are asked for than there are rows.
  const rows = Object.values(DataManager.getJson('JsonHero'));
  DataManager.Heros = Array.from({ length: count }, (_, index) => {
    const { id, hero_quality } = rows[(index * 37) % rows.length]!;
    // Every ninth hero is a grown one, at the indexes 5, 14, 23 and so on.
    const isBest = index % 9 === 5;
    const heroValue = new HeroValue({
      pid: 101 + index,
      id,
      heroName: isBest ? '天下第一猛将' : '',
      quality: isBest ? 9 : hero_quality,
      qualifications: isBest ? 12 : index % 7,
      level: 1 + ((index * 13) % 200),
      reliveLevel: isBest ? 30 : index % 4,
      hp: 128_000 * (1 + index),
      pattack: 8450,
      mattack: 720,
      pdef: 3120,
      mdef: 2980,
      speed: 102,
    });
    // The first six fight, and the team below lists the same six, so that state and team agree.
    return new HeroInfo({ state: index < 6 ? HeroState.Up : HeroState.Idle, heroValue });
  });
  // Gives the numbers 101 to 106, joined by commas, or an empty string if there are no heroes.
  const upHerosPid = DataManager.Heros.slice(0, 6).map(({ heroValue }) => heroValue!.pid);
  DataManager.heroTeamData = new HeroTeamData();
  DataManager.HeroTeams = [
    Object.assign(new HeroTeamSelectData(), {
      teamInfo: new HeroTeamInfo({ team: 1, upHerosPid: upHerosPid.join() }),
    }),
  ];
  // Comes last, once the heroes and the teams are both in place.
  DataManager.initUpHeros();
}

/**
 * Takes the choice and drops it, since a sample has nothing to do with the result.
 */
const nobody = (): void => {};

export default {
  FormationHeroSelectPopup: () => {
    ownSome(60);
    FormationHeroSelectPopup.Show(undefined, nobody);
  },
  HeroSelectPopup: () => {
    ownSome(200);
    HeroSelectPopup.Show(undefined, nobody);
  },
  'HeroSelectPopup, nobody': () => {
    ownSome(0);
    HeroSelectPopup.Show(undefined, nobody);
  },
  HeroFightOnceSelectPopup: () => {
    ownSome(14);
    HeroFightOnceSelectPopup.Show(undefined, undefined, nobody);
  },
  MultipleHeroPopup: () => {
    ownSome(200);
    // Heroes that have been trained are not offered as material, so their growth is taken back
    // first; otherwise the grid would stay nearly empty.
    for (const { heroValue } of DataManager.Heros)
      Object.assign(heroValue!, { level: 1, reliveLevel: 0, strength: 0 });
    MultipleHeroPopup.Show(undefined, nobody, '转生材料', 5, 3, [142, 148], -1);
  },
  'MultipleHeroPopup, nobody': () => {
    ownSome(0);
    MultipleHeroPopup.Show(undefined, nobody, '转生材料', 5, 3);
  },
  'HeroFightOnceSelectPopup, nobody': () => {
    ownSome(0);
    HeroFightOnceSelectPopup.Show(undefined, undefined, nobody);
  },
};
