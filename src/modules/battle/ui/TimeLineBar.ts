import { glide } from '#controls/fight/motions';
import { box, dialog, image } from '#engine/layout';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { ColorHelper } from '#helpers/ColorHelper';
import { GameConfig } from '#managers/GameConfig';
import type { Fighter } from '../playback/Fighter';
import { TIME_LINE_LENGTH, type TimeLine } from '../playback/timeLine';

const WIDTH = 330;
const HEAD = 40;

/** A hero on the time line, in the colour of the side. */
class BattleTimePointRender extends viewOf(
  dialog(
    'BattleTimePointRender',
    { width: HEAD, height: HEAD },
    image('Point', { width: HEAD, height: HEAD }),
    image('HeadIcon', { x: 6, y: 6, width: HEAD - 12, height: HEAD - 12 }),
  ),
) {}

/** Heroes on their way to their next turn; who arrives at the right end acts. */
export class TimeLineBar extends viewOf(
  dialog('TimeLine', { width: WIDTH, height: 46 }, box('Way', { x: HEAD / 2, y: 21 }), box('Heads', {})),
) {
  #heads = new Map<Fighter, BattleTimePointRender>();

  override initUI(): void {
    this.Way.graphics
      .rectangle(0, 0, WIDTH - HEAD, 4, '#0b0704', 0.8)
      .rectangle(0, 1, WIDTH - HEAD, 1, '#c99a3b');
  }

  muster({ places }: TimeLine): void {
    this.clear();
    for (const fighter of places.keys()) {
      const head = BattleTimePointRender.create();
      head.Point.skin = `images/Battle/${fighter.side === 1 ? 'atk_bg' : 'def_bg'}.png`;
      head.HeadIcon.skin = GameConfig.getHeadImagePath(`hero_${fighter.hero.fashionId}`);
      head.y = fighter.side === 1 ? 0 : 6;
      this.#heads.set(fighter, this.Heads.addChild(head));
    }
  }

  /** Whoever has had a turn begins anew at the left. */
  async run({ places }: TimeLine, ms: number): Promise<void> {
    this.draw();
    await Promise.all(
      Array.from(this.#heads, ([fighter, head]) => {
        const x = ((places.get(fighter) ?? 0) / TIME_LINE_LENGTH) * (WIDTH - HEAD);
        if (head.x > x) head.x = 0;
        Tween.clear(head);
        return glide(head, { x }, ms);
      }),
    );
  }

  /** The dead stay where they fell, without colour. */
  draw(): void {
    for (const [{ isAlive }, head] of this.#heads) {
      head.filters = isAlive ? undefined : ColorHelper.GetGrayScaleFilter();
      head.alpha = isAlive ? 1 : 0.4;
      head.zOrder = isAlive ? 1 : 0;
    }
  }

  clear(): void {
    for (const head of this.#heads.values()) {
      Tween.clear(head);
      head.destroy();
    }
    this.#heads.clear();
  }
}
