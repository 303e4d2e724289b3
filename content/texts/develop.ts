/** Training a hero: advances, stars, rebirths and what else makes it stronger. */
export default {
  formation_zrpy: '阵容培养',
  formation_yxpy: '武将培养',
  formation_shengxing: '升星',
  formation_evolabel: '重生',
  formation_jinjie: '转生',
  develop_artifact: '神物',
  develop_mount: '坐骑',
  develop_favour: '好感',
  develop_growth: '成长',
  develop_character: '性格',
  develop_choose: '选择',
  develop_back: '返回',
  develop_toNextForm: '前往进化',
  synthesis_jlxz: '选择材料武将',

  // Advances
  formation_newxjsx: '下级属性',
  formation_newtfsx: '天赋属性',
  formation_newtfsxkdj: '转生达到等级后觉醒',
  formation_newjjdji: '转生+{0}觉醒',
  formation_newjjtcnr: '转生+{0}　{1}　{2}',
  formation_xiaohaoyx: '需{0}武将 {1}/{2}',
  formation_yjtjds: '一键添加 {0}/{1}',
  formation_tpzyxbz: '没有可消耗的同品质武将',
  formation_queshaoyx: '请先选够材料武将',
  formation_jinjiemji: '转生已达最高等级',
  develop_awake: '已觉醒',
  develop_advanced: '转生成功',

  // Stars
  formation_newxhtmyx: '需同名武将{0}名（可用{1}）',
  develop_topStar: '已达最高星级',
  develop_copiesMissing: '请先选够同名武将',
  develop_wideStar: '多将升星',
  develop_copyStar: '同名升星',
  formation_dsxNext: '升星后属性',
  formation_ryjxyx: '同名武将 {2}名',
  formation_ryyxbz: '同名武将不足{2}名',
  formation_ryjxwj: '任意武将 {1}名',
  formation_ryjxwujbz: '任意武将不足{1}名',
  formation_rygjyx: '{0}武将 {2}名',
  formation_rygjwujbz: '{0}武将不足{2}名',

  // Rebirths
  formation_newzs: '重生',
  formation_newlh: '轮回',
  formation_newzsdj: '重生{0}次 {1}级',
  formation_newzssx: '重生属性',
  formation_newzssxkdj: '重生达到次数后激活',
  formation_zsxq: '重生详情',
  formation_newzsjs: '再升{0}级，完成第{1}次重生',
  formation_newzstop: '重生已达最高境界',
  formation_newzstjdesc: '重生条件：',
  formation_newzstjjjdj: '转生达到+{0}',
  formation_newqwjj: '前往转生',
  formation_newzsjiji: '第{0}次重生奖励',
  formation_newjstcnr: '第{0}次重生　{1}',
  formation_newfhzscl: '轮回后武将的重生归零，已消耗的材料全部返还。',
  formation_newfhyl: '返还材料',
  formation_newwzyfh: '尚未重生，没有可返还的材料',
  formation_newyuanbao: '花费{0}元宝',
  develop_reborn: '重生成功',
  develop_begunAnew: '轮回成功',
  develop_rebirthsReturned: '重生消耗的材料已返还',
  develop_neverReborn: '该武将尚未重生，无需轮回',

  // Forms
  develop_evolve: '进化',
  develop_evolved: '进化成功',
  develop_stage: '{0}阶',
  formation_afterevoattrlabel: '进化后属性',
  formation_heroevolveneedlevellabel: '需转生达到+{0}',
  formation_heroevolvemaxlabel: '该武将无法继续进化',
  formation_heroevolvemaxlabel2: '已进化到最高阶',
  formation_heroevolvelevelnolabel: '转生等级不足，无法进化',
  formation_jhtswb:
    '武将转生达到要求后可以进化。<br/><br/>进化后资质提升，等级、星级、装备与其他培养全部保留。',

  // Halos
  halo_wear: '佩戴光环',
  halo_unload: '卸下',
  halo_upgrade: '升级',
  halo_level: '{0}/{1}级',
  halo_exp: '经验 {0}/{1}',
  halo_top: '光环等级已达上限',
  halo_used: '升级消耗：{0}',
  halo_nobody: '尚未佩戴光环',
  halo_best: '已经佩戴着最好的光环',
  halo_spare: '点击下方光环即可佩戴',
  halo_nospare: '没有空闲的光环，可在猎命中获得',

  // Material
  develop_precious: '将消耗珍贵的{0}，确定继续吗？',

  // Levels
  formation_upone: '升一级',
  formation_upfive: '升五级',
  formation_heroExpTop: '武将等级已达上限',
  develop_leaderAtTop: '主将等级不能超过角色等级',
  develop_costOfMany: '升五级需将魂 {0}',

  // Favour
  formation_hgddji: '好感度{0}级',
  formation_dqdsjy: '{0}/{1}',
  formation_dsyb: '升级需{0}元宝',
  formation_onekeygivelabel: '一键赠送',
  formation_goldgivelabel: '元宝赠送',
  formation_herointimacylabel: '好感+{0}',
  formation_zwkzwp: '暂无可赠送的食物',
  formation_hgdmanji: '好感度已满，心意相通',
  develop_favourLevel: '{0}级',
  develop_favourWon: '好感度提升',

  // Growth
  formation_grownattrtitlelabel: '成长培养',
  formation_hasgrownitemlabel: '已分配成长丹：',
  formation_czgsinfo:
    '每枚成长丹可使武将的一项资质永久成长0.1%。<br/><br/>黄色为武将的资质，绿色为服用丹药后的成长。',
  develop_grown: '成长成功',

  // Character
  formation_curchalabel: '当前性格',
  formation_chanoattrlabel: '无属性加成',
  develop_newCharacter: '洗髓所得',
  develop_keep: '保留原性格',
  formation_chaInfo:
    '性格会按百分比提升或降低武将自身的属性，装备等带来的属性不变。<br/><br/>洗髓得到新性格后，可以替换，也可以保留原性格。选择只出加成时，新性格没有降低属性的一面。',
  formation_sxts: '新性格的加成不如当前性格，确定替换吗？',
  develop_replace: '替换',
} as const;
