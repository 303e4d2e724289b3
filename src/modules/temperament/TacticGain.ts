import { colors, paperText } from '#controls/kit';
import type { TableRow } from '#data/content';
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { attributeOf, attributeText } from '#helpers/attributes';

/** All that a tactic brings, level by level, for who has reached this one. */
export const gainsOf = ({ formation_att }: TableRow<'JsonTemperaments'>, level: number) =>
  formation_att.split('|').map((gain) => ({ gain, level }));

/** What a tactic brings from a level on: "LV:3攻击+12". */
export class TacticGain extends viewOf(
  dialog('TacticGain', { width: 276, height: 34 }, paperText('Attribute', { left: 10, centerY: 0 })),
) {
  /** As the table has it, and the level that the player has reached. */
  declare dataSource: { gain: string; level: number } | undefined;

  override commitData(): void {
    const [from = '', pair = ''] = this.dataSource?.gain.split(':') ?? [];
    const [id = 0, value = 0] = pair.split(',').map(Number);
    const attribute = attributeOf(id, value);
    this.Attribute.text = attribute ? `LV:${from}${attributeText(attribute)}` : '';
    this.Attribute.color = colors.paper[Number(from) <= (this.dataSource?.level ?? 0) ? 'good' : 'soft'];
  }
}
