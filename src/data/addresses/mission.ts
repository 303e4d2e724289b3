/*
 * Binds commands 3 to 5 of destination 18: a read between two costing claims.
 */
import {
  AchievementGetRequest,
  AchievementGetResponse,
  AchievementInfoResponse,
  TaskActiveGetRequest,
  TaskActiveGetResponse,
} from '../messages/modules/mission';
import { Empty, named, request } from './address';

/**
 * taskNormalGet uses the TaskActive classes, and taskActiveGet the Achievement ones.
 */
export const mission = named({
  taskNormalGet: request(18, 3, TaskActiveGetRequest, TaskActiveGetResponse, { costs: true }),
  achievementInfo: request(18, 4, Empty, AchievementInfoResponse),
  taskActiveGet: request(18, 5, AchievementGetRequest, AchievementGetResponse, { costs: true }),
});
