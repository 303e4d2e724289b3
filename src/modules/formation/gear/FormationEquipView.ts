/*
 * Shows a hero's attributes and its four pieces of equipment, and passes taps on to whatever
 * trains, chooses or strengthens them. `commitData` reads the worn pieces into `#worn`, and the
 * slots, the glow, the red dot and the taps all work from that list until the next redraw. Events
 * of the formation's model and of `GlobalModel` ask for that redraw. Actions that need a hero
 * first go through `#heroPid`, which tells the player when there is none.
 */
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { equipRowOf } from '#controls/gear/equipment';
import { GuidePopup } from '#controls/GuidePopup';
import { HeroCard } from '#controls/heroes/HeroCard';
import { pieceSlot, showPiece } from '#controls/heroes/lineUp/pieces';
import { ground, inkButton, kit, mainButton, paperText, plainButton, redDot } from '#controls/kit';
import { showPopup } from '#controls/popups';
import { FormationRedAlert } from '#controls/redDots/FormationRedAlert';
import type { EquipValue } from '#data/messages/equip';
import type { HeroInfo } from '#data/messages/hero';
import { animation, box, caption, dialog, each, group, image, view } from '#engine/layout';
import type { EffectTracks } from '#engine/KeyAnimation';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { itemOf } from '#helpers/items';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { formationModel, formationView } from '../develop/formation';
import { showHero } from '../develop/heroRows';
import { FormationConst } from '../FormationConst';
import type { FormationModel } from '../FormationModel';
import { equipment } from './kinds';
import { strengthenAll } from './strengthenAll';
import { wearBest } from './wearBest';

/**
 * Each entry holds the name of a label in the view, the key of the words before the value, and the
 * field of the hero to read. `as const` keeps the literal types, without which `this[label]` and
 * `hero[stat]` would not type-check.
 */
const stats = [
  ['Hp', 'common_hplabel', 'hp'],
  ['PAtk', 'common_patklabel', 'pattack'],
  ['MAtk', 'common_matklabel', 'mattack'],
  ['PDef', 'common_pdeflabel', 'pdef'],
  ['MDef', 'common_mdeflabel', 'mdef'],
  ['Speed', 'common_speedlabel', 'speed'],
] as const;
/** In hundredths of a percent. */
const rates = [
  ['Hit', 'common_hitlabel', 'hitRate'],
  ['Dodge', 'common_dodgelabel', 'dodgeRate'],
  ['Crit', 'common_critlabel', 'critRate'],
  ['ReCirt', 'common_recritlabel', 'resistcritRate'],
  ['Block', 'common_blocklabel', 'blockRate'],
  ['ReBlock', 'common_reblocklabel', 'resistblockRate'],
] as const;
/**
 * The order decides the place on the page, two to a line: Speed has index 5, so it stands in the
 * right column (left 270) of the third line (top 78).
 */
const lines = [...stats, ...rates].map(([label]) => label);

const slots = [1, 2, 3, 4] as const;
/**
 * Odd numbers stand on the left and even ones on the right, with 1 and 2 above 3 and 4: slot 3
 * lies at x 0, y 312. `slot` and `glow` share this, so a glow moves along with its slot.
 */
const placeOf = (number: number) => ({ x: number % 2 ? 0 : 284, y: number < 3 ? 222 : 312 });
const slot = <const Slot extends number>(number: Slot) =>
  pieceSlot(number, { width: 276, ...placeOf(number), tappable: true }, ...(['Level', 'Refine'] as const));

/** Bright gold can't be seen on paper. */
const amber = [[1, 0, 0, 0, 0, 0, 0.55, 0, 0, 0, 0, 0, 0.1, 0, 0, 0, 0, 0, 1, 0]] as const;
/** Around the picture of a piece that belongs to the same set as another one. */
const glow = <const Slot extends number>(number: Slot) => {
  // The glows come after the slots in the dialog and so lie over them; `tappable: false` keeps
  // them from catching taps meant for the slot.
  const { x, y } = placeOf(number);
  return image(`Glow${number}`, {
    skin: kit('select'),
    x: x + 2,
    y: y + 3,
    width: 82,
    height: 82,
    tappable: false,
    filters: amber,
  });
};
/**
 * Starts and ends at full opacity, so the repeated animation shows no jump.
 */
