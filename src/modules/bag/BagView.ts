/*
 * Lists what the player owns by tab and shows the selected thing in one of three panels. openTab
 * sets the tab and forgets the old goods; commitData reads the tab's goods, restores the selection
 * and ends in #select, which marks the entry and fills the panel. The tab, the goods and the
 * selected index are shared by these steps, so the index has to be updated whenever the goods are
 * replaced.
 */
import { details } from '#controls/items/details';
import { GoodsSelectItemRender } from '#controls/items/GoodsSelectItemRender';
import { colors, heading, inkButton, numberText, paperText, tabs } from '#controls/kit';
import { onPick } from '#controls/lists';
import { moduleWindow, windowLayout } from '#controls/window';
import type { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { GoodsData } from '#data/selection';
import { box, caption, hbox, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { bagOf } from '#helpers/bagRoom';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import { BagDirectBottomView } from './BagDirectBottomView';
import { BagEquipBottomView } from './BagEquipBottomView';
import { BagExpansionPopup } from './BagExpansionPopup';
import { BagHeroBottomView } from './BagHeroBottomView';
import { bagTabs } from './tabs';

const PANEL = { left: 20, bottom: 22 } as const;
const ABOVE_PANEL = 174;
const ROOM_HEIGHT = 54;

/** Everything that the player owns, a tab for each kind; below it stands what can be done with the selected thing. */
export class BagView extends moduleWindow(
  viewOf(
    windowLayout(
      'BagModule',
      { title: '行囊' },
      tabs(
        'TabList',
        bagTabs.map(() => ''),
        { x: 17, top: 84, width: 80, pitch: 84 },
      ),
      list('BagList', {
        itemRender: GoodsSelectItemRender,
        repeatX: 4,
        gapX: 6,
        gapY: 4,
        left: 29,
        top: 148,
        width: 562,
        bottom: ABOVE_PANEL,
      }),
      heading('Info', { centerX: 0, top: 300 }),
      box(
        'Room',
        { left: 26, right: 26, bottom: ABOVE_PANEL, height: ROOM_HEIGHT - 6 },
        hbox(
          '',
          { left: 4, centerY: 0 },
          paperText('Lattice', { text: caption('bag_latticenum') }),
          numberText('LatticeNum'),
        ),
        inkButton('Expansion', caption('bag_expansionbaglattice'), {
          right: 0,
          centerY: 0,
          width: 130,
          height: 48,
          labelSize: 22,
        }),
      ),
      view('Direct', BagDirectBottomView, PANEL),
      view('Hero', BagHeroBottomView, PANEL),
      view('Equip', BagEquipBottomView, PANEL),
    ),
  ),
) {
  #tab = bagTabs[0]!;
  #goods: GoodsData[] = [];
  #selected = 0;

  override initUI(): void {
    // One text holds all labels, separated by commas. A name too many is written to a throwaway
    // object instead of failing.
    text('bag_tab')
      .split(',')
      .forEach((name, index) => Object.assign(this.TabList.items[index] ?? {}, { label: name }));
  }

  override initEvent(): void {
    this.TabList.selectHandler = (index) => this.openTab(index);
    onPick(this.BagList, this, (goods, index) => this.#look(goods as GoodsData, index));
    this.Expansion.addEventListener('click', this, this.expand);
  }

  /** Opens the tab that the player was sent to. */
  openPopup(): void {
    const { instance } = GlobalModel;
    // Read once and set back to -1 before the tab opens, so that a later refresh doesn't send the
    // player there again. Zero is a valid tab, hence the comparison with >= 0.
    const wanted = instance.gotoModuleType;
    instance.gotoModuleType = -1;
    if (wanted >= 0) this.openTab(wanted);
  }

  openTab(index: number): void {
    // Checks that the array has such an index: -1 or a number past the end opens the first tab.
    const shown = index in bagTabs ? index : 0;
    this.TabList.show(shown);
    this.#tab = bagTabs[shown]!;
    // Forgotten before commitData runs, because it would otherwise look for the old tab's
    // selection among the new goods.
    this.#goods = [];
    this.#selected = 0;
    this.BagList.scrollTo(0);
    // Fills the list directly, so that the animation below has the new entries to work on.
    this.commitData();
    ControlsHelper.startListAnimation(this.BagList, 10);
  }

  /** The list keeps its place, and what was selected stays so until it is used up. */
  override commitData(): void {
    // Has to be read before the goods are replaced, since places may shift while the tid stays
    // with its thing.
    const last = this.#goods[this.#selected]?.resourceValue?.tid;
    this.#goods = this.#tab.read().map((resourceValue) => Object.assign(new GoodsData(), { resourceValue }));
    const at = this.#goods.findIndex(({ resourceValue }) => resourceValue?.tid === last);
    this.#drawRoom();
    this.Info.text = this.#goods.length === 0 ? text(this.#tab.empty) : '';
    // If the selected thing is gone, the same place is kept or the last one taken: with place 4
    // gone and four goods left, min(4, 3) = 3. An empty tab gives -1.
    this.#select(at >= 0 ? at : Math.min(this.#selected, this.#goods.length - 1));
  }

  #drawRoom(): void {
    const { kind, capacity } = this.#tab;
    // Tabs without a capacity give undefined here, which hides the room line.
    const bag = capacity && bagOf(kind);
    this.Room.visible = bag !== undefined;
    // The list ends higher when the line is shown: 174 + 54 = 228 instead of 174 from the bottom.
    this.BagList.bottom = ABOVE_PANEL + (bag ? ROOM_HEIGHT : 0);
    if (!bag) return;
    this.LatticeNum.text = `${bag.count}/${bag.capacity}`;
    // A bag that is exactly full already counts as bad: 99/100 is good, 100/100 is not.
    this.LatticeNum.color = colors.paper[bag.count < bag.capacity ? 'good' : 'bad'];
  }

  /** Heroes and gear have more to tell than the panel shows. */
  #look(goods: GoodsData, index: number): void {
    this.#select(index);
    // Kinds without an entry have no details to open; for them the tap just selects.
    details.ofKind[this.#tab.kind]?.(goods);
  }

  #select(index: number): void {
    // An index of -1 matches no place and so clears every mark.
    this.#goods.forEach((goods, place) => (goods.selected = place === index));
    // Kept at 0 or above for the next commit, while the panel below is drawn from the index as
    // given, so that -1 leaves it empty.
    this.#selected = Math.max(index, 0);
    this.BagList.array = this.#goods;
    this.#drawPanel(this.#goods[index]?.resourceValue);
  }

  #drawPanel(value: ResourceValue | undefined): void {
    const { kind } = this.#tab;
    // Heroes and equipment have panels of their own; the other kinds share Direct.
    const panel =
      { [ResourceType.HeroBid]: this.Hero, [ResourceType.EquipBid]: this.Equip }[kind] ?? this.Direct;
    // The panels lie on the same spot, so the two others get undefined, which makes them hide
    // themselves.
    for (const other of [this.Direct, this.Hero, this.Equip])
      other.Data = other === panel ? value : undefined;
  }

  protected expand(): void {
    // The capacity is both the sign that a tab's room can be extended and the data that the popup
    // needs.
    if (this.#tab.capacity) BagExpansionPopup.Show(this.#tab.capacity);
  }
}
