import { numbered, table } from '../table';

interface Grade {
  name: string;
  /** The quality in whose colour it is shown. */
  colour: number;
}

/** How good a found piece of equipment is. */
export default table<Grade>(
  numbered(301, ['粗糙', '普通', '良品', '精品', '极品', '绝品'], (name, index) => ({
    name,
    colour: index + 1,
  })),
);
