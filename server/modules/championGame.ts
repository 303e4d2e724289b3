/*
 * Answers the client's requests about the championship: season, leaders, matches, brackets,
 * guesses, ranking and comments. The season itself is kept by the imported championship modules;
 * handlers here pick one, read it and turn it into messages. `seasonOf` and `shownSeason` aren't
 * interchangeable: taking part and changing the team go by the first, the ranking, brackets and
 * likes by the second. The state held here is small: which matches a player has looked at, and on
 * which connection a result was last told.
 */
import { inSilver } from '#content/items';
import { championGame } from '#data/addresses/championGame';
import { global } from '#data/addresses/global';
import { brackets, REST, Stage } from '#data/championship';
import {
  PinnacleBarrageInfo,
  PinnacleInfo,
  PinnacleMainRankInfo,
  PinnacleScheduleInfo,
  PromotionPlayerInfo,
  ScheduleDetail,
  ShowSessionInfo,
} from '#data/messages/modules/championGame';
import { Slot } from '#data/Slot';
import {
  fieldOf,
  type Match,
  matchAt,
  matchesOf,
  pointsOf,
  roundsOf,
  type Season,
  standingOf,
  strengthIn,
  tableOf,
} from '../championship/brackets';
import {
  bestPlaceOf,
  careerOf,
  divisionOf,
  GATE,
  invite,
  numberOf,
  seasonOf,
  shownSeason,
  teamOf,
} from '../championship/championship';
import { guessPhaseOf, moment, PRELIMINARY } from '../championship/clock';
import { comment, commentsOf, hasLiked, like, likesOf } from '../championship/crowd';
import { DIVISIONS, divisionWith, SEATS } from '../championship/field';
import { bet, canGuess, coinsOf, guessesOf, openGuess } from '../championship/guesses';
import { battlesOf, sideOf } from '../championship/messages';
import { onClocks } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { light } from '../core/redDots';
import { type Connection, type Player, record, type World } from '../core/state';
import { lineUpOf, powerOfLineUp } from '../fight/lineUps';
import { isOpenFor, requireOpen } from '../gates';
import { roleOf } from '../players/strangers';
import { give } from '../rewards';

const GROUP = 8;
const LEADERS = 8;
const RANKED = 50;
/** What a like brings. */
const thanks = inSilver(2000);

/** How many of the own matches the player has looked at. */
const seenOf = record('championshipSeen', () => ({ start: 0, matches: 0 }));

function hasNewMatch(player: Player): boolean {
  const season = seasonOf(player.world);
  const { start, matches } = seenOf(player);
  // A count from another season is taken as 0, so 5 matches seen last season don't hide the first
  // one of this season.
  return matchesOf(season, player.id).length > (start === season.start ? matches : 0);
}

/**
 * The first slot lights for unseen matches or a result the client hasn't heard yet, the second
 * while the player can guess.
 */
const [ownMatches, guesses] = Slot.championship;
light(
  ownMatches,
  (player) => isOpenFor(player, GATE) && (hasNewMatch(player) || careerOf(player).result !== undefined),
);
light(guesses, (player) => isOpenFor(player, GATE) && canGuess(player));

// The season

handle(championGame.FullChampionshipInfoReq, (_request, player) => {
  const { world } = player;
  // Comes before the members are looked up, so that a player whom it adds already counts in
  // `isJoin`.
  invite(player);
  const season = seasonOf(world);
  // `end` is taken as the first moment after the season, so the date shown uses `end - 1`: with an
  // end at midnight on the 8th, the 7th is shown.
  const { start, end, next, day, stage, phase } = moment();
  tellResult(player);
  return {
    seasonNum: numberOf(world, season),
    seasonDate: `${dayOf(start)}-${dayOf(end - 1)}`,
    seasonDayNum: day,
    seasonOverTime: onClocks(end),
    nextStateTime: onClocks(next),
    curStage: stage,
    smallStage: phase,
    curDivision: divisionOf(player) + 1,
    isJoin: Number(player.id in season.members),
    showInfo: leadersOf(world, divisionOf(player)),
    mineInfo: ownInfo(player, season),
  };
});

