/*
 * Sends the requests for one fusion, for many and for a recast, and turns the replies into events.
 * The table of kinds says for each type where the reply holds the new ids, which event follows and
 * how materials are removed, so the fusion callbacks need no branch per type. They take the type
 * from the request they answer. Materials leave the lists before the event goes out, so a listener
 * finds the stock as it is after the fusion.
 */
import { LoadBar1 } from '#controls/dialogs/LoadBar1';
import { synthesis } from '#data/addresses/synthesis';
import { Fusible } from '#data/fusion';
import { ResourceValue } from '#data/messages/common';
import type {
  SynthesisBatchResponse,
  SynthesisDecomRequest,
  SynthesisDecomResponse,
  SynthesisRequest,
  SynthesisResponse,
  SynthesisBatchRequest,
} from '#data/messages/modules/synthesis';
import { ResourceType } from '#data/ResourceType';
import { isGranted, Model } from '#framework/Model';
import { speaker } from '#framework/speaker';
import { EncodeHelper } from '#helpers/EncodeHelper';
import { text } from '#helpers/text';
import { pidsIn } from '#managers/data/teams';
import { DataManager } from '#managers/DataManager';

type Rewards = [values: ResourceValue[]];

interface Events {
  heroSynthesisUpSuccessEvent: Rewards;
  equipmentSynthesisUpSuccessEvent: Rewards;
  stoneHecUpSuuess: Rewards;
  SynthesisFailed: [];
  heroSynthesisBatchUpSuccessEvent: Rewards;
  equipmentSynthesisBatchUpSuccessEvent: Rewards;
  starSynthesisBatchUpSuccessEvent: Rewards;
  heroSynthesisRecastUpSuccessEvent: Rewards;
  equipmentUpSuccessEvent: [values: ResourceValue[], type: number];
}

/**
 * Keeps the names of those events that carry a list of values and nothing else. SynthesisFailed
 * and equipmentUpSuccessEvent drop out, so a kind can't name them by mistake.
 */
type Fusions = { [Name in keyof Events]: Events[Name] extends Rewards ? Name : never }[keyof Events];

/** What comes of each kind: where replies name it, who hears of it, and how the materials leave the lists. */
interface Kind {
  /**
   * Goes into each ResourceValue that is made, and tells #useUp whether the materials are heroes.
   */
  bid: number;
  /**
   * The field of the reply that holds the new id after a single fusion.
   */
  one: 'heroId' | 'equipId' | 'stoneId';
  /**
   * The field that holds the list of new ids after a batch.
   */
  many: 'heroIds' | 'equipIds' | 'stoneIds';
  fused: Fusions;
  batch: Fusions;
  /**
   * Called by itself and not as a method, so a function entered here gets no `this`.
   */
  remove: (pids: readonly number[]) => void;
}
const kinds: Readonly<Record<number, Kind>> = {
  [Fusible.heroes]: {
    bid: ResourceType.HeroBid,
    one: 'heroId',
    many: 'heroIds',
    fused: 'heroSynthesisUpSuccessEvent',
    batch: 'heroSynthesisBatchUpSuccessEvent',
    remove: DataManager.aloneDeleteHero,
  },
  [Fusible.equipment]: {
    bid: ResourceType.EquipBid,
    one: 'equipId',
    many: 'equipIds',
    fused: 'equipmentSynthesisUpSuccessEvent',
    batch: 'equipmentSynthesisBatchUpSuccessEvent',
    remove: DataManager.aloneDeleteEquip,
  },
  [Fusible.stones]: {
    bid: ResourceType.StoneBid,
    one: 'stoneId',
    many: 'stoneIds',
    fused: 'stoneHecUpSuuess',
    batch: 'starSynthesisBatchUpSuccessEvent',
    remove: DataManager.aloneDeleteStone,
  },
};

