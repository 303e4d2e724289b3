/*
 * Keeps one row in a panel for each message. show reuses rows whose message is still listed, gives
 * freed rows to new messages, then stacks all of them from the top and scrolls to the end.
 */
import type { PushMessageValue } from '#data/messages/chat';
import type { Panel } from '#engine/Panel';
import { ChatMessageRenderer } from './ChatMessageRenderer';

const GAP = 8;

/** The messages of a panel in their order. Rows of lines that are gone serve new ones. */
export class MessageRows {
  #panel: Panel;
  #rows: ChatMessageRenderer[] = [];

  constructor(panel: Panel) {
    this.#panel = panel;
  }

  show(lines: readonly PushMessageValue[]): void {
    const shown = new Map(this.#rows.map((row) => [row.Data, row]));
    // Nothing came or went, so the panel is left alone and a reader who has scrolled up stays
    // there.
    if (lines.length === shown.size && lines.every((line) => shown.has(line))) return;
    const wanted = new Set(lines);
    const free = this.#rows.filter((row) => !wanted.has(row.Data));
    this.#rows = lines.map((line) => {
      const known = shown.get(line);
      if (known) return known;
      const row = free.pop() ?? this.#panel.addChild(ChatMessageRenderer.create<ChatMessageRenderer>());
      row.Data = line;
      return row;
    });
    for (const row of free) row.destroy();
    let y = 0;
    for (const row of this.#rows) {
      // Heights are read after the data is set. Rows 40 and 60 high stand at 0 and 48, and the
      // next at 116.
      row.y = y;
      y += row.height + GAP;
    }
    this.#panel.refresh();
    this.#panel.scrollToEnd();
  }
}
