/*
 * Shows two heroes side by side, the one given and the one to come, and one button whose meaning
 * depends on the state. That state comes from two sources: the pid chosen here, which is only
 * local, and the model's exchange record, which wins over it. commitData derives everything
 * visible from these two, so a change needs only a redraw. A tap on the button sends a request
 * through the model, and the countdown asks for the record again when it runs out.
 */
import { CostLine } from '#controls/cost';
import { Countdown } from '#controls/Countdown';
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { nameOf } from '#controls/heroes/HeroCell';
import {
  buttonLooks,
  costLine,
  goldBar,
  heading,
  kit,
  mainButton,
  numberText,
  paperText,
} from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { pulse } from '#controls/pulse';
import { TapGuard } from '#controls/TapGuard';
import { Ending, GOLDEN, REPLACEMENT_TIME } from '#data/breakthrough';
import { box, caption, dialog, image, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { Candidate, type Shown } from './Candidate';
import { chooseGolden } from './golden';
import type { HeroBreakModel } from './HeroBreakModel';

/** In milliseconds. */
const HASTE = 600;

const link = { underline: true, fontSize: 20, height: 44, valign: 'middle', top: 0 } as const;

/** Changes a golden hero into another one of the same side, which takes some minutes. */
export class ReplacementPage extends viewOf(
  dialog(
    'ReplacementPage',
    { width: 620, height: 559 },
    numberText('ProbabilityDesc', { text: caption('formation_newtpglgs'), left: 26, ...link }),
    numberText('ReplacementDesc', { text: caption('formation_newtpzhsm'), right: 26, ...link }),
    view('Old', Candidate, { centerX: -150, top: 52 }),
    view('New', Candidate, { centerX: 150, top: 52 }),
    image('ReplacImg', { skin: kit('arrow'), centerX: 0, top: 130, scaleX: 1.5, scaleY: 1.5, anchorX: 0.5 }),
    paperText('ReplacDesc', {
      text: caption('formation_newtpxzwjzh'),
      left: 60,
      right: 60,
      top: 296,
      align: 'center',
      wrap: true,
      fontSize: 24,
    }),
    box(
      'ReplacBox',
      { left: 0, right: 0, top: 376, height: 44 },
      costLine({ name: 'ReplacItemDesc', count: 'ReplacItemNum', centerX: 0 }),
    ),
    heading('ProDesc', { centerX: 0, top: 356, fontSize: 22 }),
    goldBar('ProValue', { centerX: 0, top: 394, width: 360 }),
    heading('Time', { centerX: 0, top: 420 }),
    mainButton('BtnSelectReplac', caption('formation_newtpxzwj'), {
      centerX: 0,
      bottom: 40,
      width: 220,
      height: 66,
    }),
    mainButton('BtnReplac', caption('formation_newtpzh'), { centerX: 0, bottom: 24, width: 220, height: 66 }),
  ),
) {
  declare model: HeroBreakModel;
  /** Whom the player wants to change; nothing was sent yet. */
  #chosen = 0;
  #cost!: CostLine;
  #left!: Countdown;
  /** The button that starts also cancels: a hasty second tap must not take back what the first one has begun. */
  #guard = new TapGuard();

  override initUI(): void {
    this.#cost = new CostLine(this.ReplacItemDesc, this.ReplacItemNum);
    this.#left = new Countdown(
      this,
      (seconds) => {
        this.Time.text = StringHelper.formatTime1(seconds);
        // With a quarter of the time left the bar stands at 0.75. The lower bound keeps it at 0 if
        // more seconds remain than the whole replacement takes.
        this.ProValue.value = Math.max(0, REPLACEMENT_TIME - seconds) / REPLACEMENT_TIME;
      },
      () => this.model.doHeroExchangeInfo(),
    );
  }

  override initEvent(): void {
    this.ProbabilityDesc.addEventListener('click', this, () => ExplainPopup.Show(text('change_info')));
    this.ReplacementDesc.addEventListener('click', this, () => ExplainPopup.Show(text('exchange_info')));
    this.BtnSelectReplac.addEventListener('click', this, () =>
      chooseGolden(this, (pid) => {
        // The choice is only remembered and drawn; the request is sent by BtnReplac.
        this.#chosen = pid;
        this.invalidNow();
      }),
    );
    this.BtnReplac.addEventListener('click', this, this.act);
  }

  /**
   * Does not redraw by itself: the caller has to do that if the page is visible.
   */
  forget(): void {
    this.#chosen = 0;
  }

  /** The replacement that the server knows of. */
  get #running() {
    const record = this.model.exchangeInfo;
    // A record whose heroId is 0 counts as no replacement, so callers need to test only for
    // undefined.
    return record && record.heroId > 0 ? record : undefined;
  }

  override commitData(): void {
    const running = this.#running;
    // What comes back, or comes of it, is not chosen for the next one.
    if (running) this.forget();
    // 0 stands both for nothing running and for a replacement that is over; running tells the two
    // apart.
    const left = running ? secondsLeft(running, running.remainTime) : 0;
    const old = running ? this.#shownOld(running) : this.#shownChosen();
    const isWaiting = left > 0;

    // The countdown of the previous drawing ends here and starts again below only if there is
    // still time left.
    this.#left.stop();
    // With nobody to show, an empty golden candidate with id 0 takes the place, and #shownNew
    // relies on that id.
    this.Old.Data = old ?? { id: 0, quality: GOLDEN, name: '', level: 0, stars: 0, role: 0 };
    this.New.Data = this.#shownNew(this.Old.Data);
    this.ReplacDesc.visible = this.BtnSelectReplac.visible = !old;
    this.BtnReplac.visible = old !== undefined;
    this.ReplacBox.visible = old !== undefined && !running;
    this.ProValue.visible = this.Time.visible = isWaiting;
    this.ProDesc.text = running ? text(isWaiting ? 'formation_newtpzhz' : 'formation_newtpzhwc') : '';
    // act asks this same cost line whether the player can pay, so it has to be drawn for the
    // chosen hero before the button is of use.
    if (old && !running) this.#cost.draw(this.#price(old.id));
    if (isWaiting) this.#left.start(left);

    // Three states of one button: start while nothing runs, cancel while time is left, and collect
    // once it is over. act must tell them apart in the same way.
    const [label, look] = !running
      ? (['formation_newtpzh', buttonLooks.main] as const)
      : isWaiting
        ? (['formation_qx', buttonLooks.plain] as const)
        : (['formation_newtplq', buttonLooks.claim] as const);
    Object.assign(this.BtnReplac, look, { label: text(label) });
    pulse(this.BtnReplac, running !== undefined && !isWaiting);
  }

  #price(id: number): string | undefined {
    // The price depends on the hero's side, not on the hero: race_new picks the row of
    // JsonHerosExchange. An unknown hero looks up row 0, and a missing row gives undefined.
    const side = DataManager.getJsonItem('JsonHero', id)?.race_new ?? 0;
    return DataManager.getJsonItem('JsonHerosExchange', side)?.cost;
  }

  #shownChosen(): Shown | undefined {
    return this.#own(this.#chosen);
  }

  /** The hero may have left the player's list. */
  #shownOld({ heroPid, heroId: id, heroName: name = '', heroQuality: quality }: Named): Shown {
    // If the pid is no longer found, the card is put together from the record and the table, with
    // level 0.
    return this.#own(heroPid) ?? { ...kindOf(id), id, name, quality, level: 0 };
  }

  #own(pid: number): Shown | undefined {
    const hero = DataManager.getHeroByPid(pid)?.heroValue;
    if (!hero) return undefined;
    const { id, quality, level, qualifications: stars } = hero;
    return { ...kindOf(id), id, quality, level, stars, name: nameOf(hero) };
  }

  /** Nobody knows who it will be until it is over. */
  #shownNew(old: Shown): Shown {
    // Without a running replacement the defaults apply, so id is 0 and the unknown candidate below
    // is returned.
    const { newHeroId: id = 0, newHeroName: name = '', newHeroQuality: quality = 0 } = this.#running ?? {};
    if (id > 0) return { ...kindOf(id), id, name, quality, level: old.level };
    // Keeps the old hero's quality and stars but hides who it is; the question marks appear only
    // when there is an old hero.
    return { ...old, id: 0, name: old.id > 0 ? '????' : '', level: 0, role: 0 };
  }

  protected act(): void {
    if (!this.#guard.pass(HASTE)) return;
    const running = this.#running;
    if (running) {
      // Worked out anew at the tap, since the time may have run out after the last drawing.
      const isOver = secondsLeft(running, running.remainTime) <= 0;
      this.model.doHeroExchangeGet(isOver ? Ending.done : Ending.back);
    } else if (!this.#chosen) LabelAlert.Show(text('formation_newtpwxzwj'));
    else if (this.#cost.check()) this.model.doHeroExchangeSelect(this.#chosen);
  }
}

interface Named {
  heroPid: number;
  heroId: number;
  heroName?: string;
  heroQuality: number;
}

/**
 * A hero that the table lacks gets 0 stars and role 0.
 */
function kindOf(id: number): Pick<Shown, 'stars' | 'role'> {
  const row = DataManager.getJsonItem('JsonHero', id);
  return { stars: row?.hero_star ?? 0, role: row?.hero_position ?? 0 };
}
