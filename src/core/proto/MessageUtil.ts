// Builds packets and numbers them.
import { platform } from '#engine/platform';
import { FBMessage } from './FBMessage';

/** Local notices of the socket. */
export const OPENSUCC = 80001;
export const CLOSECODE = 80002;
export const ERRORCODE = 80003;
/** The server is ready for what waits. */
export const READYSUCC = 80004;

/** They begin anywhere: who holds a player's old token must not guess which answers he could still ask for. */
let lastId = Number.parseInt(platform.secret(4), 16) >>> 1;

export const MessageUtil = {
  /** The number of a new request. */
  newId: () => ++lastId,

  /** A packet; unless told otherwise, with a number of its own. */
  buildPbMessage(channel: number, code: number, userId: number, bytes?: Uint8Array | null, id = ++lastId) {
    const packet = new FBMessage();
    packet.channel = channel;
    packet.code = code;
    packet.id = id;
    packet.userId = userId;
    if (bytes) packet.bytes = bytes;
    return packet;
  },

  /** An empty packet, to be filled from received bytes. */
  buildPbMessageForNoData: () => new FBMessage(),
};
