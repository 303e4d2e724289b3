import { serverName } from '#controls/serverName';
import type { RoleValue } from '#data/messages/common';

/** A player with their server, as far as it is known. */
export function fullName({ nickname = '', serverId = 0 }: Partial<RoleValue> = {}): string {
  const server = serverName(serverId);
  return server ? `${nickname}(${server})` : nickname;
}
