import { RewardPopup } from '#controls/rewards/RewardPopup';
import type { ResourceValue } from '#data/messages/common';
import { Controller } from '#framework/Controller';
import { text } from '#helpers/text';
import type { ArenaModel } from './ArenaModel';
import type { ArenaView } from './ArenaView';

export class ArenaController extends Controller<ArenaModel, ArenaView> {
  override initialize(): void {
    const { model, view } = this;
    model.addEventListener('changed', view, view.invalidNow);
    model.addEventListener('swept', this, this.onSwept);
  }

  override refresh(): void {
    this.model.doGetArena();
  }

  protected onSwept(rewards: ResourceValue[]): void {
    RewardPopup.Show(rewards, text('arena_get'), text('arena_getreward'));
  }
}
