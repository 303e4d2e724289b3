import { table } from '../table';

interface Resource {
  name: string;
}

export default table<Resource>({ 99901: { name: '银币' } });
