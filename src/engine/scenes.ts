import type { Definition } from './layout';

/** The loaded scene files, by their path without "ui/" and ".json". */
export const scenes = new Map<string, Definition>();
