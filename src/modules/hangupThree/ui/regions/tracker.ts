import { inkButton, inkText, kit } from '#controls/kit';
import { box, button, image } from '#engine/layout';

/** What to do next. The arrow slides it out of the way. */
export const tracker = box(
  '',
  { left: 0, right: 0, top: 748, height: 60, passThrough: true },
  button(
    'BtnGuideText',
    { skin: kit('plate_ink'), left: 14, width: 612, height: 60 },
    image('', { skin: 'images/City/Mission.png', width: 42, height: 42, left: 12, centerY: 0 }),
    inkText('GuideDesc', { text: '暂无指引和任务', fontSize: 20, left: 66, centerY: 0 }),
    inkText('GuideReward', { fontSize: 20, bold: true, right: 130, centerY: 0 }),
  ),
  inkButton('BtnDetailed', '', { width: 72, height: 42, labelSize: 20, right: 58, centerY: 0 }),
  button('BtnMap', {
    ...{ skin: kit('arrow'), width: 28, height: 24, right: 22, centerY: 0, anchorX: 0.5, anchorY: 0.5 },
  }),
);
