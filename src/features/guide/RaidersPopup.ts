/*
 * Shows a tabbed guide whose one list holds either rated areas or articles. Choosing the first tab
 * asks for the scores; onScores then rates the areas, fills the list and passes the total to
 * doPlayerScore, and onRank writes the share of players surpassed. The other tabs fill the list at
 * once from JsonStrategy. Picking an article swaps the list for a text panel, and its title bar
 * leads back. Since the score events arrive on their own time, onScores checks which tab is chosen
 * before it touches the list.
 */
import type { TableRow } from '#data/content';
import type { BecomeData } from '#data/popupRecords';
import { box, caption, dialog, htmlText, list, panel, progressBar } from '#engine/layout';
import { viewOf, type ViewClass } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { GuidePopup } from '#controls/GuidePopup';
import { jumpToEntry } from '#controls/hud/navigation';
import {
  colors,
  dialogPaper,
  ground,
  heading,
  kit,
  numberText,
  paperText,
  plainButton,
  qualityColor,
  softText,
  tabs,
} from '#controls/kit';
import { onPick } from '#controls/lists';
import { popup } from '#controls/Popup';
import { showPopup } from '#controls/popups';
import { openingLevel, placeOf, rateAreas } from './areas';

type Article = TableRow<'JsonStrategy'>;

/** Shares of the full value from which on an area is judged better. */
const verdicts = [
  { from: 0.8, words: 'raiders_score3', color: colors.paper.good },
  { from: 0.5, words: 'raiders_score2', color: '#a06a08' },
  { from: 0, words: 'raiders_score1', color: colors.paper.bad },
] as const;
/** Percent of players with less, from which on the whole is praised more. */
const praises = [
  { from: 95, words: 'raiders_evaluate3' },
  { from: 80, words: 'raiders_evaluate2' },
  { from: 0, words: 'raiders_evaluate1' },
] as const;

/**
 * Shared by both kinds of rows, so the list keeps its measure when the renderer changes.
 */
const ROW = { width: 516, height: 92 };

/** How far the player has come in an area, and the way to get further. */
class BecomeStrongerItemRender extends viewOf(
  dialog(
    'BecomeStrongerItemRender',
    ROW,
    ground('row'),
    heading('Name', { left: 20, top: 14 }),
    softText('ProgressName', { left: 236, top: 17 }),
    progressBar('ProgressBarValue', {
      skin: kit('progress_jade'),
      left: 20,
      top: 56,
      width: 330,
      height: 18,
    }),
    plainButton('GoTo', caption('common_goto'), { right: 14, centerY: 0, width: 116, height: 56 }),
  ),
) {
  declare Data: BecomeData;

  override initEvent(): void {
    this.GoTo.addEventListener('click', this, this.onClickGoTo);
  }

  override commitData(): void {
    const { id, name = '', point, maxPoint } = this.Data;
    // An area without a maximum can't be divided: 5 of 0 counts as full, 0 of 0 as empty.
    const share = maxPoint > 0 ? point / maxPoint : Number(point > 0);
    // find takes the first match, so the verdicts must stay sorted from high to low: 52 of 80 is
    // 0.65, misses 0.8 and gets 'raiders_score2'. The entry from 0 catches the rest, which is why
    // a match is taken for granted.
    const { words, color } = verdicts.find(({ from }) => share >= from)!;
    this.Name.text = name;
    // Points can exceed the maximum, but the bar ends at 1.
    this.ProgressBarValue.value = Math.min(share, 1);
    const opens = openingLevel(id);
    // A level here means that the area is still closed: the row then names that level instead of a
    // verdict, and the button is hidden because there is nowhere to go yet.
    this.ProgressName.text = opens ? text('limitLevel_djbzt', opens) : text(words);
    this.ProgressName.color = opens ? colors.paper.soft : color;
    this.GoTo.visible = !opens;
  }

  protected onClickGoTo(): void {
    // The place is looked up from this row before both guides are hidden, and the jump comes last,
    // so neither guide covers where it leads. An area without a place opens PlayerTitlePopup
    // instead.
    const place = placeOf(this.Data.id);
    RaidersPopup.Hide();
    GuidePopup.Hide();
    if (place) jumpToEntry(...place);
    else void showPopup('PlayerTitlePopup');
  }
}

/** An article to read. */
class RaidersRender extends viewOf(
  dialog(
    'RaidersRender',
    ROW,
    ground('row'),
    heading('Title', { left: 20, top: 14 }),
    softText('Name', { left: 20, top: 52 }),
    softText('Desc', { text: caption('raiders_djyd'), underline: true, right: 20, centerY: 0 }),
  ),
) {
  declare Data: Article;

  override commitData(): void {
    const { title, author, color } = this.Data;
    this.Title.text = StringHelper.unicodeDecode(title);
    this.Title.color = qualityColor(color, 'paper');
    this.Name.text = StringHelper.unicodeDecode(author);
  }
}

