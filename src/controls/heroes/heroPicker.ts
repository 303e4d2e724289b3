/*
 * Supplies what popups for choosing a hero have in common: a layout, a mixin with the behaviour,
 * and helpers that collect, wrap and order the player's heroes. A popup builds its view with
 * `pickerLayout`, passes it to `heroPicker` and overrides `offer` and `confirm`. On opening, the
 * entries from `offer` go through `showHeroes` into the grid; a tap then leads through `choose` to
 * `mark` and `showDetails`. `entries` and `shown` carry the state between these steps, so a new
 * list has to come in through `showHeroes`, which sets both.
 */
import type { TextKey } from '#data/content';
import type { HeroInfo, HeroValue } from '#data/messages/hero';
import { HeroSelectData } from '#data/selection';
import type { Button } from '#engine/Button';
import type { Label } from '#engine/Label';
import { box, dialog, each, group, list, view, type Definition, type Group } from '#engine/layout';
import type { List } from '#engine/List';
import type { Node } from '#engine/Node';
import type { Tab } from '#engine/Tab';
import type { View, ViewClass } from '#engine/View';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { HeroHelper } from '#helpers/HeroHelper';
import { falling } from '#helpers/order';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { fit } from '../items/itemCell';
import {
  backdrop,
  chips,
  frame,
  ground,
  heading,
  mainButton,
  numberText,
  paperText,
  qualityColor,
} from '../kit';
import { onPick } from '../lists';
import { popup, type PopupClass, type PopupOptions } from '../Popup';
import { showTitle } from '../titles';
import { HeroCard } from './HeroCard';
import { nameOf } from './HeroCell';
import { HeroSelectItemRender } from './HeroSelectItemRender';

// Popups in which heroes are chosen: tabs, a grid, and below it the hero in focus with the button.

const COLUMN = 152;
/**
 * The panel is 572 wide (640 less 2 × 14 and 2 × 20) and the name starts at 112, so a name of this
 * width ends at 402 and leaves the rest to `TotalAbility` on the right.
 */
const NAME_WIDTH = 290;

/**
 * Each key is the name of a label in `details` and also the property under which `showDetails`
 * reaches it; the pair holds its caption and the field of the hero. Renaming a key therefore
 * renames the node as well.
 */
const stats = {
  Hp: ['common_hplabel', 'hp'],
  PAtk: ['common_patklabel', 'pattack'],
  MAtk: ['common_matklabel', 'mattack'],
  PDef: ['common_pdeflabel', 'pdef'],
  MDef: ['common_mdeflabel', 'mdef'],
  Speed: ['common_speedlabel', 'speed'],
} as const satisfies Record<string, readonly [TextKey, keyof HeroValue]>;
type Stat = keyof typeof stats;
/**
 * The order of the keys decides the place in the grid: even indexes go to the left column, odd
 * ones to the right.
 */
const statNames = Object.keys(stats) as Stat[];

/** The layout of such a popup; its `children` stand above the grid, which begins at `top`. */
export const pickerLayout = <const Name extends string, const C extends readonly (Definition | Group)[]>(
  name: Name,
  top: number,
  ...children: C
) =>
  dialog(
    name,
    { width: 640, height: 1136 },
    backdrop(),
    box(
      '',
      { left: 14, right: 14, top: 60, bottom: 60, tappable: true },
      frame('选择武将'),
      ...children,
      box(
        '',
        { left: 20, right: 20, top, bottom: 184 },
        ground('hollow'),
        list('ListHero', {
          itemRender: HeroSelectItemRender as ViewClass,
          repeatX: 3,
          gapX: 8,
          gapY: 8,
          left: 11,
          right: 11,
          top: 11,
          bottom: 11,
        }),
        heading('textName', { centerX: 0, centerY: 0 }),
      ),
      box('Bottom', { left: 20, right: 20, bottom: 24, height: 148, visible: false }, details),
    ),
  );

/**
 * The six stats fill two columns and three rows: `Speed`, at index 5, stands at left 112 + 152 =
 * 264 and top 50 + 2 × 29 = 108. `pickerLayout` reads this constant only when it is called, which
 * is why it may be defined below that function.
 */
