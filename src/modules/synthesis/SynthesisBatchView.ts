/*
 * Lets the player order many fusions of one kind and quality at once. Data is the index of the
 * kind and #column that of the quality; the rest is derived from these two. commitData counts the
 * spare things of each quality, #choose starts the stepper from that count, and #drawCount writes
 * the text and the price. Tabs change Data, chips change the column, and submit counts once more
 * before it hands the order to the model.
 */
import { CountStepper } from '#controls/CountStepper';
import {
  chips,
  colors,
  countRow,
  dialogPaper,
  ground,
  mainButton,
  numberText,
  paperText,
  qualityColor,
  softText,
  tabs,
} from '#controls/kit';
import { popup } from '#controls/Popup';
import { UseItemAlert } from '#controls/sources/UseItemAlert';
import { drawKinds, fusionKinds, fusionPrice, namesOf, qualityName } from '#controls/synthesis/fusions';
import { batchQualities, FUSED, MOST_FUSIONS, PRIVILEGED, PRIVILEGED_VIP } from '#data/fusion';
import { box, caption, dialog, each } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { numbered } from '#helpers/parts';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { UpdateManager } from '#managers/UpdateManager';
import type { SynthesisModel } from './SynthesisModel';

/**
 * The layout of the count row and the stepper are both given this table, so buttons and steps
 * can't drift apart.
 */
const steps = { minimum: -Infinity, cutback: -1, increase: 1, maximum: Infinity };
const WIDTH = 560;
/**
 * Shared by the chips and the numbers below them, so that each number stays under its quality; 122
 * - 114 = 8 lie between two columns.
 */
const COLUMN = { width: 114, pitch: 122 };
/** After a refused choice the one before comes back. */
const REFUSAL = 20;

