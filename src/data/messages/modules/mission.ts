// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult, ResourceValue } from '../common';

/**
 * Declares the mission module's messages for achievements and tasks. The get requests carry one
 * optional id, and their responses return an ActionResult with a list of ResourceValue, to which
 * the normal task adds the number active. AchievementInfoResponse instead returns AchievementValue
 * records, whose id has the same name as the field that AchievementGetRequest sends.
 */
export interface AchievementGetRequest extends Message, Optional<'id'> {
  id: number;
}
export const AchievementGetRequest = /* @__PURE__ */ messageClass<AchievementGetRequest>(
  'com.modules.mission.data.vo.AchievementGetRequest',
  'id',
);

export interface AchievementGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const AchievementGetResponse = /* @__PURE__ */ messageClass<AchievementGetResponse>(
  'com.modules.mission.data.vo.AchievementGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * values holds AchievementValue records here, while in AchievementGetResponse the same name holds
 * ResourceValue items, so code that reads values has to know which response it was given.
 */
export interface AchievementInfoResponse extends Message {
  actionResult?: ActionResult;
  values: AchievementValue[];
}
/**
 * AchievementValue is initialised after this statement, which is why the class list is wrapped in
 * a function instead of being a plain array.
 */
export const AchievementInfoResponse = /* @__PURE__ */ messageClass<AchievementInfoResponse>(
  'com.modules.mission.data.vo.AchievementInfoResponse',
  '!actionResult@ *values@',
  () => [ActionResult, AchievementValue],
);

export interface AchievementValue extends Message, Optional<'id' | 'num' | 'state'> {
  id: number;
  num: number;
  state: number;
}
export const AchievementValue = /* @__PURE__ */ messageClass<AchievementValue>(
  'com.modules.mission.data.vo.AchievementValue',
  'id num state',
);

export interface TaskActiveGetRequest extends Message, Optional<'id'> {
  id: number;
}
export const TaskActiveGetRequest = /* @__PURE__ */ messageClass<TaskActiveGetRequest>(
  'com.modules.mission.data.vo.TaskActiveGetRequest',
  'id',
);

export interface TaskActiveGetResponse extends Message {
  actionResult?: ActionResult;
  values: ResourceValue[];
}
export const TaskActiveGetResponse = /* @__PURE__ */ messageClass<TaskActiveGetResponse>(
  'com.modules.mission.data.vo.TaskActiveGetResponse',
  '!actionResult@ *values@',
  () => [ActionResult, ResourceValue],
);

/**
 * Has no count, unlike AchievementValue, which puts num between id and state.
 */
export interface TaskActiveValue extends Message, Optional<'id' | 'state'> {
  id: number;
  state: number;
}
export const TaskActiveValue = /* @__PURE__ */ messageClass<TaskActiveValue>(
  'com.modules.mission.data.vo.TaskActiveValue',
  'id state',
);

export interface TaskNormalGetRequest extends Message, Optional<'id'> {
  id: number;
}
export const TaskNormalGetRequest = /* @__PURE__ */ messageClass<TaskNormalGetRequest>(
  'com.modules.mission.data.vo.TaskNormalGetRequest',
  'id',
);

/**
 * active sits between the result and the list, so values is the third entry here but the second in
 * TaskActiveGetResponse.
 */
export interface TaskNormalGetResponse extends Message, Optional<'active'> {
  actionResult?: ActionResult;
  active: number;
  values: ResourceValue[];
}
export const TaskNormalGetResponse = /* @__PURE__ */ messageClass<TaskNormalGetResponse>(
  'com.modules.mission.data.vo.TaskNormalGetResponse',
  '!actionResult@ active *values@',
  () => [ActionResult, ResourceValue],
);
