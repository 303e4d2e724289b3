/*
 * Draws one row of the boss list from its record and the JsonCrusadeBoss table. The listeners are
 * set once in initEvent and read Data at the time of the click, so they stay right when commitData
 * fills the row with another boss. A single text from #hindrance decides whether the row shows a
 * reason or the attack button.
 */
import {
  ground,
  heading,
  lifeBar,
  mainButton,
  paperText,
  qualityColor,
  softText,
  colors,
} from '#controls/kit';
import { fit, showItem } from '#controls/items/itemCell';
import type { CrusadeBossInfo } from '#data/messages/modules/boss';
import { box, caption, each, hbox } from '#engine/layout';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { numbered } from '#helpers/parts';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { bossesInReach } from './band';

const ALIVE = 1;
/** High enough for a thumb. */
const link = { height: 40, valign: 'middle' } as const;
/** What the parts of `reward_desc` stand for. */
const found = ['9,99901,1', '9,99902,1', '6,12061,1'];

/** A boss: its life, who fights it, and whether the player can. It fires "attack" and "rewards" with its record. */
export class BossListItemRender extends viewOf(
  box(
    'BossListItemRender',
    { width: 584, height: 138 },
    ground('row'),
    heading('BossName', { left: 18, top: 12 }),
    softText('Attacking', { right: 180, top: 15 }),
    paperText('Resurrection', { right: 180, top: 15, fontSize: 20 }),
    lifeBar('HpBar', { left: 18, top: 48, width: 250 }),
    paperText('Hp', { right: 180, top: 43, fontSize: 20 }),
    softText('Highest', { left: 18, top: 72 }),
    hbox(
      '',
      { left: 18, top: 94, gap: 8 },
      softText('Reward', { text: caption('boss_rewardlabel'), ...link }),
      each([1, 2, 3], (part) => softText(`Reward${part}`, { underline: true, tappable: true, ...link })),
    ),
    paperText('SeeReward', {
      text: caption('boss_seereward'),
      right: 180,
      top: 94,
      fontSize: 20,
      underline: true,
      tappable: true,
      ...link,
    }),
    paperText('Tips', {
      right: 14,
      width: 150,
      centerY: 0,
      fontSize: 20,
      color: colors.paper.bad,
      align: 'center',
      wrap: true,
      leading: 4,
    }),
    mainButton('Attack', caption('boss_attack'), { right: 16, centerY: 0, width: 140 }),
  ),
) {
  declare Data: CrusadeBossInfo;
  #rewards = numbered<BossListItemRender, 'Reward'>(this, 'Reward', 1, 3);

  override initEvent(): void {
    this.Attack.addEventListener('click', this, () => this.dispatchEvent('attack', [this.Data]));
    this.SeeReward.addEventListener('click', this, () => this.dispatchEvent('rewards', [this.Data]));
    this.#rewards.forEach((label, index) => {
      // Label, entry of `found` and part of `reward_desc` are matched by position, so the three
      // must keep the same order.
      const item = ResourceHelper.itemStrToValueAtOnce(found[index])!;
      label.addEventListener('click', this, () => showItem(item));
    });
  }

  override commitData(): void {
    const { bossId, bossState, rebirthTime, crusadeNum, hp, remainHp } = this.Data;
    // A boss that nobody has hit yet may lack these two, and the defaults keep "undefined" and NaN
    // out of the text.
    const { maxDamageName = '', maxDamageNum = '0' } = this.Data;
    const row = DataManager.getJsonItem('JsonCrusadeBoss', bossId);
    // Attacking and Resurrection lie in the same place. This needs a living boss and the rebirth
    // time a dead one, so at most one of them has text.
    const isFought = bossState === ALIVE && crusadeNum > 0;
    const share = shareOf(remainHp, hp);
    this.BossName.text = StringHelper.unicodeDecode(row?.name);
    this.BossName.color = qualityColor(row?.quality ?? 1, 'paper');
    const rewards = row?.reward_desc.split(',') ?? [];
    this.#rewards.forEach((label, index) => (label.text = StringHelper.unicodeDecode(rewards[index])));
    // The share is in percent and the bar takes a fraction: 7 becomes 0.07.
    this.HpBar.value = share / 100;
    this.Hp.text = `${text('boss_hp')}：${share}%`;
    this.Attacking.text = isFought ? `${crusadeNum}${text('boss_attackingnumber')}` : '';
    this.Highest.text = isFought
      ? `${text('boss_highesthurt')}${maxDamageName} ${StringHelper.formatNumber(Number(maxDamageNum))}${text('boss_hurt')}`
      : '';
    fit(this.Highest, 386, [20, 16]);
    // Rounded up, so that the last part of a second still counts as one.
    const toRebirth = StringHelper.formatTime1(Math.ceil(secondsLeft(this.Data, rebirthTime)));
    this.Resurrection.text = bossState === ALIVE ? '' : toRebirth + text('boss_afterreborn');
    this.Tips.text = this.#hindrance(row?.need_role_level ?? 0);
    // The button and the tip share the right end of the row, so the button shows just when there
    // is no reason against a fight.
    this.Attack.visible = this.Tips.text === '';
  }

  /** Why the player can't fight it now. */
  #hindrance(level: number): string {
    // The first reason that applies wins: a level too low, then a boss that has fallen behind the
    // player's band, then one that is not reborn yet. An empty string means that the fight can
    // start.
    const { bossId, bossState } = this.Data;
    if (DataManager.userValue.level < level) {
      const rank = DataManager.getJsonItem('JsonHerosLevelup', level)?.name;
      return text('boss_openlevel', StringHelper.unicodeDecode(rank), level);
    }
    if (!bossesInReach().some(({ id }) => id === bossId)) return text('boss_dontchallenge');
    return bossState === ALIVE ? '' : text('boss_bossnotreborn');
  }
}

/** Hundredths of percent in whole numbers, so that 7 of 100 is 7 and never 7.01. */
function shareOf(remain = '0', full = '1'): number {
  // BigInt keeps large life values exact, but throws on text that isn't a whole number. A full
  // life of 0 counts as 1, to avoid a division by zero.
  const [left, all] = [BigInt(remain), BigInt(full) || 1n];
  // Adding all - 1 rounds the division up, so a boss with any life left shows at least 0.01. For 7
  // of 100, (70000 + 99) / 100 gives 700, which is 7 percent; 1 of 1000000 gives 1, which is 0.01.
  return Number((left * 10_000n + all - 1n) / all) / 100;
}
