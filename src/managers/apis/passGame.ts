export interface PassGameApis {
  model: {
    /** The number of the next boss wave: 1 before the first run, 6 after the last wave. */
    readonly waveNum: number;
    /** Asks for the fight against the next wave. */
    doReusePassBattleFight(): void;
  };
}
