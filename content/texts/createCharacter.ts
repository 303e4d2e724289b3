/** A new player's story, name and identity. */
export default {
  create_selectgender: '选择性别',
  create_selectidentity: '选择身份',
  create_recommend: '推荐人编号（选填）',
  create_recommend_gift: '填写可得{0}',
  create_inputnamelabel: '请输入名字',
  create_random: '随机',
  create_createrolelabel: '踏入乱世',
  create_race1: '豪侠',
  create_race2: '谋士',
  create_race3: '武将',
  create_race4: '医者',
  create_namenotnull: '名字不能为空',
  create_namesuccesslabel: '改名成功',
  create_namesuccesslabel2: '取名成功',
  create_headsuccesslabel: '头像更换成功',
  create_tips1:
    '东汉末年，黄巾四起，洛阳城头狼烟不绝。你在一阵奇异的光芒中醒来，身边只有半卷残破的兵书，和远处渐近的马蹄声。',
  create_tips2:
    '“好名字！”来人翻身下马，抱拳一笑，“如今群雄并起，正是用人之时。不知阁下，愿以何种身份与我共谋天下？”',
  create_tips3: '壮士留步！乱世相逢便是缘分，还未请教尊姓大名？',
  common_boy: '男',
  common_girl: '女',
  common_punctuation: '名字不能包含空格和标点符号',
  recommendnumber_nothingness: '推荐人编号不存在',
  recommendnumber_copysuccessenjoy: '复制成功，快去分享给好友吧',
  target_recommend: '推荐人绑定成功，开局礼包已到账',
  commom_open:
    '汉室倾颓，奸臣当道，\n天下百姓流离失所。|十八路诸侯会盟讨董，\n却各怀心思，\n烽烟从此再未停息。|而你，将在这乱世之中\n招募名将、经营城池，\n写下属于自己的传说。',
} as const;
