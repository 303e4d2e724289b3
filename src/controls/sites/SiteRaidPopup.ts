/*
 * Shows the owner of a rival's site with level, power and union, and the rewards that the table
 * names for a raid on that kind. Data carries the model along with the site, because texts,
 * rewards and the raid itself differ between altars and veins. A tap on the button first asks the
 * model for a reason to refuse; without one the raid starts and the popup hides.
 */
import type { RivalSite } from '#data/sites';
import { box, dialog, each, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { HItemListRender4 } from '../items/strips';
import { dialogPaper, ground, heading, mainButton, paperText, qualityColor, softText } from '../kit';
import { LabelAlert } from '../LabelAlert';
import { popup } from '../Popup';
import type { SitesModel } from './SitesModel';

/**
 * Each name makes two nodes: the value itself and its caption, such as Level and LevelLabel. The
 * index sets the row, 30 apart, so the order here is the order on the screen.
 */
const facts = ['Level', 'BattleNum', 'Union'] as const;

/** Whose site it is, what a raid on it brings, and the way to it. */
export class SiteRaidPopup extends popup(
  viewOf(
    dialog(
      'SiteRaidPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '', height: 432 },
        heading('PlayName', { centerX: 0, top: 88 }),
        box(
          '',
          { left: 40, right: 40, top: 128, height: 196 },
          ground('row'),
          each(facts, (fact, index) => softText(`${fact}Label`, { left: 24, top: 14 + index * 30 })),
          each(facts, (fact, index) => paperText(fact, { left: 124, top: 13 + index * 30, fontSize: 20 })),
          softText('Tips', { left: 24, top: 112 }),
          view('RewardList', HItemListRender4, { left: 24, top: 144 }),
        ),
        mainButton('Attack', '', { centerX: 0, bottom: 32 }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = (model: SitesModel, site: RivalSite) => SiteRaidPopup.open({ model, site });
  declare Data: { model: SitesModel; site: RivalSite };

  override initEvent(): void {
    this.Attack.addEventListener('click', this, this.attack);
  }

  override commitData(): void {
    const { model, site } = this.Data;
    this.Title.text = model.text('attack');
    this.Attack.label = model.text('attack');
    this.LevelLabel.text = `${model.text('level')}：`;
    this.BattleNumLabel.text = `${text('common_battlenum')}：`;
    this.UnionLabel.text = `${model.text('union')}：`;
    this.Tips.text = model.text('rewardtips');

    // The owner's level is shown as the name of a rank, in the colour of its row. A level that the
    // table lacks leaves the text empty and takes colour 1.
    const rank = DataManager.getJsonItem('JsonHerosLevelup', site.playerLevel);
    this.PlayName.text = site.playerName ?? '';
    this.Level.text = rank?.name ?? '';
    this.Level.color = qualityColor(rank?.color ?? 1, 'paper');
    this.BattleNum.text = StringHelper.formatNumber6(Number(site.playerBattleNum));
    // An owner without a union may have an empty string here, which ?? would let through.
    this.Union.text = site.playerFamily || text('common_nonelabel');
    this.RewardList.setData(undefined, model.rowOf(site.kind)?.rob_reward, 412, 40);
  }

  protected attack(): void {
    const { model, site } = this.Data;
    // Asked at the tap and not when the popup opens, so that it goes by the attempts and the state
    // of the site at that moment. A refusal leaves the popup open.
    const refusal = model.refusalOf(site);
    if (refusal) {
      LabelAlert.Show(refusal);
      return;
    }
    model.raid(site);
    this.hide();
  }
}
