// Fetches a file from outside, and gives up on one that is too large or does not come on.
import { platform } from '../platform';
import type { Bytes } from './host';

/** Milliseconds without a byte after which the line counts as cut. */
const SILENCE = 15_000;

/** Bytes so far, and how many there will be; 0 while that is not known. */
export type Received = (bytes: number, expected: number) => unknown;

/** The file; nothing when it can't be had now, or is larger than `limit` bytes. */
export async function download(address: string, limit: number, received?: Received): Promise<Bytes | undefined> {
  const stop = new AbortController();
  let heard = true;
  const watch = platform.setInterval(() => {
    if (!heard) stop.abort();
    heard = false;
  }, SILENCE);
  try {
    // never from what is stored: that is the version to be replaced
    const response = await platform.fetch(address, { cache: 'no-store', signal: stop.signal });
    if (!response.ok || !response.body) return undefined;
    const expected = Number(response.headers.get('Content-Length')) || 0;
    const chunks: Uint8Array[] = [];
    let size = 0;
    const reader = response.body.getReader();
    for (let part = await reader.read(); !part.done; part = await reader.read()) {
      heard = true;
      size += part.value.length;
      if (size > limit) {
        stop.abort();
        return undefined;
      }
      chunks.push(part.value);
      received?.(size, expected);
    }
    return joined(chunks, size);
  } catch {
    return undefined;
  } finally {
    platform.clearInterval(watch);
  }
}

function joined(chunks: readonly Uint8Array[], size: number) {
  const whole = new Uint8Array(size);
  let at = 0;
  for (const chunk of chunks) {
    whole.set(chunk, at);
    at += chunk.length;
  }
  return whole;
}
