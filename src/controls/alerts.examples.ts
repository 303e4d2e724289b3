/*
 * Opens alerts, toasts and an announcement with sample texts, one function under each name, to see
 * how short and long contents are laid out.
 */
import { AnnouncementPopup } from './AnnouncementPopup';
import { CustomAlert } from './CustomAlert';
import { LabelAlert } from './LabelAlert';

const long = '是否花费 200 元宝购买招募令？购买后立即放入背包，当日不再提示。';

/**
 * Toasts get 60 seconds in place of their usual one, which leaves time to look.
 */
export default {
  'Toast, short': () => void LabelAlert.Show('银币不足，去征收吧', 60_000),
  'Toast, long': () =>
    void LabelAlert.Show('该联盟今日申请人数已满，请明日再来，或先看看其他正在招募成员的联盟。', 60_000),
  Alert: () =>
    void CustomAlert.Show({ title: '网络提示', text: '与服务器的连接已断开，请重新连接', done: () => {} }),
  'Alert with a choice': () => void CustomAlert.Show({ text: long, cancel: '' }),
  'Alert with a note': () =>
    void CustomAlert.Show({ text: long, note: '分解后无法恢复', cancel: '再想想', confirm: '分解', wait: 4 }),
  Announcement: () =>
    void AnnouncementPopup.Show({
      content: `<b>全服维护公告</b><br/><br/>${'各位主公，服务器将于今晚进行例行维护，届时无法登录，敬请谅解。'.repeat(12)}`,
      reward: '0#1',
    }),
};
