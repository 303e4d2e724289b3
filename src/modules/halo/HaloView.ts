/*
 * Draws the ladder of five steps, what the present step yields and what the three ways to go on
 * cost, and turns taps into requests to the model. commitData sets the ladder at once, while move
 * lets it travel to the new step; both then redraw the offer. The step itself lives in the model,
 * and as long as it is 0 the paying buttons do nothing. Prices are worked out for the labels and
 * again on a tap, since they can change in between.
 */
import { goTo } from '#controls/goTo';
import { goOnAt } from '#controls/GuidePopup';
import {
  brushText,
  colors,
  ground,
  heading,
  kit,
  mainButton,
  outline,
  paperText,
  plainButton,
  softText,
} from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { hasGold, UseItemAlert } from '#controls/sources/UseItemAlert';
import { moduleWindow, windowLayout } from '#controls/window';
import { FREE_BLESSING, GUIDED_BLESSING, riseFrom, TOP_STEP } from '#data/blessing';
import { ResourceType } from '#data/ResourceType';
import { animation, box, caption, each, group, image, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { roomFor } from '#helpers/bagRoom';
import { ownedOf } from '#helpers/items';
import { amountAt } from '#helpers/prices';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import type { HaloModel } from './HaloModel';
import { Ladder } from './Ladder';
import { Yield } from './Yield';

/**
 * The side of a step's picture; pair subtracts it to find the gap between two neighbours.
 */
const STEP = 96;
const steps = [1, 2, 3, 4, 5] as const;
/** The middle of each step: the way leads up to the right. */
const places = [
  { x: 76, y: 330 },
  { x: 190, y: 292 },
  { x: 306, y: 250 },
  { x: 424, y: 204 },
  { x: 540, y: 150 },
] as const;

/**
 * Lays a thread between two steps: its middle halfway, turned along the line between them, and 16
 * longer than the gap so that its ends reach under the pictures. From step 1 to step 2, dx is 114
 * and dy is -38, which gives the middle (133, 311), a width of about 120.2 - 96 + 16 = 40.2 and a
 * rotation of about -18.4 degrees.
 */
const pair = (from: { x: number; y: number }, to: { x: number; y: number }) => {
  const [dx, dy] = [to.x - from.x, to.y - from.y];
  return {
    x: (from.x + to.x) / 2,
    y: (from.y + to.y) / 2,
    width: Math.hypot(dx, dy) - STEP + 16,
    rotation: (Math.atan2(dy, dx) * 180) / Math.PI,
  };
};

/** A step that is reached breathes. */
const breath = (step: number) =>
  ({
    tracks: {
      [`Glow${step}`]: {
        alpha: [
          [0, 0.25],
          [40, 0.9],
          [80, 0.25],
        ],
        scaleX: [
          [0, 1],
          [40, 1.12],
          [80, 1],
        ],
        scaleY: [
          [0, 1],
          [40, 1.12],
          [80, 1],
        ],
      },
    },
  }) as const;

/**
 * With the anchor in the centre, the coordinates in places mean the middle of a picture, and
 * scaling and turning leave that middle where it is.
 */
const middle = { anchorX: 0.5, anchorY: 0.5 } as const;

/** What each button takes, by the row of its price. */
const SILVER = 7020;
const GOLD = 7015;
/**
 * How many blessings one tap asks for; the price of one is multiplied by it.
 */
const ONE = 1;
const THIRTY = 30;

/** The ladder on which halos are blessed: the higher the step, the finer the halos, and the deeper the fall. */
export class HaloView extends moduleWindow(
  viewOf(
    windowLayout(
      'HaloModule',
      { title: caption('halo_blessing') },
      softText('', { text: '猎命可获得光环', left: 28, top: 96, fontSize: 22 }),
      each([2, 3, 4, 5], (step) =>
        image(`Connect${step}`, {
          skin: 'images/Halo/thread.png',
          height: 12,
          ...middle,
          ...pair(places[step - 2]!, places[step - 1]!),
        }),
      ),
      each(steps, (step, index) =>
        group(
          image(`Glow${step}`, {
            skin: kit('rays'),
            width: 190,
            height: 190,
            visible: false,
            tappable: false,
            ...middle,
            ...places[index]!,
          }),
          image(
            `Img${step}`,
            { skin: 'images/Halo/step.png', width: STEP, height: STEP, ...middle, ...places[index]! },
            brushText(`Name${step}`, { centerX: 0, centerY: -1, fontSize: 36, ...outline(3) }),
          ),
        ),
      ),
      animation('ani1', breath(1)),
      animation('ani2', breath(2)),
      animation('ani3', breath(3)),
      animation('ani4', breath(4)),
      animation('ani5', breath(5)),
      plainButton('BtnWear', caption('halo_wear'), {
        right: 184,
        top: 318,
        width: 150,
        height: 54,
        labelSize: 22,
      }),
      plainButton('Shop', '兑换光环', { right: 24, top: 318, width: 150, height: 54, labelSize: 22 }),
      box(
        '',
        { left: 20, right: 20, top: 394, height: 168 },
        ground('row'),
        heading('StepName', { left: 20, top: 16 }),
        softText('', { text: caption('halo_brings'), left: 20, top: 50 }),
        view('Yield', Yield, { right: 24, top: 14 }),
        paperText('Risk', { centerX: 0, bottom: 14, fontSize: 20 }),
      ),
      paperText('Price1', { centerX: -200, top: 580, fontSize: 20 }),
      plainButton('DirectAccess', caption('halo_directaccess'), { centerX: -200, top: 612 }),
      paperText('Price2', { centerX: 0, top: 580, fontSize: 20 }),
      mainButton('BlessingOne', caption('halo_blessingonce'), { centerX: 0, top: 612 }),
      paperText('Price3', { centerX: 200, top: 580, fontSize: 20 }),
      plainButton('BlessingThirty', caption('halo_blessingthirty'), { centerX: 200, top: 612 }),
    ),
  ),
) {
  /**
   * Declared for the type alone: no field is created that could overwrite what the base class has
   * set.
   */
  declare model: HaloModel;
  /**
   * Set in initUI, which has to run before anything is drawn, as commitData and move rely on it.
   */
  #ladder!: Ladder;

  override initUI(): void {
    this.#ladder = new Ladder(this);
    // The names come as one text, separated by commas. If there are fewer than five, the remaining
    // steps stay without a name.
    const names = text('halo_steps').split(',');
    for (const step of steps) this[`Name${step}`].text = names[step - 1] ?? '';
  }

  override initEvent(): void {
    this.DirectAccess.addEventListener('click', this, this.jump);
    this.BlessingOne.addEventListener('click', this, this.bless, [ONE]);
    this.BlessingThirty.addEventListener('click', this, this.bless, [THIRTY]);
    this.BtnWear.addEventListener('click', this, () =>
      ModuleManager.getViewByName('Formation')?.showHaloPopup(),
    );
    // SHOP_PAGE is declared below the class. That works because it is read on a tap, when the
    // whole module has been evaluated.
    this.Shop.addEventListener('click', this, () => goTo('Shop', SHOP_PAGE));
  }

  override commitData(): void {
    this.#ladder.show(this.model.star);
    this.#drawOffer();
    goOnAt(GUIDED_BLESSING, 13203);
  }

  /** The same, but the player sees the way up or down. */
  move(): void {
    this.#ladder.moveTo(this.model.star);
    this.#drawOffer();
  }

  #drawOffer(): void {
    // As long as the star is 0 the offer is that of the first step, although the ladder shows no
    // step lit. It also keeps step - 1 from becoming a negative index.
    const step = Math.max(this.model.star, 1);
    const rise = riseFrom(step);
    this.StepName.text = text('halo_stepname', text('halo_steps').split(',')[step - 1]);
    this.Yield.Data = step;
    // rise is a percentage, and the text gets its complement as well: a rise of 60 would be passed
    // on as 60 and 40. The top step has a wording of its own.
    this.Risk.text = text(step === TOP_STEP ? 'halo_risktop' : 'halo_risk', rise, 100 - rise);
    // The jump is priced in gold straight from its row. The two prices in silver go through
    // blessingPrice, which can make a single blessing free.
    this.#drawPrice(this.Price1, 'shop_diamonds', ResourceType.GoldID, amountAt(GOLD));
    this.#drawPrice(this.Price2, 'shop_silver', ResourceType.SilverID, blessingPrice(ONE));
    this.#drawPrice(this.Price3, 'shop_silver', ResourceType.SilverID, blessingPrice(THIRTY));
  }

  #drawPrice(
    label: { text: string; color: string },
    currency: 'shop_diamonds' | 'shop_silver',
    id: number,
    price: number,
  ): void {
    // Owning exactly the price is enough. The colour is a hint and blocks nothing: the checks that
    // count are made on the tap.
    const canPay = ownedOf({ bid: ResourceType.ResourceBid, id }) >= price;
    label.text = `${text(currency)}：${StringHelper.formatNumber(price)}`;
    label.color = colors.paper[canPay ? 'good' : 'bad'];
  }

  /** Prices and room are those of this moment. */
  protected bless(count: 1 | 30): void {
    // The step is not known yet, so the offer on the screen may not be the player's; the tap is
    // dropped without a word.
    if (!this.model.star) return;
    // Room is checked before the price, so a player who lacks both hears about the room. Thirty
    // blessings need thirty free places; 29 are refused.
    if (roomFor(ResourceType.GenuineEnergyBid) < count) {
      LabelAlert.Show(text('halo_maxnumlimit'));
      return;
    }
    // The price is worked out anew instead of being taken from the label, because the free
    // blessing may have been used since that was drawn.
    if (UseItemAlert.CheckShow('9,99901', blessingPrice(count))) this.model.doGetHaloStart(count);
  }

  protected jump(): void {
    if (!this.model.star) return;
    // There is nothing above the top step, so the player is told so before the gold is even looked
    // at.
    if (this.model.star === TOP_STEP) LabelAlert.Show(text('halo_highest'));
    else if (hasGold(amountAt(GOLD))) this.model.doGetHaloStartTop();
  }
}

const SHOP_PAGE = 6;

/** The first blessing of the tutorial is free. */
function blessingPrice(count: 1 | 30): number {
  const { step_point, ext_First } = DataManager.userValue;
  // All three conditions must hold: a single blessing, the guided step of the tutorial, and the
  // flag still at 1. Thirty at that same moment cost the full price: at 60,000 silver each,
  // 1,800,000.
  const isFree = count === ONE && step_point === GUIDED_BLESSING && ext_First[FREE_BLESSING] === 1;
  return isFree ? 0 : amountAt(SILVER) * count;
}
