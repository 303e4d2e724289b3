import { openLogin, type Player } from '../../tools/play';

/** The first tap ends the typing of the story, unless it has just ended by itself. */
async function readStory(player: Player): Promise<void> {
  await player.tap('PlotFrame');
  await player.tapNow('PlotFrame');
}

/** Logs in as a guest from the login screen, makes a character and begins to play. */
export async function beginAsGuest(player: Player): Promise<void> {
  await openLogin(player, 'BtnFast');
  await player.tap('BtnFastLogin');
  await readStory(player);
  await player.type('InputNickname', '关羽');
  await player.tap('确定');
  await readStory(player);
  await player.tap('医者');
  await player.tap('踏入乱世');
  await player.tap('跳过剧情');
}
