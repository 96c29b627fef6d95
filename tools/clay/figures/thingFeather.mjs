// A feather of the desert queen: linen, lapis or gold.
import { ball, tube } from '../shapes.mjs';

export const palettes = {
  linen: { vane: '#dff0ff', tip: '#ffffff', quill: '#ffb81c' },
  lapis: { vane: '#1c34d0', tip: '#4a78ff', quill: '#ffd75a' },
  gold: { vane: '#ffa81c', tip: '#fff08a', quill: '#fffbe0' },
};
export const layers = ({ vane, tip, quill }) => ({
  body: [
    tube([[74, 196, 0, 16], [96, 150, 6, 36], [138, 96, 8, 42], [186, 48, 4, 32], [222, 20, 0, 8]], vane, tip, { flat: 0.4, gloss: 1.3, glow: 0.15 }),
    tube([[34, 240, 16, 7], [78, 190, 22, 7], [128, 116, 30, 5.5], [194, 44, 22, 2.5]], quill, quill, { gloss: 1.8, glow: 0.2 }),
    ball(34, 240, 16, 8, quill, { gloss: 1.8 }),
  ],
});
