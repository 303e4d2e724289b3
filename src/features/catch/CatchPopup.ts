/*
 * Runs the catching of one map hero, from choosing an item to the outcome. `commitData` fills in
 * the hero, the place and the items; a pick, the button or the end of the talk leads to
 * `throwItem`, which starts the flight and sends the request, or turns to the shop when nothing is
 * left. The outcome comes back as an event, and `answered` holds its display until the flight is
 * over. `#isCaught` decides whether the popup counts down and closes or waits for another throw,
 * and closing it brings back the map.
 */
import type { TextKey } from '#data/content';
import { CatchItemValue } from '#data/messages/catchItem';
import type { EventValue } from '#data/messages/map';
import { CatchItemData } from '#data/popupRecords';
import { ResourceType } from '#data/ResourceType';
import { ease } from '#engine/Ease';
import { box, caption, dialog, hbox, image, label, list } from '#engine/layout';
import { sound } from '#engine/Sound';
import { timer } from '#engine/Timer';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { BattleHelper } from '#helpers/BattleHelper';
import { HeroHelper } from '#helpers/HeroHelper';
import { iconOf, itemOf } from '#helpers/items';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { goOnAt } from '#controls/GuidePopup';
import { drawRadar, radar } from '#controls/heroes/radar';
import { statLines, statName, stats } from '#controls/heroes/stats';
import {
  brushText,
  closeButton,
  colors,
  ground,
  heading,
  mainButton,
  numberText,
  outline,
  plainButton,
  qualityColor,
  softText,
  starRow,
} from '#controls/kit';
import { onPick } from '#controls/lists';
import { popup } from '#controls/Popup';
import { showPopup } from '#controls/popups';
import { BuyGoodsView } from '#controls/purchase/BuyGoodsView';
import { CatchDescItemRender } from './CatchDescItemRender';
import { CatchItemRender } from './CatchItemRender';

/**
 * The one result that counts as success; `answered` takes every other number as a miss.
 */
const CAUGHT = 1;
/** Heroes of this quality and better are hard to win over. */
const PROUD = 4;
/** Whoever was won over stays so many seconds. */
const FAREWELL = 5;
/**
 * Milliseconds a thrown thing is under way. `answered` waits equally long, so the flight and the
 * wait have to share this value.
 */
const FLIGHT = 380;
/** Where things are thrown at. */
const AIM = { x: 320, y: 300 };

/** Where the last thing that was said stands, and how far apart they are. */
const SPEECH = { y: 1100, height: 150 };
/**
 * Spoken from first to last; `nextDesc` uses the number of lines already on screen as the index of
 * the next one.
 */
const talk: readonly { words: TextKey; isHero?: true }[] = [
  { words: 'catch_ask' },
  { words: 'catch_doubt', isHero: true },
  { words: 'catch_agree' },
];

