import { whenUncovered } from '#controls/Popup';
import { sound } from '#engine/Sound';
import { storage } from '#engine/Storage';
import type { View } from '#engine/View';
import { Controller } from '#framework/Controller';
import { speaker } from '#framework/speaker';
import { Mathf } from '#helpers/Mathf';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { UpdateManager } from '#managers/UpdateManager';
import { LoadServiceBar } from '#network/LoadServiceBar';
import { BattleConst } from './BattleConst';
import type { BattleModel } from './BattleModel';
import { BattlePlayback } from './BattlePlayback';
import type { BattleScene } from './BattleScene';
import { floorGuides } from './results/ways';

/** By then the next battle has begun, if the player has asked for one. */
const CELEBRATION_DELAY = 400;
const RESUME_DELAY = 3000;
const TUNES = 3;
/** Lessons in whose fights the player stays; the last one has a result of another kind. */
const lessonFights = [...floorGuides, 12603];
/** Where the battle is noted that the player did not want to take up again. */
const DECLINED = 'declinedBattle';

/** Leads into a battle and out of it, and passes what arrives on to the playback. */
export class BattleController extends Controller<BattleModel, View & BattleScene> {
  playback!: BattlePlayback;
  #isLeaving = false;
  #isLesson = false;
  /** The cut-off battle that the player was asked about since the game has started. */
  #offered = '';

  override initialize(): void {
    const { model, view } = this;
    const playback = new BattlePlayback(model, view);
    this.playback = playback;
    view.addEventListener('added', this, this.onViewStart);
    view.addEventListener('removed', this, this.onViewRemove);

    model.addEventListener(BattleConst.ENTER_BATTLE_EVENT, this, this.onEnterBattle);
    model.addEventListener(BattleConst.BREAK_OFF_BATTLE_EVENT, this, this.onBreakOff);
    model.addEventListener(BattleConst.EXIT_BATTLE_EVENT, this, this.onExitBattle);
    model.addEventListener(BattleConst.BATTLE_ERROR_EVENT, this, this.onBattleError);

    model.addEventListener(BattleConst.START_BATTLE_EVENT, playback, playback.startBattle);
    model.addEventListener(BattleConst.EXECUTE_BATTLE_COURSE_EVENT, playback, playback.executeNextCourse);
    model.addEventListener(BattleConst.BATTLE_RESULT_EVENT, playback, playback.showOpenFinishView);
    model.addEventListener(BattleConst.INIT_RECEIVE_EVENT, playback, playback.showOpenFinishView);
    model.addEventListener(BattleConst.BATTLE_SKIP_ERROR_EVENT, playback, playback.onSkipRefused);

    const { choosing } = playback;
    model.addEventListener(BattleConst.PLAYER_OPERATE_EVENT, choosing, choosing.operatePlayerOver);
    model.addEventListener(BattleConst.PLAYER_OPERATE_ERROR_EVENT, choosing, choosing.onRefused);
    playback.addEventListener(
      BattleConst.EXECUTE_BATTLE_COURSE_OVER_EVENT,
      choosing,
      choosing.operateNextPlayer,
    );

    GlobalModel.instance.addEventListener('RecoverBattleReadyTips', this, this.onRecoverBattleReadyHandler);
    GlobalModel.instance.addEventListener('playerLevelUp', this, this.onPlayerLevelUp);
  }

