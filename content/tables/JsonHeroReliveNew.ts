import { eachQuality, levelsOf, type Quality } from '../table';

type Step = Record<`cons_${Quality}`, number> & {
  /** Pills that the player's own hero takes; other heroes take those of their quality and other heroes. */
  role_cons: number;
  cons_hero_num: number;
  /** What heroes of quality 7 take as well, "kind,id,count"; empty for nothing. */
  cons_item_7: string;
};

/** Advancing a hero, by hero type and level. */
export default levelsOf<Step>([1, 2], 0, 30, (_, level) => ({
  role_cons: (level + 1) * 10,
  cons_hero_num: Math.floor(level / 5),
  cons_item_7: '',
  ...eachQuality('cons', (quality) => (level + 1) * quality * 2),
}));
