// The freeze skill: all fish stop, and ice covers the sea. Several freezes may overlap; the fish swim on after the last
// one. A freeze ends on time even if its ice could not be shown.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { delay, fadeTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { isOwn } from '../sea/caught';
import type { EffectLayer } from './EffectLayer';
import { CENTRE, zIndexLevel4 } from './heights';

declare module '#engine/events' {
  interface Payloads {
    FROZEN_SKILL_EVENT: [seconds: number, chairId: number];
    PAUSE_FISH: [seconds?: number];
    RESUME_FISH: [];
  }
}

/** Seconds for which the ice stays as it came. Then it fades until the end. */
const STAYS = 2;
/** Opacity of the ice at the end. */
const MELTED = 50;
/** The player's own freeze ends when the skill's button says so, or at the latest so many seconds too late. */
const FORGOTTEN = 1;

export class Frost extends MyComponent {
  private readonly freezes = new Set<object>();
  private ice?: Node;

  constructor(private readonly hub: EffectLayer) {
    super();
  }

  override start() {
    this.regEvent(ConstantVals.FROZEN_SKILL_EVENT, this.frozenSkillEvent);
  }

  private frozenSkillEvent(seconds: number, chairId: number) {
    AudioManager.instance.playEffect(AudioManager.ICE);
    bus.emit(ConstantVals.PAUSE_FISH, seconds); // as long as on the server
    const freeze = {};
    this.freezes.add(freeze);
    const end = () => this.thaw(freeze);
    const isMine = isOwn(chairId);
    if (isMine) this.regEventOnce(ConstantVals.FINISHED_FROZEN_ANIM, end);
    frame.after(isMine ? seconds + FORGOTTEN : seconds, end, this);
    void this.cover(seconds);
  }

  private async cover(seconds: number) {
    const ice = this.ice ?? (await this.hub.create('game/frozen/frozen_1'));
    if (!ice || !this.freezes.size) return ice?.destroy();
    if (this.ice !== ice) this.ice?.destroy();
    this.ice = ice;
    ice.stop();
    ice.at(CENTRE.x, CENTRE.y, { opacity: 255, z: zIndexLevel4 - 1 });
    if (!ice.parent) this.node.put(ice);
    ice.run(sequence(delay(STAYS), fadeTo(seconds - STAYS, MELTED)));
  }

  private thaw(freeze: object) {
    if (!this.freezes.delete(freeze) || this.freezes.size) return;
    this.ice?.destroy();
    this.ice = undefined;
    bus.emit(ConstantVals.RESUME_FISH);
  }
}
