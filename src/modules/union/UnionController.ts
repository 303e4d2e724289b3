import { openGuild } from '#controls/guild';
import { GuildChange } from '#data/guild';
import type { PushFamilyApplyResponse } from '#data/messages/push';
import { Controller } from '#framework/Controller';
import { GlobalModel } from '#managers/GlobalModel';
import type { UnionModel } from './UnionModel';
import type { UnionView } from './UnionView';

export class UnionController extends Controller<UnionModel, UnionView> {
  override initialize(): void {
    this.view.hear(GlobalModel.instance, 'unionPushEvent', this.onChange, this);
  }

  override refresh(): void {
    this.view.invalidNow();
  }

  protected onChange({ type }: PushFamilyApplyResponse): void {
    if (type === GuildChange.accepted) openGuild();
  }
}
