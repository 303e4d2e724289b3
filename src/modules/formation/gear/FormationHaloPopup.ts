/*
 * Lets the player look through a hero's places for halos, and wear, exchange, take off or raise
 * what is in them. `Data` holds the hero and the chosen place; nearly everything else is looked up
 * afresh in `DataManager.HaloTeams`, so no copy can grow stale. Actions only send requests, and
 * the page is redrawn when the events of success come in. `#spare` and `#material` serve both the
 * display and the actions, so what is shown is also what is used.
 */
import { flash } from '#controls/gear/celebrate';
import { nameOf } from '#controls/heroes/HeroCell';
import { fit } from '#controls/items/itemCell';
import {
  dialogPaper,
  ground,
  heading,
  inkNumberText,
  inkText,
  kit,
  mainButton,
  outline,
  paperText,
  plainButton,
  qualityColor,
  qualitySkin,
  redDot,
  softText,
} from '#controls/kit';
import { onPick } from '#controls/lists';
import { popup } from '#controls/Popup';
import { useUp } from '#controls/precious';
import { TapGuard } from '#controls/TapGuard';
import { haloExp } from '#data/halos';
import type { GenuineValue } from '#data/messages/halo';
import { ResourceType } from '#data/ResourceType';
import { isUnusedPiece } from '#data/untrained';
import { box, caption, dialog, image, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { attributesText } from '#helpers/attributes';
import { HaloHelper } from '#helpers/HaloHelper';
import { iconOf, itemOf } from '#helpers/items';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { formationModel } from '../develop/formation';
import { FormationConst } from '../FormationConst';

/**
 * Tells `doHeroHalo` which of the two is asked for; either way the halo and the place go with it.
 */
const PUT_ON = 1;
const TAKE_OFF = 2;

/**
 * Serves both lists: among the slots `halo` is missing for an empty place, while each spare cell
 * has one and is never marked as chosen.
 */
interface Place {
  halo?: GenuineValue | undefined;
  isChosen: boolean;
}

/** A halo, or a place where one could be worn. */
class HaloCell extends viewOf(
  dialog(
    'HaloCell',
    { width: 88, height: 88 },
    image('Border', { left: 0, right: 0, top: 0, bottom: 0 }),
    image('Icon', { left: 12, right: 12, top: 6, bottom: 18 }),
    inkNumberText('Level', { left: 8, top: 5, fontSize: 18, ...outline(3) }),
    inkText('Name', { centerX: 0, bottom: 4, fontSize: 18, ...outline(3) }),
    image('Select', { skin: kit('select_bg'), left: 0, right: 0, top: 0, bottom: 0, visible: false }),
  ),
) {
  declare Data: Place;

  override commitData(): void {
    const { halo, isChosen } = this.Data;
    const item = halo && itemOf({ bid: ResourceType.GenuineEnergyBid, id: halo.genuineId });
    // An empty place gets the plain slot frame, with no icon, level or name.
    this.Border.skin = item ? qualitySkin('item_bg', item.quality) : kit('slot');
    this.Icon.skin = item ? iconOf(item) : '';
    this.Level.text = halo ? String(halo.level) : '';
    this.Name.text = item?.name ?? '';
    this.Name.color = qualityColor(item?.quality ?? 1, 'ink');
    fit(this.Name, 84, [18, 14]);
    this.Select.visible = isChosen;
  }
}

/**
 * Common to both lists: a single row that runs sideways.
 */
const strip = { itemRender: HaloCell, vertical: false, repeatY: 1, gapX: 10, height: 96 };

/** The halos of a hero: each can be exchanged, taken off, and raised with others that nobody wears. */
export class FormationHaloPopup extends popup(
  viewOf(
    dialog(
      'FormationHaloPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: caption('formation_ch'), width: 560, height: 636 },
        softText('Hero', { centerX: 0, top: 68 }),
        list('Slots', { ...strip, left: 40, right: 40, top: 100 }),
        box(
          '',
          { left: 30, right: 30, top: 200, height: 112 },
          ground('row'),
          heading('Name', { left: 20, top: 12 }),
          softText('Level', { right: 20, top: 14 }),
          paperText('Attribute', { left: 20, right: 20, top: 48, fontSize: 20, wrap: true }),
          softText('Exp', { left: 20, top: 78 }),
        ),
        plainButton('Unload', caption('halo_unload'), { left: 40, top: 326, width: 150 }),
        plainButton(
          'Upgrade',
          caption('halo_upgrade'),
          { centerX: 0, top: 326, width: 150 },
          redDot('RedUpgrade'),
        ),
        mainButton('Replace', '', { right: 40, top: 326, width: 150 }, redDot('RedReplace')),
        softText('Used', { left: 40, right: 40, top: 398, wrap: true }),
        softText('Free', { left: 40, top: 462 }),
        list('Spare', { ...strip, left: 40, right: 40, top: 496 }),
      ),
    ),
  ),
  { outlasts: true },
) {
  static Show = (pos: number, heroPid: number) => FormationHaloPopup.open({ pos, heroPid });
  /**
   * `pos` counts from 1, as the halos' own `pos` does, while list indexes count from 0; hence the
   * `index + 1` wherever the two meet.
   */
  declare Data: { pos: number; heroPid: number };
  /**
   * Shared by wearing, taking off and raising, which ask it only once they have a halo to act on.
   */
  #guard = new TapGuard();

  override initEvent(): void {
    onPick(this.Slots, this, (_place, index) => this.look(index + 1));
    // The `!` holds because `commitData` fills `Spare` only with cells that have a halo.
    onPick(this.Spare, this, ({ halo }: Place) => this.add(halo!));
    this.Replace.addEventListener('click', this, this.wearBest);
    this.Unload.addEventListener('click', this, this.takeOff);
    this.Upgrade.addEventListener('click', this, this.raise);
    const model = formationModel();
    this.hear(model, FormationConst.HERO_HALO_SUCCESS_EVENT, this.onChange);
    this.hear(model, FormationConst.HERO_HALO_UNLOAD_SUCCESS_EVENT, this.onChange);
    this.hear(GlobalModel.instance, 'getHaloUpLevelSuccesEvent', this.onChange);
    this.hear(GlobalModel.instance, 'getHaloReliveSuccesEvent', this.onChange);
    this.hear(GlobalModel.instance, 'EnterGameRequestCompleteEvent', this.invalidNow);
  }

  override commitData(): void {
    const { pos, heroPid } = this.Data;
    const hero = DataManager.getHeroByPid(heroPid)?.heroValue;
    this.Hero.text = hero ? nameOf(hero) : '';
    const halo = this.#halo;
    const row = halo && rowOf(halo);
    this.Slots.array = Array.from({ length: HaloHelper.GetCanUpHaloNum() }, (_, index) => ({
      halo: this.#wornAt(index + 1),
      isChosen: index + 1 === pos,
    }));
    this.Name.text = row?.name ?? text('halo_nobody');
    this.Name.color = qualityColor(row?.quality ?? 1, 'paper');
    // `row!` relies on a worn halo having its row in the table.
    this.Level.text = halo ? text('halo_level', halo.level, row!.level_limit) : '';
    this.Exp.text = halo ? text('halo_exp', halo.exp, haloExp.needed(halo.level)) : '';
    this.Attribute.text = attributesText(halo?.attribute ?? '', { separator: '　' });
    this.Unload.visible = this.Upgrade.visible = halo !== undefined;
    this.Replace.label = text(halo ? 'common_replacelabel' : 'formation_equipinlabel');
    const spare = this.#spare();
    const best = this.#best();
    // An empty place lights up as soon as anything fits it; an occupied one needs something
    // strictly better, so an equal halo doesn't light it.
    this.RedReplace.visible = best !== undefined && (!halo || isBetter(best, halo));
    // The same choice that `raise` makes, so the player reads beforehand what will be used up.
    const used = this.#material().map((other) => rowOf(other)!.name);
    this.RedUpgrade.visible = used.length > 0;
    this.Used.text = used.length ? text('halo_used', counted(used)) : '';
    this.Spare.array = spare.map((other) => ({ halo: other, isChosen: false }));
    this.Free.text = text(spare.length ? 'halo_spare' : 'halo_nospare');
  }

  protected onChange(): void {
    // Draws at once, so that the flash plays over the new name and attributes.
    this.commitData();
    flash([this.Name, this.Attribute]);
  }

  protected look(pos: number): void {
    // Assigns a new object rather than changing `pos` in place, so that the view is given new
    // data; the hero stays the same.
    this.Data = { ...this.Data, pos };
  }

  /** Something weaker has to be chosen by hand. */
  protected wearBest(): void {
    const best = this.#best();
    // An equal halo is turned down as well. With nothing to spare, `best` is undefined and goes on
    // to `wear`, which has the message for that.
    if (best && this.#halo && !isBetter(best, this.#halo)) speaker.toast(text('halo_best'));
    else this.wear(best);
  }
  /** Nothing is exchanged while a place is free, unless it is of the same sort. */
  protected add(halo: GenuineValue): void {
    const worn = this.#halo;
    const isSameSort = worn && rowOf(worn)?.equip_type === rowOf(halo)?.equip_type;
    const places = Array.from({ length: HaloHelper.GetCanUpHaloNum() }, (_, index) => index + 1);
    const free = places.find((place) => !this.#wornAt(place));
    // With place 1 occupied and place 2 free, a halo of another sort goes to place 2. The switch
    // has to come before `wear`, which reads the place from `Data`. If every place is taken, the
    // halo in the chosen one is exchanged.
    if (worn && !isSameSort && free) this.look(free);
    this.wear(halo);
  }
  protected wear(halo: GenuineValue | undefined): void {
    const { heroPid, pos } = this.Data;
    if (!halo) speaker.toast(text('halo_nospare'));
    else if (this.#guard.pass()) formationModel().doHeroHalo(heroPid, PUT_ON, halo.pid, pos);
  }
  protected takeOff(): void {
    const { heroPid, pos } = this.Data;
    if (this.#halo && this.#guard.pass()) formationModel().doHeroHalo(heroPid, TAKE_OFF, this.#halo.pid, pos);
  }

  protected raise(): void {
    const halo = this.#halo;
    if (!halo || !this.#guard.pass()) return;
    // The request sends this very list, so the pieces handed to `useUp` are the ones that get
    // used.
    const used = this.#material();
    // Tested before the empty list, because `#material` is also empty at the limit and the player
    // would get the wrong message.
    if (halo.level >= rowOf(halo)!.level_limit) speaker.toast(text('halo_top'));
    else if (!used.length) speaker.toast(text('halo_nospare'));
    else
      useUp(
        used.map((other) => rowOf(other)!),
        () =>
          GlobalModel.instance.doHaloLevelup(
            halo.pid,
            used.map(({ pid }) => pid),
          ),
        rowOf(halo)!.quality,
      );
  }

  /** The next level uses up the plainest halos that nobody wears or has trained, as many as it takes. */
  #material(): GenuineValue[] {
    const halo = this.#halo;
    if (!halo || halo.level >= rowOf(halo)!.level_limit) return [];
    // The experience still lacking for the next level, less what the halo has already gathered.
    let missing = haloExp.needed(halo.level) - halo.exp;
    // `free` puts the best first, so the list is reversed to begin with the plainest. The halo
    // being raised is worn and therefore not among them.
    return free()
      .filter((other) => isUnusedPiece(other) && other.exp === 0)
      .toReversed()
      .filter((other) => {
        // Looked at before the subtraction, so the piece that crosses the mark is still taken.
        // With 100 missing and pieces that bring 60 each, the first finds 100, the second 40, and
        // the third finds -20 and is left alone. If the pieces run out earlier, all of them are
        // used.
        const isNeeded = missing > 0;
        missing -= haloExp.brought(rowOf(other)!.quality, other.level);
        return isNeeded;
      });
  }

  get #halo(): GenuineValue | undefined {
    return this.#wornAt(this.Data.pos);
  }
  #wornAt(place: number): GenuineValue | undefined {
    const { heroPid } = this.Data;
    return DataManager.HaloTeams.find((halo) => halo.heroPid === heroPid && halo.pos === place);
  }

  /** What could be worn here: a hero has one halo of each sort. */
  #spare(): GenuineValue[] {
    const { heroPid, pos } = this.Data;
    // The chosen place is left out, so a halo of the same sort as the one worn there can still
    // replace it, while the sorts in the other places are barred.
    const others = DataManager.HaloTeams.filter((halo) => halo.heroPid === heroPid && halo.pos !== pos);
    const sorts = others.map((halo) => rowOf(halo)?.equip_type);
    return free().filter((halo) => !sorts.includes(rowOf(halo)!.equip_type));
  }
  /**
   * The first is the best, since filtering keeps the order of `free`.
   */
  #best = (): GenuineValue | undefined => this.#spare()[0];
}

/**
 * Gives undefined for an id that isn't in the table. `free` drops such halos, which is why its
 * results can be used with `rowOf(...)!`.
 */
const rowOf = ({ genuineId }: GenuineValue) => DataManager.getJsonItem('JsonZhenQi', genuineId);

/**
 * Quality 4 at level 20 is worth 4020 and beats quality 3 at level 99 with 3099; this ranking
 * holds as long as levels stay below 1000.
 */
const isBetter = (a: GenuineValue, b: GenuineValue): boolean => worth(a) > worth(b);
/** Quality comes first, then the level. */
const worth = (halo: GenuineValue): number => (rowOf(halo)?.quality ?? 0) * 1000 + halo.level;

/** Halos that nobody wears, the best first. */
const free = (): GenuineValue[] =>
  DataManager.HaloTeams.filter((halo) => halo.heroPid === 0 && rowOf(halo)?.upgrade_able).toSorted(
    (a, b) => worth(b) - worth(a),
  );

/** "青木光环x2、烈焰光环" */
const counted = (names: readonly string[]): string =>
  [...new Set(names)]
    .map((name) => [name, names.filter((other) => other === name).length] as const)
    .map(([name, count]) => (count > 1 ? `${name}x${count}` : name))
    .join('、');
