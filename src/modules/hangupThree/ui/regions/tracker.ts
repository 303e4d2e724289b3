import { inkButton, inkText, kit, pictureButton } from '#controls/kit';
import { box, button, image } from '#engine/layout';

/** What to do next. */
export const tracker = box(
  '',
  { left: 14, right: 14, top: 746, height: 64, clips: true },
  button(
    'BtnGuideText',
    { skin: kit('plate_ink'), left: 0, right: 0, top: 0, bottom: 0 },
    image('', { skin: 'images/City/Mission.png', width: 44, height: 44, left: 12, centerY: 0 }),
    inkText('GuideDesc', { text: '暂无指引和任务', fontSize: 20, left: 68, centerY: 0 }),
    inkText('GuideReward', { fontSize: 20, right: 112, centerY: 0 }),
  ),
  inkButton('BtnDetailed', '', { width: 64, height: 44, labelSize: 20, right: 38, centerY: 0 }),
  pictureButton('BtnMap', 'arrow', { right: 8, centerY: 0 }),
);
