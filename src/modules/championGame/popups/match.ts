/*
 * Lays out a match as two player boxes with a picture between them, and fills such rows and the
 * dialogs around them. A view built with matchRow has the labels that drawSide writes to, one side
 * per call. fillMatches then fills the list and sets the height of the box that holds it.
 */
import { fillRows } from '#controls/lists';
import { fit } from '#controls/items/itemCell';
import { colors, ground, heading, paperText, softText } from '#controls/kit';
import { serverName } from '#controls/serverName';
import type { Label } from '#engine/Label';
import { box, each, group, image } from '#engine/layout';
import type { List } from '#engine/List';
import type { Node } from '#engine/Node';
import type { View } from '#engine/View';

const sides = [1, 2] as const;
const WIDTH = 206;
/**
 * The player boxes start at 36 and are 106 high, which leaves 8 below them: 36 + 106 + 8 = 150.
 */
const HEIGHT = 150;
/**
 * A list given to fillMatches has to use this gap between its rows, because the pitch there counts
 * with it.
 */
export const rowGap = 8;

/** Two players side by side, and who of them has won; 150 high. */
export const matchRow = () =>
  group(
    ground('row'),
    each(sides, (side) =>
      box(
        `Rend${side}`,
        { ...(side === 1 ? { left: 8 } : { right: 8 }), top: 36, width: WIDTH, height: 106 },
        ground('hollow'),
        heading(`Name${side}`, { centerX: 0, top: 10, fontSize: 22 }),
        paperText(`BattleNum${side}`, { centerX: 0, top: 42, fontSize: 20 }),
        softText(`Server${side}`, { centerX: 0, top: 72, fontSize: 18 }),
        heading(`StateDesc${side}`, { ...(side === 1 ? { left: 10 } : { right: 10 }), top: 8 }),
      ),
    ),
    image('', { skin: 'images/Battle/vs.png', width: 80, height: 50, centerX: 0, top: 38 }),
  );

type Nodes = Record<`${'Name' | 'BattleNum' | 'Server' | 'StateDesc'}${1 | 2}`, Label>;

interface Player {
  nickname?: string;
  serverId: number;
}

/** `power` is what stands below the name. */
export function drawSide(
  view: Nodes,
  side: 1 | 2,
  { nickname = '', serverId }: Player,
  { power, result }: { power: string; result: string },
): void {
  view[`Name${side}`].text = nickname;
  // The name gets 206 - 72 = 134. Being centred, it leaves 36 free on either side, and the result
  // stands in the outer strip.
  fit(view[`Name${side}`], WIDTH - 72, [22, 16]);
  view[`BattleNum${side}`].text = power;
  view[`Server${side}`].text = serverName(serverId);
  view[`StateDesc${side}`].text = result;
  // Any text other than the one for a win gets the bad colour.
  view[`StateDesc${side}`].color = result === '胜' ? colors.paper.good : colors.paper.bad;
}

/** Makes a dialog as high as its matches, or leaves room to say that there are none. */
export function fillMatches<V extends View>(
  { Box, DaList }: { Box: Node; DaList: List<V> },
  matches: readonly unknown[],
): void {
  // Rows are 150 + 8 = 158 apart. When fillRows gives 0, 120 takes its place and the box is 112 +
  // 120 = 232 high.
  Box.height = 112 + (fillRows(DaList, matches, { pitch: HEIGHT + rowGap, most: 4 }) || 120);
}
