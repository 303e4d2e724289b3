/*
 * Leads the player through raising one hero, switching between a box for choosing and a box for
 * paying according to the model's record. Clicks turn into requests on the model; nothing is
 * changed here in advance, and the page is drawn anew once the answer has altered the record.
 * Handing in a cost checks it afresh, and the cost paid in heroes asks for consent before it is
 * sent. The final step is open once all costs are marked as paid, and a reset can be asked for
 * before that.
 */
import { CustomAlert } from '#controls/CustomAlert';
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { HeroCard } from '#controls/heroes/HeroCard';
import {
  heading,
  kit,
  mainButton,
  numberText,
  paperText,
  plainButton,
  qualityColor,
  softText,
} from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { pulse } from '#controls/pulse';
import { COPIES, Ending, GOLDEN } from '#data/breakthrough';
import { ResourceType } from '#data/ResourceType';
import { box, caption, dialog, each, group, image, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { itemOf } from '#helpers/items';
import { numbered } from '#helpers/parts';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { BreakCost } from './BreakCost';
import { chooseGolden } from './golden';
import { HeroBreakDetailsPopup } from './HeroBreakDetailsPopup';
import type { HeroBreakModel } from './HeroBreakModel';

/**
 * Kept as literal numbers so that `Cost${cost}` is a known member name for the compiler. The order
 * also sets the grid of two columns: index 3 lands at x = 20 + 1 * 294 = 314 and y = 208 + 1 * 90
 * = 298.
 */
const costs = [1, 2, 3, 4, 5, COPIES] as const;

/** A card now and what it becomes, `Qz` and `Hz`, with an arrow between them. */
const risingCards = <const Now extends string, const Next extends string>(
  now: Now,
  next: Next,
  { top, scale }: { top: number; scale: number },
) =>
  group(
    view(now, HeroCard, { centerX: -130, top, scaleX: scale, scaleY: scale, anchorX: 0.5 }),
    view(next, HeroCard, { centerX: 130, top, scaleX: scale, scaleY: scale, anchorX: 0.5 }),
  );

const link = { underline: true, fontSize: 20, height: 44, valign: 'middle' } as const;

/** Raises a golden hero to red: the player chooses one, hands in six costs in any order, and breaks through. */
export class BreakthroughPage extends viewOf(
  dialog(
    'BreakthroughPage',
    { width: 620, height: 559 },
    box(
      'TpBox2',
      { left: 0, right: 0, top: 0, bottom: 0 },
      numberText('AnnouncementDesc', { text: caption('formation_newtpcksm'), right: 26, top: 0, ...link }),
      risingCards('Example', 'Aim', { top: 70, scale: 1.8 }),
      image('', { skin: kit('arrow'), centerX: 0, top: 150, scaleX: 1.6, scaleY: 1.6, anchorX: 0.5 }),
      paperText('SelectDesc', {
        text: caption('formation_newtpxzwjtp'),
        left: 60,
        right: 60,
        top: 316,
        align: 'center',
        wrap: true,
        fontSize: 24,
      }),
      mainButton('BtnSelectHero', caption('formation_newtpxzwj'), {
        centerX: 0,
        top: 410,
        width: 220,
        height: 66,
      }),
    ),
    box(
      'TpBox1',
      { left: 0, right: 0, top: 0, bottom: 0 },
      numberText('InfoDesc', { text: caption('formation_newtpcksm'), right: 26, top: 0, ...link }),
      risingCards('QzRender', 'HzRender', { top: 2, scale: 1.16 }),
      image('TpImg', { skin: kit('arrow'), centerX: 0, top: 42, tappable: true }),
      numberText('TpDetails', { text: caption('formation_newtptpxq'), centerX: 0, top: 78, ...link }),
      heading('QzName', { centerX: -130, top: 136, fontSize: 22 }),
      heading('HzName', { centerX: 130, top: 136, fontSize: 22 }),
      heading('PtDesc', { text: caption('formation_newtoxxxx'), left: 24, top: 174, fontSize: 22 }),
      softText('TpDesc', { text: caption('formation_newtpwcsytp'), right: 24, top: 176 }),
      each(costs, (cost, index) =>
        view(`Cost${cost}`, BreakCost, { x: 20 + (index % 2) * 294, y: 208 + Math.floor(index / 2) * 90 }),
      ),
      plainButton('BtnReset', caption('formation_newtpcz'), { centerX: -120, bottom: 14, width: 200 }),
      mainButton('BtnBreak', caption('formation_newtptp'), { centerX: 120, bottom: 14, width: 200 }),
    ),
  ),
) {
  declare model: HeroBreakModel;

  override initUI(): void {
    this.TpBox1.visible = this.TpBox2.visible = false;
    // These two cards are mere samples of the change in colour, so they carry id 0 and are set
    // once instead of at each redraw.
    this.Example.Data = { id: 0, quality: GOLDEN, heroName: '金色' };
    this.Aim.Data = { id: 0, quality: GOLDEN + 1, heroName: '红色' };
  }

  override initEvent(): void {
    this.AnnouncementDesc.addEventListener('click', this, () => ExplainPopup.Show(text('announcement_info')));
    this.InfoDesc.addEventListener('click', this, () => ExplainPopup.Show(text('herobreach_info')));
    // The getter is read at the click, not when the listener is added, so the popup gets whoever
    // is recorded by then. With nobody recorded it gets undefined and stays shut.
    for (const node of [this.TpImg, this.TpDetails])
      node.addEventListener('click', this, () => HeroBreakDetailsPopup.Show(this.#hero?.id));
    // Choosing sends a request and no more; the boxes swap when the answer has filled the model's
    // record.
    this.BtnSelectHero.addEventListener('click', this, () =>
      chooseGolden(this, (pid) => this.model.doHeroLimitUpSelect(pid)),
    );
    for (const cost of costs) this[`Cost${cost}`].addEventListener('submit', this, () => this.handIn(cost));
    this.BtnReset.addEventListener('click', this, this.reset);
    this.BtnBreak.addEventListener('click', this, this.breakThrough);
  }

  /** Who is to be raised, as the record names them: they may have left the player's list. */
  get #hero(): { pid: number; id: number } | undefined {
    // No record yet and a record without a hero both end up as pid 0, and so as undefined. Callers
    // that must tell the two apart look at the record itself.
    const { heroPid: pid = 0, heroId: id = 0 } = this.model.HeroLimitUpInfo ?? {};
    return pid > 0 ? { pid, id } : undefined;
  }

  /**
   * The prices for this hero, found in two steps: the hero's own row names a `limit_id`, and that
   * picks the row of costs. Without a hero both lookups go by 0.
   */
  get #row() {
    const limit = DataManager.getJsonItem('JsonHero', this.#hero?.id ?? 0)?.limit_id ?? 0;
    return DataManager.getJsonItem('JsonHerosLimitup', limit);
  }

  override commitData(): void {
    const hero = this.#hero;
    this.TpBox1.visible = hero !== undefined;
    // Until the answer is there, nobody knows which of the two it will be.
    this.TpBox2.visible = !hero && this.model.HeroLimitUpInfo !== undefined;
    if (hero) this.#drawHero(hero.id);
  }

  /**
   * Call it with a hero on record only, since the record is taken as present. Both cards share one
   * id and differ by a single step of quality.
   */
  #drawHero(id: number): void {
    const { heroName = '', heroQuality: quality } = this.model.HeroLimitUpInfo!;
    this.QzRender.Data = { id, quality };
    this.HzRender.Data = { id, quality: quality + 1 };
    this.QzName.text = this.HzName.text = heroName;
    this.QzName.color = qualityColor(quality, 'paper');
    this.HzName.color = qualityColor(quality + 1, 'paper');
    const row = this.#row;
    // Cells count from 0 and costs from 1, so the cell at index 0 shows `cost_1` and asks for
    // `isPaid(1)`.
    numbered<BreakthroughPage, 'Cost'>(this, 'Cost', 1, COPIES).forEach((cell, index) => {
      const cost = index + 1;
      // The table keeps a bare count for the copies, while the other columns hold a whole cost
      // string. The string is built here from the hero's own id, so with id 301 and a count of 2
      // it ends in ",301,2".
      const copies = `${ResourceType.HeroBid},${id},${row?.cost_6 ?? 0}`;
      cell.Data = {
        cost: cost === COPIES ? copies : (row?.[`cost_${cost as 1}`] ?? ''),
        isPaid: this.model.isPaid(cost),
      };
    });
    // Passing false matters as well, because the same button stays in place when the next hero has
    // unpaid costs.
    pulse(this.BtnBreak, this.model.isAllPaid);
  }

  protected handIn(cost: (typeof costs)[number]): void {
    const cell = this[`Cost${cost}`];
    // What the player has may have changed since it was drawn.
    cell.commitData();
    // `canPay` was set anew by the redraw just above. If it is false, nothing is sent and the
    // player is told which item is short.
    if (!cell.canPay) {
      const item = ResourceHelper.itemStrToValueAtOnce(cell.Data.cost);
      LabelAlert.Show(text('formation_newbz', item && itemOf(item)?.name));
    } else if (cost === COPIES) this.#askForCopies();
    else this.model.doHeroLimitUpSub(cost);
  }

  /** Other heroes are gone for good. */
  #askForCopies(): void {
    // Both the hero and the record must exist. This holds because the cells sit in `TpBox1`, which
    // is shown only while a hero is on record.
    const { pid, id } = this.#hero!;
    const { heroQuality, heroName } = this.model.HeroLimitUpInfo!;
    // The pid of the hero being raised is handed over along with the quality, the kind and the
    // number of copies wanted.
    const copies = DataManager.getHeroStateQualityInfo(heroQuality, id, [pid], this.#row?.cost_6);
    const pids = copies.map(({ heroValue }) => heroValue!.pid);
    CustomAlert.Show({
      title: text('formation_newtptj'),
      text: text('herobreak_copies', pids.length, heroName),
      confirm: text('common_comfirmlabel'),
      cancel: text('common_cancelabel'),
      // The pids travel as one string joined by commas, such as "12,15". Declining sends nothing,
      // and the cost stays unpaid.
      done: (isSure) => isSure && this.model.doHeroLimitUpSub(COPIES, pids.join()),
    });
  }

  protected breakThrough(): void {
    // The same test drives the pulse of the button, but the button can be pressed at any time, so
    // it is repeated here.
    if (this.model.isAllPaid) this.model.doHeroLimitUpGet(Ending.done);
    else LabelAlert.Show(text('formation_newtpzwwwc'));
  }

  protected reset(): void {
    CustomAlert.Show({
      title: text('formation_newtpcz'),
      text: text('formation_newtpczrs'),
      confirm: text('common_comfirmlabel'),
      cancel: text('common_cancelabel'),
      // On the answer the model sets the hero back to idle and empties the record, which brings
      // the choosing box back.
      done: (isSure) => isSure && this.model.doHeroLimitUpGet(Ending.back),
    });
  }
}
