/*
 * Offers the player's pieces of one kind for choosing and hands the chosen one to the caller.
 * `Show` packs its arguments into a question, `commitData` sets the title and empties the list,
 * and `onOpened` filters, sorts and offers the pieces. A tap then runs the caller's handler and
 * closes the popup. If no piece is left and the choice is for wearing, ways to get one are shown
 * instead. The numbers of the filters are places in a table of tests near the end, so the two have
 * to change together.
 */
import { DharmWeaponSelectData } from '#data/selection';
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { falling } from '#helpers/order';
import { text } from '#helpers/text';
import { dialogPaper } from '../kit';
import { onPick } from '../lists';
import { popup } from '../Popup';
import { showTitle } from '../titles';
import { GearKind, gearKinds, isTrained, type GearPiece } from './kinds';
import { captionRows, offer, pickerPaper, pieceList } from './layouts';
import { goForOne, showWaysToWear, waysToWear } from './waysToWear';
import { WeaponSelectRender } from './WeaponSelectRender';

/**
 * `kind` picks the entry of `gearKinds`, `filters` holds FILTER_UP numbers, and `sameId` matters
 * only to the filters for pieces of another id, where 0 switches them off.
 */
interface Question {
  kind: number;
  filters: readonly number[];
  wornSorts: readonly number[];
  title: string;
  sameId: number;
  done: (piece: GearPiece) => unknown;
}

/** Lets the player choose a treasure, a stone, an artifact or a mount. */
export class WeaponSelectPopup extends popup(
  viewOf(
    dialog(
      'WeaponSelectPopup',
      { width: 640, height: 1136 },
      dialogPaper('', pickerPaper, pieceList('ListWeapon', WeaponSelectRender), waysToWear),
    ),
  ),
  { closing: false },
) {
  /** What filters leave out, each for one kind: worn pieces; trained ones; those of another id; untrained ones. */
  static readonly FILTER_UP_DHARM = 1;
  static readonly FILTER_UP_WEAPON = 2;
  static readonly FILTER_UP_FETISH = 3;
  static readonly FILTER_UP_FETISH_BRING = 4;
  static readonly FILTER_UP_FETISH_SAME = 5;
  static readonly FILTER_UP_WEAPONLEVEL = 6;
  static readonly FILTER_UP_DHARMLEVEL = 7;
  static readonly FILTER_UP_FETISHLEVEL = 8;
  static readonly FILTER_UP_PETGOD = 9;
  static readonly FILTER_UP_PETGOD_BRING = 10;
  static readonly FILTER_UP_PETGOD_SAME = 11;
  static readonly FILTER_UP_PETGODLEVEL = 12;

  /**
   * The handler gets the piece and the `parameter` as it was given. Treasures and stones of the sorts in `minorType` are
   * not offered.
   */
  static Show = <Caller, Piece extends GearPiece, Parameter = undefined>(
    caller: Caller,
    selectHandler: (this: Caller, piece: Piece, parameter: Parameter) => unknown,
    filterArr: readonly number[] = [],
    minorType: readonly number[] = [],
    title = '',
    type: number = GearKind.stone,
    parameter?: Parameter,
    sameId = 0,
  ) =>
    WeaponSelectPopup.open({
      kind: type,
      filters: filterArr,
      wornSorts: minorType,
      title,
      sameId,
      // Keeps the handler's `this` and its parameter together, so the popup needs to know neither.
      // The casts check nothing: the caller has to ask for the `type` that its handler expects.
      done: (piece) => selectHandler.call(caller, piece as Piece, parameter as Parameter),
    });
  declare Data: Question;

  override initEvent(): void {
    // Given as a function, so the filters are read when a caption is needed and not while events
    // are set up.
    captionRows(this.ListWeapon, () =>
      text(isForWearing(this.Data.filters) ? 'formation_newswcd' : 'common_selectlabel'),
    );
    onPick(this.ListWeapon, this, this.choose as never);
    onPick(this.IconList, this, this.goForOne);
  }

  override commitData(): void {
    // `||` and not `??`, because `title` is an empty text when the caller gives none.
    showTitle(this.Title, this.Data.title || text('common_selectequiplabel'));
    // The list stays empty until `onOpened` fills it. Drawing again later would empty it without
    // filling it.
    this.ListWeapon.array = [];
    this.Ways.visible = false;
  }

  override onOpened(): void {
    const { kind: type, filters, wornSorts, sameId } = this.Data;
    const kind = gearKinds[type]!;
    const pieces = kind
      .owned()
      .filter((piece) => !wornSorts.includes(kind.sortOf?.(piece) ?? 0))
      .filter((piece) => filters.every((filter) => !isLeftOut(filter, type, piece, sameId)));
    // Sorted by the ranks of the kind, falling. `index` is given after that, so it is the place in
    // the list as shown.
    const entries = pieces
      .toSorted(falling(...kind.ranks))
      .map((data, index) => Object.assign(new DharmWeaponSelectData(), { data, type, index }));
    offer(this.ListWeapon, this.textName, entries, text('formation_newswwdx'));
    // An empty list of material gets no such help. One filter at most means wearing, two or more
    // mean material.
    showWaysToWear(this, kind.bid, entries.length === 0 && isForWearing(filters));
  }

  protected goForOne(way: number): void {
    // Inside the method the bare name is the imported function, not the method itself. The popup
    // stays open unless that reports success.
    if (goForOne(way, gearKinds[this.Data.kind]!.bid)) this.hide();
  }

  protected choose({ data }: DharmWeaponSelectData): void {
    // The handler runs while the popup is still open, and hiding follows it.
    this.Data.done(data!);
    this.hide();
  }
}

/** Material has to be more than free. */
const isForWearing = (filters: readonly number[]): boolean => filters.length < 2;

/**
 * True means that the piece is left out. All tests share this form so that the table can hold
 * them; only `isOther` uses the last two arguments.
 */
type Test = (piece: GearPiece, kind: number, sameId: number) => boolean;
const isWorn: Test = ({ heroPid }) => heroPid > 0;
/**
 * With a `sameId` of 7, a piece of id 9 is left out and one of id 7 stays. With 0 every id stays.
 */
const isOther: Test = (piece, kind, sameId) => sameId !== 0 && gearKinds[kind]!.idOf(piece) !== sameId;
const isUntrained: Test = (piece) => !isTrained(piece);

/**
 * Short names for the table below, where each test is tied to the one kind it applies to.
 */
const { stone, treasure, artifact, mount } = GearKind;
/** By the number of the filter, which counts from 1. */
const leftOut: readonly (readonly [kind: number, test: Test])[] = [
  [stone, isWorn],
  [treasure, isWorn],
  [artifact, isWorn],
  [artifact, isTrained],
  [artifact, isOther],
  [treasure, isUntrained],
  [stone, isUntrained],
  [artifact, isUntrained],
  [mount, isWorn],
  [mount, isTrained],
  [mount, isOther],
  [mount, isUntrained],
];

function isLeftOut(filter: number, type: number, piece: GearPiece, sameId: number): boolean {
  // Filter 5 reads index 4, the artifacts of another id. A number outside the table gives no kind,
  // which matches no `type`, so the missing test is not called and the piece stays.
  const [kind, test] = leftOut[filter - 1] ?? [];
  // A filter for another kind has no effect here, so it does not narrow the list, though it still
  // counts in `isForWearing`.
  return kind === type && test!(piece, type, sameId);
}
