export interface BattleApis {
  model: {
    /** Whether a battle is being shown. */
    readonly isBattle: boolean;
    /** The request that started the fight, for its result screen. */
    parameter: unknown;
  };
}
