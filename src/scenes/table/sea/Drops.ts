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
import { GameUtil, isOwn } from '#core/player/GameUtil';
import { LoginManager } from '#core/player/LoginManager';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { PropDrop } from '#core/proto/schema';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import type { Point } from '#engine/geometry';
import { stage } from '#engine/stage';
import { outwards } from '../AtEdge';
import { bossOf } from '../bosses/bosses';
import { CENTRE } from '../effects/heights';
import { paysPoints } from './caught';
import type { FishLayer } from './FishLayer';
import { FishUtil } from './FishUtil';
import { afterStage } from './Spotlight';

type Drop = Answer<ClientCmd.GAMESERVER_PROPDROP>;

const { fishTicket } = FishConfig.fishType;
/** Drops of these fish are shown by the window that rewards the kill. */
const AWARDED = speciesWith('isAwarded');

/** So many of one item fly one by one. More are one icon with their number, since a heap would cover the fish's coins. */
const FEW = 5;
/** How far from the fish the items are scattered. */
const SCATTER = 100;
/** Distance between the player's things above his balance, and from the sum that is told there to the lowest one. */
const ABOVE_GAIN = 56;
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
      if (fish.fishType === fishTicket) bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, this.placeOf(fish), 'boom_phoneBill');
      this.flyThings(fish, charid);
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

  /** Nothing lies before a boss, nor on a dying one: what the player wins meanwhile rises at his balance, and what neighbours win isn't shown. */
  private flyThings(fish: PropDrop, chairId: number) {
    const things = fish.dropItem.filter(({ itmeId }) => itmeId !== ITEM.points);
    const own = isOwn(chairId);
    const boss = bossOf(fish.fishType);
    if (boss?.letsFall?.(things, chairId)) {
      for (const { itmeId, count } of things) holdBack(chairId, itmeId, count);
      return;
    }
    const isBossThere = turns.isStaged() || turns.leader() === 'boss';
    if (!own && (isBossThere || boss)) return;
    const from = this.placeOf(fish);
    const seat = TableConfig.CHAIRS_CIRCLE_POS[FishUtil.getRelativeChairId(chairId)]!;
    for (const [i, { itmeId, count }] of things.entries()) {
      const to = (own && itmeId === ITEM.ticket && this.ticketButton()) || seat;
      const icon = PackManager.getItemIcon(itmeId);
      holdBack(chairId, itmeId, count);
      const fall = (pieces: number, place: Point) => {
        if (itmeId === ITEM.diamond) bus.emit(ConstantVals.SHOW_DROP_OUT_DIAMOND, place, to, own, pieces);
        else bus.emit(ConstantVals.SHOW_DROP_OUT_PROP, place, to, icon, itmeId, own, pieces);
      };
      afterStage(() => {
        if (isBossThere) fall(count, aboveBalance(i));
        else if (count > FEW) fall(count, near(from));
        else for (let piece = 0; piece < count; piece++) fall(1, near(from));
      });
    }
    if (things.length && own) afterStage(() => this.hear());
  }

  private hear() {
    AudioManager.instance.playEffect(AudioManager.diamondChange);
    this.scheduleOnce(() => AudioManager.instance.playEffect(AudioManager.prop_fly), FLY_AFTER);
  }

  /** The player's tickets fly to the button where he spends them, if the room has it. */
  private ticketButton() {
    const button = stage.scene?.findBelow('tickets');
    return button?.live ? this.sea.effectLayer.toLocal(button.toWorld(0, 0)) : undefined;
  }

  /** Where the fish has died or still swims; the middle of the sea if it is not known any more. */
  private placeOf({ mainid, subId }: PropDrop): Point {
    return this.sea.fishPosMap.get(`${mainid}_${subId}`)?.p ?? this.sea.getFishByMainID(mainid, subId) ?? CENTRE;
  }
}

const scatter = () => random(-SCATTER, SCATTER);
const near = ({ x, y }: Point): Point => ({ x: x + scatter(), y: y + scatter() });

/** A place for each of the player's things, from the lowest one. */
function aboveBalance(i: number): Point {
  const { x, y } = TableConfig.PLAYERS_GOLD_POS[GameUtil.instance.myRelativeChairId]!;
  return { x: outwards(x), y: y + ABOVE_GAIN * (i + 1) };
}

/** Keeps an item out of the player's shown balance. Its icon releases it when it lands. */
function holdBack(chairId: number, item: number, count: number) {
  if (isOwn(chairId)) bus.emit(ConstantVals.RESERVE_ITEM_ADD, { [item]: count });
}
