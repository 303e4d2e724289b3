/*
 * Builds the buttons that lead into the features, and the symbols of the main navigation. One
 * table gives each name its symbol; the entries are drawn from all of it, and the navigation picks
 * eight names from it, so a symbol changed there changes in both places. The results are merged
 * into one flat object of recipes, keyed by the names in the table or by "nav_" names.
 */
import { entry } from '../kit/items';
import { entryWith, navigation } from '../kit/symbols';
import type { Recipe, Recipes } from '../picture';

/** The ways into the features, named like the module or popup that they open. */
const entries = {
  // What the home screen and its hubs open.
  Arena: 'swords-emblem',
  Bag: 'knapsack',
  Battle: 'crossed-swords',
  Battlefield: 'crossed-swords',
  Boss: 'spiked-dragon-head',
  Campaign: 'flying-flag',
  ChampionGame: 'laurel-crown',
  Chat: 'chat-bubble',
  CheckIn: 'calendar',
  City: 'castle',
  Contact: 'discussion',
  Courtesy: 'present',
  CrossServiceArena: 'winged-sword',
  DailyTreasure: 'open-treasure-chest',
  Expedition: 'horse-head',
  Explore: 'compass',
  Fitness: 'strong',
  FlyBirdGame: 'finch',
  Formation: 'swordman',
  Friend: 'three-friends',
  Gashapon: 'tied-scroll',
  Granary: 'granary',
  Halo: 'sun',
  Handbook: 'open-book',
  HangupThree: 'campfire',
  HeroBreak: 'upgrade',
  Leaderboard: 'laurels-trophy',
  Mail: 'envelope',
  MapBoss: 'dragon-head',
  Maze: 'maze',
  Mine: 'gold-mine',
  Mission: 'scroll-quill',
  MysteriousShop: 'asian-lantern',
  NewMine: 'mine-wagon',
  Pass: 'scroll-unfurled',
  PassGame: 'mounted-knight',
  Play: 'treasure-map',
  PuList: 'celebration-fire',
  RankMatch: 'podium',
  SevenDayCarnival: 'party-popper',
  SevenDayCompetition: 'medal',
  Shop: 'shop',
  SpaceBattle: 'siege-tower',
  Synthesis: 'cauldron',
  Temperament: 'yin-yang',
  TrialTower: 'stone-tower',
  Union: 'vertical-banner',
  UnionJoin: 'vertical-banner',

  // Popups, and the buttons of the home screen.
  LevelGift: 'rank-3',
  MapPopup: 'treasure-map',
  MonthCard: 'tarot-18-the-moon',
  OnlineRewardsPopup: 'open-treasure-chest',
  RechargePopup: 'cut-diamond',
  RecommendNumberPopup: 'shaking-hands',
  Straight: 'firework-rocket',
  SuperFirstRechargePopup: 'crown-coin',
  TradeCardPopup: 'card-pickup',
  Transaction: 'scales',
  Turntable: 'cartwheel',
  VipGift: 'queen-crown',
  WorldFalsePopup: 'treasure-map',
  line_up: 'swordman',
  report: 'scroll-quill',
  settings: 'cog',
  stars: 'round-star',
  welfare: 'present',
  training: 'warlord-helmet',
} as const;

/** The eight main entries below the screen: only their symbols, "x_selected" for the open one. */
const main = ['Formation', 'City', 'Bag', 'Play', 'Battlefield', 'Union', 'Shop', 'Courtesy'] as const;

/**
 * The list is typed with plain strings for keys, so the caller has to state the names as `Name`.
 * Nothing compares the two: a wrong type argument would compile and promise pictures that the list
 * doesn't hold.
 */
const drawn = <Name extends string>(list: [string, Recipe][]) => Object.fromEntries(list) as Recipes<Name>;

/**
 * The callback of `flatMap` returns two pairs for each name, and flattening by one level leaves
 * the pairs whole: "Bag" gives `nav_Bag` and `nav_Bag_selected`, and eight names give sixteen
 * pictures. The type argument names only the unselected ones, so the "_selected" keys exist at run
 * time without being in the type. A name in `main` has to be a key of `entries`, or the lookup
 * fails at type checking.
 */
export default {
  home_n: entry(),
  ...drawn<keyof typeof entries>(Object.entries(entries).map(([name, symbol]) => [name, entryWith(symbol)])),
  ...drawn<`nav_${(typeof main)[number]}`>(
    main.flatMap((name) => [
      [`nav_${name}`, navigation(entries[name], false)],
      [`nav_${name}_selected`, navigation(entries[name], true)],
    ]),
  ),
};