const details = group(
  ground('row'),
  view('Card', HeroCard, { left: 14, centerY: 0 }),
  heading('Name', { left: 112, top: 14 }),
  each(statNames, (name, index) =>
    paperText(name, { left: 112 + (index % 2) * COLUMN, top: 50 + Math.floor(index / 2) * 29, fontSize: 20 }),
  ),
  numberText('TotalAbility', { right: 18, top: 16 }),
  mainButton('BtnSelect', '选择', { right: 14, bottom: 24, width: 140 }),
);

/** One tab for all heroes and one for each side. */
export const raceTabs = chips('RaceTab', ['全', '蜀', '魏', '吴', '群', '枭'], {
  x: 26,
  y: 84,
  width: 84,
  pitch: 95,
});

/**
 * The nodes that the mixin reaches by name, so a layout passed to `heroPicker` must contain them
 * under these names. Only `RaceTab` may be left out; the popup then makes a single offer, for race
 * 0.
 */
type Nodes = Record<Stat | 'Title' | 'textName' | 'Name' | 'TotalAbility', Label> & {
  RaceTab?: Tab;
  ListHero: List;
  Bottom: Node;
  Card: HeroCard;
  BtnSelect: Button;
};

/**
 * Subclasses see the mixin through this interface, because the class itself stays inside
 * `heroPicker`. A member that they should call or override has to be declared here too.
 */
interface HeroPicker {
  /** The heroes to choose from, in their order; override it. `race` is that of the tab, 0 for all. */
  offer(race: number): HeroSelectData[];
  /** The button was pressed; override it. */
  confirm(): void;
  /** A hero was tapped; by default that one alone is selected. */
  choose(entry: HeroSelectData): void;
  /** Shows a hero's values, or that there is nobody to choose. */
  showDetails(entry: HeroSelectData | undefined): void;

  /** The heroes on offer, and the one whose values are shown. */
  entries: readonly HeroSelectData[];
  /**
   * `choose` takes the mark off this entry before it marks the next one.
   */
  shown: HeroSelectData | undefined;
  /** Offers heroes, of whom the first is selected unless others are named. */
  showHeroes(heroes: readonly HeroSelectData[], selected?: readonly HeroSelectData[]): void;
  /**
   * Changes the flag of one entry and redraws its cell, leaving the other entries and the details
   * as they are.
   */
  mark(entry: HeroSelectData, isSelected: boolean): void;
  /**
   * An empty string stands for the default caption.
   */
  showCaptions(title: string, button: string): void;
}

