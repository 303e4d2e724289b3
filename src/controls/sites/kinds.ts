import { each, type FieldsOf, image, view } from '#engine/layout';
import { HItemListRender4 } from '../items/strips';
import { heading, kit, qualityColor, softText } from '../kit';
import type { SitesModel } from './SitesModel';

export const kinds = [1, 2, 3, 4] as const;

/** Where each kind stands in a dialog of 600 width. */
export const rowOf = (kind: number) => ({ left: 24, right: 24, top: 84 + (kind - 1) * 130, height: 122 });
/** How high they are together, with the dialog's title. */
export const KINDS_HEIGHT = 84 + kinds.length * 130;

/** What each kind of site yields and risks; `showKinds` fills it. */
export const kindRows = () =>
  each(kinds, (kind) =>
    image(
      `Frame${kind}`,
      { ...rowOf(kind), skin: kit('row') },
      heading(`MineName${kind}`, { left: 18, top: 12 }),
      softText(`Most${kind}`, { left: 140, top: 15 }),
      softText(`Profit${kind}`, { left: 18, top: 64 }),
      view(`RewardList${kind}`, HItemListRender4, { left: 72, top: 56 }),
    ),
  );

export function showKinds(rows: FieldsOf<ReturnType<typeof kindRows>>, model: SitesModel): void {
  for (const kind of kinds) {
    const row = model.rowOf(kind);
    if (!row) continue;
    rows[`MineName${kind}`].text = row.name;
    rows[`MineName${kind}`].color = qualityColor(row.quality, 'paper');
    rows[`Most${kind}`].text = row.rob_count
      ? `${model.text('maxrobbednumber')}${row.rob_count}`
      : model.text('dontrobbed');
    rows[`Profit${kind}`].text = model.text('profit');
    rows[`RewardList${kind}`].setData(undefined, row.reward, 336, 40);
  }
}
