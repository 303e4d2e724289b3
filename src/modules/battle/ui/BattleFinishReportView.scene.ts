/*
 * Lays out a result screen that sets two captains with their servers under each other, in place of
 * stars and rewards.
 */
import { brushText, colors, ground, heading, softText } from '#controls/kit';
import { box, group } from '#engine/layout';
import { resultScene } from '../results/pieces';

/** One of the two who led the battle, and what became of them. */
const captain = <const Outcome extends string, const Name extends string, const Server extends string>(
  outcomeLabel: Outcome,
  color: string,
  name: Name,
  server: Server,
) =>
  box(
    '',
    { left: 0, right: 0, height: 72 },
    ground('row'),
    heading(outcomeLabel, { left: 24, centerY: 0, color }),
    heading(name, { left: 104, centerY: 0, fontSize: 26 }),
    softText(server, { right: 24, centerY: 0 }),
  );

/**
 * The rows are fixed: `AtkName` shares its row with `WinLabel`, and `DefName` with `LoseLabel`.
 * The labels get no text here, so whoever fills them has to keep to these pairs.
 */
export default resultScene(
  'BattleFinishReportView',
  '',
  'background1',
  group(
    brushText('EndLabel', { centerX: 0, fontSize: 56, color: colors.paper.number }),
    captain('WinLabel', colors.paper.good, 'AtkName', 'AtkServer'),
    captain('LoseLabel', colors.paper.soft, 'DefName', 'DefServer'),
    softText('CloseLabel', { centerX: 0 }),
  ),
);
