import { moduleOf } from '#framework/Module';
import { HandbookController } from './HandbookController';
import { HandbookModel } from './HandbookModel';
import { HandbookView } from './HandbookView';

/** The book of all heroes and equipment, with rewards for collecting them. */
export default moduleOf('Handbook', HandbookModel, HandbookView, HandbookController);
