/*
 * Draws one tier with its level, its two rewards, a button or a mark that it is done, and its part
 * of the line that joins the tiers. The state comes from stateOfTier, fed with the tier's data,
 * the player's level and the model. The action found while drawing is kept for the tap, so the
 * button does what its label says.
 */
import { HItemListRender3 } from '#controls/items/strips';
import { buttonLooks, colors, ground, heading, jadeBar, kit, plainButton, redDot } from '#controls/kit';
import type { RewardStatus } from '#data/messages/modules/pass';
import { box, image, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { type PassModel, rewardsOf } from './PassModel';
import type { PassView } from './PassView';
import { type Action, stateOfTier } from './tierState';

/**
 * The height is also the length of the line in a row: two halves of 46, one above the level and
 * one below.
 */
const ROW = { width: 584, height: 92 } as const;
/** The line that joins the tiers runs down behind their levels. */
const LINE = 44;
const TOP = 200;
const STEP = 5;

const captions = { claim: 'pass_lq', claimAll: 'pass_yjlq', unlock: 'pass_jxlq' } as const;

/** One tier of the pass. */
export class PassRender extends viewOf(
  box(
    'PassRender',
    ROW,
    ground('row', { left: 84 }),
    jadeBar('PrTop', { x: LINE, y: 0, width: ROW.height / 2, rotation: 90, value: 0 }),
    jadeBar('PrBottom', { x: LINE, y: ROW.height / 2, width: ROW.height / 2, rotation: 90, value: 0 }),
    box(
      '',
      { x: 2, y: 26, width: 76, height: 40 },
      ground('plate_ink'),
      heading('Level', { fontSize: 20, color: colors.ink.number, centerX: 0, centerY: 0 }),
    ),
    view('Item1', HItemListRender3, { x: 92, y: 26 }),
    view('Item2', HItemListRender3, { x: 206, y: 26 }),
    plainButton('BtnBuy', '', { right: 8, centerY: 0, width: 118, height: 56, labelSize: 22 }, redDot('Red')),
    image('BtnYlq', { skin: kit('taken'), right: 18, centerY: 0 }),
  ),
) {
  declare Data: RewardStatus;
  declare dataSource: RewardStatus;
  /**
   * Set at each full redraw; undefined when the tier has nothing to press, and the button is
   * hidden then.
   */
  #action: Action | undefined;

  override initEvent(): void {
    this.BtnBuy.addEventListener('click', this, this.onBtnBuy);
    this.Item1.isClick = this.Item2.isClick = false;
    this.Item2.isSpaceX = 0;
  }

  override commitData(): void {
    const model = ModuleManager.getModuleByName('Pass')?.model as PassModel | undefined;
    // A row can be drawn before its data or the pass's state is there, and is then left as it was.
    if (!this.Data || !model?.battlePassInfo) return;
    const { id } = this.Data;
    const { level } = DataManager.userValue;
    // The tier reached last: level 13 gives 10, and level 3 gives 0, which becomes tier 1.
    const current = Math.floor(level / STEP) * STEP || 1;
    const isSuper = model.battlePassInfo.isSuper === 1;
    const state = stateOfTier(this.Data, { current, isSuper, hasEarlier: model.isQuan });

    this.Level.text = `LV.${id}`;
    this.isLevelTopButt(id, current);
    this.#action = state.action;
    this.BtnBuy.visible = state.action !== undefined;
    if (state.action) {
      // Unlocking leads to an offer, so it gets the plain look and no red dot.
      const claims = state.action !== 'unlock';
      Object.assign(this.BtnBuy, claims ? buttonLooks.claim : buttonLooks.plain, {
        label: text(captions[state.action]),
      });
      this.Red.visible = claims;
    }
    this.BtnYlq.visible = state.isDone ?? false;

    const { nRew, sRew } = rewardsOf(id);
    this.Item1.isState = state.isNormalClaimed ?? false;
    // The super reward is also marked as locked as long as the pass is missing.
    Object.assign(this.Item2, { isState: state.isSuperClaimed ?? false, isSock: !isSuper });
    this.Item1.setData(undefined, nRew, 110, 40);
    this.Item2.setData(undefined, sRew, 252, 40);
  }

  /** How far the line along the levels is filled, down to the player's own. */
  protected isLevelTopButt(id: number, current: number): void {
    const { level, exp, max_exp } = DataManager.userValue;
    const next = current === 1 ? STEP : current + STEP;
    // The share of the way to the next tier. Level 12 with half its experience gives (0.5 + 2) / 5
    // = 0.5. A max_exp of 0 counts as no experience instead of dividing by it.
    const toNext = current === TOP ? 1 : ((max_exp > 0 ? exp / max_exp : 0) + level - current) / STEP;
    const isNear = toNext >= 0.55;
    // The first tier has no line above it and the last none below.
    this.PrTop.visible = id > 1;
    this.PrBottom.visible = id < TOP;
    // The way between two tiers is split over two rows. At 0.5 the lower half of the current row
    // shows 0.5 and the next row nothing; at 0.7 that half is full and the next row's upper half
    // shows 0.55.
    this.PrTop.value = id <= current ? 1 : id === next && isNear ? toNext - 0.15 : 0;
    this.PrBottom.value = id < current ? 1 : id === current ? (isNear ? 1 : toNext) : 0;
  }

  protected onBtnBuy(): void {
    const { model, view: screen } = ModuleManager.getModuleByName('Pass') ?? {};
    // Claiming everything is sent as tier 0, which the model reads as all reached tiers.
    if (this.#action === 'unlock') (screen as PassView).onBtnUnlock();
    else (model as PassModel).doBattlePassGet(this.#action === 'claimAll' ? 0 : this.Data.id);
  }
}
