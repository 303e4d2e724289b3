/*
 * Puts two standing figures, one moving and one grey and still, beside a hero in great size, 180
 * pixels apart.
 */
import { Node } from '#engine/Node';
import { HighRoleBigItemRender } from './HighRoleBigItemRender';
import { RoleAnimItemRender } from './RoleAnimItemRender';

function figures(): Node {
  const row = Object.assign(new Node(), { width: 560, height: 300 });
  const [moving, grey] = [RoleAnimItemRender.create(), RoleAnimItemRender.create()];
  const great = HighRoleBigItemRender.create();
  moving.onRender(10247, 1);
  // autoPlay is off because loading ends after doStop() and would otherwise set the figure moving
  // again.
  grey.onRender(10232, 1, false);
  grey.doStop(true);
  great.onRender(undefined, 10241, true, 1.5);
  [moving, grey, great].forEach((figure, index) =>
    Object.assign(row.addChild(figure), { left: index * 180, bottom: 40 }),
  );
  return row;
}

export default { Figures: figures };
