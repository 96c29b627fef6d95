// Where the fish are: finds them for others, and says who is somewhere, who will be there, and whom something would cover.

import { FishConfig } from '#core/fish/FishConfig';
import { LOOKS } from '#core/fish/looks';
import { isBoss, isWanted, speciesWith } from '#core/fish/species';
import { TableConfig } from '#core/fish/TableConfig';
import { GameUtil } from '#core/player/GameUtil';
import { type Box, DEGREE, distance, type Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { CENTRE } from '../effects/heights';
import { around, isWonIn, overlaps } from '../effects/places';
import { leads } from '../rank';
import { edgesOfFigure } from '../resources/game/table/fishArt';
import { fishOf } from './Fish';
import { FishTrack } from './FishTrack';
import { FishUtil } from './FishUtil';
import { SeaMusic } from './SeaMusic';

/** What is no further from the middle of a boss is covered by him. */
const HALF_A_BOSS = 110;
/** Who swims no further from the middle of the sea is seen. */
const IN_SIGHT = 280;
/** How far the face of a boss reaches from his middle, in parts of his size. */
const HALF_A_FACE = 1 / 4;
/** How far a crown stands above the face of its king. */
const CROWN = 80;
/** Seconds between two places of a boss that are looked at, when somebody asks where he will be: who rushes in passes no panel between them. */
const STEP = 0.1;

/** The same for who asks what all fish will cover. Fins and tails don't count. */
const LOOKS_EVERY = 0.4;
const HALF_A_BODY = 0.4;

const LAMP_STOPPERS = speciesWith('stopsLamps');

export const trackOf = (node: Node) => node.get(FishTrack)!;

/** Where that fish will be after so many seconds, unless its way has ended. */
export const placeIn = (seconds: number, fish: Node) =>
  trackOf(fish).getPosByFrame(Math.round(seconds * FishConfig.FramesPerSecond));

/** What is drawn of a fish, with its lamp, its crown and its arms, however it is turned. */
export function figureOf(node: Node): Box {
  const fish = fishOf(node);
  const { angle, scaleX } = fish.fishNode;
  const { size = 0 } = LOOKS[fish.fishData.iFishType] ?? {};
  const [left, right, low, high] = edgesOfFigure(fish.fishData.iFishType);
  const [cos, sin] = [Math.cos(angle * DEGREE), Math.sin(angle * DEGREE)];
  const side = scaleX < 0 ? -size : size;
  const halfWide = (Math.abs(cos) * (right - left) + Math.abs(sin) * (high - low)) * (size / 2);
  const halfHigh = (Math.abs(sin) * (right - left) + Math.abs(cos) * (high - low)) * (size / 2);
  // the middle of what is drawn, which turns with it
  const [aside, up] = [((left + right) / 2) * side, ((low + high) / 2) * size];
  const x = fish.middleX() + aside * cos - up * sin;
  const y = fish.middleY() + aside * sin + up * cos;
  return { x: x - halfWide, y: y - halfHigh, width: 2 * halfWide, height: 2 * halfHigh };
}

const ofTypes = (fishes: readonly Node[], isMeant: (type: number) => boolean) =>
  fishes.filter((node) => isMeant(fishOf(node).fishData.iFishType));

/** What a fish has beside its body, when it is at that place. */
const carriedAt = (node: Node, at: Point): readonly Box[] =>
  fishOf(node)
    .carried()
    .map(({ x, y, width, height }) => ({ x: at.x + x - width / 2, y: at.y + y - height / 2, width, height }));

const isOnFigure = (area: Box, fishes: readonly Node[]) =>
  fishes.some((node) => [figureOf(node), ...carriedAt(node, node)].some((box) => overlaps(area, box)));

export abstract class FishPlaces extends SeaMusic {
  /** Holds what is shown above the sea. Set by the scene. */
  effectLayer!: Node;
  /** The fish that can be seen and hit, the topmost first. */
  fishArray: Node[] = [];
  /** The great ones whose death or farewell is still being shown. */
  protected readonly parting = new Set<Node>();

  getFishByMainID(mainId: number, subId: number): Node | null {
    return this.fishArray.find((node) => fishOf(node).isThisFish(mainId, subId)) ?? null;
  }

  findById(id: string) {
    const [mainId, subId] = id.split('_').map(Number);
    return this.getFishByMainID(mainId!, subId!);
  }

  getFishByPosition(point: Point, radius = 0) {
    return this.fishArray.filter((node) => fishOf(node).isAt(point, radius));
  }

  /** Whether a fish of such a type is within the radius. */
  isNear(point: Point, radius: number, isMeant: (type: number) => boolean) {
    return this.fishArray.some((node) => {
      const fish = fishOf(node);
      return isMeant(fish.fishData.iFishType) && fish.isAt(point, radius);
    });
  }

  /** Whether something there would lie on such a fish, on its shield, or on a great one that is dying or leaving. */
  isCoveredBy(area: Box, isMeant: (type: number) => boolean) {
    const { x, y, width, height } = area;
    const fishes = ofTypes([...this.fishArray, ...this.leaving], isMeant);
    if (isOnFigure(area, fishes)) return true;
    const half = height / 2;
    const steps = Math.ceil(width / height);
    const along = Array.from({ length: steps + 1 }, (_, i) => x + half + (i * (width - height)) / steps);
    const toCorners = Math.hypot(half, half);
    return along.some((middle) => fishes.some((node) => fishOf(node).isSeenAt({ x: middle, y: y + half }, toCorners)));
  }

  /** The place of something else on the screen, as the fish count it. */
  protected boxOf({ worldBox: { x, y, width, height } }: Node): Box {
    return { ...this.node.toLocal({ x, y }), width, height };
  }

  /** Whether a panel there would cover who leads, a king with his crown, or what somebody has won. */
  protected isTaken(area: Box) {
    const withCrown = { ...area, y: area.y - CROWN, height: area.height + CROWN };
    return this.isBossIn(area, 0, leads) || this.isBossIn(withCrown, 0, isWanted) || isWonIn(this.effectLayer, area);
  }

  /** The same as `isCrossed`, and also whether one is dying there. */
  isBossIn(area: Box, seconds = 0, isMeant = isBoss) {
    return this.isPartingIn(area, isMeant) || this.isCrossed(area, seconds, isMeant);
  }

  /** Whether somebody who leads the eye is dying or leaving there. */
  isPartingIn(area: Box, isMeant = leads) {
    return this.isCrossed(area, 0, isMeant, this.leaving);
  }

  /** Whether the face or the middle of such a fish is in that part of the sea, or will be within so many seconds. */
  isCrossed(
    { x, y, width, height }: Box,
    seconds: number,
    isMeant: (type: number) => boolean,
    fishes: readonly Node[] = this.fishArray,
  ) {
    return fishes.some((node) => {
      const type = fishOf(node).fishData.iFishType;
      if (!isMeant(type)) return false;
      const reach = (LOOKS[type]?.size ?? 0) * HALF_A_FACE;
      const touches = (left: number, low: number) =>
        left + reach > x && left - reach < x + width && low + reach > y && low - reach < y + height;
      const face = fishOf(node).face();
      const isThere = (at: Point | null) => !!at && (touches(at.x, at.y) || touches(at.x + face.x, at.y + face.y));
      if (isThere(node)) return true;
      if (fishOf(node).isDie) return false;
      for (let after = STEP; after <= seconds; after += STEP) if (isThere(placeIn(after, node))) return true;
      return false;
    });
  }

  /** What each such fish covers now, and at some looks in the seconds to come. Great ones who are dying stay where they are. */
  bodiesAhead(seconds: number, isMeant: (type: number) => boolean = () => true) {
    return ofTypes([...this.fishArray, ...this.leaving], isMeant).flatMap((node) => {
      const fish = fishOf(node);
      const type = fish.fishData.iFishType;
      const half = (LOOKS[type]?.size ?? 0) * node.scale * HALF_A_BODY;
      const face = fish.face();
      const bodies: (Box & { type: number })[] = [];
      for (let after = 0; after <= seconds; after += LOOKS_EVERY) {
        const at = fish.isDie ? node : placeIn(after, node);
        if (!at) continue;
        const head = around({ x: at.x + face.x, y: at.y + face.y, width: 0, height: 0 }, half);
        for (const box of [head, ...carriedAt(node, at)]) bodies.push({ type, ...box });
      }
      return bodies;
    });
  }

  /** Whether a golden fish is in sight. */
  hasGolden() {
    return this.isNear(CENTRE, IN_SIGHT, FishUtil.isTarget);
  }

  /** Whether any part of such a fish is behind that panel, or its face will be there within so many seconds. */
  isBehind(panel: Node, isMeant: (type: number) => boolean, seconds: number) {
    const area = this.boxOf(panel);
    return isOnFigure(area, ofTypes(this.fishArray, isMeant)) || this.isCrossed(area, seconds, isMeant);
  }

  /** Fish that a line through these points crosses, and the numbers of the sections that cross them. */
  getFishByLine(points: readonly Point[]) {
    const fishes: Node[] = [];
    const indexes = new Set<number>();
    for (const node of this.fishArray) {
      const fish = fishOf(node);
      if (TableConfig.totemExclusiveFishes.has(fish.fishData.iFishType)) continue;
      const index = points.findIndex((point, i) => i > 0 && fish.lineCollisionDetect(points[i - 1]!, point)) - 1;
      if (index < 0) continue;
      fishes.push(node);
      indexes.add(index);
    }
    return { fishes, indexes: [...indexes] };
  }

  /** Locks the next target of a skill, the topmost fish that the player's cannon can reach, and returns its id. */
  selectOneFish() {
    const seat = TableConfig.getChairPos(GameUtil.instance.myRelativeChairId);
    const node = this.fishArray.find((one) => {
      const fish = fishOf(one);
      if (!fish.checkAttack() || !trackOf(one).isAct || !fish.isInOpenField()) return false;
      const degrees = FishUtil.getFireDegree(one, seat);
      return degrees >= TableConfig.DEGREE_LIMIT && degrees <= 180 - TableConfig.DEGREE_LIMIT;
    });
    if (!node) return null;
    fishOf(node).showLockCircle(true);
    return fishOf(node).getFishId();
  }

  /** Whether a boss is dying or leaving right now. */
  isBossParting() {
    return this.partingBosses.length > 0;
  }

  private get leaving() {
    return [...this.parting].filter(({ live }) => live);
  }

  private get partingBosses() {
    return this.leaving.filter((node) => isBoss(fishOf(node).fishData.iFishType));
  }

  /** Whether a boss is within the radius, including one that is dying. */
  isBossNear(point: Point, radius: number) {
    const isDying = this.partingBosses.some((node) => distance(node, point) < radius + HALF_A_BOSS);
    return isDying || this.isNear(point, radius, isBoss);
  }

  /** Whether a fish is there that keeps lamps from calling others. */
  hasLampStopper() {
    return this.fishArray.some((node) => fishOf(node).fishData.iFishType in LAMP_STOPPERS);
  }
}
