import { table } from '../table';

interface Notice {
  /** 1 repeats at a time of day, 2 comes once at a moment. */
  push_rule: number;
  push_desc: string;
  /** Day of the week, 0 for every day; hour and minute joined by ":". */
  push_everyday: number;
  push_time: string;
  push_until_time: number;
}

/** What the phone reminds players of while the game is closed. */
export default table<Notice>({
  1: {
    push_rule: 1,
    push_desc: '今日的签到与任务奖励，别忘了领取！',
    push_everyday: 0,
    push_time: '12:00',
    push_until_time: 0,
  },
  2: {
    push_rule: 1,
    push_desc: '主公，挂机奖励快满了！',
    push_everyday: 0,
    push_time: '18:00',
    push_until_time: 0,
  },
});
