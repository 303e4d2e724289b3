/** Items that are counted alone although another one may stand for them elsewhere. */
const alone: ReadonlySet<number> = new Set([12071, 12083, 12094, 19012, 19014, 19028, 19030, 20001]);

/** Some items can also be paid with their twin, which another part of the game hands out. None is 0. */
export const twinOf = (id: number, row: { isWorldId?: number } | undefined): number =>
  alone.has(id) ? 0 : (row?.isWorldId ?? 0);