/** Makes many better things at once: the player chooses what of, and how many. */
export class SynthesisBatchView extends popup(
  viewOf(
    dialog(
      'SynthesisBatchView',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: caption('synthesis_PTitle'), close: 'batchClose', width: WIDTH, height: 560 },
        tabs(
          'batchTab',
          [caption('synthesis_item0'), caption('synthesis_item1'), caption('synthesis_item2')],
          { x: 30, y: 84, width: 154, pitch: 170 },
        ),
        softText('Text1', { text: caption('synthesis_batchHint'), centerX: 0, top: 154 }),
        box(
          'Qualities',
          { y: 190, height: 82 },
          chips('qualityChoice', ['', '', '', ''], { width: COLUMN.width, pitch: COLUMN.pitch }),
          each([2, 3, 4, 5], (column) =>
            box(
              '',
              { x: (column - 2) * COLUMN.pitch, y: 50, width: COLUMN.width, height: 32 },
              paperText(`qualityQuantity${column}`, { centerX: 0, centerY: 0 }),
            ),
          ),
        ),
        box('', { left: 0, right: 0, top: 290, height: 60 }, countRow(steps)),
        box(
          '',
          { left: 30, right: 30, top: 362, height: 86 },
          ground('row'),
          paperText('Text2', { left: 12, right: 12, centerY: 0, wrap: true, align: 'center', leading: 6 }),
        ),
        numberText('gold', { left: 40, bottom: 44, fontSize: 24 }),
        mainButton('synthesisSubmit', caption('synthesis_Title'), { right: 34, bottom: 28, width: 200 }),
      ),
    ),
  ),
  { closedBy: ['batchClose'] },
) {
  static Show = (model: SynthesisModel, kind: number) => {
    // The model is set only once open has returned, so nothing that runs during the opening may
    // rely on it.
    SynthesisBatchView.open(kind).model = model;
  };
  /**
   * With declare these two are types only. Real fields could reset or hide what the base class
   * keeps under the same names.
   */
  declare model: SynthesisModel;
  declare Data: number;
  /** The chosen one among the qualities, from 0 on. */
  #column = 0;
  /**
   * Spare things per column, not per quality. commitData has to fill it before #choose reads it.
   */
  #counts: number[] = [];
  #stepper!: CountStepper<typeof steps>;

  override initEvent(): void {
    this.increase.addEventListener('click', this, this.sayLimit);
    this.#stepper = new CountStepper(this, steps, () => this.#drawCount());
    this.batchTab.selectHandler = (kind) => {
      // This comes before the change of Data because another kind may have fewer qualities, and
      // the old column might not exist there.
      this.#column = 0;
      this.Data = kind;
    };
    this.qualityChoice.selectHandler = (column) => this.chooseQuality(column);
    this.synthesisSubmit.addEventListener('click', this, this.submit);
  }

  /**
   * Looked up from Data at each use, like the two getters below, so a change of tab leaves no old
   * kind or quality behind.
   */
  get #kind() {
    return fusionKinds[this.Data]!;
  }
  get #qualities(): readonly number[] {
    return batchQualities[this.#kind.type];
  }
  get #quality(): number {
    return this.#qualities[this.#column]!;
  }

  override commitData(): void {
    this.batchTab.show(this.Data);
    drawKinds(this.batchTab);
    const spare = this.#kind.spare();
    this.#counts = this.#qualities.map(
      (quality) => spare.filter((other) => other.quality === quality).length,
    );
    // The labels are named from 2 to 5 but stand at index 0 to 3, like the chips.
    const labels = numbered<SynthesisBatchView, 'qualityQuantity'>(this, 'qualityQuantity', 2, 4);
    this.qualityChoice.items.forEach((item, column) => {
      const quality = this.#qualities[column];
      // A kind with fewer than four qualities leaves columns over. Their chips are hidden and
      // their numbers blank; the fallbacks only keep undefined away from the helpers.
      item.visible = quality !== undefined;
      item.label = qualityName(quality ?? 0);
      item.labelColor = qualityColor(quality ?? 1, 'paper');
      const count = this.#counts[column];
      labels[column]!.text = String(count ?? '');
      // Marked as good from the point where the stock is enough for one fusion.
      labels[column]!.color = colors.paper[(count ?? 0) >= FUSED ? 'good' : 'soft'];
    });
    // Centres the columns in the dialog. The last one has no gap after it, hence pitch - width is
    // added back: four columns give (560 + 8 - 488) / 2 = 40, and as they take up 480, 40 also
    // remain on the right.
    this.Qualities.x = (WIDTH + COLUMN.pitch - COLUMN.width - this.#qualities.length * COLUMN.pitch) / 2;
    this.#choose(this.#column);
  }

  /**
   * PRIVILEGED is compared with the index of the chip, not with a quality. Below the VIP level
   * asked for, #column keeps its value and a toast names the level, by its display name if the
   * table has one and otherwise by its number.
   */
  protected chooseQuality(column: number): void {
    if (column !== PRIVILEGED || DataManager.userValue.vip >= PRIVILEGED_VIP) return this.#choose(column);
    const name = DataManager.getJsonItem('JsonVipLevelup', PRIVILEGED_VIP)?.display_name;
    speaker.toast(
      name
        ? text('synthesis_jsvip', StringHelper.unicodeDecode(name))
        : text('synthesis_vipjs', PRIVILEGED_VIP),
    );
    UpdateManager.instance.delayCall(this, this.chooseAgain, REFUSAL);
  }
  /**
   * The refusal left #column alone, so it still holds the earlier choice, and choosing it again
   * moves the mark back to that chip.
   */
  protected chooseAgain(): void {
    this.#choose(this.#column);
  }

  /**
   * The column is set first because #drawCount reads the quality through it. The stepper is given
   * the number of whole fusions in stock, capped at MOST_FUSIONS: if FUSED is 5, 23 things allow 4
   * and 4 things allow none.
   */
  #choose(column: number): void {
    this.#column = column;
    this.qualityChoice.show(column);
    this.#stepper.start(Math.min(Math.floor(this.#counts[column]! / FUSED), MOST_FUSIONS));
  }

  /**
   * Speaks only at the general cap; if the stock is what holds the count down, nothing is said.
   */
  protected sayLimit(): void {
    if (this.#stepper.count >= MOST_FUSIONS) speaker.toast(text('synthesis_numMax'));
  }

  /**
   * Worked out anew at each use, so the text, its colour and the check in submit go by the same
   * current count.
   */
  get #price(): number {
    return fusionPrice(this.#kind.type, this.#quality) * this.#stepper.count;
  }

  #drawCount(): void {
    const { count } = this.#stepper;
    const [measure, name] = namesOf(this.#kind);
    // What comes out is one quality above what goes in, hence the + 1.
    const [now, better] = [qualityName(this.#quality), qualityName(this.#quality + 1)];
    this.Text2.text =
      count > 0
        ? text('synthesis_batchGives', count * FUSED, measure, now, name, count, better)
        : text('synthesis_noQuantity');
    this.gold.text = text('synthesis_yb') + StringHelper.formatNumber(this.#price);
    // The price is held against userValue.silver. This only colours the text; whether the order
    // may go on is decided in submit.
    this.gold.color = colors.paper[this.#price <= DataManager.userValue.silver ? 'text' : 'bad'];
  }

  protected submit(): void {
    // Something may have been used meanwhile.
    const { count } = this.#stepper;
    // Counted from the lists and not taken from #counts, which are only as recent as the last
    // commitData.
    const { length } = this.#kind.spare().filter(({ quality }) => quality === this.#quality);
    if (count < 1 || length < count * FUSED) return speaker.toast(text('synthesis_noQuantity'));
    // If CheckShow returns something falsy, the order ends here and no request goes out.
    if (!UseItemAlert.CheckShow('9,99901', this.#price)) return;
    this.model.doBatchSynthesis(this.#quality, this.#kind.type, count);
  }
}
