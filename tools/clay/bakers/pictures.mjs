// Square pictures of one piece: ordinary fish, things, persons, and the great ones as they look on signs and cards.
import { readdirSync, writeFileSync } from 'node:fs';
import { CLOSE_UPS, PUPPETS, SERPENTS, SIZES, SWIMMERS, swimmerSize } from '../cast.mjs';
import { atRest, FIGURES, figureOf, inSquare, palettesOf } from '../figures.mjs';
import { save } from '../pixels.mjs';

/** Pixels for a unit of the game. */
const SHARP = 2;

const isCannon = (figure) => figure.startsWith('cannon');
const isGreat = (figure) => figure in PUPPETS || figure in SERPENTS || isCannon(figure);
const isThing = (figure) => /^(thing|portrait|guide)/.test(figure);
const kindOf = (figure) => /^(cannon|portrait)/.exec(figure)?.[0] ?? (isGreat(figure) ? 'great' : 'thing');

export const jobs = async () => {
  const all = await palettesOf(FIGURES.filter((figure) => isThing(figure) || isGreat(figure) || figure in SWIMMERS));
  const near = all.filter(({ name }) => name in CLOSE_UPS);
  return [...all, ...near.map((job) => ({ ...job, name: `${job.name}Close`, size: CLOSE_UPS[job.name] }))];
};

export async function bake(job, file) {
  const { figure: name, name: picture, palette } = job;
  const figure = await figureOf(name, palette);
  const size = (job.size ?? swimmerSize(job) ?? SIZES[picture] ?? SIZES[kindOf(name)]) * SHARP;
  // fish and things have their frames as they were modelled; great ones are cut to what is there
  const still = isGreat(name) ? inSquare(figure, size) : atRest(figure, size / Math.max(...figure.size));
  return save(still, `${file}.webp`);
}

/** Their names, for the compiler: the game finds the files by their place. */
export function finish(folder) {
  const files = readdirSync(folder).filter((file) => file.endsWith('.webp'));
  const names = files.map((file) => `'${file.replace('.webp', '')}'`).sort();
  writeFileSync(
    `${folder}/index.ts`,
    `// Written by \`npm run clay\`.\nexport type Modelled = ${names.join(' | ')};\n`,
  );
}
