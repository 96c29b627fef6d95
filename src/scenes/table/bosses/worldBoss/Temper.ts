// How a world boss bears the fight. Whatever takes much of his strength throws him back; with two thirds of it left, and again with
// one third, he roars, and is angrier from then on.
import { ConstantVals } from '#core/base/ConstantVals';
import { LOOKS } from '#core/fish/looks';
import { AudioManager } from '#core/sound/AudioManager';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { fadeOut, fadeTo, leave, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { glow, livingIn, moving, pulse } from '#ui';
import type { Fish } from '../../sea/Fish';
import { burstOn, lightBehind } from '../../sea/fireworks';

/** So many times in a fight he is thrown back: with each of these parts of his strength that is gone. */
const THROWN = 40;
/** So many times he grows angrier. */
const RAGES = 2;
/** Seconds for which he roars. */
const ROARS = 1.8;
/** How far the heat around him reaches. */
const HEAT = 420;
/** Seconds in which the heat around him rises, and goes when he is beaten. */
const HEATS = 0.4;

/** How often he has grown angrier with that part of his strength left. */
const rageAt = (left: number) => Math.min(RAGES, Math.floor((1 - left) * (RAGES + 1)));

/** Not added to the water, as light is: red would turn lilac there. */
function heat() {
  const air = glow(HEAT, '255,50,20', 1);
  air.glowing = false;
  return moving(air, pulse(1.12, 0.9)).place({ opacity: 0, z: -1 });
}

export class Temper extends Component {
  private left = 1;
  private rage = 0;
  private heat?: Node;

  constructor(private readonly boss: Fish) {
    super();
  }

  override onLoad() {
    const { iMainID, curHP, maxHP } = this.boss.fishData;
    this.left = curHP / maxHP; // he may have been wounded at an earlier visit
    this.burn(rageAt(this.left));
    const hears = (id?: number) => id === iMainID && !this.boss.isDie;
    bus.on(
      ConstantVals.UPDATE_BOSS_PROGRESSBAR,
      (left, _total, _damage, _ofShield, id) => hears(id) && this.weaken(left / maxHP),
      this,
    );
  }

  private weaken(left: number) {
    if (Math.ceil(left * THROWN) < Math.ceil(this.left * THROWN)) this.boss.jolt();
    this.left = left;
    if (rageAt(left) <= this.rage) return;
    this.burn(rageAt(left));
    this.roar();
  }

  private roar() {
    const { boss } = this;
    const { size = 0 } = LOOKS[boss.fishData.iFishType] ?? {};
    lightBehind(boss, 1.4 * size, ROARS, 'red');
    burstOn(boss, { radius: 0.6 * size, kind: 'water', isBehind: true });
    livingIn(boss.fishNode, (it) => it.triumph?.(ROARS));
    AudioManager.instance.playEffect(AudioManager.worldBoss_speaks);
  }

  private burn(rage: number) {
    if (!rage) return;
    this.rage = rage;
    const part = rage / RAGES;
    livingIn(this.boss.fishNode, (it) => it.boil?.(part));
    this.heat ??= this.node.put(heat());
    this.heat.run(fadeTo(HEATS, 255 * part));
  }

  /** He is beaten: rage gives way to fright. */
  calm() {
    livingIn(this.boss.fishNode, (it) => it.boil?.(0));
    this.heat?.run(sequence(fadeOut(HEATS), leave()));
  }
}
