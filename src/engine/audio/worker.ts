// Runs beside the game, as a worker: it is given the notes of sounds, and gives back their samples.
import { type Clip, Effect } from './clip';
import { type Asked, Maker } from './maker';
import { Music } from './music';

const channel = new MessageChannel();
let goOn = () => {};
channel.port1.onmessage = () => goOn();

/** Works without pauses, and looks only for what else is asked for: a timer would wait longer than that takes. */
const maker = new Maker(
  () => performance.now(),
  (_, fn) => {
    goOn = fn;
    channel.port2.postMessage(0);
  },
);

/** Those under way. */
const clips = new Map<number, Clip>();

globalThis.onmessage = ({ data: { id, clip: notes, urgent } }: MessageEvent<Asked>) => {
  const known = clips.get(id);
  const clip = known ?? Object.setPrototypeOf(notes, ('song' in notes ? Music : Effect).prototype);
  clips.set(id, clip);
  maker.make(clip, urgent, ({ sides }) => {
    if (clips.delete(id)) postMessage({ id, sides }, { transfer: sides.map(({ buffer }) => buffer) });
  });
};
