/*
 * Shows the marker held in `Data`, or a hint while `Data` is a string, and starts what can be done
 * with it. A redraw goes through `commitData`, which fills in what all kinds share and then lets
 * the siege information of a town override the button and the description. A press leads through a
 * choice of heroes to `sendTeam` or `sendHero`, or straight to a check or a catch. After a fight
 * is sent, the card marks the target as fought and redraws itself.
 */
import type { EventValue } from '#data/messages/map';
import type { SiegeInfo } from '#data/messages/town';
import type { HeroSelectData } from '#data/selection';
import { dialog, hbox } from '#engine/layout';
import { viewOf } from '#engine/View';
import { BattleHelper } from '#helpers/BattleHelper';
import { StringHelper } from '#helpers/StringHelper';
import { secondsLeft } from '#helpers/arrivals';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { countdownLabel } from '#controls/Countdown';
import { HeroFightOnceSelectPopup } from '#controls/heroes/HeroFightOnceSelectPopup';
import { HeroFightSelectPopup } from '#controls/HeroFightSelectPopup';
import { fit } from '#controls/items/itemCell';
import { ground, heading, mainButton, plainButton, qualityColor, softText } from '#controls/kit';
import { hidePopup, showPopup } from '#controls/popups';
import { actionOf, distanceTo, kindOf, lookOf, state } from './kinds';

/** Markets of towns; one belongs to a player, the others to merchants. */
const PLAYERS_TOWN = 7001;
/**
 * The room for the texts follows from this: 592 less 20 at the left, 16 at the right, and 120 + 10
 * + 150 for the buttons and their gap leaves the 276 of `ROOM`.
 */
const WIDTH = 592;
/** Beside both buttons. */
const ROOM = 276;

