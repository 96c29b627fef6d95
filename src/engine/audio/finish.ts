// The last steps of every sound: room around it, no standing offset, the right loudness, silence at both ends.

/** Work that can be spread over frames: it stops now and then, and ends with its result. */
export type Work<T> = Generator<undefined, T>;

const CHUNK = 8192; // samples between two stops

/** Seconds by which four walls shift what they throw back; without them the echoes flutter as in a tin can. */
const WALLS = [0.0047, 0.0036, 0.0127, 0.0093];
/** How much of a sound each wall throws back. */
const BOUNCE = 0.65;

/** Makes a sound denser without colouring it, a sample at a time. */
function scatter(rate: number) {
  const walls = WALLS.map((time) => ({ line: new Float32Array(Math.round(time * rate)), place: 0 }));
  return (sound: number) => {
    for (const wall of walls) {
      const { line, place } = wall;
      const back = line[place] as number;
      const kept = sound + BOUNCE * back;
      line[place] = kept;
      wall.place = place + 1 === line.length ? 0 : place + 1;
      sound = back - BOUNCE * kept;
    }
    return sound;
  };
}

/** Adds the echoes of a small hall, `seconds` long. In a loop, the end rings on into the beginning. */
export function* addRoom(sides: Float32Array[], rate: number, wet: number, seconds: number, loop: boolean): Work<void> {
  const size = sides[0]?.length ?? 0;
  const [left, right = left] = sides as [Float32Array, Float32Array?];
  const lines = [0.0297, 0.0371, 0.0411, 0.0437].map((time) => new Float32Array(Math.round(time * rate)));
  const [l0, l1, l2, l3] = lines as [Float32Array, Float32Array, Float32Array, Float32Array];
  const keep = lines.map((line) => 10 ** ((-3 * line.length) / rate / seconds)) as [number, number, number, number];
  const scattered = scatter(rate);
  // for each line: its place (p), and the dulled sound that it gives back (d); written out, as this runs for every sample
  let [p0, p1, p2, p3] = [0, 0, 0, 0];
  let [d0, d1, d2, d3] = [0, 0, 0, 0];
  // The end of a loop goes through the room first, to fill it with what is still ringing at the beginning.
  for (let at = loop ? -Math.min(size, Math.round(seconds * rate)) : 0; at < size; at++) {
    const from = at < 0 ? at + size : at;
    const sound = scattered(((left[from] as number) + (right[from] as number)) * 0.5);
    // Each echo loses some of its height.
    d0 += 0.6 * ((l0[p0] as number) - d0);
    d1 += 0.6 * ((l1[p1] as number) - d1);
    d2 += 0.6 * ((l2[p2] as number) - d2);
    d3 += 0.6 * ((l3[p3] as number) - d3);
    const half = (d0 + d1 + d2 + d3) * 0.5;
    l0[p0] = sound + (d0 - half) * keep[0];
    l1[p1] = sound + (d1 - half) * keep[1];
    l2[p2] = sound + (d2 - half) * keep[2];
    l3[p3] = sound + (d3 - half) * keep[3];
    if (++p0 === l0.length) p0 = 0;
    if (++p1 === l1.length) p1 = 0;
    if (++p2 === l2.length) p2 = 0;
    if (++p3 === l3.length) p3 = 0;
    if (at >= 0) {
      left[at] = (left[at] as number) + (d0 - d2) * wet;
      if (right !== left) right[at] = (right[at] as number) + (d1 - d3) * wet;
    }
    if (at % CHUNK === 0) yield;
  }
}

/** Brings the loudest fifth of a second, or the whole of a loop, to `loudness` (dB), and no peak above 0.85. */
export function* level(sides: Float32Array[], rate: number, loudness: number, loop: boolean): Work<void> {
  const window = Math.round(rate / 5);
  // The ear hears little of the bass and more of the heights; two filters weigh the sound like that.
  const bass = 1 - Math.exp((-2 * Math.PI * 120) / rate);
  const bright = 1 - Math.exp((-2 * Math.PI * 1700) / rate);
  const drop = 1 - 120 / rate;
  let loudest = 0;
  let peak = 0;
  for (const side of sides) {
    const size = side.length;
    const energy = new Float32Array(Math.ceil(size / window) * 4 + 4);
    let before = 0;
    let value = 0;
    let low = 0;
    let dull = 0;
    for (let at = loop ? -Math.min(size, window) : 0; at < size; at++) {
      const now = side[at < 0 ? at + size : at] as number;
      value = now - before + drop * value; // takes away a standing offset
      before = now;
      if (at < 0) continue;
      side[at] = value;
      peak = Math.max(peak, Math.abs(value));
      low += bass * (value - low);
      const middle = value - low;
      dull += bright * (middle - dull);
      const heard = middle + 0.6 * (middle - dull);
      const quarter = ((at * 4) / window) | 0;
      energy[quarter] = (energy[quarter] as number) + heard * heard;
      if (at % CHUNK === 0) yield;
    }
    if (loop) {
      loudest += energy.reduce((all, part) => all + part, 0) / size / sides.length;
      continue;
    }
    for (let i = 0; i < energy.length; i++) {
      let sum = 0; // of four quarters
      for (let j = i; j < i + 4; j++) sum += energy[j] ?? 0;
      loudest = Math.max(loudest, sum / window);
    }
  }
  const gain = loudest ? Math.min(10 ** (loudness / 20) / Math.sqrt(loudest), 0.85 / peak) : 0;
  for (const side of sides) {
    const fade = loop ? 0 : Math.min(side.length, Math.round(rate * 0.012));
    for (let at = 0; at < side.length; at++) {
      const left = side.length - 1 - at;
      side[at] = (side[at] as number) * gain * (left < fade ? left / fade : 1);
      if (at % (CHUNK * 4) === 0) yield;
    }
  }
}
