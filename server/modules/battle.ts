/*
 * Connects the battle requests of the client to the fights module, which holds the running fights
 * and their records. The handlers look up the player's fight, then let it go on, end or be shown
 * again.
 */
import { battle } from '#data/addresses/battle';
import { handle } from '../core/handlers';
import { choose, coursesOf, finish, replay, resume, runningFight } from '../fights';

handle(battle.recoverBattle, ({ battleKey }, player) => resume(player, battleKey));

handle(battle.readyBattle, ({ battleKey = '' }, player) => {
  // The result is dropped; the call stands first so that a key it refuses leads to no push.
  runningFight(player, battleKey);
  player.pushAfterReply(battle.pushStartBattle, { msg: battleKey });
});

handle(battle.playerOperateBattle, ({ skillId: skill, targetTid: target = '', battleKey }, player) =>
  choose(player, runningFight(player, battleKey), { skill, target }),
);

handle(battle.skipBattle, (_request, player) => finish(player, runningFight(player)));
handle(battle.initReceive, ({ battleKey }, player) => finish(player, runningFight(player, battleKey)));

// Turns a list such as "2,5" into the numbers 2 and 5.
handle(battle.ReplenishBattleCourse, ({ battleKey = '', repIndexs = '' }, player) => ({
  battleCourses: coursesOf(player, battleKey, repIndexs.split(',').map(Number)),
}));

handle(battle.CheckBattleRecord, ({ battleKey = '' }, player) => replay(player, battleKey));
