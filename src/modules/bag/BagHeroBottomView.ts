/*
 * Shows name, stars and six stats of the selected hero, with a button that leads to training. Data
 * gives the hero through its tid and the item through the value; if either is missing, commitData
 * hides the panel and stops.
 */
import { ground, heading, paperText, plainButton, qualityColor, starRow } from '#controls/kit';
import type { TextKey } from '#data/content';
import { HeroState } from '#data/HeroState';
import type { ResourceValue } from '#data/messages/common';
import type { HeroValue } from '#data/messages/hero';
import { box, caption, each } from '#engine/layout';
import { viewOf } from '#engine/View';
import { HeroHelper } from '#helpers/HeroHelper';
import { itemOf } from '#helpers/items';
import { numbered } from '#helpers/parts';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';

const LEFT = 24;
/** The tab of the line-up at which heroes are trained. */
const TRAINING = 5;

/**
 * The order decides the position: odd places stand in the upper row, even ones below, two to a
 * column. The fourth, for example, is at left 24 + 1 * 184 = 208 and top 58 + 36 = 94. The layout
 * makes six labels, so a seventh stat would need another one there.
 */
const stats: readonly (readonly [label: TextKey, stat: keyof HeroValue])[] = [
  ['common_hplabel', 'hp'],
  ['common_speedlabel', 'speed'],
  ['common_patklabel', 'pattack'],
  ['common_pdeflabel', 'pdef'],
  ['common_matklabel', 'mattack'],
  ['common_mdeflabel', 'mdef'],
];

/** How good the selected hero is. */
export class BagHeroBottomView extends viewOf(
  box(
    'BagHeroBottomView',
    { width: 580, height: 140 },
    ground('row'),
    heading('Name', { left: LEFT, top: 16 }),
    starRow(22, { right: LEFT, top: 18 }),
    each([1, 2, 3, 4, 5, 6], (place) =>
      paperText(`Attribute${place}`, {
        left: LEFT + Math.floor((place - 1) / 2) * 184,
        top: 58 + ((place - 1) % 2) * 36,
      }),
    ),
    plainButton('DevelopButton', caption('bag_develop'), { right: 16, top: 62, width: 110, height: 56 }),
  ),
) {
  declare Data: ResourceValue | undefined;

  override initEvent(): void {
    this.DevelopButton.addEventListener('click', this, this.develop);
  }

  override commitData(): void {
    const info = this.Data && DataManager.getHeroByPid(this.Data.tid);
    const hero = info?.heroValue;
    const item = this.Data && itemOf(this.Data);
    this.visible = hero !== undefined && item !== undefined;
    if (!hero || !item) return;
    // A hero without a name of its own is shown under the item's name.
    this.Name.text = hero.heroName || item.name;
    this.Name.color = qualityColor(hero.quality, 'paper');
    // Gets the whole view, because the stars laid out by starRow belong to it.
    HeroHelper.SetHeroStar12(hero, this);
    // Labels count from 1 and stats from 0, so Attribute1 takes stats[0].
    numbered<BagHeroBottomView, 'Attribute'>(this, 'Attribute', 1, stats.length).forEach((label, index) => {
      const [caption, stat] = stats[index]!;
      label.text = text(caption) + StringHelper.formatNumber7(Number(hero[stat]));
    });
    // The button is set on each commit, since the panel is reused and the next hero may be in
    // another state.
    this.DevelopButton.visible = info?.state === HeroState.Up;
  }

  protected develop(): void {
    // Does nothing if the call returns no view, in spite of a name that sounds like a yes or no.
    GlobalModel.instance.isZuqThreeView()?.ordinaryGotoModel('Formation', TRAINING);
  }
}
