import type { BattleApis } from './apis/battle';
import type { ChatApis } from './apis/chat';
import type { CityApis } from './apis/city';
import type { FormationApis } from './apis/formation';
import type { FriendApis } from './apis/friend';
import type { GashaponApis } from './apis/gashapon';
import type { HangupThreeApis } from './apis/hangupThree';
import type { LoginApis } from './apis/login';
import type { PassGameApis } from './apis/passGame';
import type { PuListApis } from './apis/puList';

/**
 * What modules offer each other: `getModelByName('Login')` gives what stands here under Login. Each entry is a small
 * interface in `apis/`; a module that is not loaded gives nothing, so callers skip it.
 */
export interface ModuleApis {
  Battle: BattleApis;
  Chat: ChatApis;
  City: CityApis;
  Formation: FormationApis;
  Friend: FriendApis;
  Gashapon: GashaponApis;
  HangupThree: HangupThreeApis;
  Login: LoginApis;
  PassGame: PassGameApis;
  PuList: PuListApis;
}
