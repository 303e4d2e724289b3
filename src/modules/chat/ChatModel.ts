import { LabelAlert } from '#controls/LabelAlert';
import { chat } from '#data/addresses/chat';
import { type chatRecord, PushMessageValue } from '#data/messages/chat';
import type { ActionResult, RoleValue } from '#data/messages/common';
import type { ChatSendMessageRequest } from '#data/messages/modules/chat';
import { Model } from '#framework/Model';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { signed } from '#managers/global/signed';
import { GlobalConst } from '#managers/GlobalConst';
import { GlobalModel } from '#managers/GlobalModel';
import { ActionResultCheck } from '#network/ActionResultCheck';
import { UnlockChatPopup } from './UnlockChatPopup';

export type Place = 'world' | 'guild' | 'private';

/** What the player can turn to; all private conversations share one place. */
export type ChatTab = { place: 'world' | 'guild' } | { place: 'private'; partner: RoleValue };

export const Channel = { oldWorld: 1, private: 2, world: 3, guild: 5 } as const;
export const MessageType = { plain: 1, recruiting: 4, announcement: 7 } as const;
const channels = { world: Channel.world, guild: Channel.guild, private: Channel.private };

const MOST_LINES = 60;
/** Tabs that the player may open, and those that open by themselves when somebody writes. */
const MOST_TABS = 30;
const MOST_NEW_TABS = 15;

/** Where a message is shown, if at all. */
export function placeOf({ type, channel, targetPlayer }: PushMessageValue): Place | undefined {
  if (type === MessageType.recruiting || type === MessageType.announcement) return 'world';
  if (type !== MessageType.plain) return undefined;
  if (targetPlayer) return 'private';
  if (channel === Channel.oldWorld || channel === Channel.world) return 'world';
  return channel === Channel.guild ? 'guild' : undefined;
}

/** What was said, and with whom the player talks. It listens from the start of the game on, whether it is shown or not. */
export class ChatModel extends Model<{ changed: []; selected: [] }> {
  readonly lines: Readonly<Record<Place, PushMessageValue[]>> = { world: [], guild: [], private: [] };
  /** Who gets the next private line; whoever wrote last. */
  partner: RoleValue | undefined;
  /** Whether a conversation was opened that has to be shown next. */
  isAsked = false;
  /** What the player has written last, until the server has answered. */
  unanswered = '';
  #partners: RoleValue[] = [];
  #place: Place = 'world';
  /** The character whose tab is open. */
  #open = 0;
  #guild = 0;
  #known = new Set<Place>();

  override initialize(): void {
    this.register(chat.getChat, this.onAnswer);
  }

  get tabs(): ChatTab[] {
    const isMember = DataManager.userValue.family_id > 0;
    return [
      { place: 'world' },
      ...(isMember ? [{ place: 'guild' } as const] : []),
      ...this.#partners.map((partner) => ({ place: 'private', partner }) as const),
    ];
  }

  /** The guild's place is gone when the player leaves the guild. */
  get place(): Place {
    return this.#place === 'guild' && DataManager.userValue.family_id <= 0 ? 'world' : this.#place;
  }

