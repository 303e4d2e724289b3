import { GuidePopup } from '#controls/GuidePopup';
import { qualityColor } from '#controls/kit';
import { whenUncovered } from '#controls/Popup';
import { showPopup } from '#controls/popups';
import { FLOOR_BASE } from '#data/floors';
import type { HangupFloorFightRequest } from '#data/messages/modules/battle';
import { Slot } from '#data/Slot';
import { sceneView } from '#engine/View';
import { ItemNameHelper } from '#helpers/ItemNameHelper';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { LoadServiceBar } from '#network/LoadServiceBar';
import { BattleConst } from '../BattleConst';
import { fightOn } from './fightOn';
import { rewardScreen } from './RewardScreen';
import { ways } from './ways';

/** Every so many floors there is a gift. */
const GIFTS_APART = 5;

const GAIN_ACTIVITY = 1063;

/** Steps of the tutorial that wait for the end of this screen. */
const steps = { closed: [10002, 10402], later: 10851 };

/** Ends the fight for an idle floor, and leads on to the next one. */
export class BattleFloorFinishView extends rewardScreen(
  sceneView<typeof import('../ui/BattleFloorFinishView.scene').default>(
    'modules/battle/ui/BattleFloorFinishView',
  ),
  ways.floor,
) {
  /** What is told after the fight. */
  #story: Promise<void> | undefined;

  override draw(): void {
    super.draw();
    this.NextFloor.label = this.isWon ? '下一关' : '再战';
    this.NextFloor.visible = isFloor(this.#next) || this.#isResumed;
  }

  override drawVictory(): void {
    super.drawVictory();
    const { floor, difficulty } = this.#fought;
    const hasNext = isFloor(this.#next);
    if (this.model.battleType === BattleConst.BATTLE_TYPE_HANGUP) addGain();
    this.StarBox.visible = hasNext;
    if (!isFloor(floor)) return;
    this.#drawNextReward(floor - FLOOR_BASE);
    const floors = GlobalModel.instance.isZuqThreeModel();
    // Meanwhile the player reads the result.
    if (hasNext) LoadServiceBar.instance.quietly(() => floors?.doGetHangupFloorInfo(this.#next, difficulty));
  }

  override onClickConfirm(): void {
    const { isWon } = this;
    const { instance } = GlobalModel;
    const { floor } = this.#fought;
    if (instance.isGuideBool10706) {
      instance.isGuideBool10706 = false;
      GuidePopup.Show(steps.later);
    }
    super.onClickConfirm();
    const { step_point: step } = DataManager.userValue;
    this.#story = isWon && step === 0 ? tellStory(floor) : undefined;
    if (steps.closed.includes(step)) GuidePopup.instance.onDelayGuide();
  }

  /** Goes on at once, or when the player has read the story in between. */
  override onClickNextFloor(): void {
    const next = this.#next;
    const isResumed = this.#isResumed;
    this.onClickConfirm();
    const goOn = isResumed ? challenge : () => fightOn(next);
    if (this.#story) void this.#story.then(() => whenUncovered(goOn));
    else goOn();
  }

  /** The game has started anew since the fight was asked for: the home screen knows where the player stands. */
  get #isResumed(): boolean {
    return this.model.battleType === BattleConst.BATTLE_TYPE_HANGUP && this.model.parameter === undefined;
  }
  /** The request that started the fight. */
  get #fought(): Pick<HangupFloorFightRequest, 'floor' | 'difficulty'> {
    return (this.model.parameter as HangupFloorFightRequest | undefined) ?? { floor: 0, difficulty: 1 };
  }
  get #next(): number {
    return this.#fought.floor + Number(this.isWon);
  }

  /** How far it is to the next gift for passed floors, and what it is. */
  #drawNextReward(floor: number): void {
    const left = GIFTS_APART - (floor % GIFTS_APART);
    this.FlootNum.text = text('battle_djg', left);
    const gifts = DataManager.getJson('JsonHangupGift');
    const reward = ResourceHelper.itemStrToValueAtOnce(gifts[floor + left]?.gift.split(/[#|]/)[0]);
    const [name, , quality] = ItemNameHelper.GetNameColor(reward, true);
    this.RewStr.text = name ?? DataManager.GetLanguage('battle_tgjl');
    this.RewStr.color = qualityColor(quality ?? 5, 'paper');
    if (gifts[floor]) DataManager.userValue.ext_icon[Slot.passedFloors] = 1;
  }
}

const isFloor = (floor: number): boolean => DataManager.getJsonItem('JsonHangup', floor) !== undefined;

/** A won floor adds to the gold of the gain activity, and may light its red dot. */
function addGain(): void {
  const hub = ModuleManager.getModelByName('PuList');
  // Before the player has seen the activity nobody knows how much a floor adds; the hub asks when it opens.
  if (!hub?.goldMax) return;
  hub.gold = Math.min(hub.goldMax, hub.gold + hub.addNum);
  const isOpen = DataManager.userValue.vip >= hub.vip;
  hub.deleteHangUpViewData([], 'state', Number(isOpen), GAIN_ACTIVITY);
}

const challenge = (): void => GlobalModel.instance.isZuqThreeView()?.onClickBtnNewEvent();

/** What happens after the fight for some floors. */
function tellStory(floor: number): Promise<void> | undefined {
  if (!DataManager.getJsonItem('JsonHangupDrop', floor)?.desc_after) return undefined;
  DataManager.initialDialogue = false;
  DataManager.descDialogue = 2;
  return showPopup('DialoguePopup', floor);
}
