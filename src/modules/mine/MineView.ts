/*
 * Shows one page of mines in one of three regions, with the player's own mine and remaining
 * attacks below, and opens the popups for them. `commitData` draws what the model knows, and `ask`
 * requests the chosen page and sets the timer for the next request. A change of region or page
 * draws first and asks afterwards, so `#shown` has to tell whether the known mines belong to the
 * page now chosen. Leaving the window stops the timer and goes back to the first region and page.
 */
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { backTo } from '#controls/hall/hall';
import { fit } from '#controls/items/itemCell';
import {
  colors,
  ground,
  heading,
  kit,
  numberText,
  paperText,
  pictureButton,
  plainButton,
  qualityColor,
  softText,
  tabs,
} from '#controls/kit';
import { pulse } from '#controls/pulse';
import { PlaceRewardsPopup } from '#controls/rewards/PlaceRewardsPopup';
import { serverName } from '#controls/serverName';
import { moduleWindow, windowLayout } from '#controls/window';
import { mine as addresses } from '#data/addresses/mine';
import type { OreHolePageInfoValue } from '#data/messages/modules/mine';
import type { Spot } from '#data/mines';
import { box, caption, each, image } from '#engine/layout';
import { timer } from '#engine/Timer';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { buyAttack } from './buyAttack';
import { MineRankPopup } from './MineRankPopup';
import { MineRecordsPopup } from './MineRecordsPopup';
import { MineSeePopup } from './MineSeePopup';
import type { MineModel } from './MineModel';
import { LAST_PAGE, mineOf, pictureOf } from './mines';

/**
 * Kept as literals, so that names such as `Mine${place}` are checked against the parts that the
 * layout makes with `each`.
 */
const places = [0, 1, 2, 3, 4] as const;
type Place = (typeof places)[number];

/**
 * In the order of the regions' numbers: index 0 is region 1, both in requests and in the table of
 * rewards.
 */
const regions = ['mine_region1', 'mine_region2', 'mine_region3'] as const;
/**
 * The greeting for each region, found by the index of its tab.
 */
const arrivals = ['mine_locatedprimary', 'mine_locatedsenior', 'mine_locatedking'] as const;

const CELL = { width: 188, height: 176 } as const;
const LEFT = 18;
const TOP = 150;
/**
 * Left edge of a column: 18, 216 and 414, which is 188 for the cell and 10 for the gap. The third
 * ends at 602.
 */
const column = (index: number): number => LEFT + index * (CELL.width + 10);
/** Four in the corners, and one in their middle. */
const cells = [
  { x: column(0), y: TOP },
  { x: column(2), y: TOP },
  { x: column(1), y: TOP + CELL.height / 2 + 5 },
  { x: column(0), y: TOP + CELL.height + 10 },
  { x: column(2), y: TOP + CELL.height + 10 },
] as const;
/**
 * Index in `cells` of the one in the middle, where a mine that is alone on its page is drawn.
 */
const MIDDLE = 2;

/** The page is asked for again so often, since others come and go. */
const POLL = 5000;
/** A mine held for so long has brought all that it can. */
const FULL = 24 * 3600;

