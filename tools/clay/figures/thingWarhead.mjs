// A warhead, in six metals.
import { burning } from '../shapes/greatCannons.mjs';
import { moved, tube, turned } from '../shapes.mjs';

const SHINE = { gloss: 1.9, glow: 0.15 };
export const palettes = {
  bronze: { metal: 0.7, skin: '#d8742c', light: '#f09a50', nose: '#2fae3a', fin: '#2fae3a', band: '#ffe0b0' },
  silver: { skin: '#868c98', light: '#d4d8e0', nose: '#454c5c', fin: '#454c5c', band: '#ffffff' },
  gold: { metal: 0.7, skin: '#ffb000', light: '#ffe24e', nose: '#e8202c', fin: '#e8202c', band: '#fff3cf' },
  platinum: { skin: '#e4f6ff', light: '#ffffff', nose: '#10c4d0', fin: '#10c4d0', band: '#ffcc14' },
  diamond: { skin: '#1468ec', light: '#5cb8ff', nose: '#ffffff', fin: '#1450d0', band: '#ffffff' },
  violet: { skin: '#8a40e8', light: '#d8a8ff', nose: '#ffb000', fin: '#ffb000', band: '#ffcc14' },
};
export const layers = ({ metal = 0, skin, light, nose, fin, band }) => {
  const wing = (side) => ({ area: [[128 + side * 30, 112], [128 + side * 30, 112], [128 + side * 82, 168], [128 + side * 86, 216], [128 + side * 86, 216], [128 + side * 32, 192], [128 + side * 32, 192]], z: 0, round: 12, colour: fin, ...SHINE });
  const hoop = (y, r, fat) => tube([-1.5, -0.8, 0, 0.8, 1.5].map((a) => [128 + Math.sin(a) * r, y + Math.cos(a) * r * 0.2, Math.cos(a) * r + 2, fat]), band, band, SHINE);
  return { body: moved(turned([
    ...burning([[[128, 206, 0, 36], [128, 236, 0, 28], [128, 276, 0, 2]]], -20, [['#ffb414', '#ffcc2a'], ['#ffe45a', '#fff08a'], ['#fff6c0', '#ffffff']]),
    wing(-1), wing(1),
    { way: [[128, 172, 0, 42], [128, 112, 0, 54], [128, 58, 0, 43], [128, 16, 0, 23], [128, -10, 0, 8]], colour: skin, tip: light, ...SHINE, metal },
    tube([[128, 0, 0, 84], [128, 1, 0, 84]], nose, nose, { paint: true, cut: [0, 1, 52], ...SHINE, metal: 0 }),
    hoop(50, 43, 8),
    tube([[128, 128, 48, 4], [128, 168, 50, 13], [128, 210, 42, 13]], fin, fin, SHINE),
  ], 128, 128, 42, 1.02), 8, -3) };
};
