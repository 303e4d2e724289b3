/*
 * Shows the single artifact or mount that a hero wears, with its stats, its two special gains and
 * its bond with other heroes. The abstract base does all the drawing, while the two subclasses say
 * which kind it is, how its refinement is captioned and where the piece is found. `commitData`
 * passes the id, level and quality of the piece on to the parts that look up the tables.
 */
import type { TextKey } from '#data/content';
import type { HeroCheckInfo } from '#data/messages/leaderboard';
import { caption, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { attributesText } from '#helpers/attributes';
import { itemOf } from '#helpers/items';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import {
  artifacts,
  bondOf,
  cell,
  HIGHEST_QUALITY,
  mounts,
  type GrownKind,
  type GrownPiece,
} from '../../gear/grown';
import { colors, heading, paperText } from '../../kit';
import { pieceSlot, showPiece, showTotals, values } from './pieces';

const ATTRIBUTES = { left: 24, right: 24, wrap: true } as const;

/** The one piece of its kind that a hero wears, with what it gives besides its stats. */
abstract class SinglePiece extends viewOf(
  dialog(
    'SinglePiece',
    { width: 572, height: 470 },
    pieceSlot(1, { width: 572, x: 0, y: 0 }, 'Level', 'RefineLevel', 'Star'),
    values(104, [0, 1, 2, 3]),
    paperText('Attr1', { ...ATTRIBUTES, top: 236 }),
    paperText('Attr2', { ...ATTRIBUTES, top: 272 }),
    heading('FettersDesc', { text: caption('leaderboard_newjbjc'), left: 24, top: 316, fontSize: 22 }),
    paperText('Fetters', { ...ATTRIBUTES, top: 350 }),
  ),
) {
  declare Data: HeroCheckInfo | undefined;
  /**
   * Fields of a subclass are set only after the constructor of the base has finished, so
   * `commitData` must not run during construction.
   */
  protected abstract readonly kind: GrownKind;
  protected abstract readonly refined: TextKey;
  protected abstract worn(card: HeroCheckInfo): GrownPiece | undefined;

  override commitData(): void {
    const piece = this.Data && this.worn(this.Data);
    // An id of 0 stands for no piece; the bond is looked up with it too.
    const id = piece ? this.kind.idOf(piece) : 0;
    const item = itemOf({ bid: this.kind.bid, id });
    showPiece(this, 1, item);
    this.Level1.text = piece ? text('leaderboard_newjjdj', piece.level) : '';
    this.RefineLevel1.text = piece ? text(this.refined, piece.refineLevel) : '';
    this.Star1.text = piece ? text('leaderboard_newxjdj', piece.star) : '';
    showTotals(this, piece ? [piece] : []);
    this.#showGains(piece?.level ?? 0, item?.quality ?? 1);
    this.#showBond(id);
  }

  /**
   * The level picks the row and the quality the column. Qualities above `HIGHEST_QUALITY` use the
   * column of the highest one. A gain that is absent is replaced by its own text for none, in the
   * plain colour.
   */
  #showGains(level: number, quality: number): void {
    const row = DataManager.getJsonItem(this.kind.levels, level);
    const column = Math.min(quality, HIGHEST_QUALITY);
    const gains = [
      [this.Attr1, cell(row, `attr_spe_${column}`), 'leaderboard_newtx', 'leaderboard_newtxw'],
      [this.Attr2, cell(row, `attr_awake_${column}`), 'leaderboard_newtfsd', 'leaderboard_newtfsdw'],
    ] as const;
    for (const [label, gain, caption, none] of gains) {
      label.text = gain ? text(caption) + attributesText(gain) : text(none);
      label.color = colors.paper[gain ? 'good' : 'text'];
    }
  }

  /** What its heroes gain when all of them stand in the line-up. */
  #showBond(id: number): void {
    // Members of the line-up without a hero count as id 0. With no leaderboard loaded, `lineUp` is
    // `undefined`.
    const lineUp = DataManager.Leaderboard?.heros.map(({ heroValue }) => heroValue?.id ?? 0);
    const bond = bondOf(this.kind, id, lineUp);
    const gain = bond && attributesText(bond.gain, { separator: '、' });
    // There are three outcomes: an active bond shows its gain in the good colour, an inactive one
    // adds a note and stays soft, and a missing one leaves just the text for none.
    this.Fetters.text = gain
      ? gain + (bond.isActive ? '' : text('leaderboard_newwjh'))
      : text('leaderboard_wpm');
    this.Fetters.color = colors.paper[bond?.isActive ? 'good' : 'soft'];
  }
}

/**
 * The piece is the first of `artifactValue`; an empty list means that nothing is worn.
 */
export class LineupGrowingUpView extends SinglePiece {
  protected readonly kind = artifacts;
  protected readonly refined = 'leaderboard_newjldj';
  protected worn = ({ artifactValue: [piece] }: HeroCheckInfo) => piece;
}

/**
 * Differs from the artifacts in its tables, in the caption for refinement and in reading
 * `petgodValue`.
 */
export class LineupAuraView extends SinglePiece {
  protected readonly kind = mounts;
  protected readonly refined = 'leaderboard_newjxj';
  protected worn = ({ petgodValue: [piece] }: HeroCheckInfo) => piece;
}
