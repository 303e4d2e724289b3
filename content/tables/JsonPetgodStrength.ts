import { strengthening } from '../growth';

export default strengthening(19040, 12, 8);
