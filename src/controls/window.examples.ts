/*
 * Shows a sample module window with tabs, a text and a button, and the contact ball beside it.
 */
import { viewOf } from '#engine/View';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';
import { ContactBall } from './hud/ContactBall';
import { mainButton, paperText, tabs } from './kit';
import { moduleWindow, windowLayout } from './window';

class ExampleWindow extends moduleWindow(
  viewOf(
    windowLayout(
      'ExampleWindow',
      { title: '竞技场' },
      tabs('Tabs', ['挑战', '排名', '战报', '奖励'], { x: 16, top: 84 }),
      paperText('', { text: '内容从这里开始', x: 24, top: 150 }),
      mainButton('BtnFight', '挑战', { right: 24, bottom: 24 }),
    ),
  ),
) {
  override initUI(): void {
    // Begins with the first tab, "挑战".
    this.Tabs.show(0);
  }
}

export default {
  'Module window': () => {
    ModuleManager.openByView(ExampleWindow.create(), undefined, false, false, false);
    // Put on the top layer once the window has been opened; that layer has to exist by then.
    LayerManager.top!.addChild(ContactBall.create());
  },
};
