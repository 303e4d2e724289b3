/*
 * Redraws the maze view whenever its model changes, and shows in popups what a step or a sweep has
 * brought. refresh asks for the maze, and taking the view off the screen makes the model leave it.
 */
import { RewardPopup } from '#controls/rewards/RewardPopup';
import type { ResourceValue } from '#data/messages/common';
import type { SpaceMapGridData } from '#data/messages/modules/maze';
import { Controller } from '#framework/Controller';
import { text } from '#helpers/text';
import type { MazeModel } from './MazeModel';
import { MazeTipsPopup } from './MazeTipsPopup';
import type { MazeView } from './MazeView';

export class MazeController extends Controller<MazeModel, MazeView> {
  override initialize(): void {
    const { model, view } = this;
    view.hear(model, 'changed', view.invalidNow);
    // The model leaves as soon as the view is removed, which can be before the reply to the last
    // step; showMet is made for that case.
    view.addEventListener('removed', model, model.leave);
    model.addEventListener('met', this, this.showMet);
    model.addEventListener('swept', this, this.showSwept);
  }

  override refresh(): void {
    this.model.doGetMaze();
  }

  /** Who has left the maze meanwhile still reads what the last step has brought. */
  protected showMet(cell: SpaceMapGridData, values: ResourceValue[]): void {
    const { model } = this;
    // mapId is read when the reply is here, not when the step was taken. The tips popup needs the
    // model and the cell, while the plain reward popup does with the values alone.
    if (model.mapId) MazeTipsPopup.Show(model, cell, values);
    else RewardPopup.Show(values, text('maze_getrewards'));
  }

  protected showSwept(values: ResourceValue[]): void {
    RewardPopup.Show(values, text('maze_successreceive'), text('maze_getrewards'));
  }
}
