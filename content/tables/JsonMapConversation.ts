import { numbered, table } from '../table';

interface Line {
  /** 0 when a hero is met, 1 when the hero was won over, 2 after a vain try. */
  type: number;
  desc: string;
}

const lines: [type: number, desc: string][] = [
  [0, '“败军之将，何以言勇？且看你诚意如何。”'],
  [0, '“天下大乱，良禽择木而栖。”'],
  [0, '“你我一战，倒也痛快！”'],
  [1, '“承蒙不弃，愿效犬马之劳！”'],
  [1, '“得遇明主，此生无憾！”'],
  [2, '“雕虫小技，也想留住我？”'],
  [2, '“想走便走，谁能拦我！”'],
];

/** What heroes of the map say. */
export default table<Line>(numbered(1, lines, ([type, desc]) => ({ type, desc })));
