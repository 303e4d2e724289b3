import type { BattleRewardResponse } from '#data/messages/modules/battle';

export interface BattleApis {
  model: {
    /** Whether a battle is being shown. */
    readonly isBattle: boolean;
    readonly BattleKey: string | undefined;
    /** Which kind of battle it is, as the server numbers them. */
    readonly battleType: number;
    /** Whether it was fought before and is only shown again. */
    readonly isReplay: boolean;
    /** Who has won, and what it has brought, once that is known. */
    readonly rewardValue: BattleRewardResponse | undefined;
    /** The request that started the fight, for its result screen. */
    parameter: unknown;
    /** Shows a stored battle again. When that can't be, the game hears "battleError". */
    doCheckBattleRecord(battleKey: string): void;
    /** Leaves the battle wherever it stands. */
    leave(): void;
  };
  view: {
    /** Goes to the end of the battle; with `force` whatever the player's level is. */
    skipDialogue(force?: boolean): void;
  };
}
