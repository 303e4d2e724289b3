/** The atlases: a file each, whose picture "x" is shown by the path "images/Common/x.png". */
interface Atlases {
  Battle: typeof import('./atlases/Battle').default;
  City: typeof import('./atlases/City').default;
  Common: typeof import('./atlases/Common').default;
  Controls: typeof import('./atlases/Controls').default;
  Icon: typeof import('./atlases/Icon').default;
  Load: typeof import('./atlases/Load').default;
}

/** Every picture that a layout can name. */
export type PictureName = {
  [Atlas in keyof Atlases]: `images/${Atlas}/${keyof Atlases[Atlas] & string}.png`;
}[keyof Atlases];
