import { closeButton, softText, tabs } from '#controls/kit';
import { group } from '#engine/layout';

/** The paper of a dialog of the war, and where its rows stand. */
export const PAPER = { close: 'ImgClose', width: 610, height: 620 } as const;
export const ROWS = { left: 30, right: 30, top: 160, bottom: 34, repeatX: 1, gapY: 8 } as const;

/** The tabs above the rows, and what is read while there are none. */
export const listHead = () =>
  group(
    closeButton(),
    tabs('TypeTab', ['军团', '个人', '击败'], { left: 30, top: 92 }),
    softText('Desc', { text: '军团战尚未开始', fontSize: 24, centerX: 0, centerY: 30 }),
  );
