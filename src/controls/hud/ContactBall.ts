import { button, dialog } from '#engine/layout';
import type { Pointer } from '#engine/Stage';
import { storage } from '#engine/Storage';
import { viewOf } from '#engine/View';
import type { TextKey } from '#data/content';
import { isFeatureOpen } from '#helpers/openConditions';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalConst } from '#managers/GlobalConst';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';
import { UpdateManager } from '#managers/UpdateManager';
import { colors, redDot } from '../kit';
import { BalloonRender } from './BalloonRender';

const SIZE = 70;
const CONDITION = 76;
/** A longer press drags the ball, a shorter one is a tap. */
const PRESS = 100;
const MAIL_SLOT = 13;
const MAIL_SHOWN = 3000;

/** The way to mail, friends and chat from everywhere: a ball over all windows that the player puts where it is not in the way. */
export class ContactBall extends viewOf(
  dialog(
    'ContactBall',
    { width: SIZE, height: SIZE },
    button('button', {
      ...{ skin: 'images/City/Contact.png', width: 64, height: 64, anchorX: 0.5, anchorY: 0.5 },
      ...{ centerX: 0, centerY: 0, labelSize: 18, labelColor: colors.ink.text, labelPadding: [44, 0, 0, 0] },
      ...{ labelStroke: 3, labelStrokeColor: '#17120d' },
    }),
    redDot('Red', { right: 0, top: 0 }),
  ),
) {
  #hint: BalloonRender | undefined;
  #mail: BalloonRender | undefined;
  #isDragged = false;

  override initUI(): void {
    this.x = GameConfig.gameWidth - 80;
    this.y = GameConfig.gameHeight - 220;
    this.button.label = DataManager.GetLanguage('common_sj');
    this.drawRed();
  }

  override initEvent(): void {
    this.button.addEventListener('mousedown', this, this.onPress);
    this.button.addEventListener('mousemove', this, this.onMove);
    this.button.addEventListener('mouseup', this, this.onRelease);
    this.button.addEventListener('click', this, this.onTap);
    GlobalModel.instance.addEventListener('ContactRed', this, this.drawRed);
    GlobalModel.instance.addEventListener('GetMailPushSuccessEvent', this, this.onMail);
  }

  /** It is there from a level on. Until the first press it says that it can be moved. */
  checkOpen(): void {
    this.visible = isFeatureOpen(CONDITION);
    if (!this.visible || this.#hint || storage.getItem(hintKey()) !== undefined) return;
    this.#hint = this.#say('common_caxcqtd');
  }

  protected drawRed(): void {
    const hasMail = DataManager.userValue.ext_icon[MAIL_SLOT] === 1;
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
    this.#hint?.destroy();
    this.#hint = undefined;
    this.#isDragged = false;
    UpdateManager.instance.delayCall(this, this.startDrag, PRESS);
  }
  protected startDrag(): void {
    this.#isDragged = true;
  }
  protected onMove({ stageX, stageY }: Pointer): void {
    if (!this.#isDragged || !this.parent) return;
    const { x, y } = this.parent.globalToLocal(stageX, stageY);
    this.x = within(x - SIZE / 2, GameConfig.gameWidth - SIZE);
    this.y = within(y - SIZE / 2, GameConfig.gameHeight - SIZE);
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
