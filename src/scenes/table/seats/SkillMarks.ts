// What a cannon shows of the skills at its seat: a glow, a notice that a skill is not ready, and the horn that calls
// the piranha. The skills themselves tell when they begin and end.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { GameUtil } from '#core/player/GameUtil';
import { room } from '#core/player/room';
import { AudioManager } from '#core/sound/AudioManager';
import { bring } from '#engine/bring';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { delay, hide, leave, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { EffectLayer } from '../effects/EffectLayer';
import { CENTRE, zIndexLevel5 } from '../effects/heights';
import { isOwn } from '../sea/caught';
import { FishLayer } from '../sea/FishLayer';
import type { BombMarks } from './BombMarks';
import type { DrillMark } from './DrillMark';
import { powerUp } from './powerUp';
import type { SeatCannon } from './SeatCannon';

declare module '#engine/events' {
  interface Payloads {
    PIRANHA_COMING: [isComing: boolean];
    /** The horn is over: the piranha arrives. */
    AFTER_PIRANHA_HORN: [];
  }
}

/** Events name a seat by its chair, or by a record with the chair. */
type Chair = number | { readonly chairId: number };
const chairOf = (named: Chair) => (typeof named === 'number' ? named : named.chairId);

/** Colours of the glow. If several skills are in use, the first one here counts. */
const GLOWS = { checkCrazy: 0xff8a1e, checkFrozen: 0x1a5cff, checkLock: 0xff5a6e } as const;
type State = keyof typeof GLOWS;
const STATES = Object.keys(GLOWS) as State[];

/** Which event starts (true) or ends (false) which skill at a seat. */
const CHANGES = [
  [ConstantVals.RAGE_SKILL_EVENT, 'checkCrazy', true],
  [ConstantVals.CRAZY_OTHER, 'checkCrazy', true],
  [ConstantVals.RAGE_SKILL_DOWN, 'checkCrazy', false],
  [ConstantVals.CRAZY_OTHER_STOP, 'checkCrazy', false],
  [ConstantVals.OTHER_LOCK_SKILL, 'checkLock', true],
  [ConstantVals.END_OTHER_LOCK_SKILL, 'checkLock', false],
  [ConstantVals.USE_FROZEN_SKILL, 'checkFrozen', true],
  [ConstantVals.END_FROZEN_SKILL, 'checkFrozen', false],
] as const satisfies readonly (readonly [event: string, state: State, isOn: boolean])[];
/** Events that name a seat. */
type SeatEvent = (typeof CHANGES)[number][0] | 'SKILL_CD' | 'FISH_SKILL';

/** Seconds for which each tip is shown. */
const TIP_TIMES = { frozen: 2, cooling: 3, piranha: 4 };
const PIRANHA_TIP = 'game/piranha/piranhaCrazySkillCDTips';
/** Its height above the foot of the cannon. */
const PIRANHA_TIP_HEIGHT = 200;
const HORN = 'game/piranha/fishSkill';
/** Seconds for which the horn sounds before the piranha comes. */
const HORN_TIME = 3;

export class SkillMarks extends MyComponent {
  /** Glow around the barrel, in front and behind. */
  readonly rage_glow_front!: Node;
  readonly rage_glow_back!: Node;
  /** Flames of crazy fire. */
  readonly effectList!: readonly Node[];
  readonly frozenNode!: Node;
  readonly skillCDNode!: Node;
  /** The horn, when another player blows it. */
  readonly hornNode!: Node;
  readonly bombs!: BombMarks;
  readonly drill!: DrillMark;
  /** Automatic fire was on when the player's own lock began. */
  checkIsAutoFire = false;
  private cannon!: SeatCannon;

  private get isOwn() {
    return isOwn(this.cannon.chairId);
  }

  /** Called once, when the cannon has been placed at its seat. */
  init(cannon: SeatCannon) {
    this.cannon = cannon;
    cannon.figure.barrel.add(
      this.rage_glow_back.place({ z: -2 }),
      this.rage_glow_front.place({ z: -1 }),
      ...this.effectList,
    );
    // tips stay upright on a cannon that is turned round
    for (const tip of [this.frozenNode, this.skillCDNode, this.hornNode]) tip.scale = this.upright;
    this.bombs.init(cannon);
    this.drill.init(cannon);
    this.listen();
  }

  private get upright() {
    return this.cannon.node.scale;
  }

  private listen() {
    const hear = (event: SeatEvent, then: () => void) =>
      this.regEvent(event, (chair: Chair) => chairOf(chair) === this.cannon.chairId && then());
    for (const [event, state, isOn] of CHANGES) hear(event, () => this.change(state, isOn));
    hear(ConstantVals.CRAZY_OTHER, () => this.cannon.figure.play('fire-power-over'));
    hear(ConstantVals.USE_FROZEN_SKILL, () => this.isOwn || showFor(this.frozenNode, TIP_TIMES.frozen));
    hear(ConstantVals.SKILL_CD, () => showFor(this.skillCDNode, TIP_TIMES.cooling));
    hear(ConstantVals.FISH_SKILL, () => this.showFishBoss());
    if (!this.isOwn) return;
    const { chairId, node } = this.cannon;
    if (room.checkEightArena()) this.regEvent(`${ConstantVals.CHANGE_BATTERY_SCORE}${chairId}`, () => powerUp(node));
    this.regEvent(ConstantVals.SKILL_LOCK_START, this.recvLockStart);
    this.regEvent(ConstantVals.LOCK_SKILL_DOWN, this.recvLockEnd);
    this.regEvent(ConstantVals.AUTO_FIRE, () => (this.checkIsAutoFire = false));
    this.regEvent(ConstantVals.PIRANHA_SKILLCRAZY_CD, this.recvPiranhaCDTips);
  }

  // ── the glow ──

  /** The player's own freeze is shown all over the sea, and not at his seat. */
  private change(state: State, isOn: boolean) {
    const { cannon } = this;
    if (state === 'checkFrozen' && this.isOwn) return;
    cannon[state] = isOn;
    if (!isOn && state !== 'checkFrozen') cannon.figure.play('fire-power-over');
    const glow = STATES.find((one) => cannon[one]);
    this.rage_glow_front.active = !!glow;
    if (glow) this.rage_glow_front.tint = GLOWS[glow];
    for (const node of [this.rage_glow_back, ...this.effectList]) node.active = cannon.checkCrazy;
  }

  private recvLockStart() {
    this.change('checkLock', true);
    this.checkIsAutoFire = GameUtil.instance.isInAutoFire;
  }

  /** Automatic fire goes on in the direction that the lock has left, unless that points backwards. */
  private recvLockEnd() {
    this.change('checkLock', false);
    const goesOn = this.checkIsAutoFire && GameUtil.instance.isInAutoFire;
    const { figure, chairId } = this.cannon;
    if (goesOn && Math.abs(figure.aim) > 90) bus.emit(`${ConstantVals.UPDATE_BATTERY_DEG}${chairId}`, 0);
  }

  // ── the piranha ──

  /** Tells the player that crazy fire can't be used against the piranha. */
  private async recvPiranhaCDTips() {
    const tip = await bring(PIRANHA_TIP, this.node, { at: { x: 0, y: PIRANHA_TIP_HEIGHT }, scale: this.upright });
    tip?.node.run(sequence(delay(TIP_TIMES.piranha), leave()));
  }

  /** The horn sounds, and then the piranha comes, even if the player who called it leaves. */
  private showFishBoss() {
    const hub = FishLayer.instance.effectLayer.get(EffectLayer)!;
    bus.emit(ConstantVals.PIRANHA_COMING, true);
    if (this.isOwn) void hub.show(HORN, CENTRE, { z: zIndexLevel5 });
    else showFor(this.hornNode, HORN_TIME);
    AudioManager.instance.playEffect(AudioManager.PIRANHA_CALL);
    frame.after(HORN_TIME, () => bus.emit(ConstantVals.AFTER_PIRANHA_HORN), hub);
  }
}

/** Shows a tip for so many seconds from now. */
function showFor(tip: Node, seconds: number) {
  tip.stop();
  tip.active = true;
  tip.run(sequence(delay(seconds), hide()));
}
