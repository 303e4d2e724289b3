import type { PushDropRedInfo } from '#data/messages/red';
import { Slot } from '#data/Slot';
import { ease } from '#engine/Ease';
import { host } from '#engine/host';
import type { Label } from '#engine/Label';
import { box, caption, type Definition, dialog, effect, hbox, image, label, list } from '#engine/layout';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { AnimHelper } from '#helpers/AnimHelper';
import { HtmlTranslator } from '#helpers/HtmlTranslator';
import { isOpen } from '#helpers/openConditions';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalConst } from '#managers/GlobalConst';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';
import { UpdateManager } from '#managers/UpdateManager';
import { MarqueePopup } from '../dialogs/MarqueePopup';
import { fit } from '../items/itemCell';
import { claimButton, colors, ground, inkButton, inkNumberText, inkSoftText, inkText, kit } from '../kit';
import { onPick } from '../lists';
import { isOccupied } from '../page';
import { CombatPower } from '../power/CombatPower';
import { showPopup } from '../popups';
import { RewardPopup } from '../rewards/RewardPopup';
import { CitySubNavigationsItemRender } from './CitySubNavigationsItemRender';
import { ContactBall } from './ContactBall';
import { entries, type Entry } from './entries';
import { jumpToEntry, toggleEntry } from './navigation';
import { RedEnvelopeRender } from './RedEnvelopeRender';

/** What opens the free silver. */
const TREASURE = 106;

const POWER_DELAY = 200;

/** Everything in the row takes taps over its whole height. */
const high = { height: 48, valign: 'middle', fontSize: 20 } as const;

/** What the player has of a currency, and below it for a moment what has come or gone. */
const purse = <const Name extends 'Silver' | 'Gold', const C extends readonly Definition[]>(
  name: Name,
  icon: 'icon_silver' | 'icon_gold',
  ...attention: C
) =>
  hbox(
    '',
    { height: 48, gap: 3, align: 'middle' },
    image('', { skin: kit(icon), width: 28, height: 28, anchorX: 0.5, anchorY: 0.5 }, ...attention),
    box(
      '',
      { height: 48 },
      inkText(name, { ...high, bold: true, centerX: 0, centerY: 0 }),
      label(`${name}Add` as `${Name}Add`, {
        fontSize: 20,
        bold: true,
        stroke: 3,
        strokeColor: '#17120d',
        centerX: 0,
        alpha: 0,
      }),
    ),
  );

/**
 * The bar over the home screen: who the player is and what the player has, the main entries, and the notices that float above
 * all screens.
 */
