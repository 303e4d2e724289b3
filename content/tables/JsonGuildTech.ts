import { numbered, table } from '../table';

interface Technology {
  name: string;
}

/** What members raise for all heroes of the guild. */
export default table<Technology>(
  numbered(1, ['锻兵之术', '强身之法', '铁甲之工', '八卦之阵'], (name) => ({ name })),
);
