// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult } from './common';

export interface ChampionshipHeroUpInfoResponse extends Message, Optional<'team1' | 'team2' | 'team3' | 'battleNum1' | 'battleNum2' | 'battleNum3'> {
  actionResult?: ActionResult;
  team1?: string;
  team2?: string;
  team3?: string;
  /**
   * These three are strings, while `battleNum` of ChampionshipHeroUpResponse is a number. Convert
   * them before adding them up, since + would join "100" and "200" to "100200".
   */
  battleNum1?: string;
  battleNum2?: string;
  battleNum3?: string;
}
export const ChampionshipHeroUpInfoResponse = /* @__PURE__ */ messageClass<ChampionshipHeroUpInfoResponse>(
  'com.data.vo.full.ChampionshipHeroUpInfoResponse',
  '!actionResult@ team1$ team2$ team3$ battleNum1$ battleNum2$ battleNum3$',
  () => [ActionResult],
);

/**
 * Three separate strings rather than one list, each of which can be left undefined.
 */
export interface ChampionshipHeroUpRequest extends Message, Optional<'cpid1' | 'cpid2' | 'cpid3'> {
  cpid1?: string;
  cpid2?: string;
  cpid3?: string;
}
export const ChampionshipHeroUpRequest = /* @__PURE__ */ messageClass<ChampionshipHeroUpRequest>(
  'com.data.vo.full.ChampionshipHeroUpRequest',
  'cpid1$ cpid2$ cpid3$',
);

export interface ChampionshipHeroUpResponse extends Message, Optional<'pid' | 'state' | 'upPos' | 'battleNum'> {
  actionResult?: ActionResult;
  pid: number;
  state: number;
  upPos: number;
  /**
   * Marked # in the layout and so possibly undefined, unlike `pid`, `state` and `upPos`: test for
   * undefined, not for falsehood, or a 0 would count as missing.
   */
  battleNum?: number;
}
export const ChampionshipHeroUpResponse = /* @__PURE__ */ messageClass<ChampionshipHeroUpResponse>(
  'com.data.vo.full.ChampionshipHeroUpResponse',
  '!actionResult@ pid state upPos battleNum#',
  () => [ActionResult],
);
