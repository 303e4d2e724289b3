// The pieces that all screens are put together from. They are plain layout data, so scene files use them too.

export * from './kit/looks';
export * from './kit/texts';
export * from './kit/buttons';
export * from './kit/frames';
export * from './kit/inputs';
export * from './kit/marks';
