import { HeroState } from '#data/HeroState';
import { EquipValue } from '#data/messages/equip';
import { HeroInfo, HeroValue } from '#data/messages/hero';
import { TreasureValue } from '#data/messages/stone';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { DataManager } from '#managers/DataManager';
import { BreakdownPopup } from './BreakdownPopup';
import { BreakdownRewPopup } from './BreakdownRewPopup';
import { BreakdownRewViewPopup } from './BreakdownRewViewPopup';

const some = <T>(count: number, make: (index: number) => T): T[] =>
  Array.from({ length: count }, (_, index) => make(index));

function own(): void {
  const heroes = Object.values(DataManager.getJson('JsonHero')).filter(
    ({ hero_quality }) => hero_quality <= 5,
  );
  DataManager.Heros = some(24, (index) => {
    const { id, hero_quality: quality } = heroes[index * 7]!;
    const [qualifications, reliveLevel] = [index % 4, (index * 3) % 5];
    const heroValue = new HeroValue({
      pid: index + 1,
      id,
      quality,
      level: 1 + index * 6,
      qualifications,
      reliveLevel,
    });
    return new HeroInfo({ state: index % 8 === 3 ? HeroState.Up : HeroState.Idle, heroValue });
  });
  const arms = Object.values(DataManager.getJson('JsonItemArm')).filter(({ quality }) => quality === 3);
  DataManager.Equips = some(9, (index) => {
    const equipId = arms[index % arms.length]!.id;
    return new EquipValue({
      pid: index + 1,
      equipId,
      level: index * 12,
      refineLevel: index,
      heroPid: index % 4 ? 0 : 5,
    });
  });
  const [treasure] = Object.values(DataManager.getJson('JsonTreasure')).filter(
    ({ quality }) => quality === 2,
  );
  DataManager.Weapons = treasure ? [new TreasureValue({ pid: 1, treasureId: treasure.id, level: 8 })] : [];
}

function show(kind: number): BreakdownPopup {
  own();
  return BreakdownPopup.Show(kind);
}

const returns = ResourceHelper.itemStrToValue.bind(ResourceHelper, '9,99903,12800|6,12071,24');

export default {
  BreakdownPopup: () => void show(0),
  'BreakdownPopup, chosen': () => show(0)['chooseFirst'](),
  'BreakdownPopup, equipment': () => show(1)['chooseFirst'](),
  'BreakdownPopup, treasures': () => void show(2),
  'BreakdownPopup, nothing': () => void show(4),
  BreakdownRewPopup: () => void BreakdownRewPopup.Show(returns()!, '1,2', 1),
  BreakdownRewViewPopup: () => void BreakdownRewViewPopup.Show(returns()!, '装备分解'),
};
