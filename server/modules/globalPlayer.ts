/*
 * Handles what players do with their own account: name and look, exchange codes, bag room, titles,
 * score and position. The state is split between the profile and the notes record, and exported
 * readers let other modules see who was invited and where a player is. Where something is sold,
 * the checks come first and the price is taken before the change, because refuse ends the request
 * on the spot. Titles also feed the team's bonuses.
 */
import { amount, inGold, list, recruitOrder } from '#content/items';
import capacities from '#content/tables/JsonCapacity';
import gifts from '#content/tables/JsonGifts';
import dresses from '#content/tables/JsonDress';
import titles from '#content/tables/JsonPlayerTitle';
import { global } from '#data/addresses/global';
import { Building } from '#data/buildings';
import { RedValue } from '#data/messages/player';
import { priceAt } from '../amounts';
import { heroWith } from '../belongings/heroes';
import { teamBonuses, updateTeam } from '../belongings/teamBonus';
import { capacitiesOf } from '../belongings/things';
import { levelOf } from '../buildings';
import { handle, handleEntry, refuse } from '../core/handlers';
import { log } from '../core/log';
import { playerValueOf, profileOf } from '../core/profile';
import { type Player, record } from '../core/state';
import { locals, powerIn } from '../ladder';
import { nameProblem } from '../players/strangers';
import { countPass } from '../purchases';
import { give, pushHeroes, take } from '../rewards';
import { recover, tellStamina } from '../stamina';
import { bookLevels } from './cityCollege';

/**
 * Index into the profile's ext_First; a 1 there makes the next rename free.
 */
const FREE_RENAME = 3;
const RENAMING = 7011;
const MORE_ROOM = 7012;
const ROOM = 10;

/** What players have told of themselves, and what they can do once. */
const notesOf = record('notes', () => ({
  desc: '',
  recommendedBy: 0,
  exchanged: [] as string[],
  titles: [] as number[],
  position: {
    lat: '34.2655',
    lng: '108.9541',
    adcode: '156,61,6101,610100',
    addesc: '中国,陕西省,西安市,莲湖区',
  },
}));

/** Who has named this player as the friend who recommended the game. */
export const invitedBy = ({ id, world }: Player): Player[] =>
  [...world.players.values()].filter((other) => notesOf(other).recommendedBy === id);

/** Where the player was last. */
export const positionOf = (player: Player) => notesOf(player).position;

/** Codes for the settings' exchange field, with what they bring. */
const codes: Partial<Record<string, string>> = { TAOYUAN: list(inGold(100), amount('item', recruitOrder)) };

handle(global.updateCharacter, (_request, player) => {
  // Both calls come before the reply is built, so that it shows the values as they are afterwards.
  recover(player);
  countPass(player);
  return { playerValue: playerValueOf(player) };
});

// This only checks and reserves nothing, so playerName tests the name again. A missing or zero
// recCode passes.
handleEntry(global.checkNickname, ({ nickname = '', recCode }, { world }) => {
  const problem = nameProblem(world, nickname);
  if (problem) refuse(problem);
  if (recCode && !world.players.has(recCode)) refuse('recommendnumber_nothingness');
});

handle(global.playerName, ({ name = '', fashionId, recCode }, player) => {
  const profile = profileOf(player);
  const notes = notesOf(player);
  // A request with a fashionId above 0 changes the look alone; a name or recCode sent with it is
  // ignored.
  if (fashionId > 0) {
    if (!(fashionId in dresses)) refuse('请求无法读取');
    profile.fashionId = fashionId;
    return {};
  }
  // True just for a first recommender who isn't the player. With a positive recCode, a second
  // naming, the player's own id and an unknown id therefore all end in the same refusal, before
  // the name is touched.
  const friend = recCode > 0 && !notes.recommendedBy && recCode !== player.id;
  if (recCode > 0 && !(friend && player.world.players.has(recCode))) refuse('recommendnumber_nothingness');
  // A new character names who recommended the game together with the name that it already has.
  if (name !== profile.nickname) {
    const problem = nameProblem(player.world, name);
    if (problem) refuse(problem);
    if (profile.ext_First[FREE_RENAME] !== 1) take(player, priceAt(RENAMING));
    profile.nickname = name;
    profile.ext_First[FREE_RENAME] = 0;
    // The hero whose id is in hpid carries the player's name too, so it is renamed and sent along.
    const own = heroWith(player, profile.hpid);
    if (own) {
      own.name = name;
      pushHeroes(player, [own]);
    }
  }
  if (!friend) return {};
  notes.recommendedBy = recCode;
  return { values: give(player, gifts[20001]!.drop_fix) };
});

