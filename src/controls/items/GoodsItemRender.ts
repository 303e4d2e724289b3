import type { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { box, dialog, image, label } from '#engine/layout';
import { viewOf } from '#engine/View';
import { amountText, iconOf, type Item } from '#helpers/items';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { colors, kit, qualityColor, qualitySkin } from '../kit';
import { fit, itemCell, showItem } from './itemCell';

const onPicture = { stroke: 3, strokeColor: '#140b05', bold: true } as const;

/** The boxed cell of an item: its picture on the light of its quality, the count, and the name on a dark foot. */
export class GoodsItemRender extends itemCell(
  viewOf(
    dialog(
      'GoodsItemRender',
      { width: 100, height: 100 },
      box(
        'BoxWin',
        { width: 100, height: 100 },
        image('Border', { left: 0, right: 0, top: 0, bottom: 0 }),
        image('Icon', { centerX: 0, centerY: -8, width: 84, height: 84 }),
        image('Add', { centerX: 0, centerY: 0, width: 40, height: 40, visible: false }),
        label('Name', {
          left: 7,
          right: 7,
          bottom: 6,
          height: 24,
          align: 'center',
          valign: 'middle',
          ...onPicture,
          stroke: 2,
        }),
        label('Num', { right: 8, color: '#ffffff', ...onPicture, stroke: 5 }),
        label('IfGod', {
          right: 8,
          top: 6,
          fontSize: 18,
          color: colors.ink.number,
          visible: false,
          ...onPicture,
        }),
        label('IfSpecial', { left: 8, top: 6, fontSize: 18, color: colors.ink.good, ...onPicture }),
      ),
    ),
  ),
  showItem,
) {
  override draw(item: Item | undefined, value: ResourceValue): void {
    this.Border.skin = item ? qualitySkin('item_bg', item.quality) : kit('slot');
    this.#drawIcon(item, value);
    this.#drawName(item?.quality ?? 1);
    this.Num.text = item ? countOf(value) : '';
    // Cells without names are mostly shown small.
    const hasName = this.Name.text && this.Name.visible;
    Object.assign(
      this.Num,
      hasName ? { fontSize: 20, bottom: this.Name.height + 6 } : { fontSize: 30, bottom: 5 },
    );
    this.IfSpecial.text = Number(value.ctype) === 1 ? DataManager.GetLanguage('commom_rare') : '';
    this.#drawGod(value);
  }

  /** Heads bear the hero's name already; with another name below them they are smaller, so that it hides nothing. */
  #drawIcon(item: Item | undefined, { bid, heroName }: ResourceValue): void {
    const isHead = bid === ResourceType.HeroBid && !heroName;
    const isSmall = !isHead && item?.folder === 'HeadIcon';
    const size = isHead ? 100 : isSmall ? 68 : 84;
    Object.assign(this.Icon, { width: size, height: size, centerY: isHead ? 0 : isSmall ? -12 : -8 });
    this.Icon.skin = item ? iconOf(item) : '';
    this.Name.text = isHead ? '' : (item?.name ?? '');
  }

  /** On a dark band of its own, which goes wherever the name goes; long names take two lines. */
  #drawName(quality: number): void {
    const { Name } = this;
    Name.color = qualityColor(quality, 'ink');
    Object.assign(Name, { height: 24, wrap: false });
    fit(Name, Name.width, [18, 14]);
    if (Name.textWidth > Name.width) Object.assign(Name, { height: 40, wrap: true, fontSize: 16 });
    Name.graphics.clear();
    if (Name.text) Name.graphics.rectangle(0, 0, Name.width, Name.height, '#0d0906', 0.62);
  }

  #drawGod({ bid, id }: ResourceValue): void {
    const grade = (bid === ResourceType.HeroBid && DataManager.getJsonItem('JsonHero', id)?.if_god) || 0;
    this.IfGod.text = grade ? (DataManager.findLanguage(`common_god${grade}`) ?? '') : '';
    this.IfGod.color = grade === 2 ? colors.ink.bad : colors.ink.number;
  }
}

/** One piece needs no count. Fragments may be missing, which a negative count tells. */
function countOf(value: ResourceValue): string {
  const { bid, num } = value;
  if (num <= 1 && !(num < 0 && bid === ResourceType.HeroFragmentBid)) return '';
  return bid === ResourceType.ResourceBid ? amountText(value) : StringHelper.formatNumber7(num);
}
