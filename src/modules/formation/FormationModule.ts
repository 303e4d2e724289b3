/*
 * Registers four popup classes by name and builds the model, view and controller of `Formation`.
 * The view opens those popups by name through `showPopup`, so it need not import their classes.
 */
import { providePopup } from '#controls/popups';
import { Module } from '#framework/Module';
import { FormationDCueHeroPopup } from './develop/FormationDCueHeroPopup';
import { FormationDevelopPopup } from './develop/FormationDevelopPopup';
import { FormationReliveFramePopup } from './develop/FormationReliveFramePopup';
import { FormationController } from './FormationController';
import { FormationModel } from './FormationModel';
import { FormationSelectPopup } from './FormationSelectPopup';
import { FormationView } from './FormationView';

/** The player's team and what makes its heroes stronger. Its model is there from the start, since other features ask it. */
export default class FormationModule extends Module<
  'Formation',
  FormationModel,
  FormationView,
  FormationController
> {
  constructor() {
    super('Formation');
  }

  override get scenes() {
    return ['FormationModule'];
  }

  protected make() {
    // These strings are the only link to the `showPopup` calls in `FormationView`: a name changed
    // here has to be changed there as well.
    providePopup('FormationSelectPopup', FormationSelectPopup);
    providePopup('FormationDevelopPopup', FormationDevelopPopup);
    providePopup('FormationDCueHeroPopup', FormationDCueHeroPopup);
    providePopup('FormationReliveFramePopup', FormationReliveFramePopup);
    return {
      model: new FormationModel(),
      view: FormationView.create<FormationView>(),
      controller: new FormationController(),
    };
  }
}
