import '#engine/page/olderBrowsers';
import '#controls/components';
import { loader } from '#engine/Loader';
import { Logger } from '#engine/Logger';
import { installPage, leaveOldCopy } from '#engine/page/index';
import { Screen } from '#engine/page/Screen';
import { Stage } from '#engine/Stage';
import { index } from './index';

const notice = document.querySelector<HTMLElement>('#notice')!;
const screen = new Screen({ stage: new Stage(640, 1136), background: '#17120d', refused: showRefusal });
loader.base = 'res';
void leaveOldCopy();

// Not awaited: the code that is fetched later may share a file with this, and would wait for its end.
void Promise.all([screen.ready, installPage()]).then(start, showRefusal);

/** The page itself has the words for it: some browsers are too old for this code. */
function showRefusal(reason: unknown): void {
  Logger.log(reason);
  notice.textContent = '';
  notice.className = 'refusal';
  document.body.append(notice);
}

async function start(): Promise<void> {
  // What players get can't be looked into.
  const inspected =
    import.meta.env.MODE === 'production' ? null : new URLSearchParams(location.search).get('inspect');
  if (inspected !== null) {
    const { offerInspect } = await import('./inspect/main');
    await offerInspect(screen, inspected);
  }
  if (inspected === 'examples') return notice.remove();
  await index(screen.stage, {
    notice: { show: (text) => (notice.textContent = text), hide: () => notice.remove() },
    showPerformance: () =>
      void import('#engine/page/PerformancePanel').then((panel) => panel.showPerformance(screen)),
  });
}