/** Asks for fusions and recasts, and takes away what they have used up. What they have made is pushed. */
export class SynthesisModel extends Model<Events> {
  /**
   * The last argument of register answers a request that has failed. A single fusion then sends
   * the same event as for a reply that isn't granted; a batch has to take its load bar away, which
   * would otherwise stay.
   */
  override initialize(): void {
    this.register(synthesis.synthesis, this.synthesisCallback, () => this.dispatchEvent('SynthesisFailed'));
    this.register(synthesis.synthesisbatch, this.BatchSynthesisCallback, () => LoadBar1.Hide());
    this.onGranted(synthesis.synthesisrecast, this.RatchSynthesisCallback);
  }

  /** The numbers of the five things are joined by ",". */
  doSynthesis(pids: string, type: number): void {
    // The token signs both values joined with nothing between them: the pids "1,2,3,4,5" and type
    // 1 give "1,2,3,4,51". Order and values have to match the fields sent with it.
    this.request(synthesis.synthesis, { pids, type, token: EncodeHelper.SignKey(`${pids}${type}`) });
  }
  protected synthesisCallback(reply: SynthesisResponse, request?: SynthesisRequest): void {
    if (!isGranted(reply)) return void this.dispatchEvent('SynthesisFailed');
    const kind = kinds[request?.type ?? 0];
    // For a type without an entry nothing is removed and nothing announced.
    if (!kind) return;
    // What was used up is read from the request, where the numbers still stand as one joined
    // string.
    this.#useUp(kind, pidsIn(request!.pids));
    // The outer brackets are the arguments of the event, the inner ones the list of values. One
    // thing is thus sent in the same shape as a batch.
    this.dispatchEvent(kind.fused, [[new ResourceValue({ bid: kind.bid, id: reply[kind.one], num: 1 })]]);
  }

  doBatchSynthesis(quality: number, type: number, num: number): void {
    const token = EncodeHelper.SignKey(`${quality}${type}${num}`);
    this.request(synthesis.synthesisbatch, { quality, type, num, token });
    // Taken away by the callback, by the failure handler or by a refresh of the controller,
    // whichever comes first.
    LoadBar1.Show();
  }
  protected BatchSynthesisCallback(reply: SynthesisBatchResponse, request?: SynthesisBatchRequest): void {
    LoadBar1.Hide();
    if (!isGranted(reply)) return;
    const kind = kinds[request?.type ?? 0];
    if (!kind) return;
    // The request named only quality and number, so the reply has to say which things are gone.
    // The toast comes only if heroes among them were still wearing something.
    if (this.#useUp(kind, reply.deletePids)) speaker.toast(text('synthesis_hczbyfh'));
    const made = reply[kind.many].map((id) => new ResourceValue({ bid: kind.bid, id, num: 1 }));
    this.dispatchEvent(kind.batch, [made]);
  }

  doRecastSynthesis(pids: string, type: number): void {
    this.request(synthesis.synthesisrecast, { pids, type, token: EncodeHelper.SignKey(`${pids}${type}`) });
  }
  protected RatchSynthesisCallback(reply: SynthesisDecomResponse, request?: SynthesisDecomRequest): void {
    // The type is known only from the request, and without it neither event could be picked.
    if (!request) return;
    // Type 1 has an event of its own. The others share one, so the type is sent along to tell them
    // apart.
    if (request.type === 1) this.dispatchEvent('heroSynthesisRecastUpSuccessEvent', [reply.values]);
    else this.dispatchEvent('equipmentUpSuccessEvent', [reply.values, request.type]);
  }

  /** These heroes put all that they wear back into the bags; tells whether there was something. */
  oneStoneHlao(pids: readonly number[]): boolean {
    const worn = DataManager.gearOf(pids);
    // A heroPid of 0 stands for a piece that nobody wears.
    for (const piece of worn) piece.heroPid = 0;
    return worn.length > 0;
  }

  #useUp({ bid, remove }: Kind, pids: readonly number[]): boolean {
    // Gear comes off before the heroes are removed, or it would go on naming heroes who are gone.
    // The test of bid comes first because for other kinds the pids belong to equipment or stones
    // and must not be looked up as heroes.
    const hadGear = bid === ResourceType.HeroBid && this.oneStoneHlao(pids);
    remove(pids);
    return hadGear;
  }
}
