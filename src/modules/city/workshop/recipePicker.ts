/*
 * Makes the popup class in which a player picks a recipe for one Craft. Show stores the caller and
 * its handler as Data; commitData then lists the learnt drawings and picks the first, which fills
 * the second list and picks its first recipe. Confirm looks for the marked recipe, checks the
 * master's level and hands the id to the handler. The choice lives in the `selected` flag of the
 * entries, not in the lists, so marks have to be changed through `select`, which also redraws.
 */
import { goTo } from '#controls/goTo';
import { dialogPaper, ground, heading, kit, mainButton } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { onPick } from '#controls/lists';
import { popup } from '#controls/Popup';
import { ResourceType } from '#data/ResourceType';
import { box, caption, dialog, image, list } from '#engine/layout';
import type { List } from '#engine/List';
import { viewOf } from '#engine/View';
import { falling } from '#helpers/order';
import { partOf } from '#helpers/parts';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { CityDrawingSelectItemRender } from './CityDrawingSelectItemRender';
import type { CityGoodsSelectData } from './CityGoodsSelectData';
import { CityGoodsSelectItemRender } from './CityGoodsSelectItemRender';
import { type Craft, firstRecipe, masterAt, recipeOf } from './crafts';

/**
 * The left box ends at 24 + 216 = 240 and the right one starts at 600 - 24 - 300 = 276; the arrow,
 * 32 wide, stands between them from 242 to 274.
 */
const LEFT = 216;

/**
 * Less 8 on either side, the boxes leave 200 and 284 for the lists, which are the widths of the
 * two item renders. Tips and GoToShop lie over the same area and take the place of the lists when
 * nothing is learnt.
 */
const pickerLayout = (craft: Craft) =>
  dialog(
    craft.picker,
    { width: 640, height: 1136 },
    dialogPaper(
      'Box',
      { title: caption(craft.texts.pickerTitle), width: 600, height: 640 },
      box(
        'DrawingImg',
        { left: 24, top: 84, width: LEFT, bottom: 108 },
        ground('hollow'),
        list(craft.nodes.drawings, {
          left: 8,
          right: 8,
          top: 8,
          bottom: 8,
          gapY: 6,
          itemRender: CityDrawingSelectItemRender,
          repeatX: 1,
        }),
      ),
      image('Line', { skin: kit('arrow'), left: LEFT + 26, top: 290, width: 32, height: 22 }),
      box(
        'GoodsImg',
        { right: 24, top: 84, width: 300, bottom: 108 },
        ground('hollow'),
        list('GoodsList', {
          left: 8,
          right: 8,
          top: 8,
          bottom: 8,
          gapY: 6,
          itemRender: CityGoodsSelectItemRender,
          repeatX: 1,
        }),
      ),
      heading('Tips', { centerX: 0, top: 230 }),
      mainButton('GoToShop', caption('city_gotushop'), { centerX: 0, top: 290, width: 220 }),
      mainButton('Confirm', caption('common_comfirmlabel'), { centerX: 0, bottom: 28, width: 220 }),
    ),
  );

/**
 * The caller is kept beside the handler because the way to the shop has to close it too. The
 * handler is already bound to the caller by Show.
 */
interface Question {
  /** The workshop that asks. */
  caller: { hide: () => void };
  /** Gets the chosen recipe. */
  handler: (recipe: number) => void;
}

/**
 * Lets the player choose among what a workshop has learnt to make: at the left the drawings, at the right what the chosen
 * one teaches. `compare` orders drawings of one quality.
 */
