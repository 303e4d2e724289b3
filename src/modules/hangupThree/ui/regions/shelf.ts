import { colors, inkSoftText, kit } from '#controls/kit';
import { roundEntry } from '#controls/roundEntry';
import { box, button, caption, hbox, htmlText, image } from '#engine/layout';

/** The place of a round entry in one of seven columns. */
const column = (number: number) => ({ left: 26 + (number - 1) * 88, top: 0 });

/** Stands where the picture will be, and says when the entry opens. */
const opening = <const Name extends string>(name: Name) =>
  inkSoftText(name, {
    fontSize: 18,
    align: 'center',
    valign: 'middle',
    leading: -5,
    left: 0,
    right: 0,
    height: 58,
    tappable: false,
  });

/** What is going on, and how the player compares. Whatever is not there leaves no gap. */
export const events = hbox(
  '',
  { left: 26, top: 822, height: 88, gap: 28, align: 'top', passThrough: true },
  roundEntry('BtnRend3', 'PuList', '精彩活动', { caption: 'BtnLab3', red: 'BtnRed3' }, opening('Opening3')),
  roundEntry('BtnRend4', 'welfare', '福利活动', { caption: 'BtnLab4', red: 'BtnRed4' }, opening('Opening4')),
  roundEntry('BtnRend1', 'Pass', '通行证', { caption: 'BtnLab1', red: 'BtnRed1' }, opening('Opening1')),
  roundEntry(
    'BtnRend2',
    'RecommendNumberPopup',
    '推荐有礼',
    { caption: 'BtnLab2', red: 'BtnRed2' },
    opening('Opening2'),
  ),
  roundEntry('Btnzcdlb', 'Straight', '直充礼包', { caption: 'czName', red: 'czRed' }, opening('czOpening')),
  roundEntry('BtnLeaderboard', 'Leaderboard', caption('formation_leaderboard'), {
    caption: 'LeaderboardLab',
    red: 'LeaderboardRed',
  }),
  roundEntry('CrossServiceArena', 'CrossServiceArena', '跨服竞技', {}, opening('CrossServiceOpening')),
);

/** Chat and other players; the last place is that of the contact ball, which speaks into the gap above. */
export const contacts = box(
  '',
  { left: 0, right: 0, top: 956, height: 88, passThrough: true },
  roundEntry('Mail', 'Mail', '邮箱', { ...column(4), red: 'MailRed' }),
  roundEntry('Friend', 'Friend', '好友', { ...column(5), red: 'FriendRed' }),
  roundEntry(
    'BtnChampionGame',
    'ChampionGame',
    '巅峰冠军',
    { ...column(6), red: 'ChampionRed' },
    opening('ChampionOpening'),
  ),
  button(
    'ChatFrame',
    { skin: kit('plate_ink'), left: 14, width: 250, height: 84 },
    image('BtnChat', { skin: 'images/City/Chat.png', width: 42, height: 42, left: 12, top: 8 }),
    inkSoftText('', { text: '聊天', fontSize: 18, left: 15, top: 54 }),
    htmlText('ChatInputLabel', {
      html: '点击进入聊天…',
      fontSize: 18,
      color: colors.ink.text,
      wrap: true,
      leading: 1,
      left: 68,
      right: 14,
      top: 4,
      bottom: 4,
      valign: 'middle',
    }),
  ),
  button('BtnFeatures', {
    skin: 'images/HangupThree/fold.png',
    width: 60,
    height: 44,
    anchorX: 0.5,
    anchorY: 0.5,
    x: 268,
    y: 42,
    rotation: 90,
  }),
);
