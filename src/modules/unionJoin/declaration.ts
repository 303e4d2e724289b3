import { UnionDeclarationPopup } from './UnionDeclarationPopup';
import { unionJoin } from '#data/addresses/unionJoin';
import type { UnionJoinModel } from './UnionJoinModel';

/** Shows what the guild says of itself; its officers can write it anew. */
export function showDeclaration(model: UnionJoinModel): void {
  UnionDeclarationPopup.Show(
    (desc) => model.askServer(unionJoin.familyMainDescReq, { desc }, () => model.doFamilyMainInfo()),
    model.familyMainInfo?.family?.desc,
  );
}
