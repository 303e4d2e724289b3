/** What an item of the bag is for: the `minor_type` of its row. */
export const ItemUse = {
  Chest: 1,
  /** Opens together with another item, its `need_item`. */
  Key: 3,
  Material: 4,
  /** A chest of whose things the player chooses one. */
  Choice: 7,
  /** So many make a piece of gear, or a hero. */
  Fragment: 12,
  HeroFragment: 13,
  /** Spent elsewhere. */
  Token: 21,
  // Lessons for the city's college, smithy and pharmacy
  SkillBook: 22,
  Drawing: 23,
  Recipe: 24,
} as const;
