export interface CityApis {
  model: {
    /** Whether an item would teach nothing new: as far as is known, since each building tells only when it is asked. */
    hasLearnt(item: number): boolean;
  };
}
