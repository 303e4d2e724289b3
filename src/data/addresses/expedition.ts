/*
 * Lists commands 1 to 7 of destination 39, which run without the waiting bar. The first reads the
 * state; the six after it are marked as costing.
 */
import { ActionResult } from '../messages/common';
import {
  ExpeditionAccRequest,
  ExpeditionBuyRequest,
  ExpeditionBuyResponse,
  ExpeditionFightRequest,
  ExpeditionFightResponse,
  ExpeditionInfoResponse,
  ExpeditionOperateRequest,
  ExpeditionOperateResponse,
  ExpeditionRefreshResponse,
} from '../messages/modules/expedition';
import { Empty, named, request } from './address';

/**
 * request turns the bar on by default, so each row has to switch it off, and a new row without the
 * option would show it. getHeroExpeditionPriBuy is answered with the same class as the read.
 */
export const expedition = named({
  getHeroExpedition: request(39, 1, Empty, ExpeditionInfoResponse, { bar: false }),
  getHeroExpeditionAccept: request(39, 2, ExpeditionAccRequest, ActionResult, { bar: false, costs: true }),
  getHeroExpeditionOperate: request(39, 3, ExpeditionOperateRequest, ExpeditionOperateResponse, {
    bar: false,
    costs: true,
  }),
  getHeroExpeditionPriBuy: request(39, 4, Empty, ExpeditionInfoResponse, { bar: false, costs: true }),
  getHeroExpeditionBuy: request(39, 5, ExpeditionBuyRequest, ExpeditionBuyResponse, {
    bar: false,
    costs: true,
  }),
  getHeroExpeditionFight: request(39, 6, ExpeditionFightRequest, ExpeditionFightResponse, {
    bar: false,
    costs: true,
  }),
  getHeroExpeditionRefresh: request(39, 7, Empty, ExpeditionRefreshResponse, { bar: false, costs: true }),
});