  /** A battle has arrived: its music and its field take over. */
  onEnterBattle(): void {
    GlobalModel.instance.dispatchEvent('battleStart');
    // What the battle before has left playing is not what played before the battles.
    if (!isBattleTune(sound.music)) GameConfig.curMusic = sound.music ?? '';
    sound.playMusic(GameConfig.getMusicPath(`fight_bg${Mathf.randRange(1, TUNES)}`));
    CustomPopUpManager.addPopUp(this.view, LayerManager.battle);
    const home = GlobalModel.instance.isZuqThreeView();
    home?.isShowyHangupBattle(false);
    // Nobody walks away from the fight of a lesson.
    this.#isLesson = lessonFights.includes(DataManager.userValue.step_point);
    if (this.#isLesson) home?.userInfoView?.isGuiBoxBool(true);
  }

  /**
   * The player leaves the battle. Whoever hears of its end still finds all of it in the model; when this is over the model
   * is cleared. `flag` is false when a jump to another place ends it.
   */
  onExitBattle(flag = true): void {
    // Some result screens report the end once more when they are closed.
    if (!this.model.isBattle || this.#isLeaving) return;
    this.#isLeaving = true;
    LoadServiceBar.instance.quietly(() => this.#exit(flag));
    this.#isLeaving = false;
  }

  #exit(flag: boolean): void {
    const { model, playback } = this;
    sound.playMusic(GameConfig.curMusic || GameConfig.getMusicPath('main_bg'));
    model.isFailJump = !flag;
    GlobalModel.instance.dispatchEvent('battleFinish', [model.rewardValue?.isWin ?? true]);
    playback.hideOpenFinishView();
    this.#showLevelUp();
    this.leaveField();
    GlobalModel.instance.isZuqThreeModel()?.iscloseHandler();
  }

  /**
   * Another battle takes over. Whoever asked for this one must not take the end of that one for its own; waves are one fight
   * that ends with the last of them.
   */
  onBreakOff(): void {
    const { model, playback } = this;
    if (!playback.awaitsWave)
      GlobalModel.instance.dispatchEvent('battleFinish', [model.rewardValue?.isWin ?? false]);
    this.leaveField();
  }

  onBattleError(): void {
    GlobalModel.instance.dispatchEvent('battleError');
    this.onExitBattle();
  }

  onViewStart(): void {
    if (LayerManager.scene) LayerManager.scene.visible = false;
    void this.playback.startBattle();
  }

  onViewRemove(): void {
    if (LayerManager.scene) LayerManager.scene.visible = true;
    this.playback.clear();
    this.model.clear();
  }

  /** The battle's field goes, and with it the battle. */
  leaveField(): void {
    if (this.#isLesson) GlobalModel.instance.isZuqThreeView()?.userInfoView?.isGuiBoxBool(false);
    this.#isLesson = false;
    CustomPopUpManager.removePopUp(this.view);
    GlobalModel.instance.dispatchEvent('gained');
  }

  /** An interrupted battle can be taken up again. */
  onRecoverBattleReadyHandler(battleKey: string): void {
    UpdateManager.instance.delayCall(this, this.#offerToResume, RESUME_DELAY, battleKey);
  }

  /** Several levels may come before one celebration, which begins with the first. Outside battles home celebrates. */
  onPlayerLevelUp(oldLevel: number): void {
    const { model } = this;
    if (!model.isBattle || (model.isLevelUp && model.oldLevel <= oldLevel)) return;
    Object.assign(model, { oldLevel, isLevelUp: true });
  }

  #offerToResume(battleKey: string): void {
    whenUncovered(() => this.#askToResume(battleKey));
  }

  #askToResume(battleKey: string): void {
    // Offers and hints have waited for this question.
    DataManager.userValue.battleKey = '';
    // The player has begun another one meanwhile.
    if (this.model.isBattle || [this.#offered, storage.getItem(DECLINED)].includes(battleKey)) return;
    this.#offered = battleKey;
    speaker.alert({
      title: DataManager.GetLanguage('battle_recoverbattlelabel'),
      text: DataManager.GetLanguage('battle_canrecoverbattlelabel'),
      confirm: DataManager.GetLanguage('common_comfirmlabel'),
      cancel: DataManager.GetLanguage('common_cancelabel'),
      closable: true,
      done: (isConfirmed) => {
        if (!isConfirmed) return storage.setItem(DECLINED, battleKey);
        // It can be cut off again.
        this.#offered = '';
        this.model.doRecoverBattle(battleKey);
      },
    });
  }

  /** A level that was won during the battle is celebrated after it. */
  #showLevelUp(): void {
    const { model } = this;
    if (model.isLevelUp && model.oldLevel > 0)
      UpdateManager.instance.delayCall(this, this.celebrate, CELEBRATION_DELAY, model.oldLevel);
    Object.assign(model, { oldLevel: 0, isLevelUp: false });
  }

  /** Whoever fights on at once celebrates after the last battle. */
  protected celebrate(oldLevel: number): void {
    if (this.model.isBattle) this.onPlayerLevelUp(oldLevel);
    else GlobalModel.instance.isZuqThreeView()?.playLevelUpAnim(oldLevel);
  }
}

const isBattleTune = (path = ''): boolean => /fight_bg|bgm_(win|lose)/.test(path);
