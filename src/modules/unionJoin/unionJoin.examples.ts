import { goTo } from '#controls/goTo';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { UnionDeclarationPopup } from './UnionDeclarationPopup';
import UnionJoinModule from './UnionJoinModule';

const at = (tab: number) => async () => {
  ModuleManager.provide('UnionJoin', () => Promise.resolve(UnionJoinModule));
  await ModuleManager.registerModule('UnionJoin');
  GlobalModel.instance.gotoModuleType = tab;
  goTo('Union');
};

/** What is seen when a page was closed. */
async function hall(): Promise<void> {
  await at(1)();
  const { view } = ModuleManager.getModuleByName('UnionJoin') as UnionJoinModule;
  while (!view!.page) await new Promise((done) => setTimeout(done, 20));
  view!.page.close();
}

export default {
  'Guild, members': at(0),
  'Guild, donation': at(1),
  'Guild, hall': hall,
  UnionDeclarationPopup: () =>
    UnionDeclarationPopup.Show(() => {}, '桃园结义，生死与共。每晚八点，军团同袍共赴沙场！'),
};
