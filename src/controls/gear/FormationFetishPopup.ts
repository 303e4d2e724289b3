/*
 * Shows an artifact or a mount with its four figures, the talents and characteristics that its
 * levels unlock, and its bond. `commitData` first settles the kind from `bid`, since one layout
 * serves both, and takes tables, titles and lookups from there. An owned piece of the same id
 * brings its own levels and figures; otherwise the levels count as 0 and the figures come from the
 * table. The milestones depend on the quality in the row, and `line` marks those that the level
 * has reached.
 */
import { FormationPropertyData } from '#data/popupRecords';
import { ResourceType } from '#data/ResourceType';
import type { GoodsData } from '#data/selection';
import { box, caption, dialog, each, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { attributesText, attributeText } from '#helpers/attributes';
import { itemOf } from '#helpers/items';
import { numbered } from '#helpers/parts';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { dialogPaper, ground, heading, paperText, softText } from '../kit';
import { popup } from '../Popup';
import { FormationPropertyRender } from '../rows/attributeRows';
import { showTitle } from '../titles';
import { bondLines, showBond } from './bondLines';
import { artifacts, milestonesOf, mounts, type Milestone } from './grown';
import { statsIn, statsOf } from './kinds';
import { pieceHead, showPiece } from './layouts';

const edges = { left: 34, right: 34 };
/**
 * Both lists share this place. In a box of height 180 the margins of 8 leave 164 for the rows.
 */
const rows = { itemRender: FormationPropertyRender, left: 16, right: 16, top: 8, bottom: 8 } as const;

/** All that one of the player's artifacts or mounts can become, or a kind of them. */
export class FormationFetishPopup extends popup(
  viewOf(
    dialog(
      'FormationFetishPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '', width: 600, height: 950 },
        box(
          '',
          { ...edges, top: 88, height: 112 },
          ground('row'),
          pieceHead({ left: 14, centerY: 0, size: 80 }),
          softText('Info', { left: 102, right: 14, top: 48, wrap: true }),
        ),
        heading('TotalDesc', { text: caption('formation_newswzsx'), left: 38, top: 212 }),
        box(
          '',
          { ...edges, top: 246, height: 52 },
          ground('row'),
          each([0, 1, 2, 3], (stat) =>
            paperText(`Numeric${stat}`, { left: 14 + stat * 130, centerY: 0, fontSize: 19 }),
          ),
        ),
        heading('Title2', { text: caption('formation_newswtf'), left: 38, top: 310 }),
        box('', { ...edges, top: 344, height: 180 }, ground('row'), list('TalentList', rows)),
        heading('Title3', { text: caption('formation_newswtx'), left: 38, top: 536 }),
        box('', { ...edges, top: 570, height: 180 }, ground('row'), list('CharList', rows)),
        heading('Title4', { text: caption('formation_newswjb'), left: 38, top: 762 }),
        box('', { ...edges, top: 796, height: 84 }, ground('row'), bondLines(16, 13)),
      ),
    ),
  ),
  { life: 'kept', opening: false, closing: false },
) {
  /** `tid` names one of the player's pieces; those that are not theirs are shown as the tables have them. */
  static Show = (data: GoodsData) => FormationFetishPopup.open(data);
  declare Data: GoodsData;

  override commitData(): void {
    const { bid = 0, id = 0, tid = 0 } = this.Data.resourceValue ?? {};
    // Whatever is not a mount is treated as an artifact, including data without a `bid`.
    const isMount = bid === ResourceType.PetgodBid;
    const kind = isMount ? mounts : artifacts;
    const row = DataManager.getJsonItem(kind.table, id);
    // Nothing has been drawn up to here, so an unknown id leaves the labels as they were.
    if (!row) return;
    const owned = kind.withPid(tid);
    // `idOf` hides how each kind names its id. A piece of another id is dropped, so its levels
    // cannot appear under this name.
    const piece = owned && kind.idOf(owned) === id ? owned : undefined;
    const item = itemOf({ bid, id });
    // Without an owned piece all three are 0, and milestones above level 0 are shown as not
    // reached.
    const { level = 0, refineLevel = 0, star = 0 } = piece ?? {};
    // The layout starts with the captions for artifacts, and the popup is kept between showings.
    // Each title is therefore written for both kinds; otherwise one of a mount could remain over
    // an artifact.
    showTitle(this.Title, text(isMount ? 'formation_newzqzqxq' : 'formation_newswxq'));
    this.Title2.text = text(isMount ? 'formation_newzqzqtf' : 'formation_newswtf');
    this.Title3.text = text(isMount ? 'formation_newzqzqtx' : 'formation_newswtx');
    this.Title4.text = text(isMount ? 'formation_newzqzqjb' : 'formation_newswjb');
    const name = text('formation_newswnrs', item?.name, level, refineLevel, star, text(kind.refining));
    showPiece(this, item, name, 400);
    this.Info.text = item?.info ?? '';
    // Both sources have to give at least four entries in the order of the labels, because each
    // label reads its entry by index without a check.
    const stats = piece ? statsOf(piece) : statsIn(row.attr);
    statLabels(this).forEach((label, index) => (label.text = attributeText(stats[index]!, ' ')));
    // Milestones go by quality and not by id, so two pieces of one kind and quality have the same
    // lists.
    const { talents, characteristics } = milestonesOf(kind, row.quality);
    this.TalentList.array = talents.map((milestone) => line(milestone, level, 'formation_newswjhsx'));
    this.CharList.array = characteristics.map((milestone) => line(milestone, level, 'formation_newswtxjhsx'));
    // Sets the lists back to the top, since a kept popup may still be scrolled from the piece
    // shown before. It comes after the rows are assigned.
    this.TalentList.scrollTo(0);
    this.CharList.scrollTo(0);
    showBond(this, kind, id);
  }
}

/**
 * Makes one row of either list; `key` chooses the wording. `state` is 1 from the very level on: a
 * milestone of 40 is 0 at level 39 and 1 at level 40.
 */
const line = (
  { number, level, gain }: Milestone,
  reached: number,
  key: 'formation_newswjhsx' | 'formation_newswtxjhsx',
): FormationPropertyData =>
  Object.assign(new FormationPropertyData(), {
    desc: text(key, number, attributesText(gain), level),
    state: Number(reached >= level),
  });

/**
 * Four labels counted from 0, Numeric0 to Numeric3.
 */
const statLabels = (view: FormationFetishPopup) => numbered(view, 'Numeric', 0, 4);
