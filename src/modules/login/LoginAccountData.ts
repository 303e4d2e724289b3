import { GameConfig } from '#managers/GameConfig';
import { PlatformManager } from '#platform/PlatformManager';

/** What the user centre is told of the player and the device. */
export class LoginAccountData {
  username = '';
  password = '';
  /** Names the device; a registration and a guest login take a new one. */
  udid = '';
  registerArea = 'China';
  registerSource = GameConfig.os;
  appid = '';
  versionid = '';
  apptype = '';
  devicetype = '';
  deviceversion = '';
  mac = '';
  platform = '';
  platform_id = '';
  channel_id = '';
  imei = '';
  Idfa = '';
  muid = '';
  oaid = '';
  track_id = '';
  android_id = '';
  android_idy = '';

  /** Takes over what the host has told about the device. */
  describeDevice(): void {
    const host = PlatformManager.instance;
    this.udid = host.udid;
    this.appid = host.appid;
    this.versionid = host.versionid;
    this.apptype = host.apptype;
    this.devicetype = host.devicetype;
    this.deviceversion = host.deviceversion;
    this.mac = host.mac;
    this.platform = host.platform;
    this.platform_id = host.platform_id;
    this.channel_id = host.channelType;
    this.imei = host.imei;
    this.Idfa = host.Idfa;
    this.muid = host.muid;
    this.oaid = host.oaid;
    this.track_id = host.track_id;
    this.android_id = host.android_id;
    this.android_idy = host.android_idy;
  }
}
