import { openLogin, type Player } from '../../tools/play';

/** The first tap ends the typing of the story, unless it has just ended by itself. */
async function readStory(player: Player): Promise<void> {
  await player.tap('PlotFrame');
  await player.tapNow('PlotFrame');
}

/** Begins to play as a guest who knows the game: takes the gift for new characters and leaves the tutorial. */
export async function beginAsGuest(player: Player): Promise<void> {
  await createGuest(player);
  for (const word of ['领取', '点击空白处关闭', '关闭指引']) await player.tap(word);
}

/** Logs in as a guest from the login screen and makes a character. */
export async function createGuest(player: Player): Promise<void> {
  await openLogin(player, 'BtnFast');
  await player.tap('BtnFastLogin');
  await player.tap('已记下');
  await readStory(player);
  await player.type('InputNickname', '关羽');
  await player.tap('确定');
  await readStory(player);
  await player.tap('医者');
  await player.tap('踏入乱世');
  await player.tap('跳过剧情');
}
