import { route } from '../http';

/** Where a player finds the resources and the game servers. All of them are this one, under the address it was asked by. */
route('get', '/serverlist/channel', [], (_parameters, { host }) => {
  const { hostname, port } = new URL(`http://${host}`);
  const own = Number(port || 80);
  return {
    dataset: {
      prehost: `http://${host}`,
      chargeurl: `http://${host}/`,
      datapath: `http://${host}/res`,
      version: 1,
      pay: true,
      vip: true,
      skip: true,
      serrange: 10,
      isfeeback: true,
      data: [
        {
          id: 1,
          serverid: 1,
          name: '冒险一服',
          host: hostname,
          port: own,
          chatport: own,
          ucport: own,
          flag: 1,
        },
      ],
    },
  };
});
