/*
 * Plays the tutorial in a real browser by tapping only where it points, and compares the texts
 * read with the content tables. obeyUntil runs inside the page, moves the stage on and returns at
 * the next text not yet read. The test collects these until the player is left alone, in one run
 * also restarting after each.
 */
import { expect, test } from 'vitest';
import rows from '#content/tables/JsonGuideNewSteps';
import { arrive, openLogin, type Player } from '../../tools/play';
import { createGuest } from './guest';
import { openGame } from './player';

/** The whole tutorial, by what is to be read at each of its steps. */
const words = [10000, 10001, 10002, 10102, 10105, 10302, 10303, 10508, 10301].map((step) => {
  const { lines, tips } = rows[step]!;
  // Of lines such as "a#b|c#d" only the first entry counts, and of that the part behind the #,
  // here "b". Steps without lines show their tips.
  return lines ? lines.split('|')[0]!.split('#')[1]! : tips;
});

/**
 * Does nothing but what the finger says, until one of these texts is said; gives that text, or "" when the player is left
 * alone. Looks at names only, since reading the whole screen at every turn takes most of the time.
 */
const obeyUntil = (player: Player, wanted: readonly string[]): Promise<string | undefined> =>
  player.page.evaluate(async (all) => {
    const { stage } = window.inspect!.screen;
    type Thing = (typeof stage.children)[number];
    // An invisible node hides its children too, so the search stops there.
    const named = (node: Thing, name: string): Thing[] =>
      node.visible
        ? [...(node.name === name ? [node] : []), ...node.children.flatMap((child) => named(child, name))]
        : [];
    let lastSeen = performance.now();
    for (let turn = 0; turn < 5000; turn++) {
      const said = named(stage, 'GuideDesc').map((label) => (label as Thing & { text: string }).text);
      const found = all.find((text) => said.includes(text));
      if (found) return found;
      const isLed = named(stage, 'GuidePopup').length + named(stage, 'DialoguePopup').length > 0;
      if (isLed) lastSeen = performance.now();
      else if (performance.now() - lastSeen > 5000) return '';
      // A dialogue comes first, as it has to be tapped away before the finger can be followed.
      const target = ['DialogueFrame', 'Lines', 'Circel'].flatMap((name) => named(stage, name))[0];
      if (target) {
        const { x, y } = target.localToGlobal(target.width / 2, target.height / 2);
        stage.pointerDown(x, y);
        stage.pointerUp(x, y);
      }
      // Eight frames of 50 ms give the game 400 ms to react, and each timeout lets replies from
      // the server in.
      for (let frame = 0; frame < 8; frame++) {
        stage.update(50);
        await new Promise((done) => setTimeout(done));
      }
    }
    // Distinct from "": the player was still being led after 5000 turns, which the test reports as
    // a failure.
    return undefined;
  }, wanted);

async function restart(player: Player): Promise<void> {
  await player.page.reload();
  await arrive(player);
  await openLogin(player, 'BtnAccount');
  await player.tap('BtnAccountLonin');
  await player.waitFor('挑战');
}

test.for([
  ['', false],
  [', also with a restart at every step', true],
] as const)('a new guest gets through the tutorial by doing what it says%s', async ([, restarts]) => {
  const player = await openGame();
  await arrive(player);
  await createGuest(player);
  await player.waitFor('您可获得：');
  const read: string[] = [];
  for (let found: string | undefined; found !== '';) {
    // Texts already read are left out, or one that is still on the screen would be found again at
    // once.
    const unread = words.filter((text) => !read.includes(text));
    found = await obeyUntil(player, unread);
    expect(found, `After "${read.at(-1)}": ${await player.view()}`).toBeDefined();
    if (found) read.push(found);
    if (found && restarts) await restart(player);
  }
  // Each text must have come exactly once and in the order of the list.
  expect(read).toEqual(words);
  expect(player.errors).toEqual([]);
});
