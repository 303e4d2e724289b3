import { expect, test } from 'vitest';
import { enterHome } from '../../tools/play';
import { openGame } from './player';

test('heroes of the map are beaten and won over, and provinces raided', async () => {
  const player = await openGame();
  const { page } = player;
  await enterHome(page, 'grown001');
  await player.tap('BtnClose');
  await player.idle();
  // The way to the provinces is the last of the entries on the right.
  await page.mouse.move(590, 600);
  await page.mouse.wheel(0, 1000);
  await player.tap('九州');
  await player.tap('侦察');
  await player.waitFor('侦察中');
  await player.tap('BtnClose');
  await player.idle();
  // The hall that leads there.
  await player.tapNow('BtnClose');
  await player.idle();

  await player.tap('集市');
  await player.idle();
  await player.tap('购买');
  await player.tap('程远志');
  await player.tap('单挑');
  await player.idle();
  await player.tap('出战');
  await player.skipTo('招降');
  await player.idle();
  // Nobody of this rank resists the best thing to throw.
  await player.tap('捆仙索');
  await player.skipTo('招降成功！');
  await player.tap('山贼');
  expect(await player.texts()).not.toContain('程远志');
  await player.tap('BtnClose');

  // Meanwhile the scouts have come back.
  await page.evaluate(() =>
    fetch('/dev/pass', { method: 'POST', body: new URLSearchParams({ hours: '0.2' }) }),
  );
  await player.tap('免费');
  await player.tap('点击空白处关闭');
  await player.idle();
  await player.tap('九州');
  await player.idle();
  await player.tap('探险');
  await player.idle();
  await player.tap('进攻');
  await player.skipTo('确认');
  await player.waitFor('侦察次数：9/10');
  expect(await player.texts()).not.toContain('探险');
  expect(player.errors).toEqual([]);
});
