import type { TableRow } from '#data/content';
import { Logger } from '#engine/Logger';
import { DataManager } from '#managers/DataManager';

/** When damage shows: before or after a skill's release, its flight or its hit. */
export const Stage = { hit: 1, flight: 2, release: 3 } as const;
export const Moment = { start: 1, end: 2 } as const;

/** How a skill plays: a row of JsonSkillCell, read. Times are counted in frames. */
export interface SkillCell {
  id: number;
  /** 0 none, 1 in place, 2 to the target, 3 to the middle of the field, 4 to the middle of the target's column. */
  move: number;
  /** The motion before the blow: 6 and 11 a lunge, 7 to 10 a swing. */
  body: number;
  /** How the field darkens and which hero stands out. */
  sceneChange: readonly number[];
  release: { animation: string; sound: string };
  /** Flies to each target (kinds 1 and 5) or once for all of them. */
  flight?: { kind: number; animation: string; turns: boolean; sound: string; soundFrame: number };
  hit: { isEach: boolean; animation: string; sound: string };
  damage: { stage: number; moment: number; showsTotal: boolean };
  /** When the strokes land, counted from the start of the hit; at least one. */
  strokes: readonly number[];
  shake?: { isVertical: boolean; stage: number; start: number; length: number };
  target: { side: number; range: number; rule: number; order: number; sub: number };
}

const cells = new WeakMap<object, SkillCell>();

/** Nothing when there is no such row. */
export function skillCell(id: string | number): SkillCell | undefined {
  const row = DataManager.getJsonItem('JsonSkillCell', id);
  if (!row) return undefined;
  const known = cells.get(row) ?? read(row);
  cells.set(row, known);
  return known;
}

/** An id of an animation or sound; "0" stands for none. */
const nameOf = (fields: readonly string[], index: number): string =>
  fields[index] === '0' ? '' : (fields[index] ?? '');

function read(row: TableRow<'JsonSkillCell'>): SkillCell {
  const [move = 0, body = 0] = numbers(row.action_id);
  const fields = (text: string, count: number, name: string): readonly string[] => {
    const read = text.split(',');
    if (read.length === count) return read;
    if (text) Logger.log(`技能特效【${name}】配置错误：${row.id}`);
    return [];
  };
  const use = fields(row.use_effect_id, 8, '释放特效');
  const flight = fields(row.trajectory_effect_id, 5, '轨迹特效');
  const hasFlight = flight.length > 0;
  const hit = fields(row.hit_effect_id, 7, '命中特效');
  const [stage = 0, moment = 0, ...frames] = numbers(row.damage_time);
  const [kind, count = 0, total] = numbers(row.damage_type);
  const shake = numbers(row.injur_id);
  const [side = 0, range = 0, rule = 0, order = 0, sub = 0] = numbers(row.select_target);
  const strokes = frames.slice(0, kind === 2 ? count : 1);
  // A shake counts its moments the other way round.
  const shakeStage = Stage.release + Stage.hit - (shake[2] ?? 0);
  const isPlayable = strokes.length > 0 && (kind === 1 || (kind === 2 && strokes.length === count));
  if (!isPlayable) Logger.log(`skillcell的damage_time配置错误！skillcellid : ${row.id}`);
  // Damage at the moment of a flight that there is not would never show.
  const isTimed = stage === Stage.hit || stage === Stage.release || (stage === Stage.flight && hasFlight);
  return {
    id: row.id,
    move,
    body,
    sceneChange: numbers(row.scene_change),
    release: { animation: nameOf(use, 3), sound: nameOf(use, 6) },
    ...(hasFlight && {
      flight: {
        kind: Number(flight[0]),
        animation: flight[1]!,
        turns: Number(flight[2]) === 0,
        sound: nameOf(flight, 3),
        soundFrame: Number(flight[4]),
      },
    }),
    hit: { isEach: numbers(row.hit_effect_id)[0] === 1, animation: nameOf(hit, 3), sound: nameOf(hit, 5) },
    damage: isTimed
      ? { stage, moment: moment === Moment.end ? Moment.end : Moment.start, showsTotal: total === 1 }
      : { stage: Stage.hit, moment: Moment.start, showsTotal: total === 1 },
    strokes: isPlayable ? strokes : [2],
    ...(shake[0] === 1 &&
      shake.length >= 5 && {
        shake: { isVertical: shake[1] === 1, stage: shakeStage, start: shake[3]!, length: shake[4]! },
      }),
    target: { side, range, rule, order, sub },
  };
}

const numbers = (text: string): number[] => text.split(',').map((field) => Number.parseInt(field) || 0);
