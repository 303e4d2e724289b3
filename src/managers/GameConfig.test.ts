/*
 * Checks how the one shared GameConfig object fits itself to a stage, restores the device's
 * settings, and picks server addresses and picture folders by channel. Each test writes its case
 * straight into that object, or into storage, sound and host, and then reads back what initialize
 * or a getter made of it. A hook after each test puts back the fields that choose host, channel,
 * package and VIP, so cases don't depend on their order.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { host } from '#engine/host';
import { Logger } from '#engine/Logger';
import { sound } from '#engine/Sound';
import { Stage } from '#engine/Stage';
import { storage } from '#engine/Storage';
import { usesSdk } from '#platform/channels';
import { GameConfig } from './GameConfig';

vi.spyOn(Logger, 'log').mockReturnValue();

/**
 * Taken before a test changes them, so the hook below restores the edition's own values.
 */
const { os, LOGIN_PLATFORM } = GameConfig;
afterEach(() => Object.assign(GameConfig, { os, LOGIN_PLATFORM, isVip: true, channelType: '0' }));

const keys = ['setting_music', 'setting_sound', 'setting_push', 'setting_radio'];

describe('the settings of this device', () => {
  it('are all on at first', () => {
    for (const key of keys) storage.removeItem(key);
    const stage = new Stage(640, 1136);
    const { frameRate } = stage;
    // Both start muted, so the false values expected below prove that initialize switched them on.
    sound.musicMuted = sound.soundMuted = true;
    GameConfig.initialize(stage);
    expect(keys.map((key) => storage.getItem(key))).toEqual(['1', '1', '1', '1']);
    // The frame rate stays as it was: a missing radio setting is only stored as '1', and 'fast' is
    // set only when '1' was already there.
    expect([sound.musicMuted, sound.soundMuted, stage.frameRate]).toEqual([false, false, frameRate]);
  });

  it('stay as the player left them; unknown values are left alone', () => {
    storage.setItem('setting_music', '0');
    storage.setItem('setting_sound', 'loud');
    storage.setItem('setting_radio', '0');
    const stage = new Stage(640, 1136);
    // 'loud' is neither '0' nor '1', so this mute must survive initialize.
    sound.soundMuted = true;
    GameConfig.initialize(stage);
    expect([sound.musicMuted, sound.soundMuted, stage.frameRate]).toEqual([true, true, 'mouse']);
    expect(storage.getItem('setting_sound')).toBe('loud');
  });
});

it('centres mini games on high screens, a little lower below a notch', () => {
  GameConfig.os = 'wx';
  const placedOn = (clientWidth: number, clientHeight: number): number => {
    const stage = Object.assign(new Stage(640, 1136), { clientWidth, clientHeight });
    GameConfig.initialize(stage);
    expect([stage.scaleMode, GameConfig.gameWidth, GameConfig.gameHeight]).toEqual(['fixedwidth', 640, 1136]);
    return stage.y;
  };
  // At 640 wide the game takes 1136. Of 1236, 100 are left over and half is 50. Of 1336, 200 are
  // left, half is 100, and 100 more is added because 1336 exceeds twice the width, 1280.
  expect([placedOn(640, 1236), placedOn(640, 1336)]).toEqual([50, 200]);
});

describe('channels', () => {
  it.each([
    ['android', 'temp_android', 'type=android&name=temp&ver=1.0.0&reqtype=1'],
    ['android', 'temp_pc', ''],
    ['pc', 'sorvik_h5_web', 'type=sorvik_h5_web&name=sorvik_tule_h5_web&ver=1.0.0&reqtype=1'],
    ['windows', 'temp_pc', 'type=pc&name=temp&ver=1.0.0&reqtype=1'],
  ])('on %s, %s asks for its servers by "%s"', (host, channel, query) => {
    Object.assign(GameConfig, { os: host, LOGIN_PLATFORM: channel });
    const parameters = Object.entries(GameConfig.getChannelParam());
    expect(parameters.map((pair) => pair.join('=')).join('&')).toBe(query);
  });

  it.each([
    ['miravo_android', 'http', 'http', true],
    ['miravo_qq', 'https', 'https', true],
    ['corvane_android', 'https', 'http', true],
    ['kvt_web', 'http', 'https', true],
    ['temp_pc', 'http', 'http', false],
    ['unheard_of', 'http', 'http', false],
  ])('%s reaches its list by %s and its user centre by %s', (channel, list, userCentre, sdk) => {
    GameConfig.LOGIN_PLATFORM = channel;
    GameConfig.usercenterHost = 'centre:40000';
    expect(GameConfig.getChannelList()).toMatch(new RegExp(`^${list}://[^/]+/serverlist/channel$`));
    expect(GameConfig.usercenterUrl('api/login')).toBe(`${userCentre}://centre:40000/api/login`);
    expect(usesSdk(channel)).toBe(sdk);
  });

  it('are asked over https by a page that came over it, except at addresses of their own', () => {
    host.isSecure = true;
    const schemes = ['temp_pc', 'miravo_android'].map((channel) => {
      GameConfig.LOGIN_PLATFORM = channel;
      return [GameConfig.getChannelList(), GameConfig.usercenterUrl('')].map((url) => url.split(':')[0]);
    });
    // Reset before the expectation, so that a failure here can't leave later tests on a secure
    // page.
    host.isSecure = false;
    expect(schemes).toEqual([
      ['https', 'https'],
      ['http', 'https'],
    ]);
  });

  // Package 4324 is on the list for corvane_h5 and 4325 is not; VIP overrides the list, while
  // temp_pc needs no listed package.
  it.each([
    ['corvane_h5', '4324', false, 'HeroBreand_v'],
    ['corvane_h5', '4325', false, 'HeroBreand'],
    ['corvane_h5', '4324', true, 'HeroBreand'],
    ['temp_pc', '0', false, 'HeroBreand_v'],
  ])('%s, package %s, VIP %s shows heroes of %s', (channel, channelType, isVip, folder) => {
    Object.assign(GameConfig, { LOGIN_PLATFORM: channel, channelType, isVip });
    expect(GameConfig.getHeroBreandImagePath(7)).toBe(`sprites/${folder}/7.png`);
  });
});
