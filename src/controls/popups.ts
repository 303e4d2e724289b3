import type { EquipValue } from '#data/messages/equip';
import type { HeroInfo } from '#data/messages/hero';
import type { EventValue } from '#data/messages/map';
import type { StoneNewValue, TreasureValue } from '#data/messages/stone';
import type { GoodsData } from '#data/selection';
import { loadTask, type LoadTask } from '#framework/loadTasks';
import { type Payment, speaker } from '#framework/speaker';
import { text } from '#helpers/text';

/** Popups that screens open without knowing them, and what each is shown with. */
interface Shown {
  BStrongerPopup: [mode: number];
  /** What is to be given up: heroes (0), equipment, treasures, stones or artifacts. */
  BreakdownPopup: [kind?: number];
  CatchPopup: [target: EventValue];
  CreateGiftPopup: [guideStep: number];
  /** Offers that are made for one player. */
  CustomizedPopup: [];
  DebugPopup: [];
  DialoguePopup: [id: number];
  /** Pieces for a slot, 1 to 4; the handler gets nothing when none was chosen. */
  EquipSelectPopup: [
    caller: unknown,
    handler: (piece?: EquipValue) => void,
    filters: readonly number[],
    slot: number,
    title: string,
    button: string,
  ];
  /** One of the player's pieces of equipment, or a kind of them. */
  EquipShowPopup: [goods: GoodsData];
  EquipTrainView: [piece: EquipValue];
  /** All that makes a hero of the line-up stronger, at one kind of training or at the first that is open. */
  FormationDevelopPopup: [hero: HeroInfo, type?: number];
  /** The same for any hero, opened from elsewhere. */
  FormationDCueHeroPopup: [hero: HeroInfo];
  /** The same for artifacts and mounts. */
  FormationFetishPopup: [goods: GoodsData];
  /** What rebirths have taught a hero. */
  FormationReliveFramePopup: [hero: HeroInfo];
  /** Who stands where in the current team. */
  FormationSelectPopup: [];
  /** The lessons of the tutorial. */
  GuideListPopup: [];
  /** One of the player's heroes, or a kind of hero; `isOnlyShown` takes the buttons away. */
  HeroShowPopup: [goods: GoodsData, isOnlyShown?: boolean];
  IncreasingGiftPopup: [offer: number];
  /** Another player's heroes and their gear. */
  LineupPreView: [characterId: number, name?: string];
  /** A new title for the player's own hero. */
  LevelUpPopup: [level: number];
  LoginGiveGiftPopup: [];
  /** The world map in the lower part of the screen. */
  MapPopup: [];
  /** The lord of the player's floor. */
  MonsterPopup: [];
  MonthlyCardVTipsPopup: [];
  /** All attributes of a hero; they are asked for before. */
  MoreAttributePopup: [heroPid: number];
  OnlineRewardsPopup: [];
  /** Stands in for the payment service of a channel. */
  PaymentPopup: [payment: Payment];
  /** What the player writes to those who run the game: 1 from the login screen, 2 from inside the game. */
  PersonalFeedbackPopup: [way: number];
  /** Asks for another name alone. */
  PersonalGNamePopup: [];
  /** The card of another player. */
  PersonalInformationPopup: [characterId: number];
  PersonalPopup: [];
  /** The titles that the player can bear. */
  PlayerTitlePopup: [];
  /** The key of a story, or 2 and the rank whose story it is. */
  PlotPopup: [plot: number | readonly [kind: number, rank: number]];
  /** What the roles of heroes are. */
  RaceShowPopup: [];
  RaidersPopup: [tab: number];
  RechargePopup: [];
  RedBagPopup: [];
  RecommendNumberPopup: [];
  /** Who beats whom. */
  RestraintPopup: [];
  SilverTreasurePopup: [mode: number];
  StraightPackagePopup: [activity: string];
  SuperFirstRechargePopup: [];
  SuperfirstreChargeTipsPopup: [];
  /** The next official rank and what it takes. */
  TargetPopup: [rank: number];
  TradeCardPopup: [];
  TransactionPopup: [];
  /** The player's own shop. */
  TransactionSellPopup: [];
  /** The market of a town: whose it is, whether a merchant's (1) or a player's (0), where it lies, and its name. */
  TransactionShoppingPopup: [pid: number, isMerchant: number, latlng: string, name: string];
  UpgradeLimitedTimeGiftPopup: [guideStep: number];
  UpgradeMainPopup: [oldLevel: number];
  VIPPrivilegePopup: [];
  /** Treasures (kind 1) or stones (kind 0) of other sorts than those worn; the handler gets the slot, too. */
  WeaponSelectPopup: [
    caller: unknown,
    handler: (piece: TreasureValue | StoneNewValue, slot: number) => void,
    filters: readonly number[],
    wornSorts: readonly number[],
    title: string,
    kind: number,
    slot: number,
  ];
  /** One of the player's treasures or stones, or a kind of them. */
  WeaponShowPopup: [goods: GoodsData];
  WeaponTrainView: [piece: TreasureValue | StoneNewValue, kind: number];
  WorldFalsePopup: [];
}
export type PopupName = keyof Shown;

/** What the classes made by `popup` offer. */
interface Popup<Name extends PopupName> {
  Show(...values: Shown[Name]): unknown;
  Hide(): void;
  current(): unknown;
}

/** Where each comes from; it is fetched when it is first shown. */
export type PopupFiles = { [Name in PopupName]?: () => Promise<Popup<Name>> };
const files: PopupFiles = {};

/** Tells where popups come from. */
export function providePopups(more: PopupFiles): void {
  Object.assign(files, more);
}

/** Those whose code is here. */
const loaded: { [Name in PopupName]?: Popup<Name> } = {};

/** For popups that belong to a module: it calls this when it starts. */
export function providePopup<Name extends PopupName>(name: Name, popup: Popup<Name>): void {
  Object.assign(loaded, { [name]: popup });
}

/** Shows a popup by its name. One that nobody has provided answers like a module that does not exist. */
export async function showPopup<Name extends PopupName>(name: Name, ...values: Shown[Name]): Promise<void> {
  if (!loaded[name] && !files[name]) return speaker.toast(text('common_nomodulelabel'));
  if (!loaded[name]) await speaker.load([taskFor(name)]);
  loaded[name]!.Show(...values);
}

/** Fetches one that comes by itself without a sign, so that it then shows at once and covers nothing that came meanwhile. */
export async function loadPopup(name: PopupName): Promise<void> {
  if (!loaded[name] && files[name]) await loadTask(taskFor(name));
}

const taskFor = <Name extends PopupName>(name: Name): LoadTask => ({
  desc: name,
  run: async () => providePopup(name, await files[name]!()),
});

/** Takes a popup away; tells whether it was there. */
export function hidePopup(name: PopupName): boolean {
  const popup = loaded[name];
  if (!popup?.current()) return false;
  popup.Hide();
  return true;
}