  isOpen(tab: ChatTab): boolean {
    return tab.place === this.place && (tab.place !== 'private' || tab.partner.id === this.#open);
  }

  select(tab: ChatTab): void {
    this.unanswered = '';
    if (tab.place === 'private') {
      if (!this.#tabWith(tab.partner.id)) return;
      this.partner = tab.partner;
      this.#open = tab.partner.id;
    }
    this.#place = tab.place;
    this.dispatchEvent('selected');
  }

  chatPrivate(partner: RoleValue): void {
    this.isAsked = true;
    this.#meet(partner, MOST_TABS);
    this.partner = partner;
    this.#place = 'private';
    this.#open = partner.id;
    this.dispatchEvent('selected');
    GlobalConst.ChatRed = 1;
    GlobalModel.instance.dispatchEvent('ContactRed');
  }

  closeChatPrivate(id: number): void {
    this.#partners = this.#partners.filter((partner) => partner.id !== id);
    this.select({ place: 'world' });
  }

  /** Whoever was blocked is heard no more, nor is what they have said. */
  block(id: number): void {
    const isTheirs = ({ ownPlayer, targetPlayer }: PushMessageValue): boolean =>
      ownPlayer?.id === id || targetPlayer?.id === id;
    for (const lines of Object.values(this.lines))
      lines.splice(0, lines.length, ...lines.filter((line) => !isTheirs(line)));
    const isOpen = this.place === 'private' && this.#open === id;
    this.#partners = this.#partners.filter((partner) => partner.id !== id);
    if (isOpen) this.select({ place: 'world' });
    this.dispatchEvent('changed');
  }

  /** Writes where the player is. */
  send(message: string): void {
    const { place } = this;
    this.unanswered = message;
    const guild = place === 'guild' ? DataManager.userValue.family_id : 0;
    const target = place === 'private' ? (this.partner?.id ?? 0) : guild;
    this.doGetChat(message, MessageType.plain, channels[place], target);
  }

  doGetChat(message: string, type: number, channel: number, targetPlayerId: number): void {
    const target = channel === Channel.private ? [targetPlayerId] : [];
    const token = signed(message, type, channel, ...target);
    this.request(chat.getChat, { message, token, type, channel, targetPlayerId });
  }

  /** Whoever is writing a line goes on writing it to the same player. */
  receive(message: PushMessageValue, isWriting = false): void {
    const place = placeOf(message);
    if (!place) return;
    const { ownPlayer, sign, targetPlayer } = message;
    if (ownPlayer?.id === DataManager.userValue.id) this.#settle(message.message);
    // The connection was lost before the server knew that it had arrived.
    if (sign && this.lines[place].some((line) => line.sign === sign)) return;
    if (place === 'private') {
      const isOwn = ownPlayer?.id === DataManager.userValue.id;
      this.#hearFrom(isOwn ? targetPlayer : ownPlayer, isOwn, isWriting);
    }
    this.#fill(place, [...this.lines[place], message]);
  }

  /** Whether it is known what was said here before the player came. */
  knows(place: 'world' | 'guild'): boolean {
    return this.#known.has(place);
  }

  /** What was said in another guild is forgotten. */
  enterGuild(guild: number): void {
    if (guild === this.#guild) return;
    this.#guild = guild;
    this.#forget('guild');
  }

  /** Lines may have been missed with the connection; the histories hold them. */
  forgetHistories(): void {
    for (const place of this.#known) this.#forget(place);
  }

  #forget(place: Place): void {
    this.#known.delete(place);
    this.lines[place].length = 0;
  }

  /** What was said before the player came; it is taken once. */
  takeHistory(place: 'world' | 'guild', records: readonly chatRecord[] = []): void {
    if (this.#known.has(place)) return;
    this.#known.add(place);
    const told = records.flatMap(({ cont, role }) => (cont && role ? [{ cont, role }] : []));
    const lines = told
      .toSorted((one, other) => one.cont.sendTime - other.cont.sendTime)
      .map(
        ({ cont, role }) =>
          new PushMessageValue({
            type: MessageType.plain,
            channel: channels[place],
            message: cont.text,
            ownPlayer: role,
          }),
      );
    // Somebody may have written since the player came.
    this.#fill(place, [...lines, ...this.lines[place]]);
  }

  #settle(message = ''): void {
    if (message.trim() === this.unanswered.trim()) this.unanswered = '';
  }

  protected onAnswer(result: ActionResult, request?: ChatSendMessageRequest): void {
    this.#settle(request?.message);
    const granted = ActionResultCheck.Check(result, false, false);
    if (granted && result.exp === 1) LabelAlert.Show(text('chat_warning'));
    explain(result);
  }

  #fill(place: Place, lines: readonly PushMessageValue[]): void {
    this.lines[place].splice(0, Infinity, ...lines.slice(-MOST_LINES));
    this.dispatchEvent('changed');
  }

  #tabWith(id: number): RoleValue | undefined {
    return this.#partners.find((partner) => partner.id === id);
  }

  /** Tells whether there is a new tab. */
  #meet(partner: RoleValue, most: number): boolean {
    if (this.#tabWith(partner.id) || this.tabs.length >= most) return false;
    this.#partners.push(partner);
    return true;
  }

  #hearFrom(partner: RoleValue | undefined, isOwn: boolean, isWriting: boolean): void {
    if (!partner) return;
    const isNew = !isOwn && this.#meet(partner, MOST_NEW_TABS);
    if (isWriting) return;
    if (isNew) return this.select({ place: 'private', partner });
    this.partner = partner;
    if (this.#tabWith(partner.id)) this.#open = partner.id;
  }
}

/** Why a line was not taken. Other refusals than these say nothing. */
function explain({ msg, exp, level = 0, gold = 0, orders = 0 }: ActionResult): void {
  if (msg === '27_1_5') LabelAlert.Show(text('27_1_5'));
  if (msg === '27_1_8') LabelAlert.Show(text('chat_notlevel', level));
  if (msg === '27_1_9') LabelAlert.Show(text('27_1_9', orders));
  if (msg === '27_1_10') UnlockChatPopup.Show(gold);
  if (msg !== '27_1_11' && msg !== '27_1_12') return;
  const vip = DataManager.getJson('JsonVipLevelup')[exp]?.display_name ?? `VIP${exp}`;
  const conditions = [
    level > 0 && text('chat_limitlevel', level),
    gold > 0 && text('chat_limitgold', gold),
    exp > 0 && text('chat_limitvip', StringHelper.unicodeDecode(vip)),
  ].filter(Boolean);
  const joint = msg === '27_1_11' ? ',' : text('chat_or');
  if (conditions.length) LabelAlert.Show(text('chat_need') + conditions.join(joint));
}
