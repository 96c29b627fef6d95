// Badges above a seat that has won something: each seat has room for one, and a new one takes the place of the old.
import { Language } from '../../../core/base/Language';
import { poolManager } from '../../../core/base/poolManager';
import { speciesWith } from '../../../core/fish/species';
import { TableConfig } from '../../../core/fish/TableConfig';
import { room } from '../../../core/player/room';
import { AudioManager } from '../../../core/sound/AudioManager';
import type { Point } from '../../../engine/geometry';
import type { Label } from '../../../engine/text/label';
import { isOwn } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';
import { Badge } from './Badge';
import type { EffectLayer } from './EffectLayer';
import { zIndexLevel4 } from './heights';

const FOLDER = 'game/badges/';

/** Of small prize fish, and of the layers of a shield; those that have one of their own go by their type. */
export const BADGE = { small: 0, layer: 2 } as const;

/** They show who has paid. */
const OWN = speciesWith('badge');
export const hasBadge = (type: number) => type in OWN;

/** The name by which a seat's badge is known. */
export const SLOT = 'batteryTurnTable';
export const slotAt = ({ x, y }: Readonly<Point>) => `${SLOT}${x}_${y}`;

/** Where the badge of a chair stands. */
export const badgeAt = (chairId: number): Readonly<Point> =>
  TableConfig.BADGES_POS[FishUtil.getRelativeChairId(chairId)]!;

/** Whatever else stands there leaves. */
function takeSlot(hub: EffectLayer, place: Point) {
  const name = slotAt(place);
  const former = hub.node.find(name);
  if (former) poolManager.remove(former);
  return name;
}

/** `fishNamePath` leads to the picture of the fish's name; the kind chooses another badge. */
export function showBadge(
  this: EffectLayer,
  place: Point,
  content: number | string,
  fishNamePath?: string | null,
  kind?: number,
) {
  const isMedallion = !!fishNamePath || kind === BADGE.small || (kind !== undefined && hasBadge(kind));
  putBadge(this, badgeOf(kind), place, (badge) => badge.setLabelContent(content, fishNamePath, isMedallion));
}

export function showTicketBadge(this: EffectLayer, place: Point, ticketCount: string) {
  const words = ticketCount + Language.lang('fishTicket_zhang');
  putBadge(this, 'tickets', place, (badge) => badge.setLabelContent(words, null, true));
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

/** The rooms of the tribes and of the queen have badges of their own. */
function badgeOf(kind?: number) {
  if (kind !== undefined && hasBadge(kind)) return `of${kind}`;
  if (room.checkEnergyGame()) return kind === BADGE.layer ? 'egyptLayer' : 'egypt';
  if (room.checkOriginalGlacierGame()) return 'ice';
  if (room.checkTribalWarGame()) return 'jungle';
  if (kind === BADGE.small) return 'small';
  return room.gameTypeId === 3 ? 'palace' : 'usual';
}

/** What a drill has brought, by the type of the fish that has carried it. */
export function showDrillBadge(this: EffectLayer, chairId: number, score: number, fishType: number) {
  showSpecial(this, chairId, score, fishType);
}

/** What the free gun, or a chain of lightning, has brought. */
export function showGunBadge(this: EffectLayer, chairId: number, score: number, fishType: number) {
  const isMine = isOwn(chairId);
  AudioManager.instance.playEffect(isMine ? AudioManager.CoinLightMove : AudioManager.CoinLightMove_o);
  showSpecial(this, chairId, score, fishType);
}

/** Lower than other badges at the lower seats, where both may be seen at once. */
const DROP = 20;

const specialPlace = (seat: number) => {
  const { x, y } = TableConfig.BADGES_POS[seat]!;
  return { x, y: seat < 2 ? y - DROP : y };
};

/** A badge is shown at that seat, counted as it is seen from here. */
export const hasBadgeAt = ({ node }: EffectLayer, seat: number) =>
  [TableConfig.BADGES_POS[seat]!, specialPlace(seat)].some((place) => node.find(slotAt(place)));

function showSpecial(hub: EffectLayer, chairId: number, score: number, fishType: number) {
  const place = specialPlace(FishUtil.getRelativeChairId(chairId));
  void hub.show(`${FOLDER}run${fishType}`, place, {
    z: zIndexLevel4 + 1, // it is seldom won: the next small prize must not cover it
    prepare: (node) => {
      node.name = takeSlot(hub, place);
      (node.find('label_num') as Label).text = score;
    },
  });
}
