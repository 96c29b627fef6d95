// The settings of this build that the phone's app and the pay service know it by.
const page = typeof location === 'undefined' ? 'http://localhost' : location.origin;
const LOGIN = (import.meta.env.VITE_WEB_URL as string | undefined) ?? page;

export const Constans = {
  // roots of services
  WWWPAYURL: (import.meta.env.VITE_PAY_URL as string | undefined) ?? page,
  WWWAPIURL: (import.meta.env.VITE_API_URL as string | undefined) ?? LOGIN,
  LOGINURL: LOGIN,

  /** Through whom the game came to the player. */
  SPERDID: 60268635,
  /** Spare: nothing uses it at present. */
  ACC_PREFIX: 'QV',
  NICK_PREFIX: 'QV',
  /** The game's own accounts. */
  LGOINTYPE: 1,
  SERVERTYPE: 'A',
};
