/*
 * Lays out the chat and carries what is typed to the model. The model owns the tabs, the open
 * place, the partner and the lines; commitData reads them all afresh, shows the panel of the open
 * place and lets its MessageRows bring the rows up to date. Requests to redraw go through drawSoon
 * while the view is on the stage, and being added to the stage draws at once. send hands the text
 * to the model and doesn't draw the line itself.
 */
import { ground, heading, inputField, mainButton, paperText, plainButton } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { onPick } from '#controls/lists';
import { showPopup } from '#controls/popups';
import { TapGuard } from '#controls/TapGuard';
import { modulePage, pageLayout } from '#controls/window';
import { box, caption, list, panel } from '#engine/layout';
import { timer } from '#engine/Timer';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { SocketConnection } from '#network/SocketConnection';
import type { ChatModel, Place } from './ChatModel';
import { ChatTabItemRender, type ShownTab } from './ChatTabItemRender';
import { MessageRows } from './MessageRows';

/**
 * The longest line for each place. onSelected gives the number to both the field and its prompt,
 * so in private both say 100.
 */
const longest = { world: 60, guild: 60, private: 100 } as const;
/**
 * The partner's box starts here too: 136 and its height of 64 make 200, which leaves 6 above the
 * private panel.
 */
const TOP = 136;
/** The conversation's partner stands above a private one. */
const BELOW_PARTNER = 206;
const place = { left: 24, right: 24, top: TOP, bottom: 92 } as const;

/** What players say to all, to their guild and to each other. */
export class ChatView extends modulePage(
  viewOf(
    pageLayout(
      'ChatModule',
      { title: '聊天' },
      list('TabList', {
        left: 24,
        right: 24,
        top: 76,
        height: 50,
        gapX: 8,
        itemRender: ChatTabItemRender,
        repeatY: 1,
        vertical: false,
      }),
      panel('ChatPanel', place),
      panel('ChatUnionPanel', place),
      panel('ChatPrivatePanel', { ...place, top: BELOW_PARTNER }),
      box(
        'PrivateInformation',
        { left: 20, right: 20, top: TOP, height: 64 },
        ground('hollow'),
        heading('Name', { fontSize: 22, left: 16, centerY: 0 }),
        paperText('Level', { fontSize: 20, left: 190, centerY: 0 }),
        paperText('Effectiveness', { fontSize: 20, left: 296, centerY: 0 }),
        plainButton('See', caption('chat_see'), {
          right: 8,
          centerY: 0,
          width: 116,
          height: 50,
          labelSize: 20,
        }),
      ),
      inputField('ChatInput', { left: 20, bottom: 22, width: 430, height: 58 }),
      mainButton('BtnSend', caption('chat_send'), { right: 20, bottom: 20, width: 138 }),
    ),
  ),
) {
  declare model: ChatModel;
  /**
   * Keyed by place, so commitData finds the open one by a lookup. initUI fills it, and commitData
   * can't run before that.
   */
  #rows!: Record<Place, MessageRows>;
  /** The second half of a double tap would find the field empty. */
  #guard = new TapGuard();

  override initUI(): void {
    this.#rows = {
      world: new MessageRows(this.ChatPanel),
      guild: new MessageRows(this.ChatUnionPanel),
      private: new MessageRows(this.ChatPrivatePanel),
    };
  }

  override initEvent(): void {
    onPick(this.TabList, this, ({ tab }) => this.model.select(tab));
    this.BtnSend.addEventListener('click', this, this.send);
    this.See.addEventListener('click', this, this.seePartner);
    // drawSoon does nothing off the stage, so lines that came in the meantime are drawn here.
    this.addEventListener('added', this, this.commitData);
  }

  /** However many lines come at once, they are drawn together; what nobody sees isn't drawn. */
  drawSoon(): void {
    if (this.stage) timer.once(0, this, this.drawNow);
  }
  protected drawNow(): void {
    // The view may have left the stage between the request and the timer.
    if (this.stage) this.commitData();
  }

  onSelected(): void {
    const most = longest[this.model.place];
    // The field is emptied before its limit changes, as a private draft of 100 characters would be
    // over the 60 of the other places.
    this.ChatInput.text = '';
    this.ChatInput.maxLength = most;
    this.ChatInput.prompt = text('chat_prompt', most);
    this.drawSoon();
  }

  override commitData(): void {
    const { model } = this;
    const { place, partner } = model;
    this.TabList.array = model.tabs.map((tab): ShownTab => ({ tab, selected: model.isOpen(tab) }));
    this.ChatPanel.visible = place === 'world';
    this.ChatUnionPanel.visible = place === 'guild';
    this.ChatPrivatePanel.visible = this.PrivateInformation.visible = place === 'private';
    // The panels that are hidden keep their old rows. They catch up when their place is opened,
    // since show compares the whole list.
    this.#rows[place].show(model.lines[place]);
    // With no partner the labels below keep their earlier text; the box around them is visible in
    // private only.
    if (!partner) return;
    this.Name.text = partner.nickname ?? '';
    this.Level.text = text('chat_level') + partner.level;
    this.Effectiveness.text = text('chat_effectiveness') + Number(partner.battleNum ?? 0);
  }

  /**
   * An empty field isn't enough to say no: text that the model still holds unanswered counts as
   * writing too.
   */
  get isWriting(): boolean {
    return this.stage !== undefined && (this.ChatInput.text || this.model.unanswered) !== '';
  }

  protected send(): void {
    if (!this.#guard.pass()) return;
    const message = this.ChatInput.text;
    // Read once, so that clearing the field and the notice below go by the same answer.
    const isOnline = SocketConnection.instance.isConnected;
    // Offline the draft stays in the field. Online even a line of spaces is cleared, as the check
    // for emptiness comes after.
    if (isOnline) this.ChatInput.text = '';
    if (!message.trim()) return void LabelAlert.Show(text('chat_notbeempty'));
    if (!isOnline) LabelAlert.Show(text('chat_offline'));
    // Whoever asks is brought back into the game.
    this.model.send(message);
  }

  protected seePartner(): void {
    const { partner } = this.model;
    if (partner) void showPopup('LineupPreView', partner.id, partner.nickname);
  }
}
