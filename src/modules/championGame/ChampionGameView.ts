/*
 * Shows one of two pages of the championship, loaded on demand, with a layer for comments above
 * it. A new season from the model reaches commitData, which hands it to the page on display or
 * turns to another page. A page asks for the other one by firing "turn", and a countdown to the
 * next phase asks for the season again.
 */
import { Countdown } from '#controls/Countdown';
import { PageHolder } from '#controls/pageHolder';
import { moduleWindow, windowLayout } from '#controls/window';
import { Stage } from '#data/championship';
import type { PinnacleInfoResponse } from '#data/messages/modules/championGame';
import { box, caption } from '#engine/layout';
import { type View, type ViewClass, viewOf } from '#engine/View';
import { Barrage } from './Barrage';
import type { ChampionGameModel } from './ChampionGameModel';
import { secondsUntil } from './phases';

/** It draws the season, and fires "turn" to show the other page. */
type ChampionPage = View & { model: ChampionGameModel; Data: PinnacleInfoResponse; barrage?: Barrage };

const pages = {
  season: () => import('./pages/ChampionGameShowView'),
  contest: () => import('./pages/ChampionPinnacleView'),
} satisfies Record<string, () => Promise<{ default: ViewClass<ChampionPage> }>>;

/** The championship: the season or its contest, and above both the comments of spectators. */
export class ChampionGameView extends moduleWindow(
  viewOf(
    windowLayout(
      'ChampionGameModule',
      { title: caption('championgame_title') },
      box('InnerGame', { left: 18, right: 18, top: 84, bottom: 16 }),
      box('BarrageBox', { left: 8, right: 8, top: 84, height: 200, passThrough: true, clips: true }),
    ),
  ),
) {
  declare model: ChampionGameModel;
  #barrage = new Barrage(this.BarrageBox);
  #holder = new PageHolder<ChampionPage>(this.InnerGame);
  #shown: keyof typeof pages = 'season';
  #phase = new Countdown(
    this,
    () => {},
    () => this.model.askSeason(),
  );

  override initEvent(): void {
    // Closing resets the choice, so that the window opens on the season page next time.
    this.addEventListener('removed', this, () => {
      this.#holder.close();
      this.#shown = 'season';
    });
  }

  override commitData(): void {
    const { season } = this.model;
    // A reply may arrive after the window has left the stage, and would otherwise bring back a
    // page that was just closed.
    if (!season || !this.stage) return;
    // Each phase ends at a known time; when it comes, the server is asked for the new state.
    this.#phase.start(secondsUntil(season.nextStateTime));
    // The contest closes with its season.
    const shown = season.curStage > Stage.preliminary ? this.#shown : 'season';
    // A page that stays gets the new data in place. While it is still loading there is no page to
    // fill, so it is requested again.
    if (this.#holder.page && shown === this.#shown) this.#holder.page.Data = season;
    else this.turnTo(shown);
  }

  turnTo(name: keyof typeof pages): void {
    this.#shown = name;
    void this.#holder.show(pages[name], (page) => {
      page.model = this.model;
      page.barrage = this.#barrage;
      // The season is read when the page is ready, not when it was asked for, so a reply in
      // between isn't lost. Model and barrage are set before it, so that they are there when the
      // page receives its data.
      page.Data = this.model.season!;
      page.addEventListener('turn', this, this.turnTo);
    });
  }
}
