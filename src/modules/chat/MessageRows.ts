import type { PushMessageValue } from '#data/messages/chat';
import type { Panel } from '#engine/Panel';
import { ChatMessageRenderer } from './ChatMessageRenderer';

const GAP = 8;

/** The messages of a panel, the newest at its end. Rows of lines that are gone serve new ones. */
export class MessageRows {
  #panel: Panel;
  #rows: ChatMessageRenderer[] = [];

  constructor(panel: Panel) {
    this.#panel = panel;
  }

  show(lines: readonly PushMessageValue[]): void {
    const shown = new Set(this.#rows.map((row) => row.Data));
    const fresh = lines.filter((line) => !shown.has(line));
    if (!fresh.length && lines.length === this.#rows.length) return;
    const wanted = new Set(lines);
    const free = this.#rows.filter((row) => !wanted.has(row.Data));
    const kept = this.#rows.filter((row) => wanted.has(row.Data));
    const added = fresh.map((line) => {
      const row = free.pop() ?? this.#panel.addChild(ChatMessageRenderer.create<ChatMessageRenderer>());
      row.Data = line;
      return row;
    });
    for (const row of free) row.destroy();
    this.#rows = [...kept, ...added];
    let y = 0;
    for (const row of this.#rows) {
      row.y = y;
      y += row.height + GAP;
    }
    this.#panel.refresh();
    this.#panel.scrollToEnd();
  }
}
