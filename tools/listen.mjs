// Writes sounds to WAV files, to be listened to, and prints length, peak and loudness: `node tools/listen.mjs coin mer_`.
import { mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import { createServer } from 'vite';

const folder = 'build/sounds';
const wanted = process.argv.slice(2);
if (!wanted.length) throw new Error('Say which: any part of a path, or "sound/" for all.');

const vite = await createServer({
  configFile: false,
  logLevel: 'error',
  optimizeDeps: { noDiscovery: true },
  server: { middlewareMode: true, ws: false },
});
const tables = readdirSync('resources/sound').map((file) => vite.ssrLoadModule(`/resources/sound/${file}`));
const sounds = Object.assign({}, ...(await Promise.all(tables)).map((table) => table.default));

mkdirSync(folder, { recursive: true });
for (const [path, clip] of Object.entries(sounds)) {
  if (!wanted.some((part) => path.includes(part))) continue;
  const work = clip.render();
  let step = work.next();
  while (!step.done) step = work.next();
  const file = `${folder}/${path.replace('sound/', '').replaceAll('/', '-')}.wav`;
  writeFileSync(file, wav(step.value, clip.rate));
  const samples = step.value.flatMap((side) => [...side]);
  const peak = samples.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
  const power = samples.reduce((sum, value) => sum + value * value, 0) / samples.length;
  const figures = [
    `${clip.seconds.toFixed(2)} s`,
    `peak ${peak.toFixed(2)}`,
    `${(10 * Math.log10(power)).toFixed(1)} dB`,
  ];
  console.log(file.padEnd(56), figures.join('  '));
}
await vite.close();

/** 16 bits, one or two sides. */
function wav(sides, rate) {
  const size = sides[0].length * sides.length * 2;
  const file = Buffer.alloc(44 + size);
  file.write('RIFF', 0);
  file.writeUInt32LE(36 + size, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(sides.length, 22);
  file.writeUInt32LE(rate, 24);
  file.writeUInt32LE(rate * sides.length * 2, 28);
  file.writeUInt16LE(sides.length * 2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(size, 40);
  let at = 44;
  for (let i = 0; i < sides[0].length; i++) {
    for (const side of sides) at = file.writeInt16LE(Math.round(side[i] * 32767), at);
  }
  return file;
}
