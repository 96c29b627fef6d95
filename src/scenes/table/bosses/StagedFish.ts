// A boss that makes an entrance, and shows its death and its leaving. Shots pass through it until the entrance is over, or
// its clip says "hittable". Its prefab brings the figure, whose clips have the names in `acts`.

import { resources } from '#engine/resources';
import { Skeleton } from '#engine/skeleton';
import { type Living, livingIn } from '#ui';
import type { BlastKind } from '#ui/table';
import { EffectLayer } from '../effects/EffectLayer';
import { CENTRE, zIndexLevel5 } from '../effects/heights';
import { Fish } from '../sea/Fish';
import { FishLayer } from '../sea/FishLayer';
import { FishTrack } from '../sea/FishTrack';
import { FishUtil } from '../sea/FishUtil';
import { burstOn, type Light, lightBehind } from '../sea/fireworks';

const ACTS = { appear: 'appear', idle: 'idle', leave: 'disappear', die: 'die' };
/** The acts of figures that number them. */
export const NUMBERED: typeof ACTS = { appear: '1_appear', idle: '2_idle', leave: '3_disappear', die: '4_die' };

/** Events of the clips that the figure itself answers. */
const ACTED: Readonly<Record<string, (it: Living) => void>> = {
  strike: (it) => it.strike?.(),
  boast: (it) => it.triumph?.(1.1),
};

export abstract class StagedFish extends Fish {
  protected readonly acts = ACTS;
  /** Path of the announcement that it comes. */
  protected readonly coming?: string;
  /** The boss stays hidden until this announcement has ended. */
  protected readonly followsComing: boolean = false;
  /** Path of the announcement that it has got away. */
  protected readonly escaped?: string;
  /** The z-order of both. */
  protected readonly displayed: number = zIndexLevel5;
  /** Colour of the light behind the dying boss; none where its own animation has light. */
  protected readonly light?: Light;
  /** What explodes around it as it dies. */
  protected readonly blast: BlastKind = 'fire';
  /** Shots, locks and touches find it. */
  isAttackEnable = false;
  /** The boss's first frame has come. Before that, it is invisible. */
  private isHere = false;
  private isAnnounced = false;

  /** Called for any other event of the clips. */
  protected happens(_event: string) {}
  /** Called when the death has been shown. */
  protected hasDied() {}

  private get figure() {
    return this.fishNode.findBelow('skeleton') as Skeleton | undefined;
  }

  override subStart() {
    const { figure, coming } = this;
    if (coming) void this.announce(coming);
    if (!(figure instanceof Skeleton)) return;
    figure.onEvent = (event) => {
      const act = ACTED[event];
      if (act) livingIn(figure, act);
      else if (event === 'bang') this.bursts();
      else if (event === 'hittable') this.isAttackEnable = true;
      else this.happens(event);
    };
    figure.onComplete = (act) => this.hasDone(act);
  }

  /** Nothing is announced if the boss has gone before its announcement has loaded. */
  private async announce(path: string) {
    await this.alive(resources.load(path));
    if (!FishLayer.instance.fishById.has(this.getFishId())) return;
    await this.display(path);
    this.isAnnounced = true;
  }

  /** Runs after the boss's track in the same frame, or the boss would be visible for a moment before its entrance. */
  override lateUpdate() {
    if (this.isHere || this.isDie || !this.node.get(FishTrack)?.isAct) return;
    this.isHere = this.isAnnounced || !this.followsComing;
    this.fishNode.active = this.isHere;
    if (this.isHere) this.figure?.setAnimation(this.acts.appear);
  }

  private hasDone(act: string) {
    const { appear, leave, die } = this.acts;
    if (act === appear) {
      this.isAttackEnable = true;
      this.figure?.setAnimation(this.acts.idle, true);
    }
    if (act === die) this.hasDied();
    if (act === die || act === leave) FishUtil.removeFish(this.node);
  }

  override checkAttack() {
    return this.isAttackEnable && !this.isDie;
  }

  override die() {
    const seconds = this.figure?.lengthOf(this.acts.die);
    if (this.isHere && this.light && seconds) lightBehind(this, 400, seconds, this.light);
    this.goWith(this.acts.die);
  }

  override leave() {
    this.goWith(this.acts.leave);
    if (this.escaped) void this.display(this.escaped);
  }

  /** The last thing that is seen of the boss. */
  private bursts() {
    burstOn(this, { radius: 200, kind: this.blast });
  }

  /** Plays a last act and removes the boss. If it has not been visible yet, it is removed at once. */
  private goWith(act: string) {
    this.isAttackEnable = false;
    if (this.isHere && this.figure) this.figure.setAnimation(act);
    else FishUtil.removeFish(this.node);
  }

  /** Shows an announcement in the middle of the sea until its clip is over. */
  private async display(path: string) {
    await FishLayer.instance.effectLayer.get(EffectLayer)?.show(path, CENTRE, { z: this.displayed });
  }
}
