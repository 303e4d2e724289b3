/** Pictures that layouts name. A file of the folder `images` is an atlas: its "x" is shown by "images/Common/x.png". */
interface Atlases {
  /**
   * The keys become part of the picture paths, so each must equal its file's name. These imports
   * are types only and load no picture module.
   */
  Battle: typeof import('./images/Battle').default;
  City: typeof import('./images/City').default;
  Town: typeof import('./images/Town').default;
  Common: typeof import('./images/Common').default;
  Controls: typeof import('./images/Controls').default;
  CreateCharacter: typeof import('./images/CreateCharacter').default;
  Events: typeof import('./images/Events').default;
  FlyBirdGame: typeof import('./images/FlyBirdGame').default;
  Halo: typeof import('./images/Halo').default;
  HangupThree: typeof import('./images/HangupThree').default;
  Icon: typeof import('./images/Icon').default;
  Load: typeof import('./images/Load').default;
  Login: typeof import('./images/Login').default;
  Maze: typeof import('./images/Maze').default;
  Sites: typeof import('./images/Sites').default;
}

/**
 * Builds a union of paths for each atlas, then joins them by indexing with all keys: Halo's thread
 * gives images/Halo/thread.png. Intersecting with string leaves out keys that are no text.
 */
export type PictureName = {
  [Atlas in keyof Atlases]: `images/${Atlas}/${keyof Atlases[Atlas] & string}.png`;
}[keyof Atlases];
