/*
 * Plays pages of dialogue line by line, from the story table or from the texts of a floor, as
 * `DataManager.initialDialogue` decides. `commitData` loads the page, `moreDialogueContent` draws
 * the current line by its kind, and taps or a finished battle advance through `onNext` and `#goOn`
 * to the next line, the next page or the end. Closing runs through `hide`, which resets the shared
 * flags in `DataManager` and `GlobalConst` and, after a story, passes the lesson that follows to
 * `GuidePopup.endStory`. Code that wants a floor must therefore switch `initialDialogue` off
 * before every `Show`.
 */
import { box, dialog, image } from '#engine/layout';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalConst } from '#managers/GlobalConst';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';
import { GuidePopup } from '#controls/GuidePopup';
import { brushText, ground, inkSoftText, inkText } from '#controls/kit';
import { popup } from '#controls/Popup';
import { TypedText } from '#controls/TypedText';

/**
 * Kinds of page, taken from `gtype`. Any other nonzero kind is typed as plain text without a
 * speaker.
 */
const TALK = 1;
const FIGHT = 3;
/** Below the strip in which fights are shown. */
const BELOW_FIGHTS = 360;
/** `descDialogue` before the fight for a floor. */
const BEFORE_FIGHT = 1;

/** What is shown one line after the other. */
interface Page {
  /**
   * Raw table text: `side#heroId#words` on a talking page, the key of a battle record on a
   * fighting page, otherwise the encoded words themselves.
   */
  lines: string[];
  kind: number;
  /**
   * Id of the page that follows; 0 ends the story.
   */
  next: number;
  /** The lesson that follows; -1 for none. */
  jump: number;
  /** Where "skip" leads; 0 where nothing can be skipped. */
  skip: number;
  background: string;
}

