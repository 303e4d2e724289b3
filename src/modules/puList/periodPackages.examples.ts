/*
 * Wraps each screen of periodPackages in a function that loads the module and places a new screen,
 * with its model and an entry, in a node of 588 by 486.
 */
import { ActivityValue } from '#data/messages/pulist';
import { Node } from '#engine/Node';
import { loadModule } from '../../inspect/modules';
import PuListModule from './PuListModule';
import { periodPackages } from './periodPackages';

/** With the data of activities that answer the same requests. */
const entryFor = (name: string): ActivityValue => {
  // The name alone decides, so a screen for recharging needs Recharge in its key.
  const activityId = name.includes('Recharge') ? 1034 : 1061;
  return new ActivityValue({ pid: activityId, activityId, type: 1 });
};

export default Object.fromEntries(
  Object.entries(periodPackages).map(([name, Screen]) => [
    name,
    async () => {
      const { model } = await loadModule(PuListModule);
      const place = Object.assign(new Node(), { width: 588, height: 486 });
      place.addChild(Object.assign(Screen.create(), { model, entry: entryFor(name) }));
      return place;
    },
  ]),
);
