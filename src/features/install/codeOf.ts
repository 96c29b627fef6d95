// Paints an address as a QR code.
import { encode } from 'uqr';
import { once, painted, wash } from '#ui/paint';

/** The side of each square of the code, in pixels. With sharp edges, the code is easier to read. */
const SQUARE = 8;

export const codeOf = once((address: string) => {
  const { data, size } = encode(address, { ecc: 'M', border: 2 });
  return painted(size * SQUARE, size * SQUARE, 0, (ctx) => {
    wash(ctx, [0, 0, size * SQUARE, size * SQUARE], '#fff');
    data.forEach((row, y) => {
      row.forEach((isDark, x) => {
        if (isDark) wash(ctx, [x * SQUARE, y * SQUARE, SQUARE, SQUARE], '#0a2c5c');
      });
    });
  });
});
