/*
 * Puts the character screen into its different steps, so that each can be looked at without
 * playing up to it. The steps are reached by dispatching the same events that taps and the name
 * check would cause.
 */
import { DialogueOtherPopup } from '#controls/DialogueOtherPopup';
import { loader } from '#engine/Loader';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { CreateCharacterModel } from './CreateCharacterModel';
import { CreateCharacterView } from './CreateCharacterView';

/** The screen after so many taps on the story. */
async function create(taps: number): Promise<CreateCharacterView> {
  await loader.load([
    GameConfig.getUIJsonPath('CreateCharacter', 'CreateCharacter'),
    GameConfig.getAtlasPath('CreateCharacter'),
  ]);
  const view = CreateCharacterView.create();
  view.settle(new CreateCharacterModel());
  ModuleManager.openByView(view, undefined, true, false, false);
  // One tap completes the first story text, and a second one leads on to the name.
  for (let tap = 0; tap < taps; tap++) view.PlotFrame.dispatchEvent('click');
  return view;
}

export default {
  'Create character': () => create(1),
  'Create character, name': async () => {
    const view = await create(2);
    view.Content.dispatchEvent('click');
  },
  'Create character, identity': async () => {
    const view = await create(2);
    // Takes the place of the server's answer to the name check. The view heeds it only while the
    // name step is visible, hence the two taps before; two more then finish the second story text
    // and open the identities.
    GlobalModel.instance.dispatchEvent('getCheckNickNameSuccessEvent');
    for (let tap = 0; tap < 2; tap++) view.PlotFrame.dispatchEvent('click');
  },
  'Story opening': () => void DialogueOtherPopup.Show(999).DialogueFrame.dispatchEvent('click'),
};
