/*
 * Draws six places for sites, the player's own among those of rivals, and opens the popups for
 * building, raiding and collecting. commitData reads the model's info, fills the places and starts
 * one countdown to the nearest end of a time. While it runs, #drawTimes refreshes the times; when
 * it ends, the model asks the server again, and the answer comes back as a change that commits
 * anew. Altars and veins share this view, so wording and pictures come from the model.
 */
import { AttackState, type OwnSite, type RivalSite, type SitesInfo, SPEED_UP } from '#data/sites';
import { animation, box, caption, each, frameAnimation, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { isFighting } from '#managers/isFighting';
import { Countdown } from '../Countdown';
import { CustomAlert } from '../CustomAlert';
import { backTo } from '../hall/hall';
import { fit } from '../items/itemCell';
import {
  colors,
  ground,
  heading,
  inkText,
  kit,
  mainButton,
  numberText,
  outline,
  plainButton,
  qualityColor,
  softText,
} from '../kit';
import { LabelAlert } from '../LabelAlert';
import { whenUncovered } from '../Popup';
import { showPrice } from '../quantity/countPopup';
import { serverName } from '../serverName';
import { moduleWindow, windowLayout } from '../window';
import { SiteBuildPopup } from './SiteBuildPopup';
import { SiteRaidPopup } from './SiteRaidPopup';
import { SiteResultPopup } from './SiteResultPopup';
import type { SitesModel } from './SitesModel';

const places = [1, 2, 3, 4, 5, 6] as const;
type Place = (typeof places)[number];

const SIZE = { width: 190, height: 226 } as const;
const GAP = 7;
/**
 * Places 1 to 3 are the upper row and 4 to 6 the lower one. Place 5 is in column (5 - 1) % 3 = 1,
 * so x is 18 + 197 = 215 and y is 124 + 233 = 357.
 */
const cornerOf = (place: Place) => ({
  x: 18 + ((place - 1) % 3) * (SIZE.width + GAP),
  y: 124 + (place > 3 ? SIZE.height + GAP : 0),
});

const button = { bottom: 22, height: 56, anchorX: 0, anchorY: 0 } as const;

/**
 * Endings of the model's texts by the state of a rival's site. Closed and barred read the same; a
 * state without an entry leaves the label empty.
 */
const states: Partial<Record<number, 'canattack' | 'attacked' | 'dontattacklabel' | 'received'>> = {
  [AttackState.open]: 'canattack',
  [AttackState.raided]: 'attacked',
  [AttackState.closed]: 'dontattacklabel',
  [AttackState.barred]: 'dontattacklabel',
  [AttackState.collected]: 'received',
};

/** With fewer seconds left, the player is not asked to pay for speed. */
const WORTH_SPEEDING = 360;

/** The player's own site among those of others, who can be raided. */
export class SitesView extends moduleWindow(
  viewOf(
    windowLayout(
      'Sites',
      { title: '' },
      softText('Times', { left: 26, top: 90 }),
      softText('AttackTimes', { right: 26, top: 90 }),
      image('Glow', {
        skin: kit('rays'),
        width: 280,
        height: 280,
        anchorX: 0.5,
        anchorY: 0.5,
        visible: false,
        tappable: false,
      }),
      animation('RewardAnim', {
        tracks: {
          Glow: {
            rotation: [
              [0, 0],
              [1200, 360],
            ],
          },
        },
      }),
      each(places, (place) =>
        box(
          '',
          { ...SIZE, ...cornerOf(place) },
          ground('row', { alpha: 0.45 }),
          softText(`None${place}`, { centerX: 0, centerY: 0 }),
          image(
            `Mine${place}`,
            { skin: kit('row'), left: 0, right: 0, top: 0, bottom: 0, visible: false },
            heading(`MineName${place}`, { centerX: 0, top: 10, fontSize: 22 }),
            image(`Picture${place}`, { centerX: 0, top: 44 }),
            frameAnimation(`Fire${place}`, { x: 59, y: 34, scale: 0.6, visible: false, tappable: false }),
            inkText(`My${place}`, { centerX: 0, top: 100, fontSize: 20, bold: true, ...outline(5) }),
            softText(`PlayerName${place}`, { centerX: 0, top: 127, color: colors.paper.text }),
            softText(`PlayerServer${place}`, { centerX: 0, top: 154, fontSize: 18 }),
            numberText(`State${place}`, { centerX: 0, top: 177, fontSize: 20 }),
            numberText(`CD${place}`, { centerX: 0, top: 201, fontSize: 18 }),
          ),
        ),
      ),
      softText('None', { centerX: 0, top: 590 }),
      softText('Tips', { left: 26, top: 594 }),
      // Of these two, altars have the first and veins the other one.
      plainButton('Record', caption('granary_record'), { ...button, left: 20, width: 172, visible: false }),
      plainButton('RandomExploitation', caption('newmine_randomexploitation'), {
        ...button,
        left: 20,
        width: 172,
        visible: false,
      }),
      plainButton('Refresh', '', { ...button, left: 206, width: 172 }),
      mainButton('Exploitation', '', { ...button, right: 20, width: 200 }),
      box(
        'AccelerateFrame',
        { right: 20, bottom: 22, width: 200, height: 92 },
        numberText('Price', { centerX: 0, top: 0, fontSize: 20 }),
        mainButton('Accelerate', '', { ...button, bottom: 0, width: 200 }),
      ),
    ),
  ),
) {
  declare model: SitesModel;
  /** One for all times on the screen, to the next that ends. */
  #times = new Countdown(
    this,
    () => this.#drawTimes(),
    () => this.model.ask(),
  );

  /**
   * Titles and captions depend on the model, so they can't be part of the layout. The build button
   * and the frame for speeding up share one corner and stay hidden until info tells which of them
   * is due.
   */
  override settle(model: SitesModel): void {
    super.settle(model);
    this.Title.text = model.text('title');
    this.Refresh.label = model.text('refresh');
    this.Accelerate.label = model.text('accelerateexploitation');
    this.Exploitation.label = text(model.texts.choose);
    this.Exploitation.visible = false;
    this.AccelerateFrame.visible = false;
  }

  override initEvent(): void {
    // Places stay the same for the life of the view, so each listener is bound to its place and
    // looks up the site when it is tapped.
    for (const place of places) this[`Mine${place}`].addEventListener('click', this, this.visit, [place]);
    this.Refresh.addEventListener('click', this, () => this.model.askForRivals());
    this.Exploitation.addEventListener('click', this, this.build);
    this.Accelerate.addEventListener('click', this, this.speedUp);
  }

  override close(): void {
    backTo('Play');
  }

  override commitData(): void {
    const { info } = this.model;
    // Nothing can be drawn before the server's first answer; the change that it fires leads here
    // again.
    if (!info) return;
    const { own, rivals, buildsLeft, mostBuilds } = info;
    this.Times.text = `${this.model.text('surplusnumber')}${buildsLeft}/${mostBuilds}`;
    // Every place is drawn, the empty ones too, so that a site that is gone is cleared away. An
    // own record without a pid holds a place but no site, and that place is drawn as empty.
    for (const place of places) {
      const rival = rivals.find((site) => site.place === place);
      if (place !== own?.place) this.#draw(place, rival, rival?.playerName);
      else this.#draw(place, own.pid ? own : undefined, DataManager.userValue.nickname);
    }
    // This text is for no site at all; as soon as there is one, the single places say what is
    // empty.
    this.None.text = own?.pid || rivals.length ? '' : text(this.model.texts.nothing);
    this.Exploitation.visible = !own?.pid;
    this.#celebrate(own);

    // Times that have ended are dropped, or the minimum would be 0 and the countdown would ask the
    // server at once. With 0, 500 and 90 seconds left, it runs for 90.
    const left = [
      secondsLeft(info, info.countDownTime),
      secondsLeft(info, own?.remainTime ?? 0),
      ...sitesOf(info).map((site) => secondsLeft(site, site.burningTime ?? 0)),
    ].filter((seconds) => seconds > 0);
    if (left.length) this.#times.start(Math.min(...left));
    else {
      this.#times.stop();
      // With no countdown to draw them, the times are drawn once here, which also removes old
      // ones.
      this.#drawTimes();
    }
  }
  #draw(place: Place, site: OwnSite | RivalSite | undefined, owner = ''): void {
    const { model } = this;
    this[`Mine${place}`].visible = site !== undefined;
    this[`None${place}`].text = site ? '' : model.text('none');
    if (!site) return;
    const row = model.rowOf(site.kind);
    this[`MineName${place}`].text = row?.name ?? '';
    this[`MineName${place}`].color = qualityColor(row?.quality ?? 1, 'paper');
    this[`Picture${place}`].skin = model.pictureOf(site.kind);
    this[`PlayerName${place}`].text = owner;
    fit(this[`PlayerName${place}`], SIZE.width - 12, [20, 16]);
    this[`PlayerServer${place}`].text = serverName(site.serverId);

    // Compared by identity, so the own site has to be passed on as the very object in the info and
    // not as a copy.
    const isOwn = site === model.info?.own;
    this[`Mine${place}`].skin = kit(isOwn ? 'row_selected' : 'row');
    this[`My${place}`].text = isOwn ? model.text('my') : '';
    // Having attackState is what tells a rival's site from the own one. A burning site can't be
    // attacked, whatever its state says. The own site reads as ready to collect; #drawTimes puts
    // the remaining time over that while it is being worked.
    const state =
      'attackState' in site ? (site.isBurning ? 'dontattacklabel' : states[site.attackState]) : 'canreceive';
    this[`State${place}`].text = state ? model.text(state) : '';
    this[`State${place}`].color = colors.paper[isOwn || state === 'canattack' ? 'good' : 'bad'];
  }

  /**
   * Called for the running times and so kept to what changes with them; names and pictures are
   * left to #draw.
   */
  #drawTimes(): void {
    const { model } = this;
    const { info } = model;
    if (!info) return;
    const { own, attactNum, maxAttackNum } = info;
    // Rounded up, so that a last 0.2 seconds still shows as 1 instead of ending early.
    const left = (record: object, seconds = 0): number => Math.ceil(secondsLeft(record, seconds));
    const { formatTime1 } = StringHelper;
    const wait = left(info, info.countDownTime);
    this.AttackTimes.text =
      `${model.text('surplusattacknumber')}${attactNum}/${maxAttackNum}` +
      (wait ? ` (${formatTime1(wait)})` : '');

    for (const site of sitesOf(info)) {
      const place = site.place as Place;
      const burning = left(site, site.burningTime);
      this.#burn(place, burning > 0);
      this[`CD${place}`].text = burning ? `${text('granary_attackingother')}：${formatTime1(burning)}` : '';
    }
    // A record without a pid has nothing under way, so its time is left out.
    const building = own?.pid ? left(info, own.remainTime) : 0;
    // This overwrites what #draw wrote into the same label, so it has to run after it.
    if (building) this[`State${own!.place as Place}`].text = formatTime1(building);
    // 360 seconds left still show the offer, 359 hide it. It goes away by itself as the time runs
    // down.
    this.AccelerateFrame.visible = building >= WORTH_SPEEDING;
    showPrice(this.Price, `${text('common_goldlabel')}：${SPEED_UP}`, DataManager.userValue.gold >= SPEED_UP);
  }

  #burn(place: Place, isBurning: boolean): void {
    const fire = this[`Fire${place}`];
    // The times are redrawn again and again; without this check a burning site would load and
    // start its fire anew each time.
    if (fire.visible === isBurning) return;
    fire.visible = isBurning;
    if (!isBurning) return fire.stop();
    // Loading isn't waited for: play is called right away.
    void fire.loadAtlas(GameConfig.getAnimationPath('fire'));
    fire.play();
  }

  /** A finished site is shown until it is collected. */
  #celebrate(own: OwnSite | undefined): void {
    const isFinished = isComplete(own);
    this.Glow.visible = isFinished;
    if (!isFinished) {
      // Needed when the site has been collected since the last commit, or the rays would go on
      // turning unseen.
      this.RewardAnim.stop();
      return;
    }
    const { x, y } = cornerOf(own!.place as Place);
    // The rays are anchored at their middle, so they take the middle of the place: for place 1, x
    // is 18 + 95 = 113 and y is 124 + 113 = 237.
    Object.assign(this.Glow, { x: x + SIZE.width / 2, y: y + SIZE.height / 2 });
    this.RewardAnim.play(0, true);
    // The callback may run later, so it gets no site from here and reads the model afresh.
    whenUncovered(() => this.#settleUp());
  }
  /** By then the player may have left it, or collected it. Fights are not covered: the site still shines after them. */
  #settleUp(): void {
    const { info, isCollecting } = this.model;
    // While a collection is under way, the old info still shows a finished site. Without
    // isCollecting, the popup would open a second time for goods already asked for.
    if (this.stage && isComplete(info?.own) && !isCollecting && !isFighting())
      SiteResultPopup.Show(this.model);
  }

  protected visit(place: Place): void {
    const { model } = this;
    // Sites are hidden until info has been drawn, so a tap on one finds it there.
    const { own, rivals } = model.info!;
    if (place === own?.place) {
      // A site that is still being worked does nothing when tapped.
      if (isComplete(own)) SiteResultPopup.Show(model);
      return;
    }
    const site = rivals.find((rival) => rival.place === place);
    // Only these two states are turned away here. A site already raided still opens its popup,
    // where the model's refusal answers the attack.
    if (site?.attackState === AttackState.closed || site?.attackState === AttackState.barred)
      LabelAlert.Show(model.text('dontattack'));
    else if (site) SiteRaidPopup.Show(model, site);
  }

  protected build(): void {
    // With no build left, canBuild has already shown the reason, so nothing more is needed here.
    if (this.canBuild()) SiteBuildPopup.Show(this.model);
  }
  /** Whether a site can be built today; if not, the player reads it. */
  protected canBuild(): boolean {
    const { info, texts } = this.model;
    // Missing info counts as no builds left.
    if (info?.buildsLeft) return true;
    LabelAlert.Show(text(texts.noBuilds));
    return false;
  }

  protected speedUp(): void {
    const { model } = this;
    CustomAlert.Show({
      title: model.text('accelerate'),
      text: text(`${model.prefix}_acceleratetips`, SPEED_UP),
      confirm: text('common_comfirmlabel'),
      cancel: text('common_cancelabel'),
      // Nothing is sent unless the player confirms. Once it is granted, the model asks for the
      // info, which brings the new remaining time.
      done: (isSure) => isSure && model.speedUp(),
    });
  }
}

/**
 * Goes by the time as the server told it, not by the one counted down on the screen. A site whose
 * countdown has just ended is therefore finished only when the next info says 0.
 */
const isComplete = (own: OwnSite | undefined): boolean => Boolean(own?.pid) && own!.remainTime === 0;

/**
 * Without an own site this is the info's own array of rivals and not a copy, so callers must not
 * change it.
 */
const sitesOf = ({ own, rivals }: SitesInfo) => (own ? [...rivals, own] : rivals);
