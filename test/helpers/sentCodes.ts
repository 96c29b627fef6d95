// What the server sends to phones and mail boxes, as a test reads it: in the server's output.
import { vi } from 'vitest';

/** Begins to read; the result gives the last code that went to an address. */
export function readCodes() {
  const lines = vi.spyOn(console, 'info').mockImplementation(() => {});
  return (to: string) => {
    const line = lines.mock.calls.map(([text]) => String(text)).findLast((text) => text.startsWith(`code for ${to}: `));
    return /: (\d{6}) /.exec(line ?? '')?.[1] ?? 'none';
  };
}
