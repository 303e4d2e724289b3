import { Module } from '#framework/Module';
import { SynthesisController } from './SynthesisController';
import { SynthesisModel } from './SynthesisModel';
import { SynthesisView } from './SynthesisView';

/** Making one better thing of five, and taking the training out of something. */
export default class SynthesisModule extends Module<
  'Synthesis',
  SynthesisModel,
  SynthesisView,
  SynthesisController
> {
  constructor() {
    super('Synthesis');
  }

  protected override make() {
    return {
      model: new SynthesisModel(),
      view: SynthesisView.create<SynthesisView>(),
      controller: new SynthesisController(),
    };
  }
}
