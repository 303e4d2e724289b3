import { ease } from '#engine/Ease';
import { box, list } from '#engine/layout';
import type { List } from '#engine/List';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';
import type { TransactionNameData } from '#data/popupRecords';
import { ground } from '#controls/kit';
import { onPick } from '#controls/lists';
import { TransactionItemRender } from './TransactionItemRender';

const ROW = 50;
const WIDTH = 224;
/** More rows than these are reached by scrolling, as half a row tells. */
const MOST = 5.5;

/** The box of choices, above all else in its view; a `DropDown` opens it. */
export const dropDown = <const Name extends string>(name: Name) =>
  box(
    'Item',
    { width: WIDTH, visible: false, tappable: true, clips: true, zOrder: 10 },
    ground('input'),
    list(name, { left: 10, right: 10, top: 10, bottom: 10, itemRender: TransactionItemRender }),
  );

type Pick = (choice: TransactionNameData, index: number) => void;

/** Choices that open below what was tapped. */
export class DropDown {
  readonly #box: Node;
  readonly #list: List<TransactionItemRender>;
  #pick: Pick | undefined;
  #opener: Node | undefined;

  constructor(node: Node, choices: List<TransactionItemRender>) {
    this.#box = node;
    this.#list = choices;
    onPick(choices, this, this.picked);
  }

  /** What it was opened from; none while it is closed. */
  get opener(): Node | undefined {
    return this.#opener;
  }

  open(opener: Node, choices: readonly TransactionNameData[], pick: Pick): void {
    this.close();
    if (choices.length === 0) return;
    this.#opener = opener;
    this.#pick = pick;
    const room = this.#box.parent!;
    const corner = opener.localToGlobal(0, opener.height + 4);
    const { x, y } = room.globalToLocal(corner.x, corner.y);
    const height = ROW * Math.min(choices.length, MOST) + 20;
    Object.assign(this.#box, { x: Math.min(x, room.width - WIDTH - 20), y, height, visible: true });
    this.#list.scrollTo(0);
    this.#list.array = choices;
    Tween.from(this.#box, { height: 20 }, 200, ease.strongOut);
  }

  close(): void {
    Tween.clear(this.#box);
    this.#opener = undefined;
    this.#box.visible = false;
  }

  protected picked(choice: TransactionNameData, index: number): void {
    const pick = this.#pick;
    this.close();
    pick?.(choice, index);
  }
}
