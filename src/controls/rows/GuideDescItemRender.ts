import { box, dialog, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { brushText, ground, inkText } from '../kit';

/** Where words begin beside the guide's picture, and without one. */
const LEFT = { guide: 122, other: 40 };
const GUIDE = 2;

/** Speakers by their number in a dialogue; everybody else is the player. */
const speakers: Record<number, () => string> = {
  2: () => DataManager.GetLanguage('common_guidename'),
  3: () => DataManager.GetLanguage('guide_mysteriouslabel'),
};

/** What somebody says in a dialogue; the record is "speaker#text". */
export class GuideDescItemRender extends viewOf(
  dialog(
    'GuideDescItemRender',
    { width: 540, height: 147 },
    box('Background', { left: 0, right: 0, top: 0, bottom: 0, tappable: false }, ground('plate_ink')),
    image('GuideBody', { skin: 'sprites/Background/zhiyin.png', left: 18, top: 30, width: 88, height: 88 }),
    brushText('GuideName', { left: LEFT.guide, top: 14, fontSize: 28 }),
    inkText('GuideDesc', { left: LEFT.guide, right: 30, top: 56, fontSize: 22, wrap: true, leading: 6 }),
  ),
) {
  declare Data: string | undefined;

  override commitData(): void {
    const [speaker = '', text = ''] = this.Data?.split('#') ?? [];
    const known = speakers[Number.parseInt(speaker)];
    this.GuideBody.visible = Number.parseInt(speaker) === GUIDE;
    this.GuideName.left = this.GuideDesc.left = this.GuideBody.visible ? LEFT.guide : LEFT.other;
    // What players call themselves may have characters that the brush lacks.
    this.GuideName.font = known ? 'brush' : 'py';
    this.GuideName.text = known?.() ?? DataManager.userValue.nickname;
    this.GuideDesc.text = text && StringHelper.unicodeDecode(text);
  }
}
