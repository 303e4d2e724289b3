/*
 * Lays out the choice of a server: a column of tabs on the left and the matching content on the
 * right. `RecomBox` and `ServerList` both take the rectangle `pane`, so they lie over each other,
 * and nothing here hides either of them. The item classes are imported as types only, so the lists
 * know their rows' type without this layout loading the classes.
 */
import { backdrop, closeHint, colors, heading, kit, paperText, plainFrame, softText } from '#controls/kit';
import { box, button, caption, dialog, list } from '#engine/layout';
import type { ChannelBigServerItemRender } from '../ChannelBigServerItemRender';
import type { ChannelItemRender } from '../ChannelItemRender';

/** The pane beside the tabs. */
const pane = { left: 192, right: 24, top: 92, bottom: 28 };
/**
 * Spread first into each list, so that a list's own values win over these.
 */
const scrolling = { elasticTime: 300, elasticDistance: 100, gapY: 8 };

/**
 * The left column ends at 24 + 156 = 180, which leaves 12 before the pane at 192. `NoServer` lies
 * where the first row of `NearServerList` would be, so it suits only an empty list.
 */
export default dialog(
  'ChannelView',
  { width: 640, height: 1136 },
  backdrop('CloseBtn'),
  box(
    '',
    { width: 600, height: 700, centerX: 0, top: 140, tappable: true },
    plainFrame(caption('login_selectserverlabel')),
    button('RecomBtn', {
      label: caption('login_recomserverlabel2'),
      skin: kit('tab'),
      left: 24,
      top: 92,
      width: 156,
      height: 61,
      labelSize: 22,
      labelColor: colors.paper.text,
      labelSelectedColor: '#fff3d6',
    }),
    list<'BigServerList', ChannelBigServerItemRender>('BigServerList', {
      ...scrolling,
      left: 24,
      top: 161,
      bottom: 28,
      width: 156,
    }),
    box(
      'RecomBox',
      pane,
      heading('RecomLabel', { text: caption('login_recomserverlabel1'), left: 4, top: 4 }),
      button(
        'RecomServerBtn',
        { skin: kit('row_selected'), left: 0, right: 0, top: 44, height: 84 },
        heading('RecomName', { fontSize: 26, left: 20, centerY: 0 }),
        paperText('RecomServerLabel', {
          text: caption('login_newserverlabel'),
          color: colors.paper.good,
          bold: true,
          right: 20,
          centerY: 0,
        }),
      ),
      heading('NearServerLabel', { text: caption('login_nearloginserverlabel'), left: 4, top: 156 }),
      list<'NearServerList', ChannelItemRender>('NearServerList', {
        ...scrolling,
        left: 0,
        right: 0,
        top: 196,
        bottom: 0,
      }),
      softText('NoServer', { text: '还没有登录过服务器', left: 4, top: 200 }),
    ),
    list<'ServerList', ChannelItemRender>('ServerList', { ...scrolling, ...pane }),
    closeHint('CloseLabel'),
  ),
);
