import type { Button } from '#engine/Button';
import type { Image } from '#engine/Image';
import type { Label } from '#engine/Label';
import { ResourceType } from '#data/ResourceType';
import { box, hbox, image, view } from '#engine/layout';
import type { Node } from '#engine/Node';
import { type Made, type View, type ViewClass, viewOf } from '#engine/View';
import { iconOf, type ItemKey, itemOf } from '#helpers/items';
import { partOf } from '#helpers/parts';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { type ClaimCaptions, showClaimButton } from './claims';
import { fit } from './items/itemCell';
import { HItemListRender4 } from './items/strips';
import {
  buttonLooks,
  claimButton,
  colors,
  ground,
  heading,
  kit,
  numberText,
  softText,
  struckText,
} from './kit';

/** Something on sale. */
export interface Sale {
  name: string;
  /** "kind,id,count|…" */
  rewards: string;
  /** In yuan, or in what the player owns, as "kind,id,count". */
  price: number | string;
  /** The price before it was lowered; 0 for none. */
  before?: number;
  /** What is left of that price, in tenths; worked out from both prices when it is 0 or isn't said. */
  tenths?: number;
  /** How many can still be bought, and what stands before that number. */
  left?: readonly [caption: string, count: number];
  /** 1 on sale, 2 sold, 0 not for this player. The button says so instead of the price. */
  state?: number;
  closed?: string;
}

interface Nodes {
  title: Label;
  saved: Node;
  tenths: Label;
  caption: Label;
  count: Label;
  rewards: HItemListRender4;
  buy: Button;
  currency: Image;
  price: Label;
  before: Label;
}
type Names = Record<keyof Nodes, string>;

const defaults: Names = {
  title: 'Title',
  saved: 'Saved',
  tenths: 'Tenths',
  caption: 'CountCaption',
  count: 'Count',
  rewards: 'Rewards',
  buy: 'BtnBuy',
  currency: 'Currency',
  price: 'Price',
  before: 'Before',
};

const WIDTH = 584;
/** From the row's edges to its texts; the button stands on the right. */
const LEFT = 18;
const RIGHT = 158;
const ROOM = WIDTH - LEFT - RIGHT;
/** Three items. */
const STRIP = 420;

const saleRow = (names: Names) => [
  ground('row'),
  hbox(
    '',
    { left: LEFT, top: 14, height: 30, gap: 10, align: 'middle' },
    heading(names.title),
    box(
      names.saved,
      { width: 62, height: 28 },
      ground('chip_selected'),
      numberText(names.tenths, { centerX: 0, centerY: 0, fontSize: 18, color: colors.ink.title }),
    ),
  ),
  hbox(
    '',
    { right: RIGHT, top: 14, height: 30, gap: 4, align: 'middle' },
    softText(names.caption),
    numberText(names.count),
  ),
  view(names.rewards, HItemListRender4, { left: LEFT, top: 54 }),
  claimButton(
    names.buy,
    '',
    { width: 128, height: 56, right: 16 },
    hbox(
      '',
      { centerX: 0, centerY: 0, height: 30, gap: 6, align: 'middle' },
      image(names.currency, { width: 30, height: 30 }),
      heading(names.price, { color: buttonLooks.claim.labelColor }),
    ),
  ),
  struckText(names.before, { right: 16, top: 76, width: 128, align: 'center', fontSize: 18 }),
];

/**
 * A list's cell for something on sale: what it is and brings, its price on the button, what is saved, how many are left. It
 * fires "buy" with its record. The nodes can have other names.
 *
 *     const PackRender = saleCell('PackRender', { buy: 'Buy' }, ({ name, rewards, cost }: Pack) => ({ name, … }));
 */
export function saleCell<Row extends object>(
  name: string,
  names: Partial<Names>,
  describe: (row: Row) => Sale,
): ViewClass<View & { Data: Row }> {
  const all = { ...defaults, ...names };
  const Base = viewOf(box(name, { width: WIDTH, height: 108 }, ...saleRow(all)) as never);
  return class extends (Base as ViewClass<View & { Data: Row }>) {
    #nodes: Nodes;

    constructor(made: Made) {
      super(made);
      const nodes = Object.entries(all).map(([part, node]) => [part, partOf(this, node)]);
      this.#nodes = Object.fromEntries(nodes) as Nodes;
      this.#nodes.buy.addEventListener('click', this, () => this.dispatchEvent('buy', [this.Data]));
    }

    override commitData(): void {
      const sale = describe(this.Data);
      showPrice(this.#nodes, sale);
      showTexts(this.#nodes, sale);
    }
  };
}

/** The two coins that everybody knows have pictures of their own. */
const coins: Partial<Record<number, string>> = {
  [ResourceType.GoldID]: kit('icon_gold'),
  [ResourceType.SilverID]: kit('icon_silver'),
};
function coinOf(key: ItemKey): string {
  const item = itemOf(key);
  return coins[key.id] ?? (item ? iconOf(item) : '');
}

function showPrice(
  { buy, currency, price, before, saved, tenths }: Nodes,
  { price: cost, before: old = 0, tenths: part, state = 1, closed = text('puList_bkm') }: Sale,
): void {
  const isOpen = state === 1;
  const paidWith = typeof cost === 'string' ? ResourceHelper.itemStrToValueAtOnce(cost) : undefined;
  const count = paidWith?.num ?? Number(cost);
  const captions: ClaimCaptions = [closed, paidWith ? '' : `￥${cost}`, text('puList_ygm')];
  showClaimButton(buy, { state, captions });
  currency.skin = paidWith ? coinOf(paidWith) : '';
  currency.visible = price.visible = isOpen && paidWith !== undefined;
  price.text = StringHelper.formatNumber(count);

  const isSold = state === 2;
  const isLowered = !isSold && old > count;
  before.visible = isLowered;
  buy.centerY = isLowered ? -14 : 0;
  before.text = `${text('puList_yj')} ${StringHelper.formatNumber(old)}`;

  const left = part || (isLowered ? Math.max(1, Math.round((count / old) * 100)) / 10 : 0);
  saved.visible = !isSold && left > 0;
  tenths.text = `${left}折`;
}

function showTexts(
  { title, saved, caption, count, rewards }: Nodes,
  { name, left, rewards: brings }: Sale,
): void {
  const [before, number] = left ?? ['', 0];
  caption.text = before;
  count.text = left ? String(number) : '';
  count.color = colors.paper[number > 0 ? 'good' : 'bad'];
  title.text = name;
  const taken =
    (left ? caption.textWidth + count.textWidth + 16 : 0) + (saved.visible ? saved.width + 10 : 0);
  fit(title, ROOM - taken, [24, 18]);
  rewards.setData(undefined, brings, STRIP, 40);
}
