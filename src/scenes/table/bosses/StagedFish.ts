// A boss that makes an entrance, and shows its death and its leaving. One that appears inside the sea is seen as soon as it is
// announced: it stands above its name. Shots pass through it until the name has gone, and until the entrance is over or its clip
// says "hittable". Its prefab brings the figure, whose clips have the names in `acts`.

import { ConstantVals } from '#core/base/ConstantVals';
import { ANNOUNCED, LATE } from '#core/fish/coming';
import { FishConfig } from '#core/fish/FishConfig';
import { DEBUTS } from '#core/fish/rush';
import { isOwn } from '#core/player/GameUtil';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import type { Node } from '#engine/node';
import { Skeleton } from '#engine/skeleton';
import { type Living, livingIn } from '#ui';
import type { BlastKind } from '#ui/table';
import { announceFish } from '../effects/announceFish';
import { BossScreen } from '../effects/BossScreen';
import { EffectLayer } from '../effects/EffectLayer';
import { CENTRE, zIndexLevel5 } from '../effects/heights';
import { shareOf } from '../rank';
import { leftOf } from '../sea/arrivals';
import { herald, standAboveName, untilSeen } from '../sea/banners';
import { Fish } from '../sea/Fish';
import { FishLayer } from '../sea/FishLayer';
import { FishTrack } from '../sea/FishTrack';
import { FishUtil } from '../sea/FishUtil';
import { burstOn, type Light, lightBehind } from '../sea/fireworks';
import { isStar, Spotlight } from '../sea/Spotlight';

const ACTS = { appear: 'appear', idle: 'idle', leave: 'disappear', die: 'die' };
/** The acts of figures that number them. */
export const NUMBERED: typeof ACTS = { appear: '1_appear', idle: '2_idle', leave: '3_disappear', die: '4_die' };

/** Events of the clips that the figure itself answers. */
const ACTED: Readonly<Record<string, (it: Living) => void>> = {
  strike: (it) => it.strike?.(),
  boast: (it) => it.triumph?.(1.1),
};

/** The light that some figures bring along; their clips make it shine. */
const OWN_LIGHT = 'light';

/** The name of a boss that stands above it. */
const NAME = 'game/boss_arrival/boss_arrival';

/** A player who sits down so many seconds after the boss has come sees no entrance. */
const LONG_HERE = 4;

export abstract class StagedFish extends Fish {
  protected readonly acts = ACTS;
  /** The sound of the announcement. */
  protected readonly comingSound?: string;
  /** Colour of the light behind the dying boss; none where its own animation has light. */
  protected readonly light?: Light;
  /** What explodes around it as it dies. */
  protected readonly blast: BlastKind = 'fire';
  /** Shots, locks and touches find it. */
  isAttackEnable = false;
  /** The boss's first frame has come. Before that, it is invisible. */
  private isHere = false;

  /** Called as the boss makes its entrance. */
  protected appears() {}
  /** Called when the boss can be hit before its entrance is over. */
  protected landed() {
    this.isAttackEnable = true;
  }
  /** Called for any other event of the clips. */
  protected happens(_event: string) {}
  /** Called when the death has been shown. */
  protected hasDied() {}

  private get figure() {
    return this.fishNode.findBelow('skeleton') as Skeleton | undefined;
  }

  override makesEntrance() {
    return true;
  }

  /** Whether it appears inside the sea. The others rush in, and are announced before that. */
  private get isInside() {
    return !DEBUTS[this.fishData.iFishType];
  }

  /** Seconds until it is on its way, and can be hunted. Below 0 after that. */
  private get untilHunted() {
    return -this.node.get(FishTrack)!.age / FishConfig.FramesPerSecond;
  }

