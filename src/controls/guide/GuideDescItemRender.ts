/*
 * Shows one spoken line as a list cell. Its data string is split into speaker and words; the
 * speaker decides the name, whether the portrait is visible, and where the texts begin.
 */
import { dialog, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { brushText, ground, inkText } from '../kit';

export const LINE_SIZE = { width: 540, height: 147 };

const GUIDE = '2';
const STRANGER = '3';

/** Something that is said between the steps of a lesson: "speaker#text", the speaker being the player, the guide or a stranger. */
export class GuideDescItemRender extends viewOf(
  dialog(
    'GuideDescItemRender',
    LINE_SIZE,
    ground('plate_ink'),
    image('GuideBody', { skin: 'sprites/Background/zhiyin.png', x: 16, y: 30, width: 88, height: 88 }),
    brushText('GuideName', { x: 122, y: 16, fontSize: 30 }),
    inkText('GuideDesc', { x: 122, y: 58, width: 396, wrap: true, leading: 6 }),
  ),
) {
  declare Data: string;

  override commitData(): void {
    // Only the first two parts count: of "2#a#b" the cell shows "a".
    const [speaker, words] = this.Data.split('#');
    this.GuideName.text = nameOf(speaker);
    this.GuideDesc.text = StringHelper.unicodeDecode(words);
    this.GuideBody.visible = speaker === GUIDE;
    // Without the portrait, which spans 16 to 104, the texts move left into its place.
    this.GuideName.x = this.GuideDesc.x = speaker === GUIDE ? 122 : 24;
  }
}

function nameOf(speaker: string | undefined): string {
  if (speaker === GUIDE) return text('common_guidename');
  // Whatever is neither guide nor stranger, even a missing speaker, counts as the player.
  return speaker === STRANGER ? text('guide_mysteriouslabel') : DataManager.userValue.nickname;
}
