import { heroes } from '../../heroes';
import { head } from '../kit/heroes';

/** The heads of all heroes. */
export default Object.fromEntries(heroes.map((hero) => [`sprites/HeadIcon/hero_${hero.id}.png`, head(hero)]));
