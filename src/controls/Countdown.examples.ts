/*
 * A gallery example that puts a running countdown label and a line of formatted attributes on one
 * row.
 */
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { attributesText } from '#helpers/attributes';
import { countdownLabel } from './Countdown';
import { ground, heading, numberText, softText } from './kit';

class Training extends viewOf(
  dialog(
    'Training',
    { width: 400, height: 100 },
    ground('row'),
    heading('', { text: '校场训练中', left: 20, top: 16 }),
    numberText('Time', { right: 20, top: 18 }),
    softText('Gain', { left: 20, top: 54 }),
  ),
) {
  override initUI(): void {
    // 3723 seconds are 3600 + 120 + 3, so the label starts at 01:02:03. Without an `end` callback
    // nothing follows when it reaches 0.
    countdownLabel(this.Time).start(3723);
    this.Gain.text = attributesText('1,1200|2,60|9,1250', { separator: '  ' });
  }
}

export const inGallery = true;

export default { 'Countdown and attributes': () => Training.create() };
