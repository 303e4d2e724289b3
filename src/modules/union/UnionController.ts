import { openGuild } from '#controls/guild';
import { GuildChange } from '#data/guild';
import type { PushFamilyApplyResponse } from '#data/messages/push';
import { Controller } from '#framework/Controller';
import type { Model } from '#framework/Model';
import { GlobalModel } from '#managers/GlobalModel';
import type { UnionView } from './UnionView';

export class UnionController extends Controller<Model, UnionView> {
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