  override subStart() {
    const { figure } = this;
    if (this.isInside && this.isNew()) this.tellName();
    if (!(figure instanceof Skeleton)) return;
    figure.onEvent = (event) => {
      const act = ACTED[event];
      if (act) livingIn(figure, act);
      else if (event === 'bang') this.bursts();
      else if (event === 'hittable') this.landed();
      else this.happens(event);
    };
    figure.onComplete = (act) => this.hasDone(act);
  }

  /** Runs after the boss's track in the same frame, or the boss would be visible for a moment before its entrance. */
  override lateUpdate() {
    if (this.isHere || this.isDie || this.untilHunted > (this.isInside ? ANNOUNCED : 0)) return;
    this.isHere = true;
    this.node.opacity = 255;
    if (!this.isNew()) return this.settleDown();
    if (this.isInside) this.takeStage(); // those that rush in have it when they are seen
    this.figure?.setAnimation(this.acts.appear);
    this.appears();
  }

  private isNew() {
    return this.fishData.lifeTime - leftOf(this.fishData) <= LONG_HERE;
  }

  private takeStage() {
    if (!isStar(this.fishData.iFishType)) return;
    Spotlight.instance?.enter(this.node);
    const leave = () => this.isDie || Spotlight.instance?.leave(this.node);
    frame.after(Math.max(0, this.untilHunted), leave, this.node);
  }

  private settleDown() {
    this.isAttackEnable = true;
    this.figure?.setAnimation(this.acts.idle, true);
  }

  private hasDone(act: string) {
    const { appear, leave, die } = this.acts;
    if (act === appear) this.settleDown();
    if (act === die) this.hasDied();
    if (act === die || act === leave) FishUtil.removeFish(this.node);
  }

  override checkAttack() {
    return this.isAttackEnable && !this.isDie && this.untilHunted <= 0;
  }

  /** The explosion is behind the boss, so that players see it dying. */
  override playFishExplode() {
    if (this.isHere) burstOn(this, { radius: 190, kind: this.blast, isBehind: true });
  }

  override die() {
    const seconds = this.figure?.lengthOf(this.acts.die);
    if (this.isHere && this.light && seconds) lightBehind(this, 400, seconds, this.light);
    const own = this.figure?.findBelow(OWN_LIGHT);
    if (own) own.active = isOwn(this.caughtBy); // with the light behind a neighbour's, it would hide other fish
    this.goWith(this.acts.die);
  }

  override leave() {
    this.node.get(FishTrack)?.pause(); // its way leads to the edge, where nobody would see it off
    this.goWith(this.acts.leave);
  }

  /** The last thing that is seen of the boss: he goes in front of it. */
  private bursts() {
    const isMine = isOwn(this.caughtBy);
    burstOn(this, { radius: 200, kind: this.blast, isBehind: true });
    AudioManager.instance.playEffect(AudioManager.LOTTERY_FISH_EXPLODE, shareOf(isMine));
    if (isMine) bus.emit(ConstantVals.SCREEN_SHAKE, 2);
  }

  /** Plays a last act and removes the boss. If it has not been visible yet, it is removed at once. */
  private goWith(act: string) {
    this.isAttackEnable = false;
    if (this.isHere && this.figure) this.figure.setAnimation(act);
    else FishUtil.removeFish(this.node);
  }

  /** Its name stands below it until it can be hunted. */
  private tellName() {
    herald(FishLayer.instance, this.fishData, () => {
      AudioManager.instance.playEffect(this.comingSound);
      void announceFish(this.getFishId(), () => this.showName(), { patience: LATE, isOfStage: true });
    });
    standAboveName(this, Math.max(0, this.untilHunted));
  }

  private showName() {
    const hub = FishLayer.instance.effectLayer.get(EffectLayer);
    if (this.isDie || !hub?.isValid) return undefined;
    Spotlight.instance?.darken(ANNOUNCED);
    const prepare = (node: Node) => node.get(BossScreen)!.announce(this.fishData.iFishType, undefined, this);
    return hub.show(NAME, CENTRE, { z: zIndexLevel5, prepare, within: untilSeen(this.fishData) });
  }
}
