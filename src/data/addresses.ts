import { arena } from './addresses/arena';
import { battle } from './addresses/battle';
import { boss } from './addresses/boss';
import { championGame } from './addresses/championGame';
import { chat } from './addresses/chat';
import { checkIn } from './addresses/checkIn';
import { city } from './addresses/city';
import { createCharacter } from './addresses/createCharacter';
import { crossServiceArena } from './addresses/crossServiceArena';
import { dailyTreasure } from './addresses/dailyTreasure';
import { expedition } from './addresses/expedition';
import { explore } from './addresses/explore';
import { fitness } from './addresses/fitness';
import { formation } from './addresses/formation';
import { friend } from './addresses/friend';
import { gashapon } from './addresses/gashapon';
import { global } from './addresses/global';
import { granary } from './addresses/granary';
import { halo } from './addresses/halo';
import { handbook } from './addresses/handbook';
import { hangupThree } from './addresses/hangupThree';
import { heroBreak } from './addresses/heroBreak';
import { leaderboard } from './addresses/leaderboard';
import { login } from './addresses/login';
import { mail } from './addresses/mail';
import { mapBoss } from './addresses/mapBoss';
import { maze } from './addresses/maze';
import { mine } from './addresses/mine';
import { mission } from './addresses/mission';
import { mysteriousShop } from './addresses/mysteriousShop';
import { newMine } from './addresses/newMine';
import { pass } from './addresses/pass';
import { passGame } from './addresses/passGame';
import { puList } from './addresses/puList';
import { rankMatch } from './addresses/rankMatch';
import { sevenDayCarnival } from './addresses/sevenDayCarnival';
import { sevenDayCompetition } from './addresses/sevenDayCompetition';
import { synthesis } from './addresses/synthesis';
import { temperament } from './addresses/temperament';
import { trialTower } from './addresses/trialTower';
import { union } from './addresses/union';
import { unionJoin } from './addresses/unionJoin';

/** Every address, for the server and for tests. Client code imports its module's own table, to load no other. */
export const addresses = {
  arena,
  battle,
  boss,
  championGame,
  chat,
  checkIn,
  city,
  createCharacter,
  crossServiceArena,
  dailyTreasure,
  expedition,
  explore,
  fitness,
  formation,
  friend,
  gashapon,
  global,
  granary,
  halo,
  handbook,
  hangupThree,
  heroBreak,
  leaderboard,
  login,
  mail,
  mapBoss,
  maze,
  mine,
  mission,
  mysteriousShop,
  newMine,
  pass,
  passGame,
  puList,
  rankMatch,
  sevenDayCarnival,
  sevenDayCompetition,
  synthesis,
  temperament,
  trialTower,
  union,
  unionJoin,
};
