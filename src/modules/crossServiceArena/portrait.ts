import { GameConfig } from '#managers/GameConfig';

/** The picture of a player's look. */
export const portraitOf = (look: number): string => GameConfig.getSpritePath('HeadIcon', `character_${look}`);
