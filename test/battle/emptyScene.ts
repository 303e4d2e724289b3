/*
 * Gives tests a battle display in which every member is the same empty function.
 */
import type { BattleScene } from '#modules/battle/BattleScene';

/**
 * Fits members with parameters too, since TypeScript lets a function ignore its arguments.
 */
const nothing = (): void => {};

/** Shows nothing, so a battle plays through at once. */
export const emptyScene: BattleScene = {
  enter: nothing,
  drawFighters: nothing,
  drawControls: nothing,
  flash: nothing,
  nextRound: nothing,
  runTimeLine: nothing,
  announce: nothing,
  approach: nothing,
  release: nothing,
  fly: nothing,
  hit: nothing,
  retreat: nothing,
  show: nothing,
  showTotal: nothing,
  openResult: nothing,
  closeResult: nothing,
  clear: nothing,
};