handle(championGame.FullChampionshipBaseReq, ({ divisionId }, { world }) => ({
  showInfo: leadersOf(world, requireDivision(divisionId)),
}));

/**
 * Takes seconds, whereas `Date` wants milliseconds. Month and day come out in the server's time
 * zone.
 */
const dayOf = (time: number): string => {
  const date = new Date(time * 1000);
  return `${date.getMonth() + 1}月${date.getDate()}日`;
};

/** The connections that results were last told on. */
const told = new WeakMap<object, Connection>();

/** What the last season has brought is told once, and again where that got lost on the way. */
function tellResult(player: Player): void {
  const career = careerOf(player);
  const { result } = career;
  const { session } = player;
  // Opening the page again on the same connection doesn't repeat the result. After a reconnect the
  // session is another object, so a result that wasn't heard goes out again.
  if (!result || !session || told.get(result) === session) return;
  told.set(result, session);
  player.push(global.pushPinnacleSett, result);
  // By then another season may be over.
  session.whenHeard(() => {
    if (career.result === result) career.result = undefined;
  });
}

function leadersOf(world: World, division: number): PinnacleMainRankInfo[] {
  const isPreliminary = moment().stage === Stage.preliminary;
  const season = isPreliminary ? seasonOf(world) : shownSeason(world);
  // In the preliminary the table is already that of the division. Later the standing covers the
  // whole season, and the filter below narrows it down; for ids that aren't members,
  // `divisionWith` supplies the division.
  const ids = isPreliminary ? tableOf(season, division).map(({ id }) => id) : standingOf(season);
  return ids
    .filter((id) => (season.members[id]?.division ?? divisionWith(id)) === division)
    .slice(0, LEADERS)
    .map((id, index) => {
      const team = teamOf(world, season, id);
      const { nickname, fashionId, serverId = 1 } = team;
      return new PinnacleMainRankInfo({
        rank: index + 1,
        characterId: id,
        battleNum: powerOfLineUp(team),
        nickname,
        fashionId,
        serverId,
      });
    });
}

/** The own standing: in the preliminary the place in the division, then that in the group, and 0 for who is out. */
function ownInfo(player: Player, season: Season): PinnacleInfo {
  const { id } = player;
  // Groups are looked up only once the season is seated; until then both values are 0.
  const { place, group } = season.isSeated ? groupOf(season, id) : { place: 0, group: 0 };
  const isPreliminary = id in season.members && moment().stage === Stage.preliminary;
  // For a player missing from the table, `findIndex` gives -1 and the row becomes 0, which lets
  // `place` take over below.
  const row = isPreliminary ? tableOf(season, divisionOf(player)).findIndex((one) => one.id === id) + 1 : 0;
  return new PinnacleInfo({
    characterId: id,
    nickname: profileOf(player).nickname,
    level: profileOf(player).level,
    rank: row || place,
    divisionId: group,
    rankTop: bestPlaceOf(player),
    lastPoints: pointsOf(season, id),
  });
}

function groupOf(season: Season, id: number): { place: number; group: number } {
  // Needs a bracket for the current day.
  const bracket = brackets.find(({ day }) => day === moment().day)!;
  const field = fieldOf(season, bracket.round);
  const at = field.indexOf(id);
  if (at < 0) return { place: 0, group: 0 };
  // A field holds its groups one after the other, eight players each: index 21 belongs to the
  // group that starts at 21 - 5 = 16.
  const first = at - (at % GROUP);
  const stronger = field
    .slice(first, first + GROUP)
    .filter((other) => strengthIn(season, other) > strengthIn(season, id));
  // The group comes from the field in which the bracket began, but whether the player is still in
  // goes by the latest field. Who is out keeps the group number and gets place 0.
  const isIn = fieldOf(season, roundsOf(season)).includes(id);
  // Players of equal strength share a place. Group numbers start again after `bracket.groups`:
  // with 4 groups, a first index of 16 gives 2 % 4 + 1 = 3, and 40 gives 5 % 4 + 1 = 2.
  return { place: isIn ? stronger.length + 1 : 0, group: ((first / GROUP) % bracket.groups) + 1 };
}

