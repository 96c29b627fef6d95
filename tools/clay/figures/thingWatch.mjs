// A watch: clever, for sports, or for diving.
import { lit } from '../shapes/panes.mjs';
import { ball, line, ring, tube } from '../shapes.mjs';

export const palettes = {
  clever: { strap: ['#7a34d8', '#b884ff'], rim: '#e4eefa', dial: '#1a1646', hands: '#7fe8ff' },
  sport: { strap: ['#2fae3a', '#a6f06a'], rim: '#ff9d1c', dial: '#fff8e6', hands: '#e8202c' },
  diving: { strap: ['#1e50b8', '#5ab0ff'], rim: '#ffcc14', dial: '#0e6a9c', hands: '#ffffff' },
};
export const layers = ({ strap, rim, dial, hands }) => ({ body: [
  { area: [[92, 6], [92, 6], [164, 6], [164, 6], [178, 90], [178, 166], [164, 250], [164, 250], [92, 250], [92, 250], [78, 166], [78, 90]], z: -20, round: 16, ...lit(strap, { glow: 0.1 }) },
  ...[26, 44, 214, 232].map((y) => line([[112, y], [144, y]], strap[0], 4)),
  tube([[214, 118, 0, 13], [220, 138, 0, 13]], rim, rim, { gloss: 1.6 }),
  ball(128, 128, -20, 78, dial, { flat: 0.5, gloss: 1.4 }),
  { way: ring(128, 128, 14, 74, 17), colour: rim, gloss: 1.8, glow: 0.1 },
  ball(128, 128, 0, 58, dial, { paint: true, glow: 0.3, gloss: 1.4 }),
  ...[0, 1, 2, 3].map((i) => ball(128 + Math.cos((i * Math.PI) / 2) * 46, 128 + Math.sin((i * Math.PI) / 2) * 46, 0, 6, hands, { paint: true, glow: 0.8 })),
  line([[128, 128], [128, 92]], hands, 6, { glow: 0.8 }), line([[128, 128], [154, 142]], hands, 6, { glow: 0.8 }), ball(128, 128, 0, 9, hands, { paint: true, glow: 0.8 }),
] });
