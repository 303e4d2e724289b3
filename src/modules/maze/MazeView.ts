/*
 * Switches one window between the list of mazes and the map of a single one, by whether the
 * model's mapId is 0. Clicks on rows and stones are checked here against state, stamina and
 * running fights before the model sends a request. Answers change the model, and commitData then
 * redraws from it, so the handlers don't touch the display themselves, apart from starting the
 * walk on the grid. The stamina line and its countdown belong to both sides of the window.
 */
import { Countdown } from '#controls/Countdown';
import { CustomAlert } from '#controls/CustomAlert';
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { backTo } from '#controls/hall/hall';
import { HItemListRender4 } from '#controls/items/strips';
import { ground, heading, pictureButton, plainButton, softText } from '#controls/kit';
import { hearCells, showRows } from '#controls/lists';
import { TriesPopup } from '#controls/quantity/TriesPopup';
import { moduleWindow, windowLayout } from '#controls/window';
import { maze } from '#data/addresses/maze';
import { mazeStamina, neighboursOf } from '#data/maze';
import { box, caption, hbox, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { MazeGrid } from './MazeGrid';
import { MazeListItemRender, type MazeRow, type MazeState } from './MazeListItemRender';
import { cellAt, isGuarded, type MazeModel } from './MazeModel';
import { MazeTipsPopup } from './MazeTipsPopup';

/** All mazes, or the one that the player walks. */
export class MazeView extends moduleWindow(
  viewOf(
    windowLayout(
      'MazeModule',
      { title: caption('maze_maze') },
      hbox(
        'AddFrame',
        { left: 24, top: 82, height: 48, gap: 8, align: 'middle', tappable: true },
        heading('Strength', { fontSize: 22 }),
        pictureButton('Add', 'btn_plus', { width: 44, height: 44 }),
      ),
      pictureButton('Explain', 'btn_help', { right: 24, top: 86 }),
      softText('Tips', { text: caption('maze_tips'), left: 24, top: 134 }),
      box(
        'MazeListFrame',
        { left: 18, right: 18, top: 168, bottom: 22 },
        list('MazeList', {
          left: 0,
          right: 0,
          top: 0,
          bottom: 0,
          gapY: 4,
          itemRender: MazeListItemRender,
          repeatX: 1,
        }),
      ),
      box(
        'MazeFrame',
        { left: 18, right: 18, top: 176, bottom: 22, visible: false },
        view('Grid', MazeGrid, { left: 0, top: 0 }),
        plainButton('GoBack', caption('maze_goback'), { right: 0, top: 316, width: 130 }),
        box(
          '',
          { left: 0, right: 0, bottom: 0, height: 100 },
          ground('row'),
          softText('', { text: caption('maze_bossdrop'), left: 20, top: 14 }),
          view('Drops', HItemListRender4, { left: 20, top: 46 }),
        ),
      ),
    ),
  ),
) {
  declare model: MazeModel;
  /** To the next point of stamina. */
  #recovery = new Countdown(
    this,
    () => {},
    () => this.model.doGetMaze(),
  );

  /**
   * Rows, grid and buttons are tied to their handlers once; what those handlers act on is read
   * from the model at each click.
   */
  override initEvent(): void {
    hearCells(this.MazeList, 'enter', this, this.enter);
    hearCells(this.MazeList, 'sweep', this, this.sweep);
    this.Grid.addEventListener('tap', this, this.visit);
    this.GoBack.addEventListener('click', this, () => this.model.leave());
    this.AddFrame.addEventListener('click', this, this.buyStamina);
    this.Explain.addEventListener('click', this, () => ExplainPopup.Show(text('space_info')));
  }

  override close(): void {
    backTo('Play');
  }

  override commitData(): void {
    const { model } = this;
    const { orders, orders_max: most, order_left_time: wait } = DataManager.userValue;
    this.Strength.text = `${text('maze_strength')}：${orders}/${most}`;
    // Below the maximum the countdown runs for the time the server gave, and its end asks for the
    // maze state again. At the maximum nothing is left to wait for.
    if (orders < most) this.#recovery.start(wait);
    else this.#recovery.stop();

    const { mapId } = model;
    this.MazeListFrame.visible = mapId === 0;
    this.MazeFrame.visible = mapId > 0;
    // In the list mapId is 0, and without a row for it the title falls back to the general one.
    this.Title.text = DataManager.getJsonItem('JsonMaze', mapId)?.name ?? text('maze_maze');
    if (mapId === 0) {
      // The list can return while the figure is still walking, for instance through the GoBack
      // button, so the grid is stopped before it is left.
      this.Grid.stop();
      this.#drawList();
      // The answer to the step that is being made draws it anew.
    } else if (!this.Grid.isWalking) this.#drawMaze();
  }

  #drawList(): void {
    // Before the first answer there are no limits to judge the rows by, and #stateOf relies on
    // this check when it reads the model's maze.
    if (!this.model.maze) return;
    const mazes = Object.values(DataManager.getJson('JsonMaze'));
    showRows(
      this.MazeList,
      mazes.map(({ id, name }): MazeRow => ({ id, name, state: this.#stateOf(id) })),
    );
  }
  /**
   * The order of the tests matters. With maxMapId 3 and nowMapId 4, mazes 1 to 3 are cleared, 4 is
   * walked and 5 is locked; with nowMapId 0, maze 4 is next. A cleared maze that is being walked
   * again counts as walked, because that test comes before the one for cleared.
   */
  #stateOf(id: number): MazeState {
    const { maxMapId, nowMapId } = this.model.maze!;
    if (id > maxMapId + 1) return 'locked';
    if (id === nowMapId) return 'walked';
    return id <= maxMapId ? 'cleared' : 'next';
  }

  #drawMaze(): void {
    // The walk is undefined until the map of this very maze has come, and the grid is handed that
    // too. The boss drops need just the mapId, so they can show before the map.
    const { walk, mapId } = this.model;
    this.Grid.Data = walk;
    this.Grid.commitData();
    this.Drops.setData(undefined, DataManager.getJsonItem('JsonMazeBoss', mapId)?.reward, 544, 40);
  }

  /**
   * Refusals come first, from the most general to the most special. During a boss fight no maze
   * may be entered, not even the current one. While maze 4 is under way, a tap on cleared maze 2
   * gets a toast, whereas maze 4 itself passes. A cleared maze with none under way asks for
   * confirmation, since entering begins it again.
   */
  protected enter({ id, name, state }: MazeRow): void {
    const { model } = this;
    if (model.isEnding) speaker.toast(text('maze_dontmove'));
    else if (state === 'locked') speaker.toast(text('maze_localnotunlocking'));
    else if (model.maze?.nowMapId && state !== 'walked') speaker.toast(text('maze_otherattacking'));
    else if (state !== 'cleared') model.enter(id);
    else
      CustomAlert.Show({
        title: text('maze_goto'),
        text: text('maze_ifgoto', name),
        cancel: '',
        // Declining or closing with a false answer leaves the model untouched.
        done: (isSure) => isSure && model.enter(id),
      });
  }

  protected sweep({ id }: MazeRow): void {
    // Stamina is compared before asking; the model's own method sends the request without any
    // check.
    if (DataManager.userValue.orders < mazeStamina.sweep) speaker.toast(text('maze_notstrength'));
    else this.model.doGetMazeUp(id);
  }

  /** Steps on a stone beside the player; on the player's own, it offers the fight there once more. */
  protected visit(id: number): void {
    const { model, Grid } = this;
    const { walk } = model;
    // Two flags cover one step: isWalking the figure on the grid, isMoving the request until its
    // answer. Without both, a second tap could start a step from a cell that the player is about
    // to leave.
    if (!walk || model.isMoving || Grid.isWalking) return;
    const cell = cellAt(walk, id);
    // While a fight is on, a tap on any cell gives this toast, before distance or stamina are
    // looked at.
    if (model.fight.isOn) speaker.toast(text('maze_dontmove'));
    else if (id === walk.at) {
      // Reached after a lost or declined fight: the enemy is still there, so the popup opens
      // again. On a finished cell the tap does nothing.
      if (cell && isGuarded(cell)) MazeTipsPopup.Show(model, cell);
    } else if (!neighboursOf(walk.at).includes(id)) return;
    else if (DataManager.userValue.orders < mazeStamina.step) speaker.toast(text('maze_notstrength'));
    else Grid.walk(id, () => model.doGetMazeMove(id));
  }

  protected buyStamina(): void {
    const { model } = this;
    const { orders, orders_max: most } = DataManager.userValue;
    // Both requests can change the stamina or the number of purchases, from which the limit and
    // price below are worked out. Until they are answered the click is ignored.
    if (!model.maze || model.isAsking(maze.getMaze, maze.getMazeBuyOrder)) return;
    if (orders >= most) return speaker.toast(text('maze_strengthlimit'));
    // The offer is capped at what is lacking: with 7 of 10, at most 3 can be bought. Earlier
    // purchases are passed along because the price depends on them too.
    TriesPopup.Show({
      title: text('maze_buystrength'),
      text: text('maze_canbuymaxnumber', most - orders),
      maximum: most - orders,
      price: mazeStamina.price,
      rise: mazeStamina.rise,
      bought: model.maze.buyOrderNum,
      done: (count) => model.doGetMazeBuyOrder(count),
    });
  }
}
