// The snake king in the sea. Two shields guard him. Each time one shatters, he flinches, and a brighter skin appears.

import { isOwn } from '#core/player/GameUtil';
import { AudioManager } from '#core/sound/AudioManager';
import { audio } from '#engine/audio';
import { sineInOut, sineOut } from '#engine/ease';
import type { Box } from '#engine/geometry';
import { call, delay, fadeOut, fadeTo, leave, moveBy, parallel, repeat, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { toAndFro, wordsOf } from '#ui';
import type { Serpent } from '#ui/table';
import { COMES_DOWN } from '../../sea/banners';
import { LAYER_BREAKS } from '../../sea/caught';
import { end } from '../../sea/deaths';
import { placeIn } from '../../sea/FishPlaces';
import { FishTrack } from '../../sea/FishTrack';
import { burstOn, lightBehind } from '../../sea/fireworks';
import { Spotlight } from '../../sea/Spotlight';
import { laughAndDash } from '../gettingAway';
import { StagedFish } from '../StagedFish';
import { hushStage, sayOnStage } from '../stageWords';
import { Shield } from './Shield';

/** Seconds of the entrance. */
const ENTRANCE = 2;
/** He comes so much larger than he is: his shields and his tail stay in the picture, and his jaw above his name. */
const SHOOTS_UP = 1.08;
/** Seconds in which the player reads that he has broken a shield, and what it pays: shots pass through him meanwhile. */
const SHEDS = 2.2;
/**
 * His shields lie on his back: above his crown, the upper cannons would hide them. This of his circles has the first: closer to his hood, it
 * would cover his face when he turns.
 */
const FIRST_SHIELD = 4;
/** The middle of his crown in the picture of his head. */
const CROWN = { x: 154, y: 40 };
/** What is read keeps so far away from there. */
const FREE = 70;
/** His crown sways up to so high above his middle, and no higher. */
const HIGHEST = 158;
/** His waves run through his body: where one of so many of its circles is now, its neighbours are soon. */
const WAVE = 5;
/** Seconds in which the next skin shines through the last one. */
const CHANGES = 0.5;
/** A shield swells before it shatters: what it pays is told then, too. */
const SWELLS = { to: 1.7, seconds: LAYER_BREAKS };
/** How far the light of its splinters reaches, behind his body. */
const SHATTERS = 95;
/** Seconds from the catch until he has gone. */
export const DIES = 2.2;
/** Seconds at the end of them in which he fades. His prize game appears meanwhile. */
export const VANISHES = 0.3;
/** How often he tosses to both sides before that. */
const TOSSES = 5;
/**
 * How many explosions burst out of his body meanwhile, and the last one: all behind him, so that his face is seen, and `within` his coils:
 * where his tail was before, there soon is nothing but water.
 */
const BURSTS = { count: 7, radius: 110, last: 190, within: 80 };
/** Curled up, he has his head and crown far above his middle: he sinks so far, in so many seconds. */
const SINKS = { by: 42, seconds: 0.5 };

/** The box around some circles. */
function boxAround(circles: Serpent['spots']): Box {
  const [left, low] = [Math.min(...circles.map(({ x, r }) => x - r)), Math.min(...circles.map(({ y, r }) => y - r))];
  const [right, high] = [Math.max(...circles.map(({ x, r }) => x + r)), Math.max(...circles.map(({ y, r }) => y + r))];
  return { x: left, y: low, width: right - left, height: high - low };
}

export class FishSnakeKing extends StagedFish {
  /** Those that he still has, from the outermost one to his own. */
  skins: readonly Serpent[] = [];
  /** One for each skin that he can still lose: the player sees how many are left. */
  shields: readonly Node[] = [];
  private loop = -1;
  private isShedding = false;

  /** The skin that is seen. */
  private get worn() {
    return this.skins.find(({ active }) => active)!;
  }

  override subStart() {
    super.subStart();
    this.isAttackEnable = true;
    this.loop = audio.playEffect(AudioManager.SNAKEKING_LOOP, { loop: true });
    for (const skin of this.skins) skin.wake(); // loads the inner skins, so that they are ready when they appear
    const { curShield } = this.fishData;
    this.wear(this.skins.length - 1 - curShield);
    this.shields.forEach((shield, i) => void (shield.active = i < curShield));
  }

  /** The shields move with his body. */
  override update() {
    const { spots } = this.worn;
    this.shields.forEach((shield, i) => {
      const { x, y } = spots[FIRST_SHIELD + i]!;
      shield.at(x, y);
    });
  }

  override checkAttack() {
    return super.checkAttack() && !this.isShedding && !Spotlight.instance?.isArriving(this.node);
  }

  /** The shield that breaks next takes the blow. */
  override beAttack(isOwn: boolean) {
    super.beAttack(isOwn);
    if (!this.isDie) this.carried().at(-1)?.get(Shield)?.strike(isOwn);
  }

  /** The shields that he still has. */
  override carried() {
    return this.shields.filter(({ active }) => active);
  }

  /** He shoots up from far below. */
  protected override appears() {
    lightBehind(this, 340, ENTRANCE, 'green');
    burstOn(this, { radius: 170, kind: 'water', isBehind: true });
    this.node.scale = 0.15;
    this.node.run(sequence(scaleTo(0.4, SHOOTS_UP, SHOOTS_UP, sineOut), scaleTo(0.5, 1, 1, sineInOut)));
  }

  override onDestroy() {
    audio.stopEffect(this.loop);
    super.onDestroy();
  }

  private wear(skin: number) {
    this.skins.forEach((node, i) => void (node.active = i === Math.max(0, skin)));
  }

  override loseLayer(left: number, chairId: number) {
    AudioManager.instance.playEffect(AudioManager.SMALLSNAKE_DIE);
    const broken = this.shields.slice(left);
    this.shields = this.shields.slice(0, left);
    for (const shield of broken) this.shatter(shield);
    const old = this.worn;
    this.wear(this.skins.length - 1 - left);
    const next = this.worn;
    if (old === next) return;
    this.change(old, next);
    if (isOwn(chairId)) this.tellBroken(left); // of a neighbour's success, the number below him tells
  }

  private tellBroken(left: number) {
    this.isShedding = true;
    this.scheduleOnce(() => (this.isShedding = false), SHEDS);
    const words = wordsOf(left ? 'snakeKing_shieldBroken' : 'snakeKing_lastBroken', [left]);
    // who has just been announced first comes down from above his name
    const after = this.node.get(FishTrack)!.rise ? COMES_DOWN : LAYER_BREAKS;
    sayOnStage(words, SHEDS, after, this.placesFrom(after));
  }

  /** Where he will be while the player reads: his crown and his body. */
  private placesFrom(after: number): Box[] {
    const { node, worn } = this;
    const [from, to] = [after, after + SHEDS].map((seconds) => placeIn(seconds, node) ?? node);
    const crown = worn.onHead(CROWN);
    const body = worn.spots.map((_, i) => boxAround(worn.spots.slice(i, i + WAVE)));
    // soon, his tail is as high as it is low now
    const tail = worn.spots.slice(WAVE).map(({ x, y, r }) => boxAround([{ x, y: -y, r }]));
    const low = crown.y - FREE;
    const head = { x: crown.x - FREE, y: low, width: 2 * FREE, height: HIGHEST - low };
    return [head, ...body, ...tail].map((box) => ({
      x: Math.min(from!.x, to!.x) + box.x,
      y: Math.min(from!.y, to!.y) + box.y,
      width: Math.abs(to!.x - from!.x) + box.width,
      height: Math.abs(to!.y - from!.y) + box.height,
    }));
  }

  private shatter(shield: Node) {
    const { x, y } = shield;
    const bursts = call(() => burstOn(this, { x, y, radius: SHATTERS, kind: 'sand', isBehind: true }));
    shield.run(sequence(scaleTo(SWELLS.seconds, SWELLS.to, SWELLS.to, sineOut), bursts, leave()));
  }

  /** The next skin moves as the old one does, and covers it: the player sees one snake that flinches and changes its colour. */
  private change(old: Serpent, next: Serpent) {
    this.skins = this.skins.filter((it) => it !== old);
    this.winding = this.winding.filter((it) => it !== old); // nobody can hit it any more
    next.takesAfter(old);
    for (const skin of [old, next]) {
      skin.active = true;
      skin.flinch();
    }
    next.place({ opacity: 0 }).run(fadeTo(CHANGES, 255));
    old.run(sequence(delay(CHANGES), leave()));
  }

  /** `die` shows explosions of its own. */
  override playFishExplode() {}

  /** Explosions burst out of him from tail to head, and end with a great one. */
  override die() {
    hushStage();
    AudioManager.instance.playEffect(AudioManager.SNAKEKING_DIE);
    lightBehind(this, 380, DIES);
    const writhes = DIES - VANISHES;
    const { count, radius, last } = BURSTS;
    for (let i = 0; i < count; i++)
      this.scheduleOnce(() => this.burstFrom(1 - i / (count - 1), radius), (writhes * (i + 0.5)) / count);
    const ends = call(() => this.burstFrom(0, last));
    this.fishNode.run(moveBy(SINKS.seconds, 0, -SINKS.by, sineInOut));
    const goes = parallel(scaleTo(VANISHES, 1.5, 1.5, sineOut), fadeOut(VANISHES));
    end(this, repeat(TOSSES, toAndFro(writhes / TOSSES / 4, 12)), ends, goes);
  }

  /** An explosion behind a place on his body: 0 is the head, 1 the end of the tail. */
  private burstFrom(part: number, radius: number) {
    const places = this.circles();
    const { x, y } = places[Math.round(part * (places.length - 1))]!;
    const { scaleX, scaleY } = this.fishNode;
    const inwards = Math.min(1, BURSTS.within / Math.hypot(x, y));
    burstOn(this, { x: x * scaleX * inwards, y: y * scaleY * inwards, radius, isBehind: true });
  }

  /** He laughs at all who have fired at him, and darts off the way he was swimming. */
  override leave() {
    hushStage();
    AudioManager.instance.playEffect(AudioManager.SNAKEKING_LEAVE);
    laughAndDash(this);
  }
}
