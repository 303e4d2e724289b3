import type { Grid, Picture } from './Picture';
import type { TextLayout } from './text';

/** Draws the parts of one node; positions are the node's own pixels. */
export interface Painter {
  picture(picture: Picture, x: number, y: number, width: number, height: number, grid?: Grid): void;
  text(layout: TextLayout, x: number, y: number): void;
  rectangle(x: number, y: number, width: number, height: number, color: string, alpha?: number): void;
  polygon(points: readonly number[], fill?: string, line?: string, lineWidth?: number): void;
}
