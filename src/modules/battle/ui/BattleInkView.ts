import { glide } from '#controls/fight/motions';
import { brushText } from '#controls/kit';
import { ease } from '#engine/Ease';
import { dialog, image } from '#engine/layout';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';

const WIDTH = 640;
const MIDDLE = 123;
/** How far from the hero's edge of the field the hero and the name of the skill come to rest. */
const REST = { hero: 120, name: 390 };
const COME = 150;
const STAY = 600;
const LEAVE = 150;

/** A hero's rage skill cuts into the battle: a stroke of ink, the hero, and the name of the skill. */
export class BattleInkView extends viewOf(
  dialog(
    'BattleInkView',
    { width: WIDTH, height: 245, tappable: false, visible: false, clips: true },
    image('Ink', { skin: 'images/Battle/ink.png', y: MIDDLE - 85, width: WIDTH, height: 170 }),
    image('Hero', { y: MIDDLE, width: 189, height: 252, anchorX: 0.5, anchorY: 0.5 }),
    brushText('SkillName', {
      y: MIDDLE,
      anchorX: 0.5,
      anchorY: 0.5,
      fontSize: 68,
      stroke: 5,
      strokeColor: '#5a150b',
    }),
  ),
) {
  /** Comes from the hero's side, 1 or 2; ends when the field can be seen again. */
  async playInk(heroId: number, skillId: number, side: number, speed = 1): Promise<void> {
    const { Ink, Hero, SkillName } = this;
    const fromEdge = (x: number): number => (side === 1 ? x : WIDTH - x);
    this.stop();
    const figure = DataManager.getJsonItem('JsonHero', heroId)?.model_id ?? heroId;
    Hero.skin = GameConfig.getHeroBreandImagePath(figure);
    SkillName.text = StringHelper.unicodeDecode(DataManager.getJsonItem('JsonSkill', skillId)?.name);
    Object.assign(Ink, { x: fromEdge(0), scaleX: 0 });
    Hero.x = fromEdge(-100);
    SkillName.x = fromEdge(WIDTH + 100);
    Object.assign(this, { visible: true, alpha: 1 });

    void glide(Ink, { scaleX: side === 1 ? 1 : -1 }, COME / speed, ease.quadOut);
    void glide(Hero, { x: fromEdge(REST.hero) }, STAY / speed, ease.strongOut);
    void glide(SkillName, { x: fromEdge(REST.name) }, STAY / speed, ease.strongOut);
    await glide<Node>(this, {}, STAY / speed);
    void glide<Node>(this, { alpha: 0 }, LEAVE / speed).then(() => this.stop());
  }

  stop(): void {
    for (const node of [this, this.Ink, this.Hero, this.SkillName]) Tween.clear(node);
    this.visible = false;
  }
}
