import { type MiniGameRuntime, MiniGamePlatform } from './MiniGamePlatform';

declare const wx: MiniGameRuntime;

let instance: MiniGamePlatform | undefined;

/** The game as a mini game of WeChat. */
export const WechatPlatform = { Create: (): MiniGamePlatform => (instance ??= new MiniGamePlatform(wx)) };
