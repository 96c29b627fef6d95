// Flying points in the glacier room: points that fish drop, points that bosses pay, and the warheads that they buy. The
// balance shows a gain when it lands, even if no icon can be shown.
import { ConstantVals } from '#core/base/ConstantVals';
import { random } from '#core/base/chance';
import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { room } from '#core/player/room';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { Animation } from '#engine/clips';
import { easeOut } from '#engine/ease';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { distance, type Point } from '#engine/geometry';
import { call, curveTo, delay, leave, type Motion, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import type { Sprite } from '#engine/sprite';
import { stage } from '#engine/stage';
import type { EffectLayer } from '../effects/EffectLayer';
import { CENTRE, zIndexLevel1 } from '../effects/heights';
import { isOwn } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';

const { COLLECT_INTEGRAL, CONVERSION_BOMB, DROP_INTEGRAL, GOLD_RETURN_CIRCLE, GOLD_RETURN_CIRCLE_TO_POSITION } =
  ConstantVals;

const ICON = 'game/ice/drop_points';

/**
 * How the points of a boss fly. All but the number of icons are seconds: between two icons, to leap up, to lie in the
 * sea, and to fly to the seat.
 */
const SHOWER = { icons: 20, every: 0.1, leaps: 0.5, lies: 2, flies: 0.5 };
/** How many icons fly for a drop of up to so many points. */
const DROPS = [
  [10, 2],
  [40, 4],
  [100, 6],
  [300, 8],
  [Number.POSITIVE_INFINITY, 10],
] as const;
/** Seconds between two of them. */
const DROPS_EVERY = 0.2;
/** How fast they fly, in units a second. */
const DROP_SPEED = 1000;
/** Where points land, from the middle of the button. */
const ABOVE_BUTTON = { x: 0, y: 40 };
/** Size of the ring of light where an icon lands at the player's button. */
const RING = 0.6;
/** How icons fly home: they are fastest at the start. */
const HOMEWARDS = easeOut(0.35);

declare module '#engine/events' {
  interface Payloads {
    DROP_INTEGRAL: [count: number, drop: Pick<Answer<ClientCmd.GAMESERVER_PROPDROP>, 'charid'>, from: Point];
    /**
     * Points fly to `to`. `landed` is called with the last icon. With `chairId`, each icon shows a ring at that seat.
     */
    COLLECT_INTEGRAL: [to: Readonly<Point>, landed?: () => void, chairId?: number];
    /** An item that was bought with points. */
    CONVERSION_BOMB: [itemId: number];
  }
}

const iconsFor = (points: number) => DROPS.find(([most]) => points <= most)![1];

/** Where points fly to: the player's own points to the button of the points shop, all others to their seat. */
export function pointsHome({ node }: EffectLayer, chairId: number, beside = ABOVE_BUTTON): Readonly<Point> {
  const button = isOwn(chairId) ? stage.scene?.findBelow('btn_integralShop') : undefined;
  if (button?.live) return node.toLocal(button.toWorld(beside.x, beside.y));
  return TableConfig.CHAIRS_CIRCLE_POS[FishUtil.getRelativeChairId(chairId)]!;
}

export class IceEffect extends MyComponent {
  constructor(private readonly hub: EffectLayer) {
    super();
  }

  override start() {
    if (!room.checkOriginalGlacierGame()) return;
    this.regEvent(DROP_INTEGRAL, this.dropPoints);
    this.regEvent(COLLECT_INTEGRAL, this.collectPoints);
    this.regEvent(CONVERSION_BOMB, (itemId) => void this.conversionBomb(itemId));
  }

  /** Shows points that a fish has dropped. */
  dropPoints(count: number, { charid }: { readonly charid: number }, from: Point) {
    const to = pointsHome(this.hub, charid);
    const icons = iconsFor(count);
    const seconds = distance(from, to) / DROP_SPEED;
    const fly = sequence(call(hear(AudioManager.prop_fly)), moveTo(seconds, to.x, to.y, HOMEWARDS));
    const scatter = () => random(-100, 100);
    void this.throwIcons(icons, DROPS_EVERY, 'dropped', (icon) => {
      icon.at(from.x + scatter(), from.y + scatter(), { scale: 0.5 });
      return fly;
    });
    for (let i = 0; i < icons; i++) {
      frame.after(i * DROPS_EVERY + seconds, () => bus.emit(GOLD_RETURN_CIRCLE_TO_POSITION, to, RING), this);
    }
    if (!isOwn(charid)) return;
    const landed = () => bus.emit(ConstantVals.RESERVE_ITEM_SUB, { [ITEM.points]: count });
    frame.after((icons - 1) * DROPS_EVERY + seconds, landed, this);
  }

  /** Shows points that a boss has paid: they burst out of the middle of the sea. */
  collectPoints(to: Readonly<Point>, landed?: () => void, chairId?: number) {
    const { icons, every, leaps, lies, flies } = SHOWER;
    void this.throwIcons(icons, every, 'leap', (icon) => {
      const place = [CENTRE.x + random(-190, 190), CENTRE.y + random(-150, 150)] as const;
      icon.at(CENTRE.x, CENTRE.y);
      return sequence(
        curveTo(leaps, [[CENTRE.x, CENTRE.y], [CENTRE.x, CENTRE.y + place[1] + 200], place]),
        delay(lies),
        call(hear(AudioManager.prop_fly)),
        moveTo(flies, to.x, to.y, HOMEWARDS),
      );
    });
    const home = (i: number) => () => {
      if (chairId !== undefined) this.ring(to, chairId);
      if (i === icons - 1) landed?.();
    };
    for (let i = 0; i < icons; i++) frame.after(i * every + leaps + lies + flies, home(i), this);
  }

  private ring(to: Readonly<Point>, chairId: number) {
    if (isOwn(chairId)) bus.emit(GOLD_RETURN_CIRCLE_TO_POSITION, to, RING);
    else bus.emit(GOLD_RETURN_CIRCLE, chairId);
  }

  /** An item that was bought with points flies to the button that uses it. */
  async conversionBomb(itemId: number) {
    const home = stage.scene?.findBelow('button_bullet');
    await this.throwIcons(1, 0, 'leap', (icon) => {
      (icon.findBelow('bag_20000') as Sprite).picture = PackManager.loadPropSpriteFrame(itemId);
      icon.at(CENTRE.x, CENTRE.y);
      const { x, y } = home ? this.hub.node.toLocal(home.toWorld(0, 0)) : CENTRE;
      return sequence(delay(1), parallel(moveTo(0.5, x, y, HOMEWARDS), scaleTo(0.5, 0.1)));
    });
  }

  /** Throws icons, each so many seconds after the last one. `begin` places an icon and returns its animation. */
  private async throwIcons(count: number, every: number, clip: string, begin: (icon: Node) => Motion) {
    const make = await this.alive(resources.load<Prefab>(ICON));
    if (!make) return;
    const appear = call((icon) => {
      hear(AudioManager.diamondChange)();
      icon.opacity = 255;
      icon.getBelow(Animation)?.play(clip);
    });
    for (let i = 0; i < count; i++) {
      const { node } = make();
      const way = begin(node);
      this.hub.node.put(node.place({ opacity: 0, z: zIndexLevel1 }));
      node.run(sequence(delay(i * every), appear, way, leave()));
    }
  }
}

const hear = (sound: string) => () => void AudioManager.instance.playEffect(sound);