const breathing = {
  alpha: [
    [0, 1],
    [30, 0.3],
    [60, 1],
  ],
} satisfies EffectTracks;

/** After these the hero wears other equipment, or is worth more by it or by halos. */
const changes = {
  model: [
    FormationConst.HERO_EQUIP_SUCCESS_EVENT,
    FormationConst.HERO_EQUIP_ONE_LEVEL_EVENT,
    FormationConst.HERO_HALO_SUCCESS_EVENT,
    FormationConst.HERO_HALO_UNLOAD_SUCCESS_EVENT,
  ],
  game: [
    'equipStrengthSuccess',
    'equipRefineSuccess',
    'equipEnchantSuccess',
    'equipGemStoneSuccess',
    'getHaloUpLevelSuccesEvent',
  ],
} as const;

/** What a hero is worth and which equipment it wears, on a page of its own. */
export class FormationEquipView extends viewOf(
  dialog(
    'FormationEquipView',
    { width: 560, height: 466 },
    box(
      '',
      { left: 0, right: 0, top: 0, height: 218 },
      ground('row'),
      view('Card', HeroCard, { left: 16, top: 16, tappable: true }),
      each(lines, (name, index) =>
        paperText(name, {
          fontSize: 20,
          left: 120 + (index % 2) * 150,
          top: 12 + Math.floor(index / 2) * 33,
        }),
      ),
      inkButton('BtnRes', '克制', { right: 12, top: 16, width: 110, height: 50 }),
      inkButton('BtnReplace', caption('common_replacelabel'), { right: 12, top: 76, width: 110, height: 50 }),
      inkButton('BtnHalo', caption('formation_ch'), { right: 12, top: 136, width: 110, height: 50 }),
    ),
    group(slot(1), slot(2), slot(3), slot(4)),
    group(glow(1), glow(2), glow(3), glow(4)),
    animation('Shine', {
      tracks: { Glow1: breathing, Glow2: breathing, Glow3: breathing, Glow4: breathing },
    }),
    plainButton('BtnMaster', caption('formation_equipmasterlabel'), { left: 16, bottom: 4, width: 168 }),
    plainButton(
      'BtnOneEquip',
      caption('formation_onekeyequiplabel'),
      { centerX: 0, bottom: 4, width: 168 },
      redDot('Red'),
    ),
    mainButton('BtnOneLevel', caption('formation_yjqh'), { right: 16, bottom: 4, width: 168 }),
  ),
) {
  declare Data: HeroInfo | undefined;
  declare model: FormationModel;
  /**
   * Replaced by each `commitData`, and empty without a hero. Taps read it too, so it has to match
   * what is drawn.
   */
  #worn: EquipValue[] = [];

  override initUI(): void {
    // Runs on for all four glows, even hidden ones: the animation changes only `alpha`, while
    // `#drawSlot` changes only `visible`, so the two don't disturb each other.
    this.Shine.play(0, true);
  }

  override initEvent(): void {
    for (const number of slots)
      this[`Border${number}`].addEventListener('click', this, this.tapSlot, [number]);
    this.BtnOneEquip.addEventListener('click', this, this.onClickOneEquip);
    this.BtnOneLevel.addEventListener('click', this, this.strengthen);
    this.BtnMaster.addEventListener('click', this, this.askForMastery);
    this.BtnReplace.addEventListener('click', this, () => {
      if (this.#heroPid()) formationView()?.replaceHeros();
    });
    for (const event of changes.model) this.hear(formationModel(), event, this.invalidNow);
    for (const event of changes.game) this.hear(GlobalModel.instance, event, this.invalidNow);
    this.BtnHalo.addEventListener('click', this, () => {
      if (this.#heroPid()) formationView()?.showHaloPopup();
    });
    this.Card.addEventListener('click', this, () => {
      if (this.Data?.heroValue) showHero(this.Data.heroValue);
    });
    this.BtnRes.addEventListener('click', this, () => showPopup('RestraintPopup'));
  }

  override commitData(): void {
    const hero = this.Data?.heroValue;
    this.Card.Data = hero;
    for (const [label, caption, stat] of stats)
      this[label].text = text(caption) + StringHelper.formatNumber7(hero?.[stat] ?? 0);
    // A rate of 1250 is shown as "12.5%"; without a hero it is a plain "0".
    for (const [label, caption, rate] of rates)
      this[label].text = text(caption) + (hero ? `${hero[rate] / 100}%` : '0');
    this.BtnReplace.visible = hero !== undefined;
    // Has to come before the slots are drawn and the red dot is worked out, since both look up
    // pieces in `#worn`.
    this.#worn = hero ? equipment.wornBy(hero.pid) : [];
    for (const number of slots) this.#drawSlot(number);
    FormationRedAlert.instance.refreshHeroType(equipment.red);
    // Lights up only for an empty slot that `canFill` says can be filled; a better piece for an
    // occupied slot doesn't count here.
    this.Red.visible =
      hero !== undefined &&
      slots.some((number) => !this.#pieceIn(number) && equipment.canFill(number, this.#worn));
  }

  #drawSlot(number: (typeof slots)[number]): void {
    const piece = this.#pieceIn(number);
    const set = piece && equipRowOf(piece)?.suit;
    // The piece finds itself in `#worn`, so it takes a count above one to have a companion: with
    // sets 7, 7 and 9 the first two glow. The test of `set` comes first because pieces without a
    // set would otherwise match one another.
    this[`Glow${number}`].visible =
      Boolean(set) && this.#worn.filter((other) => equipRowOf(other)?.suit === set).length > 1;
    showPiece(this, number, piece && itemOf({ bid: equipment.bid, id: piece.equipId }));
    // Comes after `showPiece`, so that the hint for an empty slot is what remains in the label.
    if (!piece) this[`Name${number}`].text = text('formation_noequiplabel');
    this[`Level${number}`].text = piece ? text('equip_qhdj', piece.level) : '';
    this[`Refine${number}`].text = piece ? `+${piece.refineLevel}` : '';
  }

  #pieceIn(number: number): EquipValue | undefined {
    return this.#worn.find((piece) => equipment.slotOf(piece) === number);
  }

  /** Trains the piece in a slot, or chooses one for it. */
  protected tapSlot(number: number): void {
    // Without a hero `#worn` is empty, so a tap ends with the message from `#heroPid` and opens
    // nothing.
    const pid = this.#heroPid();
    const piece = this.#pieceIn(number);
    if (piece) equipment.train(piece);
    else if (pid) equipment.choose(number, this.#worn, { pid, model: this.model });
  }

  protected strengthen(): void {
    const pid = this.#heroPid();
    if (pid) strengthenAll(this.model, pid);
  }

  protected onClickOneEquip(): void {
    if ([10602, 13603].includes(DataManager.userValue.step_point)) GuidePopup.instance.onDelayGuide();
    const pid = this.#heroPid();
    if (pid) wearBest(this.model, pid);
  }

  protected askForMastery(): void {
    const pid = this.#heroPid();
    if (!pid) return;
    // Listening starts before the request is sent, so the answer can't be missed, and `once` ends
    // it after the first answer.
    GlobalModel.instance.once('getEquipMasterSuccess', this, this.showMastery);
    GlobalModel.instance.doEquipMaster(pid);
  }
  /** What all four pieces have reached. */
  protected showMastery(): void {
    // Both levels fall back to 0 when there is no record of mastery.
    const { upLevel = 0, refineLevel = 0 } = GlobalModel.instance.equipMasters ?? {};
    // The answer may arrive after the page has left the stage; then no popup opens over whatever
    // the player is doing.
    if (this.stage) ExplainPopup.Show(text('gear_mastery', upLevel, refineLevel));
  }

  /**
   * Shows a message when there is no hero, so call it only in response to a tap, never while
   * drawing. The callers just stop on an empty result and add no message of their own.
   */
  #heroPid(): number | undefined {
    const pid = this.Data?.heroValue?.pid;
    if (!pid) speaker.toast(text('formation_pleaseupherolabel'));
    return pid;
  }
}
