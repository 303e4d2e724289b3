export interface BattleApis {
  model: {
    /** Whether a battle is being shown. */
    readonly isBattle: boolean;
    readonly BattleKey: string | undefined;
    /** The request that started the fight, for its result screen. */
    parameter: unknown;
    /** Shows a stored battle again. */
    doCheckBattleRecord(battleKey: string): void;
  };
  view: {
    /** Goes to the end of the battle; with `force` whatever the player's level is. */
    skipDialogue(force?: boolean): void;
  };
}
