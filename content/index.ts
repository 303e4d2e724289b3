// Written by `npm run resources`: a line for each file in tables/ and texts/.

export interface Tables {
  JsonResBase: typeof import('./tables/JsonResBase').default;
}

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
