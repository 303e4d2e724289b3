/*
 * Connects the mission page with its data: refresh asks for the daily tasks and the achievements,
 * and the events of the global model and the mission model redraw the page or show rewards. The
 * two answers arrive independently, so the page has to cope with having only one of them.
 */
import { Controller } from '#framework/Controller';
import { GlobalModel } from '#managers/GlobalModel';
import type { MissionModel } from './MissionModel';
import type { MissionView } from './MissionView';

export class MissionController extends Controller<MissionModel, MissionView> {
  override initialize(): void {
    const { model, view } = this;
    view.hear(GlobalModel.instance, 'GmissionUpSuccessEvent', view.invalidNow);
    view.hear(GlobalModel.instance, 'GachievementGetUpSuccessEvent', view.rwReturn);
    // A payment can reach a VIP level.
    view.hear(GlobalModel.instance, 'rechargeTaken', this.refresh, this);
    view.addEventListener('removed', this, this.onViewRemove);
    model.addEventListener('taskNormalGetUpSuccessEvent', view, view.activity);
    model.addEventListener('achievementInfoUpSuccessEvent', view, view.invalidNow);
    model.addEventListener('taskActiveGetUpSuccessEvent', view, view.cjjlReturn);
  }

  override refresh(): void {
    GlobalModel.instance.doMission();
    this.model.doAchievementInfo();
  }

  protected onViewRemove(): void {
    // Both keep state between openings, so both are emptied when the page goes.
    this.view.clean();
    this.model.clean();
  }
}
