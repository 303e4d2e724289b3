import { colors, kit, qualityColor, qualitySkin } from '#controls/kit';
import { pulse } from '#controls/pulse';
import { FormationRedAlert } from '#controls/redDots/FormationRedAlert';
import type { Image } from '#engine/Image';
import type { Label } from '#engine/Label';
import { speaker } from '#framework/speaker';
import { iconOf, itemOf } from '#helpers/items';
import { isFeatureOpen, refusalOf } from '#helpers/openConditions';
import { numbered } from '#helpers/parts';
import { inTwoLines, text } from '#helpers/text';
import type { FormationView } from '../FormationView';
import { swell } from '../swell';
import type { GearKind, Piece } from './kinds';

interface Slot {
  box: Image;
  icon: Image;
  level: Label;
  name: Label;
  hint: Image;
  arrow: Image;
}

/** The slots of one kind of gear: what the chosen hero wears there, and where something can be done. */
export class GearGroup<P extends Piece> {
  #view: FormationView;
  #kind: GearKind<P>;
  #slots: Slot[];
  /** Whose gear was drawn last, and in which state. */
  #shown = { hero: 0, pieces: [] as string[] };

  constructor(view: FormationView, kind: GearKind<P>) {
    this.#view = view;
    this.#kind = kind;
    this.#slots = slotsOf(view, kind);
    this.#slots.forEach(({ box }, index) => box.addEventListener('click', this, this.tap, [index + 1]));
  }

  /** Whether something can be done in one of the slots. */
  get isWaiting(): boolean {
    return this.#slots.some(({ hint, arrow }) => hint.visible || arrow.visible);
  }

  /** Whether something could be put into an empty slot. */
  get hasRoom(): boolean {
    return this.#slots.some(({ hint }) => hint.visible);
  }

  /** What the chosen hero wears. */
  get worn(): P[] {
    const pid = this.#view.hero?.heroValue?.pid;
    return pid && this.#isOpen ? this.#kind.wornBy(pid) : [];
  }
  pieceIn(slot: number): P | undefined {
    return this.worn.find((piece) => this.#kind.slotOf(piece) === slot);
  }

  /** Shows the first worn piece that can be raised, as a tap on it does. */
  raiseNext(): void {
    const next = this.#slots.findIndex(({ arrow }) => arrow.visible);
    if (next >= 0) this.tap(next + 1);
  }

  draw(): void {
    FormationRedAlert.instance.refreshHeroType(this.#kind.red);
    this.#drawNotice();
    const { worn } = this;
    this.#slots.forEach((slot, index) => this.#drawSlot(slot, index + 1, worn));
    this.#showChanges();
  }

  protected tap(slot: number): void {
    const hero = this.#view.hero?.heroValue;
    if (!hero) return speaker.toast(text('formation_pleaseupherolabel'));
    const piece = this.pieceIn(slot);
    if (piece) this.#kind.train(piece);
    else this.#kind.choose(slot, this.worn, { pid: hero.pid, model: this.#view.model });
  }

  get #isOpen(): boolean {
    const { opens } = this.#kind;
    return opens === undefined || isFeatureOpen(opens.condition);
  }

  /** Tells what opens the slots, as long as they are closed. */
  #drawNotice(): void {
    const { opens } = this.#kind;
    if (!opens) return;
    this.#view[opens.notice].text = refusalOf(opens.condition);
  }

  #drawSlot({ box, icon, level, name, hint, arrow }: Slot, slot: number, worn: readonly P[]): void {
    const { bid, idOf, symbol, empty, canFill, canBetter } = this.#kind;
    box.visible = name.visible = this.#isOpen;
    const piece = this.pieceIn(slot);
    const item = piece && itemOf({ bid, id: idOf(piece) });
    box.skin = item ? qualitySkin('item_bg', item.quality) : kit('slot');
    icon.skin = item ? iconOf(item) : `images/Icon/${symbol(slot)}.png`;
    icon.alpha = item ? 1 : 0.35;
    level.text = piece?.level ? String(piece.level) : '';
    writeName(name, item?.name ?? empty(slot));
    name.color = item ? qualityColor(item.quality, 'paper') : colors.paper.soft;
    hint.visible = !piece && this.#view.hero !== undefined && this.#isOpen && canFill(slot, worn);
    arrow.visible = piece !== undefined && canBetter(piece, slot);
    pulse(hint, hint.visible);
  }

  /** What the same hero has newly put on, or wears in a better state, draws a glance. */
  #showChanges(): void {
    const hero = this.#view.hero?.heroValue?.pid ?? 0;
    const pieces = this.#slots.map((_, index) => {
      const piece = this.pieceIn(index + 1);
      return piece ? `${piece.pid}+${piece.level}` : '';
    });
    if (hero === this.#shown.hero)
      pieces.forEach((state, index) => {
        if (state && state !== this.#shown.pieces[index]) swell(this.#slots[index]!.box);
      });
    this.#shown = { hero, pieces };
  }
}

function slotsOf(view: FormationView, { nodes, slots }: Pick<GearKind, 'nodes' | 'slots'>): Slot[] {
  const all = (name: string) => numbered(view, name, 1, slots);
  const [boxes, icons, levels] = ['', 'Icon', 'Level'].map((part) => all(nodes.slot + part));
  const [names, hints, arrows] = [all(nodes.name), all(nodes.hint), all(nodes.arrow)];
  return boxes!.map((box, index) => ({
    box: box as Image,
    icon: icons![index] as Image,
    level: levels![index] as Label,
    name: names[index] as Label,
    hint: hints[index] as Image,
    arrow: arrows[index] as Image,
  }));
}

/** Names that are too long stand in two lines of equal length. */
function writeName(label: Label, name: string): void {
  const isLong = name.length * label.fontSize > label.width;
  label.text = isLong ? inTwoLines(name).join('\n') : name;
}
