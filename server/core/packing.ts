// Makes texts small on their way: a phone's line is slower than any processor.
import type { IncomingMessage } from 'node:http';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

/** Good enough, and ten times as quick as the best. */
const QUALITY = { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } };
/** Bytes that are not worth it. */
const SHORT = 1000;

const pressBrotli = promisify(brotliCompress);
const pressGzip = promisify(gzip);

/** What has been packed before, for those who name it. */
const kept = new Map<string, Promise<Buffer>>();

/** In the best way that the client takes. Under the same name, it is packed once. */
export async function packed({ headers }: IncomingMessage, bytes: Buffer, name?: string) {
  const accepted = String(headers['accept-encoding']);
  const way = /\bbr\b/.test(accepted) ? 'br' : /\bgzip\b/.test(accepted) ? 'gzip' : undefined;
  if (!way || bytes.length < SHORT) return { encoding: {}, body: bytes };
  const press = () => (way === 'br' ? pressBrotli(bytes, QUALITY) : pressGzip(bytes));
  const key = name && `${way} ${name}`;
  let body = key ? kept.get(key) : undefined;
  if (!body) {
    body = press();
    if (key) kept.set(key, body);
  }
  return { encoding: { 'Content-Encoding': way, Vary: 'Accept-Encoding' }, body: await body };
}
