/*
 * Lets the player choose one hero or piece of gear and have its training taken out for gold. The
 * tab number in Data picks an entry of a table that supplies the popup to choose from and the
 * texts. The choice sits in one field, and setting it redraws the slot, the plus sign and the
 * price together. Submitting checks the choice, then the gold, then whether a hero still wears
 * gear, and hands pid and type to the model. When the result comes in, the slot is emptied and a
 * popup lists what came back.
 */
import { CustomAlert } from '#controls/CustomAlert';
import { EquipSelectPopup } from '#controls/gear/EquipSelectPopup';
import { GearKind, gearKinds, type GearPiece } from '#controls/gear/kinds';
import { WeaponSelectPopup } from '#controls/gear/WeaponSelectPopup';
import { HeroFilter } from '#controls/heroes/filters';
import { HeroSelectPopup } from '#controls/heroes/HeroSelectPopup';
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import { chips, colors, ground, kit, numberText, paperText, plainButton, softText } from '#controls/kit';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import { hasGold } from '#controls/sources/UseItemAlert';
import type { TextKey } from '#data/content';
import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { caption, dialog, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { itemOf } from '#helpers/items';
import { text } from '#helpers/text';
import { pidsIn } from '#managers/data/teams';
import { DataManager } from '#managers/DataManager';
import type { SynthesisModel } from './SynthesisModel';

/**
 * The other tabs hold gear. A hero can wear things, so submit has an extra question for this tab
 * alone.
 */
const HEROES = 0;

/**
 * The pid is what the model is sent; the value holds just kind and id, enough to draw the slot and
 * to find the quality that sets the price.
 */
interface Chosen {
  pid: number;
  value: ResourceValue;
}

/** What training can be taken out of, in the order of the tabs; the server counts them from 1. */
interface Kind {
  /** Lets the player choose one that was trained and that nobody uses. */
  pick: (done: (pid: number, bid: number, id: number) => void) => void;
  /** Why nothing happens without one, and what stands above what comes back. */
  missing: TextKey;
  title: TextKey;
}

const { FILTER_UP_HERO, FILTER_SAME_TEAM_HERO, FILTER_NO_TRAIN_HERO, SELECT_HERO_ISHASSIST } = HeroFilter;

/**
 * Builds the pick of those kinds that share WeaponSelectPopup. The entry in gearKinds gives the
 * bid and the way to read a piece's id, so the caller gets the same three values as for heroes and
 * equipment. It runs while the table below is built, so gearKinds must hold the kind by then.
 */
const worn = (kind: number, filters: readonly number[], title: TextKey): Kind['pick'] => {
  const { bid, idOf } = gearKinds[kind]!;
  return (done) => {
    const take = (piece: GearPiece): void => done(piece.pid, bid, idOf(piece));
    WeaponSelectPopup.Show(undefined, take, filters, [], text(title), kind);
  };
};

/**
 * Indexed by tab number: an entry added or moved here needs the same change in the list of
 * captions below.
 */
const kinds: readonly Kind[] = [
  {
    // A callback without a hero does nothing, so an earlier choice stays in the slot.
    pick: (done) =>
      HeroSelectPopup.Show(
        undefined,
        (hero) => hero?.heroValue && done(hero.heroValue.pid, ResourceType.HeroBid, hero.heroValue.id),
        [FILTER_UP_HERO, FILTER_SAME_TEAM_HERO, FILTER_NO_TRAIN_HERO, SELECT_HERO_ISHASSIST],
        '',
        text('common_selectlabel'),
      ),
    missing: 'synthesis_xzjl',
    title: 'synthesis_cscg',
  },
  {
    pick: (done) =>
      EquipSelectPopup.Show(
        undefined,
        (piece) => piece && done(piece.pid, ResourceType.EquipBid, piece.equipId),
        [EquipSelectPopup.FILTER_UP_EQUIP, EquipSelectPopup.FILTER_NO_TRAIN_EQUIP],
        0,
        '',
        text('common_selectlabel'),
      ),
    missing: 'synthesis_xzxdw',
    title: 'synthesis_czcg',
  },
  {
    pick: worn(
      GearKind.treasure,
      [WeaponSelectPopup.FILTER_UP_WEAPON, WeaponSelectPopup.FILTER_UP_WEAPONLEVEL],
      'synthesis_newbtn2',
    ),
    missing: 'synthesis_newqxzbw',
    title: 'synthesis_newfbcz',
  },
  {
    pick: worn(
      GearKind.stone,
      [WeaponSelectPopup.FILTER_UP_DHARM, WeaponSelectPopup.FILTER_UP_DHARMLEVEL],
      'synthesis_newbtn3',
    ),
    missing: 'synthesis_newqxzfs',
    title: 'synthesis_newfcscz',
  },
  {
    pick: worn(
      GearKind.artifact,
      [WeaponSelectPopup.FILTER_UP_FETISH, WeaponSelectPopup.FILTER_UP_FETISHLEVEL],
      'synthesis_newbtn4',
    ),
    missing: 'synthesis_newqxzsw',
    title: 'synthesis_newswcz',
  },
  {
    pick: worn(
      GearKind.mount,
      [WeaponSelectPopup.FILTER_UP_PETGOD, WeaponSelectPopup.FILTER_UP_PETGODLEVEL],
      'synthesis_newbtn5',
    ),
    missing: 'synthesis_newqxzzq',
    title: 'synthesis_newswzq',
  },
];

/** Takes all training out of one hero or piece of gear; what was spent on it comes back. */
export class SynthesisRecastView extends viewOf(
  dialog(
    'SynthesisRecastView',
    { width: 584, height: 170 },
    ground('row'),
    chips(
      'synthesisTab',
      ([0, 1, 2, 3, 4, 5] as const).map((kind) => caption(`synthesis_newbtn${kind}`)),
      { x: 10, y: 8, width: 88, pitch: 95 },
    ),
    view('Bordar0', GoodsItemRender, { x: 12, y: 62 }),
    paperText('tsDesc', { x: 126, y: 68 }),
    softText('tsText', { x: 126, y: 100, fontSize: 18 }),
    numberText('glod', { x: 126, bottom: 12 }),
    plainButton('synthesisSubmit', '', { right: 12, top: 78, width: 148 }),
  ),
) {
  declare model: SynthesisModel;
  declare Data: number;
  /**
   * Undefined while the slot is empty. Written in #choose alone, so that what is drawn cannot
   * drift from it.
   */
  #chosen: Chosen | undefined;

  override initUI(): void {
    this.Bordar0.IsShow = false;
    this.Bordar0.Add.skin = kit('adds');
  }

  override initEvent(): void {
    this.synthesisTab.selectHandler = (kind) => (this.Data = kind);
    this.Bordar0.addEventListener('click', this, this.pick);
    this.synthesisSubmit.addEventListener('click', this, this.submit);
  }

  /**
   * Redraws what depends on the tab and drops the choice, which would otherwise be priced and sent
   * under the type of the new tab.
   */
  override commitData(): void {
    this.synthesisTab.show(this.Data);
    this.tsDesc.text = text('synthesis_newfccl', DataManager.findLanguage(`synthesis_newbtn${this.Data}`));
    this.tsText.text = text(this.Data === HEROES ? 'synthesis_heroText' : 'synthesis_tsText');
    this.synthesisSubmit.label = text(
      this.Data === HEROES ? 'synthesis_recastsubmit' : 'synthesis_recasttitle',
    );
    this.reset();
  }

  reset(): void {
    this.#choose(undefined);
  }

  /** These things are gone; their types are counted as the server counts the tabs. */
  takeOut(type: number, pids: string): void {
    // Type and pid must both fit. On the hero tab Data is 0, so type 1 can empty the slot, while
    // type 2 leaves it alone even if the same number is among its pids.
    if (this.#chosen && type === this.Data + 1 && pidsIn(pids).includes(this.#chosen.pid)) this.reset();
  }

  /**
   * The field is set first because #price reads it.
   */
  #choose(chosen: Chosen | undefined): void {
    this.#chosen = chosen;
    this.Bordar0.Data = chosen?.value;
    this.Bordar0.Add.visible = !chosen;
    // A price of 0 shows no text, be it that the slot is empty or that the table has no row for
    // the thing.
    this.glod.text = this.#price ? text('synthesis_dsyb', this.#price) : '';
    this.glod.color = colors.paper[this.#price <= DataManager.userValue.gold ? 'good' : 'bad'];
  }

  /** In gold. */
  get #price(): number {
    if (!this.#chosen) return 0;
    const quality = itemOf(this.#chosen.value)?.quality;
    const rows = Object.values(DataManager.getJson('JsonSynthesisRecast'));
    // A thing on tab 1 needs a row with recast_type 2 and its own quality. If several rows fit,
    // the last one counts.
    const row = rows.findLast((other) => other.recast_type === this.Data + 1 && other.quality === quality);
    return row?.costgold ?? 0;
  }

  protected pick(): void {
    // The popup answers later. If the player has changed the tab by then, the thing is of the
    // wrong kind and is dropped.
    const kind = this.Data;
    kinds[kind]!.pick((pid, bid, id) => {
      if (kind === this.Data) this.#choose({ pid, value: new ResourceValue({ bid, id, num: 1 }) });
    });
  }

  protected submit(): void {
    const { pid } = this.#chosen ?? {};
    if (pid === undefined) return speaker.toast(text(kinds[this.Data]!.missing));
    // Comes before the question about worn gear, so nobody is asked to confirm what then fails for
    // lack of gold.
    if (!hasGold(this.#price)) return;
    const recast = (): void => this.model.doRecastSynthesis(String(pid), this.Data + 1);
    // Gear, and heroes that wear nothing, are sent at once; only a hero with something on needs
    // the player's consent.
    if (this.Data !== HEROES || !DataManager.gearOf([pid]).length) return recast();
    CustomAlert.Show({
      text: text('synthesis_recastWorn'),
      note: text('synthesis_recastSure'),
      cancel: '',
      // While the question was open the slot may have been emptied or filled anew, so the recast
      // goes ahead only if the same pid still lies there.
      done: (isSure) => isSure && this.#chosen?.pid === pid && recast(),
    });
  }

  /**
   * The slot is emptied before the popup shows, so another tap on the button asks for a hero
   * instead of sending the same pid again.
   */
  heroRecast(values: ResourceValue[]): void {
    this.reset();
    RewardPopup.Show(values, text('synthesis_cscg'), text('synthesis_cszy'));
  }
  /**
   * The type counts from 1: type 2 takes its title from kinds[1], equipment. A type outside 1 to 6
   * has no entry and would throw.
   */
  equipRecast(values: ResourceValue[], type: number): void {
    this.reset();
    RewardPopup.Show(values, text(kinds[type - 1]!.title), text('synthesis_zy'));
  }
}
