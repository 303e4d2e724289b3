export interface PuListApis {
  model: {
    /** What the activity hub opens on next: a category from 0 to 6, or an activity by its id, which is above 1000. */
    deafultIdAndPid(value: number): void;
  };
}
