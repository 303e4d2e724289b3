/*
 * Shows another player's line-up: a head with name, guild and ranks, a list of places, and tabs
 * whose page describes the picked hero. Opening sets the title and sends a request; everything
 * else waits for the LeaderboardGet event, after which showCard reads the answer from DataManager.
 * The list and the page meet in #shown, the record of the selected hero. Picking a hero hands new
 * data to the page that is open, while picking a tab replaces the page and gives it the same hero.
 */
import type { TextKey } from '#data/content';
import type { CheckPlayerInfoResponse } from '#data/messages/leaderboard';
import { LineupPreData } from '#data/popupRecords';
import { box, caption, dialog, group, hbox, list } from '#engine/layout';
import { type View, viewOf, type ViewClass } from '#engine/View';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { dialogPaper, ground, paperText, qualityColor, softText, tabs } from '../kit';
import { onPick } from '../lists';
import { popup } from '../Popup';
import { LineupHeroItemRender } from './LineupHeroItemRender';
import { showTitle } from '../titles';
import { LineupCharacterView } from './lineUp/LineupCharacterView';
import { LineupOverviewView } from './lineUp/LineupOverviewView';
import { LineupStoneView } from './lineUp/LineupStoneView';
import { LineupAuraView, LineupGrowingUpView } from './lineUp/singlePiece';

/**
 * The index in this table is the number of the tab: the captions and showPage both read it, so a
 * name and its page stay together when rows are moved.
 */
const pages: readonly [name: TextKey, page: ViewClass][] = [
  ['总览', LineupOverviewView],
  ['宝物', LineupCharacterView],
  ['符石', LineupStoneView],
  ['神器', LineupGrowingUpView],
  ['坐骑', LineupAuraView],
];

/** The place of a member in a guild. */
const posts: Partial<Record<number, TextKey>> = {
  1: 'leaderboard_newhz',
  2: 'leaderboard_newfhz',
  3: 'leaderboard_newcy',
};

/**
 * The least number of cells in the list; a line-up of two heroes is filled up with four empty
 * places.
 */
const PLACES = 6;

/**
 * The const type parameters keep both names as literal types, which gives the view typed fields
 * such as this.FamilyName. Rows 0, 1 and 2 lie at y 98, 128 and 158, inside the ground that runs
 * from 88 to 198.
 */
const line = <const Desc extends string, const Name extends string>(
  desc: Desc,
  key: TextKey,
  name: Name,
  row: number,
  x: number,
) =>
  hbox(
    '',
    { x, y: 98 + row * 30, gap: 12, align: 'middle' },
    softText(desc, { text: caption(key) }),
    paperText(name, { bold: true }),
  );

