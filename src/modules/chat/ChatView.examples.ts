/*
 * Builds sample screens of the chat and its two popups. chat creates a model and a view by hand,
 * joins them with settle and feeds invented lines through model.receive. The exports are
 * functions, so nothing is built until one is called.
 */
import { PushMessageValue } from '#data/messages/chat';
import { RoleValue } from '#data/messages/common';
import { DataManager } from '#managers/DataManager';
import { ChatInformationPopup } from './ChatInformationPopup';
import { ChatModel } from './ChatModel';
import { ChatView } from './ChatView';
import { UnlockChatPopup } from './UnlockChatPopup';

const player = (id: number, nickname: string, curTitle = 0): RoleValue =>
  new RoleValue({ id, nickname, curTitle, level: 68, battleNum: 1_284_300, serverId: 1 });
const partner = player(5002, '江东小霸王孙策');

/** The chat after these lines. */
function chat(isPrivate: boolean): ChatView {
  const model = new ChatModel();
  const view = ChatView.create<ChatView>();
  view.settle(model);
  // Bears the current player's id, which is what marks these lines as the player's own.
  const own = player(DataManager.userValue.id, '我');
  const say = (ownPlayer: RoleValue, message: string, values: Partial<PushMessageValue> = {}): void =>
    model.receive(new PushMessageValue({ type: 1, channel: 3, message, ownPlayer, ...values }));
  say(partner, '有人一起打副本吗？');
  say(player(5003, '常山赵子龙', 5), '来了来了！刚把第二十关过了，正好缺一位队友，你的阵容里有没有控制？');
  say(own, '我有貂蝉，<b>魅惑</b>两回合。');
  say(partner, '桃园军团招人，每日活跃即可。', { type: 4, otherId: '12' });
  say(partner, '今晚八点开启双倍俸禄。', { type: 7 });
  say(own, '好，马上到');
  if (isPrivate) {
    // One line in each direction: the partner is the writer of the first and the target of the
    // second.
    say(partner, '在吗？', { channel: 2, targetPlayer: own });
    say(own, '在，什么事？', { channel: 2, targetPlayer: partner });
  }
  // Comes after the lines, because the field's limit and prompt are taken from the place the model
  // has by then.
  view.onSelected();
  return view;
}

export default {
  ChatView: () => chat(false),
  'ChatView private': () => chat(true),
  ChatInformationPopup: () => void ChatInformationPopup.Show(partner),
  UnlockChatPopup: () => void UnlockChatPopup.Show(60),
};
