// Points on their way over the table, in the room that is played for them: those that fish let fall, those that bosses pay, and
// the warheads that they buy. A gain is in the balance when it lands, whether or not there was anything to be seen.
import { ConstantVals } from '../../../core/base/ConstantVals';
import { random } from '../../../core/base/chance';
import { MyComponent } from '../../../core/base/MyComponent';
import { TableConfig } from '../../../core/fish/TableConfig';
import { ITEM } from '../../../core/items/ids';
import { PackManager } from '../../../core/items/PackManager';
import { room } from '../../../core/player/room';
import type { ClientCmd } from '../../../core/proto/ClientCmd';
import type { Answer } from '../../../core/proto/messages';
import { AudioManager } from '../../../core/sound/AudioManager';
import { Animation } from '../../../engine/clips';
import { easeOut } from '../../../engine/ease';
import { bus } from '../../../engine/events';
import { frame } from '../../../engine/frame';
import { distance, type Point } from '../../../engine/geometry';
import { call, curveTo, delay, leave, type Motion, moveTo, parallel, scaleTo, sequence } from '../../../engine/motion';
import type { Node } from '../../../engine/node';
import type { Prefab } from '../../../engine/prefab';
import { resources } from '../../../engine/resources';
import type { Sprite } from '../../../engine/sprite';
import { stage } from '../../../engine/stage';
import type { EffectLayer } from '../effects/EffectLayer';
import { CENTRE, zIndexLevel1 } from '../effects/heights';
import { isOwn } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';

const { COLLECT_INTEGRAL, CONVERSION_BOMB, DROP_INTEGRAL, GOLD_RETURN_CIRCLE, GOLD_RETURN_CIRCLE_TO_POSITION } =
  ConstantVals;

const ICON = 'game/ice/drop_points';

/** A boss's prize: so many icons, one after the other; each leaps up, lies where it fell, and flies home. Seconds. */
const SHOWER = { icons: 20, every: 0.1, leaps: 0.5, lies: 2, flies: 0.5 };
/** Icons for a drop of at most so many points. */
const DROPS = [
  [10, 2],
  [40, 4],
  [100, 6],
  [300, 8],
  [Number.POSITIVE_INFINITY, 10],
] as const;
const DROPS_EVERY = 0.2;
/** Units a second. */
const DROP_SPEED = 1000;
/** So far above the middle of its button is a point home. */
const ABOVE_BUTTON = 40;
const RING = 0.6;
const HOMEWARDS = easeOut(0.35);

declare module '../../../engine/events' {
  interface Payloads {
    DROP_INTEGRAL: [count: number, drop: Pick<Answer<ClientCmd.GAMESERVER_PROPDROP>, 'charid'>, from: Point];
    /** `landed` is called with the last icon; with a chair, its ring answers each of them. */
    COLLECT_INTEGRAL: [to: Readonly<Point>, landed?: () => void, chairId?: number];
    /** An item that has been bought with points. */
    CONVERSION_BOMB: [itemId: number];
  }
}

const iconsFor = (points: number) => DROPS.find(([most]) => points <= most)![1];

/** Where the points of a seat go: the own ones to the button that spends them. */
export function pointsHome({ node }: EffectLayer, chairId: number): Readonly<Point> {
  const button = isOwn(chairId) ? stage.scene?.findBelow('btn_integralShop') : undefined;
  if (button?.live) return node.toLocal(button.toWorld(0, ABOVE_BUTTON));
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

  /** A fish has let some fall. */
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

  /** They burst out of the middle of the sea, and fly home. */
  collectPoints(to: Readonly<Point>, landed?: () => void, chairId?: number) {
    const { icons, every, leaps, lies, flies } = SHOWER;
    void this.throwIcons(icons, every, 'leap', (icon) => {
      const place = [CENTRE.x + random(-190, 190), CENTRE.y + random(-150, 150)] as const;
      icon.at(CENTRE.x, CENTRE.y);
      return sequence(
        curveTo(leaps, [[CENTRE.x, CENTRE.y], [CENTRE.x, place[1] + 200], place]),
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

  /** What points have bought flies to the button that fires it. */
  async conversionBomb(itemId: number) {
    const home = stage.scene?.findBelow('button_bullet');
    await this.throwIcons(1, 0, 'leap', (icon) => {
      (icon.findBelow('bag_20000') as Sprite).picture = PackManager.loadPropSpriteFrame(itemId);
      icon.at(CENTRE.x, CENTRE.y);
      const { x, y } = home ? this.hub.node.toLocal(home.toWorld(0, 0)) : CENTRE;
      return sequence(delay(1), parallel(moveTo(0.5, x, y, HOMEWARDS), scaleTo(0.5, 0.1)));
    });
  }

  /** `begin` puts an icon in its place and says how it moves; each appears so many seconds after the one before. */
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
