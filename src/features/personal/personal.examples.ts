/*
 * Maps names to functions that each open a popup of this feature in a given state, some after
 * preparing the shared data it reads.
 */
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { CreatePopup } from './CreatePopup';
import { PersonalFeedbackPopup, Way } from './PersonalFeedbackPopup';
import { PersonalGNamePopup } from './PersonalGNamePopup';
import { PersonalPopup } from './PersonalPopup';
import { PersonalSettingPopup } from './PersonalSettingPopup';
import { PlayerTitlePopup } from './PlayerTitlePopup';

export default {
  PersonalPopup: () => PersonalPopup.Show(),
  'PersonalPopup longest': () => {
    // Long names and large numbers show whether the texts still fit. Level 200 also brings the
    // card to its full bar. The values are written into the shared userValue and stay there for
    // whatever is opened next.
    Object.assign(DataManager.userValue, {
      nickname: '欧阳长坂坡英雄',
      vip: 15,
      level: 200,
      godjade: 70,
      fsiege: 1234,
      curTitle: 16,
      gold: 987_654_321,
      silver: 1_987_654_321,
      battleNum: 1_987_654_321,
      id: 10_000_123,
      orders: 100,
    });
    DataManager.officerLevel = 11;
    PersonalPopup.Show();
  },
  PersonalSettingPopup: () => PersonalSettingPopup.Show(),
  PersonalFeedbackPopup: () => PersonalFeedbackPopup.Show(Way.game),
  CreatePopup: () => CreatePopup.Show(),
  PersonalGNamePopup: () => PersonalGNamePopup.Show(),
  'CreatePopup heads': () => CreatePopup.Show(true),
  PlayerTitlePopup: async () => {
    // A title is put on first, and the 300 milliseconds leave time for the answer before the popup
    // asks for the state.
    GlobalModel.instance.doPlayerTitleUse(14);
    await new Promise((done) => setTimeout(done, 300));
    PlayerTitlePopup.Show();
  },
};
