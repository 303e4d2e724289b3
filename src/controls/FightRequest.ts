import type { RequestAddress } from '#data/addresses/address';
import type { Message, Values } from '#data/codec';
import type { ActionResult } from '#data/messages/common';
import { isGranted, type Model } from '#framework/Model';
import { BattleHelper } from '#helpers/BattleHelper';
import { EncodeHelper } from '#helpers/EncodeHelper';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { HeroFightSelectPopup } from './HeroFightSelectPopup';

/** Names the heroes of the fight, for some fights their team as well, and proves who sends it. */
interface FightMessage extends Message {
  cpid?: string;
  teamPid?: number;
  token?: string;
}

interface Steps<Request, Reply> {
  /** What the token vouches for, in this order. */
  signed(values: Request, cpid: string, teamPid: number): readonly (string | number)[];
  /** The server has let it begin or has refused, perhaps because the screen shows what is no longer so. */
  answered?(reply: Reply): void;
  /** The server has refused it. */
  refused?(request: Request | undefined): void;
  /** The server lets it begin. */
  begun?(reply: Reply, request: Request | undefined): void;
  /** For what is sometimes had without a fight: whether this request has got it already. */
  isWon?(request: Request | undefined): boolean;
  /** The player has left its result: time to ask anew, unless the screen does so when something was `gained`. */
  over?(won: boolean): void;
}

/** The fight that began last. One whose record never came is forgotten with the next. */
const latest = {
  steps: undefined as { over?(won: boolean): void } | undefined,

  end(won: boolean): void {
    const { steps } = latest;
    latest.steps = undefined;
    steps?.over?.(won);
  },
};

/**
 * A request of a model that begins a fight with the current team:
 *
 *     readonly fight = new FightRequest(this, expedition.getHeroExpeditionFight, {
 *       signed: ({ taskPid }, cpid) => [taskPid, cpid],
 *       over: () => this.doHeroExpedition(),
 *     });
 *
 * and then `model.fight.send({ taskPid })`.
 */
export class FightRequest<
  Request extends FightMessage,
  Reply extends ActionResult | (Message & { actionResult?: ActionResult }),
> {
  #model: Model;
  #address: RequestAddress<Request, Reply>;
  #steps: Steps<Request, Reply>;
  #team = { cpid: '', teamPid: 0 };

  constructor(model: Model<never>, address: RequestAddress<Request, Reply>, steps: Steps<Request, Reply>) {
    this.#model = model as Model;
    this.#address = address;
    this.#steps = steps;
    this.#model.register<Request, Reply>(address, (reply, request) => {
      const mayBegin = isGranted(reply);
      steps.answered?.(reply);
      if (!mayBegin) {
        steps.refused?.(request);
        return;
      }
      if (steps.isWon?.(request)) {
        steps.over?.(true);
        return;
      }
      latest.steps = steps;
      GlobalModel.instance.once('battleFinish', latest, latest.end);
      steps.begun?.(reply, request);
    });
  }

  /** Whether its fight is on the screen. */
  get isOn(): boolean {
    return latest.steps === this.#steps && ModuleManager.getModelByName('Battle')?.isBattle === true;
  }

  /** Nothing is sent when no fight can begin; the player has read why then. */
  send(values: Omit<Values<Request>, keyof FightMessage>): void {
    HeroFightSelectPopup.Show(this, (heroes, teamPid) => {
      this.#team = { cpid: BattleHelper.getFightHeroListStr(heroes), teamPid };
      this.fightOn(values);
    });
  }

  /** Takes what nobody defends. No heroes are sent for it, and it can be had while another fight runs. */
  take(values: Omit<Values<Request>, keyof FightMessage>): void {
    this.#team = { cpid: '', teamPid: DataManager.getCurHeroTeam()?.teamInfo?.pid ?? 0 };
    this.fightOn(values);
  }

  /** Another fight for the heroes who were sent last, whatever the current team is by now. */
  fightOn(values: Omit<Values<Request>, keyof FightMessage>): void {
    const { cpid, teamPid } = this.#team;
    const token = EncodeHelper.SignKey(this.#steps.signed(values as never, cpid, teamPid).join(''));
    this.#model.request(this.#address as never, { ...values, cpid, teamPid, token } as never);
  }
}
