import { FONT_LIST } from '#engine/LoaderFonts';
import { GameConfig } from '#managers/GameConfig';
import { lookOf } from './looks';
import { listOf } from './tableFiles';

/** The others show all texts in the system's font. */
export const usesOwnFont = (): boolean =>
  !GameConfig.isMiniGame && !['dunelo_ios', 'dunelo_android'].includes(GameConfig.LOGIN_PLATFORM);

/** Landscape, title and letters of the boot screen, without which it would look bare. */
export function bootFiles(): string[] {
  const { logo, background } = lookOf(GameConfig.LOGIN_PLATFORM);
  const pictures = [background, ...(logo ? [logo] : [])].map((name) =>
    GameConfig.getBackgroundImagePath(name),
  );
  return usesOwnFont() ? [...pictures, 'py.ttf'] : pictures;
}

/** They are on their way while the boot screen, which asks for one after the other, gets its own. */
export const loginFiles = (): string[] => [
  FONT_LIST,
  ...(['language', 'tables'] as const).map(listOf),
  GameConfig.getLangPath('JsonLanguage'),
  GameConfig.getAtlasPath('Common'),
  GameConfig.getAtlasPath('Login'),
  GameConfig.getUIJsonPath('Login', 'LoginModule'),
];
