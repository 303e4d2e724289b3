/*
 * Maps example names to functions that open the arena module; the second also asks its view for
 * the records.
 */
import { openModule } from '../../inspect/modules';
import ArenaModule from './ArenaModule';
import type { ArenaView } from './ArenaView';

async function open(): Promise<ArenaView> {
  return (await openModule(ArenaModule)).view;
}

export default {
  Arena: open,
  'Arena, records': async () => (await open()).askForRecords(),
};