/** Heroes talk: pages of a story, which may lead to a lesson, or what is said before and after the fight for a floor. */
export class DialoguePopup extends popup(
  viewOf(
    dialog(
      'DialoguePopup',
      { width: 640, height: 1136, zOrder: 10 },
      box('Close', { left: 0, right: 0, top: 0, bottom: 0, tappable: true }),
      image('BottomBg', { left: 0, right: 0, top: 0, height: 1136 }),
      image('Bg', { left: 0, right: 0, top: 0, height: 1136 }),
      image('BattleMask', { left: 0, right: 0, top: BELOW_FIGHTS, bottom: 0, tappable: false }),
      inkText('Battling', { centerX: 0, top: 640, fontSize: 30 }),
      image('Icon1', { left: 24, bottom: 372, width: 240, height: 320 }),
      image('Icon2', { right: 24, bottom: 372, width: 240, height: 320 }),
      box(
        'DialogueFrame',
        { left: 10, right: 10, bottom: 90, height: 290, tappable: true },
        ground('plate_ink'),
        brushText('Name1', { left: 34, top: 22 }),
        brushText('Name2', { right: 34, top: 22 }),
        inkText('DialogueContent', { left: 34, right: 34, top: 76, fontSize: 28, wrap: true, leading: 10 }),
        inkSoftText('ContinueTips', { centerX: 0, bottom: 16 }),
      ),
      inkSoftText('Skip', {
        text: '跳过',
        fontSize: 24,
        underline: true,
        right: 30,
        bottom: 36,
        height: 44,
        valign: 'middle',
      }),
    ),
  ),
  { life: 'kept', opening: false, closing: false, overlay: false, isRead: true },
) {
  /** The page of a story or, with `DataManager.initialDialogue` off, a floor. It covers the contact ball, too. */
  static Show = (id: number) => DialoguePopup.open(id, LayerManager.chat);
  declare Data: number;
  /**
   * Shared by all lines, so a tap can hurry the one being typed and removal can stop it.
   */
  #text = new TypedText(this.DialogueContent);
  #page: Page | undefined;
  /**
   * Index into the lines of `#page`; set back to 0 whenever a new page is loaded.
   */
  #line = 0;
  /** The lesson that begins when it has closed. */
  #leadsTo = -1;

  override initEvent(): void {
    this.DialogueFrame.addEventListener('click', this, this.onClickDialogue);
    this.BattleMask.addEventListener('click', this, this.onNext);
    this.Skip.addEventListener('click', this, this.onClickSkip);
    // Without this the typing could run on after the popup has left the stage.
    this.addEventListener('removed', this.#text, this.#text.stop);
    this.hear(GlobalModel.instance, 'battleFinish', this.onBattleFinish);
  }

  override commitData(): void {
    const isStory = DataManager.initialDialogue;
    const page = isStory ? storyPage(this.Data) : floorPage(this.Data);
    bar()?.isGuiBoxBool(true);
    if (!page) return;
    // Records progress in the story, so this must not happen for floors, whose ids come from
    // another table.
    if (isStory) DataManager.userValue.step_point = this.Data;
    this.#page = page;
    this.#line = 0;
    this.Skip.visible = page.skip !== 0;
    const { background } = page;
    this.BottomBg.skin = background && GameConfig.getBackgroundImagePath('background', 'jpg');
    this.Bg.skin = background && GameConfig.getBackgroundImagePath(background, 'jpg');
    // The popup is reused from page to page, so an earlier fade may still be running; it is
    // stopped and full opacity restored before a new fade starts from 0.
    Tween.clear(this.Bg);
    this.Bg.alpha = 1;
    // Fades in unless the story row with the preceding id has the same background: page 12 appears
    // at once if page 11 shares its picture. Floors fade in on every load.
    if (!isStory || storyPage(this.Data - 1)?.background !== background)
      Tween.from(this.Bg, { alpha: 0 }, 350);
    this.moreDialogueContent();
  }

  protected moreDialogueContent(): void {
    const { kind, lines, background } = this.#page!;
    const line = lines[this.#line] ?? '';
    const isFight = kind === FIGHT;
    // Locked while a battle plays, so taps on the mask can't turn the page; `onBattleFinish`
    // unlocks it.
    this.BattleMask.tappable = false;
    this.BattleMask.skin = isFight ? GameConfig.getBackgroundImagePath(background, 'jpg') : '';
    this.BottomBg.top = isFight ? BELOW_FIGHTS : 0;
    this.Bg.visible = this.DialogueFrame.visible = !isFight;
    this.Battling.text = isFight ? text('common_battling') : '';
    this.ContinueTips.text = isFight ? '' : text('common_clickcontinue');
    // Both speakers are hidden first, because `#speak` shows just the one on its side and the
    // previous line may have used the other.
    for (const node of [this.Icon1, this.Name1, this.Icon2, this.Name2]) node.visible = false;
    if (isFight) this.#fight(line);
    else if (kind === TALK) this.#speak(line);
    else this.#text.type(StringHelper.unicodeDecode(line));
  }

  #speak(line: string): void {
    // `1#12#words` shows hero 12 on the left; any side other than 1 puts the hero on the right.
    // The words must not contain `#`, since what follows it would be dropped.
    const [side, id, words = ''] = line.split('#');
    const hero = DataManager.getJsonItem('JsonHero', Number(id));
    if (!hero) return;
    const [icon, name] = side === '1' ? [this.Icon1, this.Name1] : [this.Icon2, this.Name2];
    icon.visible = name.visible = true;
    icon.skin = GameConfig.getHeroBreandImagePath(hero.model_id);
    name.text = StringHelper.unicodeDecode(hero.name);
    this.#text.type(StringHelper.unicodeDecode(words));
  }

  /** A battle that was fought once is shown again. */
  #fight(key: string): void {
    // Marks a battle as part of a dialogue; cleared when the battle finishes or the popup hides.
    DataManager.dialogue = true;
    const battle = ModuleManager.getModelByName('Battle');
    if (!battle) return;
    // Set before the record is requested and put back to 0 by `hide`.
    GlobalConst.PlotBattle = 1;
    battle.doCheckBattleRecord(key);
  }

  protected onBattleFinish(): void {
    // The event is heard for battles in general, so those that end while another kind of page is
    // loaded are ignored.
    if (this.#page?.kind !== FIGHT) return;
    this.BattleMask.tappable = true;
    DataManager.dialogue = false;
    this.#goOn();
  }

  protected onClickDialogue(): void {
    // The tap is offered to the typing text first; the line turns only if `hurry` returns true.
    if (this.#text.hurry()) this.onNext();
  }

  protected onNext(): void {
    this.#line += 1;
    if (this.#page && this.#line < this.#page.lines.length) this.moreDialogueContent();
    else this.#goOn();
  }

  #goOn(): void {
    const { next, jump } = this.#page ?? { next: 0, jump: -1 };
    // Loads the next page into the open popup without hiding it, so the flags that mark a running
    // story stay as they are.
    if (next) return void DialoguePopup.Show(next);
    this.#leadsTo = jump;
    this.#end();
  }

  protected onClickSkip(): void {
    const { kind, skip } = this.#page!;
    // Floors end at once, whatever the page says. In a story, a fight is skipped in the battle
    // view, and other pages jump to the page named by `skip`.
    if (!DataManager.initialDialogue) this.#end();
    else if (kind === FIGHT) ModuleManager.getViewByName('Battle')?.skipDialogue(true);
    else if (skip) DialoguePopup.Show(skip);
  }

  /** What is said before a fight leads into it. */
  #end(): void {
    // Has to be read before `hide`, which switches `initialDialogue` back on and would make the
    // result false every time.
    const isBeforeFight = !DataManager.initialDialogue && DataManager.descDialogue === BEFORE_FIGHT;
    this.hide();
    if (isBeforeFight) ModuleManager.getViewByName('HangupThree')?.FloorBoxRew();
  }

  /** Whoever doesn't hear a story to its end goes on with what it leads to. */
  override close(): void {
    // Closing on page 10 of a chain 10, 11, 12 still yields the `jump` of page 12, so leaving
    // early doesn't lose the lesson.
    if (DataManager.initialDialogue) this.#leadsTo = lessonAfter(this.Data);
    this.#end();
  }

  override hide(): void {
    // A second call would reset the flags and end the story twice.
    if (!this.isOpen) return;
    // Both values are taken before the reset below, and `#leadsTo` is cleared because the kept
    // instance will be opened again.
    const isStory = DataManager.initialDialogue;
    const next = this.#leadsTo;
    this.#leadsTo = -1;
    super.hide();
    Object.assign(DataManager, { initialDialogue: true, dialogue: false });
    Object.assign(GlobalConst, { PlotBattle: 0, PlotId: 0 });
    bar()?.isGuiBoxBool(false);
    // Runs last, when the popup is closed and the flags are reset, so that whatever it starts
    // finds a clean state.
    if (isStory) GuidePopup.endStory(next);
  }
}

const bar = () => ModuleManager.getViewByName('HangupThree')?.userInfoView;

function storyPage(id: number): Page | undefined {
  const row = DataManager.getJsonItem('JsonGuideNewSteps', id);
  // A missing row and a row with `gtype` 0 both count as no page.
  if (!row?.gtype) return undefined;
  const { desc, gtype: kind, nextstep: next, jump_id: jump, skip, background } = row;
  return { lines: desc.split('|'), kind, next, jump, skip, background };
}

/**
 * Follows `next` to the last page and returns its `jump`, or -1 if a page is missing. The chain
 * has to end in a page whose `next` is 0, as nothing else stops the recursion.
 */
function lessonAfter(id: number): number {
  const page = storyPage(id);
  return page?.next ? lessonAfter(page.next) : (page?.jump ?? -1);
}

function floorPage(floor: number): Page | undefined {
  const row = DataManager.getJsonItem('JsonHangupDrop', floor);
  if (!row) return undefined;
  const words = DataManager.descDialogue === BEFORE_FIGHT ? row.desc_front : row.desc_after;
  // `skip: 1` just makes the button visible; it is not a page id here, since `onClickSkip` ends a
  // floor before looking at it.
  return { lines: words.split('|'), kind: TALK, next: 0, jump: -1, skip: 1, background: row.desc_background };
}
