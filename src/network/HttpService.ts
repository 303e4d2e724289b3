import { Logger } from '#engine/Logger';
import { GameConfig } from '#managers/GameConfig';
import { Http, type HttpHandler, type Parameters } from './Http';
import { LoadServiceBar } from './LoadServiceBar';

interface HttpAddress {
  /** The request name. It reaches the callback in place of an answer when the request has failed. */
  name: string;
  /** A path of the user centre, or a full address. */
  domain: string;
  method?: 'post' | 'get';
  isTotalDomain?: boolean;
  /** Whether the waiting bar belongs to it. */
  bar?: boolean;
}

/** Sends the requests of one HTTP address and receives the answers, which are JSON objects. */
export class HttpService<Caller = unknown> {
  #address: Required<HttpAddress>;
  #caller: Caller;
  #callback: ((this: Caller, answer: never) => unknown) | undefined;
  #handler: HttpHandler = (answer) => this.response(answer);

  constructor(address: HttpAddress, caller: Caller, callback: (this: Caller, answer: never) => unknown) {
    this.#address = { method: 'post', isTotalDomain: false, bar: true, ...address };
    this.#caller = caller;
    this.#callback = callback;
    Http.registerCallback(address.name, this.#handler);
  }

  request(parameters?: Parameters): void {
    const { name, domain, method, isTotalDomain, bar } = this.#address;
    Http.send(name, parameters, isTotalDomain ? domain : GameConfig.usercenterUrl(domain), method);
    if (bar) LoadServiceBar.instance.Show();
  }

  response(answer: unknown): void {
    try {
      if (this.#callback) this.#callback.call(this.#caller, answer as never);
      else Logger.log(`Http Service:${this.#address.name} 没有注册回调函数.`);
    } finally {
      if (this.#address.bar) LoadServiceBar.instance.Hide();
    }
  }

  destroy(): void {
    this.#callback = undefined;
    Http.removeCallback(this.#address.name, this.#handler);
  }
}
