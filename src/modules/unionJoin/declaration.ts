import { LabelAlert } from '#controls/LabelAlert';
import { UnionDeclarationPopup } from './UnionDeclarationPopup';
import { unionJoin } from '#data/addresses/unionJoin';
import { text } from '#helpers/text';
import type { UnionJoinModel } from './UnionJoinModel';

/** Shows what the guild says of itself; its officers can write it anew. */
export function showDeclaration(model: UnionJoinModel): void {
  UnionDeclarationPopup.Show(
    (desc) =>
      model.askServer(unionJoin.familyMainDescReq, { desc }, () => {
        LabelAlert.Show(text('union_scrxgcg'));
        model.doFamilyMainInfo();
      }),
    model.familyMainInfo?.family?.desc,
  );
}
