// Written by `npm run resources`: a line for each file in tables/ and texts/.

export interface Tables {
  JsonResBase: typeof import('./tables/JsonResBase').default;
}

export interface Texts {
  boot: typeof import('./texts/boot').default;
}
