/*
 * Answers what a player asks about other characters, as a full or a short card, starts a fight
 * against one of them and hands out one fixed text. The first three look characterId up in the
 * asking player's world and refuse an id that yields no role or no opponent. Nothing is kept here.
 */
import { global } from '#data/addresses/global';
import { BattleType } from '#data/battles';
import { HeroCheckInfo, HeroValue } from '#data/messages/player';
import { heroCardsOf } from '../belongings/heroCards';
import { totalsWithoutGear } from '../belongings/heroes';
import { handle, refuse } from '../core/handlers';
import { opponentOf } from '../fight/lineUps';
import { fights } from '../fights';
import { placeOf } from '../ladder';
import { matchLevelIn } from '../players/ranks';
import { lineUpOf, roleOf } from '../players/strangers';
import { beatenBy } from './trialTower';

handle(global.checkInfo, ({ characterId }, { world }) => ({
  role: roleOf(world, characterId) ?? refuse('该玩家不存在'),
  floor: beatenBy(world, characterId),
  arena: placeOf(world, characterId),
  heros: heroCardsOf(world, characterId),
}));

// The totals are spread after the hero, so where both have a field of the same name, the client
// gets the total.
handle(global.checkPlayerSimple, ({ characterId }, { world }) => ({
  // This card tells the level in ranked matches where others tell the place in a guild.
  role: Object.assign(roleOf(world, characterId) ?? refuse('该玩家不存在'), {
    familyPlace: matchLevelIn(world, characterId),
  }),
  heros: lineUpOf(world, characterId).map(
    (hero) => new HeroCheckInfo({ heroValue: new HeroValue({ ...hero, ...totalsWithoutGear(hero) }) }),
  ),
}));

handle(global.playerBattle, ({ characterId, cpid = '' }, player) => {
  const enemy = opponentOf(player.world, characterId) ?? refuse('该玩家不存在');
  fights.start(player, { battleType: BattleType.comparison, chosen: cpid, enemy, decided: () => '' });
});

// There is one text for all, so nobody asks twice.
handle(global.marquee, () => ({ content: '欢迎来到霜岚纪元！' }));
