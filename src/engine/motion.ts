// Motions: what a node does over time, built from small pieces and run with `node.run(...)`.
import { type Ease, linear } from './ease';
import { guarded } from './frame';
import { clamp, lerp } from './geometry';
import type { Node } from './node';

/** Takes the seconds that have passed; gives the seconds that are left over once it is done, -1 before. */
export type Running = (dt: number) => number;
export type Motion = (node: Node) => Running;

/** Any motion that lasts: `begin` looks at the node when its turn comes and gives what to do at each part of the way. */
export const during =
  (seconds: number, begin: (node: Node) => (part: number) => void, ease: Ease = linear): Motion =>
  (node) => {
    let time = 0;
    let go: ((part: number) => void) | undefined;
    return (dt) => {
      go ??= begin(node);
      time += dt;
      const part = seconds > 0 ? clamp(time / seconds, 0, 1) : 1;
      go(ease(part));
      return part === 1 ? time - seconds : -1;
    };
  };

// ── order ──

export const sequence =
  (...motions: Motion[]): Motion =>
  (node) => {
    let next = 0;
    let running: Running | undefined;
    return (dt) => {
      let left = dt;
      while (node.goesOn && next < motions.length) {
        running ??= motions[next]!(node);
        left = running(left);
        if (left < 0) return -1;
        running = undefined;
        next++;
      }
      return left;
    };
  };

/** All at once; it lasts as long as the longest. */
export const parallel =
  (...motions: Motion[]): Motion =>
  (node) => {
    let running = motions.map((motion) => motion(node));
    return (dt) => {
      let left = dt;
      running = running.filter((run) => {
        const over = run(dt);
        if (over >= 0) left = Math.min(left, over);
        return over < 0;
      });
      return running.length ? -1 : left;
    };
  };

export const repeat = (times: number, motion: Motion): Motion =>
  times === Number.POSITIVE_INFINITY ? forever(motion) : sequence(...Array<Motion>(times).fill(motion));

/** What a long pause has missed is not made up for: a round that ends in it is followed by a single new one. */
export const forever =
  (motion: Motion): Motion =>
  (node) => {
    let running = motion(node);
    return (dt) => {
      let given = dt;
      let left = running(given);
      while (node.goesOn && left >= 0) {
        running = motion(node);
        if (left === given) return -1; // it takes no time: once a frame is enough
        given = Math.min(left, MOST_MADE_UP);
        left = running(given);
      }
      return -1;
    };
  };

/** Seconds; more than a slow frame takes. */
const MOST_MADE_UP = 0.1;

export const delay = (seconds: number): Motion => during(seconds, () => () => {});

/** Takes no time. If it fails, that is reported, and what comes next still comes. */
export const call =
  (fn: (node: Node) => void): Motion =>
  (node) =>
  (dt) => {
    guarded(() => fn(node));
    return dt;
  };

/**
 * For what is told step by step: `await played(node, fadeIn(1))` goes on when all of it is over; never when the node ends
 * before, so that nothing goes on without it.
 */
export const played = (node: Node, ...motions: Motion[]) =>
  new Promise<void>((over) =>
    node.run(
      sequence(
        ...motions,
        call(() => over()),
      ),
    ),
  );

// ── places ──

export const moveTo = (seconds: number, x: number, y: number, ease?: Ease): Motion =>
  during(
    seconds,
    (node) => {
      const { x: fromX, y: fromY } = node;
      return (part) => node.setPosition(lerp(fromX, x, part), lerp(fromY, y, part));
    },
    ease,
  );

/** Relative motions add up: each moves the node by its own share, wherever others have taken it. */
export const moveBy = (seconds: number, x: number, y: number, ease?: Ease): Motion =>
  byShares(seconds, (node, share) => node.setPosition(node.x + x * share, node.y + y * share), ease);

function byShares(seconds: number, move: (node: Node, share: number) => void, ease?: Ease): Motion {
  return during(
    seconds,
    (node) => {
      let done = 0;
      return (part) => {
        move(node, part - done);
        done = part;
      };
    },
    ease,
  );
}

/** Hops of that height, on a way of x, y. */
export const jumpBy = (seconds: number, x: number, y: number, height: number, jumps = 1): Motion =>
  during(seconds, (node) => {
    let [doneX, doneY] = [0, 0];
    return (part) => {
      const hop = (part * jumps) % 1;
      const [nowX, nowY] = [x * part, y * part + height * 4 * hop * (1 - hop)];
      node.setPosition(node.x + nowX - doneX, node.y + nowY - doneY);
      [doneX, doneY] = [nowX, nowY];
    };
  });

type Place = readonly [x: number, y: number];

/** Along a curve that bends towards one or two points, to the last one. */
export const curveTo = (
  seconds: number,
  points: readonly [Place, Place] | readonly [Place, Place, Place],
  ease?: Ease,
) =>
  during(
    seconds,
    (node) => {
      const from: Place = [node.x, node.y];
      return (part) => node.setPosition(alongCurve(part, from, points, 0), alongCurve(part, from, points, 1));
    },
    ease,
  );

function alongCurve(t: number, from: Place, points: readonly Place[], axis: 0 | 1) {
  const u = 1 - t;
  const [a, b, c] = [points[0]![axis], points[1]![axis], points[2]?.[axis]];
  if (c === undefined) return u * u * from[axis] + 2 * u * t * a + t * t * b;
  return u ** 3 * from[axis] + 3 * u * u * t * a + 3 * u * t * t * b + t ** 3 * c;
}

// ── looks ──

export const scaleTo = (seconds: number, x: number, y = x, ease?: Ease): Motion =>
  during(
    seconds,
    (node) => {
      const { scaleX, scaleY } = node;
      return (part) => node.setScale(lerp(scaleX, x, part), lerp(scaleY, y, part));
    },
    ease,
  );

/** Whole turns count: from 0 to 720 are two. */
export const rotateTo = (seconds: number, angle: number, ease?: Ease): Motion =>
  during(
    seconds,
    (node) => {
      const from = node.angle;
      return (part) => {
        node.angle = lerp(from, angle, part);
      };
    },
    ease,
  );

export const rotateBy = (seconds: number, angle: number, ease?: Ease): Motion =>
  byShares(
    seconds,
    (node, share) => {
      node.angle += angle * share;
    },
    ease,
  );

export const fadeTo = (seconds: number, opacity: number, ease?: Ease): Motion =>
  during(
    seconds,
    (node) => {
      const from = node.opacity;
      return (part) => {
        node.opacity = lerp(from, opacity, part);
      };
    },
    ease,
  );
export const fadeIn = (seconds: number) => fadeTo(seconds, 255);
export const fadeOut = (seconds: number) => fadeTo(seconds, 0);

const channels = (colour: number) => [colour >> 16, (colour >> 8) & 255, colour & 255] as const;

/** Colours what the node itself shows. */
export const tintTo = (seconds: number, tint: number): Motion =>
  during(seconds, (node) => {
    const from = channels(node.tint);
    const to = channels(tint);
    return (part) => {
      const [red, green, blue] = from.map((channel, i) => Math.round(lerp(channel, to[i]!, part)));
      node.tint = (red! << 16) | (green! << 8) | blue!;
    };
  });

// ── hiding and ending ──

export const hide = () =>
  call((node) => {
    node.active = false;
  });
export const leave = () => call((node) => node.destroy());