/** The strategy guide: how strong the player is in each area, and what there is to read. */
export class RaidersPopup extends popup(
  viewOf(
    dialog(
      'RaidersPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: caption('raiders_gl'), width: 580, height: 880, close: 'CloseBox' },
        tabs('BtnTab', [caption('raiders_wybq'), caption('raiders_gw'), caption('raiders_gl')], {
          x: 24,
          y: 82,
          width: 150,
        }),
        box(
          'PointFrame',
          { left: 24, right: 24, top: 146, height: 92 },
          ground('plate_ink'),
          numberText('Score', { left: 24, top: 14, color: colors.ink.good }),
          paperText('ScoreRank', { left: 24, top: 50, fontSize: 20, color: colors.ink.text }),
          box(
            '',
            { right: 20, top: 0, bottom: 0, width: 200 },
            paperText('EvaluateLabel', { centerX: 0, top: 16, fontSize: 20, color: colors.ink.soft }),
            heading('Evaluate', { centerX: 0, top: 46, color: colors.ink.title }),
          ),
        ),
        box(
          'ListFrame',
          { left: 24, right: 24, top: 250, bottom: 28 },
          list('RaidersList', { repeatX: 1, gapY: 10, left: 8, right: 8, top: 0, bottom: 0 }),
        ),
        box(
          'TitleImg',
          { left: 24, right: 24, top: 146, height: 56, tappable: true },
          ground('row_selected'),
          heading('ArticleTitle', { left: 18, centerY: 0 }),
          softText('ReturnDesc', { text: caption('raiders_djfh'), underline: true, right: 18, centerY: 0 }),
        ),
        panel(
          'HtemPanel',
          { left: 36, right: 36, top: 220, bottom: 34 },
          htmlText('HtemDesc', {
            fontSize: 22,
            color: colors.paper.text,
            wrap: true,
            leading: 10,
            width: 500,
          }),
        ),
      ),
    ),
  ),
  { closing: false, closedBy: ['CloseBox'] },
) {
  static Show = (tab: number) => RaidersPopup.open(tab);
  declare Data: number;

  override initUI(): void {
    this.EvaluateLabel.text = `—${text('raiders_evaluatelabel')}—`;
  }

  override initEvent(): void {
    const game = GlobalModel.instance;
    // Must be set before onOpened selects the first tab, since that selection is what starts
    // loading the scores.
    this.BtnTab.selectHandler = (tab) => this.onCommanderTab(tab);
    this.TitleImg.addEventListener('click', this, this.#closeArticle);
    this.hear(game, 'getPlayScoreInfoSuccessEvent', this.onScores);
    this.hear(game, 'getPlayScoreSuccessEvent', this.onRank);
    // One handler serves both kinds of rows; onSelectTab sorts out which of them can be opened.
    onPick(this.RaidersList, this, this.onSelectTab as never);
  }

  override onOpened(): void {
    this.BtnTab.select(0);
  }

  protected onCommanderTab(tab: number): void {
    // An article may still be open from the last tab; closing it brings the list back into view.
    this.#closeArticle();
    if (tab === 0) return GlobalModel.instance.doPlayerScoreInfo();
    // Tab numbers double as article types: tab 1 lists the rows of type 1, tab 2 those of type 2.
    const articles = Object.values(DataManager.getJson('JsonStrategy')).filter(({ type }) => type === tab);
    this.#fill(RaidersRender, articles, false);
  }

  protected onScores(): void {
    // The player may have changed tabs while waiting; without this check a late answer would put
    // the areas in place of the articles.
    if (this.BtnTab.selectedIndex !== 0) return;
    const { areas, total } = rateAreas();
    this.Score.text = `${text('raiders_currentscore')}：${total}`;
    // The rank depends on the total worked out here, so it can only be asked for now and is filled
    // in later by onRank.
    GlobalModel.instance.doPlayerScore(total);
    this.#fill(BecomeStrongerItemRender, areas, true);
  }

  protected onRank(): void {
    // parseInt drops whatever follows the digits, so '87%' becomes 87; a missing or unreadable
    // value becomes 0.
    const percent = Number.parseInt(GlobalModel.instance.playerScore?.scorePro ?? '') || 0;
    this.ScoreRank.text = text('raiders_scoretranscend', percent);
    // The praises are sorted from high to low as well: 87 misses 95, reaches 80 and gives
    // 'raiders_evaluate2'.
    this.Evaluate.text = text(praises.find(({ from }) => percent >= from)!.words);
  }

  /**
   * Switches the list between its two kinds of records; the renderer and the records have to
   * match.
   */
  #fill(itemRender: ViewClass, records: readonly unknown[], areScores: boolean): void {
    this.PointFrame.visible = areScores;
    // The score plate ends at 146 + 92 = 238, so the list starts at 250 below it; without the
    // plate it moves up to 150.
    this.ListFrame.top = areScores ? 250 : 150;
    // Emptied first, so that the new renderer doesn't meet records of the other kind, whose fields
    // it can't read.
    this.RaidersList.array = [];
    this.RaidersList.itemRender = itemRender;
    this.RaidersList.array = records;
    this.RaidersList.scrollTo(0);
  }

  protected onSelectTab(article: Article | BecomeData): void {
    // Areas have no lang_key, so a tap on their rows ends here; their way on is the GoTo button.
    if (!('lang_key' in article)) return;
    this.#showArticle(true);
    this.ArticleTitle.text = StringHelper.unicodeDecode(article.title);
    this.ArticleTitle.color = qualityColor(article.color, 'paper');
    // In the texts of the tables "￥" stands for the "#" of colours.
    this.HtemDesc.html = text(article.lang_key).replaceAll('￥', '#');
    // The panel has to take in the height of the new text before it scrolls; otherwise it would go
    // by the last article.
    this.HtemPanel.refresh();
    // The article read before may have left the panel scrolled down.
    this.HtemPanel.scrollToTop();
  }

  #closeArticle(): void {
    this.#showArticle(false);
  }
  #showArticle(isShown: boolean): void {
    // The title bar and the text are shown just when the list is not. The score plate would lie in
    // the same place as the title bar, but #fill has already hidden it on the article tabs.
    this.TitleImg.visible = this.HtemPanel.visible = isShown;
    this.ListFrame.visible = !isShown;
  }
}
