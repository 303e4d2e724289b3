/*
 * Lists the tutorial lessons with their rewards and lets the player start one or claim what it
 * gives. The popup filters and sorts the lesson table, and the rows draw themselves from it
 * together with the claim states in `DataManager.guide`. Claims go to `GlobalModel`, whose events
 * make the popup rebuild the whole list, so that order, buttons and locks follow the new states.
 * Starting a lesson closes the list and hands its id to `GuidePopup`.
 */
import { ClaimState } from '#data/ClaimState';
import type { TableRow } from '#data/content';
import { box, dialog, image, label, list, panel, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { GameConfig } from '#managers/GameConfig';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { showClaimButton } from '#controls/claims';
import { goTo } from '#controls/goTo';
import { GuidePopup } from '#controls/GuidePopup';
import { fit } from '#controls/items/itemCell';
import { HItemListRender4 } from '#controls/items/strips';
import { claimButton, dialogPaper, ground, heading, kit, mainButton, softText } from '#controls/kit';
import { popup } from '#controls/Popup';

type Lesson = TableRow<'JsonGuideNews'>;

/** Says that a step has nothing to say. */
const NOTHING = '无';

/**
 * A lesson without an entry, or with no guide data loaded yet, counts as open, not as claimed.
 */
const stateOf = ({ id }: Lesson): number =>
  DataManager.guide?.values.find((value) => value.id === id)?.state ?? ClaimState.open;
const isInReach = ({ oepn_level }: Lesson): boolean => DataManager.userValue.level >= oepn_level;

/** A lesson: what it teaches, its reward, and the way to begin it. */
class GuideListRander extends viewOf(
  dialog(
    'GuideListRander',
    { width: 540, height: 184 },
    ground('row'),
    box(
      'BtnGui',
      { left: 12, top: 18, width: 92, height: 148, tappable: true },
      image('Icon', { width: 72, height: 72, centerX: 0, top: 14 }),
      softText('Name', { centerX: 0, top: 94 }),
    ),
    heading('GuideTitle', { left: 116, top: 12 }),
    panel(
      'GuiRd',
      { left: 116, top: 46, width: 290, height: 50 },
      softText('Description', { width: 290, wrap: true }),
    ),
    view('Reward', HItemListRender4, { left: 116, top: 126 }),
    mainButton('Guidelines', '指引', { right: 14, top: 26, width: 112, height: 56 }),
    claimButton('Receive', '', { right: 14, top: 104, width: 112, height: 56 }),
    box(
      'Suo',
      { left: 0, right: 0, top: 0, bottom: 0, tappable: true },
      ground('plate_ink', { alpha: 0.9 }),
      image('', { skin: kit('lock'), centerX: 0, centerY: -14 }),
      label('Opens', { fontSize: 20, color: '#f7e9c8', centerX: 0, centerY: 26 }),
    ),
  ),
) {
  declare Data: Lesson;

  override initEvent(): void {
    // The lock covers the whole row and takes its taps, so it is wired to `start` too, which then
    // explains the level needed.
    for (const node of [this.BtnGui, this.Guidelines, this.Suo])
      node.addEventListener('click', this, this.start);
    this.Receive.addEventListener('click', this, () => GlobalModel.instance.doGuideReward(this.Data.id));
  }

  override commitData(): void {
    const { mission_desc, modules_name, modules_icon, plot_reward, oepn_level } = this.Data;
    const state = stateOf(this.Data);
    this.GuideTitle.text = StringHelper.unicodeDecode(mission_desc);
    this.Name.text = StringHelper.unicodeDecode(modules_name);
    fit(this.Name, 92, [20, 16]);
    this.Icon.skin = modules_icon && GameConfig.getImagePath('City', modules_icon);
    // The id of a lesson is also the id of its first step; `start` relies on the same.
    this.Description.text = tipsOf(this.Data.id);
    // The text inside the panel has just changed, and with it possibly the height to scroll.
    this.GuiRd.refresh();
    this.Reward.setData(undefined, plot_reward, 290, 40);
    showClaimButton(this.Receive, {
      state,
      captions: [text('guides_lq'), text('guides_lq'), text('guides_ylq')],
    });
    // A claimable reward keeps the row unlocked even below the level, because the lock would cover
    // the claim button. At level 8, a lesson for level 10 is locked while open or claimed, but not
    // while claimable.
    this.Suo.visible = !isInReach(this.Data) && state !== ClaimState.claimable;
    this.Opens.text = text('limitLevel_djbzt', oepn_level);
  }

  /** Not every lesson has steps; the others open the place that they are about. */
  protected start(): void {
    if (!isInReach(this.Data)) return speaker.toast(text('guides_djbz', this.Data.oepn_level));
    GuideListPopup.Hide();
    // Ends a guide that is still showing. Otherwise the check of `isShow` below could be true
    // because of the old lesson, and the place would not be opened.
    GuidePopup.Hide();
    GuidePopup.Show(this.Data.id);
    // Still hidden right after `Show` means that the lesson had no step to begin with.
    if (!GuidePopup.instance.isShow) goTo(this.Data.place);
  }
}

/** The lessons of the game: those with a reward to claim first, then by level. */
export class GuideListPopup extends popup(
  viewOf(
    dialog(
      'GuideListPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '功能指引', width: 600, height: 860 },
        box(
          '',
          { left: 18, right: 18, top: 88, bottom: 26 },
          ground('hollow'),
          list('GuiList', {
            itemRender: GuideListRander,
            repeatX: 1,
            gapY: 10,
            left: 12,
            right: 12,
            top: 12,
            bottom: 12,
          }),
        ),
      ),
    ),
  ),
  { life: 'kept', closing: false },
) {
  static Show = () => GuideListPopup.open();

  override initEvent(): void {
    // Both events rebuild the list, as a claimed lesson moves to another group.
    this.hear(GlobalModel.instance, 'GetGuideRewardSuccess', this.commitData);
    this.hear(GlobalModel.instance, 'GetGuideInfoTuisong', this.commitData);
  }

  override commitData(): void {
    this.GuiList.array = sorted(Object.values(DataManager.getJson('JsonGuideNews')).filter(isListed));
  }
}

