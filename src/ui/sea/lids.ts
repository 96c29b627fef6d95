// The other faces of ordinary fish: shut eyes, and a startled look. All lie on one small sheet, which comes when there is time for it.
// Until then, they just look.
import { Sprite as PixiSprite, Rectangle, Texture, type TextureSource } from 'pixi.js';
import { textureFrom } from '#engine/picture';
import PLACES from '../cast/lids/lids.json';
import SHEET from '../cast/lids/lids.webp';

type Place = readonly [left: number, top: number, width: number, height: number, x: number, y: number, wide: number];

const places = PLACES as unknown as Readonly<Record<string, Place>>;

let sheet: TextureSource | undefined;

/** One for each face: the sheet remembers every texture that is cut out of it. */
const cuts = new Map<Place, Texture>();

export async function fetchLids() {
  sheet ??= (await textureFrom(SHEET))?.source;
}

function cutOut(source: TextureSource, place: Place) {
  const [left, top, width, height] = place;
  const cut = cuts.get(place) ?? new Texture({ source, frame: new Rectangle(left, top, width, height) });
  cuts.set(place, cut);
  return cut;
}

/** Lies over the face of a fish, and shows one of the others. */
export class Lid extends PixiSprite {
  private shown?: Place;

  constructor(
    private readonly shut: Place,
    private readonly startled: Place,
    private readonly wide: number,
  ) {
    super({ texture: Texture.EMPTY, anchor: 0.5, alpha: 0 });
  }

  /** Takes on one of the faces. Returns its middle, from that of the fish, as parts of its width. */
  wear(face: 'shut' | 'startled') {
    const place = this[face];
    const [, , width, , x, y, wide] = place;
    if (sheet && this.shown !== place) {
      this.shown = place;
      this.texture = cutOut(sheet, place);
      this.scale.set((wide * this.wide) / width);
    }
    return [x, y] as const;
  }
}

/** The other faces of a fish whose picture is so wide; undefined for whoever has none. */
export function lidOf(skin: string, wide: number) {
  const [shut, startled] = [places[skin], places[`${skin}Gasp`]];
  return shut && startled && new Lid(shut, startled, wide);
}
