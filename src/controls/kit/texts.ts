import type { Label } from '#engine/Label';
import { kind, label, type Props } from '#engine/layout';
import type { StruckLabel } from '../StruckLabel';
import { colors } from './looks';

const text =
  (defaults: Props<Label>) =>
  <const Name extends string = ''>(name: Name = '' as Name, props: Props<Label> = {}) =>
    label(name, { fontSize: 22, ...defaults, ...props });

/** Plain text on paper, on ink, and the kinds that stand out from it. */
export const paperText = text({ color: colors.paper.text });
export const softText = text({ color: colors.paper.soft, fontSize: 20 });
export const numberText = text({ color: colors.paper.number, bold: true });
export const heading = text({ color: colors.paper.text, fontSize: 24, bold: true });
export const inkText = text({ color: colors.ink.text });
export const inkSoftText = text({ color: colors.ink.soft, fontSize: 20 });
export const inkNumberText = text({ color: colors.ink.number, bold: true });
/** Brush script; only for texts that the game itself brings, never for what players write. */
export const brushText = text({ color: colors.ink.title, font: 'brush', fontSize: 34 });

const struck = kind<StruckLabel>('StruckLabel');
/** A price that was lowered. */
export const struckText = <const Name extends string>(name: Name, props: Props<StruckLabel> = {}) =>
  struck(name, { color: colors.paper.soft, fontSize: 20, ...props });
