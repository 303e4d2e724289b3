/*
 * Shows four tabs in one page: friends, players to be found, applications and the blacklist. The
 * number of the open tab decides which frames are visible, which opener fills them and which list
 * is requested. Choosing a tab draws first from what the model holds and then asks again, so older
 * data may stand there until the answer comes. The model is never written here; the view reads its
 * fields and calls its request methods.
 */
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import {
  claimButton,
  heading,
  inputField,
  mainButton,
  paperText,
  pictureButton,
  plainButton,
  softText,
  tabs,
} from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { lightTabs } from '#controls/tabs';
import { modulePage, pageLayout } from '#controls/window';
import { gifts } from '#data/friends';
import { Slot } from '#data/Slot';
import { box, caption, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { FriendAddPopup, lookUp } from './FriendAddPopup';
import { type FriendModel, inOrder } from './FriendModel';
import {
  FriendAddListItemRender,
  FriendApplyListItemRender,
  FriendBlacklistListItemRender,
  FriendListItemRender,
} from './rows';

/**
 * The numbers are positions in TabList and in the array of openers in commitData, so the order
 * must stay the same in all of these places.
 */
const Tab = { friends: 0, candidates: 1, applications: 2, blacklist: 3 } as const;

/**
 * Shared by the four lists. RecommendList overrides top with 238 to leave room for the search
 * field and the heading above it.
 */
const rows = { left: 18, right: 18, top: 140, bottom: 94, gapY: 6, repeatX: 1 } as const;
const nothing = { fontSize: 24, centerX: 0, centerY: 20 } as const;
const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;
/**
 * Three frames share this strip at the bottom, and commitData shows exactly one of them for each
 * tab.
 */
const foot = { left: 0, right: 0, bottom: 0, height: 90 } as const;

/** Friends and their gifts, players to be found, applications and the blacklist. */
export class FriendView extends modulePage(
  viewOf(
    pageLayout(
      'FriendModule',
      { title: '好友' },
      box(
        'FriendListFrame',
        whole,
        list('FriendList', { ...rows, itemRender: FriendListItemRender }),
        list('ApplyList', { ...rows, itemRender: FriendApplyListItemRender }),
        list('BlackList', { ...rows, itemRender: FriendBlacklistListItemRender }),
        softText('None', nothing),
      ),
      box(
        'MyFriendFrame',
        foot,
        paperText('FriendNumLabel', { text: caption('friend_friendnum'), fontSize: 20, left: 22, top: 14 }),
        heading('FriendNum', { fontSize: 20, left: 124, top: 14 }),
        paperText('FriendPointLabel', {
          text: caption('friend_friendpoint'),
          fontSize: 20,
          left: 22,
          top: 46,
        }),
        heading('FriendPoint', { fontSize: 20, left: 124, top: 46 }),
        claimButton('AllGet', caption('friend_allget'), { right: 196, top: 10, width: 170 }),
        mainButton('AllGive', caption('friend_allgive'), { right: 18, top: 10, width: 170 }),
      ),
      box(
        'LookupListFrame',
        whole,
        inputField('LookupInput', { left: 20, top: 142, width: 430, height: 56, prompt: '输入玩家名字' }),
        plainButton('Lookup', '查找', { right: 20, top: 141, width: 138, height: 58 }),
        softText('Recommended', { text: '推荐玩家', left: 22, top: 206 }),
        list('RecommendList', { ...rows, top: 238, itemRender: FriendAddListItemRender }),
        softText('NoneRecommand', nothing),
      ),
      box('LookupFrame', foot, plainButton('Refresh', '换一批', { centerX: 0, top: 10, width: 200 })),
      box('NumFrame', foot, paperText('Num', { centerX: 0, top: 26 })),
      tabs('TabList', ['', '', '', ''], { x: 20, top: 78, width: 138 }),
      pictureButton('Help', 'btn_help', { left: 20, top: 34 }),
    ),
  ),
) {
  declare model: FriendModel;
  /**
   * Kept by the view itself, so that askAgain and commitData agree about which list is meant.
   */
  #tab: number = Tab.friends;

  override initUI(): void {
    // One text holds all the names, separated by commas. Names beyond the tabs that exist are
    // skipped.
    for (const [index, name] of text('friend_tab').split(',').entries()) {
      const tab = this.TabList.items[index];
      if (tab) tab.label = name;
    }
    this.clear();
  }

  override initEvent(): void {
    this.TabList.selectHandler = (tab) => this.onSelectTab(tab);
    this.AllGive.addEventListener('click', this, this.giveAll);
    this.AllGet.addEventListener('click', this, this.collectAll);
    this.Lookup.addEventListener('click', this, this.search);
    // This button is seen only on the tab of candidates, so asking again means a new request for
    // recommended players.
    this.Refresh.addEventListener('click', this, this.askAgain);
    this.Help.addEventListener('click', this, () => ExplainPopup.Show(text('friend_info')));
    // Going back to the first tab on removal means that the next opening does not begin where the
    // last one ended.
    this.addEventListener('removed', this, this.clear);
    this.hear(GlobalModel.instance, 'TypeRedDisplay', this.onRedDot);
  }

  /** It always opens with the player's friends. */
  clear(): void {
    this.#tab = Tab.friends;
    this.TabList.show(Tab.friends);
  }

  /**
   * The tab is stored first because both calls below read it.
   */
  onSelectTab(tab: number): void {
    this.#tab = tab;
    this.commitData();
    this.askAgain();
  }

  /** Asks for the list of the open tab. */
  askAgain(): void {
    const { model } = this;
    // A search hides this heading, since its results are not recommendations. Asking again brings
    // it back.
    this.Recommended.visible = true;
    if (this.#tab === Tab.friends) model.doGetFriend();
    else if (this.#tab === Tab.candidates) model.doGetFriendRecommand();
    else if (this.#tab === Tab.applications) model.doGetFriendApplyInfo();
    else model.doGetFriendBlack();
  }

  /**
   * Draws the open tab from the model alone and sends no request, so it can run after each change
   * of the model.
   */
  override commitData(): void {
    const tab = this.#tab;
    const isSearch = tab === Tab.candidates;
    this.FriendListFrame.visible = !isSearch;
    // The candidates have a list frame and a foot of their own. The other three tabs share
    // FriendListFrame and differ in the list shown inside it.
    this.LookupListFrame.visible = this.LookupFrame.visible = isSearch;
    this.MyFriendFrame.visible = tab === Tab.friends;
    this.NumFrame.visible = tab === Tab.applications || tab === Tab.blacklist;
    this.FriendList.visible = tab === Tab.friends;
    this.ApplyList.visible = tab === Tab.applications;
    this.BlackList.visible = tab === Tab.blacklist;
    // One label serves three tabs, so the words of the last tab are wiped before an opener may set
    // its own.
    this.None.text = '';
    // The array follows the values of Tab: 0 picks openMyFriend and 3 picks openBlacklist. Without
    // call(this), the opener would run with the array as its this.
    [this.openMyFriend, this.openAddFriend, this.openApplicationList, this.openBlacklist][tab]?.call(this);
    this.lightApplications();
  }

  /**
   * Before the first answer friendInfo is missing: the list is emptied, but the text for having no
   * friends stays away, because nothing is known yet. With 3 friends and a numMax of 50, the count
   * reads "3/50".
   */
  protected openMyFriend(): void {
    const { friendInfo } = this.model;
    // Sorted for display by inOrder. The other lists are shown in the order in which the model
    // holds them.
    this.FriendList.array = inOrder(friendInfo?.values ?? []);
    if (!friendInfo) return;
    const { values, numMax, point } = friendInfo;
    this.FriendNum.text = `${values.length}/${numMax}`;
    this.FriendPoint.text = String(point);
    if (!values.length) this.None.text = text('friend_nonefriend');
  }

  protected openAddFriend(): void {
    const { candidates } = this.model;
    this.RecommendList.array = candidates ?? [];
    // Only an empty array brings the text for nobody found. While candidates is missing, the
    // length is undefined and the label stays blank.
    this.NoneRecommand.text = candidates?.length === 0 ? text('friend_nonerecommand') : '';
  }

  /**
   * The same pattern as the friends: an empty list without words before the answer, and the count
   * with a possible "none" text after it.
   */
  protected openApplicationList(): void {
    const { friendApplyInfo } = this.model;
    this.ApplyList.array = friendApplyInfo?.values ?? [];
    // Num is shared with the blacklist, so the count of the other tab must go before the early
    // return.
    this.Num.text = '';
    if (!friendApplyInfo) return;
    const { values, numMax } = friendApplyInfo;
    this.Num.text = `${text('friend_applynum')}${values.length}/${numMax}`;
    if (!values.length) this.None.text = text('friend_noneapply');
  }

  /**
   * Works like openApplicationList, with the blacklist's own data and texts, and writes to the
   * same Num label.
   */
  protected openBlacklist(): void {
    const { friendBlackInfo } = this.model;
    this.BlackList.array = friendBlackInfo?.values ?? [];
    this.Num.text = '';
    if (!friendBlackInfo) return;
    const { values, numMax } = friendBlackInfo;
    this.Num.text = `${text('friend_blacklistnum')}${values.length}/${numMax}`;
    if (!values.length) this.None.text = text('friend_noneblack');
  }

  /**
   * Reads the flag from the player's own data, not from the list of applications, so the dot can
   * be lit before that list was ever loaded.
   */
  protected lightApplications(): void {
    const isWaiting = DataManager.userValue.ext_icon[Slot.friendApplications] === 1;
    lightTabs(this.TabList, { [Tab.applications]: isWaiting });
  }

  /** Somebody has applied, perhaps while the player looks at the list. */
  protected onRedDot(slot: number): void {
    // The event reports changes for other slots too, and those do not concern this page.
    if (slot !== Slot.friendApplications) return;
    this.lightApplications();
    // On other tabs the dot is enough, because choosing the applications asks for them anyway.
    if (this.#tab === Tab.applications) this.model.doGetFriendApplyInfo();
  }

  /**
   * Checks in turn whether the limit is reached, whether a friend is still without a gift, and
   * otherwise says that nobody is left. Nothing happens until the friends have been loaded.
   */
  protected giveAll(): void {
    const { friendInfo } = this.model;
    if (!friendInfo) return;
    const { values, actionResult } = friendInfo;
    // A missing actionResult counts as 0 orders. With an empty list the limit is not mentioned,
    // and the last branch answers instead.
    if (values.length && (actionResult?.orders ?? 0) >= gifts.most) LabelAlert.Show(text('friend_fulltimes'));
    else if (values.some(({ isGift }) => isGift === 0)) this.model.doGetFriendOneGift();
    else LabelAlert.Show(text('friend_nonefriendgive'));
    // Another day may have begun meanwhile.
    this.askAgain();
  }

  /** The server knows best: a friend may have given something since the list was shown. */
  protected collectAll(): void {
    this.model.doGetFriendOneGetGift();
  }

  protected search(): void {
    // The heading goes only if lookUp reports success. Otherwise the recommended players are still
    // on show and keep it.
    if (lookUp(this.LookupInput, this.model)) this.Recommended.visible = false;
  }

  /** The search for new friends by itself. */
  openFriendAddPopup(): void {
    FriendAddPopup.Show();
  }
}
