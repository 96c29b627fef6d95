// The settings of this build that the phone's app and the pay service know it by.
import { SERVERS } from '../../base/servers';

export const Constans = {
  // roots of services
  WWWPAYURL: SERVERS.pay,
  WWWAPIURL: SERVERS.web,
  LOGINURL: SERVERS.web,

  /** Through whom the game came to the player. */
  SPERDID: 60268635,
  /** Spare: nothing uses it at present. */
  ACC_PREFIX: 'QV',
  NICK_PREFIX: 'QV',
  /** The game's own accounts. */
  LGOINTYPE: 1,
  SERVERTYPE: 'A',
};