/** The mines of three regions, page by page, and the player's own. */
export class MineView extends moduleWindow(
  viewOf(
    windowLayout(
      'MineModule',
      { title: '黄金矿场' },
      tabs('TabBar', regions.map(caption), { left: 18, top: 84 }),
      pictureButton('Explain', 'btn_help', { right: 22, top: 84, width: 54, height: 54 }),
      each(places, (place) =>
        image(
          `Mine${place}`,
          { skin: kit('row'), ...CELL, ...cells[place] },
          paperText(`MineName${place}`, { centerX: 0, top: 9, bold: true }),
          image(`Mineral${place}`, { centerX: 0, top: 36, width: 118, height: 80 }),
          paperText(`Name${place}`, { centerX: 0, top: 119, fontSize: 20 }),
          softText(`Server${place}`, { centerX: 0, top: 146, fontSize: 18 }),
        ),
      ),
      box(
        '',
        { x: column(1), y: TOP, width: CELL.width, height: 84 },
        softText('Page', { centerX: 0, centerY: 0 }),
        pictureButton('LeftMove', 'btn_next', { left: 0, centerY: 0, scaleX: -1 }),
        pictureButton('RightMove', 'btn_next', { right: 0, centerY: 0 }),
      ),
      box(
        '',
        { x: column(1), y: TOP + 278, width: CELL.width, height: 84 },
        softText('Residual', { text: caption('mine_residualtimes'), left: 4, top: 16 }),
        numberText('ResidualTimes', { left: 4, top: 44, fontSize: 24 }),
        pictureButton('AddOccupyTimes', 'btn_plus', { right: 0, top: 22, width: 50, height: 50 }),
      ),
      box(
        'MyMine',
        { left: 18, right: 18, top: 522, height: 78, tappable: true },
        ground('row'),
        image('MyMineral', { x: 62, y: 39, anchorX: 0.5, anchorY: 0.5, width: 100, height: 68 }),
        heading('MyMineName', { text: caption('mine_mymine'), left: 124, top: 12 }),
        softText('MyStone', { text: '可获得银币和元宝', left: 124, top: 44 }),
        image('', { skin: kit('btn_next'), right: 16, centerY: 0 }),
      ),
      plainButton('RankReward', caption('mine_rankreward'), { x: column(0) + 94, y: 645, width: CELL.width }),
      plainButton('Ranking', caption('mine_ranking'), { x: column(1) + 94, y: 645, width: CELL.width }),
      plainButton('Record', caption('mine_record'), { x: column(2) + 94, y: 645, width: CELL.width }),
    ),
  ),
) {
  declare model: MineModel;
  /**
   * Counts from 1, as the server does, and may be ahead of the page that the model knows.
   */
  #page = 1;

  override initUI(): void {
    this.TabBar.show(0);
    // Sets the page line and hides the arrows before any answer, since `commitData` stops early
    // until the mines are known.
    this.#showPages();
  }

  override initEvent(): void {
    this.TabBar.selectHandler = () => this.enterRegion();
    // Each picture hands over its own place, so one handler serves all five.
    for (const place of places) this[`Mine${place}`].addEventListener('click', this, this.visit, [place]);
    this.LeftMove.addEventListener('click', this, this.leaf, [-1]);
    this.RightMove.addEventListener('click', this, this.leaf, [1]);
    this.MyMine.addEventListener('click', this, this.visitOwn);
    this.AddOccupyTimes.addEventListener('click', this, () => buyAttack(this.model));
    this.RankReward.addEventListener('click', this, showRewards);
    this.Ranking.addEventListener('click', this, () => MineRankPopup.Show(this.model));
    this.Record.addEventListener('click', this, this.showRecords);
    this.Explain.addEventListener('click', this, () => ExplainPopup.Show(text('mine_content')));
    this.addEventListener('added', this, this.#greet);
    this.addEventListener('removed', this, this.clear);
  }

  override commitData(): void {
    const { mine, hasMine } = this.model;
    // Before the first answer the window stays as `initUI` left it.
    if (!mine) return;
    const shown = this.#shown;
    const isAlone = shown.length === 1;
    // A mine that is alone moves to the middle: place 2 reads `shown[0]`, while the others read
    // -2, -1, 1 and 2, find nothing and are hidden. `visit` has to follow the same rule.
    for (const place of places) this.#draw(place, isAlone ? shown[place - MIDDLE] : shown[place]);
    this.#showPages();
    this.ResidualTimes.text = String(mine.fightNum);
    this.ResidualTimes.color = colors.paper[mine.fightNum ? 'good' : 'bad'];
    const { ownInfo } = mine;
    // `hasMine` vouches for `ownInfo`, here and in the line for the pulse. Without a mine the
    // picture is faint and has the default quality.
    const own = hasMine ? mineOf(ownInfo!) : undefined;
    this.MyMineral.skin = pictureOf(own?.quality ?? 2);
    this.MyMineral.alpha = own ? 1 : 0.4;
    this.MyMineName.text = own ? `${text('mine_mymine')}：${own.name}` : text('mine_mymine');
    // Goes by the time told in the last answer, with nothing added for its age, so the pulse
    // begins with an answer and not between two.
    pulse(this.MyMineral, hasMine && ownInfo!.hasTime >= FULL);
  }

  override close(): void {
    backTo('Battlefield');
  }

  ask(): void {
    // A request may come from the player while the timer still runs. Clearing it first keeps a
    // single round going, with the next one a full `POLL` after this.
    timer.clear(this, this.poll);
    this.model.doGetMine(this.#region, this.#page);
    timer.once(POLL, this, this.poll);
  }

  /** What a fight has changed is seen when its result was. The single mine at the end stays as it was found. */
  protected poll(): void {
    // Skips the request but sets the timer again, so that asking goes on by itself once the fight
    // is over or the player has left the last page.
    if (this.model.fight.isOn || this.#page === LAST_PAGE) timer.once(POLL, this, this.poll);
    else this.ask();
  }

  get #region(): number {
    return this.TabBar.selectedIndex + 1;
  }

  /** The mines of this page; none while another one is known. */
  get #shown(): readonly OreHolePageInfoValue[] {
    const { pageInfo = [] } = this.model.mine ?? {};
    const [first] = pageInfo;
    // The first mine speaks for the whole page. After leafing from page 1 to page 2 the model
    // still holds page 1, so this gives none, the cells are hidden and a click on them opens
    // nothing until page 2 has come.
    return first?.regionId === this.#region && first.pageId === this.#page ? pageInfo : [];
  }

  #draw(place: Place, spot: OreHolePageInfoValue | undefined): void {
    const cell = this[`Mine${place}`];
    cell.visible = spot !== undefined;
    // The cell is already hidden, so its old words and pictures can stay.
    if (!spot) return;
    const row = mineOf(spot);
    // A free mine has no `roleValue`: the id is then undefined, and the empty name gives way to
    // the word for a free mine.
    const { id, nickname = '', serverId = 0 } = spot.roleValue ?? {};
    const isOwn = id === DataManager.userValue.id;
    cell.skin = kit(isOwn ? 'row_selected' : 'row');
    const [name, owner] = [this[`MineName${place}`], this[`Name${place}`]];
    name.text = row?.name ?? '';
    name.color = qualityColor(row?.quality ?? 1, 'paper');
    this[`Mineral${place}`].skin = pictureOf(row?.quality ?? 2);
    owner.text = isOwn ? DataManager.userValue.nickname : nickname || text('mine_free');
    owner.color = id ? colors.paper.text : colors.paper.good;
    // A name has 176 of the cell's 188 to fit into, with 20 and 16 as the sizes to choose from.
    fit(owner, CELL.width - 12, [20, 16]);
    this[`Server${place}`].text = serverName(serverId);
  }

  #showPages(): void {
    // Until the number of pages is told it counts as 1, which hides the arrow to the right. The
    // model itself may not be there yet when `initUI` calls this.
    const { totalPage = 1 } = this.model?.mine ?? {};
    this.Page.text = text('mine_page', this.#page);
    this.LeftMove.visible = this.#page > 1;
    this.RightMove.visible = this.#page < totalPage;
  }

  #greet(): void {
    speaker.toast(text(arrivals[this.TabBar.selectedIndex]!));
  }

  protected enterRegion(): void {
    this.#greet();
    // The regions have their own pages, so a number kept from the last one might not exist here.
    this.#page = 1;
    this.#show();
  }

  protected leaf(by: number): void {
    // Has no bounds of its own: it relies on `#showPages` hiding the left arrow on page 1 and the
    // right one on the last page.
    this.#page += by;
    this.#show();
  }

  #show(): void {
    // Drawing first takes the former page's mines away at once, rather than leaving them under the
    // new page number until the answer comes.
    this.commitData();
    this.ask();
  }

  protected visit(place: Place): void {
    const shown = this.#shown;
    const spot = shown.length === 1 ? shown[0] : shown[place];
    if (spot) MineSeePopup.Show(this.model, spot);
  }

  protected visitOwn(): void {
    const { hasMine, mine } = this.model;
    // The own mine may lie in another region or on another page than the one shown, so it is taken
    // from `ownInfo` and not from the cells.
    if (hasMine) MineSeePopup.Show(this.model, mine!.ownInfo as Spot);
    else speaker.toast(text('mine_notoccupy'));
  }

  protected showRecords(): void {
    this.model.askServer(addresses.getSeeMineMail, {}, ({ mails }) => {
      // The window may have been left before the answer came; the records then stay closed.
      if (this.stage) MineRecordsPopup.Show(mails);
    });
  }

  /** The next visit begins at the first page. */
  protected clear(): void {
    // Without this the window would go on asking for its page after it was left.
    timer.clear(this, this.poll);
    this.TabBar.show(0);
    this.#page = 1;
  }
}

function showRewards(): void {
  // The table holds the rewards of all regions together. `belong` counts from 1, so the tab with
  // index 0 takes the rows with 1.
  const rows = Object.values(DataManager.getJson('JsonOreholeRank'));
  PlaceRewardsPopup.Show({
    title: text('mine_rankreward'),
    tabs: regions.map((name, index) => ({
      name: text(name),
      note: text('mine_ranknote'),
      rows: rows
        .filter(({ belong }) => belong === index + 1)
        .map(({ ranking, reward }) => ({ places: ranking, rewards: reward })),
    })),
  });
}
