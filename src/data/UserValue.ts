import type { DiamondBattleUserValue, HangupLeaveValue, PlayerValue } from './messages/modules/login';

/** The player's own record. Its fields bear the server's resource names, by which pushes set them. */
export class UserValue {
  id = 0;
  accountId = '';
  nickname = '';
  level = 0;
  sex = 0;
  /** The head portrait. */
  fashionId = 0;
  exp = 0;
  max_exp = 0;
  is_newer = 0;
  /** The guild; 0 without one. */
  family_id = 0;
  family_name = '';
  /** Rank in the guild: 1 leader, 2 deputy, 3 member. */
  family_place = 0;
  /** The paid currency. */
  gold = 0;
  silver = 0;
  vip = 0;
  /** Stamina, its maximum, and the seconds until the next point and until it is full. */
  orders = 0;
  orders_max = 0;
  order_left_time = 0;
  order_full_time = 0;
  /** 1 while the trading-market pass card is active, and its remaining seconds. */
  endurace = 0;
  endu_left_time = 0;
  /** Friendship points. */
  endu_max = 0;
  endu_full_time = 0;
  hero_soul = 0;
  fate_lv = 0;
  catch_soul = 0;
  battleNum = Number.NaN;
  /** The current tutorial step; 0 when none is pending. */
  step_point = 0;
  /** Red dots and counters by slot: -1 hides the entry, 0 is nothing, 1 a dot, more is a count. */
  ext_icon: number[] = [];
  vip_point = 0;
  haspay = 0;
  /** The recharge tiers already bought. */
  pay_money: string[] = [];
  /** Above 0 while a month card is active. */
  mcard = 0;
  diamond: DiamondBattleUserValue | undefined = undefined;
  medal = 0;
  huid = '';
  fsign = 0;
  /** Position in the ranking; 0 for unranked. */
  fsiege = 0;
  clb = 0;
  /** Ranked-match level. */
  godjade = 0;
  cname = '';
  /** What the idle fight brought while the player was away. */
  gj: HangupLeaveValue | undefined = undefined;
  battleKey = '';
  prestige = 0;
  /** Progress in the idle stages. */
  floor_star = 0;
  duel_soul = 0;
  /** First-time offers by slot; 1 while open. */
  ext_First: number[] = [];
  /** The player's day since the start, compared with the `open_day` of tables. */
  start_day = 0;
  stamina_num = 0;
  business_currency = 0;
  /** The player's own hero, who is never used up as material. */
  hpid = 0;
  morale = '';
  soldier_num = '';
  curTitle = 0;
  /** Guild contribution. */
  donate_num = 0;
  /** Keys of the account, for signing; never logged. */
  privateKey = '';
  refreshKey = '';

  /** Takes over the server's record, which spells `max_exp` as `maxExp`. The account's keys stay. */
  setValue(player: PlayerValue): void {
    const received = player as unknown as Record<string, unknown>;
    for (const [field, empty] of Object.entries(new UserValue())) {
      const member = field.replace(/_(.)/g, (_, letter: string) => letter.toUpperCase());
      if (member in received) Object.assign(this, { [field]: received[member] ?? empty });
    }
    this.vip = player.vipLv;
    this.battleNum = player.battleNum ?? 0;
    this.silver = wholeNumber(player.silver);
    this.start_day = wholeNumber(player.huid);
  }

  /** What the exchange list of the carnival is paid with; other resources are no price there. */
  getRes(id: number): number {
    return { 99901: this.silver, 99907: this.prestige, 99930: this.medal }[id] ?? 0;
  }
}

const wholeNumber = (text = ''): number => Number.parseInt(text) || 0;
