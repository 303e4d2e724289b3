import { colors, inkSoftText, kit } from '#controls/kit';
import { box, button, group, hbox, htmlText } from '#engine/layout';
import { roundEntry } from './entry';

const row = { left: 14, height: 88, gap: 30 } as const;

/** The entries that stay where they are. */
export const entries = group(
  hbox(
    'Events',
    { ...row, top: 826 },
    roundEntry('BtnRend3', 'PuList', '精彩活动', { caption: 'BtnLab3', red: 'BtnRed3' }),
    roundEntry('BtnRend4', 'welfare', '福利活动', { caption: 'BtnLab4', red: 'BtnRed4' }),
    roundEntry('BtnRend1', 'Pass', '通行证', { caption: 'BtnLab1', red: 'BtnRed1' }),
    roundEntry('BtnRend2', 'RecommendNumberPopup', '推荐有礼', { caption: 'BtnLab2', red: 'BtnRed2' }),
    roundEntry('Btnzcdlb', 'Straight', '直冲大礼包', { caption: 'czName', red: 'czRed' }),
    roundEntry('BtnFullVIP', 'RechargePopup', '满V礼包', { caption: 'FullVIPName', visible: false }),
  ),
  hbox(
    'Shortcuts',
    { ...row, top: 920 },
    roundEntry('BtnBuddy', 'line_up', '', { caption: 'BuddyName' }),
    roundEntry('BtnLeaderboard', 'Leaderboard', '', { caption: 'LeaderboardLab' }),
    roundEntry('CrossServiceArena', 'CrossServiceArena', '跨服竞技'),
    roundEntry('BtnChampionGame', 'ChampionGame', '巅峰冠军'),
    roundEntry('Mail', 'Mail', '邮箱', { red: 'MailRed' }),
    roundEntry('Friend', 'Friend', '好友'),
  ),
);

/** The newest message; a tap opens the chat. */
export const chat = box(
  '',
  { left: 0, right: 0, top: 1015, height: 46 },
  button(
    'ChatFrame',
    { skin: kit('shade'), left: 0, width: 640, height: 46 },
    inkSoftText('', { text: '聊天', left: 14, centerY: 0 }),
    htmlText('ChatInputLabel', {
      html: '点击进入聊天…',
      fontSize: 20,
      color: colors.ink.text,
      left: 66,
      centerY: 0,
    }),
  ),
  button('BtnChat', { skin: 'images/City/Chat.png', width: 40, height: 40, right: 60, centerY: 0 }),
  button('BtnFeatures', {
    skin: kit('btn_next'),
    width: 36,
    height: 36,
    right: 10,
    centerY: 0,
    anchorX: 0.5,
    anchorY: 0.5,
  }),
);
