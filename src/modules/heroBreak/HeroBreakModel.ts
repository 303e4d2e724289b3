/*
 * Keeps the records of the running breakthrough and the running replacement, sends the requests
 * for both and for exchanges, and tells listeners when something has changed. A request returns
 * nothing to its caller; the granted answer comes to the handler registered at the start, which
 * updates the record and the hero's state first and fires its event last, so listeners read the
 * new state. Several handlers also need the request that was answered, because the reply alone
 * does not say what was asked for.
 */
import { LabelAlert } from '#controls/LabelAlert';
import { heroBreak } from '#data/addresses/heroBreak';
import { COPIES, Ending } from '#data/breakthrough';
import { HeroState } from '#data/HeroState';
import type { ResourceValue } from '#data/messages/common';
import {
  HeroExchangeInfoResponse,
  HeroLimitUpInfoResponse,
  type HeroLimitUpSubRequest,
} from '#data/messages/modules/heroBreak';
import { Model } from '#framework/Model';
import { arrived } from '#helpers/arrivals';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';

interface Events {
  HeroLimitUpInfoEvent: [];
  HeroLimitUpSelectEvent: [];
  /** With what came of it, and whether the hero was raised or taken back. */
  HeroLimitUpGetEvent: [values: ResourceValue[], isRaised: boolean];
  HeroExchangeInfoEvent: [];
  HeroExchangeBuyEvent: [values: ResourceValue[]];
  HeroConvertEvent: [values: ResourceValue[]];
}

/**
 * The union of the constant's values, under the same name, so that `Ending` serves as a type too.
 */
type Ending = (typeof Ending)[keyof typeof Ending];

/** Raising golden heroes, changing them into others, and exchanging them. */
export class HeroBreakModel extends Model<Events> {
  /** Who is to be raised, and which of the costs were handed in; no `heroPid` stands for nobody. */
  HeroLimitUpInfo: HeroLimitUpInfoResponse | undefined;
  /** Who changes into whom, and how long it takes; no `heroId` stands for nobody. */
  exchangeInfo: HeroExchangeInfoResponse | undefined;

  override initialize(): void {
    this.onGranted(heroBreak.HeroLimitUpInfoReq, (reply) => {
      this.HeroLimitUpInfo = reply;
      this.dispatchEvent('HeroLimitUpInfoEvent');
    });
    this.onGranted(heroBreak.HeroLimitUpSelectReq, (reply) => {
      // Marks the hero in the player's own list at once, without waiting for that list to be sent
      // again.
      setState(reply.heroPid, HeroState.Breakthrough);
      this.HeroLimitUpInfo = new HeroLimitUpInfoResponse(reply);
      this.dispatchEvent('HeroLimitUpSelectEvent');
    });
    // What was paid is taken from the request, as the reply is not used. Without the request
    // nothing is marked.
    this.onGranted(heroBreak.HeroLimitUpSubReq, (_reply, request) => {
      if (request) this.#onHandedIn(request);
    });
    this.onGranted(heroBreak.HeroLimitUpGetReq, (reply, request) => {
      const isRaised = request?.type === Ending.done;
      // Must come before the record is replaced below, since the pid is read from it. A raised
      // hero keeps the state it has.
      if (!isRaised) setState(this.HeroLimitUpInfo?.heroPid, HeroState.Idle);
      // An empty record and not undefined: the page takes undefined as still waiting and would
      // show neither of its boxes.
      this.HeroLimitUpInfo = new HeroLimitUpInfoResponse();
      this.dispatchEvent('HeroLimitUpGetEvent', [reply.values, isRaised]);
    });

    this.onGranted(heroBreak.HeroExchangeInfoReq, (reply) => {
      this.#takeExchange(reply);
    });
    this.onGranted(heroBreak.HeroExchangeSelectReq, (reply) => {
      setState(reply.heroPid, HeroState.Exchange);
      this.#takeExchange(new HeroExchangeInfoResponse(reply));
    });
    this.onGranted(heroBreak.HeroExchangeBuyReq, (reply, request) => {
      // The pid comes from the old record here too, so the next line may not move up.
      if (request?.type === Ending.back) setState(this.exchangeInfo?.heroPid, HeroState.Idle);
      this.exchangeInfo = new HeroExchangeInfoResponse();
      this.dispatchEvent('HeroExchangeBuyEvent', [reply.values]);
    });
    this.onGranted(heroBreak.HeroConvertReq, (reply, request) => {
      // For a trade of things the pid is 0, and "0" is passed on.
      GlobalModel.instance.heroPidClose(String(request?.heroPid ?? 0));
      this.dispatchEvent('HeroConvertEvent', [reply.values]);
    });
  }

