import { Countdown } from '#controls/Countdown';
import { CheckBattleView } from '#controls/dialogs/CheckBattleView';
import { goTo } from '#controls/goTo';
import { CityUserInfoView } from '#controls/hud/CityUserInfoView';
import { jumpToEntry } from '#controls/hud/navigation';
import { showPopup } from '#controls/popups';
import { Slot } from '#data/Slot';
import type { Button } from '#engine/Button';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import { sound } from '#engine/Sound';
import { sceneView } from '#engine/View';
import { AnimHelper } from '#helpers/AnimHelper';
import { isFeatureOpen } from '#helpers/openConditions';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { Celebration } from './Celebration';
import { Challenge } from './Challenge';
import { Contacts } from './Contacts';
import {
  contests,
  features,
  fixed,
  type HomeEntry,
  isHidden,
  isOffered,
  isRed,
  offers,
  openingOf,
  pictureOf,
} from './entries';
import { FloorCard } from './FloorCard';
import { HangupThreeMapView } from './fight/HangupThreeMapView';
import { greet } from './greetings';
import { chatLine } from './guide/chatLine';
import { Tracker } from './guide/Tracker';
import { HangupThreeConst } from './HangupThreeConst';
import type { HangupThreeModel } from './HangupThreeModel';
import { openEntry, openModuleAt, openStraightPackage } from './jumps';
import { HangupThreeFastView } from './popups/floor/HangupThreeFastView';
import { HangupThreeClearPopup } from './popups/rewards/HangupThreeClearPopup';
import { HangupThreeOfflinePopup } from './popups/rewards/HangupThreeOfflinePopup';
import { HangupThreeRewPopup } from './popups/rewards/HangupThreeRewPopup';
import { HangupThreeStarRewardView } from './popups/rewards/HangupThreeStarRewardView';
import { SideList } from './SideList';

const Scene = sceneView<typeof import('./ui/HangupThreeModule.scene').default>(
  'modules/hangupThree/ui/HangupThreeModule',
);

/** As soon as it is open, the contests of all servers stand here, and say when they open. */
const BATTLEFIELD = 81;
/** Income is never asked for more often, whatever the server says; in seconds. */
const SHORTEST_ROUND = 5;

