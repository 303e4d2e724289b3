import { moduleOf } from '#framework/Module';
import { HeroBreakController } from './HeroBreakController';
import { HeroBreakModel } from './HeroBreakModel';
import { HeroBreakView } from './HeroBreakView';

/** What golden heroes can become: red ones, others, or materials. */
export default moduleOf('HeroBreak', HeroBreakModel, HeroBreakView, HeroBreakController);
