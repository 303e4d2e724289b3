import { moduleOf } from '#framework/Module';
import { CityController } from './CityController';
import { CityModel } from './CityModel';
import { CityView } from './CityView';

/** The player's city. */
export default moduleOf('City', CityModel, CityView, CityController);
