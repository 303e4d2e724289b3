/*
 * Shows the crusade window: the boss list with the attempts left, and above its lower end a
 * ranking that can be folded. While the window is open it asks for the list at intervals, and
 * again when the nearest countdown ends. Replies come back through the model's events to
 * commitData and showRanking. Clicks in the rows arrive as cell events, which start a fight or
 * open the rewards.
 */
import { Countdown } from '#controls/Countdown';
import { backTo } from '#controls/hall/hall';
import { brushText, ground, heading, inkNumberText, inkText, pictureButton } from '#controls/kit';
import { hearCells } from '#controls/lists';
import { rankCell } from '#controls/rankCell';
import { PlaceRewardsPopup } from '#controls/rewards/PlaceRewardsPopup';
import { moduleWindow, windowLayout } from '#controls/window';
import type { CrusadeBossInfo, CrusadeDamageRankInfo } from '#data/messages/modules/boss';
import { box, caption, list } from '#engine/layout';
import { timer } from '#engine/Timer';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { secondsLeft } from '#helpers/arrivals';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { LoadServiceBar } from '#network/LoadServiceBar';
import { bossesInReach } from './band';
import { BossListItemRender } from './BossListItemRender';
import type { BossModel } from './BossModel';

const FIRST_POLL = 9000;
const POLL = 10_000;
/**
 * The ranking list begins 70 below the top of its frame, so at the folded height the frame clips
 * it away and leaves the heading.
 */
const RANKING = { folded: 70, open: 270 };

const BossRankItemRender = rankCell(
  'BossRankItemRender',
  ({ rank, nickName = '', hurtNum }: CrusadeDamageRankInfo) => ({
    place: rank,
    name: nickName,
    score: StringHelper.formatNumber(Number(hurtNum)),
  }),
);

