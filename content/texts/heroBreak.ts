/** Raising golden heroes to red, changing them into others, and exchanging what is left over. */
export default {
  formation_newtpzh: '置换',
  formation_newtpdh: '兑换',
  formation_newtpcz: '重置',
  formation_newtptj: '提交',
  formation_newtpywc: '已提交',
  formation_newtpcksm: '查看说明',
  formation_newtptpxq: '突破详情',
  formation_newtoxxxx: '突破材料',
  formation_newtpwcsytp: '全部提交后即可突破',
  formation_newtpxzwj: '选择武将',
  formation_newwjxz: '选择金色武将',
  formation_newtpxzwjtp: '选择一名未培养的金色武将，突破为红色武将',
  formation_newtpzwwwc: '还有材料没有提交',
  formation_newtpczrs: '重置后武将恢复空闲，已提交的材料全部返还。确定重置吗？',
  herobreak_copies: '将提交{0}名{1}作为材料。突破成功后他们将永远离开，确定提交吗？',
  herobreak_done: '突破成功',

  formation_newtpzhsm: '置换说明',
  formation_newtpglgs: '概率公示',
  formation_newtpxzwjzh: '选择一名未培养的金色武将，置换为同阵营的其他金色武将',
  formation_newtpwxzwj: '请先选择武将',
  formation_newtpzhz: '置换中，取消可取回武将和材料',
  formation_newtpzhwc: '置换完成',
  formation_newtplq: '领取',

  formation_newtpdjgh: '点击选择',
  formation_newtphswj: '金色武将',
  formation_newtpwjbz: '请先选择要兑换的武将',
  herobreak_exchange: '用{0}兑换{1}后，{0}将永远离开。确定兑换吗？',

  formation_newtpjxxq: '突破详情',
  formation_newtpxxxx: '技能',
  formation_newtpmz: '命中{0}',
  formation_newtpbj: '暴击{0}',
  formation_newtpsb: '闪避{0}',
  formation_newtpkb: '抗暴{0}',

  置换: '置换',
  兑换: '兑换',
  获得以下物品: '获得以下物品',

  herobreach_info:
    '【突破】未培养、未上阵的金色武将可以突破为红色武将，基础属性大幅提升。<br/>【材料】六项材料可以按任意顺序分次提交，其中一项是同名武将。<br/>【永久】突破后始终为红色，重塑也不会还原；进化所得的红色重塑后会变回金色。<br/>【重置】突破之前随时可以重置，武将恢复空闲，已提交的材料全部返还。',
  announcement_info:
    '【突破条件】武将须为金色品质，未升级、未升星、未转生、未提升好感，且没有上阵。<br/>【突破过程】选定武将后提交六项材料，全部提交后即可突破。<br/>【随时反悔】突破之前可以重置，已提交的材料全部返还。',
  exchange_info:
    '【置换】未培养的金色武将可以置换为同阵营的另一名金色武将，消耗破境丹。<br/>【时间】置换需要十分钟，离开界面或下线时照常进行。<br/>【取消】置换完成之前可以取消，取回武将和材料。',
  change_info:
    '置换后必定得到同阵营的另一名金色武将，不会得到原来的武将。<br/><br/>每名武将出现的概率相等：<br/>蜀：5名，各20%<br/>魏：4名，各25%<br/>吴：3名，各33.3%<br/>群、枭：1名，100%',
} as const;
