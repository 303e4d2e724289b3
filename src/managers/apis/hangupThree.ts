import type { View } from '#engine/View';

export interface HangupThreeApis {
  view: View;
}
