/*
 * Offers ready calls that open the dialogs with sample data, keyed by the dialog's name and, after
 * a comma, a variant such as an empty or a long list. Importing it opens nothing: each entry is a
 * function that the caller runs. The helpers above the table build the rows and records that the
 * entries share.
 */
import { FormationPropertyData } from '#data/popupRecords';
import { DataManager } from '#managers/DataManager';
import { LayerManager } from '#managers/LayerManager';
import { CheckBattleView } from './CheckBattleView';
import { DebugPopup } from './DebugPopup';
import { EditTextPopup } from './EditTextPopup';
import { ExplainPopup } from './ExplainPopup';
import { type FightRecord, FightRecordsPopup } from './FightRecordsPopup';
import { FormationPropertyPopup } from './FormationPropertyPopup';
import { LoadBar1 } from './LoadBar1';
import { MarqueePopup } from './MarqueePopup';
import { MonsterPopup } from './MonsterPopup';
import { UseTipsPopup } from './UseTipsPopup';

/**
 * The first rule writes its colour with "￥", so it also shows the replacement that ExplainPopup
 * makes.
 */
const rules = [
  '每日可免费挑战<font color="￥a8321f">5</font>次，次数于每日零点重置。',
  '胜利后与对手交换名次，名次越高，每日结算的声望越多。',
  '战斗超过三十回合仍未分出胜负，判守方获胜。',
];
/**
 * The first line names level 10 with +1200 and +80, the fifth level 50 with +6000 and +400. The
 * first two lines get state 1, the others 0.
 */
const attributes = (count: number) =>
  Array.from({ length: count }, (_, index) =>
    Object.assign(new FormationPropertyData(), {
      desc: `全体强化达到${(index + 1) * 10}级：生命+${(index + 1) * 1200}，攻击+${(index + 1) * 80}`,
      state: Number(index < 2),
    }),
  );

const fought = (isGood: boolean, name: string, from?: string): FightRecord => ({
  name,
  from,
  time: '2024-03-05 07:09',
  battleKey: '8_1_1',
  result: { text: isGood ? '挑战成功' : '防守失败', isGood },
  score: isGood ? '积分+12' : '积分-8',
});
/**
 * Returns a function, so the popup opens when the entry is run and not while the table is built.
 */
const showFights = (records: FightRecord[]) => (): void =>
  void FightRecordsPopup.Show({ title: '战斗记录', none: '暂无战斗记录', records });

export default {
  // The text is looked up when the entry runs, so the language table needn't be there at import.
  UseTipsPopup: () => void UseTipsPopup.Show(DataManager.GetLanguage('city_usesuccessblacksmith')),
  ExplainPopup: () =>
    void ExplainPopup.Show(
      Array.from({ length: 6 }, () => rules)
        .flat()
        .map((rule, index) => `${index + 1}. ${rule}`)
        .join('<br/>'),
    ),
  EditTextPopup: () => EditTextPopup.Show({ title: '修改宣言', label: '军团宣言：', done: () => {} }),
  MarqueePopup: () =>
    void MarqueePopup.Show(
      '恭喜<font color="#ffd979">江东小霸王</font>在招募中获得神话武将<font color="#ff7d6e">诸葛亮</font>，天下震动！',
    ),
  FightRecordsPopup: showFights([fought(true, '踏雪'), fought(false, '常胜将军赵子龙', 'S12-江东猛虎')]),
  'FightRecordsPopup, none': showFights([]),
  LoadBar1: () => LoadBar1.Show(),
  CheckBattleView: () => void CheckBattleView.Show(),
  // The popup must be shown first, or current() would have nothing to write to. The repeated text
  // makes 60 lines.
  DebugPopup() {
    DebugPopup.Show();
    DebugPopup.current()!.addLog('模块-->Login已注册.\n模块-->Battle已注册.\n'.repeat(30));
  },
  FormationPropertyPopup: () =>
    void FormationPropertyPopup.Show('强化大师', '再强化3件装备到30级可激活下一条', attributes(5)),
  'FormationPropertyPopup, many': () => void FormationPropertyPopup.Show('强化大师', '', attributes(20)),
  // Goes past Show and its questions about fight and floor, so it needs neither; the 'JsonHero'
  // table must have this id.
  MonsterPopup: () => void MonsterPopup.open(10247, LayerManager.root),
};
