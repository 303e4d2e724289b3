import { Module } from '#framework/Module';
import { HandbookController } from './HandbookController';
import { HandbookModel } from './HandbookModel';
import { HandbookView } from './HandbookView';

/** The book of all heroes and equipment, with rewards for collecting them. */
export default class HandbookModule extends Module<
  'Handbook',
  HandbookModel,
  HandbookView,
  HandbookController
> {
  constructor() {
    super('Handbook');
  }

  protected override make() {
    return {
      model: new HandbookModel(),
      view: HandbookView.create<HandbookView>(),
      controller: new HandbookController(),
    };
  }
}
