/*
 * Pays at once the presents of all levels reached since the last claim. A stored level marks how
 * far presents were paid; the red dot shows while the player's level is above it, and a claim
 * moves it up.
 */
import { list } from '#content/items';
import presents from '#content/tables/JsonLevelPresent';
import { hangupThree } from '#data/addresses/hangupThree';
import { Slot } from '#data/Slot';
import { handle } from '../core/handlers';
import { profileOf } from '../core/profile';
import { light } from '../core/redDots';
import { type Player, record } from '../core/state';
import { give } from '../rewards';

/** Up to which level the player has got what each new one brings. */
const presentedOf = record('levelPresents', (player: Player) => ({ level: profileOf(player).level }));

light(Slot.levelPresent, (player) => profileOf(player).level > presentedOf(player).level);

handle(hangupThree.levelPresent, (_request, player) => {
  const presented = presentedOf(player);
  const before = presented.level;
  const { level } = profileOf(player);
  presented.level = level;
  // Going from level 3 to 6 takes rows 4, 5 and 6, since 3 was paid before.
  const reached = Object.values(presents).filter(({ id }) => id > before && id <= level);
  return { before, values: give(player, list(...reached.map(({ reward }) => reward))) };
});
