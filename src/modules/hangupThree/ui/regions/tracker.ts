import { inkButton, inkText, kit, mainButton } from '#controls/kit';
import { box, button, caption, effect, image } from '#engine/layout';

/** What to do next. The arrow slides it out of the way. */
export const tracker = box(
  '',
  { left: 0, right: 0, top: 748, height: 60, passThrough: true },
  button(
    'BtnGuideText',
    { skin: kit('plate_ink'), right: 14, width: 612, height: 60 },
    image('', { skin: 'images/City/Mission.png', width: 42, height: 42, left: 12, centerY: 0 }),
    inkText('GuideDesc', { text: '暂无指引和任务', fontSize: 20, left: 66, centerY: 0 }),
    mainButton(
      'GuideReward',
      '',
      { width: 108, height: 42, right: 128, centerY: 0, labelSize: 20, visible: false },
      effect('ImgAdmin', 'ButtonScaleSUI'),
    ),
  ),
  inkButton('BtnDetailed', caption('guides_zy'), {
    width: 72,
    height: 42,
    labelSize: 20,
    right: 58,
    centerY: 0,
  }),
  button('BtnMap', {
    skin: 'images/HangupThree/fold.png',
    width: 60,
    height: 44,
    right: 2,
    centerY: 0,
    anchorX: 0.5,
    anchorY: 0.5,
    rotation: -90,
  }),
);
