import { glide } from '#controls/fight/motions';
import { box, dialog, image } from '#engine/layout';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { GameConfig } from '#managers/GameConfig';
import type { Fighter } from '../playback/Fighter';
import { TIME_LINE_LENGTH, type TimeLine } from '../playback/timeLine';

const WIDTH = 276;
const HEAD = 40;
const END = WIDTH - HEAD;
const PITCH = 20;

/** A hero on the time line, in the colour of the side. */
class BattleTimePointRender extends viewOf(
  dialog(
    'BattleTimePointRender',
    { width: HEAD, height: HEAD },
    image('Point', { width: HEAD, height: HEAD }),
    image('HeadIcon', { x: 5, y: 5, width: HEAD - 10, height: HEAD - 10 }),
  ),
) {}

/** Heroes on their way to their next turn; who arrives at the right end acts. */
export class TimeLineBar extends viewOf(
  dialog('TimeLine', { width: WIDTH, height: 46 }, box('Way', { x: HEAD / 2, y: 21 }), box('Heads', {})),
) {
  #heads = new Map<Fighter, BattleTimePointRender>();

  override initUI(): void {
    this.Way.graphics.rectangle(0, 0, END, 4, '#0b0704', 0.8).rectangle(0, 1, END, 1, '#c99a3b');
  }

  muster({ places }: TimeLine): void {
    this.clear();
    for (const fighter of places.keys()) {
      const head = BattleTimePointRender.create();
      head.Point.skin = `images/Battle/${fighter.side === 1 ? 'atk_bg' : 'def_bg'}.png`;
      head.HeadIcon.skin = GameConfig.getHeadImagePath(`hero_${fighter.hero.fashionId}`);
      head.y = 3;
      this.#heads.set(fighter, this.Heads.addChild(head));
    }
  }

  /** Whoever has had a turn begins anew at the left. Heads that come together queue up, the next to act in front. */
  async run({ places }: TimeLine, ms: number): Promise<void> {
    this.draw();
    let free = END;
    const moves = [...places]
      .filter(([{ isAlive }]) => isAlive)
      .toSorted((a, b) => b[1] - a[1])
      .map(([fighter, place], index) => {
        const head = this.#heads.get(fighter)!;
        const x = Math.max(0, Math.min((place / TIME_LINE_LENGTH) * END, free));
        free = x - PITCH;
        Tween.clear(head);
        if (head.x === END) head.x = 0;
        head.zOrder = places.size - index;
        return glide(head, { x }, ms);
      });
    await Promise.all(moves);
  }

  /** The dead leave the line. */
  draw(): void {
    for (const [{ isAlive }, head] of this.#heads) head.visible = isAlive;
  }

  clear(): void {
    for (const head of this.#heads.values()) {
      Tween.clear(head);
      head.destroy();
    }
    this.#heads.clear();
  }
}
