import { moduleOf } from '#framework/Module';
import { LeaderboardController } from './LeaderboardController';
import { LeaderboardModel } from './LeaderboardModel';
import { LeaderboardView } from './LeaderboardView';

/** The rankings of all players. */
export default moduleOf('Leaderboard', LeaderboardModel, LeaderboardView, LeaderboardController);
