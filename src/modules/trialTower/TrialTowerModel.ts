import { FightRequest } from '#controls/FightRequest';
import { trialTower } from '#data/addresses/trialTower';
import { TowerRoleValue, type TowerInfoResponse } from '#data/messages/modules/trialTower';
import { Model } from '#framework/Model';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

interface Events {
  changed: [];
  /** A fight for a floor that somebody holds begins. */
  contested: [];
}

/** So many floors lie between two that can be held. */
const GROUP = 5;

/** Where the player stands in the tower, and who holds its floors. */
export class TrialTowerModel extends Model<Events> {
  towerInfo: TowerInfoResponse | undefined;
  #wanted = 0;

  /** `climb.send({ floor })` fights for the next floor. */
  readonly climb = new FightRequest(this, trialTower.challenge, {
    signed: ({ floor }, cpid) => [cpid, floor, DataManager.userValue.id],
    refused: () => this.doTrialTower(),
    over: () => this.doTrialTower(),
  });

  /** Takes a floor; one that nobody holds, whose `characterId` is 0, without a fight. */
  readonly #occupation = new FightRequest(this, trialTower.resetTower, {
    signed: ({ floor }, cpid) => [cpid, floor, DataManager.userValue.id],
    isWon: (request) => request?.characterId === 0,
    refused: () => this.doTrialTower(),
    begun: () => this.dispatchEvent('contested'),
    over: (won) => {
      if (won) speaker.toast(text('成功占领第{0}层', this.#wanted));
      // Nobody leaves it unasked for another one before the answer comes.
      if (won && this.towerInfo) this.towerInfo.mineFLoor = this.#wanted;
      this.doTrialTower();
    },
  });

  override initialize(): void {
    this.onGranted(trialTower.trialTower, (reply) => {
      this.towerInfo = reply;
      this.dispatchEvent('changed');
    });
  }

  get towerTop(): number {
    const floors = Object.values(DataManager.getJson('JsonTower')).map(({ tower_floor }) => tower_floor);
    return Math.max(0, ...floors);
  }

  /** The floor that ends the group in which the player fights. */
  get groupTop(): number {
    return Math.min(GROUP * Math.ceil((this.towerInfo?.curFloor ?? 1) / GROUP), this.towerTop);
  }

  /** The floors that can be held, from the top down; who holds none has the id 0. */
  get tower(): TowerRoleValue[] {
    return Array.from({ length: Math.floor(this.towerTop / GROUP) }, (_, index) =>
      this.holderOf((index + 1) * GROUP),
    ).reverse();
  }

  holderOf(floor: number): TowerRoleValue {
    const holder = this.towerInfo?.towerRoles.findLast(({ floorId }) => floorId === floor);
    return holder ?? new TowerRoleValue({ floorId: floor, id: 0, nickname: '' });
  }

  doTrialTower(): void {
    this.request(trialTower.trialTower);
  }

  occupy({ floorId: floor, id: characterId }: TowerRoleValue): void {
    this.#wanted = floor;
    this.#occupation.send({ floor, characterId });
  }
}

/** The server's id follows the name. */
export const masterName = ({ nickname = '' }: TowerRoleValue): string => nickname.split('_')[0]!;
