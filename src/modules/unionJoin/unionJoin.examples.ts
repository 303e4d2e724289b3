/*
 * Opens the guild's pages and popups one at a time, each under a name of its own. guildPage is the
 * base: it loads the module, goes to the guild and waits until the wanted page has its data. The
 * popups are opened on top of the members page and borrow its model, so they need that page to be
 * there first.
 */
import { goTo } from '#controls/goTo';
import { ModuleManager } from '#managers/ModuleManager';
import { loadModule } from '../../inspect/modules';
import { UnionCopyRankingPopup } from './pages/dungeon/UnionCopyRankingPopup';
import { UnionEnvelopeinfoPopup } from './pages/envelopes/UnionEnvelopeinfoPopup';
import UnionEnvelopePopup from './pages/envelopes/UnionEnvelopePopup';
import { UnionAppListPopup } from './pages/members/UnionAppListPopup';
import type UnionManPopup from './pages/members/UnionManPopup';
import { UnionRecruitPopup } from './pages/members/UnionRecruitPopup';
import { UnionRecruitSendPopup } from './pages/members/UnionRecruitSendPopup';
import { UnionDeclarationPopup } from './UnionDeclarationPopup';
import UnionJoinModule from './UnionJoinModule';
import type { UnionJoinView } from './UnionJoinView';

/** Shows a page of the guild by its index, with what the server says. */
export const guildPage = (index: number) => async (): Promise<UnionJoinView> => {
  // Has to be finished before goTo, so that the guild's view can be found by name right after.
  await loadModule(UnionJoinModule);
  goTo('Union');
  const view = ModuleManager.getViewByName('UnionJoin') as UnionJoinView;
  const isThere = async (): Promise<void> => {
    // Looks every 20 milliseconds whether the page has its data. There is no limit of its own, so
    // a page that never gets any keeps it waiting.
    while (!view.page?.Data) await new Promise((done) => setTimeout(done, 20));
  };
  // The page that opens by itself must have arrived before another is asked for; the second wait
  // is then for the page of the index.
  await isThere();
  view.openFeatures(index);
  await isThere();
  return view;
};

/** What is seen when a page was closed. */
const hall = async (): Promise<unknown> => (await guildPage(3)()).page!.dispatchEvent('close');
/**
 * The cast rests on index 0 being the members page.
 */
const members = async (): Promise<UnionManPopup> => (await guildPage(0)()).page as UnionManPopup;

/**
 * Waits for the class of the page and not for its data, because the members page already has data
 * and would end such a wait too early.
 */
async function envelopes(): Promise<UnionEnvelopePopup> {
  const view = await guildPage(0)();
  const isThere = (): boolean => view.page instanceof UnionEnvelopePopup;
  view.openFeatures(4);
  while (!isThere()) await new Promise((done) => setTimeout(done, 20));
  return view.page as UnionEnvelopePopup;
}

/**
 * Each value is a function, so nothing is opened until the example is called.
 */
export default {
  'Guild, members': guildPage(0),
  'Guild, log': guildPage(1),
  'Guild, ranking': guildPage(2),
  'Guild, envelopes': () => envelopes(),
  'Guild, envelopes to grab': async () => (await envelopes()).BtnTab.select(1),
  'Guild, givers of envelopes': async () => (await envelopes()).BtnTab.select(2),
  UnionEnvelopeinfoPopup: async () =>
    UnionEnvelopeinfoPopup.open({ model: (await members()).model, redPid: 1 }),
  UnionCopyRankingPopup: async () => UnionCopyRankingPopup.open({ model: (await members()).model, floor: 1 }),
  'Guild, dungeon': guildPage(5),
  'Guild, technology': guildPage(6),
  'Guild, invasion': guildPage(7),
  'Guild, shop': guildPage(8),
  'Guild, hall': hall,
  // Takes the page itself, where the popups around it take the page's model.
  UnionAppListPopup: async () => UnionAppListPopup.open(await members()),
  UnionRecruitPopup: async () => UnionRecruitPopup.open((await members()).model),
  // The conditions are given by hand here; in the game UnionRecruitPopup passes them on.
  UnionRecruitSendPopup: async () =>
    UnionRecruitSendPopup.open({
      model: (await members()).model,
      conditions: { applyType: 0, applyNum: 20 },
    }),
  'Guild war': async () => {
    // guildPage(9) would wait until the page has data. Here the page is opened and left at that.
    const view = await guildPage(0)();
    view.openFeatures(9);
  },
  // The callback does nothing, so confirming the text has no effect outside the popup.
  UnionDeclarationPopup: () =>
    UnionDeclarationPopup.Show(() => {}, '桃园结义 生死与共 每晚八点 军团同袍共赴沙场'),
};
