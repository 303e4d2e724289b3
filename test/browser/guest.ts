import { openLogin, type Player } from '../../tools/play';

/** Logs in as a guest from the login screen, makes a character and begins to play. */
export async function beginAsGuest(player: Player): Promise<void> {
  await openLogin(player, 'BtnFast');
  await player.tap('BtnFastLogin');
  for (let tap = 0; tap < 2; tap++) await player.tap('PlotFrame');
  await player.type('InputNickname', '关羽');
  await player.tap('确定');
  for (let tap = 0; tap < 2; tap++) await player.tap('PlotFrame');
  await player.tap('医者');
  await player.tap('踏入乱世');
  await player.tap('跳过剧情');
}
