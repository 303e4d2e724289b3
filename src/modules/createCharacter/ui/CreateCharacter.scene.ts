/*
 * Describes the character screen as a tree of named nodes on an area of 640 by 1136. Story, name
 * and identity are three layers of full size, and CreateCharacterView makes one of them visible at
 * a time. The view reaches nodes by the names given here, so a renamed node has to be renamed
 * there as well; nodes with an empty name are mere containers or fixed texts. Small helpers build
 * the parts that occur twice, such as a sex or a skill.
 */
import {
  brushText,
  colors,
  ground,
  heading,
  inkSoftText,
  inputField,
  kit,
  mainButton,
  paperText,
  plainButton,
  plainFrame,
  softText,
} from '#controls/kit';
import { box, button, caption, dialog, each, image, label, type Props, tab } from '#engine/layout';
import type { Label } from '#engine/Label';

/** A text of several lines. */
const wrapped = (props: Props<Label>): Props<Label> => ({ wrap: true, leading: 8, ...props });

/** One sex: its picture, and the button that says it. */
const person = <const Frame extends string, const Button extends string>(
  frame: Frame,
  name: Button,
  text: 'common_boy' | 'common_girl',
  picture: 'boy' | 'girl',
  left: number,
) =>
  box(
    '',
    { left, top: 92, width: 200, height: 300 },
    image(frame, { skin: `images/CreateCharacter/${picture}.png`, tappable: true }),
    button(name, {
      label: caption(text),
      skin: kit('chip'),
      width: 140,
      height: 52,
      centerX: 0,
      top: 246,
      labelSize: 24,
      labelColor: colors.paper.text,
      labelSelectedColor: '#fff3d6',
    }),
  );

/**
 * The `const` type parameters keep each name as a literal type, so that the view can use
 * `SkillName1` and its like as typed fields. A row is 76 high and the caller sets its top: the
 * first runs from 102 to 178 and the second starts at 186, which leaves a gap of 8. Whoever
 * changes the height has to move the second row too.
 */
const skill = <const Name extends string, const Info extends string>(name: Name, info: Info, top: number) =>
  box(
    '',
    { left: 0, right: 0, top, height: 76 },
    ground('row'),
    heading(name, { fontSize: 22, left: 18, top: 8 }),
    softText(info, { left: 18, right: 18, top: 40, fontSize: 18 }),
  );

/**
 * `PlotFrame` is tappable over its full size, so a tap beside the text box continues the story
 * too. `BtnCreate` stands outside `SelectIdentityView`, which is why the view switches its
 * visibility separately. The four identity tabs start at 0, 136, 272 and 408 and are 130 wide, so
 * they end at 538 and fit the panel of 592 with their left margin of 26. Their order counts, as
 * the view derives the role from the index plus one. The recommender field takes digits only, nine
 * at most, and the view parses them as a number.
 */
export default dialog(
  'CreateCharacter',
  { width: 640, height: 1136 },
  image('Background', { left: 0, right: 0, top: 0, bottom: 0 }),

  box(
    'PlotFrame',
    { left: 0, right: 0, top: 0, bottom: 0, tappable: true },
    box(
      '',
      { left: 24, right: 24, top: 690, height: 300 },
      ground('plate_ink'),
      label('PlotContent', wrapped({ fontSize: 26, color: colors.ink.text, left: 36, right: 36, top: 40 })),
      inkSoftText('', { text: '点击继续', right: 32, bottom: 20 }),
    ),
  ),

  box(
    'SelectRoleView',
    { left: 0, right: 0, top: 0, bottom: 0 },
    box(
      '',
      { left: 24, right: 24, top: 120, height: 84 },
      ground('plate_ink'),
      label('Content', wrapped({ color: colors.ink.text, left: 32, right: 32, top: 27, height: 30 })),
    ),
    box(
      '',
      { width: 560, height: 690, centerX: 0, top: 260 },
      plainFrame(caption('create_selectgender')),
      person('BoyFrame', 'BtnBoy', 'common_boy', 'boy', 60),
      person('GrilFrame', 'BtnGril', 'common_girl', 'girl', 300),
      inputField('InputNickname', {
        prompt: caption('create_inputnamelabel'),
        left: 44,
        top: 428,
        width: 324,
        height: 58,
        maxLength: 7,
      }),
      plainButton('BtnRandom', caption('create_random'), { right: 44, top: 427, width: 136, height: 60 }),
      softText('Recommend', { text: caption('create_recommend'), left: 48, top: 504 }),
      inputField('InputRecommendNumber', {
        left: 44,
        top: 534,
        width: 472,
        height: 50,
        accept: '0-9',
        maxLength: 9,
      }),
      mainButton('BtnConfirm', caption('common_comfirmlabel'), {
        centerX: 0,
        top: 602,
        width: 260,
        height: 66,
      }),
    ),
  ),

  box(
    'SelectIdentityView',
    { left: 0, right: 0, top: 0, bottom: 0 },
    image('Figure', { width: 300, height: 400, centerX: 0, top: 92 }),
    box(
      '',
      { left: 24, right: 24, top: 500, height: 440, tappable: true },
      ground('panel', { top: 24 }),
      box(
        '',
        { centerX: 0, top: 0, width: 230, height: 60 },
        ground('title'),
        brushText('Tips', { text: caption('create_selectidentity'), centerX: 0, centerY: 0 }),
      ),
      tab(
        'TabBar',
        { left: 26, top: 84 },
        each([1, 2, 3, 4], (number) =>
          button(
            `Select${number}`,
            { skin: kit('tab'), x: (number - 1) * 136, width: 130, height: 54 },
            label(`SelectType${number}`, {
              text: caption(`create_race${number}`),
              fontSize: 22,
              bold: true,
              centerX: 0,
              centerY: 0,
            }),
          ),
        ),
      ),
      box(
        '',
        { left: 26, right: 26, top: 152, bottom: 24 },
        paperText('Information', wrapped({ left: 6, right: 6, top: 6 })),
        skill('SkillName1', 'SkillInfo1', 102),
        skill('SkillName2', 'SkillInfo2', 186),
      ),
    ),
  ),
  mainButton('BtnCreate', caption('create_createrolelabel'), {
    centerX: 0,
    top: 980,
    width: 348,
    height: 82,
    labelSize: 30,
  }),
);
