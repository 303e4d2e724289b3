/*
 * Lists the paths of the pictures, animations and sounds that a set of heroes needs in battle,
 * each path once.
 */
import type { BattleHeroValue } from '#data/messages/modules/battle';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { skillCell } from './skillCells';

/** What fights need whatever the skills are. */
const common = [
  GameConfig.getAtlasPath('Battle'),
  ...['130121', '130155', '130156'].map((id) => GameConfig.getAnimationPath(id)),
];

/**
 * Stands in for a release, flight or hit that a cell does not have, so that it adds no path.
 */
const nothing = { animation: '', sound: '' };

export const portraitsOf = (heroes: readonly BattleHeroValue[]): string[] =>
  unique(heroes.map(({ fashionId }) => GameConfig.getHeroBreandImagePath(fashionId)));

/** Animations and sounds of all that these heroes can do. */
export function effectsOf(heroes: readonly BattleHeroValue[]): string[] {
  const files = heroes.flatMap(cellsOf).flatMap((id) => {
    const { release, flight, hit } = skillCell(id) ?? {};
    return [release, flight, hit].flatMap(({ animation, sound } = nothing) => [
      ...(animation ? [GameConfig.getAnimationPath(animation)] : []),
      ...(sound ? [GameConfig.getSoundPath(sound)] : []),
    ]);
  });
  return unique([...files, ...common]);
}

/** Rows of JsonSkillCell. */
function cellsOf({ attr }: BattleHeroValue): string[] {
  // A missing id leaves an empty place, as in "12,", which listOf drops.
  const skills = listOf(`${attr?.normalskillId ?? ''},${attr?.rageskillId ?? ''}`);
  return [
    ...skills.flatMap((id) => listOf(DataManager.getJsonItem('JsonSkill', id)?.skill_cell_group)),
    ...listOf(attr?.awakeSkillId).flatMap(awakenedCellsOf),
  ];
}

function awakenedCellsOf(id: string): string[] {
  const row = DataManager.getJsonItem('JsonSkillAwake', id);
  if (!row || row.classify_awake <= 1) return [];
  // Each column whose name ends in "_id" is read as entries joined by "|", with the cell in second
  // place: "0,301|0,302" gives 301 and 302. Text without a comma gives nothing.
  const moments = Object.entries(row).filter(([name]) => name.endsWith('_id'));
  return moments
    .flatMap(([, text]) =>
      String(text)
        .split('|')
        .map((entry) => entry.split(',')[1] ?? ''),
    )
    .filter(Boolean);
}

/**
 * Splitting an empty text yields one empty string, so the filter is what makes it an empty list.
 */
const listOf = (ids = ''): string[] => ids.split(',').filter(Boolean);
const unique = (paths: readonly string[]): string[] => [...new Set(paths)];
