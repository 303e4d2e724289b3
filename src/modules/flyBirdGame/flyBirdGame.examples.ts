/*
 * Offers the bird game in two examples, one waiting to begin and one started by a click and left
 * untapped.
 */
import { openModule } from '../../inspect/modules';
import FlyBirdGameModule from './FlyBirdGameModule';
import type { FlyBirdGameView } from './FlyBirdGameView';

async function open(): Promise<FlyBirdGameView> {
  return (await openModule(FlyBirdGameModule)).view;
}

export default {
  FlyBirdGame: open,
  'FlyBirdGame, over': async () => (await open()).Begin.dispatchEvent('click'),
};
