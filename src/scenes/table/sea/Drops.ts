// Shows the items that caught fish drop beside gold: they pop out where the fish died, and fly to the seat that has won
// them. The server has added them already; the player's balance shows each one when it lands.
import { ConstantVals } from '#core/base/ConstantVals';
import { random } from '#core/base/chance';
import { MyComponent } from '#core/base/MyComponent';
import { FishConfig } from '#core/fish/FishConfig';
import { speciesWith } from '#core/fish/species';
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { getFishTickNum } from '#core/player/fishTickets';
import { LoginManager } from '#core/player/LoginManager';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { PropDrop } from '#core/proto/schema';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import type { Point } from '#engine/geometry';
import { bossOf } from '../bosses/bosses';
import { CENTRE } from '../effects/heights';
import { isOwn, paysPoints } from './caught';
import type { FishLayer } from './FishLayer';
import { FishUtil } from './FishUtil';

type Drop = Answer<ClientCmd.GAMESERVER_PROPDROP>;

const { fishTicket } = FishConfig.fishType;
/** Drops of these fish are shown by the window that rewards the kill. */
const AWARDED = speciesWith('isAwarded');

/** At most so many icons of one item fly. For other items than tickets, the last one stands for the rest. */
const MOST_ICONS = 20;
/** How far from the fish the items are scattered. */
const SCATTER = 100;
/** Seconds until the items have popped up and begin to fly. */
const FLY_AFTER = 1.6;

export class Drops extends MyComponent {
  constructor(private readonly sea: FishLayer) {
    super();
  }

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.GAMESERVER_PROPDROP, (drop) => this.gameServerDrop(drop));
  }

  private gameServerDrop(drop: Drop) {
    console.debug('gameServerDrop : ', drop);
    if (LoginManager.isBackground) return;
    const { charid, propDrop } = drop;
    this.flyPoints(drop);
    if (isOwn(charid) && propDrop.some(({ fishType }) => AWARDED[fishType])) return;
    for (const fish of propDrop) {
      if (fish.fishType === fishTicket) this.flyTickets(fish, charid);
      else this.flyThings(fish, charid);
    }
  }

  /** Points that fish drop, in rooms that show them. */
  private flyPoints(drop: Drop) {
    if (!bus.has(ConstantVals.DROP_INTEGRAL)) return;
    for (const fish of drop.propDrop) {
      if (paysPoints(fish.fishType)) continue;
      for (const { itmeId, count } of fish.dropItem) {
        if (itmeId !== ITEM.points) continue;
        holdBack(drop.charid, itmeId, count);
        bus.emit(ConstantVals.DROP_INTEGRAL, count, drop, this.placeOf(fish));
      }
    }
  }

  private flyThings(fish: PropDrop, chairId: number) {
    const things = fish.dropItem.filter(({ itmeId }) => itmeId !== ITEM.points);
    const showItself = bossOf(fish.fishType)?.letsFall;
    if (showItself) {
      const thrown = things.map((item) => ({ ...item, count: Math.min(item.count, MOST_ICONS) }));
      for (const { itmeId, count } of thrown) holdBack(chairId, itmeId, count);
      return showItself(thrown, chairId);
    }
    const from = this.placeOf(fish);
    const to = TableConfig.CHAIRS_CIRCLE_POS[FishUtil.getRelativeChairId(chairId)]!;
    const own = isOwn(chairId);
    for (const { itmeId, count } of things) {
      const icon = PackManager.getItemIcon(itmeId);
      holdBack(chairId, itmeId, count);
      const fall = (each: number) => {
        const place = { x: from.x + scatter(), y: from.y + scatter() };
        if (itmeId === ITEM.diamond) bus.emit(ConstantVals.SHOW_DROP_OUT_DIAMOND, place, to, own, each);
        else bus.emit(ConstantVals.SHOW_DROP_OUT_PROP, place, to, icon, itmeId, own, each);
      };
      const icons = Math.min(count, MOST_ICONS);
      for (let i = 1; i <= icons; i++) fall(i < icons ? 1 : count - icons + 1);
    }
    if (things.length && own) this.hear();
  }

  private hear() {
    AudioManager.instance.playEffect(AudioManager.diamondChange);
    this.scheduleOnce(() => AudioManager.instance.playEffect(AudioManager.prop_fly), FLY_AFTER);
  }

  /** Tickets fly as their own kind of icon, and are in the balance at once. */
  private flyTickets(fish: PropDrop, chairId: number) {
    const from = this.placeOf(fish);
    for (const { itmeId, count } of fish.dropItem) {
      if (itmeId !== ITEM.ticket) continue;
      const pieces = Math.min(count, MOST_ICONS);
      const tickets = getFishTickNum(count);
      bus.emit('collectFishTicket', from, pieces, chairId, tickets);
      bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, from, 'boom_phoneBill');
    }
    if (isOwn(chairId)) this.hear();
  }

  /** Where the fish has died or still swims; the middle of the sea if it is not known any more. */
  private placeOf({ mainid, subId }: PropDrop): Point {
    return this.sea.fishPosMap.get(`${mainid}_${subId}`)?.p ?? this.sea.getFishByMainID(mainid, subId) ?? CENTRE;
  }
}

const scatter = () => random(-SCATTER, SCATTER);

/** Keeps an item out of the player's shown balance. Its icon releases it when it lands. */
function holdBack(chairId: number, item: number, count: number) {
  if (isOwn(chairId)) bus.emit(ConstantVals.RESERVE_ITEM_ADD, { [item]: count });
}