/**
 * Lessons with `plot` 1 are left out even if `isShow` is 1.
 */
const isListed = ({ plot, isShow }: Lesson): boolean => plot !== 1 && isShow === 1;

/** Claimed ones come last, the latest first. */
function sorted(lessons: readonly Lesson[]): Lesson[] {
  // `toSorted` returns a copy, so the array passed in keeps its order; lessons of equal level keep
  // theirs among each other.
  const rising = lessons.toSorted((one, other) => one.oepn_level - other.oepn_level);
  const ofState = (state: number): Lesson[] => rising.filter((lesson) => stateOf(lesson) === state);
  // Levels 5 and 10 claimed, 3 open and 8 claimable come out as 8, 3, 10, 5. A lesson whose state
  // is none of these three is not listed.
  return [
    ...ofState(ClaimState.claimable),
    ...ofState(ClaimState.open),
    ...ofState(ClaimState.claimed).toReversed(),
  ];
}

/** What the steps of a lesson say. */
function tipsOf(first: number): string {
  const tips: string[] = [];
  const seen = new Set<number>();
  // Walks from step to step along `nextstep` until an id of 0 or less, a missing row or a step
  // already visited, so a chain that loops back still ends.
  for (let id = first; id > 0 && !seen.has(id);) {
    seen.add(id);
    const row = DataManager.getJsonItem('JsonGuideNewSteps', id);
    if (!row) break;
    const words = row.tips && StringHelper.unicodeDecode(row.tips);
    // Silent steps add no blank line, but the walk goes on behind them: steps saying A, nothing
    // and B give A and B on two lines.
    if (words && words !== NOTHING) tips.push(words);
    id = row.nextstep;
  }
  return tips.join('\n');
}
