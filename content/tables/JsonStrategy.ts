import type { Texts } from '../index';
import { table } from '../table';

interface Article {
  /** 1 from the makers of the game, 2 from players. */
  type: 1 | 2;
  title: string;
  author: string;
  /** The quality whose colour the title has. */
  color: number;
  /** The text to read. */
  lang_key: keyof Texts['guide'];
}

const article = (
  type: 1 | 2,
  title: string,
  author: string,
  color: number,
  lang_key: Article['lang_key'],
): Article => ({ type, title, author, color, lang_key });

/** What there is to read in the strategy guide. */
export default table<Article>({
  1: article(1, '初入乱世，从何做起', '貂蝉', 4, 'strategy_start'),
  2: article(1, '挂机收益从哪里来', '貂蝉', 3, 'strategy_idle'),
  3: article(2, '职业搭配速记', '荀文若', 5, 'strategy_roles'),
  4: article(2, '装备养成的先后', '铁匠老王', 4, 'strategy_gear'),
});
