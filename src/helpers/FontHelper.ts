/** Fonts of big digits, by the names that labels use. */
export const FontHelper = {
  /** Gains. */
  GreenNumFontName: 'greennumfont',
  /** Losses. */
  RedNumFontName: 'rednumfont',
  YellowNumFontName: 'yellownumfont',
} as const;
