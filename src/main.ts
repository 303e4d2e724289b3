import { loader } from '#engine/Loader';
import { installPage } from '#engine/page/index';
import { Screen } from '#engine/page/Screen';
import { Stage } from '#engine/Stage';
import '#controls/components';

const screen = new Screen({ stage: new Stage(640, 1136), background: '#17120d' });
await Promise.all([screen.ready, installPage()]);
loader.base = 'res';
await loader.loadManifest('version1.json');
await Promise.all([loader.loadFonts('first'), loader.load('res/atlas/images/Common.atlas')]);

if (new URLSearchParams(location.search).has('inspect')) {
  const { offerInspect } = await import('./inspect/main');
  offerInspect(screen);
}
