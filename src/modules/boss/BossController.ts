import { Controller } from '#framework/Controller';
import { GlobalModel } from '#managers/GlobalModel';
import type { BossModel } from './BossModel';
import type { BossView } from './BossView';

export class BossController extends Controller<BossModel, BossView> {
  override initialize(): void {
    const { model, view } = this;
    model.addEventListener('getBossSuccess', view, view.invalidNow);
    model.addEventListener('getBossRankSuccess', view, view.showRanking);
    // Others attack the bosses meanwhile.
    GlobalModel.instance.addEventListener('battleFinish', model, model.doGetBoss);
  }

  override refresh(): void {
    this.model.doGetBoss();
  }
}
