import { observe } from './Node';
import { Label } from './Label';
import { readHtml } from './html';
import type { TextRun } from './text';

/** Text with coloured parts. It comes from the server and other players, so only a few tags are read, none run. */
export class HtmlText extends Label {
  declare html: string;

  protected override runs(): TextRun[] {
    return readHtml(this.html ?? '', this.style);
  }
}

observe(HtmlText, { html: '' }, (text) => text.relayout());
