/*
 * Ties the home screen's view to its model and to the game-wide events on GlobalModel. The
 * listeners are hung up in initialize, the view is set up when it is added to the stage, and
 * refresh draws what is known before it asks the server for more. Answers go through the model,
 * which stores them first and then sends an event, so the handlers here can read the model and
 * redraw the view and open popups. Some handlers ask again, as onInfo does when the player's floor
 * is not the loaded one.
 */
import { goTo } from '#controls/goTo';
import { whenHome, whenIdle } from '#controls/page';
import { whenUncovered } from '#controls/Popup';
import { showPopup } from '#controls/popups';
import { FormationRedAlert } from '#controls/redDots/FormationRedAlert';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import type { ResourceValue } from '#data/messages/common';
import type { PushPlotInfo } from '#data/messages/push';
import { ResourceType } from '#data/ResourceType';
import { Slot } from '#data/Slot';
import { Logger } from '#engine/Logger';
import { Controller } from '#framework/Controller';
import { speaker } from '#framework/speaker';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalConst } from '#managers/GlobalConst';
import { GlobalModel } from '#managers/GlobalModel';
import { isFighting } from '#managers/isFighting';
import { ModuleManager } from '#managers/ModuleManager';
import { UpdateManager } from '#managers/UpdateManager';
import { LoadServiceBar } from '#network/LoadServiceBar';
import { reportsPlayers } from '#platform/channels';
import { PlatformManager } from '#platform/PlatformManager';
import { noteOnlineRewards } from './entries';
import { HangupThreeConst as Const } from './HangupThreeConst';
import type { HangupThreeModel } from './HangupThreeModel';
import type { HangupThreeView } from './HangupThreeView';
import { HangupThreeFastView } from './popups/floor/HangupThreeFastView';
import { HangupThreeFightPopup } from './popups/floor/HangupThreeFightPopup';
import { HangupThreeFloorBoxView } from './popups/floor/HangupThreeFloorBoxView';
import { HangupThreeOfflinePopup } from './popups/rewards/HangupThreeOfflinePopup';
import { text } from '#helpers/text';

const FORMATION_DELAY = 300;
const PURCHASE_DELAY = 200;
const THINGS_DELAY = 200;
/** Below this the bar counts the silver that the idle fight shows at once, before the server tells it. */
const LITTLE_SILVER = 10_000;

/** What may change the next task. */
const taskEvents = [
  ...(['GetGuideInfoSuccess', 'GetGuideInfoTuisong', 'GetGuideRewardSuccess'] as const),
  ...(['GmissionUpSuccessEvent', 'GachievementGetUpSuccessEvent', 'playerLevelUp'] as const),
];

/** What may change entries or their red dots: a push, the player's record, the activities, an answer, new mail. */
const redEvents = [
  ...(['TypeRedDisplay', 'RefreshUserData', 'pulistTemporary', 'playerRedSuccessEvent'] as const),
  ...(['GetMailPushSuccessEvent', 'ContactRed'] as const),
];

/** Keeps the home screen and its bar up to date with the idle floors and with everything else in the game. */
export class HangupThreeController extends Controller<HangupThreeModel, HangupThreeView> {
  /**
   * True from the moment an offer is handed to whenHome until it runs. Both refresh and onOffline
   * can ask in that time, and the flag keeps them to a single waiting offer.
   */
  #isOffering = false;

  override initialize(): void {
    const { view } = this;
    view.addEventListener('added', this, this.onViewStart);
    view.addEventListener('removed', this, this.onViewRemoved);
    this.#listenToFloors();
    this.#listenToPlayer();
    this.#listenToOthers();
  }

  protected onViewStart(): void {
    this.view.createUserInfoView();
    this.view.init();
    UpdateManager.instance.delayCall(this, this.onHangupDelay, FORMATION_DELAY);
  }

  /** Nobody waits for it: what is known already can be played with. */
  override refresh(): void {
    LoadServiceBar.instance.quietly(() => this.#renew());
  }
  #renew(): void {
    const { model, view } = this;
    view.invalidNow();
    view.userInfoView?.invalidNow();
    this.checkHeroes();
    GlobalModel.instance.DoInitializeAfterData();
    model.doGetHangupInfo();
    // On a first visit hangupValue is still undefined, and onInfo asks for the floor once the
    // answer is in. On later visits the floor known from before is renewed without waiting for
    // that answer.
    if (model.hangupValue) this.askForFloor();
    this.offerOfflineReward();
    // The page may have been closed before the celebration.
    if (DataManager.userValue.ext_icon[Slot.levelPresent] === 1) view.playLevelUpAnim();
  }