/** The heroes that another player sends into fights, with all that they wear. */
export class LineupPreView extends popup(
  viewOf(
    dialog(
      'LineupPreView',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '', width: 612, height: 946 },
        box('', { left: 20, right: 20, top: 88, height: 110 }, ground('row')),
        group(
          line('NameDesc', 'leaderboard_newmc', 'Name', 0, 44),
          line('FamilyDesc', 'leaderboard_newjt', 'FamilyName', 1, 44),
          line('FamilyPlaceDesc', 'leaderboard_newjtzw', 'FamilyPlaceName', 2, 44),
          line('TitleDesc', 'leaderboard_newch', 'TitleName', 0, 330),
          line('TowerDesc', 'leaderboard_newsltcz', 'TowerName', 1, 330),
          line('ArenaDesc', 'leaderboard_newjjc', 'ArenaName', 2, 330),
        ),
        list('HeroList', {
          itemRender: LineupHeroItemRender,
          repeatX: 3,
          x: 20,
          y: 210,
          width: 572,
          height: 176,
          gapX: 19,
          gapY: 8,
        }),
        tabs(
          'TypeList',
          pages.map(([name]) => caption(name)),
          { x: 24, y: 398, width: 106, pitch: 114 },
        ),
        box('Render', { left: 20, right: 20, top: 462, bottom: 30 }),
      ),
    ),
  ),
  { opening: false, closing: false },
) {
  /**
   * The name serves only the title, which is shown before the answer comes.
   */
  static Show = (characterId: number, name = '') => LineupPreView.open({ characterId, name });
  declare Data: { characterId: number; name: string };
  /**
   * One of the records in the list, so changing its select flag shows in the cell once the list is
   * refreshed. Its hero is undefined if the line-up is empty.
   */
  #shown: LineupPreData | undefined;
  /**
   * Undefined until a tab is selected for the first time.
   */
  #page: View | undefined;

  override initEvent(): void {
    this.TypeList.selectHandler = (page) => this.showPage(page);
    onPick(this.HeroList, this, (hero) => this.showHero(hero!));
    this.hear(GlobalModel.instance, 'LeaderboardGet', this.showCard);
  }

  /**
   * The number 0 sends no request; the dialog then waits for whoever dispatches the event.
   */
  override commitData(): void {
    const { characterId, name } = this.Data;
    showTitle(this.Title, name ? text('leaderboard_newsdzr', name) : text('leaderboard_newzr'));
    if (characterId) GlobalModel.instance.doCheckInfo(characterId);
  }

  /** Other players may be looked at elsewhere. */
  protected showCard(): void {
    const card = DataManager.Leaderboard;
    // Also leaves when there is no card or no role yet, since undefined never equals a number.
    if (card?.role?.id !== this.Data.characterId) return;
    this.#drawHead(card);
    // Two heroes give six records, of which the last four have no hero; eight heroes give eight.
    // The first record starts out selected.
    const heroes = Array.from({ length: Math.max(card.heros.length, PLACES) }, (_, index) =>
      Object.assign(new LineupPreData(), { hero: card.heros[index], select: index === 0 }),
    );
    this.HeroList.array = heroes;
    ControlsHelper.startListAnimation(this.HeroList, 10);
    // Has to be set before a tab is selected below, because showPage takes the hero from here.
    this.#shown = heroes[0];
    // An index below 0 means that no tab is selected yet and becomes 0, the overview. Otherwise
    // the player's tab is kept when another answer comes.
    this.TypeList.select(Math.max(this.TypeList.selectedIndex, 0));
  }

  /**
   * A tap on an empty place changes nothing. The old record is unmarked before the new one is
   * marked; the other way round, picking the same hero twice would leave nobody selected.
   */
  protected showHero(hero: LineupPreData): void {
    if (!hero.hero) return;
    if (this.#shown) this.#shown.select = false;
    hero.select = true;
    this.#shown = hero;
    this.HeroList.refresh();
    // The page exists by now: the list gets its heroes in showCard, which also selects a tab.
    this.#page!.Data = hero.hero;
  }

  /**
   * The old page is destroyed first, so that Render holds one page at a time. The new one gets
   * undefined if no hero is shown, so a page has to cope with that.
   */
  protected showPage(page: number): void {
    this.#page?.destroy();
    this.#page = this.Render.addChild(pages[page]![1].create());
    this.#page.Data = this.#shown?.hero;
  }

  #drawHead({ role, floor, arena }: CheckPlayerInfoResponse): void {
    const { nickname = '', familyName, familyPlace = 0, curTitle = 0 } = role ?? {};
    const none = text('leaderboard_wpm');
    // Only 1 to 3 have a name; 0 or any other number falls back to the text for nothing.
    const post = posts[familyPlace];
    const title = DataManager.getJsonItem('JsonPlayerTitle', curTitle);
    this.Name.text = nickname;
    // Uses || because an empty name, too, means that there is no guild.
    this.FamilyName.text = familyName || none;
    this.FamilyPlaceName.text = post ? text(post) : none;
    this.TitleName.text = title ? StringHelper.unicodeDecode(title.name) : none;
    // Set without a title as well, with quality 1, so that the colour of an earlier title doesn't
    // stay.
    this.TitleName.color = qualityColor(title?.quality ?? 1, 'paper');
    // A floor or rank of 0 counts as missing, and the arena has its own text for that.
    this.TowerName.text = floor ? text('leaderboard_newdjc', floor) : none;
    this.ArenaName.text = arena ? text('leaderboard_newdjm', arena) : text('leaderboard_wsb');
  }
}
