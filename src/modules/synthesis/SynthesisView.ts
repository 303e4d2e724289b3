/*
 * Lets the player lay five things of one quality around a circle and fuse them into a better one.
 * The tab, the things in the places and their quality are the state; whatever changes them ends in
 * #draw, which paints the window from them. Fusing locks the controls, starts the show and asks
 * the model; after that showFused, hcsb or a timer has to free the controls again. What is used up
 * elsewhere is taken out of the places by asking again what is spare. The recast strip below is a
 * view with a state of its own that shares the model.
 */
import { BreakdownPopup } from '#controls/breakdown/BreakdownPopup';
import { CustomAlert } from '#controls/CustomAlert';
import { goOnAt, GuidePopup } from '#controls/GuidePopup';
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import {
  colors,
  ground,
  inkNumberText,
  inkSoftText,
  kit,
  mainButton,
  plainButton,
  qualityColor,
  softText,
  tabs,
} from '#controls/kit';
import { pulse } from '#controls/pulse';
import { ResultCard } from '#controls/rewards/ResultCard';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import { UseItemAlert } from '#controls/sources/UseItemAlert';
import {
  completeSet,
  drawKinds,
  fusionKinds,
  fusionPrice,
  isReady,
  type Material,
  namesOf,
  qualityName,
} from '#controls/synthesis/fusions';
import { ANY } from '#controls/synthesis/qualityTabs';
import { SyEquipPopup } from '#controls/synthesis/SyEquipPopup';
import { SySelectHeroPopup } from '#controls/synthesis/SySelectHeroPopup';
import { moduleWindow, windowLayout } from '#controls/window';
import type { TextKey } from '#data/content';
import { FUSED } from '#data/fusion';
import { ResourceValue } from '#data/messages/common';
import type { EquipValue } from '#data/messages/equip';
import type { HeroValue } from '#data/messages/hero';
import { ResourceType } from '#data/ResourceType';
import { box, caption, each, frameAnimation, hbox, image, view } from '#engine/layout';
import { timer } from '#engine/Timer';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { numbered } from '#helpers/parts';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { FusionShow } from './FusionShow';
import { resultOf } from './results';
import { SynthesisBatchView } from './SynthesisBatchView';
import type { SynthesisModel } from './SynthesisModel';
import { SynthesisRecastView } from './SynthesisRecastView';

/**
 * These numbers index the tabs, fusionKinds and the missing texts alike, so the order must agree
 * in all three.
 */
const HEROES = 0;
const EQUIPMENT = 1;

/**
 * Circle, show and result are placed from its middle, 292 across and 143 down. The points in homes
 * are plain numbers within the same box, so another size needs other points.
 */
const STAGE = { width: 584, height: 286 };
/** Around the circle, from the top one on. */
const homes = [
  [292, 56],
  [96, 110],
  [488, 110],
  [166, 226],
  [418, 226],
] as const;

/** Why nothing can be put in, for each kind. */
const missing: readonly TextKey[] = ['synthesis_heroNo5', 'synthesis_equipsNo5', 'synthesis_noQuantity'];

/** No answer takes longer. */
const LONGEST_WAIT = 15_000;