  /** Whatever the idle fight brings meanwhile is collected on the way back. */
  protected onViewRemoved(): void {
    Logger.log('退出挂机界面');
    this.view.stopHangupTimer();
    // The call set up in onViewStart may still be pending when the page closes quickly; left
    // alone, it could open the line-up after the page has gone.
    UpdateManager.instance.removeDelayCall(this, this.onHangupDelay);
  }

  /** The line-up stands below the fight until the player closes it. */
  protected onHangupDelay(): void {
    if (!ModuleManager.showingWindow && ModuleManager.getModuleByName('Formation')?.view)
      this.view.openModel('Formation');
    const gifts = Object.values(DataManager.getJson('JsonHangupGift'));
    // Only gifts at a multiple of five stars count, and each stands for five floors: gifts at 5,
    // 10, 12 and 15 give 3 × 5 = 15.
    this.model.fooltTopNum = 5 * gifts.filter(({ star }) => star % 5 === 0).length;
  }

  /** It covers nothing that the player has open. What came of a purchase whose answer was lost with the connection is read first. */
  protected offerOfflineReward(): void {
    // An open popup is passed on to the view at once. Otherwise the offer waits until the player
    // is home.
    if (HangupThreeOfflinePopup.current()) this.view.openOfflinePopup();
    else if (!this.#isOffering) {
      this.#isOffering = true;
      whenHome(() => this.#offerOfflineReward());
    }
  }
  /**
   * The record is read here and not when the offer was made. Income that was claimed during the
   * wait has its mtime set to 0 by the model, so it is not offered a second time.
   */
  #offerOfflineReward(): void {
    this.#isOffering = false;
    const { gj, step_point: step } = DataManager.userValue;
    if (gj && gj.mtime > 0 && step === 0) this.view.openOfflinePopup();
  }

  // The idle floors

