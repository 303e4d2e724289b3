/*
 * Shows the errands with the player's level, stamina and refresh price, and leads each press to
 * the model or a popup. A change of the model's record has to come through commitData, which first
 * turns finished errands to done, then sorts, counts and draws them. A single countdown runs to
 * the nearest end: on its way it redraws the clocks, and at the end it has the view drawn again,
 * which moves the errand on and starts the next countdown. Costly steps are checked here before a
 * request goes out.
 */
import { Countdown } from '#controls/Countdown';
import { CustomAlert } from '#controls/CustomAlert';
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { backTo } from '#controls/hall/hall';
import {
  claimButton,
  colors,
  goldBar,
  heading,
  inkText,
  numberText,
  outline,
  paperText,
  pictureButton,
  plainButton,
  softText,
} from '#controls/kit';
import { hearCells, showRows } from '#controls/lists';
import { pulse } from '#controls/pulse';
import { showGoldPrice } from '#controls/quantity/countPopup';
import { TriesPopup } from '#controls/quantity/TriesPopup';
import { PlaceRewardsPopup } from '#controls/rewards/PlaceRewardsPopup';
import { hasGold } from '#controls/sources/UseItemAlert';
import { moduleWindow, windowLayout } from '#controls/window';
import { expedition } from '#data/addresses/expedition';
import { errandStamina, ErrandState, ErrandType, newOffers, PRECIOUS } from '#data/errands';
import type { ExpeditionTaskInfo } from '#data/messages/modules/expedition';
import { box, caption, hbox, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { secondsLeft } from '#helpers/arrivals';
import { amountAt } from '#helpers/prices';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { ExpeditionHandbookPopup } from './ExpeditionHandbookPopup';
import { ExpeditionHeroSelectPopup } from './ExpeditionHeroSelectPopup';
import { ExpeditionListRender } from './ExpeditionListRender';
import type { ExpeditionModel } from './ExpeditionModel';
import { asShown, qualityOf } from './order';

/** The errands that heroes are on, and those they could go on. */
export class ExpeditionView extends moduleWindow(
  viewOf(
    windowLayout(
      'ExpeditionModule',
      { title: caption('expedition_expedition') },
      heading('Level', { left: 24, top: 88, fontSize: 22 }),
      box(
        '',
        { left: 168, top: 88, width: 270, height: 28 },
        goldBar('ProgressBarValue', { width: 270, centerY: 0 }),
        inkText('ProgressBarNum', { fontSize: 18, centerX: 0, centerY: 0, ...outline(3) }),
      ),
      paperText('LevelReward', {
        text: '等级奖励',
        right: 24,
        top: 78,
        height: 46,
        valign: 'middle',
        fontSize: 20,
        underline: true,
        tappable: true,
      }),
      hbox(
        '',
        { left: 24, top: 124, height: 52, gap: 8, align: 'middle' },
        softText('ValueName', { text: caption('expedition_expeditionnum') }),
        numberText('NumValue'),
        pictureButton('AddFrame', 'btn_plus', { width: 48, height: 48 }),
        box('', { width: 12, height: 1 }),
        softText('GoodsName', { text: caption('expedition_goods') }),
        numberText('Num'),
      ),
      pictureButton('Help', 'btn_help', { right: 24, top: 126 }),
      list('TaskList', {
        left: 18,
        right: 18,
        top: 184,
        bottom: 116,
        gapY: 6,
        itemRender: ExpeditionListRender,
        repeatX: 1,
      }),
      softText('None', { centerX: 0, top: 340, fontSize: 22 }),
      plainButton('Handbook', '坐骑图鉴', { left: 20, bottom: 22, width: 150 }),
      softText('Accepted', { left: 24, bottom: 86 }),
      numberText('RefreshPrice', { left: 184, width: 210, bottom: 86, align: 'center', fontSize: 20 }),
      plainButton('Refresh', caption('expedition_refresh'), { left: 204, bottom: 22, width: 170 }),
      claimButton('AllReward', '一键领取', { right: 20, bottom: 22, width: 190 }),
    ),
  ),
) {
  declare model: ExpeditionModel;
  /** One for all errands, to the next that ends. */
  #next = new Countdown(
    this,
    () => this.#drawTimes(),
    () => this.invalidNow(),
  );

  override initEvent(): void {
    // One listener serves the whole list; the cells pass their record along with "act".
    hearCells(this.TaskList, 'act', this, this.act);
    this.AddFrame.addEventListener('click', this, this.buyStamina);
    this.Refresh.addEventListener('click', this, this.refresh);
    this.AllReward.addEventListener('click', this, this.collectAll);
    this.LevelReward.addEventListener('click', this, this.showLevels);
    this.Handbook.addEventListener('click', this, () => ExpeditionHandbookPopup.Show());
    this.Help.addEventListener('click', this, () => ExplainPopup.Show(text('expedition_info')));
  }

  override commitData(): void {
    const { model } = this;
    const { expeditionInfo: info } = model;
    // Nothing can be drawn before the first info has come.
    if (!info) return;
    const { pastureLevel: level, pastureExp: exp, staminaNum, freeNum, taskNumLimit } = info;
    // The column called name holds the experience that the level takes. Without a row it falls
    // back to 1, so the bar below has something to divide by. With 30 of 120 the bar stands at
    // 0.25.
    const needed = DataManager.getJsonItem('JsonExpeditionLevel', level)?.name ?? 1;
    this.Level.text = `${text('expedition_expeditionlevel')}：${level}`;
    this.ProgressBarValue.value = exp / needed;
    this.ProgressBarNum.text = `${exp}/${needed}`;
    this.NumValue.text = `${staminaNum}/${errandStamina.most}`;
    this.Num.text = String(this.#tokens);
    this.Num.color = colors.paper[this.#tokens ? 'good' : 'bad'];
    const price = this.#refreshPrice;
    const paid = price ? `${text('shop_diamonds')}：${price}` : '';
    // Free refreshes are shown first, with their number. Without them the price in gold appears,
    // and when a token pays the text stays empty, as the tokens have their own count above.
    const refreshing = freeNum > 0 ? text('expedition_freetimes') + freeNum : paid;
    showGoldPrice(this.RefreshPrice, refreshing, price);

    // Must come before the sorting and before #done is read, or an errand whose time is up would
    // still stand among the running ones and couldn't be collected.
    model.endTasks();
    const tasks = model.tasks.toSorted(asShown);
    showRows(this.TaskList, tasks);
    this.Accepted.text = text('expedition_accepted', model.taskNum, taskNumLimit);
    this.None.text = tasks.length ? '' : text('expedition_nonetask');
    // The button draws attention while at least one errand is done.
    pulse(this.AllReward, this.#done.length > 0);

    // With errands that end in 40 and in 900 seconds the countdown runs for 40. The length is
    // tested because Math.min of nothing is Infinity.
    const ends = tasks
      .filter(({ state }) => state === ErrandState.running)
      .map((task) => secondsLeft(task, task.remainTime));
    if (ends.length) this.#next.start(Math.min(...ends));
    else this.#next.stop();
  }

  #drawTimes(): void {
    // Redraws the clocks alone, which spares sorting and filling the whole list at each step of
    // the countdown.
    for (const cell of this.TaskList.cells) cell.drawTime();
  }

  override close(): void {
    backTo('Play');
  }

  // Errands

  get #done(): ExpeditionTaskInfo[] {
    return this.model.tasks.filter(({ state }) => state === ErrandState.done);
  }

  /**
   * The state is read at the press, so one button serves to collect and to begin. Running and
   * ended errands do nothing.
   */
  protected act(task: ExpeditionTaskInfo): void {
    if (task.state === ErrandState.done) this.model.collect(task.taskPid);
    else if (task.state === ErrandState.offered) this.begin(task);
  }

  /**
   * The checks go from stamina to the limit of errands, and the first that fails is the one the
   * player hears of. A fight is then sent straight away, while other types need heroes chosen
   * first. An errand without a row is ignored, which also keeps the popup from opening without the
   * row it relies on.
   */
  protected begin(task: ExpeditionTaskInfo): void {
    const { model } = this;
    const { staminaNum, taskNumLimit } = model.expeditionInfo!;
    const row = DataManager.getJsonItem('JsonExpedition', task.taskId);
    if (!row) return;
    if (staminaNum < row.need_stamina) speaker.toast(text('expedition_insufficient'));
    else if (model.taskNum >= taskNumLimit) speaker.toast(text('expedition_tasklimit'));
    else if (row.type === ErrandType.fight) model.fight.send({ taskPid: task.taskPid });
    else ExpeditionHeroSelectPopup.Show(model, task);
  }

  protected collectAll(): void {
    // Takes the pids from the current record, so errands still running or on offer aren't sent
    // along.
    const done = this.#done;
    if (done.length) this.model.collectAll(done.map(({ taskPid }) => taskPid));
    else speaker.toast(text('expedition_nonetask'));
  }

  // New offers

  get #tokens(): number {
    return DataManager.getDirectByIdNum(newOffers.token);
  }
  /** In gold; 0 while they are free or a token pays. */
  get #refreshPrice(): number {
    // A free refresh or a token makes this 0, which refresh takes as nothing to pay. The label and
    // the question use the same getter, so they can't name different prices for the same record.
    if (this.model.expeditionInfo?.freeNum || this.#tokens) return 0;
    return amountAt(newOffers.price);
  }

  /**
   * Looks at offered errands alone; a precious one that is running or done doesn't count as a
   * loss.
   */
  get #isPreciousOffered(): boolean {
    return this.model.tasks.some((task) => task.state === ErrandState.offered && qualityOf(task) >= PRECIOUS);
  }

  /** Nobody pays gold or loses a precious errand unasked. */
  protected refresh(): void {
    const { model } = this;
    const { getHeroExpedition, getHeroExpeditionRefresh } = expedition;
    // While either request is under way the free count and the offers may be about to change, so a
    // second press is dropped.
    if (!model.expeditionInfo || model.isAsking(getHeroExpedition, getHeroExpeditionRefresh)) return;
    const price = this.#refreshPrice;
    if (!hasGold(price)) return;
    const isLoss = this.#isPreciousOffered;
    // Without a price and without a loss there is nothing to ask. Otherwise there is one question
    // for both: a loss takes the main text and moves the cost to the note, while a price alone is
    // the text itself.
    if (!price && !isLoss) return model.doHeroExpeditionRefresh();
    const cost = price ? text('expedition_refreshtips', price) : '';
    CustomAlert.Show({
      title: text(isLoss ? 'expedition_tips' : 'expedition_refresh'),
      text: isLoss ? text('expedition_ifcontinue') : cost,
      note: isLoss ? cost : '',
      cancel: text('common_cancelabel'),
      done: (isSure) => {
        // Both grounds of the question are worked out again after the answer. If the player agreed
        // to a price of 50 and a free refresh has come meanwhile, the yes no longer fits, and
        // refresh starts over with its checks and, if needed, a new question.
        if (!isSure) return;
        // The question outlasts a lost connection and midnight.
        if (price === this.#refreshPrice && isLoss === this.#isPreciousOffered)
          model.doHeroExpeditionRefresh();
        else this.refresh();
      },
    });
  }

  // Stamina and levels

  protected buyStamina(): void {
    const { model } = this;
    // The numbers below may be out of date while the record is being fetched, so the press is
    // dropped.
    if (model.isAsking(expedition.getHeroExpedition)) return;
    // Before the first info both numbers count as 0, and the player is told that nothing can be
    // bought.
    const { staminaNum, remainBuyNum } = model.expeditionInfo ?? { staminaNum: 0, remainBuyNum: 0 };
    // This test has to come before the popup, because purchasable gives at least 1 even for a full
    // store as long as purchases remain.
    if (staminaNum >= errandStamina.most) return speaker.toast(text('expedition_fullexpeditionnum'));
    if (remainBuyNum <= 0) return speaker.toast(text('expedition_notbuynum'));
    TriesPopup.Show({
      title: text('expedition_buynum'),
      text: `${text('expedition_maxbuynum')}${remainBuyNum}\n${text('expedition_full')}`,
      maximum: model.purchasable,
      price: errandStamina.price,
      done: (count) => model.doHeroExpeditionBuy(count),
    });
  }

  /**
   * The rows come straight from the level table, so they can be shown before the first info has
   * come.
   */
  protected showLevels(): void {
    const levels = Object.values(DataManager.getJson('JsonExpeditionLevel'));
    PlaceRewardsPopup.Show({
      title: '等级奖励',
      rows: levels.map(({ id, reward }) => ({ places: `${id}级`, rewards: reward })),
      note: '达到等级后奖励将发送至邮件',
    });
  }
}