/** A beaten hero of the map can be won over: the player throws things until one works. */
export class CatchPopup extends popup(
  viewOf(
    dialog(
      'CatchPopup',
      { width: 640, height: 1136, tappable: true },
      image('Scene', { left: 0, right: 0, top: 0, bottom: 0 }),
      box(
        'CatchScene',
        { left: 0, right: 0, top: 40, height: 500 },
        image('Herolh', { centerX: 0, bottom: 0, width: 338, height: 450 }),
      ),
      label('ZbText', {
        centerX: 0,
        y: 50,
        anchorX: 0.5,
        anchorY: 0.5,
        font: 'brush',
        fontSize: 72,
        ...outline(8),
      }),
      label('ZbText2', { centerX: 0, top: 94, fontSize: 22, color: colors.ink.text, ...outline(4) }),
      box(
        'Box',
        { x: 10, y: 500, width: 620, height: 620 },
        ground('panel', { top: 24 }),
        box(
          '',
          { centerX: 0, top: 0, width: 300, height: 60 },
          ground('title'),
          brushText('Title', { centerX: 0, centerY: 0 }),
        ),
        closeButton(),
        softText('AdDesc', { left: 30, top: 74, right: 300, fontSize: 18 }),
        softText('Position', { right: 30, top: 74, fontSize: 18 }),
        box('', { left: 20, right: 20, top: 104, height: 268 }, ground('row'), radar({ right: 50, top: 9 })),
        starRow(22, { left: 42, top: 118 }),
        statLines(42, 152, 30),
        hbox(
          '',
          { left: 42, top: 338, height: 28, align: 'middle' },
          heading('AbilityLabel', { text: caption('catch_basevaluelabel'), fontSize: 20 }),
          numberText('Ability', { fontSize: 22 }),
        ),
        softText('DescText', { centerX: 0, top: 380 }),
        list('ItemList', {
          itemRender: CatchItemRender,
          vertical: false,
          gapX: 2,
          left: 18,
          right: 18,
          top: 410,
          height: 134,
        }),
        mainButton('BtnCatch', caption('catch_throwlabel'), {
          centerX: 0,
          bottom: 14,
          width: 220,
          height: 60,
        }),
      ),
      plainButton('BtnTalk', caption('catch_talk'), { right: 24, top: 444, width: 112, height: 52 }),
      box(
        'GuideBox',
        { left: 0, right: 0, top: 0, bottom: 0, tappable: true, visible: false },
        ground('overlay'),
      ),
      image('Thrown', { anchorX: 0.5, anchorY: 0.5, width: 70, height: 70, visible: false }),
    ),
  ),
  { life: 'kept', closedBy: ['BtnClose'], opening: false, closing: false, outlasts: true },
) {
  static Show = (target: EventValue) => CatchPopup.open(target);
  declare Data: EventValue;
  /**
   * The cells of the list. The choice is kept only in their `isSelect` flags, so whoever replaces
   * this array has to carry it over.
   */
  #items: CatchItemData[] = [];
  /** What the player and the hero have said. */
  #lines: CatchDescItemRender[] = [];
  /** The hero was won over. */
  #isCaught = false;

  override initEvent(): void {
    const { instance } = GlobalModel;
    onPick(this.ItemList, this, (_item, index) => this.pick(index));
    this.BtnCatch.addEventListener('click', this, this.throwItem);
    this.BtnTalk.addEventListener('click', this, this.playDesc);
    this.GuideBox.addEventListener('click', this, this.nextDesc);
    this.ZbText.addEventListener('click', this, () => this.#isCaught && this.close());
    this.hear(instance, 'CatchMonsterInfo', this.answered);
    this.hear(instance, 'ForMationEvent', this.countItems);
    // The map tells what came of a throw whose answer was lost, and who is there on a new day.
    this.hear(instance, 'askAgain', this.endWithMap);
    // Pending timers and tweens would otherwise go on acting on a popup that has left the screen.
    this.addEventListener('removed', this, this.rest);
  }

  /**
   * Undoes what an earlier hero may have left behind, such as the outcome texts, the caught state
   * and the hidden talk button, before showing the new one.
   */
  override commitData(): void {
    const row = DataManager.getJsonItem('JsonHero', this.Data.otherId);
    this.Scene.skin = GameConfig.getBackgroundImagePath(BattleHelper.getRandomBackground(), 'jpg');
    this.#isCaught = false;
    this.ZbText.text = this.ZbText2.text = '';
    this.Herolh.alpha = 1;
    this.BtnTalk.visible = true;
    this.#say(0);
    if (row) {
      this.Herolh.skin = GameConfig.getHeroBreandImagePath(row.model_id);
      this.Title.text = StringHelper.unicodeDecode(row.name);
      this.Title.color = qualityColor(row.hero_quality, 'ink');
      HeroHelper.SetHeroStarQualif(row.hero_star, this);
      // The values come as one comma-separated string; whatever follows the last known stat is cut
      // off, so that each number matches a stat by its index.
      this.#drawValues(row.base_value_all.split(',').slice(0, stats.length).map(Number));
    }
    const { lat, lng, adDesc = '' } = GameConfig.geoLocationPos ?? {};
    this.AdDesc.text = adDesc && text('common_adposlabel') + adDesc.replaceAll(',', ' ');
    const degrees = (value: number): string => value.toFixed(3);
    // Compared with `undefined`, since 0 is a valid coordinate. Three decimals are shown: 12.34567
    // becomes 12.346. If either half is missing, the whole line stays empty.
    this.Position.text =
      lat === undefined || lng === undefined
        ? ''
        : `${text('map_eastlabel')}${degrees(lng)} ${text('map_northlabel')}${degrees(lat)}`;
    // Also keeps the item chosen last time, because the old `#items` are still there to be asked.
    this.countItems();
  }

  /** The map comes back. */
  override hide(): void {
    // Has to be read before `super.hide()` changes it; hiding a popup that isn't open must not
    // bring up the map.
    const wasOpen = this.isOpen;
    super.hide();
    if (wasOpen) void showPopup('MapPopup');
  }

  /** A tap on something throws it at once, as long as there is somebody to throw it at. */
  protected pick(index: number): void {
    // Exactly one flag is set, since `#chosen` takes the first it finds. After a success the tap
    // still moves the selection, but throws nothing.
    this.#items.forEach((item, at) => (item.isSelect = at === index));
    this.ItemList.refresh();
    if (!this.#isCaught) this.throwItem();
    goOnAt(10007);
  }

  /**
   * The count isn't lowered here: the numbers on screen change when `countItems` reads them again,
   * after an answer or a `ForMationEvent`.
   */
  protected throwItem(): void {
    const { itemId = 0, num = 0 } = this.#chosen?.catchItem ?? {};
    // With nothing chosen both id and number are 0, so this also ends in `#offer`, which finds
    // nothing to sell unless a shop row has that id.
    if (num <= 0) return this.#offer(itemId);
    const { pid, id } = this.Data;
    if (!this.#isCaught) this.ZbText.text = '';
    this.#fly(itemId);
    GlobalModel.instance.doCatchMonster(pid, itemId, id);
  }

  /** The player talks with the hero before throwing something. */
  playDesc(): void {
    this.GuideBox.visible = true;
    this.nextDesc();
  }

  /** What was said moves up for the next line; after the last one, the chosen thing flies. */
  protected nextDesc(): void {
    // With 0, 1 or 2 lines on screen this finds the next one; with 3 it is undefined, and the tap
    // clears the talk and throws.
    const line = talk[this.#lines.length];
    if (!line) {
      this.endDesc();
      return this.throwItem();
    }
    const { isHero, words } = line;
    const view = CatchDescItemRender.create<CatchDescItemRender>();
    // Starts just below the lower edge, from where the tween lifts it into view.
    Object.assign(view, { x: 50, y: this.height });
    this.GuideBox.addChild(view);
    // For the player's lines the key `hero` is left out altogether, which makes the renderer show
    // the player.
    view.Data = { words: text(words), ...(isHero && { hero: this.Data.otherId }) };
    this.#lines.push(view);
    this.#lines.forEach((said, index) => {
      // A quick second tap comes while lines are still moving; the old move has to end before a
      // new one sets another goal for `y`.
      Tween.clear(said);
      // The newest line always comes to rest at 1100 - 150 = 950. With three lines on screen they
      // stand at 650, 800 and 950.
      Tween.to(said, { y: SPEECH.y - (this.#lines.length - index) * SPEECH.height }, 180, ease.backOut);
    });
  }

  protected endDesc(): void {
    // `splice(0)` empties the list while handing out its views, so the next talk starts with the
    // first line. With no lines this does nothing, which lets `rest` call it at any time.
    for (const said of this.#lines.splice(0)) said.destroy();
    this.GuideBox.visible = false;
  }

  /** An answer that comes with the connection is read first; then the map comes back by itself. */
  protected endWithMap(): void {
    // After a success the countdown closes the popup, so the farewell isn't cut short.
    if (!this.#isCaught) this.close();
  }

  /**
   * The item counts and the hero's remark change at once; only the large outcome text waits for
   * the flight. `#isCaught` must be set before `#say` and before the timer, as `showAnswer` reads
   * it.
   */
  protected answered(result: number): void {
    this.countItems();
    this.#isCaught = result === CAUGHT;
    this.BtnTalk.visible = !this.#isCaught;
    this.#say(this.#isCaught ? 1 : 2);
    // Not before the thing has reached the hero.
    timer.once(FLIGHT, this, this.showAnswer);
  }

  protected showAnswer(): void {
    const { ZbText, Herolh } = this;
    ZbText.text = text(this.#isCaught ? 'common_zxcg' : 'common_zxsb');
    ZbText.color = this.#isCaught ? colors.ink.good : colors.ink.bad;
    // Starts from nothing, so that the text pops up again on each answer even when the same words
    // stood there before.
    Object.assign(ZbText, { scale: 0, alpha: 0 });
    Tween.to(ZbText, { scale: 1, alpha: 1 }, this.#isCaught ? 1000 : 300, ease.backOut);
    if (this.#isCaught) {
      sound.playSound(GameConfig.getSoundPath('levelup'));
      // Starts the countdown; a miss instead makes the hero jolt sideways and leaves the popup
      // open.
      this.count(FAREWELL);
    } else Tween.from(Herolh, { centerX: 26 }, 350, ease.backOut);
  }

  /**
   * Calls itself once a second with one less: from 5 it shows 5, 4, 3, 2, 1 and 0, and closes on
   * reaching 0, five seconds after the start. `rest` stops it if the popup is closed earlier.
   */
  protected count(seconds: number): void {
    this.ZbText2.text = text('common_zxcgtime', seconds);
    if (seconds > 0) timer.once(1000, this, this.count, [seconds - 1]);
    else this.close();
  }

  protected countItems(): void {
    const rows = Object.values(DataManager.getJson('JsonItemCatch')).filter(
      ({ generation }) => generation === 1,
    );
    // Used only when nothing is chosen yet: the first item the player owns, or the first of all if
    // there is none.
    const owned = rows.find(({ id }) => (DataManager.getCatchItemById(id)?.num ?? 0) > 0);
    // An earlier choice stays even when its number has fallen to 0, so the next throw offers that
    // same item for sale. It must be read before `#items` is replaced below.
    const chosen = this.#chosen?.catchItem?.itemId ?? (owned ?? rows[0])?.id;
    // Items the player doesn't have are listed too, with the number 0, so that they can be picked
    // and bought.
    this.#items = rows.map(({ id }) =>
      Object.assign(new CatchItemData(), {
        isSelect: id === chosen,
        catchItem: DataManager.getCatchItemById(id) ?? new CatchItemValue({ itemId: id, num: 0 }),
      }),
    );
    this.ItemList.array = this.#items;
  }

  /** Nothing goes on for a screen that has gone. */
  protected rest(): void {
    // A `count` or `showAnswer` left waiting would otherwise run into the next opening and could
    // close it.
    timer.clearAll(this);
    this.endDesc();
    for (const node of [this.ZbText, this.Herolh, this.Thrown]) Tween.clear(node);
    // Hidden by hand, as the flight that was just stopped would have done so only on arrival.
    this.Thrown.visible = false;
  }

  /**
   * Undefined until `countItems` has filled the list for the first time.
   */
  get #chosen(): CatchItemData | undefined {
    return this.#items.find(({ isSelect }) => isSelect);
  }

  /**
   * Numbers, labels and radar all go by the order of `stats`; a stat without a value reads 0.
   */
  #drawValues(values: readonly number[]): void {
    stats.forEach(([name], index) => {
      this[name].text = `${statName(index)}　${values[index] ?? 0}`;
      this[`${name}Label`].text = statName(index);
    });
    this.Ability.text = String(HeroHelper.GetBaseAbilityNum(values.map(String)));
    drawRadar(
      this.GrownImg,
      values,
      values.map(() => 0),
    );
  }

  /** One of the things that heroes say: when they are met (0), won over (1) or missed (2). */
  #say(type: number): void {
    // A random row of this type is used below: with four rows the index runs from 0 to 3. With
    // none, index 0 finds nothing and the text stays empty.
    const lines = Object.values(DataManager.getJson('JsonMapConversation')).filter(
      (row) => row.type === type,
    );
    // A hero without a row counts as quality 0 and so is never taken for a proud one.
    const { hero_quality: quality = 0 } = DataManager.getJsonItem('JsonHero', this.Data.otherId) ?? {};
    // What is thrown works less the better the hero is.
    this.DescText.text =
      type === 0 && quality >= PROUD
        ? text('catch_proud')
        : (lines[Math.floor(Math.random() * lines.length)]?.desc ?? '');
  }

  #fly(id: number): void {
    const item = itemOf({ bid: ResourceType.CatchItemBid, id });
    if (!item) return;
    const { Thrown } = this;
    // The same image serves every throw, so it goes back to the start with its turn undone;
    // otherwise a second throw would begin at the hero and not spin.
    Object.assign(Thrown, { skin: iconOf(item), visible: true, x: 320, y: 960, rotation: 0, alpha: 1 });
    Tween.clear(Thrown);
    Tween.to(Thrown, { ...AIM, rotation: 540 }, FLIGHT, ease.quadOut, () => (Thrown.visible = false));
  }

  /** The shop sells what has run out. */
  #offer(id: number): void {
    // Takes the first shop row that sells this item directly. If there is no such row, or the item
    // is unknown, the tap has no effect.
    const goods = Object.values(DataManager.getJson('JsonShop')).find(({ direct_id }) => direct_id === id);
    const item = itemOf({ bid: ResourceType.CatchItemBid, id });
    if (!goods || !item) return;
    // The limit itself is enough: for a limit of 3, level 3 opens the purchase and level 2 gets
    // only the message.
    if (goods.limit_vip > DataManager.userValue.vip)
      speaker.toast(StringHelper.stringFormat('{0}需vip{1}才可购买', [item.name, goods.limit_vip]));
    else BuyGoodsView.Show(goods.id, 0);
  }
}
