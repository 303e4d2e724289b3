import { FightRequest } from '#controls/FightRequest';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import { unionJoin } from '#data/addresses/unionJoin';
import type { FamilyConstructResponse, FamilyMainInfoResponse } from '#data/messages/modules/unionJoin';
import { Model } from '#framework/Model';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { signed } from '#managers/global/signed';
import { GlobalModel } from '#managers/GlobalModel';

export const unionLevelNum = (): number =>
  Math.max(...Object.keys(DataManager.getJson('JsonGuildLevelup')).map(Number));

type Growth = Pick<FamilyConstructResponse, 'familyLevel' | 'familyExp' | 'familyExpMax'>;

interface Events {
  unionJsonMaionInfoEvent: [];
  /** The open page has to ask anew. */
  unionChangedEvent: [];
}

/** What all pages share. What one page says is kept by it; it asks by `askServer`. */
export class UnionJoinModel extends Model<Events> {
  /** The guild's main record. It is there before any page opens. */
  familyMainInfo: FamilyMainInfoResponse | undefined;
  /** `dungeonFight.send({ floor })` */
  readonly dungeonFight = new FightRequest(this, unionJoin.familyCopyFightReq, {
    signed: ({ floor }, cpid) => [floor, cpid],
    refused: () => this.dispatchEvent('unionChangedEvent'),
  });
  /** `invaderFight.send({ bossPid, bossType })`. This fight has no result screen, so its reward is told here. */
  readonly invaderFight = new FightRequest(this, unionJoin.familySecretfightReq, {
    signed: ({ bossPid }, cpid) => [bossPid, cpid],
    answered: () => this.dispatchEvent('unionChangedEvent'),
    begun: (reply) => {
      this.grow(reply);
      this.#invader = reply.familySecret?.bossId;
    },
    over: () => {
      const { reward } = DataManager.getJsonItem('JsonFamilyMonster', this.#invader ?? 0) ?? {};
      const values = ResourceHelper.itemStrToValue(reward) ?? [];
      RewardPopup.Show(values, text('union_rqzj'), text('union_scrgxnhdyxjl'));
    },
  });
  #invader: number | undefined;

  override initialize(): void {
    GlobalModel.instance.addEventListener('monthlyBuyCard', this, this.sendEnvelope);
  }

  doFamilyMainInfo(): void {
    this.askServer(unionJoin.unionJoinMaionInfoReq, {}, (reply) => {
      this.familyMainInfo = reply;
      this.dispatchEvent('unionJsonMaionInfoEvent');
    });
  }

  /** A construction or a beaten boss has brought the guild further. */
  grow({ familyLevel, familyExp, familyExpMax }: Growth): void {
    Object.assign(this.familyMainInfo ?? {}, { exp: familyExp, expMax: familyExpMax });
    Object.assign(this.familyMainInfo?.family ?? {}, { level: familyLevel });
    this.dispatchEvent('unionJsonMaionInfoEvent');
  }

  /** One that was paid for goes to the guild as soon as the payment arrives, whatever the player looks at by then. */
  protected sendEnvelope(_chargeId: string, _money: number, _gold: number, params: number): void {
    const kinds = Object.values(DataManager.getJson('JsonFamilyRed'));
    const kind = kinds.find(({ red_index }) => red_index === params);
    if (!kind) return;
    const { id, red_glod, red_message } = kind;
    const request = { redPid: red_glod, redNum: 1, redContent: red_message, redType: id, redCharge: params };
    const token = signed(red_glod, 1, red_message, id, params);
    this.askServer(unionJoin.familyRedGiftReq, { ...request, token }, ({ values }) => {
      if (values.length) RewardPopup.Show(values, text('union_scrfhb'), text('union_scrgxnhdjl'));
      this.dispatchEvent('unionChangedEvent');
    });
  }
}
