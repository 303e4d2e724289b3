/*
 * Keeps the level of each technology per guild, lets members pay to raise it, and adds the
 * attributes to the teams of the guild's members. Levels are joined with the technology's id into
 * keys such as 3_2, which find the row of the step table.
 */
import guildLevels from '#content/tables/JsonGuildLevelup';
import technologies from '#content/tables/JsonGuildTech';
import steps from '#content/tables/JsonGuildTechLevel';
import { unionJoin } from '#data/addresses/unionJoin';
import { FamilyArray } from '#data/messages/modules/unionJoin';
import { teamBonuses, updateTeam } from '../belongings/teamBonus';
import { handle, refuse } from '../core/handlers';
import { record } from '../core/state';
import { type Guild, guildOf, membership, showOthers } from '../guild/guilds';
import { Deed, log } from '../guild/log';
import { take } from '../rewards';

const learntBy = record('guildTechnology', (_guild: Guild) => ({ levels: {} as Record<number, number> }));
const levelOf = (guild: Guild, id: number): number => learntBy(guild).levels[id] ?? 0;

const learnt = (guild: Guild) =>
  Object.values(technologies).map(({ id }) => {
    const level = levelOf(guild, id);
    return { id, level, key: `${id}_${level}` };
  });

teamBonuses.push(({ id, world }) => {
  const guild = guildOf(world, id);
  if (!guild) return '';
  // Level 0 gives no bonus and is left out; the other attributes are joined into one string.
  return learnt(guild)
    .filter(({ level }) => level > 0)
    .map(({ key }) => steps[key]!.attr)
    .join('|');
});

handle(unionJoin.familyArrayInfoReq, (_request, player) => {
  const { guild } = membership(player);
  return {
    familyArray: learnt(guild).map(
      ({ id, level, key }) => new FamilyArray({ arrayType: id, arrayId: key, arrayLevel: level }),
    ),
  };
});

handle(unionJoin.familyArrayUpReq, ({ arrayType }, player) => {
  const { guild } = membership(player);
  const { name } = technologies[arrayType] ?? refuse('请求无法读取');
  const level = levelOf(guild, arrayType);
  const next = level + 1;
  if (!steps[`${arrayType}_${next}`]) refuse('已达到上限');
  // The guild's own level caps this: with a limit of 5, going from 4 to 5 passes and from 5 to 6
  // doesn't.
  if (level >= guildLevels[guild.level]!.tech_limit) refuse('union_newxyjtdj');
  // The price stands in the row of the present level, so going from 2 to 3 costs what row 2 says,
  // and level 0 needs a row as well. It is taken before the level is written, so a refusal here
  // leaves the technology as it was.
  take(player, steps[`${arrayType}_${level}`]!.cost);
  learntBy(guild).levels[arrayType] = next;
  log(guild, Deed.guild, `将${name}提升到了${next}级`, player.id);
  updateTeam(player);
  showOthers(player);
});
