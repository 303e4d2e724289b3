/*
 * Opens the ranking window as an example, with no ranking named or on the matches, after providing
 * the module that openLeaderboard is to show.
 */
import { openLeaderboard } from '#controls/leaderboard';
import { Ranking } from '#data/rankings';
import { ModuleManager } from '#managers/ModuleManager';
import LeaderboardModule from './LeaderboardModule';

function open(ranking?: number): void {
  ModuleManager.provide('Leaderboard', () => Promise.resolve(LeaderboardModule));
  openLeaderboard(ranking);
}

export default {
  Leaderboard: () => open(),
  'Leaderboard, matches': () => open(Ranking.matches),
};
