/*
 * Takes the player from an empty page to a started login module, behind a full screen with a
 * progress bar. Opening the dialog starts a chain of steps that run strictly one after the other:
 * fonts, file lists, language texts, shared pictures, login module. Steps that may fail go through
 * a retry that swaps the text under the bar for a notice of trouble and back. Progress runs on one
 * scale from 0 to 90, of which each step owns a stretch, and passing certain marks is reported to
 * GlobalModel. At the end listeners get "LoadComplete" and the screen removes itself.
 */
import { ease } from '#engine/Ease';
import { host } from '#engine/host';
import { dialog, image, label, progressBar } from '#engine/layout';
import { loader } from '#engine/Loader';
import { retry } from '#engine/Retry';
import { timer } from '#engine/Timer';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { loadTask, type LoadTask } from '#framework/loadTasks';
import { StringHelper } from '#helpers/StringHelper';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';
import { colors } from '../kit';
import { lookOf } from './looks';
import { usesOwnFont } from './startFiles';
import { filesOf, fillFiles, listOf } from './tableFiles';
import { outlinedText, TROUBLE } from './waiting';

const RULES =
  '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。\n适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。';
const TIPS = '首次加载需要较长时间\n如果长时间无响应，点击这里刷新页面';
const FONTS = '快准备好，即将穿越到三国的平行世界';
const LISTS = '您会说古汉语吗？';
const LANGUAGE = '莫方，我们会为您翻译好';
const TRANSLATING = '翻译中，请稍后({0}/{1})';
const PICTURES = '您知道吗？双击上阵武将可直接培养哦！';

/** Shares of the way that are reported, each one once in a run. */
const milestones = new Set([0, 30, 70, 80, 90]);

const small = { fontSize: 20, color: colors.ink.soft, leading: 4 };

let instance: LoadAlertNew | undefined;

