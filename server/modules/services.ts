/*
 * Answers the login screen's requests for fixed texts, writes players' feedback to the log and
 * replies to the tracking call with an empty id.
 */
import { route } from '../core/http';
import { log } from '../core/log';

// What the operator tells on the login screen, and where players' feedback goes.

const notice = [
  '<b>欢迎来到霜岚纪元！</b>',
  '黄巾四起，群雄逐鹿。招募名将，排兵布阵，在这乱世之中写下属于你的传说。',
  '<b>新手提示</b>',
  '点击“开始游戏”后选择“快速游戏”，无需注册即可踏入乱世。系统会为你生成账号和密码，请妥善记下。',
  '挂机战斗从不停歇，记得常回来领取战利品。',
].join('<br/><br/>');

route('get', '/notice/notice', [], () => ({ result: 1, content: notice, reward: '0#0' }));

route('get', '/vercode/vercode', [], () => ({
  result: 1,
  content:
    '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。\n适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。',
}));

// The {0} goes out as it stands; nothing here fills it in.
route('get', '/recommand/recommand', [], () => ({
  result: 1,
  content: '我在霜岚纪元等你并肩作战！创建角色时填写我的推荐人编号{0}，一起逐鹿中原。',
}));

route('post', '/api/vorto/feedback', ['serverid', 'desc', 'info'], (feedback) => {
  // As JSON, line breaks in the feedback are escaped, so it stays on one line.
  log.info(`Feedback: ${JSON.stringify(feedback)}`);
  return { result: 1, msg: '' };
});

route('post', '/api/ub_dev/trackInit', [], () => ({ track_id: '' }));
