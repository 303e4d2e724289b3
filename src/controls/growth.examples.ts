/*
 * Builds the growth panel with fixed values, once with a next step and once without, so that both
 * of its layouts can be looked at.
 */
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { attributesIn } from '#helpers/attributes';
import { growthPanel, showGrowth } from './growth';

class Growth extends viewOf(dialog('GrowthPanel', { width: 520, height: 196 }, growthPanel())) {}

const now = { title: '当前属性', attributes: attributesIn('1,12800|2,960|4,480|5,455') };
const next = { title: '下级属性', attributes: attributesIn('1,13650|2,1024|4,512|5,486') };

/**
 * Leaving out the second column gives showGrowth no next step.
 */
const shown = (...columns: [typeof now, typeof next?]) => {
  const growth = Growth.create();
  showGrowth(growth, ...columns);
  return growth;
};

export const inGallery = true;

export default {
  'Growth panel': () => shown(now, next),
  'Growth panel at the highest level': () => shown(now),
};
