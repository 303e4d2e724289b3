/** A text that a layout names by its key. */
export interface Caption {
  readonly caption: string;
}

/** Where the game keeps its texts; it is set before the first layout is built. */
export const captions = {
  find: (key: string): string => key,
};

export const isCaption = (value: unknown): value is Caption =>
  typeof value === 'object' && value !== null && 'caption' in value;
