/*
 * Draws one technology with its present effect, the effect of the next level and the cost of
 * getting there. commitData looks up two neighbouring rows of the level table, and whether the
 * second exists decides if next effect, cost and button appear. On a click, raise checks the drawn
 * cost and passes the technology on to the page, which talks to the server.
 */
import { CostLine } from '#controls/cost';
import { colors, costLine, ground, heading, numberText, plainButton, softText } from '#controls/kit';
import type { FamilyArray } from '#data/messages/modules/unionJoin';
import { box, caption } from '#engine/layout';
import { viewOf } from '#engine/View';
import { attributesText } from '#helpers/attributes';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

/** A technology and how far the guild's level lets it rise. */
export interface Technology {
  array: FamilyArray;
  limit: number;
}

/**
 * The table is keyed by both numbers, so technology 2 at level 3 is found under "2_3".
 */
const levelRow = (id: number, level: number) =>
  DataManager.getJsonItem('JsonGuildTechLevel', `${id}_${level}`);

/** What the guild has learnt, what that gives, and the next step. Fires "raise" when the player can pay it. */
export class UnionTechRender extends viewOf(
  box(
    'UnionTechRender',
    { width: 584, height: 100 },
    ground('row'),
    heading('Name', { left: 18, top: 14 }),
    numberText('Level', { left: 136, top: 16 }),
    softText('DqDesc', { left: 18, bottom: 16 }),
    softText('XjDesc', { left: 190, bottom: 16, color: colors.paper.good }),
    costLine({ name: 'GoldName', count: 'Gold', right: 150, top: 6 }),
    plainButton('BtnLevel', caption('union_level'), { right: 16, centerY: 0, width: 120 }),
  ),
) {
  declare Data: Technology;
  #cost = new CostLine(this.GoldName, this.Gold);

  override initEvent(): void {
    this.BtnLevel.addEventListener('click', this, this.raise);
  }

  override commitData(): void {
    const { arrayType: id, arrayLevel: level } = this.Data.array;
    // The cost of a step stands in the row of the level it starts from, while its gain stands in
    // the row after it.
    const [now, next] = [levelRow(id, level), levelRow(id, level + 1)];
    this.Name.text = DataManager.getJsonItem('JsonGuildTech', id)?.name ?? '';
    this.Level.text = `Lv.${level}/${this.Data.limit}`;
    this.DqDesc.text = text('union_newdq', attributesText(now?.attr ?? ''));
    this.XjDesc.text = next ? text('union_newxj', attributesText(next.attr)) : '';
    // At the last level there is no next row, so undefined is drawn instead of a cost.
    this.#cost.draw(next && now?.cost);
    this.BtnLevel.visible = next !== undefined;
  }

  protected raise(): void {
    // At the limit the cost is not checked, and the event goes out so that the page can say why
    // nothing happens. Below it, check() has to pass first.
    if (this.Data.array.arrayLevel >= this.Data.limit || this.#cost.check())
      this.dispatchEvent('raise', [this.Data]);
  }
}
