/*
 * Keeps like totals by id and one list of comments per world, and apart from them the ids each
 * player has liked today. A like goes into both records; the player's empties when the date
 * changes, the totals stay.
 */
import { daily } from '../core/clock';
import { refuse } from '../core/handlers';
import { type Player, record, type World } from '../core/state';
import { chance } from './field';

// What spectators leave: likes and comments.

const REMEMBERED = 100;
const LONGEST = 50;

const kept = record('championshipCrowd', (_world: World) => ({
  likes: {} as Record<number, number>,
  comments: [
    ...['这场必看！', '稳住，我们能赢！', '冷门要来了？', '赌上全部竞猜币！', '好一招连环计'],
    ...['冠军相！', '这阵容太稳了', '再来一局！', '看得我热血沸腾', '先手压制，漂亮'],
  ],
}));
const liked = daily('championshipLikes', () => ({ ids: [] as number[] }));

/** Spectators of other servers have been there, too. */
export const likesOf = (world: World, id: number): number =>
  Math.floor(chance(id) * 300) + (kept(world).likes[id] ?? 0);
export const hasLiked = (player: Player, id: number): boolean => liked(player).ids.includes(id);

/** Once a day for everybody. */
export function like(player: Player, id: number): void {
  if (hasLiked(player, id)) refuse('已经点赞过了');
  liked(player).ids.push(id);
  const { likes } = kept(player.world);
  likes[id] = (likes[id] ?? 0) + 1;
}

export const commentsOf = (world: World): readonly string[] => kept(world).comments;

export function comment(world: World, text: string): void {
  // Spaces around the text count towards the length, and an emoji can count as two or more.
  if (!text.trim() || text.length > LONGEST) refuse('请输入1~50字');
  const crowd = kept(world);
  // The ten starting comments count, too: the 91st one added pushes out the first of them.
  crowd.comments = [...crowd.comments, text].slice(-REMEMBERED);
}
