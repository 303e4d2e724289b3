import { ResourceValue, type RoleValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import type { Label } from '#engine/Label';
import { box, type Definition, group, list } from '#engine/layout';
import type { List } from '#engine/List';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { GoodsItemRender5 } from './items/lines';
import { dialogPaper, ground, heading, paperText, softText } from './kit';

/** The `hero_type` of the hero who is the player, and goes by the player's name. */
const OWN = 2;

/** The card of another player: who it is, the heroes of the line-up, and from 320 on what can be done. */
export const playerCard = <const C extends readonly Definition[]>(...buttons: C) =>
  dialogPaper('', { title: '个人信息', width: 600, height: 496 }, about(), ...buttons);

const about = () =>
  group(
    heading('Name', { fontSize: 28, left: 44, top: 88 }),
    paperText('VIP', { right: 44, top: 94 }),
    paperText('Rank', { left: 44, top: 138 }),
    paperText('Guild', { left: 330, top: 138 }),
    paperText('BattleNum', { left: 44, top: 174 }),
    softText('', { text: '当前阵容', left: 44, top: 216 }),
    box(
      '',
      { left: 36, right: 36, top: 246, height: 56 },
      ground('hollow'),
      list('HeroList', {
        left: 12,
        right: 12,
        top: 8,
        height: 40,
        gapX: 4,
        itemRender: GoodsItemRender5,
        repeatY: 1,
        vertical: false,
      }),
    ),
  );

interface Card {
  Name: Label;
  Rank: Label;
  Guild: Label;
  BattleNum: Label;
  HeroList: Pick<List, 'array'>;
}

/** The card of this player, once the server has sent it. */
export function cardOf(characterId: number | undefined): RoleValue | undefined {
  const role = GlobalModel.instance.playerSimple?.role;
  return role?.id === characterId ? role : undefined;
}

/** Draws what is known: all of the card, or before it is there what a list told of the player. */
export function drawCard(view: Card, card: RoleValue | undefined, known = card): void {
  const rank = DataManager.getJson('JsonRankMatchLevel')[card?.familyPlace ?? 0];
  view.Name.text = known?.nickname ?? '';
  view.Rank.text = text('friend_rank') + (rank ? StringHelper.unicodeDecode(rank.name) : text('friend_none'));
  view.Guild.text = text('friend_guild') + (known?.familyName || text('friend_none'));
  view.BattleNum.text = text('friend_battlenum') + StringHelper.formatNumber(known?.battleNum ?? 0);
  const heroes = (card && GlobalModel.instance.playerSimple?.heros) || [];
  view.HeroList.array = heroes.map(({ heroValue }) => {
    const id = heroValue?.id ?? 0;
    const isOwn = DataManager.getJsonItem('JsonHero', id)?.hero_type === OWN;
    const heroName = isOwn ? known?.nickname : undefined;
    return new ResourceValue({ bid: ResourceType.HeroBid, id, heroName, num: 1 });
  });
}
