import { rows, table } from '../table';

interface Tier {
  name: string;
}

const ranks = ['乡勇', '伍长', '都尉', '校尉', '中郎将', '大将军', '诸侯', '霸主'];
const STEPS = 10;
const HIGHEST = 82;

/** The tiers of ranked matches. */
export default table<Tier>(
  rows(1, HIGHEST, (tier) => {
    const rank = Math.floor((tier - 1) / STEPS);
    return { name: rank < ranks.length ? `${ranks[rank]}${((tier - 1) % STEPS) + 1}阶` : '天下无双' };
  }),
);