/** The boot screen: loads what the login screen needs, then fires "LoadComplete". */
export class LoadAlertNew extends viewOf(
  dialog(
    'LoadAlert',
    { width: 640, height: 1136, tappable: true },
    image('Background', { centerX: 0, width: 640, height: 1136 }),
    image('Logo', { width: 640, height: 256, centerX: 0, centerY: -320, tappable: false }),
    label('LogoLabel', {
      visible: false,
      fontSize: 90,
      color: '#ffffff',
      stroke: 2,
      centerX: 0,
      centerY: -200,
    }),
    progressBar(
      'LoadProgressBar',
      { width: 500, height: 16, skin: 'images/Load/progress.png', value: 0, centerX: 0, centerY: 240 },
      outlinedText('LblProgress', { text: '0%', color: colors.ink.number, centerX: 0, centerY: -32 }),
      outlinedText('LblLoadText', { width: 560, centerX: 0, top: 36 }),
      outlinedText('Tips', { ...small, width: 500, underline: true, centerX: 0, top: 136 }),
    ),
    outlinedText('LabelBottom', { ...small, centerX: 0, bottom: 24 }),
  ),
) {
  static get instance(): LoadAlertNew {
    return (instance ??= LoadAlertNew.create());
  }

  /**
   * The look of the channel overrides the layout's logo size and place: a channel without an entry
   * in the table gets height 265 and centerY -320, corvane_tule_h5_bt_new gets 469 and -235.
   */
  override initUI(): void {
    const { logo, background, logoHeight, logoY } = lookOf(GameConfig.LOGIN_PLATFORM);
    this.Background.skin = GameConfig.getBackgroundImagePath(background);
    this.Logo.skin = logo ? GameConfig.getBackgroundImagePath(logo) : '';
    this.Logo.height = logoHeight;
    this.Logo.centerY = logoY;
    this.loadReport(0);
  }

  override initEvent(): void {
    this.Tips.addEventListener('click', this, this.onClickTips);
  }

  Show(): void {
    CustomPopUpManager.addDialog(this, LayerManager.modal, false, false, false);
  }

  Hide(): void {
    CustomPopUpManager.removeDialog(this, true);
    // The next use of `instance` builds a new screen. The milestones belong to the module, so
    // those already reported stay reported.
    instance = undefined;
  }

  override onOpened(): void {
    void this.#load();
  }

  /**
   * The label shows `value` itself as the percentage, whereas the bar takes value / total. The two
   * agree as long as total is 100, which is what the callers pass: 64 of 100 gives "64%" and 0.64.
   */
  setProgress(value: number, total: number): void {
    this.LblProgress.text = `${Math.round(value)}%`;
    // A tween still running from the last step would pull the bar towards its older value.
    Tween.clear(this.LoadProgressBar);
    Tween.to(this.LoadProgressBar, { value: value / total }, 200, ease.quadOut);
    this.loadReport(value);
  }

  /**
   * Rounds down to a milestone if the value lies less than ten above it: 74.6 counts as 70. Other
   * values stand for themselves, so 45 is not in the set and reports nothing. delete() is true
   * only the first time, which keeps a milestone from being sent twice.
   */
  loadReport(value: number): void {
    const reached = [90, 80, 70, 30].find((step) => value >= step && value < step + 10) ?? Math.max(value, 0);
    if (milestones.delete(reached)) GlobalModel.instance.loadReport(String(reached));
  }

  onClickTips(): void {
    if (!GameConfig.isMiniGame) host.reload();
  }

  async #load(): Promise<void> {
    await this.#loadFonts();
    await this.#repeat('初始化语言配置失败：', LISTS, () =>
      loader.load([listOf('language'), listOf('tables')]),
    );
    this.setProgress(10, 100);
    // Needs the lists from the step before: filesOf reads the names of the language files from
    // them.
    await this.#loadTexts();
    await this.#loadPictures(30, 70);
    await this.#loadLogin();
    this.setProgress(90, 100);
    this.dispatchEvent('LoadComplete');
    this.Hide();
  }

  async #loadFonts(): Promise<void> {
    // With the system's font the bar stays at 0 until the lists are there, and the rules and the
    // hint below, which wait for the font, are not set.
    if (!usesOwnFont()) return;
    await this.#repeat('初始化字体失败：', FONTS, () => loader.loadFonts('login'));
    this.LabelBottom.text = RULES;
    this.Tips.text = TIPS;
    this.setProgress(5, 100);
  }

  /** Most of it is one large file. Until that is there the bar goes on ever slower, so that it never stands still. */
  async #loadPictures(from: number, to: number): Promise<void> {
    let shown = from;
    // Each tick covers a twentieth of what is left: from 30 to 32, 33.9, about 35.7, nearing 70
    // without passing it.
    const goOn = (): void => this.setProgress((shown += (to - shown) * 0.05), 100);
    timer.loop(300, this, goOn);
    await this.#repeat('预加载游戏资源失败：', PICTURES, () =>
      loader.load(GameConfig.getAtlasPath('Common')),
    );
    // Has to come before the last setProgress, or a later tick would set the bar back below `to`.
    // It needs the very function given to loop.
    timer.clear(this, goOn);
    this.setProgress(to, 100);
  }

  async #loadTexts(): Promise<void> {
    const files = filesOf('language', '');
    await this.#repeat('加载语言信息失败：', LANGUAGE, () => fillFiles(files, this.#between(10, 20)));
    // parseJson reports through a callback, so the promise is settled by hand once the last file
    // is done.
    await new Promise<void>((parsed) => {
      DataManager.parseJson(files, this, (done, total) => {
        this.LblLoadText.text = StringHelper.stringFormat(TRANSLATING, [done, total]);
        // With nothing to parse, 0 / 0 would give NaN; a total of 0 counts as complete and puts
        // the bar at 30.
        this.setProgress(20 + 10 * (total ? done / total : 1), 100);
        if (done === total) parsed();
      });
    });
  }

  async #loadLogin(): Promise<void> {
    // Kept so that the words of the previous step can return after a notice of trouble.
    const { text } = this.LblLoadText;
    const load = async (tasks: readonly LoadTask[]): Promise<void> => {
      await Promise.all(tasks.map((task) => loadTask(task, () => (this.LblLoadText.text = TROUBLE))));
      this.LblLoadText.text = text;
    };
    // The module's files fill the stretch from 70 to 80; what comes back is a function, and
    // calling it starts the module.
    const start = await ModuleManager.prepareModules(['Login'], load, this.#between(70, 80));
    start();
  }

  /** Works at a step until it is done, and says so when that takes more than one attempt. */
  async #repeat(failure: string, text: string, step: () => Promise<boolean>): Promise<void> {
    this.LblLoadText.text = text;
    await retry(failure, step, { failed: () => (this.LblLoadText.text = TROUBLE) });
    // Takes away the notice that a failed attempt may have left.
    this.LblLoadText.text = text;
  }

  /**
   * Turns a share from 0 to 1 into a place on the whole bar: between 10 and 20, a share of 0.5
   * shows 15.
   */
  #between(from: number, to: number): (share: number) => void {
    return (share) => this.setProgress(from + (to - from) * share, 100);
  }
}
