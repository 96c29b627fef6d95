// A fish with tickets was caught: a banner at the winner's seat counts them digit by digit, and then they fly.
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { AudioManager } from '#core/sound/AudioManager';
import { distance, type Point } from '#engine/geometry';
import type { Picture } from '#engine/picture';
import { stage } from '#engine/stage';
import { isOwn } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';
import { badgeAt, showTicketBadge } from './badges';
import { throwOut } from './dropFlights';
import type { EffectLayer } from './EffectLayer';
import { FishTicketFishRoll } from './FishTicketFishRoll';
import { CENTRE, zIndexLevel4 } from './heights';
import { goldReturnEffectToPosition } from './rings';

/** How fast tickets fly, in units a second. */
const SPEED = 1000;
/** The banner stands a little further from the edge than the badge. */
const FURTHER_IN = 10;

export async function collectFishTicket(
  this: EffectLayer,
  _from: Point,
  pieces: number,
  chairId: number,
  ticketText: string,
) {
  const seat = FishUtil.getRelativeChairId(chairId);
  const badge = badgeAt(chairId);
  await this.show(
    'game/fishTicket_roll/congratulation_ticket',
    { x: badge.x, y: badge.y + (seat < 2 ? FURTHER_IN : -FURTHER_IN) },
    // badges of small catches must not cover the digits
    { z: zIndexLevel4 + 2, prepare: (node) => node.get(FishTicketFishRoll)!.init(ticketText) },
  );
  showTicketBadge.call(this, badge, ticketText);
  const isMine = isOwn(chairId);
  const ring = TableConfig.CHAIRS_CIRCLE_POS[seat]!;
  const to = (isMine && lotteryButton(this)) || ring;
  const { diamondChange, prop_fly } = AudioManager;
  throwOut(this, Array<Picture>(pieces).fill(PackManager.loadPropSpriteFrame(ITEM.ticket)), {
    to,
    every: 0.05,
    flight: distance(CENTRE, to) / SPEED,
    sounds: isMine ? [diamondChange, prop_fly] : [diamondChange],
    landed: () => goldReturnEffectToPosition.call(this, to),
  });
}

/** The button where the player spends his tickets: his own tickets fly there. */
function lotteryButton(hub: EffectLayer) {
  const button = stage.scene?.findBelow('button_lottery');
  return button?.live ? hub.node.toLocal(button.toWorld(0, 0)) : undefined;
}
