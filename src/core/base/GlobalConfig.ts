// What the build itself knows before anything else has spoken. The start-up replaces several of these values.
import { inBrowser } from '#engine/platform';
import { HEIGHT, WIDTH } from '#engine/stage';

/** Without addresses of their own, both servers are where the page comes from. */
const origin = inBrowser ? location.origin : 'http://localhost';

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
  web_url: (import.meta.env.VITE_WEB_URL as string | undefined) ?? origin,
  socket_url: (import.meta.env.VITE_SOCKET_URL as string | undefined) ?? `${origin.replace(/^http/, 'ws')}/socket`,
};
