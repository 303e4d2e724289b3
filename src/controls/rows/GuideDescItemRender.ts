import { box, dialog, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { brushText, ground, inkText } from '../kit';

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
    brushText('GuideName', { left: 45, top: 14, fontSize: 28 }),
    inkText('GuideDesc', { left: 45, right: 45, top: 56, fontSize: 22, wrap: true, leading: 6 }),
    image('GuideBody', { visible: false, skin: 'sprites/Background/zhiyin.png' }),
  ),
) {
  declare Data: string | undefined;

  override commitData(): void {
    const [speaker = '', text = ''] = this.Data?.split('#') ?? [];
    const known = speakers[Number.parseInt(speaker)];
    // What players call themselves may have characters that the brush lacks.
    this.GuideName.font = known ? 'brush' : 'py';
    this.GuideName.text = known?.() ?? DataManager.userValue.nickname;
    this.GuideDesc.text = text && StringHelper.unicodeDecode(text);
  }
}
