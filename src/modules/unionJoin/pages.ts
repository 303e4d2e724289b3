import type { TextKey } from '#data/content';
import { Slot } from '#data/Slot';
import type { View, ViewClass } from '#engine/View';
import { GameConfig } from '#managers/GameConfig';

/** Above the members and in the hall stand the guild's name and experience, so high. */
export const HEAD = 66;

/** A page asks anew when another member has changed something. */
export type GuildPage = View & { ask?(): void };

export interface PageEntry {
  /** What the feature is called in `openFeatures`. */
  index: number;
  /** The page's class and file. */
  popup: string;
  label: TextKey;
  /** Its red dot, on the tab and in the hall. */
  slot?: number;
  /** Its button in the hall. */
  button?: 'BtnManagement' | 'BtnRanking' | 'BtnLog' | 'BtnDonate' | 'BtnEnvelope' | 'BtnCopy';
  hasTab?: boolean;
  isPaid?: boolean;
}

const page = (index: number, popup: string, label: TextKey, more: Partial<PageEntry> = {}): PageEntry => ({
  index,
  popup,
  label,
  hasTab: true,
  ...more,
});

/** All pages, in the order of their tabs. */
const all: readonly PageEntry[] = [
  page(0, 'UnionManPopup', 'union_main5', { slot: Slot.guildApplications, button: 'BtnManagement' }),
  page(3, 'UnionContributionPopup', 'union_jtgx', { slot: Slot.guildDonation, button: 'BtnDonate' }),
  page(6, 'UnionTechPopup', 'union_jtkj'),
  page(7, 'UnionInvadePopup', 'union_jtrq'),
  page(8, 'UnionShopPopup', 'union_jtsd'),
  page(4, 'UnionEnvelopePopup', 'union_main3', {
    slot: Slot.guildEnvelopes,
    button: 'BtnEnvelope',
    isPaid: true,
  }),
  page(2, 'UnionRankingPopup', 'union_scrghpm', { button: 'BtnRanking' }),
  page(1, 'UnionRecordingPopup', 'union_main6', { button: 'BtnLog' }),
  page(5, 'UnionCopyPopup', 'union_main2', { slot: Slot.guildDungeon, button: 'BtnCopy', hasTab: false }),
  page(9, 'UnionBattlePopup', 'union_jtz', { hasTab: false }),
];

const files = import.meta.glob<{ default: ViewClass<GuildPage> }>('./pages/*/*Popup.ts');
const loaders = new Map(Object.entries(files).map(([file, load]) => [/(\w+)\.ts$/.exec(file)![1], load]));

export const loaderOf = ({ popup }: PageEntry) => loaders.get(popup)!;

/** Those that can be opened now: a page is there as soon as its file is, and one that sells something while that is allowed. */
export const openPages = (): PageEntry[] =>
  all.filter(({ popup, isPaid }) => loaders.has(popup) && (GameConfig.isPay || !isPaid));