handle(global.playerExchange, ({ exchangeKey = '' }, player) => {
  const { exchanged } = notesOf(player);
  // Codes count without regard to case: "taoyuan" becomes "TAOYUAN", and that form is also what
  // goes into the list of used ones.
  const code = exchangeKey.toUpperCase();
  const rewards = Object.hasOwn(codes, code) ? codes[code] : undefined;
  if (!rewards) return refuse('兑换码不存在');
  if (exchanged.includes(code)) refuse('该兑换码已使用');
  exchanged.push(code);
  return { values: give(player, rewards) };
});

handle(global.playerDesc, ({ desc = '' }, player) => void (notesOf(player).desc = desc.slice(0, 100)));
// Whoever runs the server reads what players write to it.
handle(global.playerFeed, ({ type, desc, info }) =>
  log.info(`Feedback: ${JSON.stringify({ type, desc, info })}`),
);
handle(global.playerReport, ({ characterId, report }, { id }) => {
  // JSON escapes line breaks in the player's text, so they can't split the entry.
  log.info(`Report: ${JSON.stringify({ id, characterId, report })}`);
  return { msg: '举报已收到，我们会尽快核实' };
});

handle(global.playerBagNum, ({ type }, player) => {
  const capacity = capacitiesOf(player);
  const row = capacities[type] ?? refuse('请求无法读取');
  if (capacity[type]! >= row.max_num) refuse('已达到上限');
  take(player, priceAt(MORE_ROOM));
  // The last step may be smaller than ROOM at the same price: with a max_num of 95, a capacity of
  // 90 grows to 95, not 100.
  capacity[type] = Math.min(capacity[type]! + ROOM, row.max_num);
  return { orders: capacity[type] };
});

handle(global.playerRed, ({ reds }, player) => {
  // Halls show it beside the counters that they ask for.
  tellStamina(player);
  const { ext_icon: slots } = profileOf(player);
  return { values: reds.map((id) => new RedValue({ id, value: slots[id] ?? 0 })) };
});

// All activated titles count here, not just the one being worn.
teamBonuses.push((player) =>
  notesOf(player)
    .titles.map((title) => titles[title]?.attr)
    .join('|'),
);

handle(global.playerTitle, (_request, player) => {
  const activated = notesOf(player).titles;
  return {
    curTitle: profileOf(player).curTitle,
    activatedNum: activated.length,
    activatedTitle: activated.join(),
  };
});
handle(global.playerTitleUse, ({ selectTitle }, player) => {
  const { titles: activated } = notesOf(player);
  // A title is paid for once; choosing it again later only changes curTitle. The push has to come
  // before updateTeam, because the bonus function above reads this list.
  if (!activated.includes(selectTitle)) {
    take(player, (titles[selectTitle] ?? refuse('请求无法读取')).cost);
    activated.push(selectTitle);
    updateTeam(player);
  }
  profileOf(player).curTitle = selectTitle;
  return { curTitle: selectTitle };
});

handle(global.playerScoreInfo, (_request, player) => {
  // One level for each book: levels 3, 2 and 5 give an academyTacticsLevel of 10 and an
  // academyTacticsNum of 3.
  const books = bookLevels(player);
  return {
    cityMainLevel: levelOf(player, Building.hall),
    academyTacticsLevel: books.reduce((sum, level) => sum + level, 0),
    academyTacticsNum: books.length,
    playerTitleNum: notesOf(player).titles.length,
  };
});
// Invented players have no score, but power like everybody.
handle(global.playerScore, (_request, { id, world }) => {
  const own = powerIn(world, id);
  // The list includes the player, and equals don't count as weaker. The strongest of four
  // characters therefore scores 75, not 100.
  const all = [...world.players.keys(), ...locals.map((local) => local.id)];
  const weaker = all.filter((other) => powerIn(world, other) < own).length;
  return { scorePro: String(Math.round((100 * weaker) / all.length)) };
});

// Without a position of its own the client is told the last one.
handle(global.getGeolocation, ({ lat, lng, adcode, addesc }, player) => {
  const notes = notesOf(player);
  // Coordinates come as text. Anything that isn't a number becomes NaN, fails both comparisons and
  // leaves the stored position as it was.
  const isKnown = lat && lng && Math.abs(Number(lat)) <= 90 && Math.abs(Number(lng)) <= 180;
  // The address is replaced only when both of its parts are sent; otherwise the spread adds
  // nothing and the earlier one stays.
  if (isKnown) notes.position = { ...notes.position, lat, lng, ...(adcode && addesc && { adcode, addesc }) };
  return notes.position;
});