  #onHandedIn({ costId, heroPidArr = '' }: HeroLimitUpSubRequest): void {
    // Cost 3 gives `costState3`. The cast names one of these fields to stand for them all, as they
    // share a type.
    const state = `costState${costId}` as 'costState1';
    if (this.HeroLimitUpInfo) this.HeroLimitUpInfo[state] = 1;
    // Heroes that were handed in as copies are named here; for the other costs the string is
    // empty.
    GlobalModel.instance.heroPidClose(heroPidArr);
    LabelAlert.Show('提交成功');
    // Reuses the event of choosing, which makes the page draw its costs again.
    this.dispatchEvent('HeroLimitUpSelectEvent');
  }

  /**
   * Shared by the answers to asking and to choosing, so both pass through `arrived` before
   * listeners are told.
   */
  #takeExchange(record: HeroExchangeInfoResponse): void {
    this.exchangeInfo = record;
    arrived(record);
    this.dispatchEvent('HeroExchangeInfoEvent');
  }

  doHeroLimitUpInfo(): void {
    this.request(heroBreak.HeroLimitUpInfoReq);
  }
  doHeroLimitUpSelect(heroPid: number): void {
    this.request(heroBreak.HeroLimitUpSelectReq, { heroPid });
  }
  /** Hands in one of the costs; the last of them are heroes, named by their numbers. */
  doHeroLimitUpSub(costId: number, heroPidArr = ''): void {
    this.request(heroBreak.HeroLimitUpSubReq, { costId, heroPidArr });
  }
  /**
   * One request serves both ends of a breakthrough, and the type tells finishing from taking back.
   * The answer's handler reads that type again.
   */
  doHeroLimitUpGet(type: Ending): void {
    this.request(heroBreak.HeroLimitUpGetReq, { type });
  }
  doHeroExchangeInfo(): void {
    this.request(heroBreak.HeroExchangeInfoReq);
  }
  doHeroExchangeSelect(heroPid: number): void {
    this.request(heroBreak.HeroExchangeSelectReq, { heroPid });
  }
  doHeroExchangeGet(type: Ending): void {
    this.request(heroBreak.HeroExchangeBuyReq, { type });
  }
  /**
   * `tableId` is the row of the exchange table; `heroPid` is 0 when things are given.
   */
  doHeroConvert(tableId: number, heroPid: number): void {
    this.request(heroBreak.HeroConvertReq, { tableId, heroPid });
  }

  /** Whether the cost was handed in. */
  isPaid(cost: number): boolean {
    // Without a record the comparison is with undefined, so nothing counts as paid.
    return this.HeroLimitUpInfo?.[`costState${cost}` as 'costState1'] === 1;
  }
  get isAllPaid(): boolean {
    // Checks the costs 1 up to and including `COPIES`, the numbers that the page's cells use.
    return Array.from({ length: COPIES }, (_, index) => index + 1).every((cost) => this.isPaid(cost));
  }
}

/**
 * A missing pid is looked up as 0, and when no hero is found nothing happens, so callers need not
 * check first.
 */
function setState(pid: number | undefined, state: number): void {
  const hero = DataManager.getHeroByPid(pid ?? 0);
  if (hero) hero.state = state;
}
