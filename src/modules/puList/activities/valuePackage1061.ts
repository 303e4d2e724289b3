import { valuePage } from '../valuePage';

/** Packages for gold, so many a day. */
export default valuePage('ValuePackageView', {
  desc: 'text',
  time: 'time',
  list: 'vpList',
  cell: {
    name: 'ValuePackageRender',
    title: 'TextLve',
    caption: 'textNum',
    count: 'Nums',
    rewards: 'boximg',
    buy: 'buy',
    price: 'buyNum',
  },
});
