// Badges above a seat that has won something: each seat has room for one, and a new one takes the place of the old.
import { Language } from '../../../core/base/Language';
import { poolManager } from '../../../core/base/poolManager';
import { speciesWith } from '../../../core/fish/species';
import { TableConfig } from '../../../core/fish/TableConfig';
import { PlayerData } from '../../../core/player/PlayerData';
import { room } from '../../../core/player/room';
import { AudioManager } from '../../../core/sound/AudioManager';
import type { Point } from '../../../engine/geometry';
import type { Label } from '../../../engine/text/label';
import { isOwn } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';
import type { EffectLayer } from './EffectLayer';
import { zIndexLevel4 } from './heights';
import { Turntable1 } from './Turntable1';

const FOLDER = 'game/turntable_inside_game/';

/** Of small prize fish, and of the layers of a shield; those that have one of their own go by their type. */
export const BADGE = { small: 0, layer: 2 } as const;

/** They show who has paid. */
const OWN = speciesWith('badge');
export const hasBadge = (type: number) => type in OWN;

/** The name by which a seat's badge is known. */
export const SLOT = 'batteryTurnTable';
export const slotAt = ({ x, y }: Readonly<Point>) => `${SLOT}${x}_${y}`;

/** Whatever else stands there leaves. */
function takeSlot(hub: EffectLayer, place: Point) {
  const name = slotAt(place);
  const former = hub.node.find(name);
  if (former) poolManager.remove(former);
  return name;
}

/** `fishNamePath` leads to the picture of the fish's name; the kind chooses another badge. */
export function showTurntable1(
  this: EffectLayer,
  place: Point,
  content: number | string,
  fishNamePath?: string | null,
  kind?: number,
) {
  const isMedallion = !!fishNamePath || kind === BADGE.small || (kind !== undefined && hasBadge(kind));
  showBadge(this, badgeOf(kind), place, (badge) => badge.setLabelContent(content, fishNamePath, isMedallion));
}

export function showFishTicketTurnTable(this: EffectLayer, place: Point, ticketCount: string) {
  const unit = Language.lang(PlayerData.checkChannel() === 1 ? 'fishTicket_zhang' : 'fishTicket_yuan');
  showBadge(this, 'turntable_phoneBill', place, (badge) => badge.setLabelContent(ticketCount + unit, null, true));
}

function showBadge(hub: EffectLayer, badge: string, place: Point, fill: (badge: Turntable1) => void) {
  void hub.show(FOLDER + badge, place, {
    z: zIndexLevel4,
    prepare: (node) => {
      node.name = takeSlot(hub, place);
      fill(node.get(Turntable1)!);
    },
  });
}

/** The rooms of the tribes and of the queen have badges of their own. */
function badgeOf(kind?: number) {
  if (kind !== undefined && hasBadge(kind)) return `turntable_of${kind}`;
  if (room.checkEnergyGame()) return kind === BADGE.layer ? 'turntable_egypt_boos1_small' : 'turntable_egypt';
  if (room.checkOriginalGlacierGame()) return 'turntable_ice-tribe';
  if (room.checkTribalWarGame()) return 'turntable_jungle-tribe';
  if (kind === BADGE.small) return 'turntable_small';
  return room.gameTypeId === 3 ? 'turntable_r3' : 'turntable1';
}

/** What a drill has brought, by the type of the fish that has carried it. */
export function showBulletTurntable(this: EffectLayer, chairId: number, score: number, fishType: number) {
  showSpecial(this, chairId, score, fishType);
}

/** What the free gun, or a chain of lightning, has brought. */
export function showGatlingTortoiseTurntable(this: EffectLayer, chairId: number, score: number, fishType: number) {
  const isMine = isOwn(chairId);
  AudioManager.instance.playEffect(isMine ? AudioManager.CoinLightMove : AudioManager.CoinLightMove_o);
  showSpecial(this, chairId, score, fishType);
}

/** Lower than other badges at the lower seats, where both may be seen at once. */
const DROP = 20;

const specialPlace = (seat: number) => {
  const { x, y } = TableConfig.TURNTABLE1_POS[seat]!;
  return { x, y: seat < 2 ? y - DROP : y };
};

/** A badge is shown at that seat, counted as it is seen from here. */
export const hasBadgeAt = ({ node }: EffectLayer, seat: number) =>
  [TableConfig.TURNTABLE1_POS[seat]!, specialPlace(seat)].some((place) => node.find(slotAt(place)));

function showSpecial(hub: EffectLayer, chairId: number, score: number, fishType: number) {
  const place = specialPlace(FishUtil.getRelativeChairId(chairId));
  void hub.show(`${FOLDER}turntable_special_${fishType}`, place, {
    z: zIndexLevel4 + 1, // it is seldom won: the next small prize must not cover it
    prepare: (node) => {
      node.name = takeSlot(hub, place);
      (node.find('label_num') as Label).text = score;
    },
  });
}
