/*
 * Shows three tabs and puts the page of the chosen one into the space below them. Being added to
 * the stage selects the first tab; its index leads through `turnTo` to an entry of `pages`, whose
 * loader goes to the holder together with a callback that hands the page the model, the barrage
 * and its stage. New season data is not passed down: the page on show is told to ask again.
 * Removal closes the holder.
 */
import type { AskingPage } from '#controls/askingPage';
import { plainButton, tabs } from '#controls/kit';
import { PageHolder } from '#controls/pageHolder';
import { Stage } from '#data/championship';
import type { PinnacleInfoResponse } from '#data/messages/modules/championGame';
import { box, caption, dialog } from '#engine/layout';
import { type ViewClass, viewOf } from '#engine/View';
import type { Barrage } from '../Barrage';
import type { ChampionGameModel } from '../ChampionGameModel';

/** Those that show brackets are told the stage. */
type ContestPage = AskingPage & { model: ChampionGameModel; barrage: Barrage; contest: number };

const guesses = (): Promise<{ default: ViewClass }> => import('./ChampionQuizView');
const bracket = (): Promise<{ default: ViewClass }> => import('./ChampionGameGeneralView');
/** By their tabs. */
const pages = [
  { load: guesses, contest: Stage.off },
  { load: bracket, contest: Stage.promotion },
  { load: bracket, contest: Stage.championship },
] as const;

/** Guesses, and the brackets of both stages. */
export default class ChampionPinnacleView extends viewOf(
  dialog(
    'ChampionPinnacleView',
    { left: 0, right: 0, top: 0, bottom: 0 },
    tabs('BtnTab', [caption('竞猜'), caption('晋级赛'), caption('冠军赛')], { left: 0, top: 0 }),
    plainButton('BtnClose', caption('common_returnlabel'), { right: 0, top: 0, width: 120, height: 54 }),
    box('InnerGame', { left: 0, right: 0, top: 64, bottom: 0 }),
  ),
) {
  declare model: ChampionGameModel;
  declare Data: PinnacleInfoResponse;
  declare barrage: Barrage;
  #holder = new PageHolder<ContestPage>(this.InnerGame);

  override initEvent(): void {
    this.BtnTab.selectHandler = (index) => this.turnTo(index);
    this.BtnClose.addEventListener('click', this, () => this.dispatchEvent('turn', ['season']));
    this.addEventListener('added', this, () => this.BtnTab.select(0));
    this.addEventListener('removed', this, () => this.#holder.close());
  }

  /** The season has gone on. */
  override commitData(): void {
    // Season data may arrive before a page is on show, in which case there is nothing to ask.
    this.#holder.page?.ask();
  }

  protected turnTo(index: number): void {
    // The index is that of the tab, so `pages` must keep the order of the captions. Index 2 gives
    // the bracket with `Stage.championship`; index 1 gives the same view, told apart by `contest`
    // alone.
    const { load, contest } = pages[index]!;
    void this.#holder.show(load as () => Promise<{ default: ViewClass<ContestPage> }>, (page) =>
      Object.assign(page, { model: this.model, barrage: this.barrage, contest }),
    );
  }
}
