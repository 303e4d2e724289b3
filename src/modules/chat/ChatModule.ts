import { Controller } from '#framework/Controller';
import { moduleOf } from '#framework/Module';
import { returnPath } from '#helpers/returnPath';
import { DataManager } from '#managers/DataManager';
import { GlobalConst } from '#managers/GlobalConst';
import { GlobalModel } from '#managers/GlobalModel';
import { Channel, ChatModel } from './ChatModel';
import { ChatView } from './ChatView';

class ChatController extends Controller<ChatModel, ChatView> {
  override initialize(): void {
    const { model, view } = this;
    const bus = GlobalModel.instance;
    bus.addEventListener('GetChatSuccessEvent', this, this.onMessage);
    bus.addEventListener('EnterGameRequestCompleteEvent', this, this.onReturn);
    bus.addEventListener('getChatRecordSuccess', this, () => model.takeHistory('world', bus.chatRecord));
    bus.addEventListener('getChatRecordFamilySuccess', this, () =>
      model.takeHistory('guild', bus.chatRecordFamily),
    );
    model.addEventListener('changed', view, view.drawSoon);
    model.addEventListener('selected', view, view.onSelected);
    model.addEventListener('selected', this, this.onSelected);
    bus.addEventListener('unionPushEvent', view, view.drawSoon);
    bus.addEventListener('GetAddPlayerBlackSuccessEvent', model, model.block);
    view.addEventListener('added', this, this.onShown);
    view.addEventListener('removed', this, this.onClosed);
  }

  override refresh(): void {
    if (!this.model.knows('world')) GlobalModel.instance.doGetChatRecord(Channel.world);
    this.askGuild();
  }

  /** The player may have joined a guild since the chat was opened. */
  protected onSelected(): void {
    if (this.model.place === 'guild') this.askGuild();
  }
  protected askGuild(): void {
    const guild = DataManager.userValue.family_id;
    this.model.enterGuild(guild);
    if (guild > 0 && !this.model.knows('guild')) GlobalModel.instance.doGetChatRecordFamily(guild);
  }

  /** Gives back a line that was lost with the connection. */
  protected onReturn(): void {
    const { model, view } = this;
    model.forgetHistories();
    if (view.stage) view.ChatInput.text ||= model.unanswered;
    model.unanswered = '';
  }

  protected onMessage(): void {
    const { chatMessage } = GlobalModel.instance;
    this.model.enterGuild(DataManager.userValue.family_id);
    if (chatMessage) this.model.receive(chatMessage, this.view.isWriting);
    GlobalModel.instance.dispatchEvent('ContactRed');
  }

  /** It opens at the world's channel, unless the player wants to talk to somebody. */
  protected onShown(): void {
    const { model } = this;
    const { tab } = returnPath.arrive('Chat');
    if (!model.isAsked) model.select(model.tabs[tab] ?? { place: 'world' });
    model.isAsked = false;
  }

  protected onClosed(): void {
    // A conversation that was opened in the chat itself has been shown.
    this.model.isAsked = false;
    GlobalConst.ChatRed = 0;
    GlobalModel.instance.dispatchEvent('ContactRed');
  }
}

/** The channels of the world and of the guild, and private conversations. */
export default moduleOf('Chat', ChatModel, ChatView, ChatController);
