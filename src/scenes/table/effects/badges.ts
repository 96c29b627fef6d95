// Shows badges above the seats: what neighbours win, and what the player wins away from the sea. Each seat has one at a time; a new
// badge replaces the old one.
import { poolManager } from '#core/base/poolManager';
import { speciesWith } from '#core/fish/species';
import { TableConfig } from '#core/fish/TableConfig';
import { GameUtil, isOwn } from '#core/player/GameUtil';
import { GameTypeId, room } from '#core/player/room';
import { AudioManager } from '#core/sound/AudioManager';
import type { Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { KING } from '../rank';
import { carryOnSign, fishFace } from '../resources/game/table/fishArt';
import { FishUtil } from '../sea/FishUtil';
import { afterStage, isStar } from '../sea/Spotlight';
import { isCounting } from '../seats/runningSums';
import { BulletLayer } from '../shots/BulletLayer';
import { Badge } from './Badge';
import { blastWords, playWeaponWon } from './banners';
import type { EffectLayer } from './EffectLayer';
import { CENTRE, zIndexLevel4 } from './heights';

const FOLDER = 'game/badges/';

/** The kind of badge for small prize fish. Fish with their own badge use their type as the kind. */
export const SMALL = 0;

/** Fish with a badge of their own, which shows their figure. */
const OWN = speciesWith('badge');
export const hasBadge = (type: number) => type in OWN;

/** Size of the face on a badge, as it is painted. */
export const FACE = 112;

/** How much further inwards a badge stands beside the sum of a weapon. */
const FROM_SUM = 60;

/** Nodes of badges are named by this word and their place. */
export const SLOT = 'batteryTurnTable';
const slotAt = ({ x, y }: Readonly<Point>) => `${SLOT}${x}_${y}`;

/** Where the badge of a chair is shown. */
export const badgeAt = (chairId: number): Readonly<Point> =>
  TableConfig.BADGES_POS[FishUtil.getRelativeChairId(chairId)]!;

/** By seat, as drawn on this screen: how far the plates of that neighbour stand from their place now (`stepAside.ts`). */
export const asides: Readonly<Point>[] = TableConfig.BADGES_POS.map(() => ({ x: 0, y: 0 }));

/** Whether this is the badge of another seat. */
export const isNeighbours = ({ name }: Node) =>
  name.startsWith(SLOT) && name !== slotAt(badgeAt(GameUtil.instance.myChairId));

/** The badge that stands at a chair now, if it tells of a boss, a prize fish or a weapon. */
export function bossBadgeOn(hub: EffectLayer, chairId: number) {
  const node = hub.node.find(slotAt(badgeAt(chairId)));
  return node && !isPlain(node) ? node.get(Badge) : undefined;
}

/** Whose badge is shown at this place. */
function seatAt(place: Readonly<Point>) {
  const chair = [0, 1, 2, 3].find((one) => slotAt(badgeAt(one)) === slotAt(place));
  return chair === undefined ? undefined : BulletLayer.instance?.seatLayer?.getPlayerInfo(chair);
}

/** Removes the badge that is at this place, and returns the name for the new one. */
function takeSlot(hub: EffectLayer, place: Readonly<Point>) {
  const name = slotAt(place);
  const former = hub.node.find(name);
  if (former) poolManager.remove(former);
  return name;
}

/** What that seat has won before is no news any more. */
export const clearBadge = (hub: EffectLayer, chairId: number) => void takeSlot(hub, badgeAt(chairId));

/**
 * `fish` is the type whose face is shown. `kind` chooses a different badge. `inside`: the small fish that it carries.
 * `beside`: what else has been won, or from whom: a badge that says so is as large as for a king.
 */
export function showBadge(
  this: EffectLayer,
  place: Point,
  content: number | string,
  fish?: number | null,
  kind?: number,
  inside?: number,
  beside = '',
) {
  const hasFigure = kind !== undefined && hasBadge(kind);
  const fill = (badge: Badge) => {
    badge.tellBeside(beside);
    tellSum(badge, place, content, hasFigure || !!fish, beside ? KING : 0);
    if (hasFigure && typeof content === 'number') badge.count(content);
    if (!hasFigure) {
      badge.face.clear(); // of an earlier catch
      if (fish) badge.face.put(fishFace(fish, FACE));
    }
    carryOnSign(badge.node, inside);
  };
  putBadge(this, badgeOf(kind), place, fill, heightOf(kind));
}

/** Height of most badges. */
const PLAIN = zIndexLevel4;
/** Height of a badge with the figure of a prize fish: no plain one takes its place. */
const PRIZE = zIndexLevel4 + 1;
/** Height of a badge that tells of a boss, or a weapon's sum: it gives way to nobody who swims there. */
const RARE = zIndexLevel4 + 2;
function heightOf(kind = SMALL) {
  if (!hasBadge(kind)) return PLAIN;
  return isStar(kind) ? RARE : PRIZE;
}
export const isPlain = ({ zIndex }: Node) => zIndex === PLAIN;
export const isRare = ({ zIndex }: Node) => zIndex === RARE;

function putBadge(hub: EffectLayer, badge: string, place: Point, fill: (badge: Badge) => void, z = PLAIN) {
  if ((hub.node.find(slotAt(place))?.zIndex ?? z) > z) return;
  void hub.show(FOLDER + badge, besideSum(place), {
    z,
    prepare: (node) => {
      node.name = takeSlot(hub, place);
      const badge = node.get(Badge)!;
      badge.tellWhose(seatAt(place)?.userInfo?.nickName ?? '', !isNeighbours(node));
      fill(badge);
    },
  });
}

/** Puts a badge of a boss's own at a chair, in place of any other. It goes by itself. */
export async function putOwnBadge<B extends Badge>(hub: EffectLayer, path: string, type: new () => B, chairId: number) {
  const node = await hub.create(path);
  if (!node) return undefined;
  const place = badgeAt(chairId);
  const { x, y } = besideSum(place);
  return hub.node.put(node.at(x, y, { z: RARE, name: takeSlot(hub, place) })).get(type);
}

/** While a weapon's sum is counted at another seat, its badges stand further inwards; and where a plate has stepped aside, the next one follows it. */
function besideSum(place: Point): Point {
  const chair = seatAt(place)?.chairId ?? -1;
  if (chair < 0 || isOwn(chair)) return place;
  const { x, y } = asides[FishUtil.getRelativeChairId(chair)]!;
  const inwards = isCounting(chair) ? FROM_SUM : 0;
  return { x: place.x + x, y: place.y + y + (place.y < CENTRE.y ? inwards : -inwards) };
}

/** The badge at that seat that tells of a boss, or a weapon's sum. */
export function rareBadgeAt(hub: Node, seat: number) {
  const badge = hub.find(slotAt(TableConfig.BADGES_POS[seat]!));
  return badge && isRare(badge) ? badge : undefined;
}

/** How many times the shot a sum is goes by what that seat's cannon costs now. It is shown as if it were so many at `least`. */
function tellSum(badge: Badge, place: Point, sum: number | string, isMedallion = true, least = 0) {
  const times = typeof sum === 'number' ? sum / (seatAt(place)?.nowCannoon || 1) : 0;
  badge.setLabelContent(sum, isMedallion, Math.max(times, least));
}

/** Which badge to show; several rooms have their own. */
function badgeOf(kind?: number) {
  if (kind !== undefined && hasBadge(kind)) return `of${kind}`;
  if (room.checkEnergyGame()) return 'egypt';
  if (room.checkOriginalGlacierGame()) return 'ice';
  if (room.checkTribalWarGame()) return 'jungle';
  if (kind === SMALL) return 'small';
  return room.gameTypeId === GameTypeId.dragonPalace ? 'palace' : 'usual';
}

/** Tells what that seat has won as soon as no boss has the stage, unless its player has gone meanwhile. */
export function tellAfterStage(chairId: number, tell: (place: Readonly<Point>) => void) {
  const place = badgeAt(chairId);
  const winner = seatAt(place)?.userInfo?.userId;
  afterStage(() => {
    if (seatAt(place)?.userInfo?.userId === winner) tell(place);
  });
}

/** What a weapon has won, at the seat that has fired it. `fishType` is the fish that brought it. */
function putSum(hub: EffectLayer, chairId: number, score: number, fishType: number) {
  tellAfterStage(chairId, (place) =>
    putBadge(hub, `of${fishType}`, place, (badge) => tellSum(badge, place, score), RARE),
  );
}

/** Tells what a drill or lightning has won, and from how many fish. The player's own sum covers the sea. */
export function showDrillBadge(
  this: EffectLayer,
  chairId: number,
  score: number,
  fishType: number,
  prey?: number,
  blast?: number,
) {
  if (isOwn(chairId)) playWeaponWon(this, score, fishType, prey, blastWords(blast));
  else putSum(this, chairId, score, fishType);
}

/** The same for a free gun, with words about the shots that were left. If a second gun has followed at once, the player fires on, and no sum covers the sea. */
export function showGunBadge(
  this: EffectLayer,
  chairId: number,
  score: number,
  fishType: number,
  prey?: number,
  left?: string,
) {
  AudioManager.instance.playEffect(isOwn(chairId) ? AudioManager.CoinLightMove : AudioManager.CoinLightMove_o);
  if (isOwn(chairId) && !BulletLayer.instance?.isFreeBullet) playWeaponWon(this, score, fishType, prey, left);
  else putSum(this, chairId, score, fishType);
}

/** Whether a badge is shown at that seat; 0 to 3, as the seats are drawn on this screen. */
export const hasBadgeAt = ({ node }: EffectLayer, seat: number) => !!node.find(slotAt(TableConfig.BADGES_POS[seat]!));
