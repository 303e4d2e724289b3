import { itemFrame, ring } from '../kit/items';
import { numbered, qualities } from '../picture';

const frames = {
  ...numbered('item_frame_', qualities, itemFrame),
  ...numbered('Ring_', qualities, ring),
};

/** Heroes can rise above red, whose frame they keep. */
export default { ...frames, item_frame_8: frames.item_frame_7, Ring_8: frames.Ring_7 };
