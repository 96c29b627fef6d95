// Leads a newcomer through his first game: it begins the tour at the table, and goes on with it after an interruption. The
// steps in between are started by the screens that they explain.

import { MyComponent } from '#core/base/MyComponent';
import { FINISHED } from '#core/player/guide';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { guideEventClose, guideEventTrigger, sendOpenTask } from './guideEvents';

/** Tells of the golden fish that the player has called up. */
export const GOLDEN = 13;
// other steps of the tour
const WELCOME = 3;
const FIRST_SHOT = 4;
const FAREWELL = 21;

/**
 * Steps that wait for something which doesn't survive an interruption, such as an award in flight. The next step takes their
 * place.
 */
const PASSED = [7, 9, 11, 13, 17, 20];

/** Steps in which the player claims a task's reward: the id of the task, and the progress that the server is told. */
const TASKS: Readonly<Record<number, readonly [taskId: string, step: number]>> = {
  6: ['XS_10001', 6],
  10: ['XS_10002', 10],
  16: ['XS_10003', 16],
  19: ['XS_10004', 18],
};

/** The server's answer if that reward has been claimed already: only the step has not been saved since. */
const CLAIMED = '2';

export class GameSceneGuide extends MyComponent {
  /** The id of the task that is shown over the sea. */
  private taskId = '';

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.GAME_TASK_ACCEPT, ({ taskId }) => void (this.taskId = taskId));
  }

  override start() {
    this.guide();
  }

  /** Begins the tour or goes on with it. In any other than the first room, the tour is over. */
  guide() {
    const step = PlayerData.getGuideId();
    if (!room.checkFirstMatch()) {
      if (step !== FINISHED) PlayerData.setGuideData({ id: FINISHED });
      return;
    }
    if (PASSED.includes(step)) PlayerData.setGuideData({ id: step + 1 });
    if (PlayerData.checkGuideById(WELCOME)) return this.welcome();
    if (PlayerData.checkGuideById(FIRST_SHOT)) return this.tryShot();
    farewell();
    void this.openTask();
  }

  private welcome() {
    const goFunc = () => {
      guideEventClose(WELCOME);
      this.tryShot();
    };
    const jumpFunc = () => {
      guideEventClose(WELCOME);
      PlayerData.setGuideData({ id: FINISHED });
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
    if (answer?.result !== CLAIMED) return;
    guideEventClose(step);
    this.guide();
  }
}

export const showGolden = () => guideEventTrigger({ id: GOLDEN, goFunc: () => guideEventClose(GOLDEN) });

/** The last step of the tour. */
export function farewell() {
  if (!PlayerData.checkGuideById(FAREWELL)) return;
  guideEventTrigger({ id: FAREWELL, goFunc: () => guideEventClose(FAREWELL) });
}
