import { Model } from '#framework/Model';
import { Module } from '#framework/Module';
import { BagController } from './BagController';
import { BagView } from './BagView';

/** All that the player owns. */
export default class BagModule extends Module<'Bag', Model, BagView, BagController> {
  constructor() {
    super('Bag');
  }

  protected override make() {
    return {
      model: new Model(),
      view: BagView.create<BagView>(),
      controller: new BagController(),
    };
  }
}
