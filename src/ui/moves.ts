// How things move: a small catalogue, so that the whole game moves alike. The first part gives tracks for clips, the
// second motions for a single node.
import { Animation, type Channel, type Clip, type Key, type Track } from '#engine/clips';
import { backIn, backOut, linear, quadOut, sineIn, sineInOut, sineOut } from '#engine/ease';
import { lerp } from '#engine/geometry';
import { during, type Motion, scaleTo, sequence } from '#engine/motion';
import { type Item, type Node, nodeOf } from '#engine/node';
import { Label } from '#engine/text/label';

// ── coming and going ──

/** Grows out of nothing, a little too far, and settles. */
export const popIn = (seconds = 0.35): Track => ({
  scale: [
    [0, 0.3],
    [seconds, 1, backOut],
  ],
  opacity: [
    [0, 0],
    [seconds * 0.3, 1],
  ],
});

export const popOut = (seconds = 0.25): Track => ({
  scale: [
    [0, 1],
    [seconds, 0.3, backIn],
  ],
  opacity: [
    [seconds * 0.6, 1],
    [seconds, 0],
  ],
});

/** Falls in from above and lands softly. */
export const dropIn = (height = 200, seconds = 0.5): Track => ({
  y: [
    [0, height],
    [seconds, 0, backOut],
  ],
  opacity: [
    [0, 0],
    [seconds * 0.3, 1],
  ],
});

// ── calling for attention ──

/** Hops twice, lower the second time, and gives way as it lands. */
export const bounce = (height = 24, seconds = 0.7): Track => ({
  y: [
    [0, 0],
    [seconds * 0.3, height, quadOut],
    [seconds * 0.6, 0, sineIn],
    [seconds * 0.75, height * 0.25, quadOut],
    [seconds * 0.9, 0, sineIn],
  ],
  scaleY: [
    [seconds * 0.55, 1],
    [seconds * 0.62, 0.88],
    [seconds * 0.75, 1],
    [seconds, 1],
  ],
});

/** Dwindling swings around a value. */
function swings(reach: number, seconds: number, times: number): Key[] {
  const keys: Key[] = [[0, 0]];
  for (let i = 0; i < times; i++) {
    const swing = reach * (1 - i / times) * (i % 2 ? -1 : 1);
    keys.push([(seconds * (i + 0.5)) / times, swing, sineInOut]);
  }
  return [...keys, [seconds, 0, sineInOut]];
}

/** Rocks to and fro, as a bell does. */
export const wobble = (degrees = 12, seconds = 0.8): Track => ({ angle: swings(degrees, seconds, 5) });

/** Says no, or trembles under a blow. */
export const shake = (reach = 10, seconds = 0.4): Track => ({ x: swings(reach, seconds, 6) });

// ── living on, in a loop ──

/** There and back again. */
const wave = (rest: number, top: number, seconds: number): Key[] => [
  [0, rest],
  [seconds / 2, top, sineInOut],
  [seconds, rest, sineInOut],
];

export const pulse = (scale = 1.08, seconds = 0.9): Track => ({ scale: wave(1, scale, seconds) });
/** For lights: they swell and fade. */
export const glowing = (seconds = 1.6): Track => ({
  opacity: wave(0.45, 1, seconds),
  scale: wave(0.92, 1.08, seconds),
});
export const floating = (height = 8, seconds = 2.8): Track => ({ y: wave(0, height, seconds) });
/** Clockwise, once in that time. */
export const spin = (seconds = 3): Track => ({
  angle: [
    [0, 0],
    [seconds, -360],
  ],
});
/** Turns like a coin around its upright axis. */
export const flip = (seconds = 0.9): Track => ({
  scaleX: [
    [0, 1],
    [seconds / 2, -1, sineInOut],
    [seconds, 1, sineInOut],
  ],
});

// ── putting them together ──

/** The same, some seconds later; until then, the node stands as the movement begins. */
export function later(seconds: number, track: Track): Track {
  const moved: { [channel in Channel]?: readonly Key[] } = {};
  for (const [channel, keys] of Object.entries(track)) {
    moved[channel as Channel] = keys.map(([time, value, ease]) => [time + seconds, value, ease ?? linear] as const);
  }
  return moved;
}

const lastTime = (track: Track) => Math.max(0, ...Object.values(track).map((keys) => keys[keys.length - 1]?.[0] ?? 0));

/** A clip of movements by the path of their nodes, as long as the longest of them unless told otherwise. */
export function clip<Event extends string = never>(
  tracks: Track | { readonly [path: string]: Track },
  more: Partial<Omit<Clip<Event>, 'tracks'>> = {},
): Clip<Event> {
  const byPath = isTrack(tracks) ? { '': tracks } : (tracks as { [path: string]: Track });
  return { length: Math.max(0, ...Object.values(byPath).map(lastTime)), ...more, tracks: byPath };
}

const isTrack = (tracks: object): tracks is Track => Object.values(tracks).some(Array.isArray);

/** Moves something whenever it is on the screen; in a loop, unless told otherwise. */
export function moving<T extends Item>(item: T, tracks: Parameters<typeof clip>[0], more?: Partial<Clip<never>>): T {
  const animation = nodeOf(item).addComponent(new Animation({ moving: clip(tracks, { loop: true, ...more }) }));
  animation.autoplay = true;
  return item;
}

// ── motions ──

/** Takes good news: swells, and settles with a little spring. */
export const swell = (to = 1.25): Motion => sequence(scaleTo(0.1, to), scaleTo(0.3, 1, 1, backOut));

/** Counts a label from the amount that it shows to another; `write` may set commas. */
export const countUp = (to: number, seconds = 0.8, write: (amount: number) => number | string = Number): Motion =>
  during(
    seconds,
    (node) => {
      if (!(node instanceof Label)) return () => {};
      const from = Number(node.text.replaceAll(',', '')) || 0;
      return (part) => {
        node.text = write(Math.round(lerp(from, to, part)));
      };
    },
    quadOut,
  );

/** Flies in a bow to another node, wherever that is by then, and arrives small. */
export const flyHome = (home: Node, seconds = 0.7): Motion =>
  during(
    seconds,
    (node) => {
      const from = node.toWorld(0, 0);
      const { scale } = node;
      return (part) => {
        const to = home.toWorld(0, 0);
        const aside = sineOut(part) * (1 - part) * 0.5;
        const x = lerp(from.x, to.x, part) - (to.y - from.y) * aside;
        const y = lerp(from.y, to.y, part) + (to.x - from.x) * aside;
        const place = node.parent?.toLocal({ x, y });
        if (place) node.setPosition(place.x, place.y);
        node.scale = scale * lerp(1, 0.6, part ** 3);
      };
    },
    sineIn,
  );