export class CityUserInfoView extends viewOf(
  dialog(
    'CityUserInfo',
    { width: 640, height: 1136, passThrough: true },
    box(
      '',
      { left: 0, right: 0, top: 0, height: 50, tappable: true },
      ground('bar_top'),
      hbox(
        'Who',
        { left: 12, height: 48, gap: 8, align: 'middle' },
        inkSoftText('PlayerLevel', high),
        inkText('PlayerName', { ...high, bold: true }),
        box(
          'VipBadge',
          { width: 46, height: 26 },
          ground('chip_selected'),
          label('Level', { fontSize: 18, bold: true, color: '#ffe9c4', centerX: 0, centerY: 0 }),
        ),
        hbox(
          'Power',
          { height: 48, gap: 5, align: 'middle', tappable: true },
          inkSoftText('PowerLabel', { text: caption('common_battle'), ...high }),
          inkNumberText('Cultivation', high),
        ),
      ),
      hbox(
        'Money',
        { right: 8, height: 48, gap: 8, align: 'middle' },
        purse('Silver', 'icon_silver', effect('AnimSilver', 'LabelScaleScUI')),
        purse('Gold', 'icon_gold'),
        claimButton('Recharge', caption('common_chargelabel'), { width: 58, height: 36, labelSize: 20 }),
      ),
    ),
    box(
      '',
      { left: 0, right: 0, bottom: 0, height: 75, tappable: true },
      ground('bar_bottom'),
      list('listMain', {
        itemRender: CitySubNavigationsItemRender,
        vertical: false,
        left: 0,
        right: 0,
        top: 1,
        bottom: 0,
      }),
    ),
    inkButton('BtnDebug', 'Log', { right: 8, top: 56, width: 64, height: 40, visible: false }),
    box('GuideBox', { left: 0, right: 0, top: 0, bottom: 0, tappable: true, visible: false }),
  ),
) {
  btnContact = ContactBall.create<ContactBall>();
  /** What the player could do before the changes that are not announced yet. */
  #powerBefore: number | undefined;
  /** What is shown instead of the money that there is. */
  #before: { silver: number; gold: number } | undefined;

  override initUI(): void {
    this.Recharge.visible = canRecharge();
    this.BtnDebug.visible = Boolean(DataManager.channelJson?.dataset.debug);
    // Its own buttons lie over the right end of the row.
    if (GameConfig.isMiniGame) this.Who.addChildAt(this.Recharge, 0);
    this.listMain.array = entries;
    LayerManager.chat?.addChild(this.btnContact);
    this.btnContact.checkOpen();
    GlobalModel.instance.isLogin = true;
  }

  override initEvent(): void {
    this.PlayerName.addEventListener('click', this, this.onPlayer);
    this.VipBadge.addEventListener('click', this, this.onVip);
    this.Power.addEventListener('click', this, this.onPower);
    this.Silver.addEventListener('click', this, this.onSilver);
    this.Recharge.addEventListener('click', this, this.onRecharge);
    this.BtnDebug.addEventListener('click', this, this.onDebug);
    onPick(this.listMain, this, this.onClickNavigatons);
    this.addEventListener('added', this, this.onShown);
    ModuleManager.windows.addEventListener('change', this, this.missRed);
    GlobalModel.instance.addEventListener('getShopSliverSuccess', this, this.invalidNow);
  }

  override commitData(): void {
    const { nickname, vip, battleNum, level, ext_icon: slots } = DataManager.userValue;
    const { silver, gold } = this.#before ?? DataManager.userValue;
    this.Level.text = `V${vip}`;
    this.Cultivation.text = StringHelper.formatNumber6(battleNum || 0);
    this.Silver.text = StringHelper.formatNumber(silver);
    this.Gold.text = String(gold);
    this.PlayerLevel.text = text('common_levellabel', level);
    this.PlayerName.text = nickname;
    this.#fitName();
    const opening = DataManager.getJsonItem('JsonOpenConditions', TREASURE);
    if (!opening) return;
    const isReady = level >= opening.open_point && slots[Slot.freeSilver] === 1;
    AnimHelper.planAndStopAnim('AnimSilver', isReady, this);
  }

  /** Shows what has come or gone since there was so much. */
  playSilverAnim(old: number): void {
    if (!this.#before) showChange(this.SilverAdd, DataManager.userValue.silver - old);
  }
  playGoldAnim(old: number): void {
    if (!this.#before) showChange(this.GoldAdd, DataManager.userValue.gold - old);
  }

  /** Tells by how much the battle power has changed since it was so high. One answer may change it several times. */
  announcePower(old: number): void {
    this.#powerBefore ??= old;
    UpdateManager.instance.delayCall(this, this.tellPower, POWER_DELAY);
  }
  /** It covers neither fights, rewards and new levels nor what a lesson points at. */
  protected tellPower(): void {
    const before = this.#powerBefore!;
    const isCelebrating =
      GlobalConst.UpLevel === 1 ||
      RewardPopup.current() !== undefined ||
      CustomPopUpManager.isShown('UpgradePopup');
    if (isOccupied() || isCelebrating || DataManager.userValue.step_point > 0)
      return this.announcePower(before);
    this.#powerBefore = undefined;
    CombatPower.Show(DataManager.userValue.battleNum - before);
  }

  /** While something turns, the money must not tell already what it will stop at. */
  holdMoney(): void {
    const { silver, gold } = DataManager.userValue;
    this.#before ??= { silver, gold };
  }
  showMoney(): void {
    const before = this.#before;
    if (!before) return;
    this.#before = undefined;
    this.invalidNow();
    const { silver, gold } = DataManager.userValue;
    if (silver !== before.silver) this.playSilverAnim(before.silver);
    if (gold !== before.gold) this.playGoldAnim(before.gold);
  }

  /** The player's level has opened something. */
  limitImg(): void {
    this.btnContact.checkOpen();
    this.missRed();
  }
  /** Red dots, or the open entry, may have changed. */
  missRed(): void {
    for (const cell of this.listMain.cells) cell.onRender();
    this.btnContact.drawRed();
  }

  /** A broadcast: parts joined by "|", each a text and its colour joined by ",". */
  textBordc(line: string): void {
    MarqueePopup.Show(bannerOf(line));
  }
  pushRedEnvelope(info: PushDropRedInfo): void {
    RedEnvelopeRender.drop(info);
  }

  /** Keeps all taps from the home screen, until half a second after they are allowed again. */
  isGuiBoxBool(isShown = false): void {
    if (isShown) this.isGuiTimeBool(true);
    else UpdateManager.instance.delayCall(this, this.isGuiTimeBool, 500, false);
  }
  isGuiTimeBool(isShown = false): void {
    UpdateManager.instance.removeDelayCall(this, this.isGuiTimeBool);
    this.GuideBox.visible = isShown;
  }

  // The main entries

  onClickNavigatons({ name }: Pick<Entry, 'name'>): void {
    toggleEntry(name);
  }
  /** The cell of an entry, for what points at it. */
  getNavivation(name: string): Node | undefined {
    return this.listMain.getChildByName(name);
  }
  ordinaryGotoModel(name: string, tab: number): void {
    jumpToEntry(name, tab);
  }

  /** Who comes back to the login screen can enter again. */
  protected onShown(): void {
    const login = ModuleManager.getViewByName('Login');
    if (login) login.isClick = true;
  }

  protected onPlayer(): void {
    speaker.hideMap();
    void showPopup('PersonalPopup');
  }
  protected onVip(): void {
    if (GameConfig.isVip || (GameConfig.isMiniGame && host.isAppleDevice)) return;
    void showPopup('VIPPrivilegePopup');
  }
  protected onPower(): void {
    void showPopup('RaidersPopup', 2);
  }
  protected onSilver(): void {
    speaker.hideMap();
    const opening = DataManager.getJsonItem('JsonOpenConditions', TREASURE);
    if (!opening) return;
    if (isOpen(opening)) void showPopup('SilverTreasurePopup', 0);
    else speaker.toast(StringHelper.unicodeDecode(opening.point_out));
  }
  protected onRecharge(): void {
    speaker.hideMap();
    void showPopup('RechargePopup');
  }
  protected onDebug(): void {
    void showPopup('DebugPopup');
  }

  /** Long names take the place of the word before the power; only then they get smaller. */
  #fitName(): void {
    this.PlayerName.fontSize = 20;
    this.PowerLabel.visible = true;
    this.PowerLabel.visible = this.#nameRoom >= this.PlayerName.width;
    fit(this.PlayerName, this.#nameRoom, [20, 14]);
  }
  get #nameRoom(): number {
    const others = this.Who.width - this.PlayerName.width;
    return this.width - this.Money.width - others - 32;
  }
}

function canRecharge(): boolean {
  if (!GameConfig.isMiniGame || !host.isAppleDevice) return GameConfig.isPay;
  return GameConfig.os === 'wx' && !GameConfig.isVip;
}

function showChange(change: Label, amount: number): void {
  change.text = amount > 0 ? `+${amount}` : String(amount);
  change.color = amount > 0 ? colors.ink.good : colors.ink.bad;
  Tween.clear(change);
  Object.assign(change, { alpha: 0, y: 50 });
  Tween.to(change, { alpha: 1 }, 500, ease.linear, () => Tween.to(change, { y: 45, alpha: 0 }, 1000));
}

const plainColor = '#ffffff';

/** Only colours are taken from outside; the rest is shown as it was written. */
const bannerOf = (line: string): string =>
  line
    .split('|')
    .map((part) => {
      const [text = '', color = ''] = part.split(',');
      const shown = /^#[0-9a-f]{3,8}$/i.test(color) ? color : plainColor;
      return `<span style="color:${shown}">${HtmlTranslator.escape(text)}</span>`;
    })
    .join('');
