import { Button } from '#engine/Button';
import { observe } from '#engine/Node';
import { sound } from '#engine/Sound';
import { Tween } from '#engine/Tween';
import { GameConfig } from '#managers/GameConfig';

/** The button of all screens: clicks, and shrinks towards its centre while it is held. */
export class CustomButton extends Button {
  /** Duration of the shrinking, and how far it goes. */
  scaleTime = 100;
  scaleSize = 0.9;
  /** Comes on top of the button's own scale, so that mirrored buttons and rows of them keep their places. */
  declare pressScale: number;

  #stopMoving = (): void => {};

  constructor(skin = '', label = '') {
    super();
    this.skin = skin;
    this.label = label;
  }

  override get turn(): [a: number, b: number, c: number, d: number] {
    const turn = super.turn;
    // Without an anchor it would shrink towards a corner; tabs stay as they are.
    return this.anchorX === 0.5 ? (turn.map((way) => way * this.pressScale) as typeof turn) : turn;
  }

  protected override pressDown(): void {
    super.pressDown();
    this.scaleSmal();
  }

  protected override pressUp(): void {
    super.pressUp();
    this.scaleBig();
  }

  scaleSmal(): void {
    sound.playSound(GameConfig.getSoundPath('normal_button'));
    this.#shrinkTo(this.scaleSize);
  }

  scaleBig(): void {
    this.#shrinkTo(1);
  }

  #shrinkTo(pressScale: number): void {
    this.#stopMoving();
    this.#stopMoving = Tween.to<CustomButton>(this, { pressScale }, this.scaleTime);
  }
}

observe<CustomButton>(CustomButton, { pressScale: 1 });
