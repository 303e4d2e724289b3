/*
 * Shows the two books as a filtered, sorted grid with the state of the next reward below it. Taps
 * on tabs, chips and the sort button only change the selection and call invalidNow; commitData
 * then draws everything anew from the controls and the model's stateOf. The grid remembers its
 * last entries, so that fresh data leaves the scroll position alone while another choice starts at
 * the top. The reward button either claims or previews, depending on the same state that was
 * drawn.
 */
import { claimRow, showClaim } from '#controls/claims';
import { showHero } from '#controls/items/itemCell';
import { chips, heading, kit, plainButton, tabs } from '#controls/kit';
import { onPick } from '#controls/lists';
import { lightTabs } from '#controls/tabs';
import { moduleWindow, windowLayout } from '#controls/window';
import { ClaimState } from '#data/ClaimState';
import { ResourceType } from '#data/ResourceType';
import { box, button, caption, image, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { text } from '#helpers/text';
import { GameConfig } from '#managers/GameConfig';
import { chosen } from './entries';
import { type Book, books, type HandbookData } from './HandbookData';
import { HandbookChallengePopup } from './HandbookChallengePopup';
import { HandbookGoodsItemRender } from './HandbookGoodsItemRender';
import type { HandbookModel } from './HandbookModel';
import { HandbookRewardPopup } from './HandbookRewardPopup';

const chip = {
  skin: kit('chip'),
  labelSize: 20,
  labelColor: '#3b2a18',
  labelSelectedColor: '#fff3d6',
  top: 146,
  height: 46,
} as const;

/** The books of heroes and of equipment: what there is, what the player has, and what collecting brings. */
export class HandbookView extends moduleWindow(
  viewOf(
    windowLayout(
      'HandbookModule',
      { title: caption('handbook_handbook') },
      tabs('TabBar', [caption('handbook_herohandbook'), caption('handbook_equiphandbook')], {
        x: 18,
        top: 84,
      }),
      plainButton('Challenge', '挑战', { left: 322, top: 84, width: 104, height: 52 }),
      plainButton(
        'QualitySort',
        caption('handbook_quality'),
        { right: 18, top: 84, width: 136, height: 52, labelSize: 22 },
        image('Sort', {
          skin: kit('arrow'),
          right: 2,
          centerY: 0,
          scaleX: 0.6,
          scaleY: 0.6,
          anchorX: 0.5,
          anchorY: 0.5,
        }),
      ),
      chips('RaceTab', ['全', '蜀', '魏', '吴', '群', '枭'], { x: 18, top: 146, width: 56, pitch: 61 }),
      button('Have', { ...chip, label: caption('handbook_have'), right: 120, width: 98 }),
      button('NotHave', { ...chip, label: caption('handbook_nothave'), right: 18, width: 98 }),
      list('HandBookList', {
        left: 18,
        right: 18,
        top: 204,
        bottom: 122,
        itemRender: HandbookGoodsItemRender,
        repeatX: 6,
        gapX: 6,
        gapY: 4,
      }),
      heading('None', { text: caption('handbook_nobody'), centerX: 0, top: 340 }),
      box(
        'Collected',
        { left: 18, right: 18, bottom: 14, height: 100 },
        claimRow({ title: 'Tips', rewards: 'ItemRewardImg', claim: 'IfReceive' }),
      ),
    ),
  ),
) {
  declare model: HandbookModel;
  /** What the grid shows, to let it come in when it is another choice. */
  #shown: readonly HandbookData[] = [];
  /**
   * Whether the player has reversed the book's natural order. Both books share it, so it survives
   * a change of tab.
   */
  #isTurned = false;

  override initUI(): void {
    this.clear();
  }

  override initEvent(): void {
    this.TabBar.selectHandler = () => this.invalidNow();
    this.RaceTab.selectHandler = () => this.invalidNow();
    this.Have.addEventListener('click', this, this.filter, [true]);
    this.NotHave.addEventListener('click', this, this.filter, [false]);
    this.QualitySort.addEventListener('click', this, this.reverse);
    this.Challenge.addEventListener('click', this, () => HandbookChallengePopup.Show(this.model));
    this.IfReceive.addEventListener('click', this, this.claim);
    // A tap on a cell shows the details of its hero or equipment.
    onPick(this.HandBookList, this, (entry) => showHero((entry as HandbookData).resourceValue));
  }

  /**
   * An index outside the two tabs counts as the heroes' book.
   */
  get #book(): Book {
    return books[this.TabBar.selectedIndex] ?? ResourceType.HeroBid;
  }

  /** Opens the next time as it did the first time. */
  clear(): void {
    this.TabBar.show(0);
    this.RaceTab.show(0);
    this.Have.selected = this.NotHave.selected = false;
    this.#isTurned = false;
    // With nothing remembered, the next entries count as a new choice and come in with the
    // animation again.
    this.#shown = [];
    this.HandBookList.scrollTo(0);
  }

  override commitData(): void {
    const isHeroes = this.#book === ResourceType.HeroBid;
    // Equipment has no sides. The tab is only hidden and keeps its selection for the return to the
    // heroes.
    this.RaceTab.visible = isHeroes;
    this.Challenge.visible = GameConfig.isDebugger;
    this.#drawEntries(isHeroes);
    this.#drawReward(isHeroes);
    // The tabs stand in the order of books, so each light falls on its own tab. Both are worked
    // out, whichever book is open.
    lightTabs(
      this.TabBar,
      books.map((book) => this.model.stateOf(book).isComplete),
    );
  }

  /**
   * Not turned, heroes give true === false, so they fall, and equipment gives false === false, so
   * it rises. Turning flips both results.
   */
  #drawEntries(isHeroes: boolean): void {
    // Heroes begin with the best, equipment with the plainest.
    const isRising = isHeroes === this.#isTurned;
    this.Sort.rotation = isRising ? -90 : 90;
    // Index 0 of the side tabs means all, and the others are compared with the hero's race_new;
    // equipment passes 0 whatever is selected there. With neither chip lit isCollected is
    // undefined and filters nothing.
    const entries = chosen(this.model.stateOf(this.#book).entries, {
      race: isHeroes ? this.RaceTab.selectedIndex : 0,
      isCollected: this.Have.selected || (this.NotHave.selected ? false : undefined),
      isRising,
    });
    this.None.visible = entries.length === 0;
    // Compares the entries themselves, in order. The model marks them as collected in place, so an
    // answer that changes only their colours still counts as the same choice.
    const isSame = entries.length === this.#shown.length && entries.every((it, at) => it === this.#shown[at]);
    this.#shown = entries;
    // Set even when the choice is the same, since the cells have to show entries that have been
    // collected meanwhile.
    this.HandBookList.array = entries;
    if (isSame) return;
    this.HandBookList.scrollTo(0);
    ControlsHelper.startListAnimation(this.HandBookList, 10);
  }

  #drawReward(isHeroes: boolean): void {
    const { collected, needed, gift, isComplete } = this.model.stateOf(this.#book);
    // Before the first answer needed is 0 and no gift is found either, which must not pass for a
    // book whose rewards are all claimed. Only a threshold above 0 without a gift means that.
    const isOver = needed > 0 && gift === undefined;
    const title = isHeroes ? 'handbook_herocollect' : 'handbook_equipcollect';
    // Once all is claimed the progress is left out, as there is no further threshold to count
    // towards. Otherwise 48 of 50 gives isComplete false and state 0, and 50 of 50 gives state 1.
    showClaim(
      { Title: this.Tips, Progress: this.Progress, Rewards: this.ItemRewardImg, BtnClaim: this.IfReceive },
      {
        title: text(isOver ? 'handbook_allclaimed' : title),
        rewards: gift ?? '',
        state: isOver ? ClaimState.claimed : Number(isComplete),
        captions: ['预览', text('handbook_available'), '已领完'],
        leads: true,
        ...(!isOver && { progress: [collected, needed] as const }),
      },
    );
  }

  /** Shows only what the player has or lacks, or everything again. */
  protected filter(isCollected: boolean): void {
    // The tapped chip toggles and the other goes out, so at most one is lit; a second tap on the
    // same chip shows everything again.
    const [chip, other] = isCollected ? [this.Have, this.NotHave] : [this.NotHave, this.Have];
    chip.selected = !chip.selected;
    other.selected = false;
    this.invalidNow();
  }

  protected reverse(): void {
    this.#isTurned = !this.#isTurned;
    this.invalidNow();
  }

  /**
   * Sends the claim for the open book if enough is collected, and otherwise previews what is to
   * come. Nothing changes here after a claim: the model's reward event brings the popup and the
   * redraw.
   */
  protected claim(): void {
    const { isComplete, needed, gift } = this.model.stateOf(this.#book);
    if (isComplete) this.model.doGetHandbookReward(this.#book);
    else if (gift) HandbookRewardPopup.Show({ needed, gift });
  }
}
