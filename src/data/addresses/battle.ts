/*
 * Describes the traffic of destination 1000 in both directions. Requests take commands 1 to 7, and
 * pushes come in on 995 to 999 without being asked for. Six of the seven requests are answered
 * with a plain ActionResult; ReplenishBattleCourse has a reply class of its own.
 */
import { ActionResult } from '../messages/common';
import {
  BattleInfoResponse,
  BattleRecordRequest,
  BattleRewardRequest,
  BattleRewardResponse,
  PlayerOperateRequest,
  PushBattleCourseResponse,
  PushPlayerOperateResponse,
  ReadyBattleRequest,
  RecoverBattleRequest,
  RepBattleCourseResponse,
  ReplenishBattleRequest,
} from '../messages/modules/battle';
import { Empty, named, push, request } from './address';

/**
 * push leaves the bar off by default, so each push here turns it on; without that, its arrival
 * would not take the waiting bar away.
 */
export const battle = named({
  recoverBattle: request(1000, 1, RecoverBattleRequest, ActionResult),
  readyBattle: request(1000, 2, ReadyBattleRequest, ActionResult),
  playerOperateBattle: request(1000, 3, PlayerOperateRequest, ActionResult),
  skipBattle: request(1000, 4, Empty, ActionResult),
  ReplenishBattleCourse: request(1000, 5, ReplenishBattleRequest, RepBattleCourseResponse),
  CheckBattleRecord: request(1000, 6, BattleRecordRequest, ActionResult),
  initReceive: request(1000, 7, BattleRewardRequest, ActionResult),
  pushBattleResult: push(1000, 995, BattleRewardResponse, { bar: true }),
  pushBattleCourse: push(1000, 996, PushBattleCourseResponse, { bar: true }),
  pushPlayerOperate: push(1000, 997, PushPlayerOperateResponse, { bar: true }),
  pushStartBattle: push(1000, 998, ActionResult, { bar: true }),
  pushEnterBattle: push(1000, 999, BattleInfoResponse, { bar: true }),
});
