import { colors, heading, kit, redDot } from '#controls/kit';
import { box, button } from '#engine/layout';
import { viewOf } from '#engine/View';
import { isFeatureOpen } from '#helpers/openConditions';
import { captionOf, type HubTab, isWaiting } from './tabs';

const SIZE = { width: 122, height: 58 } as const;

/** One tab of the hub. */
export class CourtesyTabRender extends viewOf(
  box(
    'CourtesyTabRender',
    SIZE,
    button('BtnSelect', { ...SIZE, skin: kit('tab') }),
    heading('labelname', { fontSize: 22, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5 }),
    redDot('Red', { right: 0, top: 0 }),
  ),
) {
  declare Data: HubTab & { select: boolean };
  declare dataSource: HubTab & { select: boolean };

  override commitData(): void {
    const { select, id } = this.Data;
    this.labelname.text = captionOf(this.Data);
    this.labelname.scale = Math.min(1, (SIZE.width - 14) / this.labelname.textWidth);
    this.labelname.color = select ? colors.ink.text : colors.paper.text;
    this.BtnSelect.selected = select;
    this.Red.visible = isFeatureOpen(id) && isWaiting(this.Data);
  }
}
