import { button, caption, dialog, label } from '#engine/layout';
import type { Pointer } from '#engine/Stage';
import { storage } from '#engine/Storage';
import { viewOf } from '#engine/View';
import type { TextKey } from '#data/content';
import { Slot } from '#data/Slot';
import { isFeatureOpen } from '#helpers/openConditions';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalConst } from '#managers/GlobalConst';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';
import { UpdateManager } from '#managers/UpdateManager';
import { colors, redDot } from '../kit';
import { isBusy, isPageShown } from '../page';
import { BalloonRender } from './BalloonRender';

const SIZE = 70;
/** Its caption stands below it. */
const HEIGHT = 88;
const CONDITION = 76;
/** A longer press drags the ball, a shorter one is a tap. */
const PRESS = 100;
/** How long it says something. */
const MAIL_SHOWN = 3000;
const HINT_SHOWN = 5000;
/** How often it looks whether its hint would be in the way of something else. */
const LOOK = 1000;

/** The way to mail, friends and chat from everywhere: a ball over all windows that the player puts where it is not in the way. */
export class ContactBall extends viewOf(
  dialog(
    'ContactBall',
    { width: SIZE, height: HEIGHT },
    button(
      'button',
      {
        skin: 'images/City/Contact.png',
        width: 64,
        height: 64,
        anchorX: 0.5,
        anchorY: 0.5,
        centerX: 0,
        top: 0,
      },
      label('labelname', {
        text: caption('common_sj'),
        fontSize: 18,
        color: colors.ink.text,
        stroke: 3,
        strokeColor: '#17120d',
        centerX: 0,
        top: 65,
        tappable: true,
      }),
      redDot('Red', { right: -4, top: -3 }),
    ),
  ),
) {
  #hint: BalloonRender | undefined;
  #mail: BalloonRender | undefined;
  #isDragged = false;
  /** Whether the player has chosen a place for it, where it stays. */
  #isPlaced = false;

  override initUI(): void {
    this.rest();
    const hasApplications = DataManager.userValue.ext_icon[Slot.friendApplications] === 1;
    GlobalConst.FriendApplyRed = Number(hasApplications);
    this.drawRed();
  }

  override initEvent(): void {
    this.button.addEventListener('mousedown', this, this.onPress);
    this.button.addEventListener('mousemove', this, this.onMove);
    this.button.addEventListener('mouseup', this, this.onRelease);
    this.button.addEventListener('click', this, this.onTap);
    GlobalModel.instance.addEventListener('ContactRed', this, this.drawRed);
    GlobalModel.instance.addEventListener('GetMailPushSuccessEvent', this, this.onMail);
    ModuleManager.windows.addEventListener('change', this, this.rest);
  }

  /** Windows above all others would leave half of it to be seen. */
  get #isSeen(): boolean {
    return isFeatureOpen(CONDITION) && !LayerManager.modal?.contains(ModuleManager.showModulePopup);
  }

  /** In the last row of the home screen; while a window is open, beside its title. */
  protected rest(): void {
    this.visible = this.#isSeen;
    if (this.#isPlaced) return;
    const { gameWidth, gameHeight } = GameConfig;
    const isBesideTitle = Boolean(ModuleManager.showingWindow) || isPageShown();
    Object.assign(this, isBesideTitle ? { x: 14, y: 350 } : { x: gameWidth - 91, y: gameHeight - 182 });
    // Between what a fight offers and a window's tabs there is no room for it.
    this.labelname.visible = !isBesideTitle;
    for (const balloon of [this.#hint, this.#mail]) balloon?.pointAt(this.x, this.y);
    // There it would cover the window's tabs.
    if (this.#hint) this.#hint.visible = !isBesideTitle;
  }

  /** It is there from a level on. Until it was pressed once, it says at every start that it can be moved. */
  checkOpen(): void {
    this.visible = this.#isSeen;
    // The home screen soon opens the formation above itself.
    if (this.visible && !this.#hint) UpdateManager.instance.delayCall(this, this.hint, LOOK);
  }
  protected hint(): void {
    if (storage.getItem(hintKey()) !== undefined) return;
    if (!this.visible || ModuleManager.showingWindow || isPageShown() || isBusy())
      return UpdateManager.instance.delayCall(this, this.hint, LOOK);
    this.#hint = this.#say('common_caxcqtd');
    UpdateManager.instance.delayCall(this, this.endHint, HINT_SHOWN);
  }
  protected endHint(): void {
    this.#hint?.removeSelf();
  }

  drawRed(): void {
    const hasMail = DataManager.userValue.ext_icon[Slot.mail] === 1;
    this.Red.visible = hasMail || GlobalConst.ChatRed === 1 || GlobalConst.FriendApplyRed === 1;
  }

  protected onMail(): void {
    this.drawRed();
    if (!this.visible) return;
    this.#mail?.destroy();
    this.#mail = this.#say('common_newmail');
    UpdateManager.instance.delayCall(this, this.endMail, MAIL_SHOWN);
  }
  protected endMail(): void {
    this.#mail?.destroy();
    this.#mail = undefined;
  }

  protected onPress(): void {
    storage.setItem(hintKey(), '1');
    this.endHint();
    this.#isDragged = false;
    UpdateManager.instance.delayCall(this, this.startDrag, PRESS);
  }
  protected startDrag(): void {
    this.#isDragged = true;
  }
  protected onMove({ stageX, stageY }: Pointer): void {
    if (!this.#isDragged || !this.parent) return;
    this.#isPlaced = this.labelname.visible = true;
    const { x, y } = this.parent.globalToLocal(stageX, stageY);
    this.x = within(x - SIZE / 2, GameConfig.gameWidth - SIZE);
    this.y = within(y - SIZE / 2, GameConfig.gameHeight - HEIGHT);
  }
  protected onRelease(): void {
    UpdateManager.instance.removeDelayCall(this, this.startDrag);
  }
  protected onTap(): void {
    if (this.#isDragged || DataManager.userValue.step_point > 0) return;
    ModuleManager.openByClass('Contact', LayerManager.modal, false, true, false, true);
  }

  #say(text: TextKey): BalloonRender {
    const balloon = BalloonRender.create<BalloonRender>();
    balloon.initData(this.x, this.y, DataManager.GetLanguage(text));
    this.parent?.addChild(balloon);
    return balloon;
  }
}

/** The device notes for each player that the ball was found. */
const hintKey = (): string => `BalloonRender${DataManager.userValue.id}`;

const within = (value: number, most: number): number => Math.min(Math.max(value, 0), most);
