// A boss with a figure of its own that makes an entrance: until that is over, shots pass it. It dies and takes its leave before
// the eyes of the table. Its prefab brings the figure; its clips carry the names of its acts.

import { ANNOUNCED, LATE as NO_NEWS } from '../../../core/fish/coming';
import { turns } from '../../../core/popups/turns';
import { Skeleton } from '../../../engine/skeleton';
import { type Living, livingIn } from '../../../ui';
import { EffectLayer } from '../effects/EffectLayer';
import { CENTRE, zIndexLevel5 } from '../effects/heights';
import { leftOf } from '../sea/arrivals';
import { herald } from '../sea/banners';
import { Fish } from '../sea/Fish';
import { FishLayer } from '../sea/FishLayer';
import { FishTrack } from '../sea/FishTrack';
import { FishUtil } from '../sea/FishUtil';
import { isStar, Spotlight } from '../sea/Spotlight';

export interface Acts {
  readonly appear: string;
  readonly idle: string;
  readonly leave: string;
  readonly die: string;
}

/** Events of its clips that its figure acts out by itself; it boasts for that many seconds. */
const ACTED: Readonly<Record<string, (it: Living) => void>> = {
  strike: (it) => it.strike?.(),
  boast: (it) => it.triumph?.(1.1),
};

/** Whoever sits down so many seconds after it has come finds it swimming. */
const LATE = 4;

export abstract class StagedFish extends Fish {
  protected abstract readonly acts: Acts;
  /** Shots, locks and touches find it. */
  isAttackEnable = false;
  /** Its frame has come: until then, nothing of it is seen. */
  private isHere = false;

  /** Any other event of its clips. */
  protected happens(_event: string) {}
  /** It has been seen dying. */
  protected hasDied() {}

  private get figure() {
    return this.fishNode.findBelow('skeleton') as Skeleton | undefined;
  }

  override subStart() {
    const { figure } = this;
    if (!(figure instanceof Skeleton)) return;
    figure.onEvent = (event) => {
      const act = ACTED[event];
      if (act) livingIn(figure, act);
      else this.happens(event);
    };
    figure.onComplete = (act) => this.hasDone(act);
  }

  /** After its track, in the same frame: or it would be seen once before its entrance. */
  override lateUpdate() {
    if (this.isHere || this.isDie || !this.node.get(FishTrack)?.isAct) return;
    this.isHere = true;
    if (!this.isNew()) return this.settleDown();
    if (isStar(this.fishData.iFishType)) Spotlight.instance?.enter(this.node);
    this.figure?.setAnimation(this.acts.appear);
  }

  private isNew() {
    return this.fishData.lifeTime - leftOf(this.fishData) <= LATE;
  }

  private settleDown() {
    Spotlight.instance?.leave(this.node);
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
    return this.isAttackEnable && !this.isDie;
  }

  override die() {
    this.goWith(this.acts.die);
  }

  override leave() {
    this.goWith(this.acts.leave);
  }

  /** What nobody has seen yet is gone at once. */
  private goWith(act: string) {
    this.isAttackEnable = false;
    if (this.isHere && this.figure) this.figure.setAnimation(act);
    else FishUtil.removeFish(this.node);
  }

  /** A display that ends as it comes into sight. */
  protected herald(path: string) {
    herald(FishLayer.instance, this.fishData, () => this.display(path, NO_NEWS));
  }

  /** A display of its own in the middle of the sea, which passes by itself. It can wait for so many seconds. */
  protected display(path: string, patience = LATE) {
    const hub = FishLayer.instance.effectLayer.get(EffectLayer);
    const wasDead = this.isDie;
    // who dies before his turn comes is not announced any more
    const show = () => {
      if (this.isDie !== wasDead || !hub?.isValid) return undefined;
      Spotlight.instance?.darken(ANNOUNCED);
      return hub.show(path, CENTRE, { z: zIndexLevel5 });
    };
    void turns.take(show, { patience, isOfStage: true });
  }
}
