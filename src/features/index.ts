/*
 * Hands the shared controls the means to load popups and the guide's overlay, so that they needn't
 * import the features themselves. Each entry is a function around a dynamic import: its module is
 * fetched when the function is first called, and later calls get the same module again. Nothing is
 * loaded by `provideFeatures` itself, which only registers the functions and so has to run before
 * anything is opened by name.
 */
import { provideGuide } from '#controls/GuidePopup';
import { type PopupFiles, providePopups } from '#controls/popups';

/** Whoever builds a popup that others open by its name adds its line, and what it is shown with in `controls/popups.ts`. */
const popups: PopupFiles = {
  // Each path is a literal, so the compiler can check it along with the export, and a bundler can
  // split the module off. The function returns the class, not an instance. If the import fails,
  // the promise rejects and the error reaches whoever called the function.
  BStrongerPopup: async () => (await import('./guide/BStrongerPopup')).BStrongerPopup,
  // Popups that live in `#controls` are listed as well, since they too are opened by name and
  // loaded late.
  BreakdownPopup: async () => (await import('#controls/breakdown/BreakdownPopup')).BreakdownPopup,
  CatchPopup: async () => (await import('./catch/CatchPopup')).CatchPopup,
  CreateGiftPopup: async () => (await import('./guide/CreateGiftPopup')).CreateGiftPopup,
  CustomizedPopup: async () => (await import('./offers/CustomizedPopup')).CustomizedPopup,
  DebugPopup: async () => (await import('#controls/dialogs/DebugPopup')).DebugPopup,
  DialoguePopup: async () => (await import('./guide/DialoguePopup')).DialoguePopup,
  EquipSelectPopup: async () => (await import('#controls/gear/EquipSelectPopup')).EquipSelectPopup,
  EquipShowPopup: async () => (await import('#controls/gear/EquipShowPopup')).EquipShowPopup,
  // The key is the name of the class, whatever its ending; this one and `LineupPreView` don't end
  // in "Popup".
  EquipTrainView: async () => (await import('#controls/gear/EquipTrainView')).EquipTrainView,
  FormationFetishPopup: async () =>
    (await import('#controls/gear/FormationFetishPopup')).FormationFetishPopup,
  GuideListPopup: async () => (await import('./guide/GuideListPopup')).GuideListPopup,
  HeroShowPopup: async () => (await import('#controls/heroes/HeroShowPopup')).HeroShowPopup,
  IncreasingGiftPopup: async () => (await import('./offers/IncreasingGiftPopup')).IncreasingGiftPopup,
  LevelUpPopup: async () => (await import('./guide/LevelUpPopup')).LevelUpPopup,
  LineupPreView: async () => (await import('#controls/heroes/LineupPreView')).LineupPreView,
  LoginGiveGiftPopup: async () => (await import('./offers/LoginGiveGiftPopup')).LoginGiveGiftPopup,
  MapPopup: async () => (await import('./map/MapPopup')).MapPopup,
  MonsterPopup: async () => (await import('#controls/dialogs/MonsterPopup')).MonsterPopup,
  MonthlyCardVTipsPopup: async () => (await import('./offers/MonthlyCardVTipsPopup')).MonthlyCardVTipsPopup,
  MoreAttributePopup: async () => (await import('#controls/heroes/MoreAttributePopup')).MoreAttributePopup,
  OnlineRewardsPopup: async () => (await import('./offers/OnlineRewardsPopup')).OnlineRewardsPopup,
  PaymentPopup: async () => (await import('./recharge/PaymentPopup')).PaymentPopup,
  PersonalFeedbackPopup: async () => (await import('./personal/PersonalFeedbackPopup')).PersonalFeedbackPopup,
  PersonalGNamePopup: async () => (await import('./personal/PersonalGNamePopup')).PersonalGNamePopup,
  PersonalInformationPopup: async () =>
    (await import('./social/PersonalInformationPopup')).PersonalInformationPopup,
  PersonalPopup: async () => (await import('./personal/PersonalPopup')).PersonalPopup,
  PlayerTitlePopup: async () => (await import('./personal/PlayerTitlePopup')).PlayerTitlePopup,
  PlotPopup: async () => (await import('./guide/PlotPopup')).PlotPopup,
  RaceShowPopup: async () => (await import('#controls/heroes/RaceShowPopup')).RaceShowPopup,
  RaidersPopup: async () => (await import('./guide/RaidersPopup')).RaidersPopup,
  RechargePopup: async () => (await import('./recharge/RechargePopup')).RechargePopup,
  RecommendNumberPopup: async () => (await import('./social/RecommendNumberPopup')).RecommendNumberPopup,
  RedBagPopup: async () => (await import('./social/RedBagPopup')).RedBagPopup,
  RestraintPopup: async () => (await import('#controls/heroes/RestraintPopup')).RestraintPopup,
  SilverTreasurePopup: async () => (await import('./offers/SilverTreasurePopup')).SilverTreasurePopup,
  StraightPackagePopup: async () => (await import('./offers/StraightPackagePopup')).StraightPackagePopup,
  SuperFirstRechargePopup: async () =>
    (await import('./offers/SuperFirstRechargePopup')).SuperFirstRechargePopup,
  // The capitals differ from those in `SuperFirstRechargePopup` above. Keys are case-sensitive, so
  // this spelling has to be kept in the key, the path and the export alike.
  SuperfirstreChargeTipsPopup: async () =>
    (await import('./offers/SuperfirstreChargeTipsPopup')).SuperfirstreChargeTipsPopup,
  TargetPopup: async () => (await import('./guide/TargetPopup')).TargetPopup,
  TradeCardPopup: async () => (await import('./market/TradeCardPopup')).TradeCardPopup,
  TransactionPopup: async () => (await import('./market/TransactionPopup')).TransactionPopup,
  TransactionSellPopup: async () => (await import('./market/TransactionSellPopup')).TransactionSellPopup,
  TransactionShoppingPopup: async () =>
    (await import('./market/TransactionShoppingPopup')).TransactionShoppingPopup,
  // `lead` in `guide/lead.ts` opens this one by its name, as a string. Renaming the key means
  // changing that call too.
  UpgradeLimitedTimeGiftPopup: async () =>
    (await import('./offers/UpgradeLimitedTimeGiftPopup')).UpgradeLimitedTimeGiftPopup,
  // `UpgradePopup` from the same folder has no line here; its static `Show` opens the class
  // directly.
  UpgradeMainPopup: async () => (await import('./guide/UpgradeMainPopup')).UpgradeMainPopup,
  VIPPrivilegePopup: async () => (await import('./recharge/VIPPrivilegePopup')).VIPPrivilegePopup,
  WeaponSelectPopup: async () => (await import('#controls/gear/WeaponSelectPopup')).WeaponSelectPopup,
  WeaponShowPopup: async () => (await import('#controls/gear/WeaponShowPopup')).WeaponShowPopup,
  WeaponTrainView: async () => (await import('#controls/gear/WeaponTrainView')).WeaponTrainView,
  WorldFalsePopup: async () => (await import('./kyushu/WorldFalsePopup')).WorldFalsePopup,
};

/** Tells the game where the features come from that are no modules. */
export function provideFeatures(): void {
  // Passes on the table of functions; no import starts here.
  providePopups(popups);
  // Unlike the entries above, this function yields a finished object: it loads the class and calls
  // `create` on it. Each call creates anew, although the module is loaded only once, so whoever
  // wants a single overlay has to keep the result.
  provideGuide(async () => (await import('./guide/GuideOverlay')).GuideOverlay.create());
}
