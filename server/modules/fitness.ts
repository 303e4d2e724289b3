/*
 * Keeps one training level per player, bought with silver and held back by the player's stars. The
 * level reaches the heroes' stats through `wornBy`, so whoever changes it must send the heroes and
 * update the power afterwards, as the upgrade does. The red dot repeats the upgrade's conditions
 * on level, stars and silver, and the two have to change together.
 */
import { inSilver } from '#content/items';
import { fitness } from '#data/addresses/fitness';
import { gainOf, HIGHEST_LEVEL, LEVEL_SILVER } from '#data/martialTraining';
import { Slot } from '#data/Slot';
import { heroesOf, wornBy } from '../belongings/heroes';
import { attributesOf, sumOf } from '../belongings/pieceStats';
import { handle, refuse } from '../core/handlers';
import { light } from '../core/redDots';
import { type Player, record } from '../core/state';
import { starsOf } from '../floors';
import { requireOpen } from '../gates';
import { canPay, pushHeroes, take, updatePower } from '../rewards';

/** Its row in JsonOpenConditions. */
const OPENING = 66;
const PRICE = inSilver(LEVEL_SILVER);

const trainingOf = record('martialTraining', () => ({ level: 0 }));

/**
 * Adds up the gains of levels 1 to `level`: level 3 gives the sum of three gains, not just the
 * third.
 */
const gainsTo = (level: number) => sumOf(...Array.from({ length: level }, (_, index) => gainOf(index + 1)));

wornBy.push((player) => {
  const { level } = trainingOf(player);
  return level ? [gainsTo(level)] : [];
});

const stateOf = (player: Player) => {
  const { level } = trainingOf(player);
  return {
    level,
    star: starsOf(player),
    curAttr: level ? gainOf(level) : '',
    allAttr: attributesOf(gainsTo(level)),
  };
};

handle(fitness.fitness, (_request, player) => stateOf(player));

handle(fitness.fitnessUpgrade, (_request, player) => {
  requireOpen(player, OPENING);
  const training = trainingOf(player);
  if (training.level >= HIGHEST_LEVEL) refuse('fitness_wtxx');
  // Stars are compared, not spent: going from level 3 to 4 takes at least 4 stars.
  if (starsOf(player) <= training.level) refuse('fitness_tswb');
  take(player, PRICE);
  training.level += 1;
  // Sent after the level has risen, and for all heroes, since the training isn't tied to a single
  // one.
  pushHeroes(player, heroesOf(player).heroes);
  updatePower(player);
  return stateOf(player);
});

light(Slot.fitness, (player) => {
  const { level } = trainingOf(player);
  return level < HIGHEST_LEVEL && starsOf(player) > level && canPay(player, PRICE);
});
