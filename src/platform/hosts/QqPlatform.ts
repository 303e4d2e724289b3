import { type MiniGameRuntime, MiniGamePlatform } from './MiniGamePlatform';

declare const qq: MiniGameRuntime;

let instance: MiniGamePlatform | undefined;

/** The game as a mini game of QQ. */
export const QqPlatform = { Create: (): MiniGamePlatform => (instance ??= new MiniGamePlatform(qq)) };
