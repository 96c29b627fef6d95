// Counts what a free gun wins, above its seat, and passes the sum to the badge when the gun leaves.

import { formatNum } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { SPECIES } from '#core/fish/species';
import { isOwn } from '#core/player/GameUtil';
import { fireStops } from '#core/popups/fireStops';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { FishStateItem } from '#core/proto/schema';
import { backOut } from '#engine/ease';
import { bus } from '#engine/events';
import { delay, fadeTo, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { styled, swell, wordsOf } from '#ui';
import { SeeThrough } from '../effects/SeeThrough';
import { isGreat, rankOf, timesNow } from '../rank';
import { preyIn, toldByGames } from '../sea/caught';
import { Spotlight } from '../sea/Spotlight';
import { BulletLayer } from '../shots/BulletLayer';
import { chairOfSum, countFor, runningSums } from './runningSums';

/** The turtle that brings the free gun. */
const GUN_TURTLE = SPECIES.find(({ paysShots }) => paysShots === 'gun')?.type ?? 0;

/** A new sum is counted up in so many steps. */
const STEPS = 10;
/** Seconds between two steps. */
const STEP_TIME = 0.1;
/** Seconds after which a second gun of the player has begun. */
const NEXT_GUN = 0.4;
/** Seconds between two looks whether what its last shots have caught still dies. */
const LOOKS_AGAIN = 0.4;

/** The letters of the player's own sum: it is his prize, and he sees it grow while he looks at the sea. */
const OWN_LETTERS = 44;
/** With a catch that has a sum of its own, his whole panel leaps: it becomes so much larger, upwards and towards the sea, and for so many seconds. */
const LEAP = { by: 0.35, stays: 0.35 };

/** Its opacity while a fish is behind it at which somebody may be shooting. */
const CLEAR = 110;

declare module '#engine/events' {
  interface Payloads {
    /** The player has been paid for so many shots that his free gun has not fired. */
    gunRestPaid: [gold: number, shots: number];
  }
}

type CatchReply = Answer<ClientCmd.GAMESERVER_CATCH_FISH>;
type ChainReply = Answer<ClientCmd.GAMESERVER_CATCH_SPE_FISH>;

export class GatlingScorePanel extends MyComponent {
  /** All visible parts. */
  readonly body!: Node;
  /** All but what is told at the end. */
  readonly counter!: Node;
  readonly frame!: Node;
  /** Light around the frame when it leaps. */
  readonly shine!: Node;
  readonly label!: Label;
  /** Tells the player to fire until he does. */
  readonly invitation!: Node;
  /** Tells the player at the end what the shots bring that are left. */
  readonly rest!: Node;
  readonly restLabel!: Label;
  private leaveScreen?: () => void;
  private chairId = -1;
  /**
   * How much more the server's sum holds than the one here: what prize games tell. The pay for unused shots is counted here alone, and
   * makes it less.
   */
  private toldApart = 0;
  /** How many fish have paid the sum. */
  private prey = 0;
  /** The sum that is shown. */
  private _oldNum = 0;
  /** The sum that it counts up to. */
  private _newScore = 0;
  /** How much it grows with each step. */
  private _addNum = 0;
  /** How many steps it has made. */
  private _addCount = 0;

  override onLoad() {
    super.onLoad();
    runningSums.add(this.body);
  }

  override onDestroy() {
    runningSums.delete(this.body);
    this.leaveScreen?.();
    super.onDestroy();
  }

  initParams(score: number, chairId: number) {
    this.chairId = chairId;
    countFor(chairId, this.body, this.label);
    if (isOwn(chairId)) this.label.style = styled('gold', OWN_LETTERS);
    this._newScore = score;
    this.show(score);
    this.counter.addComponent(new SeeThrough(CLEAR, isGreat));
    if (isOwn(chairId) && !score) this.invite();
    this.regEvent(`${ConstantVals.FREE_BULLET_FINISHED}${chairId}`, this.finish);
    if (isOwn(chairId)) this.regEvent('gunRestPaid', this.addRest);
    const { GAMESERVER_CATCH_FISH, GAMESERVER_CATCH_FISH_OTHER } = ClientCmd;
    const { GAMESERVER_CATCH_SPE_FISH, GAMESERVER_CATCH_SPE_FISH_OTHER } = ClientCmd;
    const caught = (reply: CatchReply) => this.caught(reply, reply.gameServerFishFishState);
    const caughtChain = (reply: ChainReply) =>
      this.caught(reply, reply.speFishState ? [reply.speFishState, ...reply.catchFishItems] : []);
    this.regCmd(GAMESERVER_CATCH_FISH, caught);
    this.regCmd(GAMESERVER_CATCH_FISH_OTHER, caught);
    this.regCmd(GAMESERVER_CATCH_SPE_FISH, caughtChain);
    this.regCmd(GAMESERVER_CATCH_SPE_FISH_OTHER, caughtChain);
  }

  private invite() {
    if (BulletLayer.instance.input.isFiring) return;
    this.invitation.active = true;
    this.invitation.run(swell());
    this.regEventOnce(`${ConstantVals.FIRE_BULLET}${this.chairId}`, this.uninvite);
  }

  /** `drillKillScore` is what this run has won so far. */
  private caught({ chairId, drillKillScore }: CatchReply | ChainReply, states: readonly FishStateItem[]) {
    // the first shots of a second gun may land while the first gun still counts: their sum belongs to the next panel
    if (chairId !== this.chairId || drillKillScore <= this._newScore + this.toldApart) return;
    this.toldApart += toldByGames(states);
    this.prey += preyIn(states);
    const score = drillKillScore - this.toldApart;
    if (isOwn(chairId) && rankOf(timesNow(score - this._newScore)) > 0) this.leap();
    this.countTo(score);
  }

  private countTo(score: number) {
    this._newScore = score;
    this._addCount = 0;
    this._addNum = Math.floor((this._newScore - this._oldNum) / STEPS);
    this.schedule(this.roll, STEP_TIME, STEPS - 1, 0.001);
    this.label.stop();
    this.label.run(swell(1.18));
  }

  private leap() {
    const { frame, shine } = this;
    const [left, up] = [(-frame.width * LEAP.by) / 2, (frame.height * LEAP.by) / 2];
    frame.stop();
    frame.run(
      sequence(
        parallel(scaleTo(0.12, 1 + LEAP.by), moveTo(0.12, left, up)),
        delay(LEAP.stays),
        parallel(scaleTo(0.3, 1, 1, backOut), moveTo(0.3, 0, 0, backOut)),
      ),
    );
    shine.stop();
    shine.run(sequence(fadeTo(0.1, 255), delay(LEAP.stays), fadeTo(0.4, 0)));
  }

  private readonly roll = () => {
    this._addCount++;
    this.show(this._addCount < STEPS ? this._oldNum + this._addNum : this._newScore);
  };

  /** The whole sum stands there before it is celebrated. */
  private arrive() {
    this.unschedule(this.roll);
    this.show(this._newScore);
    this.label.run(swell(1.18));
  }

  private show(score: number) {
    this._oldNum = score;
    this.label.text = formatNum(score);
  }

  private finish() {
    if (!isOwn(this.chairId)) return this.tell();
    this.arrive();
    this.node.name = ''; // a second gun has a panel of its own
    chairOfSum.delete(this.body); // the cannon's own catches tell their sums again
    if (this._newScore) fireStops.hold(this, { isPlain: true }); // until his sum is there
    this.leaveScreen = turns.takeScreen(0); // nobody is announced before that
    this.scheduleOnce(this.tell, NEXT_GUN);
  }

  private addRest(gold: number, shots: number) {
    this.toldApart -= gold;
    this.countTo(this._newScore + gold);
    this.uninvite();
    this.restLabel.text = wordsOf('gatling_rest', [shots, formatNum(gold)]);
    this.rest.active = true;
    this.rest.run(swell(1.2));
  }

  private readonly uninvite = () => {
    this.invitation.active = false;
  };

  private readonly tell = () => {
    // the player's sum covers the sea: he first reads whom his last shots have caught
    if (isOwn(this.chairId) && Spotlight.instance?.isFarewell) return this.scheduleOnce(this.tell, LOOKS_AGAIN);
    const { chairId, _newScore: score, prey, restLabel } = this;
    this.node.destroy(); // the badge takes its place
    const unused = restLabel.text.replace('\n', ' '); // below the sum there is one line for all
    if (score) bus.emit(ConstantVals.SHOW_TORTOISE_TURNTABLE, chairId, score, GUN_TURTLE, prey, unused);
  };
}
