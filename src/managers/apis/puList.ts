export interface PuListApis {
  model: {
    /** What the activity hub opens on next: a category from 0 to 6, or an activity by its id, which is above 1000. */
    deafultIdAndPid(value: number): void;
    /** Gold that won floors have gathered in the gain activity, its cap, what a floor adds, and the VIP level it needs. */
    gold: number;
    readonly goldMax: number;
    readonly addNum: number;
    readonly vip: number;
    /** Without rows it sets an activity's red dot: 1 lit, 0 dark, -1 hidden. */
    deleteHangUpViewData(rows: readonly object[], field: 'state', value: number, activityId: number): void;
  };
}
