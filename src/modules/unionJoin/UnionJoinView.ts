/*
 * Shows the guild's hall and loads pages into its place. Once the model has the main record,
 * commitData() fills the head and the hall and, at the start of a visit, has openPopup() choose a
 * tab. Tabs, buttons and openPopup() all lead to openFeatures(), which switches the view over with
 * #turnTo() and lets #holder load the page. When a page closes, #turnTo() runs again without an
 * entry and brings the hall back.
 */
import { GuidePopup } from '#controls/GuidePopup';
import { hubStrip, StripEnds } from '#controls/hubStrip';
import { hubTab, showHubTab } from '#controls/hubTab';
import {
  goldBar,
  heading,
  inkNumberText,
  numberText,
  outline,
  paperText,
  plainButton,
  redDot,
} from '#controls/kit';
import { onPick } from '#controls/lists';
import { PageHolder } from '#controls/pageHolder';
import { moduleWindow, windowLayout } from '#controls/window';
import { GuildPlace } from '#data/guild';
import { box, caption, each } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { showDeclaration } from './declaration';
import { HEAD, loaderOf, type GuildPage, openPages, type PageEntry } from './pages';
import { type UnionJoinModel, unionLevelNum } from './UnionJoinModel';

/** The step of the tutorial that leads here. */
const GUIDE = 13901;
/**
 * The index of the members' entry in pages.ts, the one page that keeps the head in sight above it.
 */
const MEMBERS = 0;
/**
 * Shared by the hall and the pages, so that a page takes up exactly the hall's room.
 */
const PAGE = { left: 16, right: 16, top: 148, bottom: 16 } as const;

/** Buttons of the hall; the one of the dungeon stands beside the tabs. */
const captions = {
  BtnManagement: 'union_main5',
  BtnDonate: 'union_main1',
  BtnEnvelope: 'union_main3',
  BtnRanking: 'union_main4',
  BtnLog: 'union_main6',
} as const;
/**
 * Their order fills the grid of the hall, three in a row: BtnLog at 4 stands at x 98 + 196 = 294
 * and y 360 + 80 = 440.
 */
const shortcuts = Object.keys(captions) as (keyof typeof captions)[];
/**
 * BtnCopy lies outside the hall but gets its click, visibility and red dot in the same way as the
 * others.
 */
const buttons = ['BtnCopy', ...shortcuts] as const;

/**
 * An entry without a slot looks up -1, finds nothing there and so has no dot.
 */
const isRed = ({ slot = -1 }: PageEntry): boolean => (DataManager.userValue.ext_icon[slot] ?? 0) > 0;

class UnionJoinTabRender extends viewOf(
  hubTab('UnionJoinTabRender', { tab: 'BtnSelect', caption: 'labelname', width: 80 }),
) {
  declare Data: PageEntry & { isSelected: boolean };
  declare dataSource: PageEntry & { isSelected: boolean };

  override commitData(): void {
    const { label, isSelected } = this.Data;
    showHubTab(this.BtnSelect, this.labelname, this.Red, {
      name: text(label),
      isSelected,
      isRed: isRed(this.Data),
    });
  }
}

