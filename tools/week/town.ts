import formations from '#content/tables/JsonCityTrainingGroundFormation';
import { city } from '#data/addresses/city';
import { BookAction, Building, Stationing } from '#data/buildings';
import type { Bot } from './Bot';
import { idleHeroes } from './training';

const HOUSES = [1, 2, 3, 4];

/** Builds, and learns what makes the whole line-up stronger. */
export function tendTown(bot: Bot): void {
  for (const houseType of HOUSES) bot.ask(city.getUpgradeBuild, { buildType: Building.houses, houseType });
  for (const buildType of Object.values(Building)) bot.ask(city.getUpgradeBuild, { buildType, houseType: 0 });
  for (const artsId of [1, 2, 3, 4, 5, 6, 7]) bot.repeat(city.getTrainingInfoUpgrade, { artsId });
  study(bot);
  for (const { id: temperId } of Object.values(formations)) {
    bot.repeat(city.getTrainingGroundInfoUpgrade, { temperId });
    bot.ask(city.getTrainingGroundInfoArraying, { temperId });
  }
  station(bot);
}

function study(bot: Bot): void {
  for (const { bookId } of bot.ask(city.getCollegeShop)?.shops ?? [])
    bot.ask(city.getCollegeShopBuy, { bookId });
  for (const type of [1, 2, 3, 4, 5, 6])
    for (const { tacticsId } of bot.ask(city.getCollegeInfo, { tacticsType: type })?.tacticsInfo ?? [])
      for (const action of [BookAction.breakthrough, BookAction.step])
        bot.repeat(city.getCollegeInfoUpgrade, { type, tacticsId, action });
}

/** Heroes who don't fight help from the platform. */
function station(bot: Bot): void {
  for (const upPos of [1, 2, 3, 4, 5, 6, 7, 8])
    for (const { pid: heroPid } of idleHeroes(bot).slice(0, 12))
      if (bot.ask(city.getSupportInfoArraying, { changeType: Stationing.in, upPos, heroPid })) break;
}
