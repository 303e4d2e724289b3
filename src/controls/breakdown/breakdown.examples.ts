/*
 * Opens the breakdown popups in sample states, one for each named entry; both reward popups are
 * fed the same sample string.
 */
import { ResourceHelper } from '#helpers/ResourceHelper';
import { DataManager } from '#managers/DataManager';
import { BreakdownPopup } from './BreakdownPopup';
import { BreakdownRewPopup } from './BreakdownRewPopup';
import { BreakdownRewViewPopup } from './BreakdownRewViewPopup';

/**
 * Bound because it is called without its object; the string is parsed only when an example runs.
 */
const returns = ResourceHelper.itemStrToValue.bind(ResourceHelper, '9,99903,12800|6,12071,24');

export default {
  BreakdownPopup: () => void BreakdownPopup.Show(0),
  'BreakdownPopup, chosen': () => BreakdownPopup.Show(0)['chooseFirst'](),
  'BreakdownPopup, equipment': () => BreakdownPopup.Show(1)['chooseFirst'](),
  'BreakdownPopup, treasures': () => void BreakdownPopup.Show(2),
  'BreakdownPopup, nothing': () => {
    // The offers of `kinds[4]` come from this list, so it has to be emptied before the popup
    // opens.
    DataManager.Artifactss = [];
    BreakdownPopup.Show(4);
  },
  BreakdownRewPopup: () => void BreakdownRewPopup.Show(returns()!, '1,2', 1),
  BreakdownRewViewPopup: () => void BreakdownRewViewPopup.Show(returns()!, '装备分解'),
};
