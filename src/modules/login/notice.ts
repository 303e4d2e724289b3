/*
 * Shows a notice's content in an alert under a fixed title; `_layer` is ignored.
 */
import { speaker } from '#framework/speaker';
import type { Notice } from '#managers/data/store';

export const AnnouncementPopup = {
  Show(notice: Notice, _layer?: unknown): void {
    speaker.alert({ title: '公告', text: notice.content });
  },
};
