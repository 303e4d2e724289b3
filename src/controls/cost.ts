import { ResourceValue } from '#data/messages/common';
import type { Label } from '#engine/Label';
import { type ItemKey, itemOf, ownedOf } from '#helpers/items';
import { mergeRewards } from '#helpers/rewards';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { StringHelper } from '#helpers/StringHelper';
import { GlobalModel } from '#managers/GlobalModel';
import { showItem } from './items/itemCell';
import { colors, qualityColor, type Ground } from './kit';
import { UseItemAlert } from './sources/UseItemAlert';

const changes = ['UpdatePushResources', 'ForMationEvent'] as const;

/**
 * Tells what something takes, in the labels of a `costLine`, and follows what the player owns while it is on display. A tap
 * on the material's name opens its detail.
 */
export class CostLine {
  #name: Label;
  #count: Label;
  #on: Ground;
  #cost: ResourceValue | undefined;
  #countOwned: (key: ItemKey) => number = ownedOf;

  constructor(name: Label, count: Label, on: Ground = 'paper') {
    this.#name = name;
    this.#count = count;
    this.#on = on;
    name.addEventListener('click', this, this.showDetail);
    name.addEventListener('added', this, this.follow);
    name.addEventListener('removed', this, this.leave);
    if (name.stage) this.follow();
  }

  /**
   * Shows "kind,id,count" as "转生丹 3/5"; without a cost the line is hidden. Tells whether the player has enough.
   * `countOwned` is for costs that not everything of a kind can pay.
   */
  draw(text?: string, countOwned: (key: ItemKey) => number = ownedOf): boolean {
    const cost = ResourceHelper.itemStrToValueAtOnce(text);
    this.#cost = cost;
    this.#countOwned = countOwned;
    this.#name.visible = cost !== undefined;
    this.#count.visible = cost !== undefined;
    if (!cost) return true;

    const item = itemOf(cost);
    this.#name.text = item?.name ?? '';
    this.#name.color = qualityColor(item?.quality ?? 1, this.#on);
    return this.count();
  }

  protected count(): boolean {
    if (!this.#cost) return true;
    const { num } = this.#cost;
    const owned = this.#countOwned(this.#cost);
    const { formatNumber } = StringHelper;
    this.#count.text = `${formatNumber(owned)}/${formatNumber(num)}`;
    this.#count.color = colors[this.#on][owned >= num ? 'good' : 'bad'];
    return owned >= num;
  }

  protected follow(): void {
    for (const change of changes) GlobalModel.instance.addEventListener(change, this, this.count);
  }
  protected leave(): void {
    for (const change of changes) GlobalModel.instance.removeEventListener(change, this, this.count);
  }

  /** Whether the player can pay it now. If not, they are shown where to get what is missing. */
  check(): boolean {
    return !this.#cost || UseItemAlert.CheckShow(`${this.#cost.bid},${this.#cost.id}`, this.#cost.num);
  }

  protected showDetail(): void {
    if (this.#cost) showItem(new ResourceValue({ bid: this.#cost.bid, id: this.#cost.id }));
  }
}

/** What the first steps take together, as "精炼石190", each thing once. */
export function priceOfSteps(costOf: (step: number) => string | undefined, count: number): string[] {
  const costs = Array.from({ length: count }, (_, step) => costOf(step) ?? '').filter(Boolean);
  const all = mergeRewards(ResourceHelper.itemStrToValue(costs.join('|')) ?? []);
  return all.map((cost) => `${itemOf(cost)?.name ?? ''}${StringHelper.formatNumber(cost.num)}`);
}

/**
 * How many steps in a row the player can pay. `costOf` gives what each takes, counted from 0, as "kind,id,count|…", and
 * nothing past the last one.
 */
export function affordableSteps(costOf: (step: number) => string | undefined, most = 5): number {
  const spent = new Map<string, number>();
  for (let step = 0; step < most; step += 1) {
    const costs = ResourceHelper.itemStrToValue(costOf(step));
    if (!costs) return step;
    for (const { bid, id, num } of costs) {
      const sum = (spent.get(`${bid},${id}`) ?? 0) + num;
      if (sum > ownedOf({ bid, id })) return step;
      spent.set(`${bid},${id}`, sum);
    }
  }
  return most;
}
