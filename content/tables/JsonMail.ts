import { table } from '../table';

interface Template {
  name: string;
}

/** Kinds of letters that the server sends. */
export default table<Template>({ 1: { name: '消息' }, 2: { name: '奖励' }, 3: { name: '战报' } });
