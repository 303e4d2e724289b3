// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult, ResourceValue } from './common';

export interface TaskActiveValue extends Message, Optional<'id' | 'state'> {
  id: number;
  state: number;
}
export const TaskActiveValue = /* @__PURE__ */ messageClass<TaskActiveValue>(
  'com.data.vo.mission.TaskActiveValue',
  'id state',
);

/**
 * active is a single number, while actives is a list of TaskActiveValue; the names differ by one
 * letter but the types are not interchangeable.
 */
export interface TaskInfoResponse extends Message, Optional<'active'> {
  actionResult?: ActionResult;
  active: number;
  values: TaskValue[];
  actives: TaskActiveValue[];
}
/**
 * TaskValue must stay ahead of TaskActiveValue, matching values before actives. Both shapes have
 * id and state, but only TaskValue has pro, so swapping them would lose that field. TaskValue is
 * declared below, hence the arrow function.
 */
export const TaskInfoResponse = /* @__PURE__ */ messageClass<TaskInfoResponse>(
  'com.data.vo.mission.TaskInfoResponse',
  '!actionResult@ active *values@ *actives@',
  () => [ActionResult, TaskValue, TaskActiveValue],
);

export interface TaskNormalGetRequest extends Message, Optional<'id'> {
  id: number;
}
export const TaskNormalGetRequest = /* @__PURE__ */ messageClass<TaskNormalGetRequest>(
  'com.data.vo.mission.TaskNormalGetRequest',
  'id',
);

export interface TaskNormalGetResponse extends Message, Optional<'active'> {
  actionResult?: ActionResult;
  active: number;
  /**
   * These are ResourceValue items, whereas the field of the same name in TaskInfoResponse holds
   * TaskValue items.
   */
  values: ResourceValue[];
}
export const TaskNormalGetResponse = /* @__PURE__ */ messageClass<TaskNormalGetResponse>(
  'com.data.vo.mission.TaskNormalGetResponse',
  '!actionResult@ active *values@',
  () => [ActionResult, ResourceValue],
);

export interface TaskValue extends Message, Optional<'id' | 'state' | 'pro'> {
  id: number;
  state: number;
  pro: number;
}
export const TaskValue = /* @__PURE__ */ messageClass<TaskValue>(
  'com.data.vo.mission.TaskValue',
  'id state pro',
);
