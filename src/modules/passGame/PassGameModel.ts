import { FightRequest } from '#controls/FightRequest';
import { passGame } from '#data/addresses/passGame';
import type { ResourceValue } from '#data/messages/common';
import type { PassBattleGetInfoResponse } from '#data/messages/modules/passGame';
import { Model } from '#framework/Model';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';

interface Events {
  /** A difficulty is known; `asked` is 0 when the server has chosen it. */
  arrived: [asked: number];
  changed: [];
  swept: [rewards: ResourceValue[]];
}

const FIRST_WAVE = 1;

/** Bosses in waves, which one team fights one after the other. */
export class PassGameModel extends Model<Events> {
  passGetInfo: PassBattleGetInfoResponse | undefined;
  waveNum = FIRST_WAVE;
  /** The difficulty that was tried last. */
  #bossId = 0;

  readonly #fight = new FightRequest(this, passGame.passBattleFight, {
    signed: ({ bossId, waveNum }, cpid) => [bossId, waveNum, cpid, DataManager.userValue.id],
    refused: (request) => {
      if (request?.waveNum === FIRST_WAVE) this.doPassBattleGetInfo(this.#bossId);
      // The field of the last wave waits for this one: the run is over.
      else ModuleManager.getModelByName('Battle')?.leave();
    },
    begun: (_reply, request) => {
      this.waveNum = request!.waveNum + 1;
      if (request!.waveNum !== FIRST_WAVE || !this.passGetInfo) return;
      this.passGetInfo.remainFightNum -= 1;
      this.dispatchEvent('changed');
    },
    // The player may look at another difficulty by now.
    over: () => this.doPassBattleGetInfo(this.passGetInfo?.bossId),
  });

  override initialize(): void {
    this.onGranted(passGame.passBattleGetInfo, (reply, request) => {
      this.passGetInfo = reply;
      this.dispatchEvent('arrived', [request?.bossId ?? 0]);
    });
    this.onGranted(passGame.passBattleMopUp, ({ remainFightNum, values }) => {
      if (this.passGetInfo) this.passGetInfo.remainFightNum = remainFightNum;
      this.dispatchEvent('swept', [values]);
    });
  }

  /** Without a difficulty the server chooses one. */
  doPassBattleGetInfo(bossId = 0): void {
    this.request(passGame.passBattleGetInfo, { bossId });
  }

  doPassBattleFight(bossId: number): void {
    this.#bossId = bossId;
    this.#fight.send({ bossId, waveNum: FIRST_WAVE });
  }

  doReusePassBattleFight(): void {
    this.#fight.fightOn({ bossId: this.#bossId, waveNum: this.waveNum });
  }

  doPassBattleMopUp(bossId: number): void {
    this.request(passGame.passBattleMopUp, { bossId });
  }
}
