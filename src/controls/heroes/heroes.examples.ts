/*
 * Builds sample views of hero cards and line-up cells for a gallery. Both samples draw on the same
 * eight heroes, which run through the qualities 1 to 8 and include a level of 0 and a long name.
 * The views are created, given their `Data` and then laid out by `inRow`.
 */
import { HeroCheckInfo } from '#data/messages/leaderboard';
import { HeroValue } from '#data/messages/hero';
import { LineupPreData } from '#data/popupRecords';
import { Node } from '#engine/Node';
import type { View } from '#engine/View';
import { LineupHeroItemRender } from './LineupHeroItemRender';
import { HeroCard } from './HeroCard';

const heroes = [
  { id: 10001, quality: 1, level: 5 },
  { id: 10004, quality: 2, level: 14 },
  { id: 10043, quality: 3, level: 23, qualifications: 3 },
  { id: 10103, quality: 4, level: 32, qualifications: 5, reliveLevel: 3 },
  { id: 10151, quality: 5, level: 41, qualifications: 7, reliveLevel: 12 },
  { id: 10169, quality: 6, level: 50, qualifications: 9, strength: 5, reliveLevel: 20 },
  { id: 10253, quality: 7, level: 120, qualifications: 12, strength: 5, reliveLevel: 30 },
  { id: 10232, quality: 8, level: 0, heroName: '天下第一猛将' },
].map((hero) => new HeroValue(hero));

/**
 * Fills the rows from left to right: with 4 columns, index 5 lands in column 1 of row 1. The
 * origin is added because `x` and `y` place a view's origin, not its top left corner.
 */
function inRow(views: View[], columns: number, gap = 6): Node {
  const node = new Node();
  views.forEach((view, index) => {
    view.x = (index % columns) * (view.width + gap) + view.originX;
    view.y = Math.floor(index / columns) * (view.height + gap) + view.originY;
    node.addChild(view);
  });
  return node;
}

function lineUp(): Node {
  const cells = heroes.map((heroValue, index) => {
    const Data = Object.assign(new LineupPreData(), {
      hero: new HeroCheckInfo({ heroValue }),
      select: index === 4,
    });
    return Object.assign(LineupHeroItemRender.create(), { Data });
  });
  return inRow(cells, 4);
}

export const inGallery = true;

export default {
  HeroCard: () =>
    inRow(
      heroes.map((Data) => Object.assign(HeroCard.create(), { Data })),
      4,
    ),
  LineupHeroItemRender: lineUp,
};
