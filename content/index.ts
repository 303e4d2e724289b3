// Written by `npm run resources`: a line for each file in tables/ and texts/.

export interface Tables {
  /**
   * The type comes through `typeof import(...)`, which TypeScript erases, so using this interface
   * loads none of the tables. It is whatever the module exports by default, so a renamed or
   * dropped column shows up at type checking where the interface is used.
   */
  JsonAccess: typeof import('./tables/JsonAccess').default;
  JsonAccessIcon: typeof import('./tables/JsonAccessIcon').default;
  JsonAnimSize: typeof import('./tables/JsonAnimSize').default;
  JsonArtifact: typeof import('./tables/JsonArtifact').default;
  JsonBecomeStrongthcom: typeof import('./tables/JsonBecomeStrongthcom').default;
  JsonCapacity: typeof import('./tables/JsonCapacity').default;
  JsonConsumeItem: typeof import('./tables/JsonConsumeItem').default;
  JsonFood: typeof import('./tables/JsonFood').default;
  JsonFuShi: typeof import('./tables/JsonFuShi').default;
  /**
   * Not the same table as `JsonFuShi`, though only a suffix and a capital set the names apart: the
   * merchant takes the ids and qualities of his stones from this one, while the atlas of icons
   * reads `head_icon` from the other.
   */
  JsonFushiNew: typeof import('./tables/JsonFushiNew').default;
  JsonHangup: typeof import('./tables/JsonHangup').default;
  JsonHangupDrop: typeof import('./tables/JsonHangupDrop').default;
  JsonHangupGift: typeof import('./tables/JsonHangupGift').default;
  JsonHangupStar: typeof import('./tables/JsonHangupStar').default;
  JsonHero: typeof import('./tables/JsonHero').default;
  JsonHeroFragment: typeof import('./tables/JsonHeroFragment').default;
  JsonHerosLevelup: typeof import('./tables/JsonHerosLevelup').default;
  JsonItemArm: typeof import('./tables/JsonItemArm').default;
  JsonItemCatch: typeof import('./tables/JsonItemCatch').default;
  JsonItemDirect: typeof import('./tables/JsonItemDirect').default;
  JsonNumericCell: typeof import('./tables/JsonNumericCell').default;
  JsonOpenConditions: typeof import('./tables/JsonOpenConditions').default;
  JsonPetgod: typeof import('./tables/JsonPetgod').default;
  JsonResBase: typeof import('./tables/JsonResBase').default;
  JsonSkill: typeof import('./tables/JsonSkill').default;
  JsonSkillBuff: typeof import('./tables/JsonSkillBuff').default;
  JsonSkillCell: typeof import('./tables/JsonSkillCell').default;
  /**
   * The module's path has the same spelling, `Fargment`, so a rename here alone would leave the
   * import unresolved.
   */
  JsonTemperamentsFargment: typeof import('./tables/JsonTemperamentsFargment').default;
  JsonTreasure: typeof import('./tables/JsonTreasure').default;
  JsonVip: typeof import('./tables/JsonVip').default;
  JsonVipLevelup: typeof import('./tables/JsonVipLevelup').default;
  JsonZhenQi: typeof import('./tables/JsonZhenQi').default;
}

/**
 * Works like `Tables`, with the modules under texts/: the key equals the module's name, and the
 * type follows its default export without loading it.
 */
export interface Texts {
  battle: typeof import('./texts/battle').default;
  boot: typeof import('./texts/boot').default;
  breakdown: typeof import('./texts/breakdown').default;
  common: typeof import('./texts/common').default;
  createCharacter: typeof import('./texts/createCharacter').default;
  formation: typeof import('./texts/formation').default;
  hangup: typeof import('./texts/hangup').default;
  items: typeof import('./texts/items').default;
  login: typeof import('./texts/login').default;
  union: typeof import('./texts/union').default;
}
