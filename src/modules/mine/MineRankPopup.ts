/*
 * Shows a ranking picked by two rows of tabs: `TabList` chooses the kind, `TabBar` the region. A
 * choice leads to `ask`, which sends both numbers and hands the answer to `draw`, provided the
 * same two tabs are still chosen. `draw` fills the list and finds the player's own entry in it for
 * the strip at the bottom. The name and strength in that strip come from `commitData` instead,
 * since they need no answer.
 */
import { chips, colors, dialogPaper, ground, heading, paperText, softText, tabs } from '#controls/kit';
import { keepAsking, popup } from '#controls/Popup';
import { type Ranked, rankCell } from '#controls/rankCell';
import { serverName } from '#controls/serverName';
import { mine } from '#data/addresses/mine';
import type { OreHoleRankValue } from '#data/messages/modules/mine';
import { box, caption, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { MineModel } from './MineModel';

/**
 * Text keys for the label before each score, in the order of the tabs in `TabList`. The same index
 * plus one goes to the server as `type`, so the three orders must stay alike.
 */
const values = ['mine_getgold', 'mine_preempted', 'mine_withstand'] as const;

/** Who has gained, taken and defended most today, in each region. */
export class MineRankPopup extends popup(
  viewOf(
    dialog(
      'MineRankPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('mine_ranklist'), width: 620, height: 850 },
        tabs('TabList', ['', '', ''], { centerX: 0, top: 84, width: 180 }),
        chips('TabBar', [caption('mine_region1'), caption('mine_region2'), caption('mine_region3')], {
          centerX: 0,
          top: 148,
          width: 140,
        }),
        list('RankList', {
          left: 18,
          right: 18,
          top: 208,
          bottom: 118,
          gapY: 4,
          itemRender: rankCell<Ranked>('MineRankListItemRender', (ranked) => ranked, 84),
          repeatX: 1,
        }),
        softText('None', { centerX: 0, top: 300, fontSize: 22 }),
        box(
          '',
          { left: 18, right: 18, bottom: 28, height: 80 },
          ground('row_selected'),
          heading('MyName', { left: 20, top: 12 }),
          softText('MyEffectiveness', { left: 20, top: 46 }),
          paperText('Rank', { right: 20, top: 12, bold: true }),
          softText('MyValue', { right: 20, top: 46 }),
        ),
      ),
    ),
  ),
) {
  static Show = (model: MineModel) => MineRankPopup.open(model);
  declare Data: MineModel;

  override initUI(): void {
    // One text holds the names of all the tabs, parted by commas. It needs a part for each tab,
    // since the `!` below would let a missing one through as undefined.
    const kinds = text('mine_ranktab').split(',');
    this.TabList.items.forEach((item, index) => (item.label = kinds[index]!));
    this.TabList.show(0);
    this.TabBar.show(0);
  }

  override initEvent(): void {
    // Another kind starts again at the first region. Nothing is asked here directly: the request
    // comes from the handler of `TabBar`.
    this.TabList.selectHandler = () => this.TabBar.select(0);
    this.TabBar.selectHandler = () => this.ask();
    keepAsking(this, this.ask);
  }

  override commitData(): void {
    const { nickname, battleNum } = DataManager.userValue;
    this.MyName.text = nickname;
    this.MyEffectiveness.text = `${text('mine_effectiveness')} ${StringHelper.formatNumber6(Number(battleNum))}`;
  }

  protected ask(): void {
    // Both are kept from the moment of asking, to be compared when the answer comes. Tabs count
    // from 0 and the server from 1: the third kind in the second region has the indexes 2 and 1
    // and is sent as type 3, region 2.
    const [kind, region] = [this.TabList.selectedIndex, this.TabBar.selectedIndex];
    this.Data.askServer(mine.getMineRank, { type: kind + 1, regionId: region + 1 }, ({ ranks }) => {
      // An answer to an earlier choice may come after the player has moved on. `draw` takes its
      // label from the tab chosen now, so it would put old values under the wrong name.
      const isWanted = kind === this.TabList.selectedIndex && region === this.TabBar.selectedIndex;
      if (isWanted) this.draw(ranks);
    });
  }

  protected draw(ranks: readonly OreHoleRankValue[]): void {
    const label = text(values[this.TabList.selectedIndex]!);
    // Undefined when the player isn't among the ranks told. The strip then reads "not listed" in
    // the bad colour, with a value of 0.
    const own = ranks.find(({ role }) => role?.id === DataManager.userValue.id);
    this.RankList.array = ranks.map(({ rank, role, battleNum = 0, value }): Ranked => {
      const power = `${text('mine_effectiveness')} ${StringHelper.formatNumber6(battleNum)}`;
      return {
        place: rank,
        name: role?.nickname ?? '',
        score: `${label}：${value}`,
        from: `${serverName(role?.serverId ?? 0)}  ${power}`.trim(),
      };
    });
    this.None.text = ranks.length ? '' : text('mine_none');
    this.Rank.text = text('mine_rank', own?.rank ?? text('mine_notlisted'));
    this.Rank.color = colors.paper[own ? 'good' : 'bad'];
    this.MyValue.text = `${label}：${own?.value ?? 0}`;
  }
}
