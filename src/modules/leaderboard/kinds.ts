/*
 * Holds what differs between the rankings: their texts, their slot and how a value is written.
 * kindOf finds the entry by number, and valueOf turns a row's value into text with it, through
 * write where the entry has one and as a formatted number otherwise.
 */
import type { TextKey } from '#data/content';
import type { RankValue } from '#data/messages/modules/leaderboard';
import { Slot } from '#data/Slot';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';

/** What tells one ranking from the other. */
interface Kind {
  /** On its tab, above its column, and before each value. */
  tab: TextKey;
  column: TextKey;
  value: TextKey;
  /** Lit while its first player can be liked. */
  slot: number;
  /** Without it the value is a number. */
  write?: (value: number, look: number) => string;
}

const HIGHEST = 82;

const matchLevel = (level: number): string => {
  // Levels above the last row share it: 90 looks up row 82, 40 its own.
  const row = DataManager.getJsonItem('JsonRankMatchLevel', Math.min(level, HIGHEST));
  return row ? StringHelper.unicodeDecode(row.name) : '';
};

const office = (rank: number, look: number): string => {
  // The look is part of the field's name, so 11110 reads name_11110; the cast only satisfies the
  // type. A missing row or field gives an empty text.
  const name = DataManager.getJsonItem('JsonTarget', rank)?.[`name_${look}` as 'name_11110'];
  return name ? StringHelper.unicodeDecode(name) : '';
};

/**
 * One text for all three places; entries that differ override it after the spread.
 */
const plain = (name: TextKey, slot: number): Kind => ({ tab: name, column: name, value: name, slot });
/**
 * Taken by position, so the order of Slot.leaderboard matters.
 */
const [levels, powers, ranks, floors, tower, matches, offices] = Slot.leaderboard;

/** By the rows of JsonRankList. */
const kinds: Partial<Record<number, Kind>> = {
  1: plain('leaderboard_dj', levels),
  2: plain('leaderboard_zl', powers),
  3: { ...plain('leaderboard_jlzl', ranks), value: 'leaderboard_jlzlsd' },
  4: { ...plain('leaderboard_kgs', floors), tab: 'leaderboard_kgph' },
  5: { tab: 'leaderboard_slph', column: 'leaderboard_slt', value: 'leaderboard_slc', slot: tower },
  6: {
    tab: 'leaderboard_pwph',
    column: 'leaderboard_pw',
    value: 'leaderboard_dw',
    slot: matches,
    write: matchLevel,
  },
  7: { tab: 'leaderboard_jfph', column: '积分', value: 'leaderboard_gj', slot: 36, write: office },
  8: { ...plain('leaderboard_gj', offices), write: office },
};

/**
 * An unknown number falls back to the first entry.
 */
export const kindOf = (type: number): Kind => kinds[type] ?? kinds[1]!;

export const valueOf = ({ write }: Kind, { value = 0, role }: RankValue): string =>
  write ? write(value, role?.fashionId ?? 0) : StringHelper.formatNumber(value);
