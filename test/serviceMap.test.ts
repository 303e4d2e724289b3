import { expect, test, vi } from 'vitest';
import { showPopup } from '#controls/popups';
import { settings } from '#data/settings';
import { host } from '#engine/host';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startFeature } from './feature';

const { see, screen, tapAll } = await startFeature(startGrownPlayer, 'Battle');

test('the map of a service lies over the game only while nothing covers it', async () => {
  Object.assign(settings, { amapScript: 'https://map.example/map.js?v=1', amapKey: 'key' });
  vi.stubGlobal('document', { createElement: () => ({ style: {} }) });
  const drawn = new Map<string, () => void>();
  vi.spyOn(host, 'addScript').mockImplementation(async () => {
    // Plain functions, since arrow functions can't be called with new. Each marker files its tap
    // handler under the text it shows, so the test can tap it by name.
    const Marker = function (this: object, { content }: { content: HTMLElement }) {
      const on = (_: string, tapped: () => void) => drawn.set(content.textContent, tapped);
      return { on };
    };
    const Map = function () {
      return { setCenter() {}, add() {}, remove() {} };
    };
    vi.stubGlobal('AMap', { Map, Marker });
  });
  let isShown = false;
  // Laying the layer gives back the function that takes it away again.
  host.lay = () => {
    isShown = true;
    return () => (isShown = false);
  };

  await showPopup('MapPopup');
  await vi.waitFor(() => expect(drawn.has('程远志')).toBe(true));
  screen.pass(100);
  expect(isShown).toBe(true);
  drawn.get('程远志')!();
  tapAll('单挑');
  await see('选择武将');
  screen.pass(100);
  expect(isShown).toBe(false);
  tapAll('BtnClose');
  await see('单挑');
  screen.pass(100);
  expect(isShown).toBe(true);
});
