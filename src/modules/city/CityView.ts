import { chips, heading, mainButton, paperText, plainButton } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { moduleWindow, windowLayout } from '#controls/window';
import { caption } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { buildings, closedText } from './buildings';
import type { CityModel } from './CityModel';

/** The player's city, seen from above. */
export class CityView extends moduleWindow(
  viewOf(
    windowLayout(
      'CityModule',
      { title: caption('city_city') },
      chips(
        'TabBar',
        buildings.map(({ name }) => caption(name)),
        { x: 14, top: 84, width: 70, pitch: 74 },
      ),
      heading('BuildName', { x: 30, top: 160 }),
      paperText('Information', { left: 30, right: 30, top: 200, wrap: true }),
      plainButton('GetInto', caption('city_getinto'), { left: 30, bottom: 30 }),
      mainButton('Upgrade', caption('city_upgrade'), { right: 30, bottom: 30 }),
    ),
  ),
) {
  declare model: CityModel;
  #tab = 0;

  override initEvent(): void {
    this.TabBar.selectHandler = (tab) => this.onSelectTabbar(tab);
    this.GetInto.addEventListener('click', this, this.enter);
  }

  onSelectTabbar(tab: number): void {
    const closed = closedText(buildings[tab]!);
    if (closed) LabelAlert.Show(closed);
    else this.#tab = tab;
    this.TabBar.show(this.#tab);
    this.commitData();
  }

  override commitData(): void {
    const { name, info, enter } = buildings[this.#tab]!;
    this.BuildName.text = text(name);
    this.Information.text = text(info);
    this.GetInto.visible = enter !== undefined;
  }

  protected enter(): void {
    buildings[this.#tab]!.enter?.(this.model);
  }
}