/** What the chosen marker of the map is, and what can be done there. */
export class TargetCard extends viewOf(
  dialog(
    'TargetCard',
    { width: WIDTH, height: 128 },
    ground('row'),
    heading('Name', { left: 20, top: 14 }),
    softText('Distance', { left: 20, top: 50 }),
    softText('Desc', { left: 20, right: 300, top: 82 }),
    softText('Hint', { centerX: 0, centerY: 0 }),
    hbox(
      '',
      { right: 16, centerY: 0, height: 64, gap: 10, align: 'middle' },
      plainButton('BtnTrade', '', { width: 120, height: 60 }),
      mainButton('BtnFight', '', { width: 150, height: 64 }),
    ),
  ),
) {
  /** The marker, or what to read as long as there is none. */
  declare Data: EventValue | string;
  /** Until an attack on the town is over. */
  #left = countdownLabel(
    this.Desc,
    () => this.#askForTown(),
    (seconds) => text('common_gcsys', StringHelper.formatTime1(seconds)),
  );

  override initEvent(): void {
    this.BtnFight.addEventListener('click', this, this.act);
    this.BtnTrade.addEventListener('click', this, this.trade);
  }

  override commitData(): void {
    const target = this.#target;
    const kind = target && kindOf(target);
    // The countdown writes into `Desc`, so it has to stop before another target's text is put
    // there.
    this.#left.stop();
    this.Hint.text = target ? '' : (this.Data as string);
    this.BtnTrade.visible = kind === 'town';
    // For a town this is a first answer, which `#drawSiege` replaces below.
    this.BtnFight.visible = target !== undefined && actionOf(target) !== undefined;
    // The town shown before may have left the button disabled.
    this.BtnFight.disabled = false;
    if (!target || !kind) {
      for (const label of [this.Name, this.Distance, this.Desc]) label.text = '';
      return;
    }
    const { name, quality } = lookOf(target);
    this.Name.text = name;
    this.Name.color = qualityColor(quality, 'paper');
    const isSelf = kind === 'self';
    const place = GameConfig.geoLocationPos?.adDesc?.replaceAll(',', ' ') ?? '';
    const distance = `${text('map_distancelabel')}${distanceTo(target)}m`;
    const damage = kind === 'town' && this.#siege ? `  ${text('common_mapgcsh', this.#siege.damage)}` : '';
    this.Distance.text = isSelf ? place : distance + damage;
    // The player's own marker gets the width of the card without its margins, 592 - 40 = 552;
    // other markers share the row with the buttons.
    fit(this.Distance, isSelf ? WIDTH - 40 : ROOM, [20, 18]);
    this.Desc.text = isSelf ? '' : text(kind === 'event' ? 'common_ccyyc' : 'common_yyzy');
    this.BtnTrade.label = text('common_jiaoyi');
    const action = actionOf(target);
    this.BtnFight.label = action ? text(action) : '';
    // This comes last because it overwrites the description, and during a siege also the label,
    // that were set above.
    if (kind === 'town') this.#drawSiege(this.#siege);
  }

  /**
   * Heroes and events have ways of their own, and the other kinds choose a team first. A town is
   * checked against its siege limits once more at the press, since they may have changed since the
   * card was drawn.
   */
  act(): void {
    const target = this.#target;
    const kind = target && kindOf(target);
    if (kind === 'hero') this.#meetHero(target!);
    else if (kind === 'event')
      GlobalModel.instance.doCheckMapEvent(target!.id, target!.pid, target!.latlng ?? '');
    else if (kind && (kind !== 'town' || canAttack(this.#siege))) {
      HeroFightSelectPopup.Show(this, this.sendTeam);
    }
  }

  protected sendTeam(heroes: HeroSelectData[]): void {
    const target = this.#target!;
    const team = BattleHelper.getFightHeroListStr(heroes);
    const { instance } = GlobalModel;
    const { id, pid, type } = target;
    const kind = kindOf(target);
    // A siege takes the town's pid and type before the team, while the other two fights take the
    // team first.
    if (kind === 'town') instance.doTwonSiege(pid, type, team, id);
    else if (kind === 'boss') instance.doBossFight(team, id, pid);
    else instance.doNpcFight(team, id, pid);
    this.#isFought(target);
  }

  protected sendHero(heroes?: HeroSelectData[]): void {
    const target = this.#target;
    // The choice can come back without heroes, and then nothing is sent or marked.
    if (!heroes || !target) return;
    GlobalModel.instance.isWorldKey(target);
    GlobalModel.instance.doCatchFightMonster(BattleHelper.getFightHeroListStr(heroes), target.id, target.pid);
    this.#isFought(target);
  }

  trade(): void {
    const target = this.#target!;
    // The popup takes a number: 0 for the player's town, type 7001, and 1 for a town of another
    // type such as 7002.
    const isMerchant = Number(target.type !== PLAYERS_TOWN);
    void showPopup(
      'TransactionShoppingPopup',
      target.pid,
      isMerchant,
      target.latlng ?? '',
      lookOf(target).name,
    );
  }

  get #target(): EventValue | undefined {
    // A string in `Data` is a hint and counts as no target.
    return typeof this.Data === 'object' ? this.Data : undefined;
  }
  get #siege(): SiegeInfo | undefined {
    // Without a target this looks up pid 0 and type 0, and a town that is not found gives
    // undefined.
    const { pid = 0, type = 0 } = this.#target ?? {};
    return DataManager.GetOtherTownInfo(pid, type)?.siegeInfo;
  }

  #askForTown(): void {
    const { pid = 0, type = 0 } = this.#target ?? {};
    GlobalModel.instance.doTownInfo(pid, type);
  }

  #meetHero(target: EventValue): void {
    // A hero not yet beaten is fought with a chosen team; one in the catch state goes on to the
    // popup for catching.
    if (target.desc !== state.catch) {
      HeroFightOnceSelectPopup.Show(undefined, this, this.sendHero);
      return;
    }
    hidePopup('MapPopup');
    void showPopup('CatchPopup', target);
  }

  #isFought(target: EventValue): void {
    // This changes the marker object itself, so `actionOf` answers with the fighting label
    // wherever the same object is read. Towns are left out because their state comes from the
    // siege information.
    if (kindOf(target) !== 'town') target.desc = state.fight;
    this.commitData();
  }

  /** Which of the limits forbids an attack, if one does. */
  #drawSiege(siege: SiegeInfo | undefined): void {
    const isRunning = (siege?.remainTime ?? 0) > 0;
    // A running siege keeps the button in sight but disabled, so that its label can tell of the
    // fight. Without siege information the button stays hidden.
    this.BtnFight.visible = canAttack(siege) || isRunning;
    this.BtnFight.disabled = isRunning;
    this.Desc.text = '';
    if (!siege) return;
    if (siege.remainTime > 0) {
      this.BtnFight.label = text('common_zdz');
      // From here on the countdown owns `Desc`. The two limits below are told only when no siege
      // is running.
      this.#left.start(secondsLeft(siege, siege.remainTime));
    } else if (siege.remainSiegeNum <= 0) this.Desc.text = text('common_mapjrljsx');
    else if (!canAttack(siege)) this.Desc.text = text('common_mapydzdgcs');
  }
}

/** A player's rank says how many towns can be attacked at once. */
function canAttack(siege: SiegeInfo | undefined): boolean {
  // Unknown siege information counts as a refusal.
  if (!siege || siege.remainTime > 0 || siege.remainSiegeNum <= 0) return false;
  const rights = DataManager.getJsonItem('JsonVip', DataManager.userValue.vip);
  // With a `same_siege_num` of 3, two running fights allow another and three do not. A rank
  // without an entry allows none.
  return siege.fightingNum < (rights?.same_siege_num ?? 0);
}