/** The base of these popups. */
export function heroPicker<B extends ViewClass<View & Nodes>>(
  Base: B,
  { closing = false }: Pick<PopupOptions, 'closing'> = {},
): PopupClass<ViewClass<InstanceType<B> & HeroPicker>> {
  class Picker extends popup(Base as ViewClass<View & Nodes>, { closing }) implements HeroPicker {
    entries: readonly HeroSelectData[] = [];
    shown: HeroSelectData | undefined;

    /**
     * `choose` and `confirm` are looked up once, here, so methods overridden in a subclass are the
     * ones registered. `offer` is looked up again at each change of tab.
     */
    override initEvent(): void {
      onPick(this.ListHero, this, this.choose as never);
      this.BtnSelect.addEventListener('click', this, this.confirm);
      if (!this.RaceTab) return;
      // The index of a tab is its race, so the first label comes from `restraint_race0`, and a
      // text that is not found leaves the label empty.
      this.RaceTab.items.forEach(
        (item, race) => (item.label = DataManager.findLanguage(`restraint_race${race}`) ?? ''),
      );
      this.RaceTab.selectHandler = (race) => this.showHeroes(this.offer(race));
    }

    /**
     * With tabs, the list is filled by way of `selectHandler`, so `initEvent` must have run
     * before; without them the offer is shown directly.
     */
    override onOpened(): void {
      if (this.RaceTab) this.RaceTab.select(0);
      else this.showHeroes(this.offer(0));
    }

    offer(_race: number): HeroSelectData[] {
      return [];
    }
    confirm(): void {}

    showCaptions(title: string, button: string): void {
      showTitle(this.Title, title || DataManager.GetLanguage('common_selectherolabel'));
      this.BtnSelect.label = button || DataManager.GetLanguage('common_selectlabel');
    }

    /**
     * The flags are set before the list gets the entries, so that cells drawn from them already
     * show the selection. With no heroes the default selection is empty too, and the details turn
     * to the message that there is nobody.
     */
    showHeroes(entries: readonly HeroSelectData[], selected = entries.slice(0, 1)): void {
      this.entries = entries;
      for (const entry of selected) entry.selected = true;
      this.ListHero.array = entries;
      // An empty selection gives an index of -1, which is raised to 0 so that the list starts at
      // its top.
      this.ListHero.scrollToIndex(Math.max(entries.indexOf(selected[0]!), 0));
      ControlsHelper.startListAnimation(this.ListHero, 10);
      // If the selection is passed as an empty list, the first hero has its values shown without
      // being marked.
      this.showDetails(selected[0] ?? entries[0]);
    }

    /**
     * The old mark goes first: if the hero tapped is the one already shown, the opposite order
     * would leave it unselected.
     */
    choose(entry: HeroSelectData): void {
      if (this.shown) this.mark(this.shown, false);
      this.mark(entry, true);
      this.showDetails(entry);
    }

    /**
     * The entry is found by identity, so it must be the very object in `entries`, not another one
     * for the same hero. When there is no cell for it, just the flag changes.
     */
    mark(entry: HeroSelectData, isSelected: boolean): void {
      entry.selected = isSelected;
      this.ListHero.getCell(this.entries.indexOf(entry))?.commitData();
    }

    /**
     * An entry may lack a hero. It is still remembered in `shown`, so its mark can be removed
     * later, but the panel is hidden and the message stands in the grid instead. The labels are
     * written in that case as well, with 0 for the stats.
     */
    showDetails(entry: HeroSelectData | undefined): void {
      this.shown = entry;
      const hero = entry?.heroInfo?.heroValue;
      this.textName.text = hero ? '' : DataManager.GetLanguage('synthesis_wjlxz');
      this.Bottom.visible = hero !== undefined;
      this.Card.visible = hero !== undefined;
      this.Card.Data = hero;
      this.Name.text = hero ? nameOf(hero) : '';
      this.Name.color = qualityColor(hero?.quality ?? 1, 'paper');
      fit(this.Name, NAME_WIDTH, [24, 18]);
      const power = HeroHelper.GetAbilityNum(hero);
      this.TotalAbility.text =
        DataManager.GetLanguage('common_totalabilitylabel') + StringHelper.formatNumber(power);
      for (const name of statNames) {
        const [caption, field] = stats[name];
        this[name].text = DataManager.GetLanguage(caption) + StringHelper.formatNumber(hero?.[field] ?? 0);
      }
    }
  }
  // TypeScript cannot check a class built on the generic `Base` against a type that depends on
  // `B`, hence the cast; a mismatch with `HeroPicker` is still caught by `implements`.
  return Picker as never;
}

/** The player's heroes, all of them or those of one side. */
export const ownHeroes = (race = 0): HeroInfo[] =>
  DataManager.Heros.filter(
    ({ heroValue }) =>
      heroValue && (race === 0 || DataManager.getJsonItem('JsonHero', heroValue.id)?.race_new === race),
  );

/**
 * Each call makes a new entry, so two entries for one hero have separate `selected` flags.
 */
export const entryOf = (heroInfo: HeroInfo): HeroSelectData =>
  Object.assign(new HeroSelectData(), { heroInfo });

/**
 * Turns keys on a hero's values into keys on `HeroInfo`. They rely on `heroValue` being present,
 * which holds for the result of `ownHeroes`, since it filters out the rest.
 */
const heroesBy = (...keys: readonly ((hero: HeroValue) => number)[]) =>
  falling<HeroInfo>(...keys.map((key) => (hero: HeroInfo) => key(hero.heroValue!)));

export const strongestFirst = heroesBy(
  (hero) => HeroHelper.GetAbilityNum(hero),
  (hero) => hero.quality,
  (hero) => hero.level,
  (hero) => hero.reliveLevel,
);
export const noblestFirst = heroesBy(
  (hero) => hero.quality,
  (hero) => hero.id,
);
