import { moduleOf } from '#framework/Module';
import { SynthesisController } from './SynthesisController';
import { SynthesisModel } from './SynthesisModel';
import { SynthesisView } from './SynthesisView';

/** Making one better thing of five, and taking the training out of something. */
export default moduleOf('Synthesis', SynthesisModel, SynthesisView, SynthesisController);
