import { moduleOf } from '#framework/Module';
import { UnionJoinController } from './UnionJoinController';
import { UnionJoinModel } from './UnionJoinModel';
import { UnionJoinView } from './UnionJoinView';

/** The guild as its members see it. */
export default moduleOf('UnionJoin', UnionJoinModel, UnionJoinView, UnionJoinController);
