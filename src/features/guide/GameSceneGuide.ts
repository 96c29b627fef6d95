// Leads a newcomer through his first game: begins the tour at the table, and takes it up again wherever it was cut. The steps
// between are called up by the screens that they are about.

import { MyComponent } from '../../core/base/MyComponent';
import { PlayerData } from '../../core/player/PlayerData';
import { room } from '../../core/player/room';
import { fireStops } from '../../core/popups/fireStops';
import { turns } from '../../core/popups/turns';
import { ClientCmd } from '../../core/proto/ClientCmd';
import { guideEventClose, guideEventTrigger, sendOpenTask } from './guideEvents';

const OVER = -1;
/** In the window of the prize pool, which has closed meanwhile: the step before leads there again. */
const AT_THE_POOL = 15;
const [WELCOME, FIRST_SHOT, FAREWELL] = [3, 4, 21];

/** These waited for what doesn't come any more, an award in flight or a summoned fish: the next one follows. */
const PASSED = [7, 9, 11, 13, 17, 20];
/** What a player lacks the means for must not keep him: no diamonds, no lamp, a draw that he has left, no lock. */
const UNABLE: Readonly<Record<number, number>> = { 8: 10, 12: 14, 15: 16, 18: 19 };

/** Steps that claim a task: which one, and what the server is told of the player's progress. */
const TASKS: Readonly<Record<number, readonly [taskId: string, step: number]>> = {
  6: ['XS_10001', 6],
  10: ['XS_10002', 10],
  16: ['XS_10003', 16],
  19: ['XS_10004', 18],
};
/** From the claim of a task to the step after its award has flown. */
const AFTER_AWARD = 2;
/** What the server says of a task whose award the player has had. */
const CLAIMED = '2';

/** Seconds in which nothing has happened that the tour is waiting for. */
const PATIENCE = 10;

export class GameSceneGuide extends MyComponent {
  /** The task over the sea. */
  private taskId = '';
  private idle = 0;

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.GAME_TASK_ACCEPT, ({ taskId }) => void (this.taskId = taskId));
  }

  override start() {
    this.guide();
    if (room.checkFirstMatch()) this.schedule(this.watch, 1);
  }

  /** Any other room ends the tour. */
  guide() {
    const step = PlayerData.getGuideId();
    if (!room.checkFirstMatch()) return step === OVER ? undefined : PlayerData.setGuideData({ id: OVER });
    if (step === AT_THE_POOL) PlayerData.setGuideData({ id: step - 1 });
    return this.resume();
  }

  private resume() {
    const step = PlayerData.getGuideId();
    if (PASSED.includes(step)) PlayerData.setGuideData({ id: step + 1 });
    if (PlayerData.checkGuideById(WELCOME)) return this.welcome();
    if (PlayerData.checkGuideById(FIRST_SHOT)) return this.tryShot();
    farewell();
    return void this.openTask();
  }

  private welcome() {
    const goFunc = () => {
      guideEventClose(WELCOME);
      this.tryShot();
    };
    const jumpFunc = () => {
      guideEventClose(WELCOME);
      PlayerData.setGuideData({ id: OVER });
    };
    guideEventTrigger({ id: WELCOME, goFunc, jumpFunc });
  }

  private tryShot() {
    guideEventTrigger({ id: FIRST_SHOT, goFunc: () => guideEventClose(FIRST_SHOT) });
  }

  private async openTask() {
    const step = PlayerData.getGuideId();
    const task = TASKS[step];
    if (!task || task[0] === this.taskId) return;
    const answer = await this.alive(sendOpenTask(...task));
    if (answer?.result === CLAIMED && PlayerData.checkGuideById(step)) {
      PlayerData.setGuideData({ id: step + AFTER_AWARD });
      this.resume();
    }
  }

  /** Whatever has been lost on the way, an answer or a chance, the tour does not wait for it for ever. */
  private watch() {
    const isBusy = fireStops.any || turns.isCovered;
    this.idle = isBusy ? 0 : this.idle + 1;
    if (this.idle < PATIENCE) return;
    this.idle = 0;
    const next = UNABLE[PlayerData.getGuideId()];
    if (next) PlayerData.setGuideData({ id: next });
    this.resume();
  }
}

/** All has been shown. */
export function farewell() {
  if (!PlayerData.checkGuideById(FAREWELL)) return;
  guideEventTrigger({ id: FAREWELL, goFunc: () => guideEventClose(FAREWELL) });
}
