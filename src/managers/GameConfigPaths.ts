/**
 * Builds the relative addresses of resources from names, without checking that a file exists. The
 * functions are pure string templates that hold no state, so they can be called in any order.
 * GameConfig spreads them into itself, which works because none of them uses "this". Names go in
 * as given, so a wrong one shows up only when the address is loaded.
 */
type Name = string | number;

/**
 * Changes the first character only: "HangupThree" becomes "hangupThree", and an empty name stays
 * empty.
 */
const lowerFirst = (name: string): string => name.charAt(0).toLowerCase() + name.slice(1);
/**
 * Fixes the folder first and takes the name later: picture('Hero')(7) gives "sprites/Hero/7.png".
 */
const picture = (folder: string) => (name: Name) => `sprites/${folder}/${name}.png`;

/** Where every resource lies, relative to the loader's base address. */
export const paths = {
  /** A picture inside an atlas. */
  getImagePath: (dir: string, name: Name, ext = 'png') => `images/${dir}/${name}.${ext}`,
  getAtlasPath: (name: string) => `res/atlas/images/${name}.atlas`,
  getAnimationPath: (name: Name) => `res/atlas/animation/${name}.atlas`,
  getLangPath: (name: string, ext = 'json') => `lang/cn/${name}.${ext}`,
  getJsonPath: (name: string, ext = 'json') => `json/cn/${name}.${ext}`,
  getUIJsonPath: (module: string, scene: string) => `ui/modules/${lowerFirst(module)}/ui/${scene}.json`,
  // Only the folder is lowered, the file keeps its capital: "Login" gives
  // "com/modules/login/Login.js".
  getJsCodeModulePath: (module: string) => `com/modules/${lowerFirst(module)}/${module}.js`,

  // The zeros are a fixed prefix, not padding: frame 3 ends in "0003", but frame 12 in "00012".
  getPixelRoleImagePath: (role: Name, action: string, frame: Name) =>
    `animation/${role}/${role}_${action}_move_000${frame}.png`,
  getPixelRoleBigImagePath: (role: Name, index: Name) => `animation/${role}/${role}_0${index}.png`,
  getRoleImagePath: (role: Name, name: Name, frame: Name) => `animation/${role}/${name}_000${frame}.png`,
  getHaloImagePath: (name: Name) => `animation/${name}/0000000.png`,
  getSpineAnimationPath: (name: Name) => `spine/${name}/${name}.sk`,
  getFntPath: (name: string) => `bitmapFont/${name}.fnt`,

  // The extension is passed without its dot.
  getSpritePath: (dir: string, name: Name, ext = 'png') => `sprites/${dir}/${name}.${ext}`,
  getBackgroundImagePath: (name: Name, ext = 'png') => `sprites/Background/${name}.${ext}`,
  getWebImagePath: (name: Name, ext = 'png') => `sprites/Web/${name}.${ext}`,
  getHeroImagePath: picture('Hero'),
  getHeadImagePath: picture('HeadIcon'),
  getItemImagePath: picture('ItemIcon'),
  getEquipImagePath: picture('EquipIcon'),
  getCatchItemImagePath: picture('CatchItem'),
  getFoodImagePath: picture('FoodIcon'),
  getSkillImagePath: picture('SkillIcon'),
  getFrameImagePath: picture('IconFrame'),
  getTemperamentImagePath: picture('Temperament'),
  getTemperamentStrengthenImagePath: picture('Temperament'),
  getRankMatchImagePath: picture('RankMatch'),
  getPlayImagePath: picture('Play'),
  getMailImagePath: picture('MailIcon'),
  getLogoImagePath: () => 'sprites/logo.png',

  getSoundPath: (name: Name) => `audio/sound/${name}.wav`,
  getMusicPath: (name: Name) => `audio/music/${name}.mp3`,
};
