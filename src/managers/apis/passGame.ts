export interface PassGameApis {
  model: {
    /** The number of the next boss wave; 6 after the last one. */
    readonly waveNum: number;
    /** Asks for the fight against the next wave. */
    doReusePassBattleFight(): void;
  };
}
