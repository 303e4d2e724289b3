/*
 * Draws the player's card from DataManager.userValue and opens the popups that change what it
 * shows. Drawing is split in three: drawPlayer for identity, drawOwned for progress and wealth,
 * drawStamina for the stamina count; events from GlobalModel call the part they touch. Stamina
 * runs in a loop: RefreshUserData leads to isTimes, which starts the countdown, drawRest keeps the
 * stored times in step with it, and gainStamina adds a point and goes back to isTimes. The server
 * is asked again only when points are missing and no time for the next one is known.
 */
import type { TextKey } from '#data/content';
import { box, caption, dialog, hbox, htmlText, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { Countdown } from '#controls/Countdown';
import { fit } from '#controls/items/itemCell';
import {
  colors,
  dialogPaper,
  goldBar,
  ground,
  heading,
  kit,
  numberText,
  paperText,
  plainButton,
  qualityColor,
  softText,
} from '#controls/kit';
import { popup } from '#controls/Popup';
import { CreatePopup } from './CreatePopup';
import { PersonalFeedbackPopup, Way } from './PersonalFeedbackPopup';
import { PersonalSettingPopup } from './PersonalSettingPopup';
import { PlayerTitlePopup } from './PlayerTitlePopup';

/** From here on no experience is gathered. */
const HIGHEST_LEVEL = 200;
/**
 * The last row that drawOwned looks up for godjade; greater values share it.
 */
const HIGHEST_TIER = 82;

/** Places in the row of buttons, with feedback and without it. */
const places = { setting: [260, 150], logout: [430, 375] } as const;
/**
 * Setting and Logout get no x here, because theirs depends on whether Feedback is shown; initUI
 * fills it in.
 */
const low = { width: 120, bottom: 30, anchorX: 0 } as const;

/**
 * Looked up by GameConfig.LOGIN_PLATFORM; a platform without an entry gets the general question in
 * onLogout.
 */
const questions: Partial<Record<string, TextKey>> = {
  sivno_qq: 'QQ小游戏注销后将会退出游戏，再次进入时即可进入选服界面，是否确定退出？',
  miravo_qq: 'QQ小游戏注销后将会退出游戏，再次进入时即可进入选服界面，是否确定退出？',
  miravo_wx: '微信小游戏注销后将会退出游戏，再次进入时即可进入选服界面，是否确定退出？',
};

/** The player's own card, and the way to all that belongs to the player and not to the game. */
export class PersonalPopup extends popup(
  viewOf(
    dialog(
      'PersonalPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('personal_title'), width: 580, height: 704 },
        box(
          'Head',
          { left: 34, top: 92, width: 124, height: 124, tappable: true },
          ground('slot'),
          image('HeadIconImg', { left: 8, right: 8, top: 8, bottom: 8 }),
        ),
        plainButton('Ghtx', caption('personal_ghtx'), { left: 34, top: 224, width: 124, labelSize: 20 }),
        heading('Name', { left: 180, top: 96, fontSize: 30 }),
        box(
          'Gaim',
          { right: 32, top: 88, width: 96, height: 60, tappable: true },
          ground('btn_plain'),
          heading('ChangeName', {
            text: caption('personal_changename'),
            fontSize: 22,
            centerX: 0,
            centerY: 0,
          }),
        ),
        hbox(
          '',
          { left: 180, top: 142, height: 28, gap: 14, align: 'middle' },
          numberText('Vip'),
          softText('Bhid'),
        ),
        paperText('Level', { left: 180, top: 178 }),
        paperText('Official', { left: 180, top: 212 }),
        paperText('PlayerTitle', { left: 180, top: 242, height: 44, valign: 'middle', underline: true }),

        box('', { left: 24, right: 24, top: 300, height: 292 }, ground('row')),
        heading('Live', { left: 48, top: 318 }),
        softText('JdtNum', { right: 48, top: 322 }),
        goldBar('Jdt', { left: 48, top: 356, width: 484 }),
        paperText('Fighting', { left: 48, top: 398 }),
        paperText('Ch', { left: 310, top: 398 }),
        paperText('Glo1', { left: 48, top: 440 }),
        paperText('Glo2', { left: 310, top: 440 }),
        paperText('Gh', { left: 48, top: 482 }),
        image('', { skin: kit('divider'), left: 48, right: 48, top: 522 }),
        hbox(
          '',
          { left: 48, top: 542, height: 32, gap: 6, align: 'middle' },
          paperText('Jjc', { text: caption('personal_tl') }),
          htmlText('NumYs', { fontSize: 24, color: colors.paper.text }),
        ),
        hbox(
          'Rest',
          { right: 48, top: 542, height: 32, gap: 6, align: 'middle' },
          numberText('isTime'),
          softText('', { text: caption('personal_next') }),
        ),
        // The places of its buttons count from the left edge of the screen.
        box(
          '',
          { left: -30, bottom: 0, width: 640, height: 90 },
          plainButton('Feedback', caption('common_feebacklabel'), { ...low, x: 90 }),
          plainButton('Setting', caption('personal_sz'), low),
          plainButton('Logout', '注销', low),
        ),
      ),
    ),
  ),
) {
  static Show = () => PersonalPopup.open();
  /**
   * One countdown serves each point in turn. isTimes starts it with the seconds left for the next
   * point and stops it when there is nothing to wait for.
   */
  #rest = new Countdown(
    this,
    (seconds) => this.drawRest(seconds),
    () => this.gainStamina(),
  );

  override initUI(): void {
    // The index picks a column of places. With feedback the three buttons, each 120 wide, stand at
    // 90, 260 and 430, with gaps of 50; without it the two left over stand at 150 and 375.
    const layout = GameConfig.isFeeback ? 0 : 1;
    this.Feedback.visible = GameConfig.isFeeback;
    this.Setting.x = places.setting[layout];
    this.Logout.x = places.logout[layout];
  }

  override initEvent(): void {
    const { instance } = GlobalModel;
    this.Gaim.addEventListener('click', this, () => CreatePopup.Show());
    // The picture and the button below it lead to the same place: CreatePopup opened with true,
    // whereas Gaim opens it without an argument.
    for (const node of [this.Head, this.Ghtx])
      node.addEventListener('click', this, () => CreatePopup.Show(true));
    this.PlayerTitle.addEventListener('click', this, () => PlayerTitlePopup.Show());
    this.Setting.addEventListener('click', this, () => PersonalSettingPopup.Show());
    this.Feedback.addEventListener('click', this, () => PersonalFeedbackPopup.Show(Way.game));
    this.Logout.addEventListener('click', this, this.onLogout);
    // The number that comes with this event is not looked at, so each kind of change redraws the
    // identity part.
    this.hear(instance, 'PersonalPlayerEvent', this.drawPlayer);
    this.hear(instance, 'gained', this.drawPlayer);
    this.hear(instance, 'playerTitleSuccessEvent', this.drawPlayer);
    this.hear(instance, 'getUpgradeBuildSuccessEvent', this.drawPlayer);
    this.hear(instance, 'UpdatePushResources', this.drawOwned);
    this.hear(instance, 'RefreshUserData', this.isTimes);
  }

  override commitData(): void {
    this.drawPlayer();
    this.drawOwned();
    this.drawStamina();
    // The time left in userValue may be out of date on opening, so it stays hidden until isTimes
    // has run. With full stamina nothing is asked and it remains hidden.
    this.Rest.visible = false;
    const { orders, orders_max: most } = DataManager.userValue;
    // How long the next point takes is known by the server.
    if (orders < most) GlobalModel.instance.doUpdateCharacter();
  }

  /** Who the player is. */
  protected drawPlayer(): void {
    const { vip, id, nickname, level, fashionId, curTitle } = DataManager.userValue;
    this.Name.text = nickname;
    // The name may use the room up to Gaim less a margin of 12. By the layout above that is 452 -
    // 180 - 12 = 260.
    fit(this.Name, this.Gaim.x - this.Name.x - 12, [30, 20]);
    const dress = DataManager.getJsonItem('JsonDress', fashionId);
    // A fashionId without a row clears the picture, so none is left over from an earlier look.
    this.HeadIconImg.skin = dress ? GameConfig.getHeadImagePath(dress.head_icon) : '';
    const rank = DataManager.getJsonItem('JsonVipLevelup', vip);
    // Three cases: a row and a vip above 0 give the decoded name, a row and vip 0 give nothing,
    // and no row gives the bare number, such as Vip15. The next line hides the label when it is
    // empty, so that it takes no part in the row with Bhid.
    this.Vip.text = rank ? (vip > 0 ? StringHelper.unicodeDecode(rank.display_name) : '') : `Vip${vip}`;
    this.Vip.visible = this.Vip.text !== '';
    this.Bhid.text = text('personal_bh', id);
    const row = DataManager.getJsonItem('JsonHerosLevelup', level);
    // The name of the level is added in brackets only if the table has a row for it; otherwise the
    // number stands alone.
    this.Level.text = `${text('common_levellabel2')}${level}${row ? `（${StringHelper.unicodeDecode(row.name)}）` : ''}`;
    this.Official.text = this.#office(fashionId);
    const title = DataManager.getJsonItem('JsonPlayerTitle', curTitle);
    this.PlayerTitle.text = text(
      'personal_title_worn',
      title ? StringHelper.unicodeDecode(title.name) : text('personal_none'),
    );
    // The colour follows the quality of the title; without a title it has to be set back to plain
    // text, or the colour of the last one would stay.
    this.PlayerTitle.color = title ? qualityColor(title.quality, 'paper') : colors.paper.text;
  }

  /**
   * The name of an office depends on the look as well: the row comes from officerLevel and the
   * column from the look, so look 3 reads name_3. A missing row, a missing column and an empty
   * name all end in the text for none.
   */
  #office(look: number): string {
    const office = DataManager.getJsonItem('JsonTarget', DataManager.officerLevel);
    const name = office?.[`name_${look}` as keyof typeof office] as string | undefined;
    return `${text('common_target')}：${name ? StringHelper.unicodeDecode(name) : text('personal_none')}`;
  }

  /** What the player has come to. */
  protected drawOwned(): void {
    const { exp, max_exp: most, level, battleNum, gold, silver, fsiege, godjade } = DataManager.userValue;
    const { formatNumber } = StringHelper;
    // From level 200 on exp no longer matters: the bar is full and the label shows max_exp
    // followed by Max.
    const isHighest = level >= HIGHEST_LEVEL;
    this.Live.text = `Lv.${level}`;
    this.JdtNum.text = isHighest ? `${most}/Max` : `${exp}/${most}`;
    // The divisor is at least 1, so a max_exp of 0 gives no division by zero. With exp 50 of 200
    // the bar stands at 0.25.
    this.Jdt.value = isHighest ? 1 : exp / Math.max(most, 1);
    this.Fighting.text = text('personal_zdl', formatNumber(battleNum));
    this.Glo1.text = text('personal_zs', formatNumber(gold));
    this.Glo2.text = text('personal_jb', formatNumber(silver));
    this.Gh.text = fsiege ? text('personal_gh', fsiege) : text('personal_wpm');
    // A godjade of 70 reads row 70, while 90 is cut to 82 and still finds the last tier. A value
    // without a row shows the text personal_wdw.
    const tier = DataManager.getJsonItem('JsonRankMatchLevel', Math.min(godjade, HIGHEST_TIER));
    this.Ch.text = text('personal_ch', tier ? StringHelper.unicodeDecode(tier.name) : text('personal_wdw'));
  }

  // Stamina comes back point by point while the card is open

  protected drawStamina(): void {
    const { orders, orders_max: most } = DataManager.userValue;
    // Orders may stand above the maximum, and that counts as full too.
    const color = orders >= most ? colors.paper.good : colors.paper.bad;
    this.NumYs.html = `<span style="color:${color}">${orders}</span>/${most}`;
  }

  /** The server has told how things stand. */
  protected isTimes(): void {
    // Everything is redrawn, since fresh user data may have changed more than stamina.
    const { orders, orders_max: most, order_left_time: seconds } = DataManager.userValue;
    this.drawPlayer();
    this.drawOwned();
    this.drawStamina();
    // A time is worth showing only while a point is missing and the wait is above zero. In the
    // other cases the countdown must stop, or it would go on adding points.
    this.Rest.visible = orders < most && seconds > 0;
    if (this.Rest.visible) this.#rest.start(seconds);
    else this.#rest.stop();
  }

  /**
   * Writes the remaining time back into userValue, so that gainStamina can work from it. The full
   * time falls by the same amount: going from 300 to 298 takes 2 off, and 900 becomes 898. It
   * never drops below 0.
   */
  protected drawRest(seconds: number): void {
    const { userValue } = DataManager;
    const passed = userValue.order_left_time - seconds;
    userValue.order_left_time = seconds;
    userValue.order_full_time = Math.max(0, userValue.order_full_time - passed);
    this.isTime.text = StringHelper.formatTime4(seconds);
  }

  /**
   * Adds the point locally, without waiting for the server, and spreads the full time over the
   * points still missing. With 57 of 60 and 600 seconds left to full, orders become 58, 2 are
   * missing and the next takes 300; 601 seconds would give 301, as the share is rounded up.
   */
  protected gainStamina(): void {
    const { userValue } = DataManager;
    userValue.orders += 1;
    const missing = userValue.orders_max - userValue.orders;
    userValue.order_left_time = missing > 0 ? Math.ceil(userValue.order_full_time / missing) : 0;
    this.isTimes();
    // If the full time has run out while points are missing, the share is 0 and Rest is hidden by
    // isTimes, so no countdown is running. Only the server can then set it going again.
    if (missing > 0 && !this.Rest.visible) GlobalModel.instance.doUpdateCharacter();
  }

  protected onLogout(): void {
    speaker.alert({
      title: text('personal_ts'),
      text: text(questions[GameConfig.LOGIN_PLATFORM] ?? '注销后将返回选服界面，是否确定注销？'),
      confirm: text('personal_qd'),
      cancel: text('personal_qx'),
      // The answer is passed on whether it is yes or no; returnLogout receives both.
      done: (isConfirmed) => GlobalModel.instance.returnLogout(isConfirmed),
    });
  }
}
