/*
 * Shows the support platform: its level, the attributes that it passes on and a list of its
 * places. The popup keeps no copy of this; commitData reads it from the city model, and the
 * model's success events have it drawn again. placesOf joins the platform's level, the stationed
 * heroes and the level of the government hall into the entries that the cells draw. Until
 * supportInfo has arrived, nothing is filled in.
 */
import { colors, dialogPaper, ground, heading, inkText, outline, softText } from '#controls/kit';
import { keepAsking, popup } from '#controls/Popup';
import { box, caption, dialog, each, image, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { writeAttributes } from '#helpers/attributes';
import { numbered } from '#helpers/parts';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { cityModel } from '../CityModel';
import type { CitySupportData } from './CitySupportData';
import { CitySupportItemRender } from './CitySupportItemRender';

/** Heroes who don't fight are stationed here and pass a share of what they can do to the line-up. */
export class CitySupportPopup extends popup(
  viewOf(
    dialog(
      'CitySupportPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('city_support'), width: 600, height: 870 },
        box(
          '',
          { left: 24, top: 84, width: 552, height: 230 },
          image('', { skin: 'sprites/Workshops/terrace.png', left: 0, right: 0, top: 0, bottom: 0 }),
          inkText('CurrentLevel', { centerX: 0, top: 12, fontSize: 24, bold: true, ...outline(4) }),
          box(
            '',
            { left: 14, right: 14, bottom: 12, height: 92 },
            ground('shade'),
            inkText('AttributeAdd', { left: 16, top: 6, fontSize: 20, color: colors.ink.soft }),
            inkText('Gain', { centerX: 0, top: 7, fontSize: 20, color: colors.ink.soft }),
            each([1, 2, 3, 4], (place) =>
              inkText(`Attribute${place}`, {
                left: 70 + ((place - 1) % 2) * 230,
                top: 34 + Math.floor((place - 1) / 2) * 26,
                fontSize: 20,
                bold: true,
                color: colors.ink.good,
              }),
            ),
          ),
        ),
        softText('Tips1', { centerX: 0, top: 316 }),
        box(
          '',
          { left: 24, right: 24, top: 326, bottom: 28 },
          ground('hollow'),
          list('SupportList', {
            left: 8,
            right: 8,
            top: 8,
            bottom: 8,
            gapX: 10,
            gapY: 10,
            itemRender: CitySupportItemRender,
            repeatX: 3,
          }),
        ),
        heading('Tips2', { centerX: 0, bottom: 4, fontSize: 18 }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = (data?: unknown) => CitySupportPopup.open(data);

  override initEvent(): void {
    const model = cityModel();
    if (!model) return;
    // The answers to listen for are those about who stands where and about the platform itself,
    // whose level decides how far the list of places goes.
    for (const event of [
      'getSupportInfoSuccess',
      'getSupportInfoArrayingSuccess',
      'getSupportSuccess',
    ] as const)
      this.hear(model, event, this.invalidNow);
    keepAsking(this, () => model.doGetSupportInfo());
    // Also while it is closed: what a stationed hero learns helps the line-up.
    GlobalModel.instance.addEventListener('HeroUpLevel', model, model.doGetSupportInfo);
  }

  override commitData(): void {
    const info = cityModel()?.supportInfo;
    if (!info) return;
    this.CurrentLevel.text = text('city_supportlevel') + String(info.pointHeroLevel);
    this.Gain.text = text(info.attr ? 'city_supportgain' : 'city_supportempty');
    // With no attributes to list, the line moves down from 7 to 34, into the room where the first
    // row of them would stand.
    this.Gain.top = info.attr ? 7 : 34;
    writeAttributes(numbered<CitySupportPopup, 'Attribute'>(this, 'Attribute', 1, 4), info.attr);
    this.SupportList.array = placesOf();
  }
}

/** Every place that is open or taken, and the first one that is not, with what opens it. */
function placesOf(): CitySupportData[] {
  // Parts of this may not have arrived yet. Without support the level is 0, so just place 1 is
  // looked at. Without government the hall counts as level 0, so an empty place that needs a
  // higher hall is shown as locked.
  const { support, supportInfo, government } = cityModel() ?? {};
  const level = support?.level ?? 0;
  const places: CitySupportData[] = [];
  // Goes one place beyond the platform's level, at level 4 up to place 5, so that there is still a
  // next place to show as locked when those before it are open. Places without a row in the table
  // are left out.
  for (let place = 1; place <= level + 1; place += 1) {
    const row = DataManager.getJsonItem('JsonCitySupport', place);
    if (!row) continue;
    const taken = supportInfo?.pointHeroHeroInfo.find(({ upPos }) => upPos === place);
    const { heroPid = 0, heroName = '' } = taken ?? {};
    // The platform's level is checked first and the hall's only once that is reached, so the two
    // needs are never both above 0. If open_pos is 5, level 4 gives platformLevel 5 and hallLevel
    // 0. At level 5, with need_main_level 6 and a hall at 5, it is platformLevel 0 and hallLevel
    // 6. A taken place gets 0 for both, whatever the levels are.
    const isHigh = level >= row.open_pos;
    const entry: CitySupportData = {
      place,
      heroPid,
      heroName,
      heroInfo: heroPid ? DataManager.getHeroByPid(heroPid) : undefined,
      platformLevel: taken || isHigh ? 0 : row.open_pos,
      hallLevel:
        taken || !isHigh || (government?.level ?? 0) >= row.need_main_level ? 0 : row.need_main_level,
    };
    places.push(entry);
    // The sum is above 0 just for a locked place, so the list ends with it and never shows a
    // second one.
    if (entry.platformLevel + entry.hallLevel > 0) break;
  }
  return places;
}
