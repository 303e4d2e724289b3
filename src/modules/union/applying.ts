import { hearCells } from '#controls/lists';
import { GuildChange } from '#data/guild';
import type { FamilyApplyValue } from '#data/messages/modules/union';
import type { PushFamilyApplyResponse } from '#data/messages/push';
import type { List } from '#engine/List';
import type { View } from '#engine/View';
import { GlobalModel } from '#managers/GlobalModel';
import { Application, type UnionListRender } from './UnionListRender';
import type { UnionModel } from './UnionModel';

/** Lets the player apply to the guilds of a list, and take that back. */
export function letApply(view: View & { model: UnionModel }, list: List<UnionListRender>): void {
  const turn = (row: FamilyApplyValue, state: number): void => {
    row.state = state;
    list.refresh();
  };
  /** The server or an officer has refused it. */
  const reopen = (guild: number): void => {
    const row = (list.array as FamilyApplyValue[]).find(({ family }) => family?.id === guild);
    if (row) turn(row, Application.apply);
  };
  hearCells(list, 'apply', view, (row) => {
    if (row.state === 0 || !view.model.isFree()) return;
    GlobalModel.instance.doApply(row.family!.id, row.state);
    turn(row, row.state === Application.apply ? Application.withdraw : Application.apply);
  });
  view.hear(GlobalModel.instance, 'GunionApplyEvent', reopen);
  view.hear(GlobalModel.instance, 'unionPushEvent', ({ type, familyId }: PushFamilyApplyResponse) => {
    if (type === GuildChange.refused) reopen(familyId);
  });
}

/** Beginners find a guild of their kind at the top. */
export const lowestFirst = (guilds: readonly FamilyApplyValue[]): FamilyApplyValue[] =>
  guilds.toSorted((one, other) => one.family!.level - other.family!.level);
