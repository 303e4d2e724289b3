import { GuidePopup } from '#controls/GuidePopup';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import type { ResourceValue } from '#data/messages/common';
import type {
  HeroEvolveRequest,
  HeroEvolveResponse,
  HeroUpRequest,
  HeroUpStarResponse,
} from '#data/messages/hero';
import { sound } from '#engine/Sound';
import { timer } from '#engine/Timer';
import { Controller } from '#framework/Controller';
import { speaker } from '#framework/speaker';
import { secondsLeft } from '#helpers/arrivals';
import { returnPath } from '#helpers/returnPath';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import type { GearStep } from '#managers/global/events';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { FormationConst as Const } from './FormationConst';
import type { FormationModel } from './FormationModel';
import type { FormationView } from './FormationView';
import type { NextStep, Training, TrainingPopup, TrainingTab } from './training';

/** How long the window is open before the challenge above it draws attention, once in a run. */
const CHALLENGE_DELAY = 300;

/** After these the window is drawn anew, once however many of them come together. */
const changes = {
  model: [
    ...[Const.HERO_EQUIP_SUCCESS_EVENT, Const.HERO_WEAPON_EVENT, Const.HERO_DHARM_EVENT],
    ...[Const.HERO_HALO_SUCCESS_EVENT, Const.HERO_HALO_UNLOAD_SUCCESS_EVENT],
    ...[Const.HERO_STONE_FUSHI_SUCCESS_EVENT, Const.HERO_TEAM_UNLOCK_SUCCESS_EVENT],
  ],
  game: [
    ...(['playerLevelUp', 'UpdatePushResources', 'ForMationEvent', 'TypeRedDisplay'] as const),
    ...(['pushEquipUpData', 'StoneBuyCard', 'getWeaponLevelEvent', 'getStoneNewLevelEvent'] as const),
    ...(['equipStrengthSuccess', 'equipRefineSuccess', 'equipEnchantSuccess'] as const),
    ...(['equipGemStoneSuccess', 'getHaloUpLevelSuccesEvent', 'getTeamInfoSuccess'] as const),
    ...(['IncreaseGiftSuccessEvent', 'redBagSuccessEvent', 'pulistTemporary'] as const),
    ...(['monthlyBuyCard', 'getUpgradeBuildSuccessEvent'] as const),
  ],
};

/** Keeps the window up to date, and tells the fight above it and the popups over it what has become of the heroes. */
export class FormationController extends Controller<FormationModel, FormationView> {
  #hasPointedUp = false;

  override initialize(): void {
    const { view, model } = this;
    const game = GlobalModel.instance;
    view.addEventListener('added', this, this.onViewStart);
    view.addEventListener('removed', this, this.onViewRemove);
    for (const event of changes.model) view.hear(model, event, this.drawSoon, this);
    for (const event of changes.game) view.hear(game, event, this.drawSoon, this);
    view.hear(game, 'UpgradeGiftSuccessEvent', this.onUpgradeGift, this);
    this.#listenToTeams();
    this.#listenToLevels();
    this.#listenToTraining();
  }

  protected onViewStart(): void {
    const { tab, sub } = returnPath.arrive('Formation');
    Object.assign(this.model, { tabType: tab, heroType: sub });
    if (this.#hasPointedUp) return;
    this.#hasPointedUp = true;
    timer.once(CHALLENGE_DELAY, this, () => home()?.isBattleAmin(true));
  }

  override refresh(): void {
    DataManager.initUpHeros();
    this.view.invalidNow();
    this.onUpgradeGift();
    this.view.openPopup();
  }

  protected onViewRemove(): void {
    returnPath.leave();
    Object.assign(this.model, { tabType: 0, heroType: 0 });
    this.view.closePopup();
  }

  /** The player's level or floor has changed. */
  onPlayListLevelUp(): void {
    this.drawSoon();
  }

  protected drawSoon(): void {
    if (this.view.stage) timer.once(0, this, this.draw);
  }
  protected draw(): void {
    if (this.view.stage) this.view.invalidNow();
  }

  /** Gifts for a new level can be had for a while; the first to go is counted down. Those without an end have -1. */
  protected onUpgradeGift(): void {
    const gifts = GlobalModel.instance.upgradeGiftInfoResponse?.values ?? [];
    const ending = gifts.filter(({ actTime }) => actTime >= 0);
    const left = ending.map((gift) => secondsLeft(gift, gift.actTime));
    this.view.offerSeconds = left.length ? Math.min(...left) : 0;
  }

  // The team

  #listenToTeams(): void {
    const { model } = this;
    model.addEventListener(Const.HERO_UP_SUCCESS_EVENT, this, this.onHeroUp);
    model.addEventListener(Const.HERO_TEAM_CHANGE_SUCCESS_EVENT, this, this.onTeamChange);
    model.addEventListener(Const.HERO_TEAM_POS_SUCCESS_EVENT, this, this.fightAnew);
    // After a lost connection the server may know of changes whose answer never came.
    GlobalModel.instance.addEventListener('EnterGameRequestCompleteEvent', this, this.onReturn);
    GlobalModel.instance.addEventListener('getAssistTeamSuccess', this, this.onAssistants);
  }

