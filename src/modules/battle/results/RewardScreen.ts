import { goTo } from '#controls/goTo';
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import { onPick } from '#controls/lists';
import { hidePopup } from '#controls/popups';
import { popIn } from '#controls/rewards/popIn';
import type { TableRow } from '#data/content';
import { CHALLENGE_ADVICE } from '#data/floors';
import type { ResourceValue } from '#data/messages/common';
import type { Button } from '#engine/Button';
import type { Label } from '#engine/Label';
import type { List } from '#engine/List';
import type { Node } from '#engine/Node';
import type { View, ViewClass } from '#engine/View';
import { isFeatureOpen } from '#helpers/openConditions';
import { partOf } from '#helpers/parts';
import { mergeRewards } from '#helpers/rewards';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { BattleDefeaRender } from './BattleDefeaRender';
import { canFightOn, fightOn } from './fightOn';
import { type FrameNodes, type ResultClass, type ResultMembers, resultScreen, stack } from './ResultScreen';
import type { Way } from './ways';

/** What the screens with rewards and advice can do besides. */
export interface RewardMembers extends ResultMembers {
  /** What the winner got, equal items added up. */
  readonly rewards: readonly ResourceValue[];
  /** Draws what else a victory tells. */
  drawVictory(): void;
  /** Without items their heading is hidden, too. */
  showItems(values: readonly ResourceValue[]): void;
  onClickReplay(): void;
  /** Leads from any battle on to the next idle floor. */
  onClickNextFloor(): void;
}

export interface RewardNodes extends FrameNodes {
  isWins: Node;
  BaseRewardImg: Node;
  ItemRewardImg: Node;
  ItemLabel: Label;
  ItemList: List;
  DefeatImg: Node;
  DefeatLabel: Label;
  DefeaList: List;
  Confirm: Button;
  Replay: Button;
}

type Advice = TableRow<'JsonBecomeStrongthcom'>;

const ITEMS_ACROSS = 5;
const ITEM_PITCH = 104;
/** More items are reached by scrolling; half a row tells of them. */
const ITEM_ROWS = 4;
/** All there are: most of these screens close too soon for scrolling. */
const ADVICE_ROWS = 8;

/** The base of the screens that show what was won or, after a defeat, how to become stronger. */
export function rewardScreen<B extends ViewClass<View & RewardNodes>>(
  Base: B,
  way: Way,
): ResultClass<B, RewardMembers> {
  class RewardScreen
    extends resultScreen(Base as ViewClass<View & RewardNodes>, way)
    implements RewardMembers
  {
    get rewards(): readonly ResourceValue[] {
      return mergeRewards((this.result?.rewards ?? []).filter(({ num }) => num > 0));
    }

    override initUI(): void {
      this.ItemList.itemRender = GoodsItemRender;
      this.DefeaList.itemRender = BattleDefeaRender;
    }

    override initEvent(): void {
      super.initEvent();
      this.Confirm.addEventListener('click', this, this.onClickConfirm);
      this.Replay.addEventListener('click', this, this.onClickReplay);
      partOf(this, 'NextFloor')?.addEventListener('click', this, this.onClickNextFloor);
      onPick(this.DefeaList, this, (advice) => this.follow(advice as Advice));
    }

    override draw(): void {
      const { isWon } = this;
      const nextFloor = partOf(this, 'NextFloor');
      if (nextFloor) nextFloor.visible = canFightOn();
      this.isWins.visible = isWon;
      this.BaseRewardImg.visible = isWon;
      this.DefeatImg.visible = !isWon;
      if (isWon) this.drawVictory();
      else this.showAdvice();
    }

    drawVictory(): void {
      this.showItems(this.rewards);
    }

    showItems(values: readonly ResourceValue[]): void {
      const { ItemList } = this;
      this.ItemRewardImg.visible = values.length > 0;
      const rows = Math.ceil(values.length / ITEMS_ACROSS);
      const gap = ItemList.gapX;
      ItemList.width = Math.min(values.length, ITEMS_ACROSS) * ITEM_PITCH - gap;
      ItemList.height = (rows > ITEM_ROWS ? ITEM_ROWS - 0.5 : rows) * ITEM_PITCH - gap;
      ItemList.scrollTo(0);
      ItemList.array = values;
      popIn(ItemList.cells);
    }

    showAdvice(): void {
      const { DefeaList } = this;
      const advice = Object.values(DataManager.getJson('JsonBecomeStrongthcom'))
        .filter((row) => row.battle_sigh === 1 && isFeatureOpen(row.open_Id))
        .sort((a, b) => a.sort_id - b.sort_id);
      DefeaList.repeatY = Math.min(advice.length, ADVICE_ROWS);
      DefeaList.scrollTo(0);
      DefeaList.array = advice;
    }

    override arrange(): void {
      stack(this.BaseRewardImg);
      stack(this.DefeatImg, 16);
      super.arrange();
    }

    /** Leads to what was advised; plain hints lead nowhere. */
    follow({ id, module, index }: Advice): void {
      if (!module) return;
      const { instance } = GlobalModel;
      if (module === 'Formation')
        instance.modelNameAndIndex(StringHelper.stringModuleName(module, index, 0, '', 0, 0));
      const { showingWindow } = ModuleManager;
      if (module === instance.isZuqThreeName()) ModuleManager.CloseShowView();
      // The fight may have been started from the very window, which would be closed.
      else if (!showingWindow || showingWindow !== ModuleManager.getModuleByName(module)?.view)
        goTo(module, index);
      this.leave(way.advice ?? false);
      hidePopup('WorldFalsePopup');
      hidePopup('BStrongerPopup');
      // Not before the fight is over.
      if (id === CHALLENGE_ADVICE) goTo(module);
    }

    onClickNextFloor(): void {
      this.onClickConfirm();
      fightOn();
    }

    /** The battle has to be over before it can be shown again. */
    onClickReplay(): void {
      const { model } = this;
      this.leave(way.replay ?? false);
      model.doCheckBattleRecord(model.BattleKey ?? '');
    }
  }
  return RewardScreen as unknown as ResultClass<B, RewardMembers>;
}