/** The home screen: every feature is reached from here, and every battle leads back to it. */
export class HangupThreeView extends Scene {
  declare model: HangupThreeModel;
  /** The bar over this screen, as soon as it was shown. */
  userInfoView: CityUserInfoView | undefined;
  /** The idle fight; it goes on as long as it is on display. */
  readonly mapView: HangupThreeMapView = HangupThreeMapView.create();
  #isReady = false;
  celebration!: Celebration;
  #challenge!: Challenge;
  #card!: FloorCard;
  #tracker!: Tracker;
  #offers!: SideList;
  #features!: SideList;
  #nextIncome = new Countdown(
    this,
    (seconds) => (this.BuyTime.text = StringHelper.formatTime4(seconds)),
    () => this.model.onHangupHandler(),
  );

  // Showing

  createUserInfoView(): void {
    this.userInfoView ??= this.addChild(CityUserInfoView.create<CityUserInfoView>());
  }

  /** Runs whenever the screen is shown; only now the player is known. */
  init(): void {
    sound.playMusic(GameConfig.getMusicPath('main_bg'));
    this.clearActivity();
    this.onOpenGui();
    if (this.#isReady) return;
    this.#isReady = true;
    this.celebration.resume();
    void greet();
  }

  override settle(model: HangupThreeModel): void {
    super.settle(model);
    this.mapView.settle(model);
    this.isShowyHangupBattle(true);
    this.#challenge = new Challenge(model);
    this.celebration = new Celebration(model);
    this.#card = new FloorCard(this, model);
    this.#tracker = new Tracker(this);
  }

  override initUI(): void {
    this.#offers = new SideList({
      frame: this.TopImg,
      inner: this.TopP,
      list: this.TopList,
      fold: this.BtnTop,
    });
    this.#features = new SideList({
      frame: this.BottomImg,
      inner: this.BottomP,
      list: this.BottomList,
      fold: this.BtnChange,
    });
    new Contacts(this);
    this.BtnBattle.visible = GameConfig.isDebugger;
  }

  override initEvent(): void {
    const taps: [Node, () => unknown][] = [
      [this.BtnNewEvent, this.onClickBtnNewEvent],
      [this.FlootNumDesc, this.onFlootNumDesc],
      [this.BtnBa, this.onFlootNumDesc],
      [this.BtnBuy, this.onBtnBuy],
      [this.GoldBaImg, this.onBtnBuy],
      [this.BtnCollectStar, this.onClickBtnCollectStar],
      [this.BtnSetStar, this.openRewPopup],
      [this.BtnFast, this.onClickBtnFast],
      [this.BtnBuddy, () => showPopup('FormationSelectPopup')],
      [this.BtnDetailed, () => showPopup('GuideListPopup')],
      [this.BtnLeaderboard, () => goTo('Leaderboard')],
      [this.Mail, () => goTo('Mail')],
      [this.Friend, () => goTo('Friend')],
      [this.ChatFrame, () => goTo('Chat')],
      [this.BtnBattle, CheckBattleView.Show],
      ...this.#fixed().map(([button], index): [Node, () => unknown] => [
        button,
        () => openEntry(fixed[index]!),
      ]),
      ...this.#contests().map(([button], index): [Node, () => unknown] => [
        button,
        () => openEntry(contests[index]!),
      ]),
    ];
    for (const [node, tap] of taps) node.addEventListener('click', this, tap);
  }

  // Drawing

  override commitData(): void {
    const { hangupValue } = this.model;
    if (!hangupValue) return;
    this.#card.drawPlace();
    this.isSxJl();
    this.starReward();
  }

  /** Counts down to the next income of the idle fight, and collects it then. */
  startHangupTimer(): void {
    this.#nextIncome.start(Math.max(this.model.hangupValue!.ctime, SHORTEST_ROUND));
  }
  stopHangupTimer(): void {
    this.#nextIncome.stop();
  }

  /** Whether the income of the time away waits in the chest. */
  isSxJl(): void {
    this.BuyRed.visible = this.#wasAway;
  }

  starReward(): void {
    this.#card.drawRewards();
  }

  /** What the player can do next may have changed. */
  onOpenGui(): void {
    this.#tracker.draw();
  }

  /** Somebody has written something. */
  onChatMessage(): void {
    const { chatMessage } = GlobalModel.instance;
    const line = chatMessage && chatLine(chatMessage);
    if (line) this.ChatInputLabel.html = line;
  }

  /** Entries come, go and light up with the player's level, the activities and the red dots. */
  clearActivity(): void {
    for (const [index, [button, opening, red]] of this.#fixed().entries()) {
      const entry = fixed[index]!;
      button.visible = !isHidden(entry);
      red.visible = isRed(entry);
      showOpening(button, opening, entry);
    }
    for (const [index, [button, opening]] of this.#contests().entries()) {
      button.visible = isFeatureOpen(BATTLEFIELD);
      showOpening(button, opening, contests[index]!);
    }
    this.ChampionRed.visible = isRed(contests[1]);
    this.#offers.entries = offers.filter(isOffered);
    this.#features.entries = features;
    const { ext_icon: slots } = DataManager.userValue;
    this.MailRed.visible = slots[Slot.mail] === 1;
    this.FriendRed.visible = slots[Slot.friendApplications] === 1;
    this.LeaderboardRed.visible = Slot.leaderboard.some((slot) => slots[slot] === 1);
  }

  /** Hides the idle fight while another one runs. */
  isShowyHangupBattle(isShown: boolean): void {
    if (isShown) this.BattleBox.addChildAt(this.mapView, 0);
    else this.mapView.removeSelf();
  }

  /** Lets the challenge button draw attention. */
  isBattleAmin(isOn = false): void {
    AnimHelper.planAndStopAnim('BtnBattleAmin', isOn, this);
  }

  /** Celebrates new levels; not before the player is done with what is open. */
  playLevelUpAnim(oldLevel?: number): void {
    this.celebration.await(oldLevel);
  }

  // The challenge

  /** The heroes of the last fight for a floor, as its request names them. */
  get curFightHeroStr(): string | undefined {
    return this.model.lineUp;
  }
  onClickBtnNewEvent(): void {
    this.#challenge.start();
  }
  FloorBoxRew(): void {
    this.#challenge.goOn();
  }

  // Ways to other screens

  onClickNavigatons(entry: Parameters<typeof openEntry>[0]): void {
    openEntry(entry);
  }
  gotoModule(name: string, index: number): void {
    if (name === 'Hangup') {
      if (index === 2) this.onClickBtnFast();
    } else openModuleAt(name, index);
  }
  ordinaryGotoModel(name: string, index: number): void {
    jumpToEntry(name, index);
  }
  openModel(name: string): void {
    ModuleManager.openByClass(name, undefined, false, false, false);
  }
  onBtnzcdlb(): void {
    openStraightPackage();
  }

  // Popups of this module

  openRewPopup(): void {
    HangupThreeClearPopup.Show(this.model);
  }
  get clearRewPopup(): HangupThreeClearPopup | undefined {
    return HangupThreeClearPopup.current<HangupThreeClearPopup>();
  }
  get collectStarView(): HangupThreeStarRewardView | undefined {
    return HangupThreeStarRewardView.current<HangupThreeStarRewardView>();
  }
  onClickBtnFast(): void {
    HangupThreeFastView.Show(this.model);
  }
  openOfflinePopup(): void {
    HangupThreeOfflinePopup.Show(this.model);
  }
  protected onClickBtnCollectStar(): void {
    HangupThreeStarRewardView.Show(this.model);
  }
  protected onFlootNumDesc(): void {
    this.#challenge.look();
  }
  get #wasAway(): boolean {
    return (DataManager.userValue.gj?.mtime ?? 0) > 0;
  }
  /** The chest holds the income of the time away, or else what the idle fight has brought since the last look. */
  protected onBtnBuy(): void {
    const { model } = this;
    if (this.#wasAway) return this.openOfflinePopup();
    model.once(HangupThreeConst.GET_HANGUP_INFO_EVENT, this, this.#openChest);
    model.doGetHangupInfo();
  }
  #openChest(): void {
    // Where the question found the connection lost for hours, the way back has offered their income.
    if (this.#wasAway) return;
    const { earned, hangupValue } = this.model;
    this.model.earned = [];
    HangupThreeRewPopup.Show(earned, hangupValue!.gid);
  }

  /** The entries that stay in their place, each with what says when it opens, and its red dot. */
  #fixed(): [Button, Label, Node][] {
    return [
      [this.BtnRend1, this.Opening1, this.BtnRed1],
      [this.BtnRend2, this.Opening2, this.BtnRed2],
      [this.BtnRend3, this.Opening3, this.BtnRed3],
      [this.BtnRend4, this.Opening4, this.BtnRed4],
      [this.Btnzcdlb, this.czOpening, this.czRed],
    ];
  }

  /** Each with what says when it opens. */
  #contests(): [Button, Label][] {
    return [
      [this.CrossServiceArena, this.CrossServiceOpening],
      [this.BtnChampionGame, this.ChampionOpening],
    ];
  }
}

/** A closed entry tells when it opens instead of showing its picture. */
function showOpening(button: Button, opening: Label, entry: HomeEntry): void {
  button.skin = pictureOf(entry);
  opening.text = openingOf(entry);
}