/**
 * The client counts divisions from 1 and the season from 0, so 1 becomes 0. Anything outside the
 * range is refused.
 */
const requireDivision = (id: number): number =>
  id >= 1 && id <= DIVISIONS ? id - 1 : refuse('该赛区不存在');

// Matches

const OWN = 1;

/** The matches of the player, or of whoever has this id. */
handle(championGame.FullChampionshipDetailReq, ({ type }, player) => {
  const { world } = player;
  const id = type === OWN ? player.id : type;
  const current = seasonOf(world);
  // Whoever has no match in the current season gets those of the shown one.
  const season = matchesOf(current, id).length ? current : shownSeason(world);
  const matches = matchesOf(season, id);
  // Only the player's own matches of the current season count as seen; looking at somebody else's,
  // or at an older season, leaves the red dot as it is.
  if (type === OWN && season === current)
    Object.assign(seenOf(player), { start: season.start, matches: matches.length });
  return { scheduleInfo: matches.toReversed().map((match) => scheduleOf(world, season, match)) };
});

function scheduleOf(world: World, season: Season, match: Match): PinnacleScheduleInfo {
  const { fight, sides, winner } = match;
  // Negative for fights of the preliminary; 0 is the first round after it.
  const round = fight - PRELIMINARY;
  const curStage = round < 0 ? Stage.preliminary : guessPhaseOf(round).stage;
  const [playerOne, playerTow] = sides.map((id) => new ScheduleDetail(sideOf(world, season, id, match)));
  // `winner` is the side, 1 or 2, rather than an id.
  return new PinnacleScheduleInfo({
    curStage,
    winner: sides.indexOf(winner) + 1,
    playerOne,
    playerTow,
    curFightNum: numberIn(curStage, fight),
    pinnacleBattleInfo: battlesOf(world, season, match),
  });
}

/** Fights are counted within their stage; in the championship the players who are still in count instead. */
function numberIn(stage: number, fight: number): number {
  if (stage === Stage.preliminary) return fight + 1;
  const round = fight - PRELIMINARY;
  // Each round halves the players: if 64 had begun, round 3 would give 64 / 2 ** 3 = 8.
  return stage === Stage.promotion ? round + 1 : (DIVISIONS * SEATS) / 2 ** round;
}

/** One group of a bracket, as far as it is known who meets. */
handle(championGame.getPromotionInfoReq, ({ curStage, ranking, divisionId, groupId }, { world }) => {
  const season = shownSeason(world);
  const bracket = brackets.find(({ stage, size }) => stage === curStage && size === ranking);
  if (!bracket || groupId < 1 || groupId > bracket.groups) refuse('该小组不存在');
  const isDivided = bracket.stage === Stage.promotion;
  // The groups of all divisions are numbered in one row: with 4 to a division, group 2 of division
  // 3 gets index 2 * 4 + 2 - 1 = 9.
  const group = (isDivided ? requireDivision(divisionId) * bracket.groups : 0) + groupId - 1;
  // In the promotion the last two of a group both go on.
  const rounds = [4, 2, 1].slice(0, isDivided ? 2 : 3);
  // A group plays 4, 2 and 1 matches, so the one with index 9 owns matches 36 to 39 of the first
  // round and 18 and 19 of the second. Rounds beyond `roundsOf(season)` are left out; that round
  // itself is still included.
  const known = rounds.flatMap((count, step) =>
    bracket.round + step > roundsOf(season)
      ? []
      : Array.from({ length: count }, (_, index) =>
          matchAt(season, bracket.round + step, group * count + index),
        ),
  );
  return { sessionInfo: season.isSeated ? known.map(session(world, season)) : [] };
});

