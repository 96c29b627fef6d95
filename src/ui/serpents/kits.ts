// Who has a long body, what it is made of, and the pictures for that, which are baked from clay (`npm run clay`).
import { Rectangle, Texture } from 'pixi.js';
import { textureFrom } from '#engine/picture';
import { askedOnce, byName } from '../figures/sheets';

export interface Kind {
  /** The colours of its body. */
  readonly body: string;
  /** The colours of each head. */
  readonly heads: readonly string[];
  readonly paws?: boolean;
  readonly whiskers?: boolean;
  readonly sparks?: boolean;
  /** Faces that it makes by itself, in turn, for so many seconds each; meanwhile, no hit impresses it. Without one, it looks as usual. */
  readonly taunts?: readonly (readonly [seconds: number, face?: Face])[];
  /** Its tail is a rattle that sits on the end of its body; a fin grows out from below that. */
  readonly rattles?: boolean;

  // as parts of its size
  readonly thick: number;
  readonly long: number;
  /** Width of the tail fin. */
  readonly tail: number;
  /** How thick the end of its body is at least, as a part of `thick`: a rattle would hang on a thread otherwise. */
  readonly ends?: number;

  /** Size of the heads; 1 is usual. */
  readonly head: number;
  /** Radians by which it opens its mouth when it is hurt; below 0, it shuts it. */
  readonly cries: number;
  /** Height of the comb, as a part of the body's radius. */
  readonly comb: number;
  /** The joint that it begins to grow from: below 0, its beginning is hidden by a mane. */
  readonly combFrom: number;
  /** The part of its body from which the tail leaves the coil when it curls up: it would be hidden in a thick ring. */
  readonly uncoils?: number;
}

const dragon = { paws: true, whiskers: true, cries: 0.36, comb: 1.15, combFrom: -6, tail: 0.2 };
const snake = (colours: string): Kind => ({
  body: colours,
  heads: [colours],
  rattles: true,
  thick: 0.12,
  long: 2.3,
  head: 1.12,
  cries: 0.36,
  comb: 0,
  combFrom: 0,
  tail: 0.066,
  ends: 0.46,
});

/** By the name of its skin. */
export const KINDS: Readonly<Record<string, Kind>> = {
  dragonKing: { ...dragon, body: 'dragonKing', heads: ['dragonKing'], thick: 0.112, long: 2.35, head: 1 },
  twoHeadedDragon: {
    ...dragon,
    body: 'dragonKingDusk',
    heads: ['dragonKingIce', 'dragonKingFire'],
    thick: 0.108,
    long: 1.95,
    head: 0.86,
  },
  snakeKing: snake('snakeKing'),
  snakeKingJade: snake('snakeKingJade'),
  snakeKingMoss: snake('snakeKingMoss'),
  eel: {
    body: 'eel',
    heads: ['eel'],
    sparks: true,
    taunts: [
      [1.1],
      [0.9, 'roar'],
      [1.1],
      [0.9, 'glad'],
      [1.1],
      [0.2, 'roar'], // it snaps twice
      [0.14, 'fierce'],
      [0.2, 'roar'],
      [0.5, 'fierce'],
    ],
    thick: 0.155,
    long: 2.05,
    head: 1.42,
    cries: -0.1, // wide open, its long jaw would look like an ear
    comb: 0.65,
    combFrom: 1,
    tail: 0.06,
    uncoils: 0.6,
  },
};

type Box = readonly [left: number, top: number, width: number, height: number];
/** Whole heads with another face, for who has them: it strikes with its mouth wide open, clenches its teeth at a hit, laughs when it has won. */
const FACES = ['roar', 'fierce', 'glad'] as const;
export type Face = (typeof FACES)[number];
/** A whole head that looks at us: with that, it looks round. Others are just mirrored. */
export const AHEAD = 'ahead';
type PartName = typeof AHEAD | 'mane' | 'jaw' | 'skull' | 'lid' | 'startled' | 'tail' | 'paw' | 'whisker' | Face;

/** Where the parts lie on the sheet, and which part of their own frames they fill, in units. */
type Parts = Readonly<Record<PartName, { readonly frame: Box; readonly box: Box }>>;

const PARTS: Readonly<Record<string, Parts>> = byName(
  import.meta.glob('../cast/serpents/*.json', { eager: true, import: 'default' }),
);
const FILES: Readonly<Record<string, string>> = byName(
  import.meta.glob('../cast/serpents/*.webp', { eager: true, import: 'default', query: '?url' }),
);

/** The frames that parts are modelled in, as far as they fill them. */
export const boxOf = (colours: string, part: PartName) => PARTS[colours]![part].box;

const has = (colours: string, part: PartName) => part in PARTS[colours]!;
export const facesOf = (colours: string) => FACES.filter((face) => has(colours, face));
export const canLookAhead = (colours: string) => has(colours, AHEAD);

/** All textures of one colour. */
export interface Kit {
  readonly skin: Texture;
  readonly comb: Texture;
  readonly parts: Readonly<Record<PartName, Texture>>;
}

const kitOf = askedOnce(fetchKit);

async function fetchKit(colours: string): Promise<Kit | null> {
  const file = async (name: string) => (FILES[name] ? await textureFrom(FILES[name]) : Texture.EMPTY);
  const [sheet, skin, comb] = await Promise.all([colours, `${colours}-skin`, `${colours}-comb`].map(file));
  if (!sheet || !skin || !comb) return null;
  for (const { source } of [skin, comb]) {
    source.style.addressModeU = 'repeat'; // along the body, and not across: the belly would shine through the ridge of the back
    source.style.update();
  }
  const parts = Object.entries(PARTS[colours]!).map(([name, { frame }]) => {
    return [name, new Texture({ source: sheet.source, frame: new Rectangle(...frame) })];
  });
  return { skin, comb, parts: Object.fromEntries(parts) };
}

/** All that a kind is dressed in: first its body, then its heads. */
export async function kitsFor({ body, heads }: Kind) {
  const all = await Promise.all([body, ...heads].map(kitOf));
  return all.every((kit) => kit) ? (all as Kit[]) : null;
}
