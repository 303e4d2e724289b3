/*
 * Carries the player's choice from the view to the server and then on into the game. The view's
 * event brings name, sex and role, which go out through the model together with the account data
 * of Login. Success leads to `enter`, which lets Login's controller ask for entry, while a refusal
 * goes back to the view for another name.
 */
import { DialogueOtherPopup } from '#controls/DialogueOtherPopup';
import { Controller } from '#framework/Controller';
import { EncodeHelper } from '#helpers/EncodeHelper';
import { ModuleManager } from '#managers/ModuleManager';
import { LoadServiceBar } from '#network/LoadServiceBar';
import { CreateCharacterConst } from './CreateCharacterConst';
import type { CreateCharacterModel } from './CreateCharacterModel';
import type { CreateCharacterView } from './CreateCharacterView';

/** What the server keeps of a character that was just made. */
const NEW = 1;

export class CreateCharacterController extends Controller<CreateCharacterModel, CreateCharacterView> {
  /**
   * Set on the first success and not reset here. When entry fails afterwards, the next tap on
   * create goes straight to `enter` instead of making a second character.
   */
  #isCreated = false;

  override initialize(): void {
    this.view.addEventListener(CreateCharacterConst.CREATE_CHARACTER_EVENT, this, this.create);
    this.model.addEventListener(CreateCharacterConst.CREATE_CHARACTER_SUCCESS_EVENT, this, this.enter);
    // The view is handed over as the caller too, because `askForAnotherName` works on the view's
    // own private state.
    this.model.addEventListener(
      CreateCharacterConst.CREATE_CHARACTER_REFUSED_EVENT,
      this.view,
      this.view.askForAnotherName,
    );
    const login = ModuleManager.getModuleByName('Login')?.model;
    login?.addEventListener('LoginFailure', this, this.comeBack);
  }

  protected create(nickname: string, sex: number, role: number): void {
    const login = ModuleManager.getModelByName('Login');
    if (!login) return;
    LoadServiceBar.instance.Show(false);
    // The entry may have failed after the character was made.
    if (this.#isCreated) return this.enter();
    ModuleManager.getControllerByName('Login')?.awaitAnswer();
    const { userid = '', privateKey = '' } = login.accountValue;
    const { serverId, host } = login.channelData;
    this.model.doCreateCharacter({
      userid,
      loginToken: EncodeHelper.SignKey(userid + privateKey),
      serverId: Number.parseInt(serverId),
      domin: host,
      sex,
      role,
      nickname,
      status: NEW,
    });
  }

  protected enter(): void {
    this.#isCreated = true;
    const login = ModuleManager.getControllerByName('Login');
    if (!login) return;
    // Set before the request, so that the flag is already there when Login begins the entry.
    login.isCreate = true;
    login.requestEnterGame();
  }

  /** The player has to see what went wrong, and the button that tries again. */
  protected comeBack(): void {
    // The view puts this popup up as soon as the player taps create, so it would still cover the
    // screen after a failed login.
    DialogueOtherPopup.Hide();
  }
}