const session =
  (world: World, season: Season) =>
  ({ sides, winner }: Match, index: number): ShowSessionInfo => {
    const [atkInfo, defInfo] = sides.map((id) => {
      const { nickname, fashionId, serverId = 1 } = teamOf(world, season, id);
      return new PromotionPlayerInfo({ characterId: id, nickname, fashionId, serverId });
    });
    // The number runs on across the rounds: 1 to 4 for the first, 5 and 6 for the second, 7 for
    // the last.
    return new ShowSessionInfo({ sessionNo: index + 1, winId: winner, atkInfo, defInfo });
  };

/** Whoever has begun to fight can't change the team any more. */
handle(championGame.PinnacleUpLineReq, (_request, player) => {
  requireOpen(player, GATE);
  invite(player);
  const season = seasonOf(player.world);
  const { stage, phase } = moment();
  // Looked up after `invite`, so only those whom it hasn't made members are refused.
  const member = season.members[player.id] ?? refuse('您未参加本赛季的比赛');
  if (stage > Stage.preliminary && phase !== REST) refuse('只有休整阶段才能进行阵容刷新');
  // Once the season is seated, only players in the latest field may still change their team.
  if (season.isSeated && !fieldOf(season, roundsOf(season)).includes(player.id))
    refuse('您已被淘汰，本赛季不再出战');
  member.team = lineUpOf(player);
  return { mineInfo: ownInfo(player, season) };
});

// Guesses

handle(championGame.FullChampionshipMeetHeroUpReq, (_request, player) => ({
  guessCurrency: coinsOf(player),
  guessInfo: openGuess(player),
}));

handle(championGame.PinnacleBettingReq, ({ playerId, betNum }, player) => {
  requireOpen(player, GATE);
  bet(player, playerId, betNum);
});

handle(championGame.GetGuessRecordReq, (_request, player) => ({ guessInfo: guessesOf(player) }));

// The ranking, and what spectators say

handle(championGame.PinnacleRrenkReq, (_request, player) => {
  // The list ends after 50 places, but the own rank goes by the whole standing: place 73 is still
  // told, and whoever is missing gets -1 + 1 = 0.
  const standing = standingOf(shownSeason(player.world));
  const info = infoFor(player);
  return {
    rankInfo: standing.slice(0, RANKED).map((id, index) => info(id, index + 1)),
    mineInfo: info(player.id, standing.indexOf(player.id) + 1),
  };
});

/**
 * Takes the viewer first, because `isWors` depends on who is looking, while the number of likes
 * doesn't.
 */
const infoFor = (player: Player) => (id: number, rank: number) => {
  const { world } = player;
  const { nickname, level, battleNum, familyName, serverId } = roleOf(world, id)!;
  return new PinnacleInfo({
    characterId: id,
    rank,
    nickname,
    level,
    battleNum,
    familyName,
    serverId,
    isWors: Number(hasLiked(player, id)),
    worsNum: likesOf(world, id),
  });
};

handle(championGame.PinnacleRrenkDzReq, ({ playerId }, player) => {
  requireOpen(player, GATE);
  // An index despite its name: below 0 means unranked, and 0 to 49 are the places on the list.
  const isRanked = standingOf(shownSeason(player.world)).indexOf(playerId);
  // The own id passes at any rank, as the ranking shows the player's own row in any case.
  if (playerId !== player.id && (isRanked < 0 || isRanked >= RANKED)) refuse('该玩家不在榜上');
  // Comes before the reward, so that a like that is refused brings nothing.
  like(player, playerId);
  return { values: give(player, thanks) };
});

handle(championGame.PinnacleGetBarrageReq, (_request, { world }) => ({
  content: commentsOf(world).map((content) => new PinnacleBarrageInfo({ content })),
}));

// Writing needs the open gate, whereas reading the comments doesn't.
handle(championGame.PinnacleGetBarrageGet, ({ content = '' }, player) => {
  requireOpen(player, GATE);
  comment(player.world, content);
});