  protected onReturn(): void {
    this.fightAnew();
    const popup = this.#popup;
    popup?.showView?.commitData();
    popup?.recheHeadData();
  }

  protected onHeroUp({ pos }: HeroUpRequest): void {
    this.model.curSelectHeroIndex = pos - 1;
    this.drawSoon();
    this.fightAnew();
    goOn([10105]);
  }

  protected onTeamChange(): void {
    const first = DataManager.upHeros?.findIndex(({ heroInfo }) => heroInfo) ?? 0;
    this.model.curSelectHeroIndex = Math.max(first, 0);
    this.drawSoon();
    this.fightAnew();
  }

  protected onAssistants(): void {
    GlobalModel.instance.doGetTeam();
    this.fightAnew();
  }

  /** The fight above the window goes on with the heroes who stand in the team now. */
  protected fightAnew(): void {
    home()?.mapView.isShowPan();
  }

  // Levels

  #listenToLevels(): void {
    const { model } = this;
    model.addEventListener(Const.HERO_LEVEL_UP_SUCCESS_EVENT, this, this.onLevelUp);
    model.addEventListener(Const.HERO_LEVEL_UP_RATE_SUCCESS_EVENT, this, this.onRate);
    model.addEventListener(Const.HERO_LEVEL_UP_FAIL_EVENT, this, this.onLevelUpFailed);
    model.addEventListener(Const.HERO_EQUIP_SUCCESS_EVENT, this, () => goOn([10604]));
    model.addEventListener(Const.HERO_EQUIP_ONE_LEVEL_EVENT, this, this.onStrengthened);
  }

  protected onLevelUp(isPreview: boolean, reply: NextStep & { pid: number }): void {
    if (isPreview) {
      this.#showNext('level', reply.pid, reply);
      this.#heroChanged();
    } else {
      this.#celebrate('level', reply.pid);
      play('levelup');
    }
  }

  /** Also tells popups about the hero, which draw the chance of the next level-up. */
  protected onRate(): void {
    this.#heroChanged();
  }

  protected onLevelUpFailed(): void {
    goOn([10403, 11203, 11204]);
    this.#heroChanged();
  }

  protected onStrengthened(spentSilver: number): void {
    speaker.toast(text('formation_yjqhcg', StringHelper.formatNumber(spentSilver)));
    play('qianghua');
    this.drawSoon();
  }

  // What the training popups do

  #listenToTraining(): void {
    const { model } = this;
    const game = GlobalModel.instance;
    for (const [event, kind] of [
      [Const.HERO_RELIVE_UP_SUCCESS_EVENT, 'advance'],
      [Const.HERO_UP_STARREW_EVENT, 'star'],
      [Const.HERO_RELIFE_EVENT, 'rebirth'],
    ] as const)
      model.addEventListener(event, this, (pid, returned) => this.onTrained(kind, pid, returned));
    model.addEventListener(Const.HERO_RELIVE_NEXT_SUCCESS_EVENT, this, (reply, { pid }) =>
      this.#showNext('advance', pid, reply),
    );
    model.addEventListener(Const.HERO_HERO_EVOLVE_EVENT, this, this.onEvolved);
    model.addEventListener(Const.HERO_EVOLVED_EVENT, this, this.onNextForm);
    model.addEventListener(Const.HERO_EQUIP_CHA_WASH_EVENT, this, () =>
      this.#train((tab) => tab.initData?.()),
    );
    model.addEventListener(Const.HERO_EQUIP_GROWN_UP_EVENT, this, (pid) => this.onGrown('growth', pid));
    model.addEventListener(Const.HERO_HERO_INTIMACY_UP_EVENT, this, (pid) => this.onGrown('favour', pid));
    model.addEventListener(Const.HERO_FETISH_EVENT, this, (type) =>
      this.#train((tab) => tab.addartifact?.(type)),
    );
    model.addEventListener(Const.HERO_MOUNT_EVENT, this, (type) =>
      this.#train((tab) => tab.addPetgod?.(type)),
    );
    for (const event of ['getArtifactDataEvent', 'getPetgodDataEvent'] as const)
      game.addEventListener(event, this, this.onGearTrained);
  }

  /** What was put into heroes that were used up comes back, and so does what rebirths have cost. */
  protected onTrained(kind: Training, pid: number, returned: ResourceValue[]): void {
    if (kind === 'rebirth')
      this.#showReturned(kind, pid, returned, text('develop_begunAnew'), text('develop_rebirthsReturned'));
    else this.#showReturned(kind, pid, returned, '英雄返还', '材料英雄返还');
  }

  protected onEvolved(isPreview: boolean, reply: HeroUpStarResponse): void {
    if (isPreview) return this.#showNext('star', reply.pid, reply);
    this.#showReturned('star', reply.pid, reply.values, text('formation_sxcg'), text('formation_fhzy'));
    play('evolution');
  }

  protected onNextForm(reply: HeroEvolveResponse, { pid, ischeck }: HeroEvolveRequest): void {
    if (ischeck === 1) return this.#showNext('form', pid, reply);
    this.#celebrate('form', pid);
    play('evolution');
  }

  protected onGrown(kind: Training, pid: number): void {
    this.#celebrate(kind, pid);
    play('levelup');
  }

  protected onGearTrained(step: GearStep, pid: number): void {
    this.#train((tab) => tab.upDataFact?.(step, pid));
  }

  /** What has come back is seen first: the praise would lie over it. */
  #showReturned(kind: Training, pid: number, returned: ResourceValue[], title: string, from: string): void {
    const closed = (): void => this.#celebrate(kind, pid);
    if (!returned.length) return closed();
    this.#train((tab) => tab.commitData());
    RewardPopup.Show(returned, title, from, { closed });
  }

  /** The player may have turned to another hero or another tab before the answer came, where nothing was done. */
  #celebrate(kind: Training, pid: number): void {
    this.#train((tab) => (isAbout(tab, kind, pid) ? tab.invalidNow() : tab.commitData()));
  }

  /** Lets the open tab know, and everybody who shows the hero. */
  #train(tell: (tab: TrainingTab) => unknown): void {
    const popup = this.#popup;
    if (popup?.showView) tell(popup.showView);
    this.#heroChanged();
    popup?.recheHeadData();
  }

  /** What the next step would bring is only of use where that hero is still being trained. */
  #showNext(kind: Training, pid: number, next: NextStep): void {
    const tab = this.#popup?.showView;
    if (tab && isAbout(tab, kind, pid)) tab.setNextData?.(next);
  }

  get #popup(): TrainingPopup | undefined {
    return GlobalModel.instance.isFormationBool ? this.view.developPopup : this.view.cueDevelopPopup;
  }

  #heroChanged(): void {
    GlobalModel.instance.dispatchEvent('HeroUpLevel');
    this.drawSoon();
  }
}

const isAbout = (tab: TrainingTab, kind: Training, pid: number): boolean =>
  tab.trains === kind && tab.Data?.heroValue?.pid === pid;

const home = () => ModuleManager.getViewByName('HangupThree');
const play = (name: string): void => sound.playSound(GameConfig.getSoundPath(name));

/** Ends a step of the tutorial. */
function goOn(steps: readonly number[]): void {
  if (steps.includes(DataManager.userValue.step_point)) GuidePopup.instance.onDelayGuide();
}
