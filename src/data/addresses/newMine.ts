/*
 * Maps commands 1 to 7 of destination 47 to their message classes. Command 1 is the read. The six
 * others are marked as costing, so a double tap on one sends no second request.
 */
import { ActionResult } from '../messages/common';
import {
  AttackVeinRequest,
  AttackVeinResponse,
  GetVeinInfoResponse,
  GetVeinRewardResponse,
  MiningVeinsRequest,
  MiningVeinsResponse,
  RandomSelectVeinResponse,
  RefreshVeinResponse,
} from '../messages/modules/newMine';
import { Empty, named, request } from './address';

/**
 * Mining (4) and attacking (5) carry a body; the remaining rows send the empty message.
 */
export const newMine = named({
  getNewMine: request(47, 1, Empty, GetVeinInfoResponse),
  getNewMineRefresh: request(47, 2, Empty, RefreshVeinResponse, { costs: true }),
  getNewMineRandom: request(47, 3, Empty, RandomSelectVeinResponse, { costs: true }),
  getNewMineExploit: request(47, 4, MiningVeinsRequest, MiningVeinsResponse, { costs: true }),
  getNewMineAttack: request(47, 5, AttackVeinRequest, AttackVeinResponse, { costs: true }),
  getNewMineReward: request(47, 6, Empty, GetVeinRewardResponse, { costs: true }),
  getNewMineExploitAccelerate: request(47, 7, Empty, ActionResult, { costs: true }),
});
