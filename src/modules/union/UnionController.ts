import { openGuild } from '#controls/guild';
import { GuildChange } from '#data/guild';
import type { PushFamilyApplyResponse } from '#data/messages/push';
import { Controller } from '#framework/Controller';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import type { UnionModel } from './UnionModel';
import type { UnionView } from './UnionView';

export class UnionController extends Controller<UnionModel, UnionView> {
  override initialize(): void {
    this.view.hear(GlobalModel.instance, 'unionPushEvent', this.onChange, this);
    // A new level opens it.
    this.view.hear(GlobalModel.instance, 'gained', this.view.invalidNow);
  }

  override refresh(): void {
    // Who was let in while the connection was lost has heard nothing of it.
    if (DataManager.userValue.family_id) return openGuild();
    // Whoever was led to a page of a guild has none.
    GlobalModel.instance.gotoModuleType = -1;
    this.view.invalidNow();
  }

  protected onChange({ type }: PushFamilyApplyResponse): void {
    if (type === GuildChange.accepted) openGuild();
  }
}
