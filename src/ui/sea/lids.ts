// Closed eyes for ordinary fish, and for some a face that stares and cries: all lie on one small sheet, which comes when there is time for it.
// Until then, they just look.
import { Sprite as PixiSprite, Rectangle, Texture } from 'pixi.js';
import { textureFrom } from '#engine/picture';
import PLACES from '../cast/lids/lids.json';
import SHEET from '../cast/lids/lids.webp';

type Place = readonly [left: number, top: number, width: number, height: number, x: number, y: number, wide: number];

const places = PLACES as unknown as Readonly<Record<string, Place>>;

let sheet: Promise<Texture | null> | undefined;

/** One for each skin: the sheet remembers every texture that is cut out of it. */
const cuts = new Map<Place, Texture>();

export const fetchLids = () => (sheet ??= textureFrom(SHEET));

export class Lid extends PixiSprite {
  private isAwake = false;

  constructor(
    private readonly place: Place,
    private readonly wide: number,
  ) {
    super({ texture: Texture.EMPTY, anchor: 0.5, alpha: 0 });
  }

  /** Its middle, from that of the fish, as parts of its width. */
  get at() {
    return [this.place[4], this.place[5]] as const;
  }

  async wake() {
    if (this.isAwake || !sheet) return;
    this.isAwake = true;
    const source = (await sheet)?.source;
    if (!source || this.destroyed) return;
    const [left, top, width, height, , , wide] = this.place;
    const cut = cuts.get(this.place) ?? new Texture({ source, frame: new Rectangle(left, top, width, height) });
    cuts.set(this.place, cut);
    this.texture = cut;
    this.scale.set((wide * this.wide) / width);
  }
}

/** The closed eyes of a fish whose picture is so wide; undefined for whoever has none. */
export const lidOf = (skin: string, wide: number) => (places[skin] ? new Lid(places[skin], wide) : undefined);
/** Its face when it is hit, if it does more then than shut its eyes. */
export const gaspOf = (skin: string, wide: number) => lidOf(`${skin}Gasp`, wide);
