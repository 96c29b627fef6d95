// What the build itself knows before anything else has spoken. The start-up replaces several of these values.
import { HEIGHT, WIDTH } from '#engine/stage';
import { SERVERS } from './servers';

export const GlobalConfig = {
  version: '1.1.0.2',
  /** Of the scripts. */
  jsVersion: '1.1.0.1',
  /** Of the resources. */
  resVersion: '1.1.0.1',

  /** Through whom the game came to the player. */
  channelId: 10001,
  channelName: '官网专区',
  /** Begins the names of new accounts. */
  nick_prefix: 'gw',

  /** The makers' account, which players can follow. */
  followAccount: 'DeepSeaGunners',
  /** Opens the messenger that has it. */
  messengerUrl: 'weixin://',

  /** Spare: nothing uses it at present. */
  SCREEN_WIDTH: WIDTH,
  /** Spare: nothing uses it at present. */
  SCREEN_HEIGHT: HEIGHT,

  /** Root of all web commands, without a "/" at its end. */
  web_url: SERVERS.web,
  socket_url: SERVERS.socket,
};
