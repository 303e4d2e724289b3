import { global } from '#data/addresses/global';
import { HeroCheckInfo, HeroValue } from '#data/messages/player';
import { heroCardsOf } from '../cards';
import { fights } from '../fights';
import { handle, refuse } from '../handlers';
import { statsOf } from '../heroes';
import { profileOf } from '../profile';
import { guilds, lineUpOf, roleOf } from '../strangers';

handle(global.checkInfo, ({ characterId }, { world }) => ({
  role: roleOf(world, characterId) ?? refuse('该玩家不存在'),
  floor: 0,
  arena: 0,
  heros: heroCardsOf(world, characterId),
}));

handle(global.checkPlayerSimple, ({ characterId }, { world }) => ({
  role: roleOf(world, characterId) ?? refuse('该玩家不存在'),
  heros: lineUpOf(world, characterId).map(
    (hero) => new HeroCheckInfo({ heroValue: new HeroValue({ ...hero, ...statsOf(hero) }) }),
  ),
}));

const COMPARISON = 17;

handle(global.playerBattle, ({ characterId, cpid = '' }, player) => {
  const { nickname = '' } = roleOf(player.world, characterId) ?? refuse('该玩家不存在');
  const enemy = { nickname, heroes: lineUpOf(player.world, characterId) };
  fights.start(player, { battleType: COMPARISON, chosen: cpid, enemy, decided: () => '' });
});

const APPLY = 1;
const ACCEPTED = 1;
const MEMBER = 3;

// Players can't found guilds yet. Made-up ones take everybody who has none.
handle(global.familyApply, ({ pid: familyId, type }, player) => {
  const familyName = guilds[familyId] || refuse('该军团不存在');
  const profile = profileOf(player);
  if (profile.family_id > 0) refuse('您已经加入了军团');
  if (type !== APPLY) return;
  Object.assign(profile, { family_id: familyId, family_name: familyName, family_place: MEMBER });
  player.push(global.pushFamilyApply, { type: ACCEPTED, familyId, familyName, place: MEMBER });
});

// There is one text for all, so nobody asks twice.
handle(global.marquee, () => ({ content: '欢迎来到霜岚纪元！' }));