/** The guild's hall with its declaration, and the pages that open in its place. */
export class UnionJoinView extends moduleWindow(
  viewOf(
    windowLayout(
      'UnionJoinModule',
      { title: caption('common_jt') },
      hubStrip('TabList', UnionJoinTabRender, { left: 16, right: 172, top: 84, height: 58 }),
      plainButton('BtnCopy', caption('union_main2'), { right: 16, top: 82, width: 148 }, redDot('')),
      box(
        'Hall',
        PAGE,
        paperText('UnionChairman', { left: 8, top: 78 }),
        heading('UnionDesc', { text: caption('union_lianmxuanyan'), left: 8, top: 118 }),
        paperText('UnionContent', { left: 8, right: 8, top: 156, wrap: true, leading: 6 }),
        plainButton('ContentModify', caption('union_xgxy'), { right: 0, top: 74 }),
        each(shortcuts, (name, index) =>
          plainButton(
            name,
            caption(captions[name]),
            { x: 98 + (index % 3) * 196, y: 360 + Math.floor(index / 3) * 80, width: 184 },
            redDot(''),
          ),
        ),
      ),
      box(
        'Head',
        { left: 20, right: 20, top: PAGE.top, height: HEAD },
        heading('UnionName', { left: 0, top: 4 }),
        numberText('UnionLevel', { right: 0, top: 4 }),
        goldBar('UnionSchedule', { left: 0, right: 0, top: 36, height: 24 }),
        inkNumberText('UnionSchNum', { fontSize: 18, centerX: 0, top: 37, ...outline(3) }),
      ),
      box('Page', PAGE),
    ),
  ),
) {
  declare model: UnionJoinModel;
  #holder = new PageHolder<GuildPage>(this.Page);
  #ends = new StripEnds(this, this.TabList, isRed);
  /**
   * The entry whose page is shown or still loading; undefined stands for the hall. isUnionRed()
   * compares it by identity, which works because openPages() returns the same objects each time.
   */
  #open: PageEntry | undefined;
  /** Only the first answer of a visit opens a page, unless the player has chosen one before. */
  #hasBegun = false;

  get page(): GuildPage | undefined {
    return this.#holder.page;
  }

  override initEvent(): void {
    // The list holds copies of the entries made in isUnionRed(), so only the index is passed on
    // and openFeatures() finds the original.
    onPick(this.TabList, this, (tab) => this.openFeatures((tab as PageEntry).index));
    for (const name of buttons) this[name].addEventListener('click', this, this.openShortcut, [name]);
    this.ContentModify.addEventListener('click', this, () => showDeclaration(this.model));
    this.addEventListener('removed', this, this.leave);
  }

  override commitData(): void {
    const { family, exp, expMax } = this.model.familyMainInfo ?? {};
    // An answer can arrive when the window is off the stage; it must not open a page or complete
    // the guide's step then.
    if (!family || !this.stage) return;
    const isHighest = family.level >= unionLevelNum();
    this.UnionName.text = family.name ?? '';
    this.UnionLevel.text = `Lv.${family.level}`;
    this.UnionSchNum.text = `${exp}/${isHighest ? 'Max' : expMax}`;
    // Without an expMax the bar is full, which also avoids a division by zero; 30 of 120 gives
    // 0.25.
    this.UnionSchedule.value = expMax ? exp! / expMax : 1;
    this.UnionChairman.text = text('union_hzmc', family.presidentName);
    // Line breaks would push it over the buttons.
    this.UnionContent.text = family.desc?.replace(/\s+/g, ' ') ?? '';
    this.ContentModify.visible = DataManager.userValue.family_place !== GuildPlace.member;
    if (!this.#hasBegun) this.openPopup();
    this.isUnionRed();
    if (DataManager.userValue.step_point === 0) return;
    GlobalModel.instance.doGuiComplete(GUIDE);
    GuidePopup.Hide();
  }

  /** Turns to the tab that the player was led to. */
  openPopup(): void {
    const { instance } = GlobalModel;
    const tabs = openPages().filter(({ hasTab }) => hasTab);
    // gotoModuleType is a position among the tabs, not an entry's index: with all pages open, 1
    // leads to the contributions, whose index is 3. The -1 set below finds no tab, so the next
    // visit starts with the first one unless something asks for another.
    const wanted = tabs[instance.gotoModuleType] ?? tabs[0]!;
    instance.gotoModuleType = -1;
    this.openFeatures(wanted.index);
    ControlsHelper.startListAnimation(this.TabList, 0);
  }

  openFeatures(index: number): void {
    const entry = openPages().find((page) => page.index === index);
    // Also the case for a page that exists but can't be opened at the moment.
    if (!entry) return;
    // Set before the page has loaded, or a main record that arrives meanwhile would call
    // openPopup() and turn to another tab.
    this.#hasBegun = true;
    this.#turnTo(entry);
    void this.#holder.show(loaderOf(entry), (page) => {
      page.model = this.model;
      page.addEventListener('close', this, this.#turnTo);
    });
  }

  /** What waits behind the tabs and behind the buttons of the hall. */
  isUnionRed(): void {
    const pages = openPages();
    this.TabList.array = pages
      .filter(({ hasTab }) => hasTab)
      .map((page) => ({ ...page, isSelected: page === this.#open }));
    this.#ends.draw();
    for (const name of buttons) {
      const page = pages.find(({ button }) => button === name);
      // A button disappears along with its page, for example when selling is switched off.
      this[name].visible = page !== undefined;
      // The first child is taken to be the red dot given to plainButton() in the layout.
      this[name].children[0]!.visible = page !== undefined && isRed(page);
    }
  }

  protected openShortcut(name: string): void {
    const page = openPages().find(({ button }) => button === name);
    if (page) this.openFeatures(page.index);
  }

  /** Without a page the hall is seen. */
  #turnTo(entry?: PageEntry): void {
    this.#holder.close();
    this.#open = entry;
    this.Hall.visible = !entry;
    // The other pages need the room, and say themselves what they need of the guild.
    this.Head.visible = !entry || entry.index === MEMBERS;
    // Needs the new #open, by which it marks the selected tab, and fills the list that is searched
    // next.
    this.isUnionRed();
    // The hall and pages without a tab give -1 and leave the strip where it is; tab 4 scrolls to
    // 3.
    const tab = this.TabList.array.findIndex((one) => (one as PageEntry).index === entry?.index);
    // The tab before stays in reach.
    if (tab >= 0) this.TabList.scrollToIndex(Math.max(tab - 1, 0));
  }

  protected leave(): void {
    this.#holder.close();
    // Lets the first main record of the next visit choose a tab again.
    this.#hasBegun = false;
    // Until the first answer of the next visit: it may be to another guild.
    this.Head.visible = this.Hall.visible = false;
  }
}
