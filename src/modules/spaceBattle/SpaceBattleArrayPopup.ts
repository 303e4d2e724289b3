/*
 * Lets the player rearrange the team: six cells, of which four open with the player's level, and a
 * frame with the figures of one hero. `#positions` knows the heroes and the picked cell, while
 * `#shown` is the hero who is described and whom `replace` acts on. Taps pick, let go or move, and
 * the button offers other heroes. Changes of the team come back through the events heard in
 * `initEvent`, which redraw the popup.
 */
import { HeroFilter } from '#controls/heroes/filters';
import { HeroSelectPopup } from '#controls/heroes/HeroSelectPopup';
import { PositionCell } from '#controls/heroes/PositionCell';
import { Positions } from '#controls/heroes/Positions';
import { showStats, statLines } from '#controls/heroes/stats';
import { dialogPaper, ground, paperText, plainButton, softText } from '#controls/kit';
import { popup } from '#controls/Popup';
import type { HeroInfo } from '#data/messages/hero';
import { box, caption, dialog, each, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import type { Model } from '#framework/Model';
import { speaker } from '#framework/speaker';
import { numbered } from '#helpers/parts';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';

/**
 * Two rows of three, counted from the top left: position 4 gives x 20 + 1 * 186 = 206 and y 124 +
 * 1 * 96 = 220.
 */
const places = [0, 1, 2, 3, 4, 5].map((position) => ({
  x: 20 + (position % 3) * 186,
  y: 124 + Math.floor(position / 3) * 96,
}));

/** The level that opens a position. */
const levelFor = (position: number): number => (position < 2 ? 0 : (position - 1) * 10);
/**
 * Positions count from 0, so 0 and 1 are open from the start, 2 needs level 10 and 5 needs level
 * 40. Reaching the level exactly is enough.
 */
const isOpen = (position: number): boolean => DataManager.userValue.level >= levelFor(position);

/** Moves and replaces the heroes of the current team, and tells what they can do. */
export class SpaceBattleArrayPopup extends popup(
  viewOf(
    dialog(
      'SpaceBattleArrayPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '布阵', width: 590, height: 640 },
        softText('DragLabel', { text: caption('formation_djghwz'), centerX: 0, top: 88 }),
        each([1, 2, 3, 4, 5, 6], (position) => view(`BoxAnim${position}`, PositionCell)),
        each([10, 20, 30, 40], (level, index) =>
          paperText(`Open${level}`, {
            x: places[index + 2]!.x,
            y: places[index + 2]!.y + 30,
            width: 178,
            align: 'center',
            fontSize: 20,
            tappable: false,
          }),
        ),
        box(
          'AttributeFrame',
          { left: 30, right: 30, top: 320, height: 216, visible: false },
          ground('row'),
          statLines(40, 10),
        ),
        plainButton('Replace', '更换武将', { centerX: 0, bottom: 32 }),
      ),
    ),
  ),
  { life: 'kept', outlasts: true },
) {
  static Show = () => SpaceBattleArrayPopup.open();
  /**
   * The cells are named from 1 to 6, but `tap` gets positions from 0 to 5.
   */
  #positions = new Positions(
    numbered<SpaceBattleArrayPopup, 'BoxAnim'>(this, 'BoxAnim', 1, 6),
    places,
    (position) => this.tap(position),
  );

  /**
   * Stays set when a cell is let go, so the replace button works on the hero last described and
   * not on the picked cell.
   */
  #shown: HeroInfo | undefined;

  override initEvent(): void {
    this.Replace.addEventListener('click', this, this.replace);
    this.hear(GlobalModel.instance, 'getTeamInfoSuccess', this.invalidNow);
    // Without a Formation model at this moment, only the team event redraws the popup.
    const formation = ModuleManager.getModelByName('Formation') as Model | undefined;
    if (formation) this.hear(formation, 'heroUpSuccessEvent', this.invalidNow);
  }

  override commitData(): void {
    this.#positions.draw();
    // A redraw describes the first occupied position again, whoever was shown before: with 0 empty
    // and 1 and 3 taken, that is 1.
    this.#describe(places.findIndex((_, position) => this.#positions.heroAt(position)));
    // The labels begin at the third cell: index 0 is `Open10` for position 2, and index 3 is
    // `Open40` for position 5.
    for (const [index, label] of [this.Open10, this.Open20, this.Open30, this.Open40].entries())
      label.text = isOpen(index + 2) ? '' : text('formation_unlocklevellabel', levelFor(index + 2));
  }

  /**
   * The order of the cases matters. A closed position only tells its level, even while a hero is
   * picked, so nobody can be moved there. Tapping the picked cell lets it go, and any other open
   * cell takes the picked hero. With nothing picked, a hero is described and picked, while an
   * empty cell only hides the frame.
   */
  protected tap(position: number): void {
    const { picked } = this.#positions;
    if (!isOpen(position)) speaker.toast(text('formation_unlocklevellabel', levelFor(position)));
    else if (picked === position) this.#positions.pick();
    else if (picked !== undefined) {
      this.#positions.moveTo(position);
      this.#describe(position);
    } else if (this.#describe(position)) this.#positions.pick(position);
  }

  /** Tells what the hero there can do, if there is one. */
  #describe(position: number): boolean {
    // An empty position also forgets the hero shown before, which leaves `replace` nothing to act
    // on. The result tells `tap` whether there is somebody to pick.
    this.#shown = this.#positions.heroAt(position);
    const hero = this.#shown?.heroValue;
    this.AttributeFrame.visible = hero !== undefined;
    if (hero) showStats(this, hero);
    return hero !== undefined;
  }

  /** Offers heroes for the place of the shown one, whose gear they take over. The player's own never leaves the team. */
  protected replace(): void {
    // Taken before the list of heroes opens, so a redraw that changes `#shown` meanwhile does not
    // change which place is filled.
    const { heroValue, upPos = 0 } = this.#shown ?? {};
    if (!heroValue) return;
    const { id, pid } = heroValue;
    if (pid === DataManager.userValue.hpid) return speaker.toast(text('formation_leader'));
    HeroSelectPopup.Show(
      this,
      (chosen) => {
        // `upPos` counts from 1 and the request from 0, so the successor of a hero with `upPos` 3
        // goes to 2. Without a chosen hero nothing is sent.
        if (chosen) ModuleManager.getModelByName('Formation')?.doHeroUp(upPos - 1, chosen.heroValue!.pid);
      },
      [HeroFilter.FILTER_UP_HERO, HeroFilter.SELECT_UPPUS],
      '',
      text('formation_upherolabel'),
      ...([0, id, pid] as const),
    );
  }
}
