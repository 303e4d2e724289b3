import { Countdown } from '#controls/Countdown';
import { GuidePopup } from '#controls/GuidePopup';
import type { BattleRewardResponse } from '#data/messages/modules/battle';
import type { Image } from '#engine/Image';
import type { KeyAnimation } from '#engine/KeyAnimation';
import { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import { sound } from '#engine/Sound';
import type { Made, View, ViewClass } from '#engine/View';
import { partOf } from '#helpers/parts';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { BattleConst } from '../BattleConst';
import type { BattleModel } from '../BattleModel';
import type { Way } from './ways';

/** What every result screen can do. */
export interface ResultMembers {
  model: BattleModel;
  readonly result: BattleRewardResponse | undefined;
  /** A battle without a result counts as won. */
  readonly isWon: boolean;
  /** Fills the rows of the panel. */
  draw(): void;
  /** Puts what is shown below each other, and the panel around it. */
  arrange(): void;
  /** The player, or the end of the countdown, closes the screen. */
  onClickConfirm(): void;
  /** Ends the battle. When this returns nothing is left of it, and another one may begin. */
  leave(flag: Way['confirm']): void;
}

export type ResultClass<B extends ViewClass, Members> = (new (made: Made) => InstanceType<B> & Members) &
  Pick<typeof View, 'create'>;

export interface FrameNodes {
  BoxFrame: Node;
  Rows: Node;
  Rays: Node;
  ani1: KeyAnimation;
  Turn: KeyAnimation;
}

/** Between two rows, and from the panel's edges to the first and the last one. */
const GAP = 20;
const ABOVE = 84;
const BELOW = 34;

/** The base of the screens that end a battle: outcome, countdown and way out. */
export function resultScreen<B extends ViewClass<View & FrameNodes>>(
  Base: B,
  way: Way,
): ResultClass<B, ResultMembers> {
  class ResultScreen extends (Base as ViewClass<View & FrameNodes>) implements ResultMembers {
    declare model: BattleModel;
    #countdown = new Countdown(this, this.#drawSeconds.bind(this), () => this.onClickConfirm());

    get result(): BattleRewardResponse | undefined {
      return this.model.rewardValue;
    }
    get isWon(): boolean {
      return this.result?.isWin ?? true;
    }

    override initEvent(): void {
      if (way.closedBy) partOf(this, way.closedBy)?.addEventListener('click', this, this.onClickConfirm);
      this.addEventListener('removed', this, this.stop);
    }

    override commitData(): void {
      const { isWon } = this;
      const title = this.#title;
      if (title) {
        title.skin = GameConfig.getSpritePath('Battle', isWon ? 'wins' : 'loseb');
        sound.playMusic(GameConfig.getMusicPath(isWon ? 'bgm_win' : 'bgm_lose'), 1);
      }
      if (way.seconds) this.#countdown.start(way.seconds);
      this.draw();
      this.arrange();
      this.Rays.visible = isWon;
      this.ani1.play();
      if (isWon) this.Turn.play(0, true);
      if (way.guides?.includes(DataManager.userValue.step_point)) GuidePopup.instance.onDelayGuide();
    }

    draw(): void {}

    arrange(): void {
      const { BoxFrame, Rows } = this;
      Rows.top = ABOVE;
      BoxFrame.height = ABOVE + stack(Rows) + BELOW;
      // The outcome stands on the upper edge and belongs into the middle with the rest.
      BoxFrame.top = Math.max(180, Math.round((this.height - BoxFrame.height) / 2) + 40);
      this.Rays.y = BoxFrame.top - 10;
      if (this.#title) this.#title.y = this.Rays.y;
    }

    onClickConfirm(): void {
      this.leave(way.confirm);
    }

    leave(flag: Way['confirm']): void {
      this.model.dispatchEvent(BattleConst.EXIT_BATTLE_EVENT, [flag === 'won' ? this.isWon : flag]);
    }

    stop(): void {
      this.#countdown.stop();
      this.ani1.stop();
      this.Turn.stop();
    }

    get #title(): Image | undefined {
      return way.title && (partOf(this, way.title) as Image);
    }

    #drawSeconds(seconds: number): void {
      const left = text('battle_time', seconds);
      for (const name of ['CloseLabel', 'CloseLabel1']) {
        const label = partOf(this, name);
        if (label instanceof Label) label.text = left;
      }
    }
  }
  return ResultScreen as unknown as ResultClass<B, ResultMembers>;
}

/** Puts what is seen of a box's children below each other, and gives it their height. */
export function stack(box: Node, gap = GAP): number {
  let y = 0;
  for (const child of box.children) {
    if (!child.visible || !child.width || !child.height) continue;
    child.top = y;
    y += child.height + gap;
  }
  return (box.height = Math.max(0, y - gap));
}
