import { unionJoin } from '#data/addresses/unionJoin';
import type { FamilyConstructResponse, FamilyMainInfoResponse } from '#data/messages/modules/unionJoin';
import { Model } from '#framework/Model';
import { DataManager } from '#managers/DataManager';

export const unionLevelNum = (): number =>
  Math.max(...Object.keys(DataManager.getJson('JsonGuildLevelup')).map(Number));

type Growth = Pick<FamilyConstructResponse, 'familyLevel' | 'familyExp' | 'familyExpMax'>;

/** What all pages share. What one page says is kept by it; it asks by `askServer`. */
export class UnionJoinModel extends Model<{ unionJsonMaionInfoEvent: [] }> {
  /** The guild's main record. It is there before any page opens. */
  familyMainInfo: FamilyMainInfoResponse | undefined;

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
}