/** Five things of one quality become a better one here; below, training is taken out of something. */
export class SynthesisView extends moduleWindow(
  viewOf(
    windowLayout(
      'SynthesisModule',
      { title: caption('synthesis_fh') },
      tabs(
        'synthesisTab',
        [caption('synthesis_item0'), caption('synthesis_item1'), caption('synthesis_item2')],
        { x: 18, y: 84, width: 124 },
      ),
      plainButton('FjBtn', '', { right: 22, top: 82, width: 130, height: 50 }),
      box(
        'ConBox',
        { x: 18, y: 138, ...STAGE },
        ground('plate_ink'),
        image('Circle', {
          skin: 'images/Controls/trigrams.png',
          width: 264,
          height: 264,
          anchorX: 0.5,
          anchorY: 0.5,
          x: STAGE.width / 2,
          y: STAGE.height / 2,
          alpha: 0.85,
        }),
        frameAnimation('ani1', {
          x: STAGE.width / 2 - 200,
          y: STAGE.height / 2 - 250,
          scaleX: 2,
          scaleY: 2,
          visible: false,
        }),
        each([0, 1, 2, 3, 4], (place) =>
          view(`Bordar${place}`, GoodsItemRender, {
            anchorX: 0.5,
            anchorY: 0.5,
            x: homes[place]![0],
            y: homes[place]![1],
          }),
        ),
        image('SyYes', {
          skin: kit('rays'),
          width: 460,
          height: 460,
          anchorX: 0.5,
          anchorY: 0.5,
          x: STAGE.width / 2,
          y: STAGE.height / 2,
          alpha: 0,
          visible: false,
        }),
        view('Made', ResultCard, {
          anchorX: 0.5,
          anchorY: 0.5,
          x: STAGE.width / 2,
          y: STAGE.height / 2,
          scaleX: 1.3,
          scaleY: 1.3,
          visible: false,
          tappable: false,
        }),
        hbox(
          '',
          { centerX: 0, bottom: 8, gap: 2, align: 'middle' },
          inkSoftText('GloDesc', { text: caption('synthesis_yb') }),
          inkNumberText('gold'),
        ),
      ),
      softText('Text', { centerX: 0, top: 430 }),
      plainButton('OneAdd', caption('synthesis_OneAdd'), { left: 22, top: 458, width: 182, height: 56 }),
      mainButton('syns', '', { centerX: 0, top: 458, width: 182, height: 56 }),
      plainButton('batchBreakdown', caption('synthesis_PTitle'), {
        right: 22,
        top: 458,
        width: 182,
        height: 56,
      }),
      view('Recast', SynthesisRecastView, { x: 18, y: 522 }),
    ),
  ),
) {
  declare model: SynthesisModel;
  /**
   * commitData starts from it again, so the tab last chosen outlives a reopening of the same view.
   */
  #kind = HEROES;
  /**
   * The index is the place. It may be shorter than five and have gaps: a first thing put into
   * place 3 leaves 0 to 2 without an entry, so readers must expect undefined.
   */
  #set: (Material | undefined)[] = [];
  /** That of what was put in last. */
  #quality = 0;
  /**
   * Set in initUI, because it needs the places to be built; commitData, clear and hcsb rely on it.
   */
  #show!: FusionShow;

  /**
   * In the order of their numbers, so that an index here means the same place as in #set and
   * homes.
   */
  get #places(): GoodsItemRender[] {
    return numbered<SynthesisView, 'Bordar'>(this, 'Bordar', 0, FUSED);
  }

  /**
   * The recast strip sends requests of its own, so it is handed the same model here.
   */
  override settle(model: SynthesisModel): void {
    super.settle(model);
    this.Recast.settle(model);
  }

  override initUI(): void {
    this.#show = new FusionShow(this, this.#places);
    for (const place of this.#places) {
      place.IsShow = false;
      place.Add.skin = kit('adds');
      // Empty ones let the circle shine through too much.
      place.graphics.rectangle(3, 3, place.width - 6, place.height - 6, '#2a1d12', 0.9);
    }
    // Agrees with the first value of #kind. onCommanderTab does not move the tab strip itself, so
    // the two have to start out equal.
    this.synthesisTab.show(HEROES);
  }

  override initEvent(): void {
    this.synthesisTab.selectHandler = (kind) => this.onCommanderTab(kind);
    this.#places.forEach((place, index) => place.addEventListener('click', this, this.onBorder, [index]));
    this.OneAdd.addEventListener('click', this, this.onClickOneAdd);
    this.syns.addEventListener('click', this, this.onClicksyns);
    // An arrow function, so that the kind is read at the tap and not when the handler is bound.
    this.batchBreakdown.addEventListener('click', this, () =>
      SynthesisBatchView.Show(this.model, this.#kind),
    );
    this.FjBtn.addEventListener('click', this, () => BreakdownPopup.Show(this.#kind));
    // Giving things up does not go through this view's own model, so the news is heard from the
    // global one.
    this.hear(GlobalModel.instance, 'resolveEvent', this.onResolved);
  }

  /** Every opening begins with empty places. */
  override commitData(): void {
    this.#show.prepare();
    // The strip goes back to its first tab, while the tabs above stay where they were.
    this.Recast.Data = 0;
    this.onCommanderTab(this.#kind);
  }

  /**
   * Things of one kind cannot be fused as another, so a change of tab also empties the places and
   * forgets the quality.
   */
  onCommanderTab(kind: number): void {
    this.#kind = kind;
    this.FjBtn.label = text(kind === HEROES ? 'breakdown_xianji' : 'breakdown_fenjie');
    this.syns.label = text(kind === HEROES ? 'synthesis_hcfh' : 'synthesis_Title');
    this.#reset();
  }

  /** Things may have gone elsewhere meanwhile. */
  check(): void {
    // The strip is simply emptied, whereas the places are sorted through: what is still spare
    // stays in them.
    this.Recast.reset();
    this.hcsb();
    this.#takeOut();
  }

  /** What was given up lies in no place any more. */
  protected onResolved(_values: unknown, isDone: number, type: number, pids: string): void {
    // The strip goes by type and pids, but the places ask what is spare now. The data behind that
    // must therefore be up to date when this event arrives.
    if (!isDone) return;
    this.Recast.takeOut(type, pids);
    this.#takeOut();
  }

  /**
   * Keeps a thing only if its pid is still spare for the current kind. The rest do not move up:
   * with the third of five gone, place 2 is empty and the other four stay.
   */
  #takeOut(): void {
    const spare = new Set(fusionKinds[this.#kind]!.spare().map(({ pid }) => pid));
    this.#set = this.#set.map((material) => (material && spare.has(material.pid) ? material : undefined));
    // With nothing left, the next thing may be of any quality. Otherwise the old quality would go
    // on limiting the choice.
    if (!this.#set.some((material) => material)) this.#quality = 0;
    this.#draw();
  }

  /**
   * The reset also stops the timer set by #lock, so it cannot fire into a later fusion.
   */
  clear(): void {
    this.#show.end();
    this.#reset();
  }

  #reset(): void {
    this.#set = [];
    this.#quality = 0;
    this.#unlock();
    this.#draw();
  }

  // Putting things in

  protected onBorder(place: number): void {
    // A taken place may be refilled with any quality, an empty one only with the current one. With
    // a thing of quality 2 in place 0, a tap on place 1 asks for quality 2 and a tap on place 0
    // for any.
    const quality = this.#quality === 0 || this.#set[place] ? ANY : this.#quality;
    const chosen = this.#set.filter((material) => material !== undefined);
    const kind = this.#kind;
    // The popup answers later, so a changed tab voids the answer. The thing is then looked up
    // again among the spare ones: one used up meanwhile is not put in, and the entry found
    // supplies the quality, which the popup's value does not pass on.
    const take = (material: Omit<Material, 'quality'>): void => {
      if (kind !== this.#kind) return;
      const found = fusionKinds[kind]!.spare().find(({ pid }) => pid === material.pid);
      if (found) this.#put(place, found);
    };
    // The third kind has no branch, so tapping its places opens nothing; they are filled by the
    // OneAdd button.
    if (kind === HEROES) {
      const done = ({ pid, id }: HeroValue): void => take({ pid, id, bid: ResourceType.HeroBid });
      SySelectHeroPopup.Show(this, done, text('synthesis_jlxz'), place, quality, chosen);
    } else if (kind === EQUIPMENT) {
      const done = ({ pid, equipId: id }: EquipValue): void => take({ pid, id, bid: ResourceType.EquipBid });
      SyEquipPopup.Show(this, done, text('synthesis_zbxz'), place, quality, chosen);
    }
  }

  /**
   * The newest thing decides the quality. If one of five of quality 2 is replaced by one of
   * quality 3, the quality becomes 3, only one thing fits it, and the set no longer counts as
   * full.
   */
  #put(place: number, material: Material): void {
    this.#set[place] = material;
    this.#quality = material.quality;
    this.#draw();
  }

  protected onClickOneAdd(): void {
    const set = completeSet(fusionKinds[this.#kind]!, this.#set[0]);
    // The whole set is replaced, not just its gaps filled, and its first entry gives the quality.
    // Without a complete set the places stay as they are.
    if (set) {
      this.#set = set;
      this.#quality = set[0]!.quality;
      this.#draw();
    } else {
      speaker.toast(text(missing[this.#kind]!));
      if (this.#kind === HEROES) GuidePopup.Hide();
    }
    goOnAt(11504);
  }

  // Fusing

  protected onClicksyns(): void {
    if (DataManager.userValue.step_point > 0) GuidePopup.Hide();
    const set = this.#set.filter((material) => material !== undefined);
    const pids = set.map(({ pid }) => pid);
    if (set.length < FUSED) return speaker.toast(text('synthesis_xtozbz'));
    // Mixed sets can come about, since a taken place accepts any quality; they stop here, before
    // anything is sent.
    if (set.some(({ quality }) => quality !== this.#quality))
      return speaker.toast(text('synthesis_pzxtwfhc'));
    // A set drops repeats, so one pid lying in two places leaves fewer than five.
    if (new Set(pids).size < FUSED) return speaker.toast(text('synthesis_DataError'));
    const { type } = fusionKinds[this.#kind]!;
    if (!UseItemAlert.CheckShow('9,99901', fusionPrice(type, this.#quality))) return;

    // The pids are fixed at this point: what is sent is what passed the checks, even if the places
    // change while the question is open.
    const fuse = (): void => this.#fuse(pids.join(), type);
    if (this.#kind !== HEROES || !DataManager.gearOf(pids).length) return fuse();
    CustomAlert.Show({
      text: text('synthesis_zbydx'),
      note: text('synthesis_hchddxfh'),
      cancel: '',
      // Nothing is sent if the view has left the stage while the question was open.
      done: (isSure) => isSure && this.stage && fuse(),
    });
  }

  /**
   * Locking comes first, so no tap can change the places or ask twice while the answer is due. The
   * show starts before the request, so it is already running when the answer arrives.
   */
  #fuse(pids: string, type: number): void {
    this.#lock();
    this.#show.start();
    this.model.doSynthesis(pids, type);
  }

  /** The five have become one. */
  showFused(values: ResourceValue[]): void {
    const { title, text: line } = resultOf(values);
    // The places are emptied only once the reveal calls back, because the reset also frees the
    // controls and clears what lies around the circle.
    this.#show.reveal(values[0], () => {
      this.#reset();
      RewardPopup.Show(values, text(title), text(line));
    });
  }

  /** Nothing was made: everything is where it was. */
  hcsb(): void {
    // Serves check and the timer of #lock as well. The set is left alone, so the same five can be
    // sent again at once.
    this.#show.end();
    this.#unlock();
  }

  /**
   * Locking and unlocking walk this one list, so whatever was locked is also freed.
   */
  get #lockable() {
    return [
      this.syns,
      this.OneAdd,
      this.batchBreakdown,
      this.synthesisTab,
      this.FjBtn,
      ...this.#places,
      this.Recast,
    ];
  }
  #lock(): void {
    for (const node of this.#lockable) node.tappable = false;
    // If no answer comes, the window would stay locked; after 15 seconds hcsb frees it.
    timer.once(LONGEST_WAIT, this, this.hcsb);
  }
  #unlock(): void {
    // Has to name the same method as #lock does, or an old timer would cut short a later show.
    timer.clear(this, this.hcsb);
    for (const node of this.#lockable) node.tappable = undefined;
  }

  // Drawing

  #draw(): void {
    const kind = fusionKinds[this.#kind]!;
    this.#places.forEach((place, index) => {
      const material = this.#set[index];
      place.Data = material && new ResourceValue({ bid: material.bid, id: material.id, num: 1 });
      // The third kind gets no plus sign, as a tap on its places does nothing.
      place.Add.visible = !material && this.#kind <= EQUIPMENT;
    });
    // Only things of the current quality count, so five taken places with an odd one among them
    // are not full: the price stays 0 and no result is promised.
    const count = this.#set.filter((material) => material?.quality === this.#quality).length;
    const isFull = count === FUSED;
    const price = isFull ? fusionPrice(kind.type, this.#quality) : 0;
    this.gold.text = StringHelper.formatNumber(price);
    this.gold.color = colors.ink[price <= DataManager.userValue.silver ? 'number' : 'bad'];

    const [measure, name] = namesOf(kind);
    // Fusing raises the quality by one: five of quality 2 promise a 3, whose name and colour the
    // line below takes.
    const better = this.#quality + 1;
    this.Text.text = isFull
      ? text('synthesis_get', measure, qualityName(better), name)
      : text('synthesis_tswb', measure, name);
    this.Text.color = isFull ? qualityColor(better, 'paper') : colors.paper.soft;

    drawKinds(this.synthesisTab);
    // At most one of the two buttons pulses: this one while a set could be filled in, the other
    // once it lies there.
    pulse(this.OneAdd, isReady(kind) && !isFull);
    pulse(this.syns, isFull);
  }
}
