import { BreakdownPopup } from '#controls/breakdown/BreakdownPopup';
import { Countdown } from '#controls/Countdown';
import { goTo } from '#controls/goTo';
import { showPopup } from '#controls/popups';
import { canFuse } from '#controls/synthesis/fusions';
import { Slot } from '#data/Slot';
import type { Node } from '#engine/Node';
import { isOpen } from '#helpers/openConditions';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import type { FormationView } from './FormationView';

/** A way on from this screen; some only show at times, and some light a red dot. */
interface Entry {
  button: Node;
  open: () => unknown;
  isThere?: () => boolean;
  red?: Node;
  isRed?: () => boolean;
}

/** Activities of the hub. */
const RECHARGE_PACKAGE = 1081;
const TURNTABLE = 1082;
const turntableChannels = ['miravo_qq', 'temp_pc'];

/** In which the next entries come in, in milliseconds. */
const TURN = 300;

const isLit = (slot: number) => (): boolean => DataManager.userValue.ext_icon[slot] === 1;

/** Whether the player has the level and the server the age that open a feature. */
const opened = (id: number) => (): boolean => {
  const condition = DataManager.getJsonItem('JsonOpenConditions', id);
  return (
    condition !== undefined && isOpen(condition) && condition.open_day <= DataManager.userValue.start_day
  );
};

const activity = (id: number) => DataManager.PuList?.find(({ activityId }) => activityId === id);

/** The row of round entries: offers first, then features, then what there is to read. */
export class Entries {
  #view: FormationView;
  #entries: Entry[];
  #offerEnds: Countdown;

  constructor(view: FormationView) {
    this.#view = view;
    this.#entries = this.#all();
    for (const { button, open } of this.#entries) button.addEventListener('click', view, open);
    view.BtnMoreEntries.addEventListener('click', this, this.turn);
    view.Entries.addEventListener('scrolled', this, this.showMore);
    this.#offerEnds = new Countdown(
      view,
      (seconds) => (view.UpgradeGiftTime.text = seconds ? StringHelper.formatTime1(seconds) : ''),
      () => this.draw(),
    );
  }

  /** Those that are there stand side by side without gaps. */
  draw(): void {
    for (const { button, isThere, red, isRed } of this.#entries) {
      button.visible = isThere?.() ?? true;
      if (red) red.visible = isRed!();
    }
    const { TargetName, VidTurntableDesc, Entries: row } = this.#view;
    TargetName.text = DataManager.findLanguage(`formation_target${DataManager.userValue.fashionId}`) ?? '';
    VidTurntableDesc.text = activity(TURNTABLE)?.name ?? '';
    row.refresh();
    this.showMore();
  }

  /** The arrow leads to those that don't fit, and from the last one back. */
  protected showMore(): void {
    const { Entries: row, BtnMoreEntries: arrow, AnimMoreEntries: dot } = this.#view;
    arrow.visible = row.scrollEnd > 0;
    arrow.scaleX = this.#isAtEnd ? -1 : 1;
    const hidden = this.#entries.slice(this.#firstBeyond());
    dot.visible = hidden.some(({ button, red }) => red?.visible && button.visible);
  }
  get #isAtEnd(): boolean {
    const { Entries: row } = this.#view;
    return row.scrollPosition >= row.scrollEnd - 1;
  }
  /** The first entry that can't be seen whole at the right end; one past the last if all can. */
  #firstBeyond(): number {
    const { Entries: row, EntryRow } = this.#view;
    const end = row.scrollPosition + row.width - EntryRow.x;
    const at = this.#entries.findIndex(({ button }) => button.visible && button.x + button.width / 2 > end);
    return at < 0 ? this.#entries.length : at;
  }
  /** Goes on with the entry that was cut off, so that none is passed over. */
  protected turn(): void {
    const { button } = this.#entries[this.#firstBeyond()] ?? {};
    this.#view.Entries.scrollTo(button && !this.#isAtEnd ? button.x - button.width / 2 : 0, TURN);
  }

  /** How long the gifts for the last level can be had. */
  set offerSeconds(seconds: number) {
    this.#offerEnds.start(seconds);
    this.draw();
  }

  #all(): Entry[] {
    const view = this.#view;
    const module = (name: string) => (): unknown => view.openSubScreen(name);
    return [
      {
        button: view.RedBag,
        red: view.RedBagAnim,
        isRed: hasEnvelope,
        isThere: hasEnvelope,
        open: () => showPopup('RedBagPopup'),
      },
      { button: view.VidTurntable, isThere: hasTurntable, open: () => goTo('PuList', TURNTABLE) },
      {
        button: view.BtnUpgradeGift,
        isThere: () => this.#offerEnds.seconds > 0 || hasEndlessGift(),
        open: () => showPopup('UpgradeLimitedTimeGiftPopup', 0),
      },
      {
        button: view.BtnIncreasingGift,
        isThere: () => DataManager.increaseGift > 0,
        open: () => showPopup('IncreasingGiftPopup', DataManager.increaseGift),
      },
      {
        button: view.BtnRechargePackage,
        isThere: () => activity(RECHARGE_PACKAGE) !== undefined,
        open: () => goTo('PuList', RECHARGE_PACKAGE),
      },
      {
        button: view.BtnLevel,
        red: view.AnimLevel,
        isThere: opened(34),
        isRed: () => view.canDevelop(),
        open: () => view.openDevelop(),
      },
      {
        button: view.BtnGashapon,
        red: view.AnimGashapon,
        isThere: opened(39),
        isRed: isLit(Slot.freeDraw),
        open: module('Gashapon'),
      },
      { button: view.BtnHeroBreak, isThere: opened(98), open: module('HeroBreak') },
      {
        button: view.BtnSynthesis,
        red: view.SynthesisAnim,
        isThere: opened(12),
        isRed: canFuse,
        open: module('Synthesis'),
      },
      {
        button: view.BtnFitness,
        red: view.AnimFitness,
        isThere: opened(66),
        isRed: isLit(Slot.fitness),
        open: module('Fitness'),
      },
      { button: view.BtnBreakdown, isThere: opened(12), open: () => BreakdownPopup.Show() },
      { button: view.BtnHalo, isThere: opened(105), open: module('Halo') },
      {
        button: view.BtnTemperament,
        red: view.AnimTemperament,
        isThere: opened(45),
        isRed: isLit(Slot.tactics),
        open: module('Temperament'),
      },
      {
        button: view.Handbook,
        red: view.AnimHandbook,
        isRed: isLit(Slot.handbook),
        open: module('Handbook'),
      },
      { button: view.BtnRaiders, open: () => showPopup('RaidersPopup', 0) },
      { button: view.BtnTarget, open: () => showPopup('TargetPopup', DataManager.officerLevel || 1) },
    ];
  }
}

const hasEnvelope = (): boolean =>
  GlobalModel.instance.redBag?.redValues.some(({ giftStatus }) => giftStatus === 1) ?? false;

const hasEndlessGift = (): boolean =>
  GlobalModel.instance.upgradeGiftInfoResponse?.values.some(({ actTime }) => actTime < 0) ?? false;

/** The turntable stands where the envelopes are, while there are none. */
const hasTurntable = (): boolean =>
  !hasEnvelope() &&
  turntableChannels.includes(GameConfig.LOGIN_PLATFORM) &&
  !GameConfig.isVip &&
  opened(21)() &&
  (activity(TURNTABLE)?.ctime ?? 0) > 0;
