import { Countdown } from '#controls/Countdown';
import { CheckBattleView } from '#controls/dialogs/CheckBattleView';
import { goTo } from '#controls/goTo';
import { HeroFightSelectPopup } from '#controls/HeroFightSelectPopup';
import { CityUserInfoView } from '#controls/hud/CityUserInfoView';
import { jumpToEntry } from '#controls/hud/navigation';
import { hasPopup, showPopup } from '#controls/popups';
import type { HeroSelectData } from '#data/selection';
import type { Node } from '#engine/Node';
import { sound } from '#engine/Sound';
import { sceneView } from '#engine/View';
import { speaker } from '#framework/speaker';
import { AnimHelper } from '#helpers/AnimHelper';
import { HeroHelper } from '#helpers/HeroHelper';
import { isFeatureOpen } from '#helpers/openConditions';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalConst } from '#managers/GlobalConst';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';
import { Challenge } from './Challenge';
import { Contacts } from './Contacts';
import { features, fixed, isHidden, isOffered, isRed, offers } from './entries';
import { FloorCard } from './FloorCard';
import { HangupThreeMapView } from './fight/HangupThreeMapView';
import { greet } from './greetings';
import { HangupThreeConst } from './HangupThreeConst';
import type { HangupThreeModel } from './HangupThreeModel';
import { openEntry, openModuleAt, openStraightPackage } from './jumps';
import { SideList } from './SideList';

const Scene = sceneView<typeof import('./ui/HangupThreeModule.scene').default>(
  'modules/hangupThree/ui/HangupThreeModule',
);

/** The battlefield's contests are reached from here as soon as it is open. */
const BATTLEFIELD = 81;
const MAIL_SLOT = 13;

