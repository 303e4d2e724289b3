/*
 * Opens the shop in several states for viewing. The page must be in `GlobalConst.ShopIndex` before
 * the module opens, because the view reads it then.
 */
import { goTo } from '#controls/goTo';
import { GlobalConst } from '#managers/GlobalConst';
import { ModuleManager } from '#managers/ModuleManager';
import { loadModule } from '../../inspect/modules';
import ShopModule from './ShopModule';

async function open(page: number): Promise<void> {
  await loadModule(ShopModule);
  GlobalConst.ShopIndex = page;
  ModuleManager.openByClass('Shop', undefined, false, false, false);
}

export default {
  Shop: () => open(0),
  'Shop, gold': () => open(1),
  // The shop is opened first, so this shows how an open one turns to the wanted goods.
  async 'Shop, looked for'() {
    await open(0);
    goTo('Shop', 0, { bid: 6, id: 19040 });
  },
  'Shop, treasures': () => open(3),
  'Shop, last page': () => open(7),
};
