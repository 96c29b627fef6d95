// Reads the codes that the server sends to phones and mail boxes. In tests, they stand in its output.
import { vi } from 'vitest';

/** Starts reading. The function that it returns gives the last code that was sent to an address. */
export function readCodes() {
  const lines = vi.spyOn(console, 'info').mockImplementation(() => {});
  return (to: string) => {
    const line = lines.mock.calls.map(([text]) => String(text)).findLast((text) => text.startsWith(`code for ${to}: `));
    return /: (\d{6}) /.exec(line ?? '')?.[1] ?? 'none';
  };
}
