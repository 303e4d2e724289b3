import { Controller } from '#framework/Controller';
import { Model } from '#framework/Model';
import { moduleOf } from '#framework/Module';
import { FlyBirdGameView } from './FlyBirdGameView';

/** A game of skill that nobody but its player knows of. */
export default moduleOf('FlyBirdGame', Model, FlyBirdGameView, Controller);
