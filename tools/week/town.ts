/*
 * Spends what the town needs on buildings, arts, tactics and formations, and then places idle
 * heroes on the platform. Requests are sent without checking first whether they can be paid, so
 * their order decides what gets resources first.
 */
import formations from '#content/tables/JsonCityTrainingGroundFormation';
import places from '#content/tables/JsonCitySupport';
import { city } from '#data/addresses/city';
import { BookAction, Building, Stationing } from '#data/buildings';
import type { Bot } from './Bot';
import { idleHeroes } from './training';

const HOUSES = [1, 2, 3, 4];
const PLACES = Object.keys(places).length;

/** Builds, and learns what makes the whole line-up stronger. */
export function tendTown(bot: Bot): void {
  // One thing is built at a time: first more places for who supports the line-up.
  bot.ask(city.getUpgradeBuild, { buildType: Building.platform, houseType: 0 });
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
  const shelves = [1, 2, 3, 4, 5, 6].map(
    (type) => [type, bot.ask(city.getCollegeInfo, { tacticsType: type })?.tacticsInfo ?? []] as const,
  );
  // A tactic whose breachNum equals its maxBreach, say 5 of 5, can't break through again, so its
  // book is left in the shop.
  const mastered = shelves
    .flatMap(([, books]) => books)
    .filter(({ breachNum, maxBreach }) => breachNum === maxBreach)
    .map(({ tacticsId }) => tacticsId);
  for (const { bookId } of bot.ask(city.getCollegeShop)?.shops ?? [])
    if (!mastered.includes(bookId)) bot.ask(city.getCollegeShopBuy, { bookId });
  for (const [type, books] of shelves)
    for (const { tacticsId } of books)
      for (const action of [BookAction.breakthrough, BookAction.step])
        bot.repeat(city.getCollegeInfoUpgrade, { type, tacticsId, action });
}

/** Heroes who don't fight help from the platform. */
function station(bot: Bot): void {
  // Idle heroes are listed anew for each place, because one who has become busy drops out. Up to
  // twelve are tried, best quality first, until one is accepted; if none is, the place is passed
  // over.
  for (let upPos = 1; upPos <= PLACES; upPos += 1)
    for (const { pid: heroPid } of idleHeroes(bot).slice(0, 12))
      if (bot.ask(city.getSupportInfoArraying, { changeType: Stationing.in, upPos, heroPid })) break;
}
