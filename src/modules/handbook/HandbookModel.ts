import { handbook } from '#data/addresses/handbook';
import type { TableRow } from '#data/content';
import { ResourceValue } from '#data/messages/common';
import type { HandbookResponse, HandbookRewardResponse } from '#data/messages/modules/handbook';
import { ResourceType } from '#data/ResourceType';
import { Model } from '#framework/Model';
import { DataManager } from '#managers/DataManager';
import { signed } from '#managers/global/signed';
import { type Book, HandbookData } from './HandbookData';

interface Events {
  getHandbookSuccessEvent: [];
  getHandbookRewardSuccessEvent: [values: ResourceValue[]];
  getHandbookChallengeSuccessEvent: [];
}

const { HeroBid: HEROES, EquipBid: EQUIPMENT } = ResourceType;

/** From this day of the server on players know that there are red heroes. */
const RED_HEROES_FROM = 14;
const RED = 7;

/** What can be collected, what the player has collected, and what that brings. */
export class HandbookModel extends Model<Events> {
  heroHandbook: HandbookData[] = [];
  equipHandbook: HandbookData[] = [];
  /** Ids of what was collected; unknown until the server has told it. */
  handbookHero: readonly number[] | undefined;
  handbookEquip: readonly number[] | undefined;
  /** How many entries of each book the next reward takes. */
  handbookHeroCurrentReward = 0;
  handbookEquipCurrentReward = 0;

  override initialize(): void {
    this.onGranted(handbook.getHandbook, this.getHandbookCallback);
    this.onGranted(handbook.getHandbookReward, this.getHandbookRewardCallback);
    this.onGranted(handbook.getHandbookChallenge, () =>
      this.dispatchEvent('getHandbookChallengeSuccessEvent'),
    );
  }

  /** Writes the books. Heroes that are left out at the first look are missing until the game starts anew. */
  handbookGift(): void {
    if (this.heroHandbook.length) return;
    const rows = Object.values(DataManager.getJson('JsonHandbook'));
    const knowsRed = DataManager.userValue.start_day >= RED_HEROES_FROM;
    const isKnown = ({ id }: { id: number }): boolean =>
      knowsRed || DataManager.getJsonItem('JsonHero', id)?.hero_quality !== RED;
    const entriesOf = (book: Book): HandbookData[] =>
      rows
        .filter(({ major_type }) => major_type === book)
        .map(({ id }) =>
          Object.assign(new HandbookData(), { resourceValue: new ResourceValue({ bid: book, id }) }),
        );
    this.heroHandbook = entriesOf(HEROES).filter(({ resourceValue }) => isKnown(resourceValue));
    this.equipHandbook = entriesOf(EQUIPMENT);
  }

  /** The reward of a book, by "7_" or "1_" and how many entries it takes. */
  getHandbookGiftByKey(key: string): TableRow<'JsonHandbookGift'> | undefined {
    return Object.values(DataManager.getJson('JsonHandbookGift')).findLast(
      ({ major_type, need_num }) => key === `${major_type}_${need_num}`,
    );
  }

  /** What the screen shows of a book. */
  stateOf(book: Book) {
    const isHeroes = book === HEROES;
    const needed = isHeroes ? this.handbookHeroCurrentReward : this.handbookEquipCurrentReward;
    const collected = isHeroes ? this.handbookHero : this.handbookEquip;
    return {
      entries: isHeroes ? this.heroHandbook : this.equipHandbook,
      collected: collected?.length ?? 0,
      needed,
      gift: this.getHandbookGiftByKey(`${book}_${needed}`)?.gift,
      isComplete: collected !== undefined && collected.length >= needed,
    };
  }

  doGetHandbook(): void {
    this.request(handbook.getHandbook);
  }
  protected getHandbookCallback(reply: HandbookResponse): void {
    this.handbookHero = reply.heros;
    this.handbookEquip = reply.equips;
    const collected = new Set([...reply.heros, ...reply.equips]);
    for (const entry of [...this.heroHandbook, ...this.equipHandbook])
      if (collected.has(entry.resourceValue.id)) entry.ifGray = false;
    this.#takeRates(reply);
    this.dispatchEvent('getHandbookSuccessEvent');
  }

  doGetHandbookReward(bid: Book): void {
    this.request(handbook.getHandbookReward, { bid });
  }
  protected getHandbookRewardCallback(reply: HandbookRewardResponse): void {
    this.#takeRates(reply);
    this.dispatchEvent('getHandbookRewardSuccessEvent', [reply.values]);
  }

  #takeRates({ heroRate, equipRate }: Pick<HandbookResponse, 'heroRate' | 'equipRate'>): void {
    this.handbookHeroCurrentReward = heroRate;
    this.handbookEquipCurrentReward = equipRate;
  }

  /** Tries the player's heroes against others, named by their ids. */
  doHandbookChallenge(idStr: string, cpid: string): void {
    this.request(handbook.getHandbookChallenge, { idStr, cpid, token: signed(cpid, idStr) });
  }
}
