/** The flying bird. */
export default {
  common_currentmark: '得分：',
  common_mark: '本局得分：',
} as const;
