/*
 * Plays the halo screen against a server that runs in the same process. Buttons are tapped by
 * their labels; then pictures and texts are checked, and the client's halos and silver are
 * compared with what the server holds for the same player. The game is started once for the whole
 * file, and the small helpers at the top gather the checks that recur.
 */
import { expect, test, vi } from 'vitest';
import { GUIDED_BLESSING } from '#data/blessing';
import { ResourceType } from '#data/ResourceType';
import { roomFor } from '#helpers/bagRoom';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { capacitiesOf, piecesOf } from '#server/belongings/things';
import { profileOf } from '#server/core/profile';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startFeature } from '../../../test/feature';
import type { HaloModel } from './HaloModel';
import type { HaloView } from './HaloView';

const game = await startFeature(startGrownPlayer, 'Halo');
const { loseAnswer, player, said, see, tapAll } = game;
const model = (): HaloModel => ModuleManager.getModelByName('Halo') as never;
const view = (): HaloView => ModuleManager.getViewByName('Halo') as never;
const HALOS = ResourceType.GenuineEnergyBid;

/** How many steps are lit, from the first one on, and how many threads between them. */
const lit = (): number[] => {
  const { Img1, Img2, Img3, Img4, Img5, Connect2, Connect3, Connect4, Connect5 } = view();
  // Whatever does not wear the dark picture counts as lit, as each lit step has a picture of its
  // own. With the third step reached the result is [3, 2].
  const count = (skins: { skin: string }[], dark: string): number =>
    skins.filter(({ skin }) => skin !== `images/Halo/${dark}.png`).length;
  return [
    count([Img1, Img2, Img3, Img4, Img5], 'step'),
    count([Connect2, Connect3, Connect4, Connect5], 'thread'),
  ];
};

/** How many blessings were paid since the player had so much silver. The heroes go on earning a little. */
const paidSince = (silver: number): number =>
  Math.round((silver - DataManager.userValue.silver) / 60_000) + 0;

/** Both sides know the same halos and the same silver. */
async function agree(): Promise<void> {
  // The halos have to agree at once, whereas the silver may reach the client a moment later and is
  // waited for.
  expect(DataManager.HaloTeams).toHaveLength(piecesOf(player, HALOS).length);
  await vi.waitFor(() => expect(DataManager.userValue.silver).toBe(profileOf(player).silver));
}

test('the ladder lights up for gold, and falls with its threads after a blessing', async () => {
  // Nobody pays before having read how much.
  game.openHastily('Halo', '直升顶级', '猎命一次');
  await see('第一阶');
  // Still on the first step: the hasty taps have led neither to a jump nor to a blessing.
  expect(lit()).toEqual([1, 0]);
  const { gold, silver } = DataManager.userValue;
  tapAll('直升顶级');
  await see('第五阶');
  // Gives the climb time to end. The fifth step is lit after 390 ms and its tween is over at 710.
  game.screen.pass(1000);
  expect([lit(), DataManager.userValue.gold]).toEqual([[5, 4], gold - 800]);
  tapAll('直升顶级');
  await see('已经在最高一阶了');

  // With chance held at 0.99 the outcome is known: the halo named below, and a fall back to the
  // first step.
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0.99);
  const owned = DataManager.HaloTeams.length;
  tapAll('猎命一次');
  await see('获得以下光环');
  luck.mockRestore();
  expect(game.screen.texts()).toContain('真龙光环');
  expect([DataManager.HaloTeams.length, paidSince(silver)]).toEqual([owned + 1, 1]);
  tapAll('CloseBg');
  // The fall starts when the popup closes, so the time for it has to pass after that tap.
  game.screen.pass(1000);
  expect([model().star, lit()]).toEqual([1, [1, 0]]);
  await agree();
});

test('a blessing whose answer is lost has brought its halo, and the player can go on', async () => {
  game.open('Halo');
  const { length } = DataManager.HaloTeams;
  // The second function tells when the server has done its part: there the player already owns one
  // more halo, whether or not the client has heard of it.
  await loseAnswer(
    () => tapAll('猎命一次'),
    () => piecesOf(player, HALOS).length > length,
  );
  await see('获得以下光环');
  tapAll('CloseBg');
  await agree();
  tapAll('猎命一次');
  await see('获得以下光环');
  tapAll('CloseBg');
  // One halo for each of the two taps: the lost answer has neither swallowed a halo nor doubled
  // one.
  expect(DataManager.HaloTeams).toHaveLength(length + 2);
});

test('the first blessing of the tutorial is free, once', async () => {
  const guided = { step_point: GUIDED_BLESSING, ext_First: [0, 0, 1] };
  // Each side needs a copy of its own. With a shared array, clearing the flag on the client would
  // clear it on the server too.
  for (const side of [DataManager.userValue, profileOf(player)]) Object.assign(side, structuredClone(guided));
  game.open('Halo');
  await see('银币：0');
  const { silver } = DataManager.userValue;
  tapAll('猎命一次');
  await see('获得以下光环');
  tapAll('CloseBg');
  await see('银币：6万');
  // toBe tells -0 from 0. A little silver earned in the meantime rounds to -0, which the + 0 in
  // paidSince turns into 0.
  expect(paidSince(silver)).toBe(0);
  // Leaves the tutorial again, so that the tests that follow don't run on its guided step.
  for (const side of [DataManager.userValue, profileOf(player)]) side.step_point = 0;
});

test('thirty blessings need room for thirty, and nobody blesses without silver', async () => {
  game.open('Halo');
  await see('本阶可得');
  // Worn halos are left out of the reckoning of room, so their number is taken off the total.
  const worn = DataManager.HaloTeams.length - DataManager.getUnequippedHaloArr(DataManager.HaloTeams).length;
  const setRoom = (room: number): void => {
    const spare = DataManager.HaloTeams.length - worn;
    // Both sides get the same capacity. With 12 halos, 2 of them worn, a room of 29 takes 10 + 29
    // = 39.
    capacitiesOf(player)[4] = DataManager.HaloMaxNum = spare + room;
    expect(roomFor(HALOS)).toBe(room);
  };
  setRoom(29);
  const before = DataManager.userValue.silver;
  tapAll('猎命三十次');
  await see('光环背包空位不足，请先整理或扩充');
  // A client that doesn't ask itself is refused as well.
  model().doGetHaloStart(30);
  // splice empties the list while reading it, so that a message can't be mistaken for the answer
  // to a later request.
  await vi.waitFor(() => expect(said.splice(0)).toEqual(['光环背包空位不足，请先整理或扩充']));
  expect(paidSince(before)).toBe(0);

  setRoom(300);
  // Each round costs 30 times 60,000 = 1,800,000 silver, so the loop ends when another can't be
  // paid. The room of 300 is enough for ten rounds.
  while (DataManager.userValue.silver >= 1_800_000) {
    const { length } = DataManager.HaloTeams;
    tapAll('猎命三十次');
    await see('获得以下光环');
    expect(DataManager.HaloTeams).toHaveLength(length + 30);
    tapAll('CloseBg');
  }
  await agree();
  // Goes past the check in the view, so it is the server that has to refuse for want of silver.
  model().doGetHaloStart(30);
  await vi.waitFor(() => expect(said.splice(0)).toEqual(['银币不足']));
  await agree();
});
