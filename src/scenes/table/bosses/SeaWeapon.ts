// What an eel and a totem have in common when they have been caught, and work in the sea for their winner. However they end, the
// light and the screen are free again.

import { ConstantVals } from '#core/base/ConstantVals';
import { isOwn } from '#core/player/GameUtil';
import { PauseFire } from '#core/popups/PauseFire';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import { bus } from '#engine/events';
import type { Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import type { Living } from '#ui';
import { BEFORE_DUSK, BEHIND_DUSK } from '../effects/heights';
import { Standing } from '../effects/places';
import { StepsBehind } from '../StepsBack';
import { holdCoins } from '../sea/caught';
import { Spotlight } from '../sea/Spotlight';
import type { ShotScore } from './ShotScore';

export class SeaWeapon extends PauseFire {
  readonly score!: ShotScore;
  protected chairId = -1;
  /** The player has won it himself. */
  protected isMine = false;
  protected steps!: StepsBehind;
  /** Tells the winner whom he has caught. */
  protected title?: Node;
  private lightUp?: () => void;
  private leaveScreen?: () => void;

  /** `_swam`: whose place it takes, if that was in the sea. */
  init(chairId: number, _swam?: Living) {
    this.chairId = chairId;
    this.isMine = isOwn(chairId);
    this.steps = this.node.addComponent(new StepsBehind(this.isMine ? BEFORE_DUSK : BEHIND_DUSK));
    this.regCmd(ClientCmd.GAME_LEAVE_ROOM_OTHER, ({ chairid }) => chairid === chairId && this.node.destroy());
    this.regEvent(ConstantVals.GAME_NET_CUTDOWN, () => this.node.destroy());
    if (this.isMine) this.leaveScreen = turns.takeScreen();
    else this.node.addComponent(new Standing()); // it works among the fish, and still no badge or number lies on it
    this.score.standAt(this.node.parent!, chairId);
    this.score.paysUnused = (gold) => this.payUnused(gold);
  }

  /** Where gold bursts out that no fish has paid, and after how many seconds. */
  protected get source(): Readonly<Point & { after?: number }> {
    const { x, y } = this.node;
    return { x, y };
  }

  /** At its end, the server pays what it is worth beyond its fish. */
  protected payUnused(gold: number) {
    const { chairId } = this;
    const hold = this.isMine ? holdCoins(chairId, gold) : undefined;
    const { after, ...from } = this.source;
    bus.emit(ConstantVals.COLLECT_GOLD_TO_BATTERY, from, chairId, gold, { hold, isSilent: true }, after);
  }

  /** Until it ends, the sea is dim, and the player can't fire. */
  protected holdSea() {
    this.stopFire();
    this.lightUp = Spotlight.instance?.dimForWeapon();
  }

  override onDestroy() {
    this.score.node.destroy();
    this.title?.destroy();
    this.lightUp?.();
    this.leaveScreen?.();
    super.onDestroy();
  }
}
