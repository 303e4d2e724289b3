import { stars } from '../growth';

export default stars;
