import { strengthening } from '../growth';

export default strengthening(19017, 11, 9);
