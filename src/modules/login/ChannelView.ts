/*
 * Lets the player choose a server and hands the choice to the login model. commitData fills the
 * recommended server, the recent ones and the tabs, then starts on the recommended page. Each tab
 * leads to showGroup, which swaps that page for the group's servers, and every way of picking a
 * server ends in choose, which also closes the window.
 */
import { onPick } from '#controls/lists';
import { popup } from '#controls/Popup';
import { sceneView } from '#engine/View';
import { ChannelBigServerItemRender } from './ChannelBigServerItemRender';
import type { BigServerData, ChannelData } from './ChannelData';
import { ChannelItemRender } from './ChannelItemRender';
import type { LoginModel } from './LoginModel';

const Scene = sceneView<typeof import('./ui/ChannelView.scene').default>('modules/login/ui/ChannelView');

/** The choice of a server: what suits the player best, and behind further tabs all groups of servers. */
export class ChannelView extends popup(Scene, { life: 'kept', closedBy: ['CloseBtn'] }) {
  static Show = (model: LoginModel) => ChannelView.open(model);
  declare Data: LoginModel;

  override initUI(): void {
    this.BigServerList.itemRender = ChannelBigServerItemRender;
    this.NearServerList.itemRender = ChannelItemRender;
    this.ServerList.itemRender = ChannelItemRender;
  }

  override initEvent(): void {
    this.RecomBtn.addEventListener('click', this, this.showRecommended);
    this.RecomServerBtn.addEventListener('click', this, this.chooseRecommended);
    onPick(this.BigServerList, this, this.showGroup);
    onPick(this.NearServerList, this, this.choose);
    onPick(this.ServerList, this, this.choose);
  }

  override commitData(): void {
    const { newChannelData: newest } = this.Data;
    const recent = this.Data.GetChannelWithLevel();
    this.RecomName.text = newest?.name ?? '暂无';
    // Without a new server the name reads as none and the label is hidden.
    this.RecomServerLabel.visible = newest !== undefined;
    this.NearServerList.array = recent;
    this.NoServer.visible = recent.length === 0;
    this.BigServerList.array = this.Data.GetBigServerList();
    this.showRecommended();
  }

  protected showRecommended(): void {
    this.showGroup(undefined);
  }

  /** Without a group it shows what is recommended. */
  protected showGroup(group: BigServerData | undefined): void {
    // Compared by identity, so the group must be one of the objects in this list. With undefined
    // none matches, and all tabs are unselected in favour of the recommended one.
    for (const other of this.Data.GetBigServerList()) other.selected = other === group;
    this.BigServerList.refresh();
    this.ServerList.array = group?.list ?? [];
    this.ServerList.scrollTo(0);
    this.ServerList.visible = group !== undefined;
    this.RecomBox.visible = group === undefined;
    this.RecomBtn.selected = group === undefined;
  }

  protected chooseRecommended(): void {
    this.choose(this.Data.newChannelData);
  }

  protected choose(server: ChannelData | undefined): void {
    // The recommended button may pass undefined here when there is no new server; the window
    // closes all the same.
    this.Data.SetChannelData(server);
    this.close();
  }
}
