// The poster behind the rank that a match has brought: the better the rank, the more of a feast it is.
import type { Track } from '#engine/clips';
import { sineInOut } from '#engine/ease';
import { frame } from '#engine/frame';
import { Node } from '#engine/node';
import { bounce, face, group, icon, moving, type PictureName, rays, type Size, spin } from '#ui';
import { fillBox, once, painted, radialGradient, strokeBox } from '#ui/paint';
import { shower } from '#ui/table';
import { medals } from './contestArt';

/** The border, the ground from the light outwards, and the rays. */
const LOOKS = {
  first: [
    '#ffe27a',
    ['#fff0a0', '#ffa62e', '#8f30e6', '#6a28d8', '#4c1cb8', '#341294', '#2a0c78'],
    '#fffbe0 #ffe04a #ff9e1a #ff6a2a',
  ],
  medal: ['#ffe27a', ['#c8f2ff', '#4ab8fa', '#1f74e4', '#1b3fa8'], '#ffffff #d8f6ff #8fdcff'],
  plain: ['#4aa6ee', ['#3f9be8', '#2a80d4', '#1a5cae', '#0e3f82'], ''],
} as const;
type Look = keyof typeof LOOKS;

/** The first so many ranks have a medal. */
const MEDALS = 3;
export const hasMedal = (rank = 0) => rank > 0 && rank <= MEDALS;

const BORDER = 4;
/** Seconds in which the rays turn once. */
const TURNS = { first: 16, medal: 28 };
/** Rays as those on the poster of the first. */
export const raysOfFirst = (radius: number) => {
  const beams = rays(radius, 22, LOOKS.first[2], 1);
  return moving(beams, spin(TURNS.first));
};

/** Paper that rains on the posters of the first three as long as they look, a second: behind all that is written there. */
const RAIN = 14;

const ground = once((look: Look, width: number, height: number, lightY: number) => {
  const [line, colours] = LOOKS[look];
  return painted(width, height, 2, (ctx) => {
    const light = radialGradient(ctx, width / 2, height / 2 - lightY, 10, height * 0.75, ...colours);
    fillBox(ctx, [0, 0, width, height], 22, light);
    strokeBox(ctx, [BORDER / 2, BORDER / 2, width - BORDER, height - BORDER], 20, line, BORDER);
  });
});

export class RankPoster extends Node {
  /** The light comes from `lightY`, where the rank stands. */
  constructor(
    private readonly size: Size,
    private readonly lightY: number,
  ) {
    super();
    this.setSize(...size);
  }

  show(rank?: number) {
    const medal = hasMedal(rank) ? 'medal' : 'plain';
    const look = rank === 1 ? 'first' : medal;
    this.clear();
    this.put(face(ground(look, ...this.size, this.lightY), this.size));
    if (look !== 'plain') this.put(this.shine(look));
  }

  private shine(look: keyof typeof TURNS) {
    const [width, height] = this.size;
    const toCorner = Math.hypot(width / 2, height / 2 - this.lightY);
    const beams = rays(toCorner - BORDER, 22, LOOKS[look][2], 1);
    beams.glowing = false; // added to the ground, their light would turn grey
    const inside = group(
      [width - 2 * BORDER, height - 2 * BORDER],
      moving(beams.at(0, this.lightY), spin(TURNS[look])),
    );
    inside.put(shower({ what: 'confetti', rate: RAIN, width }));
    inside.clips = true;
    return inside;
  }
}

/** How an arm beats, from its shoulder. */
const beats = (seconds: number, from: number, to: number): Track => ({
  angle: [
    [0, from],
    [seconds / 2, to, sineInOut],
    [seconds, from, sineInOut],
  ],
});
/** Where its arms begin, as parts of its size, and how large they are. */
const SHOULDER = { x: 0.22, y: -0.12, arm: 0.46 };

interface Joy {
  readonly picture: PictureName;
  /** Of the sign. */
  readonly size: number;
  /** How its arms move: the one beside the rank, and the other. */
  readonly arms: readonly [Track, Track];
  /** Height of its jumps, as a part of its size, and the seconds of each. */
  readonly jumps: readonly [height: number, seconds: number];
}

const RAISED = beats(0.4, -12, -52);
const CLAPS = beats(0.6, 12, -30);
const WAVES = beats(0.7, 8, -34);
const RESTS = beats(1.4, -142, -132);
/** The friend of all players is glad with them, the more so the better their rank is: the first has won with it, and it wears his medal. */
const JOYS = {
  first: { picture: 'champion', size: 1.36, arms: [RAISED, RAISED], jumps: [0.125, 0.9] },
  good: { picture: 'gladSeal', size: 1.16, arms: [CLAPS, CLAPS], jumps: [0.08, 0.9] },
  any: { picture: 'gladSeal', size: 1.16, arms: [RESTS, WAVES], jumps: [0.03, 1.4] },
} satisfies Record<string, Joy>;
/** The last rank for which it claps. */
const GOOD = 10;

function friend(signSize: number, { picture, size: larger, arms, jumps: [height, seconds] }: Joy) {
  const size = signSize * larger;
  const long = size * SHOULDER.arm;
  const [right, left] = arms.map((track, i) => {
    const side = i ? -1 : 1;
    const beating = moving(new Node().add(icon('flipper', long).at(0, long * 0.4)), track);
    return new Node()
      .add(beating)
      .place({ scale: [side, 1] })
      .at(side * size * SHOULDER.x, size * SHOULDER.y);
  });
  return moving(group([size, size], right!, left!, icon(picture, size)), bounce(size * height, seconds));
}

/** Beside the rank: a medal, or a friend who is glad with everybody else. */
export class RankSign extends Node {
  constructor(private readonly size: number) {
    super();
    for (const rank of [1, 2, 3, GOOD]) this.show(rank); // a window has loaded when the pictures are there that its first instance asks for
    this.clear();
    this.setSize(size, size);
  }

  show(rank = 0) {
    const { size } = this;
    const medal = medals()[rank - 1];
    this.clear();
    this.setSize(rank === 1 ? size + ASIDE : size, size);
    if (rank === 1) this.put(friend(size, JOYS.first));
    else this.put(medal ? face(medal, [size, size]) : friend(size, rank && rank <= GOOD ? JOYS.good : JOYS.any));
  }
}

/** An arm of the first keeps clear of the rank. */
const ASIDE = 32;

/** How much paper is thrown at once, how much follows every second, and for how many seconds. */
const PAPER = { burst: 30, rate: 110, seconds: 3 };
/** Steps of a fifth of a second for which it has fallen when it is first seen: it is all over the screen then. */
const FALLEN = 12;

/** Behind the window that tells a winner of his rank: paper for the first three. */
export class Rejoicing extends Node {
  private readonly paper = shower({ what: 'confetti', rate: PAPER.rate });

  constructor() {
    super();
    this.add(this.paper).place({ z: -1, active: false });
  }

  show(rank?: number) {
    this.active = hasMedal(rank);
    if (!this.active) return;
    const { paper } = this;
    paper.burst(PAPER.burst);
    for (let i = 0; i < FALLEN; i++) paper.update(0.2);
    frame.after(PAPER.seconds, () => (paper.emitting = false), this);
  }
}
