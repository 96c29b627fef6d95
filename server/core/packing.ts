// Compresses what is sent: a phone's connection is slower than any processor.
import type { IncomingMessage } from 'node:http';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

/** Nearly as small as the best quality makes it, and ten times as fast. */
const QUALITY = { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } };
/** Texts with fewer bytes are sent as they are. */
const SHORT = 1000;

const pressBrotli = promisify(brotliCompress);
const pressGzip = promisify(gzip);

/** Texts that are compressed already, by name. */
const kept = new Map<string, Promise<Buffer>>();

/** Compressed in the best way that the client understands. What has a name is compressed only once. */
export async function packed({ headers }: IncomingMessage, bytes: Buffer, name?: string) {
  const accepted = String(headers['accept-encoding']).split(/\W+/);
  const way = (['br', 'gzip'] as const).find((one) => accepted.includes(one));
  if (!way || bytes.length < SHORT) return { encoding: {}, body: bytes };
  const key = `${way} ${name}`;
  const body = kept.get(key) ?? (way === 'br' ? pressBrotli(bytes, QUALITY) : pressGzip(bytes));
  if (name) kept.set(key, body);
  return { encoding: { 'Content-Encoding': way, Vary: 'Accept-Encoding' }, body: await body };
}
