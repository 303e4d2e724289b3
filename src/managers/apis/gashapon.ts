export interface GashaponApis {
  model: {
    /** Whether a hero can be drawn for nothing now; unknown before the server has told. */
    readonly hasFreeDraw: boolean | undefined;
  };
}
