// A packet: who it is for, what it asks or tells, and the message that it carries. Client and server build and read it.

/** Channels. */
export const LOCAL = 0;
export const LOGINCODE = 1;
export const GAMECODE = 2;
/** Answers of web commands, which never travel on the socket. */
export const WEBCODE = 3;

/** The server ends the game part of the connection. */
export const CLOSEGAMECODE = 90001;

const MARK = 0x46;
/** Mark, channel, command, packet id, user id, length of the body. */
const HEAD = 18;

/** Larger bodies are taken for broken ones. */
const LONGEST_BODY = 1 << 20;

const NOTHING = new Uint8Array();

export class FBMessage {
  channel = LOCAL;
  /** Command number or notice. */
  code = 0;
  /** A request's own number, which its answer carries again; 0 for everything that nobody asked for. */
  id = 0;
  userId = -1;
  bytes: Uint8Array = NOTHING;

  getSendBuffer(): Uint8Array<ArrayBuffer> {
    const packet = new Uint8Array(HEAD + this.bytes.length);
    const head = new DataView(packet.buffer);
    head.setUint8(0, MARK);
    head.setUint8(1, this.channel);
    head.setUint32(2, this.code);
    head.setUint32(6, this.id);
    head.setInt32(10, this.userId);
    head.setUint32(14, this.bytes.length);
    packet.set(this.bytes, HEAD);
    return packet;
  }

  /** Fills the packet from received bytes; throws when they are cut short or are no packet. */
  readBuffer(packet: ArrayBuffer | Uint8Array) {
    const bytes = packet instanceof Uint8Array ? packet : new Uint8Array(packet);
    if (bytes.length < HEAD || bytes[0] !== MARK) throw new Error(`no packet: ${bytes.length} bytes`);
    const head = new DataView(bytes.buffer, bytes.byteOffset, HEAD);
    const length = head.getUint32(14);
    if (length > LONGEST_BODY || bytes.length !== HEAD + length) {
      throw new Error(`packet ${head.getUint32(2)} says ${length} bytes and has ${bytes.length - HEAD}`);
    }
    this.channel = head.getUint8(1);
    this.code = head.getUint32(2);
    this.id = head.getUint32(6);
    this.userId = head.getInt32(10);
    this.bytes = bytes.subarray(HEAD);
    return this;
  }
}
