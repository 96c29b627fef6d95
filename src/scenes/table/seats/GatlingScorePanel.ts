// Counts what a free gun wins, above its seat, and passes the sum to the badge when the gun leaves.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { SPECIES } from '#core/fish/species';
import { ClientCmd } from '#core/proto/ClientCmd';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { WIDTH } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { swell } from '#ui';
import { isOwn } from '../sea/caught';

/** The turtle that brings the free gun. */
const GUN_TURTLE = SPECIES.find(({ paysShots }) => paysShots === 'gun')?.type ?? 0;

/** The sum always has so many digits. */
const DIGITS = 9;
/** A new sum is counted up in so many steps. */
const STEPS = 10;
/** Seconds between two steps. */
const STEP_TIME = 0.1;
/** Height of the player's own panel above two rows of buttons. */
const ABOVE_TWO = 270;
/** Its height above one row. */
const ABOVE_ONE = 210;
/** Its size, compared with those of other seats. */
const OWN_SIZE = 0.9;

interface Reply {
  readonly chairId: number;
  /** What this run has won so far. */
  readonly drillKillScore: number;
}

export class GatlingScorePanel extends MyComponent {
  readonly body!: Node;
  readonly label!: Label;
  private chairId = -1;
  /** The sum that is shown. */
  private _oldNum = 0;
  /** The sum that it counts up to. */
  private _newScore = 0;
  /** How much it grows with each step. */
  private _addNum = 0;
  /** How many steps it has made. */
  private _addCount = 0;

  initParams(score: number, chairId: number) {
    this.chairId = chairId;
    this._newScore = score;
    this.show(score);
    this.regEvent(`${ConstantVals.FREE_BULLET_FINISHED}${chairId}`, this.finish);
    if (isOwn(chairId)) {
      this.body.scale = OWN_SIZE;
      this.regEvent(ConstantVals.CHANGE_GATLING_SCORE_PANEL_Y, this.standAbove);
    }
    const { GAMESERVER_CATCH_FISH, GAMESERVER_CATCH_FISH_OTHER } = ClientCmd;
    const { GAMESERVER_CATCH_SPE_FISH, GAMESERVER_CATCH_SPE_FISH_OTHER } = ClientCmd;
    this.regCmd(GAMESERVER_CATCH_FISH, this.caught);
    this.regCmd(GAMESERVER_CATCH_FISH_OTHER, this.caught);
    this.regCmd(GAMESERVER_CATCH_SPE_FISH, this.caught);
    this.regCmd(GAMESERVER_CATCH_SPE_FISH_OTHER, this.caught);
  }

  /** Keeps the player's own panel above the buttons. */
  standAbove(isUnfolded: boolean) {
    this.node.setPosition(WIDTH / 2, isUnfolded ? ABOVE_TWO : ABOVE_ONE);
  }

  private readonly caught = ({ chairId, drillKillScore }: Reply) => {
    // the first shots of a second gun may land while the first gun still counts: their sum belongs to the next panel
    if (chairId !== this.chairId || drillKillScore <= this._newScore) return;
    this._newScore = drillKillScore;
    this._addCount = 0;
    this._addNum = Math.floor((drillKillScore - this._oldNum) / STEPS);
    this.schedule(this.roll, STEP_TIME, STEPS - 1, 0.001);
    this.label.stop();
    this.label.run(swell(1.18));
  };

  private readonly roll = () => {
    this._addCount++;
    this.show(this._addCount < STEPS ? this._oldNum + this._addNum : this._newScore);
  };

  private show(score: number) {
    this._oldNum = score;
    this.label.text = String(score).padStart(DIGITS, '0');
  }

  private finish() {
    const { chairId, _newScore: score } = this;
    if (score) bus.emit(ConstantVals.SHOW_TORTOISE_TURNTABLE, chairId, score, GUN_TURTLE);
    this.node.destroy();
  }
}
