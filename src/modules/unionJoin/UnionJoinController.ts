/*
 * Links the model's events and the server's pushes to the view. refresh() leaves for openGuild()
 * if the player has no guild, and otherwise asks for the character and the main record, whose
 * arrival redraws the view through unionJsonMaionInfoEvent.
 */
import { openGuild } from '#controls/guild';
import { hidePopups } from '#controls/Popup';
import { GuildChange } from '#data/guild';
import type { PushFamilyApplyResponse } from '#data/messages/push';
import { Controller } from '#framework/Controller';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import type { UnionJoinModel } from './UnionJoinModel';
import type { UnionJoinView } from './UnionJoinView';

export class UnionJoinController extends Controller<UnionJoinModel, UnionJoinView> {
  override initialize(): void {
    const { model, view } = this;
    view.hear(model, 'unionJsonMaionInfoEvent', view.invalidNow);
    // Looks the page up when the event comes, as it changes with the tabs; without a page, or
    // without its ask(), nothing happens.
    view.hear(model, 'unionChangedEvent', () => view.page?.ask?.());
    view.hear(GlobalModel.instance, 'TypeRedDisplay', view.isUnionRed);
    view.hear(GlobalModel.instance, 'unionPushEvent', this.isPlace, this);
  }

  override refresh(): void {
    // Who was let go while the connection was lost has heard nothing of it.
    if (!DataManager.userValue.family_id) return this.#leave();
    // Whoever has just joined or founded the guild doesn't know their place yet.
    GlobalModel.instance.doUpdateCharacter();
    this.model.doFamilyMainInfo();
  }

  protected isPlace({ type }: PushFamilyApplyResponse): void {
    if (type === GuildChange.place) {
      this.refresh();
      // refresh() renews only the character and the main record, so the open page has to ask for
      // its own data.
      this.view.page?.ask?.();
    }
    if (type === GuildChange.removed || type === GuildChange.dissolved) this.#leave();
  }

  #leave(): void {
    hidePopups();
    openGuild();
  }
}
