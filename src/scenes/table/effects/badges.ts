// Shows badges above the seats. Each seat has one at a time; a new badge replaces the old one.
import { Language } from '#core/base/Language';
import { poolManager } from '#core/base/poolManager';
import { TableConfig } from '#core/fish/TableConfig';
import { GameTypeId, room } from '#core/player/room';
import { AudioManager } from '#core/sound/AudioManager';
import type { Point } from '#engine/geometry';
import { type CaughtFish, isOwn } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';
import { Badge } from './Badge';
import type { EffectLayer } from './EffectLayer';
import { zIndexLevel4 } from './heights';

const FOLDER = 'game/badges/';

/** Kinds of badges: for small prize fish, for a broken layer of a shield, and for two bosses. */
export const BADGE = { small: 0, layer: 2, snowman: 807, orangutan: 808 } as const;

/** Seconds for which a badge is shown. */
export const BADGE_LASTS = 2.8;
/** Radius of a badge's disc. */
export const RADIUS = 74;

/** Nodes of badges are named by this word and their place. */
const SLOT = 'batteryTurnTable';
const slotAt = ({ x, y }: Readonly<Point>) => `${SLOT}${x}_${y}`;

/** Where the badge of a chair is shown. */
export const badgeAt = (chairId: number): Readonly<Point> =>
  TableConfig.BADGES_POS[FishUtil.getRelativeChairId(chairId)]!;

/** Removes the badge that is at this place, and returns the name for the new one. */
function takeSlot(hub: EffectLayer, place: Point) {
  const name = slotAt(place);
  const former = hub.node.find(name);
  if (former) poolManager.remove(former);
  return name;
}

/** `fishNamePath` is the picture of the fish's name. `kind` chooses a different badge, see BADGE. */
export function showBadge(
  this: EffectLayer,
  place: Point,
  content: number | string,
  fishNamePath?: string | null,
  kind?: number,
) {
  const isSeal = kind === BADGE.layer && !room.checkEnergyGame();
  putBadge(this, badgeOf(kind), place, (badge) =>
    isSeal ? badge.setSeal() : badge.setLabelContent(content, fishNamePath),
  );
}

/** Takes the badge away early. */
export const clearBadge = (hub: EffectLayer, chairId: number) => void takeSlot(hub, badgeAt(chairId));

/** The badge of a boss that has one of its own in its room. */
export const showOwnBadge = (hub: EffectLayer, { chairId, fishType }: CaughtFish, won: number) =>
  putBadge(hub, `of${fishType}`, badgeAt(chairId), (badge) => badge.setLabelContent(won));

export function showTicketBadge(this: EffectLayer, place: Point, ticketCount: string) {
  const words = ticketCount + Language.lang('fishTicket_zhang');
  putBadge(this, 'tickets', place, (badge) => badge.setLabelContent(words));
}

function putBadge(hub: EffectLayer, badge: string, place: Point, fill: (badge: Badge) => void) {
  void hub.show(FOLDER + badge, place, {
    z: zIndexLevel4,
    prepare: (node) => {
      node.name = takeSlot(hub, place);
      fill(node.get(Badge)!);
    },
  });
}

/** Which badge to show; several rooms have their own. */
function badgeOf(kind?: number) {
  if (room.checkEnergyGame()) return kind === BADGE.layer ? 'egyptLayer' : 'egypt';
  if (room.checkOriginalGlacierGame()) return 'ice';
  if (room.checkTribalWarGame()) return kind === BADGE.orangutan ? `of${kind}` : 'jungle';
  if (kind === BADGE.small) return 'small';
  if (kind === BADGE.snowman) return `of${kind}`;
  return room.gameTypeId === GameTypeId.dragonPalace ? 'palace' : 'usual';
}

/** At the lower seats, a weapon's badge stands so much lower than others, and they don't replace each other. */
const LOWER = 20;

/** Tells what a drill or another weapon has won. `fishType` is the fish that brought it. */
export function showDrillBadge(this: EffectLayer, chairId: number, score: number, fishType: number) {
  const { x, y } = badgeAt(chairId);
  const place = { x, y: FishUtil.isAcross(chairId) ? y : y - LOWER };
  putBadge(this, `of${fishType}`, place, (badge) => badge.setLabelContent(score));
}

/** The same for a free gun or lightning. */
export function showGunBadge(this: EffectLayer, chairId: number, score: number, fishType: number) {
  AudioManager.instance.playEffect(isOwn(chairId) ? AudioManager.CoinLightMove : AudioManager.CoinLightMove_o);
  showDrillBadge.call(this, chairId, score, fishType);
}
