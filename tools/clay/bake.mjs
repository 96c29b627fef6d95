// npm run clay [name …]   models figures and bakes them into the pictures that the game shows: all of them, those that are named, or
// all of a kind, such as `pictures`.
// What lies where:
//   figures/    whoever and whatever can be shown, as tables of lumps; seas/ what stands in the waters
//   cast.mjs    how large each is shown, and how it moves: a new figure needs a row
//   shapes.mjs  what figures are put together from: eyes, fins, crowns; shapes/ also has what only cannons, persons, furs, boxes or seas share
//   modeller/   makes pictures of lumps; clay.mjs tells what a lump can be
//   bakers/     one for each folder of src/ui/cast/, which tells how large each picture has become; and `hits`, which finds out where
//               shots meet a figure
//   figures.mjs, sheets.mjs and pixels.mjs are what all bakers use.
import { fork } from 'node:child_process';
import { mkdirSync, readdirSync, rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';

/** Where the pictures lie. */
export const CAST = fileURLToPath(new URL('../../src/ui/cast/', import.meta.url));

const own = fileURLToPath(import.meta.url);
/** Each has a baker. */
const kinds = readdirSync(new URL('bakers', import.meta.url)).map((file) => file.replace('.mjs', ''));
const bakerOf = (kind) => import(`./bakers/${kind}.mjs`);

/** The jobs of all bakers: { kind, name, … }; their names are those of the pictures. */
async function jobsFor(names) {
  const jobs = [];
  for (const kind of kinds) {
    const { jobs: those } = await bakerOf(kind);
    for (const job of await those()) jobs.push({ kind, ...job });
  }
  const means = (name) => (job) => [job.name, job.figure, job.kind].includes(name);
  const unknown = names.filter((name) => !jobs.some(means(name)));
  if (unknown.length) throw new Error(`There is no ${unknown.join(', ')}: has each a row in cast.mjs?`);
  return names.length ? jobs.filter((job) => names.some((name) => means(name)(job))) : jobs;
}

async function bakeAll(names) {
  const started = Date.now();
  const jobs = await jobsFor(names);
  for (const kind of kinds) {
    if (!names.length) rmSync(`${CAST}${kind}`, { recursive: true, force: true });
    mkdirSync(`${CAST}${kind}`, { recursive: true });
  }
  const count = jobs.length;
  const work = async () => {
    const worker = fork(own, ['worker']);
    for (let job = jobs.shift(); job; job = jobs.shift()) {
      const told = await new Promise((done, failed) => {
        worker.removeAllListeners();
        worker.once('message', done).once('exit', () => failed(new Error(`${job.kind} ${job.name} failed`)));
        worker.send(job);
      });
      console.log(told);
    }
    worker.removeAllListeners().disconnect();
  };
  await Promise.all(Array.from({ length: Math.min(count, availableParallelism()) }, work));
  for (const kind of kinds) await (await bakerOf(kind)).finish?.(`${CAST}${kind}`);
  console.log(`${count} done in ${Math.round((Date.now() - started) / 1000)} s`);
}

if (process.argv[2] === 'worker') {
  process.on('message', async (job) => {
    const made = await (await bakerOf(job.kind)).bake(job, `${CAST}${job.kind}/${job.name}`);
    process.send(`${job.kind} ${job.name}: ${typeof made === 'number' ? `${(made / 1024).toFixed(1)} KB` : made}`);
  });
} else if (process.argv[1] === own) {
  await bakeAll(process.argv.slice(2));
}
