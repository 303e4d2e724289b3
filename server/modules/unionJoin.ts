/*
 * Gives members the main page of their guild and lets its leaders rewrite the description.
 */
import { unionJoin } from '#data/addresses/unionJoin';
import { GuildPlace } from '#data/guild';
import { FamilyValue } from '#data/messages/modules/unionJoin';
import { handle, refuse } from '../core/handlers';
import { guildCard, mainRecord } from '../guild/cards';
import { membership, neededExp, showOthers } from '../guild/guilds';
import { liveOn } from '../guild/life';

handle(unionJoin.unionJoinMaionInfoReq, (_request, player) => {
  liveOn(player.world);
  const { guild } = membership(player);
  // Other modules add their fields by pushing to mainRecord. These are spread last, so an equally
  // named field replaces one from above, and a later entry replaces an earlier one.
  return {
    exp: guild.exp,
    expMax: neededExp(guild),
    family: new FamilyValue(guildCard(player.world, guild)),
    ...Object.assign({}, ...mainRecord.map((add) => add(player, guild))),
  };
});

handle(unionJoin.familyMainDescReq, ({ desc = '' }, player) => {
  const { guild } = membership(player, GuildPlace.vice);
  // The same limits as at the founding, counted in UTF-16 units.
  if (desc.length < 2 || desc.length > 50) refuse('请求无法读取');
  guild.desc = desc;
  showOthers(player);
});
