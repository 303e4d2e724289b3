/*
 * Connects the events of the model with the view, its Recast part and the batch popup. Single
 * fusions and failures go straight to the view; a batch is handled here, because the popup, the
 * view and the reward popup all have a share in it. When the view is added it gets its tab from
 * returnPath, and when it is removed the path is left, the view cleared and the batch popup
 * hidden.
 */
import { LoadBar1 } from '#controls/dialogs/LoadBar1';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import type { ResourceValue } from '#data/messages/common';
import { Controller } from '#framework/Controller';
import { returnPath } from '#helpers/returnPath';
import { text } from '#helpers/text';
import { resultOf } from './results';
import { SynthesisBatchView } from './SynthesisBatchView';
import type { SynthesisModel } from './SynthesisModel';
import type { SynthesisView } from './SynthesisView';

/**
 * As const keeps the names as literals, so the compiler can check them against the events of the
 * model.
 */
const fusions = [
  'heroSynthesisUpSuccessEvent',
  'equipmentSynthesisUpSuccessEvent',
  'stoneHecUpSuuess',
] as const;
const batches = [
  'heroSynthesisBatchUpSuccessEvent',
  'equipmentSynthesisBatchUpSuccessEvent',
  'starSynthesisBatchUpSuccessEvent',
] as const;

export class SynthesisController extends Controller<SynthesisModel, SynthesisView> {
  override initialize(): void {
    const { model, view } = this;
    view.addEventListener('added', this, this.onViewStart);
    view.addEventListener('removed', this, this.onviewRemove);
    for (const event of fusions) model.addEventListener(event, view, view.showFused);
    for (const event of batches) model.addEventListener(event, this, this.onBatch);
    model.addEventListener('SynthesisFailed', view, view.hcsb);
    // The handlers are methods of Recast and are passed unbound, so Recast and not the view has to
    // be given as their owner.
    model.addEventListener('heroSynthesisRecastUpSuccessEvent', view.Recast, view.Recast.heroRecast);
    model.addEventListener('equipmentUpSuccessEvent', view.Recast, view.Recast.equipRecast);
  }

  /** The lists have come anew: what was under way is either done or as before. */
  override refresh(): void {
    LoadBar1.Hide();
    this.view.check();
    // The batch popup needn't be open at this moment, hence the optional call.
    SynthesisBatchView.current()?.invalidNow();
  }

  protected onViewStart(): void {
    this.view.Data = returnPath.arrive('Synthesis').tab;
  }
  protected onviewRemove(): void {
    returnPath.leave();
    this.view.clear();
    SynthesisBatchView.Hide();
  }

  protected onBatch(values: ResourceValue[]): void {
    const { batchTitle, batchText } = resultOf(values);
    // The model has already taken the materials out of the lists when this event arrives, so popup
    // and view can count the new stock before the reward is shown.
    SynthesisBatchView.current()?.invalidNow();
    this.view.check();
    RewardPopup.Show(values, text(batchTitle), text(batchText));
  }
}
