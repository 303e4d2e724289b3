/*
 * Maps destination 23: the info and the refresh are free to repeat, while inspiring, fighting and
 * buying are marked as costing.
 */
import {
  BossBuyFightNumResponse,
  BossFightRequest,
  BossFightResponse,
  BossInspireResponse,
  BossRefreshResponse,
  GetBossInfoResponse,
} from '../messages/modules/mapBoss';
import { Empty, named, request } from './address';

/**
 * BossFightRequest is the one body with a class of its own.
 */
export const mapBoss = named({
  GetBossInfo: request(23, 1, Empty, GetBossInfoResponse),
  GetBossIns: request(23, 2, Empty, BossInspireResponse, { costs: true }),
  GetBossFight: request(23, 3, BossFightRequest, BossFightResponse, { costs: true }),
  GetBossBuy: request(23, 4, Empty, BossBuyFightNumResponse, { costs: true }),
  GetBossRefresh: request(23, 5, Empty, BossRefreshResponse),
});