export function recipePicker(craft: Craft, compare: (one: number, other: number) => number) {
  // A drawing without a row counts as quality 0 in the sort.
  const qualityOf = (item: number) => DataManager.getJsonItem('JsonItemDirect', item)?.quality ?? 0;

  // The class is made inside the function so that its methods close over `craft` and `compare`.
  // Each call gives a separate class with its own Show, so call it once for a workshop and share
  // the result.
  return class RecipePicker extends popup(viewOf(pickerLayout(craft)), { life: 'kept' }) {
    /** The handler gets the chosen recipe; it isn't called when the player chooses none. */
    static Show = <Caller extends Question['caller']>(
      caller: Caller,
      handler: (this: Caller, recipe: number) => void,
    ) => this.open({ caller, handler: (recipe: number) => handler.call(caller, recipe) });
    declare Data: Question;

    /**
     * `as never` switches off the type check of these handlers: if the entries change their type,
     * the compiler won't point here.
     */
    override initEvent(): void {
      onPick(this.#drawings, this, this.onSelectList as never);
      onPick(this.GoodsList, this, this.onSelectGoodList as never);
      this.Confirm.addEventListener('click', this, this.onClickConfirm);
      this.GoToShop.addEventListener('click', this, this.onClickGoToShop);
    }

    /**
     * The node is called DrawingList in one workshop and PrescriptionList in the other, so it is
     * looked up by the craft's name for it rather than as a typed property.
     */
    get #drawings(): List {
      return partOf(this, craft.nodes.drawings) as List;
    }

    override commitData(): void {
      // Splitting an empty text gives one empty piece, which Number would turn into a drawing 0.
      // The filter drops it, so an unknown room and one with nothing learnt both end as an empty
      // list.
      const learnt = (craft.room()?.learnedDrawId ?? '').split(',').filter(Boolean).map(Number);
      // The order of the two sorts matters. toSorted is stable, so the second one keeps the result
      // of `compare` among drawings of equal quality: at the forge, 30 and 31 of one quality come
      // out as 31, 30.
      const drawings = learnt.toSorted(compare).toSorted(falling(qualityOf));
      const hasSome = drawings.length > 0;
      for (const node of [this.DrawingImg, this.GoodsImg, this.Line, this.Confirm]) node.visible = hasSome;
      this.GoToShop.visible = !hasSome;
      this.Tips.text = hasSome ? '' : text(craft.texts.noDrawing);
      this.#drawings.array = drawings.map(entryOf);
      this.#drawings.scrollTo(0);
      const [first] = this.#drawings.array as CityGoodsSelectData[];
      // With nothing learnt, GoodsList keeps its former entries, but it is hidden along with
      // GoodsImg.
      if (first) this.onSelectList(first);
    }

    /**
     * A recipe belongs to the drawing that its make_id names. The first one is chosen at once, so
     * Confirm has something to work with; if the drawing teaches nothing, no entry is marked and
     * Confirm does nothing.
     */
    protected onSelectList(drawing: CityGoodsSelectData): void {
      select(this.#drawings, drawing);
      const recipes = Object.values(DataManager.getJson(craft.recipes))
        .filter(({ make_id }) => make_id === drawing.goodsId)
        .map(({ id }) => entryOf(id));
      this.GoodsList.array = recipes;
      this.GoodsList.scrollTo(0);
      if (recipes[0]) this.onSelectGoodList(recipes[0]);
    }

    protected onSelectGoodList(recipe: CityGoodsSelectData): void {
      select(this.GoodsList, recipe);
    }

    protected onClickConfirm(): void {
      const recipes = this.GoodsList.array as CityGoodsSelectData[];
      const id = recipes.find(({ selected }) => selected)?.goodsId;
      const row = id && recipeOf(craft, id);
      if (!id || !row) return;
      const needed = masterAt(craft, row.need_mlevel);
      // An unknown master counts as level 0. After the message the popup stays open, so that
      // another recipe can be picked.
      if (needed && (craft.master()?.level ?? 0) < row.need_mlevel) {
        LabelAlert.Show(text(craft.texts.masterTooLow, StringHelper.unicodeDecode(needed.name)));
        return;
      }
      this.Data.handler(id);
      this.hide();
    }

    /**
     * Closes the workshop as well as the picker before leaving. The shop is pointed at the drawing
     * that the first recipe belongs to, or at id 0 when the table has no rows.
     */
    protected onClickGoToShop(): void {
      this.Data.caller.hide();
      this.hide();
      goTo('Shop', 0, { bid: ResourceType.DirectBid, id: firstRecipe(craft)?.make_id ?? 0 });
    }
  };

  function entryOf(goodsId: number): CityGoodsSelectData {
    return { craft, goodsId, selected: false };
  }
}

/** Marks one entry of a list alone. */
function select(list: Pick<List, 'array' | 'refresh'>, chosen: CityGoodsSelectData): void {
  // Compares objects, not ids: `chosen` must be an entry of this very array, since an equal copy
  // would clear every mark. The entries are changed in place, so without the refresh the rows
  // would go on showing the old choice.
  for (const entry of list.array as CityGoodsSelectData[]) entry.selected = entry === chosen;
  list.refresh();
}
