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
/** Where the fields of a packet's head begin, in bytes. */
const AT = { mark: 0, channel: 1, code: 2, id: 6, userId: 10, length: 14 };
/** Bytes before the body. */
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
    head.setUint8(AT.mark, MARK);
    head.setUint8(AT.channel, this.channel);
    head.setUint32(AT.code, this.code);
    head.setUint32(AT.id, this.id);
    head.setInt32(AT.userId, this.userId);
    head.setUint32(AT.length, this.bytes.length);
    packet.set(this.bytes, HEAD);
    return packet;
  }

  /** Fills the packet from received bytes; throws when they are cut short or are no packet. */
  readBuffer(packet: ArrayBuffer | Uint8Array) {
    const bytes = packet instanceof Uint8Array ? packet : new Uint8Array(packet);
    if (bytes.length < HEAD || bytes[AT.mark] !== MARK) throw new Error(`no packet: ${bytes.length} bytes`);
    const head = new DataView(bytes.buffer, bytes.byteOffset, HEAD);
    const length = head.getUint32(AT.length);
    if (length > LONGEST_BODY || bytes.length !== HEAD + length) {
      throw new Error(`packet ${head.getUint32(AT.code)} says ${length} bytes and has ${bytes.length - HEAD}`);
    }
    this.channel = head.getUint8(AT.channel);
    this.code = head.getUint32(AT.code);
    this.id = head.getUint32(AT.id);
    this.userId = head.getInt32(AT.userId);
    this.bytes = bytes.subarray(HEAD);
    return this;
  }
}
