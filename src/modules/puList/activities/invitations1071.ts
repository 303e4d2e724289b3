/*
 * Shows the player's recommendation code with buttons to copy and share it, and two tabs: rewards
 * for recommending, and the friends who joined. commitData fills both lists at once, and select
 * only switches which of them is visible, so changing tabs needs no request. The chosen tab is
 * kept in #tab and applied again after each commit. Claims carry the id of a reward, while copying
 * and sharing go through PlatformManager.
 */
import { claimCell } from '#controls/claimCell';
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { fit } from '#controls/items/itemCell';
import {
  chips,
  colors,
  ground,
  heading,
  mainButton,
  numberText,
  paperText,
  pictureButton,
  plainButton,
  softText,
} from '#controls/kit';
import { hearCells, showRows } from '#controls/lists';
import { puList } from '#data/addresses/puList';
import { ClaimState } from '#data/ClaimState';
import type { RoleValue } from '#data/messages/common';
import type { AccRecommandValue } from '#data/messages/modules/puList';
import { box, caption, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { falling } from '#helpers/order';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { vipBadge } from '#helpers/vip';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { PlatformManager } from '#platform/PlatformManager';
import { activityLayout, activityPage } from '../activityPage';

/**
 * Turns a reward into a row with a progress pair of hasNum and getMax. Any state but claimable is
 * passed on as open, so the claimed state never reaches the cell and its third caption can stay
 * empty.
 */
const RecommendNumberRender = claimCell(
  'RecommendNumberRender',
  { title: 'Text', progress: 'Nums', rewards: 'RewardList', claim: 'Receive' },
  ({ needNum, state, rewards = '', hasNum, getMax }: AccRecommandValue) => ({
    title: text('recommendnumber_achieve', needNum),
    progress: [hasNum, getMax],
    rewards,
    // Who has claimed for all friends so far can do so again for the next one.
    state: state === ClaimState.claimable ? state : ClaimState.open,
    captions: [text('recommendnumber_notreceive'), text('recommendnumber_receive'), ''],
  }),
);

/** A friend who has named the player. */
class RecommendInvitationRender extends viewOf(
  box(
    'RecommendInvitationRender',
    { width: 584, height: 64 },
    ground('row'),
    heading('Name', { left: 18, centerY: 0 }),
    numberText('VIP', { left: 240, centerY: 0, fontSize: 20 }),
    paperText('BattleNumber', { right: 18, centerY: 0 }),
  ),
) {
  declare Data: RoleValue;

  override commitData(): void {
    const { nickname = '', vip, battleNum } = this.Data;
    this.Name.text = nickname;
    // The name starts at 18, so a width of 210 ends at 228, just short of the VIP badge at 240.
    // Changing one of these numbers means checking the others. The text has to be set before it is
    // fitted.
    fit(this.Name, 210, [24, 18]);
    this.VIP.text = vipBadge(vip);
    // A missing battleNum counts as 0, so the line still ends in a number.
    this.BattleNumber.text = text('friend_battlenum') + StringHelper.formatNumber(battleNum ?? 0);
  }
}

const REWARDS = 0;
/**
 * Both lists share this frame, because they lie on top of each other and select shows one at a
 * time.
 */
const rows = { left: 2, right: 2, top: 124, bottom: 0, repeatX: 1, gapY: 8 } as const;
/** Where the host can pass a message on to friends. */
const canShare = (): boolean => ['wx', 'qq'].includes(GameConfig.os);
const sharing: readonly string[] = ['miravo_qq', 'miravo_wx'];

/** The player's number, which friends name when they begin, and what their progress brings. */
export default class RecommendNumberView extends activityPage(
  puList.accRecommendNumber,
  viewOf(
    activityLayout(
      'RecommendNumberView',
      ground('row', { bottom: undefined, left: 2, right: 2, height: 62 }),
      softText('RecommendNumberText', {
        text: caption('recommendnumber_myrecommendnumber'),
        left: 18,
        top: 20,
      }),
      heading('RecommendNumber', { left: 150, top: 13, fontSize: 30, color: colors.paper.number }),
      mainButton('Copy', caption('recommendnumber_copy'), { right: 70, top: 6, width: 110, height: 50 }),
      plainButton('Share', caption('recommendnumber_share'), { right: 190, top: 6, width: 110, height: 50 }),
      pictureButton('Help', 'btn_help', { right: 16, top: 11 }),
      chips(
        'TabBar',
        [caption('recommendnumber_myrecommendreward'), caption('recommendnumber_alreadyinvitationnum')],
        { left: 2, top: 70, width: 130 },
      ),
      paperText('InvitationNum', { right: 10, top: 82 }),
      list('TaskList', { ...rows, itemRender: RecommendNumberRender }),
      list('FriendList', { ...rows, itemRender: RecommendInvitationRender }),
      softText('None', { text: '暂无已推荐好友', centerX: 0, top: 270, fontSize: 22 }),
    ),
  ),
) {
  #tab = REWARDS;

  /**
   * Selecting the first tab here gives the page a defined look before any data has come. That
   * works because select reads the friend list's length only on the other tab.
   */
  override initEvent(): void {
    this.TabBar.selectHandler = (tab) => this.select(tab);
    this.Help.addEventListener('click', this, () => ExplainPopup.Show(text('recommendnumber_info')));
    this.Copy.addEventListener('click', this, this.copy);
    this.Share.addEventListener('click', this, this.share);
    hearCells(this.TaskList, 'claim', this, this.receive);
    this.Share.visible = canShare();
    this.select(REWARDS);
  }

  override commitData(): void {
    const { reCode, reNum, values, roles } = this.Data;
    this.RecommendNumber.text = String(reCode);
    this.InvitationNum.text = text('recommendnumber_alreadyinvitationnumber') + String(reNum);
    // Sorts by state from high to low, and the negated id puts equal states in rising order of id.
    // Ids 3, 1 and 2 with states 1, 1 and 2 come out as 2, 1, 3. toSorted returns a new array, so
    // the values in Data keep their order.
    const known = values.toSorted(
      falling(
        ({ state }) => state,
        ({ id }) => -id,
      ),
    );
    showRows(this.TaskList, known);
    // Roles whose fashionId is 0 are left out of the list. The count in InvitationNum comes from
    // reNum instead, so the two numbers need not agree.
    this.FriendList.array = roles.filter(({ fashionId }) => fashionId !== 0);
    // Has to come after FriendList.array is set, because select decides from its length whether
    // the empty notice shows. It also keeps the player on the tab they had open.
    this.select(this.#tab);
  }

  /**
   * The single place that changes tabs. The empty notice needs both the friends tab and an empty
   * list.
   */
  protected select(tab: number): void {
    this.#tab = tab;
    this.TabBar.show(tab);
    this.TaskList.visible = tab === REWARDS;
    this.FriendList.visible = tab !== REWARDS;
    this.None.visible = tab !== REWARDS && this.FriendList.array.length === 0;
  }

  /**
   * Passes no change callback, unlike a page that marks its rows itself, so nothing here alters
   * the reward's state.
   */
  protected receive(reward: AccRecommandValue): void {
    this.claim(puList.accRecommendNumberReward, { id: reward.id }, { title: 'puList_hqjl' });
  }

  /**
   * Copies the code, set into the message from DataManager if there is one, or on its own
   * otherwise. Before data has arrived it does nothing.
   */
  protected async copy(): Promise<void> {
    if (!this.Data) return;
    const { Cpcode: message } = DataManager;
    const code = String(this.Data.reCode);
    const isCopied = await PlatformManager.instance.Copy(
      message ? StringHelper.stringFormat(message, [code]) : code,
    );
    // Three outcomes are told apart: a truthy result gives the success toast, exactly false gives
    // the failure toast, and anything else, such as undefined, stays silent.
    if (isCopied) speaker.toast(text('recommendnumber_copysuccessenjoy'));
    else if (isCopied === false) speaker.toast(text('recommendnumber_copyfailed'));
  }

  /**
   * Visibility of the button depends on GameConfig.os, but sending depends on the login platform
   * being listed in sharing. Support for a new platform therefore touches both checks.
   */
  protected share(): void {
    if (!this.Data || !sharing.includes(GameConfig.LOGIN_PLATFORM)) return;
    PlatformManager.instance.Share(text('recommendnumber_sharetext', this.Data.reCode));
  }
}
