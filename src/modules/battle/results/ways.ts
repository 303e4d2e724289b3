import type { Result } from '../BattleScene';

/** What the end of the battle tells about the way out: a fixed answer, or whether it was won. */
type Flag = boolean | 'won';

/** What tells one result screen from the other. */
export interface Way {
  /** Picture of the outcome. */
  title?: 'TitleImg' | 'TitleBg2' | 'BodyImg';
  /** What lies around the panel and closes the screen when it is tapped. */
  closedBy?: 'background1' | 'Close';
  /** Seconds until it closes by itself; the others wait for the player. */
  seconds?: number;
  /** False where the player is led elsewhere: when it is closed, when the battle is shown again, and for an advice. */
  confirm: Flag;
  replay?: Flag;
  advice?: Flag;
  /** Steps of the tutorial that wait for the screen. */
  guides?: readonly number[];
}

const elsewhere = { confirm: false, replay: false, advice: false } as const;
const asWon = { confirm: 'won', replay: 'won', advice: 'won' } as const;

export const floorGuides: readonly number[] = [10301, 10601, 10805, 10627, 10858, 10902];

export const ways = {
  general: { title: 'TitleImg', seconds: 3, ...asWon },
  win: { title: 'TitleBg2', confirm: true, replay: false, advice: false },
  catch: { title: 'TitleBg2', confirm: true, replay: true, advice: false },
  npc: { title: 'TitleBg2', closedBy: 'Close', confirm: true, replay: true, advice: false },
  floor: { title: 'TitleImg', closedBy: 'background1', seconds: 5, ...elsewhere, guides: floorGuides },
  mine: { title: 'TitleImg', closedBy: 'background1', seconds: 3, ...elsewhere },
  arena: { title: 'TitleImg', closedBy: 'background1', ...elsewhere },
  tower: { title: 'TitleImg', seconds: 3, ...asWon, guides: [11403] },
  rpg: { title: 'BodyImg', seconds: 3, confirm: 'won' },
  report: { closedBy: 'background1', seconds: 3, confirm: true },
} as const satisfies Record<Result, Way>;
