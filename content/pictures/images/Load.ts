import { filling, tracks } from '../kit/bars';
import { loadingRing } from '../kit/signs';

/** The few pictures that are there before all others. */
export default {
  progress: tracks.gold,
  progress_bar: filling('goldFill'),
  loading: loadingRing(),
};
