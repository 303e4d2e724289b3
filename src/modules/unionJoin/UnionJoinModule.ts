import { Module } from '#framework/Module';
import { UnionJoinController } from './UnionJoinController';
import { UnionJoinModel } from './UnionJoinModel';
import { UnionJoinView } from './UnionJoinView';

/** The guild as its members see it. */
export default class UnionJoinModule extends Module<
  'UnionJoin',
  UnionJoinModel,
  UnionJoinView,
  UnionJoinController
> {
  constructor() {
    super('UnionJoin');
  }

  protected override make() {
    return {
      model: new UnionJoinModel(),
      view: UnionJoinView.create<UnionJoinView>(),
      controller: new UnionJoinController(),
    };
  }
}