  #listenToFloors(): void {
    const { model, view } = this;
    model.addEventListener(Const.GET_HANGUP_INFO_EVENT, this, this.onInfo);
    model.addEventListener(Const.GET_HANGUP_FLOOR_INFO_EVENT, this, this.onFloor);
    model.addEventListener(Const.GET_HANGUP_FLOOR_MOPUP_EVENT, this, this.drawFloorPopups);
    model.addEventListener(Const.GET_HANGUP_FLOOR_GIFT_EVENT, this, this.onGift);
    model.addEventListener(Const.GET_HANGUP_FLOOR_GIFT_FAIL_EVENT, this, this.onGiftAnswered);
    model.addEventListener(Const.GET_HANGUP_FLOOR_STAR_EVENT, this, this.onStars);
    model.addEventListener(Const.GET_HANGUP_CLEAR_EVENT, this, this.onPassRewards);
    model.addEventListener(Const.GET_HANGUP_OFFLINE_EVENT, this, this.onOffline);
    model.addEventListener(Const.ADD_GOLD_HANGUP, this, this.onGain);
    model.addEventListener(Const.CITY_LIST_RED, this, this.refreshRed);
    model.addEventListener(Const.GET_HANGUP_SXJL_EVENT, view, view.isSxJl);
    // The celebration is looked up while the listeners are hung up, so the view must have it
    // before initialize runs; the same goes for mapView in #listenToPlayer.
    model.addEventListener(Const.LEVEL_PRESENT, view.celebration, view.celebration.onPresent);
    model.addEventListener(Const.LEVEL_PRESENT_REFUSED, view.celebration, view.celebration.showNews);
    model.addEventListener(Const.EXTIOC_ACC_EVENT, view, view.clearActivity);
    model.addEventListener(Const.SHOWCLEAR_BATTLE, view, view.isShowyHangupBattle);
  }

  /**
   * The model sends this event only after it has stored hangupValue, which the assertion below
   * relies on.
   */
  protected onInfo(): void {
    const { model, view } = this;
    view.invalidNow();
    // The answer can come after the page was closed. Without a stage the timer stays off, because
    // onViewRemoved has already had its turn to stop it.
    if (view.stage) view.startHangupTimer();
    // A fight that was taken up again may have led on.
    const { gid } = model.hangupValue!;
    // If floor 12 is loaded and the answer names 13, the details of 13 are asked for; if both are
    // 12, no request is made. The model copies the floor of that reply into gid, so the two agree
    // afterwards.
    if (model.curFloorValue?.floor !== gid) model.doGetHangupFloorInfo(gid);
    ModuleManager.getControllerByName('Formation')?.onPlayListLevelUp();
  }

  protected onFloor(): void {
    const { view } = this;
    view.invalidNow();
    view.collectStarView?.invalidNow();
    this.drawFloorPopups();
    view.FloorBoxRew();
    view.mapView.onFloor();
    GlobalModel.instance.dispatchEvent('hangup_floor_event');
    ModuleManager.getControllerByName('Formation')?.onPlayListLevelUp();
  }

  /**
   * Also answers a mop-up on its own: the model has then lowered cnum in the loaded floor, so the
   * popups can be redrawn without a new request. Those that are not open are skipped.
   */
  protected drawFloorPopups(): void {
    HangupThreeFloorBoxView.current()?.invalidNow();
    HangupThreeFightPopup.current()?.invalidNow();
    HangupThreeFastView.current()?.invalidNow();
  }

  /**
   * Reached after a refusal as well as from onGift, so the button is reset whichever way the
   * server answers.
   */
  protected onGiftAnswered(): void {
    HangupThreeFloorBoxView.current<HangupThreeFloorBoxView>()?.resetBtnNextFloor();
  }

  protected onGift(values: ResourceValue[]): void {
    const show = (): void =>
      RewardPopup.Show(values, text('hangup_tgjl'), text('hangup_enternextfloorrewardlabel'));
    // The floor may have brought a new level, too, which the player is reading of.
    if (CustomPopUpManager.isShown('UpgradeMainPopup')) whenUncovered(show);
    else show();
    // This does not wait for the reward popup. The model has marked the claimed gift and sorted
    // the list before sending the event, so the list can be redrawn right away.
    this.onPassRewards();
    this.onGiftAnswered();
  }

  protected onPassRewards(): void {
    this.view.clearRewPopup?.initData();
  }

  protected onStars(): void {
    this.view.starReward();
    this.view.collectStarView?.invalidNow();
  }

  protected onOffline(): void {
    this.view.isSxJl();
    this.offerOfflineReward();
  }

  protected onGain(id: number, amount: number): void {
    if (id !== ResourceType.SilverID) return;
    const { userValue } = DataManager;
    // The animation is given the amount to start from, as in the playerSilver listener: a record
    // of 50,000 and a gain of 300 make it start at 49,700.
    this.view.userInfoView?.playSilverAnim(userValue.silver - amount);
    // At 9,900 a gain of 300 makes 10,200, and from then on nothing is added here until the record
    // drops below the limit again.
    if (userValue.silver < LITTLE_SILVER) userValue.silver += amount;
    this.view.userInfoView?.invalidNow();
  }

  // The player

  #listenToPlayer(): void {
    const { view } = this;
    const bus = GlobalModel.instance;
    bus.addEventListener('playerLevelUp', this, this.onPlayerLevelUp);
    // These listeners exist before onViewStart has made the user bar. The arrow functions
    // therefore look it up when the event comes, and do nothing while it is missing.
    bus.addEventListener('playerSilver', this, (old) => view.userInfoView?.playSilverAnim(old));
    bus.addEventListener('playerGold', this, (old) => view.userInfoView?.playGoldAnim(old));
    bus.addEventListener('playerPower', this, (old) => view.userInfoView?.announcePower(old));
    bus.addEventListener('UpdatePushResources', this, () => view.userInfoView?.invalidNow());
    bus.addEventListener('RefreshUserData', this, () => view.userInfoView?.invalidNow());
    bus.addEventListener('monthlyBuyCard', this, this.onPurchase);
    bus.addEventListener('OnlineRewardsUpSuccessEvent', this, this.onOnlineRewards);
    bus.addEventListener('HeroUpLevel', view.mapView, view.mapView.upBattleRender);
    bus.addEventListener('PersonalPlayerEvent', view.mapView, view.mapView.upBattleRender);
    for (const event of redEvents) bus.addEventListener(event, this, this.refreshRed);
    // The loop above already redraws the dots for this event; this second listener asks
    // GlobalModel about the mail slot in particular.
    bus.addEventListener('GetMailPushSuccessEvent', GlobalModel.instance, () =>
      GlobalModel.instance.doPlayerRed([Slot.mail]),
    );
    bus.addEventListener('ForMationEvent', this, this.onThingsChanged);
    for (const event of taskEvents) bus.addEventListener(event, view, view.onOpenGui);
  }

  protected onPlayerLevelUp(oldLevel: number): void {
    const { view } = this;
    FormationRedAlert.instance.upHeroList();
    // A level gained in a fight is not celebrated here. #renew makes up for it on the next refresh
    // if the player's record still has the levelPresent slot at 1.
    if (!isFighting()) view.playLevelUpAnim(oldLevel);
    view.clearActivity();
    view.userInfoView?.invalidNow();
    view.userInfoView?.limitImg();
    const channel = GameConfig.LOGIN_PLATFORM;
    if (reportsPlayers(channel)) PlatformManager.instance.ExtraFunction('1');
    else if (channel === 'kvt_android') PlatformManager.instance.ExtraFunction('4');
  }

  protected refreshRed(): void {
    this.view.clearActivity();
    this.view.userInfoView?.missRed();
    this.view.starReward();
  }

  protected onOnlineRewards(): void {
    noteOnlineRewards();
    this.view.clearActivity();
  }

  /** Things come many at a time; what they allow is worked out once for all of them. */
  protected onThingsChanged(): void {
    UpdateManager.instance.delayCall(this, this.checkHeroes, THINGS_DELAY);
  }
  /**
   * Runs directly from #renew and delayed from onThingsChanged. The hero alerts are brought up to
   * date before the red dots are drawn.
   */
  protected checkHeroes(): void {
    FormationRedAlert.instance.upHeroList();
    this.refreshRed();
  }

  /** Mop-ups and bonuses depend on what was bought. */
  protected onPurchase(): void {
    if (this.model.hangupValue) UpdateManager.instance.delayCall(this, this.askForFloor, PURCHASE_DELAY);
    this.view.invalidNow();
  }
  /**
   * Needs a known floor. Both places that lead here check hangupValue first, and a new caller has
   * to do the same. No difficulty is passed, so the model asks with 1.
   */
  protected askForFloor(): void {
    this.model.doGetHangupFloorInfo(this.model.hangupValue!.gid);
  }

  // Other players, and what the server announces

  #listenToOthers(): void {
    const { view } = this;
    const bus = GlobalModel.instance;
    bus.addEventListener('GetChatSuccessEvent', view, view.onChatMessage);
    bus.addEventListener('pushBoardRess', this, (line) => view.userInfoView?.textBordc(line));
    bus.addEventListener('pushRedEvent', this, (envelope) => view.userInfoView?.pushRedEnvelope(envelope));
    bus.addEventListener('getPlotUpSuccessEvent', this, this.onPlotPush);
    bus.addEventListener('getUpgradeBuildSuccessEvent', this, this.onUpgradeBuild);

    bus.addEventListener('GetFriendAddSuccessEvent', this, () => speaker.toast(text('friend_wait')));
    // Type 0 means that the request was refused; any other value is shown as accepted.
    bus.addEventListener('getFriendApplyUpSuccessEvent', this, ({ type, name }) =>
      speaker.toast(text(type === 0 ? 'friend_refuseapply' : 'friend_agreeapply', name)),
    );
    bus.addEventListener('getFriendOnlineUpSuccessEvent', this, ({ type, characterName }) =>
      speaker.toast(text(type === 0 ? 'friend_offlinetips' : 'friend_onlinetips', characterName)),
    );
    bus.addEventListener('GotoUnion', this, () => {
      if (DataManager.userValue.family_id > 0) goTo('Union');
    });
  }

  /** A story waits for the notice of a new level. */
  protected onPlotPush({ plotId }: PushPlotInfo): void {
    // While UpLevel is 1 the story is only noted, and there is room for one: a second push in that
    // time replaces the first.
    if (GlobalConst.UpLevel === 1) GlobalConst.PlotId = plotId;
    else void showPopup('PlotPopup', plotId);
  }

  /** The player has risen in rank. Its story takes a while, so it waits until nothing else is going on. */
  protected onUpgradeBuild(values: ResourceValue[]): void {
    const title = text('superfirstrecharge_successreceive');
    // The rewards and the title are held by this function until it runs, so the popup shows the
    // values of this very push however long the wait is.
    whenIdle(() =>
      RewardPopup.Show(values, title, text('superfirstrecharge_getrewards'), { isTarget: true }),
    );
  }
}