/** The home screen: every feature is reached from here, and every battle leads back to it. */
export class HangupThreeView extends Scene {
  declare model: HangupThreeModel;
  /** The bar over this screen, as soon as it was shown. */
  userInfoView: CityUserInfoView | undefined;
  /** The idle fight; it goes on as long as it is on display. */
  readonly mapView: HangupThreeMapView = HangupThreeMapView.create();
  #isReady = false;
  #challenge!: Challenge;
  #card!: FloorCard;
  #offers!: SideList;
  #features!: SideList;
  #nextIncome = new Countdown(this, (seconds) => {
    this.BuyTime.text = StringHelper.formatTime4(seconds);
  });

  // Showing

  createUserInfoView(): void {
    this.userInfoView ??= this.addChild(CityUserInfoView.create<CityUserInfoView>());
  }

  /** Runs whenever the screen is shown; only now the player is known. */
  init(): void {
    sound.playMusic(GameConfig.getMusicPath('main_bg'));
    this.clearActivity();
    if (this.#isReady) return;
    this.#isReady = true;
    greet();
  }

  override settle(model: HangupThreeModel): void {
    super.settle(model);
    this.mapView.settle(model);
    this.isShowyHangupBattle(true);
    this.#challenge = new Challenge(model, () => this.#openFloorBox());
    this.#card = new FloorCard(this, model);
  }

  override initUI(): void {
    this.#offers = new SideList({
      frame: this.TopImg,
      inner: this.TopP,
      list: this.TopList,
      fold: this.BtnTop,
    });
    this.#features = new SideList({
      ...{ frame: this.BottomImg, inner: this.BottomP, list: this.BottomList, fold: this.BtnChange },
    });
    new Contacts(this);
    this.BuddyName.text = DataManager.GetLanguage('hangup_array');
    this.LeaderboardLab.text = DataManager.GetLanguage('formation_leaderboard');
    this.BtnDetailed.label = DataManager.GetLanguage('guides_zy');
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
      [this.CrossServiceArena, () => goTo('CrossServiceArena')],
      [this.BtnChampionGame, () => goTo('ChampionGame')],
      [this.Mail, () => goTo('Mail')],
      [this.Friend, () => goTo('Friend')],
      [this.ChatFrame, () => goTo('Chat')],
      [this.BtnBattle, CheckBattleView.Show],
      ...this.#fixed().map(([button], index): [Node, () => unknown] => [
        button,
        () => openEntry(fixed[index]!),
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

  /** Counts down to the next income of the idle fight. */
  showNextIncome(seconds: number): void {
    this.#nextIncome.start(seconds);
  }

  /** Whether the income of the time away waits in the chest. */
  isSxJl(): void {
    this.BuyRed.visible = (DataManager.userValue.gj?.mtime ?? 0) > 0;
  }

  starReward(): void {
    this.#card.drawRewards();
  }

  /** Entries come, go and light up with the player's level, the activities and the red dots. */
  clearActivity(): void {
    for (const [index, [button, red]] of this.#fixed().entries()) {
      button.visible = !isHidden(fixed[index]!);
      red.visible = isRed(fixed[index]!);
    }
    this.#offers.entries = offers.filter(isOffered);
    this.#features.entries = features;
    this.MailRed.visible = DataManager.userValue.ext_icon[MAIL_SLOT] === 1;
    for (const contest of [this.CrossServiceArena, this.BtnChampionGame])
      contest.visible = isFeatureOpen(BATTLEFIELD);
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

  playLevelUpAnim(oldLevel: number): void {
    sound.playSound(GameConfig.getSoundPath('levelup'));
    if (hasPopup('UpgradeMainPopup')) void showPopup('UpgradeMainPopup', oldLevel);
    // Nothing else would let the stories go on that wait for the notice.
    else GlobalConst.UpLevel = 0;
  }

  // The challenge

  /** The heroes of the last fight for a floor, as its request names them. */
  get curFightHeroStr(): string | undefined {
    return this.#challenge.heroes;
  }
  onClickBtnNewEvent(): void {
    this.#challenge.start();
  }
  FloorBoxRew(): void {
    this.#challenge.goOn();
  }
  onSelectHandler(heroes: HeroSelectData[]): void {
    this.#challenge.fight(heroes);
  }
  #openFloorBox(): void {
    HeroFightSelectPopup.Show(LayerManager.modal, this, this.onSelectHandler, HeroHelper.GetCanUpHeroNum());
  }

  // Ways to other screens

  onClickNavigatons(entry: Parameters<typeof openEntry>[0]): void {
    openEntry(entry);
  }
  gotoModule(name: string | undefined, index: number): void {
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
    notBuilt();
  }
  closeRewPopup(): void {}
  onClickBtnFast(): void {
    notBuilt();
  }
  openOfflinePopup(): void {}
  protected onClickBtnCollectStar(): void {
    notBuilt();
  }
  protected onFlootNumDesc(): void {
    notBuilt();
  }
  /** The chest holds the income of the time away, or else what the idle fight has brought since the last look. */
  protected onBtnBuy(): void {
    const { model } = this;
    if ((DataManager.userValue.gj?.mtime ?? 0) > 0) {
      model.doHangupReward(1);
      return;
    }
    model.once(HangupThreeConst.GET_HANGUP_INFO_EVENT, this, this.#openChest);
    model.doGetHangupInfo();
  }
  #openChest(): void {
    const { earned } = this.model;
    this.model.earned = [];
    const text = DataManager.GetLanguage;
    if (earned.length) speaker.rewards(text('挂机奖励'), text('恭喜您获得以下物品'), earned);
    else speaker.toast(text('hangup_emptychest'));
  }

  /** The entries that stay in their place, each with its red dot. */
  #fixed(): [Node, Node][] {
    return [
      [this.BtnRend1, this.BtnRed1],
      [this.BtnRend2, this.BtnRed2],
      [this.BtnRend3, this.BtnRed3],
      [this.BtnRend4, this.BtnRed4],
      [this.Btnzcdlb, this.czRed],
    ];
  }
}

const notBuilt = (): void => speaker.toast(DataManager.GetLanguage('common_nomodulelabel'));
