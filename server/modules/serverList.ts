import { route } from '../core/http';
import { newestServer, serverNames } from '../servers';

/** Where a player finds the resources and the game servers. All of them are this one, under the address it was asked by. */
route('get', '/serverlist/channel', [], (_parameters, { origin }) => {
  const { protocol, hostname, port } = new URL(origin);
  const own = Number(port || (protocol === 'https:' ? 443 : 80));
  return {
    dataset: {
      prehost: origin,
      chargeurl: `${origin}/`,
      datapath: `${origin}/res`,
      version: 1,
      pay: true,
      // Set while an edition is under review: it hides much of what is sold.
      vip: false,
      skip: true,
      serrange: 10,
      isfeeback: true,
      data: serverNames.map((name, index) => ({
        id: index + 1,
        serverid: index + 1,
        name,
        host: hostname,
        port: own,
        chatport: own,
        ucport: own,
        flag: Number(index + 1 === newestServer),
      })),
    },
  };
});