/** The bosses, and during a fight who has done the most to the one that is fought. */
export class BossView extends moduleWindow(
  viewOf(
    windowLayout(
      'BossModule',
      { title: caption('boss_boss') },
      heading('Times', { left: 24, top: 84, fontSize: 22 }),
      list('BossList', {
        left: 18,
        right: 18,
        top: 122,
        bottom: 22,
        gapY: 6,
        itemRender: BossListItemRender,
        repeatX: 1,
      }),
      box(
        'BossRankFrame',
        { left: 8, right: 8, bottom: 8, height: RANKING.open, visible: false, tappable: true, clips: true },
        ground('plate_ink'),
        brushText('HurtRank', { text: caption('boss_hurtrank'), left: 18, top: 14, fontSize: 28 }),
        inkText('MyRank', { left: 170, top: 20 }),
        inkNumberText('MyHurtNum', { right: 84, top: 20 }),
        pictureButton('Open', 'btn_next', { right: 16, top: 10, rotation: 90 }),
        list('BossRankList', {
          left: 10,
          right: 10,
          top: 70,
          bottom: 12,
          gapY: 4,
          itemRender: BossRankItemRender,
          repeatX: 1,
        }),
      ),
    ),
  ),
) {
  declare model: BossModel;
  /** Until fights or a boss come back. */
  #time = new Countdown(
    this,
    () => this.draw(),
    () => this.model.doGetBoss(),
  );

  override initEvent(): void {
    hearCells(this.BossList, 'attack', this, this.attack);
    hearCells(this.BossList, 'rewards', this, this.showRewards);
    this.Open.addEventListener('click', this, this.fold);
    // Polling is tied to being on display: it starts when the window is added, and removal cancels
    // the pending call, which would otherwise keep renewing itself.
    this.addEventListener('added', this, () => timer.once(FIRST_POLL, this, this.poll));
    this.addEventListener('removed', this, () => timer.clear(this, this.poll));
  }

  /**
   * Picks the next moment at which something changes and counts down to it. Without such a moment
   * it draws once.
   */
  override commitData(): void {
    const { boss } = this.model;
    if (!boss) return;
    const ends = boss.crusadeBossInfo.map((one) => secondsLeft(one, one.rebirthTime));
    // Times that have passed are left out, or a boss already alive would end the countdown at
    // once. With 0, 40 and 15 seconds left the next is 15; with none left, Math.min of nothing
    // gives Infinity.
    const next = Math.min(...[secondsLeft(boss, boss.countDownTime), ...ends].filter((left) => left > 0));
    // Drawing is left to the countdown's first callback here, which also keeps the times in the
    // rows moving.
    if (next < Infinity) return this.#time.start(next);
    // A countdown from an earlier reply may still run and has to end before the final drawing.
    this.#time.stop();
    this.draw();
  }

  /** Those in reach come first. */
  protected draw(): void {
    const { boss } = this.model;
    if (!boss) return;
    const { fightNum, countDownTime, crusadeBossInfo: all } = boss;
    const left = Math.ceil(secondsLeft(boss, countDownTime));
    // A set of ids, so that the two filters below can test each boss quickly. Both keep the
    // server's order within their group.
    const inReach = new Set(bossesInReach().map(({ id }) => id));
    this.Times.text =
      text('boss_canchallengefrequency', fightNum) + (left > 0 ? `(${StringHelper.formatTime1(left)})` : '');
    this.BossList.array = [
      ...all.filter(({ bossId }) => inReach.has(bossId)),
      ...all.filter(({ bossId }) => !inReach.has(bossId)),
    ];
  }

  override close(): void {
    backTo('Play');
  }

  /** Shows who has done the most, for as long as the model knows it. */
  showRanking(): void {
    const { bossRank } = this.model;
    this.BossRankFrame.visible = bossRank !== undefined;
    // Without a ranking, or without an own place in it, both values are undefined and the texts
    // become empty. A rank of 0 counts as no place.
    const { rank, hurtNum } = bossRank?.mineRank ?? {};
    this.MyRank.text = rank ? `${rank} ${DataManager.userValue.nickname}` : '';
    this.MyHurtNum.text = hurtNum ? StringHelper.formatNumber(Number(hurtNum)) : '';
    this.BossRankList.array = bossRank?.allRank ?? [];
  }

  protected fold(): void {
    // The height itself is the state, so the frame must start at RANKING.open, as the layout sets
    // it. The arrow turns along with it.
    const isOpen = this.BossRankFrame.height === RANKING.open;
    this.BossRankFrame.height = isOpen ? RANKING.folded : RANKING.open;
    this.Open.rotation = isOpen ? -90 : 90;
  }

  protected poll(): void {
    LoadServiceBar.instance.quietly(() => this.model.doGetBoss());
    // Each call sets up just the next one, so clearing poll once is enough to end the chain.
    timer.once(POLL, this, this.poll);
  }

  protected attack({ bossPid }: CrusadeBossInfo): void {
    // No attempts left and no list loaded yet both end in the toast, and nothing is sent.
    if (this.model.boss?.fightNum) this.model.fight.send({ bossPid });
    else speaker.toast(text('boss_notchallengefrequency'));
  }

  protected showRewards({ bossId }: CrusadeBossInfo): void {
    // Bosses share reward tables by type: the rows of that type give the rewards by place, and the
    // first of them also gives the reward for the kill, or an empty one if there are no rows.
    const type = DataManager.getJsonItem('JsonCrusadeBoss', bossId)?.rank_reward_type;
    const rows = Object.values(DataManager.getJson('JsonCrusadeBossReward')).filter(
      (row) => row.type === type,
    );
    PlaceRewardsPopup.Show({
      title: text('boss_rankreward'),
      rows: rows.map(({ rank_dis, reward }) => ({ places: rank_dis, rewards: reward })),
      extra: { title: text('boss_killreward'), rewards: rows[0]?.kill_reward ?? '' },
    });
  }
}
