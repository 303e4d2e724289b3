/*
 * Draws a chat message as a name line above a framed text, on the left for others and on the right
 * for the player. Both halves exist in every row; commitData shows one, fills it and sizes the
 * frame and the row by the measured text. Clicks are heard on the left half only: the name opens
 * the writer's popup, and the text of a recruiting message applies to the guild. Which place a
 * message belongs to is asked of placeOf, as the chat model does.
 */
import { colors, kit } from '#controls/kit';
import { serverName } from '#controls/serverName';
import type { PushMessageValue } from '#data/messages/chat';
import type { RoleValue } from '#data/messages/common';
import { box, htmlText, image, label } from '#engine/layout';
import { viewOf } from '#engine/View';
import { HtmlTranslator } from '#helpers/HtmlTranslator';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ChatInformationPopup } from './ChatInformationPopup';
import { MessageType, placeOf } from './ChatModel';

const ROW_WIDTH = 572;
/**
 * The width at which words wrap; shorter texts get a narrower frame.
 */
const LONGEST_LINE = 440;
const NAME_HEIGHT = 30;
const PADDING = { x: 18, y: 12 } as const;

/** Who speaks, and below that the words; others stand on the left, the player on the right. */
const half = <
  const Half extends string,
  const Info extends string,
  const Name extends string,
  const Frame extends string,
  const Words extends string,
>(
  names: readonly [Half, Info, Name, Frame, Words],
  side: 'left' | 'right',
) =>
  box(
    names[0],
    { width: ROW_WIDTH },
    box(
      names[1],
      { [side]: 6, top: 0, height: NAME_HEIGHT },
      label(names[2], { fontSize: 19, height: NAME_HEIGHT, valign: 'middle', tappable: side === 'left' }),
    ),
    image(names[3], { skin: kit(side === 'left' ? 'row' : 'row_selected'), [side]: 0, top: NAME_HEIGHT }),
    htmlText(names[4], {
      fontSize: 22,
      leading: 6,
      color: colors.paper.text,
      wrap: true,
      [side]: PADDING.x,
      top: NAME_HEIGHT + PADDING.y,
      tappable: side === 'left',
    }),
  );

/** One message of any channel. */
export class ChatMessageRenderer extends viewOf(
  box(
    'ChatMessageRenderer',
    { width: ROW_WIDTH },
    half(['OtherChat', 'InformationBox', 'Information3', 'Frame', 'OtherLabel'], 'left'),
    half(['MyChat', 'MyInformationBox', 'MyInformation3', 'MyFrame', 'MyLabel'], 'right'),
  ),
) {
  declare Data: PushMessageValue;

  override initEvent(): void {
    this.Information3.addEventListener('click', this, this.meet);
    this.OtherLabel.addEventListener('click', this, this.apply);
  }

  override commitData(): void {
    const { ownPlayer, type } = this.Data;
    // A message without a writer counts as somebody else's and goes to the left.
    const isOwn = ownPlayer !== undefined && ownPlayer.id === DataManager.userValue.id;
    this.OtherChat.visible = !isOwn;
    this.MyChat.visible = isOwn;
    const isAnnouncement = !isOwn && type === MessageType.announcement;
    const name = isOwn ? this.MyInformation3 : this.Information3;
    name.text = isAnnouncement ? text('chat_systemannouncement') : this.#nameLine(ownPlayer, isOwn);
    name.color = isAnnouncement ? colors.paper.bad : colors.paper.soft;
    name.underline = this.#canBeMet;
    const [words, frame] = isOwn ? [this.MyLabel, this.MyFrame] : [this.OtherLabel, this.Frame];
    words.html = this.#html();
    // The order matters. A row may still have the narrow width of its last message, so the text is
    // first laid out at 440 and measured, then narrowed. Rounding up and adding 2 keeps it from
    // wrapping anew: a measured 100.4 gives 103, and the frame is 103 + 36 = 139 wide.
    words.width = LONGEST_LINE;
    words.width = Math.ceil(words.textWidth) + 2;
    frame.width = words.width + 2 * PADDING.x;
    frame.height = words.textHeight + 2 * PADDING.y;
    // The row is as high as the half that shows: with a text height of 50 the frame is 74 and the
    // row 104.
    this.height = NAME_HEIGHT + frame.height;
  }

  /** Names lead to their players where many talk. */
  get #canBeMet(): boolean {
    const { ownPlayer, type } = this.Data;
    const isOther = ownPlayer !== undefined && ownPlayer.id !== DataManager.userValue.id;
    // The underline and the click both ask this getter, so a name looks like a link exactly when
    // it works as one. In a private conversation the partner is already known.
    return isOther && type !== MessageType.announcement && placeOf(this.Data) !== 'private';
  }

  /** Players with their title and, where those of several servers meet, their server. */
  #nameLine({ nickname = '', curTitle = 0, serverId = 0 }: Partial<RoleValue> = {}, isOwn: boolean): string {
    // The player's own title comes from the current user data, not from the message, so old lines
    // show the present one when they are drawn again.
    const title = DataManager.getJson('JsonPlayerTitle')[isOwn ? DataManager.userValue.curTitle : curTitle];
    // Without a title in the table the name stands alone, and the server is left out too.
    if (!title) return nickname;
    const server = placeOf(this.Data) === 'guild' ? '' : serverName(serverId);
    // The dot belongs to the server and goes when there is none: "(Title)Server.Name" in the
    // world, "(Title)Name" in the guild.
    return `(${StringHelper.unicodeDecode(title.name)})${server && `${server}.`}${nickname}`;
  }

  #html(): string {
    const { message = '', type } = this.Data;
    // Escaping comes before any markup is added, so tags that a player types appear as text while
    // the colour and underline below still work.
    const words = HtmlTranslator.escape(message);
    if (type === MessageType.announcement) return HtmlTranslator.toFormat(words, colors.paper.number);
    if (type !== MessageType.recruiting) return words;
    const link = HtmlTranslator.toFormat(text('chat_applyfamily'), colors.paper.number);
    return `${words}${HtmlTranslator.Space(2)}<u>${link}</u>`;
  }

  protected meet(): void {
    // The getter is true only if there is an ownPlayer, which the assertion relies on.
    if (this.#canBeMet) ChatInformationPopup.Show(this.Data.ownPlayer!);
  }

  /** Applies to the guild that looks for members. */
  protected apply(): void {
    const { type, otherId } = this.Data;
    // A missing or unreadable id parses to NaN, which is not above 0, so nothing is sent. The
    // whole text takes the click, not just the underlined words, hence the check of the type.
    const guild = Number.parseInt(otherId ?? '');
    if (type === MessageType.recruiting && guild > 0) GlobalModel.instance.doApply(guild, 1);
  }
}
