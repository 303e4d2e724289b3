/*
 * Binds commands 1, 2 and 7 of destination 12: a read, then a fight and a reset that cost
 * something and get ActionResult.
 */
import { ActionResult } from '../messages/common';
import { TowerFightRequest, TowerFightRoleRequest, TowerInfoResponse } from '../messages/modules/trialTower';
import { Empty, named, request } from './address';

export const trialTower = named({
  trialTower: request(12, 1, Empty, TowerInfoResponse),
  challenge: request(12, 2, TowerFightRequest, ActionResult, { costs: true }),
  resetTower: request(12, 7, TowerFightRoleRequest, ActionResult, { costs: true }),
});
