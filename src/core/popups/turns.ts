// What fills the screen comes one at a time: prize games first, then windows that open by themselves. All of them wait until
// no other window is open, and no step of the tour.

import { frame, guarded } from '#engine/frame';
import type { Node } from '#engine/node';
import { stage } from '#engine/stage';
import { ConstantVals } from '../base/ConstantVals';
import { room } from '../player/room';
import { PopLayerManager } from './PopLayerManager';

interface Turn {
  /** Shows it, if it is still wanted; the next one comes when its promise settles. */
  readonly show: () => unknown;
  readonly isPrize: boolean;
  readonly over: () => void;
}

class Turns {
  private waiting: Turn[] = [];
  private shown?: Turn;
  private isLooking = false;
  /** The step of the tour that speaks of the table. What takes turns comes when it has gone, or it would cover that. */
  guideStep?: Node;

  /** Shows something as soon as it is its turn. Resolves when it has been shown. */
  take(show: () => unknown, isPrize = false) {
    return new Promise<void>((over) => {
      const place = isPrize ? this.waiting.findIndex((other) => !other.isPrize) : -1;
      this.waiting.splice(place < 0 ? this.waiting.length : place, 0, { show, isPrize, over });
      this.look();
    });
  }

  /** Shows something at once, whatever is open. Until it is over, all that waits goes on waiting. */
  now(show: () => unknown) {
    return new Promise<void>((over) => void this.begin({ show, isPrize: false, over }));
  }

  /**
   * A window that comes by itself: at the table it takes its turn, between two scenes it waits for the next one, and anywhere else
   * it opens at once. It is for this player alone: who has gone back to the Login scene meanwhile does not get it any more.
   */
  open(show: () => unknown) {
    if (room.checkInGame() || stage.sceneName === 'Load')
      void this.take(() => stage.sceneName !== ConstantVals.LOGINSCENENAME && void show());
    else show();
  }

  /** Something fills the screen, or is about to. */
  get isCovered() {
    return !!this.shown || this.waiting.length > 0 || PopLayerManager.isAnyOpen();
  }

  /** The table has closed, and its prizes have gone with it: the one that was shown, and those that waited. */
  clear() {
    this.shown = undefined;
    this.waiting = this.waiting.filter(({ isPrize }) => !isPrize);
  }

  private readonly look = () => {
    // a window that opens between two scenes closes with the first, before anybody has read it
    const isTaken = !!this.shown || !!this.guideStep?.isValid || PopLayerManager.isAnyOpen();
    const isFree = !isTaken && stage.sceneName !== 'Load';
    const next = isFree ? this.waiting.shift() : undefined;
    if (next) void this.begin(next);
    this.lookAgain();
  };

  /** In every frame in which something waits. */
  private lookAgain() {
    if (this.isLooking || !this.waiting.length) return;
    this.isLooking = true;
    frame.after(0, () => {
      this.isLooking = false;
      this.look();
    });
  }

  private async begin(turn: Turn) {
    this.shown = turn;
    let shown: unknown;
    guarded(() => (shown = turn.show()));
    await Promise.resolve(shown).catch(console.error);
    if (this.shown === turn) this.shown = undefined;
    turn.over();
  }
}

export const turns = new Turns();
