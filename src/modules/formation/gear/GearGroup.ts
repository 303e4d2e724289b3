import { kit, colors, qualityColor, qualitySkin } from '#controls/kit';
import { pulse } from '#controls/pulse';
import { FormationRedAlert } from '#controls/redDots/FormationRedAlert';
import type { Image } from '#engine/Image';
import type { Label } from '#engine/Label';
import { speaker } from '#framework/speaker';
import { iconOf, itemOf } from '#helpers/items';
import { isFeatureOpen } from '#helpers/openConditions';
import { numbered } from '#helpers/parts';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { FormationView } from '../FormationView';
import type { GearKind } from './kinds';

interface Slot {
  box: Image;
  icon: Image;
  name: Label;
  hint: Image;
  arrow: Image;
}

/** The slots of one kind of gear: what the chosen hero wears there, and where something can be done. */
export class GearGroup<Piece extends { pid: number }> {
  #view: FormationView;
  #kind: GearKind<Piece>;
  #slots: Slot[];

  constructor(view: FormationView, kind: GearKind<Piece>) {
    this.#view = view;
    this.#kind = kind;
    const { nodes, slots } = kind;
    const [boxes, names, hints, arrows] = [nodes.slot, nodes.name, nodes.hint, nodes.arrow].map((name) =>
      numbered(view, name, 1, slots),
    ) as [Image[], Label[], Image[], Image[]];
    this.#slots = boxes.map((box, index) => ({
      box,
      icon: box.children[0] as Image,
      name: names[index]!,
      hint: hints[index]!,
      arrow: arrows[index]!,
    }));
    this.#slots.forEach(({ box }, index) => box.addEventListener('click', this, this.tap, [index + 1]));
  }

  /** Whether something can be done in one of the slots. */
  get isWaiting(): boolean {
    return this.#slots.some(({ hint, arrow }) => hint.visible || arrow.visible);
  }

  /** What the chosen hero wears in a slot. */
  pieceIn(slot: number): Piece | undefined {
    return this.worn.find((piece) => this.#kind.slotOf(piece) === slot);
  }
  get worn(): Piece[] {
    const pid = this.#view.hero?.heroValue?.pid;
    return pid && this.#isOpen() ? this.#kind.wornBy(pid) : [];
  }

  draw(): void {
    const { opens, red } = this.#kind;
    FormationRedAlert.instance.refreshHeroType(red);
    const isOpen = this.#isOpen();
    if (opens) {
      const refusal = DataManager.getJsonItem('JsonOpenConditions', opens.condition)?.point_out ?? '';
      this.#view[opens.notice].text = isOpen ? '' : StringHelper.unicodeDecode(refusal);
    }
    const { worn } = this;
    this.#slots.forEach((slot, index) => {
      slot.box.visible = slot.name.visible = isOpen;
      this.#drawSlot(slot, index + 1, worn);
    });
  }

  protected tap(slot: number): void {
    const hero = this.#view.hero?.heroValue;
    if (!hero) return speaker.toast(text('formation_pleaseupherolabel'));
    const piece = this.pieceIn(slot);
    if (piece) this.#kind.train(piece);
    else this.#kind.choose(slot, this.worn, { pid: hero.pid, model: this.#view.model });
  }

  #isOpen(): boolean {
    const { opens } = this.#kind;
    return opens === undefined || isFeatureOpen(opens.condition);
  }

  #drawSlot({ box, icon, name, hint, arrow }: Slot, slot: number, worn: readonly Piece[]): void {
    const { bid, idOf, symbol, empty, canFill, canBetter } = this.#kind;
    const piece = this.pieceIn(slot);
    const item = piece && itemOf({ bid, id: idOf(piece) });
    box.skin = item ? qualitySkin('item_bg', item.quality) : kit('slot');
    icon.skin = item ? iconOf(item) : `images/Icon/${symbol(slot)}.png`;
    icon.alpha = item ? 1 : 0.35;
    writeName(name, item?.name ?? empty(slot));
    name.color = item ? qualityColor(item.quality, 'paper') : colors.paper.soft;
    const isOpen = this.#isOpen() && this.#view.hero !== undefined;
    hint.visible = isOpen && !piece && canFill(slot, worn);
    arrow.visible = piece !== undefined && canBetter(piece, slot);
    pulse(hint, hint.visible);
  }
}

/** Names that are too long stand in two lines of equal length. */
function writeName(label: Label, name: string): void {
  const half = Math.ceil(name.length / 2);
  const isLong = name.length * label.fontSize > label.width;
  label.text = isLong ? `${name.slice(0, half)}\n${name.slice(half)}` : name;
}
