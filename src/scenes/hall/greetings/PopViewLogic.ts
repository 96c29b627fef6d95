// Greets the player in the hall with those windows that the server says are due, one after the other. If one of them fails, the
// next one comes.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { notices } from '#core/base/notices';
import { tell } from '#core/net/requests';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { isMade, PopLayerManager } from '#core/popups/PopLayerManager';
import { type ViewEntry, ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { frame, pause } from '#engine/frame';
import { sendRealName } from '#features/account/realName';
import { HallScene } from '../HallScene';
import { dueGreetings, type Greeting, greetings, INSTALL_CODE } from './greetings';

declare module '#engine/events' {
  interface Payloads {
    POPQUEUE_VIEW: [];
  }
}

const { ONLINE_SYNC_USERSTATES } = ClientCmd;

/** The seconds that a greeting may take to open. After that, it is dropped. */
const GREETING_OPENS_WITHIN = 6;

/** The windows that the check of the player's real name may open. */
const NAME_NOTICES = [views.RealNameTips1, views.realAuthLayer, views.realAuthLayer2, views.AntiAddictionTips1];
/** The windows that may follow a greeting: its reward, or a message of the server. */
const AFTERWARDS = [views.CongratulationsLayer, views.TipsLayer_1];

export class PopViewLogic extends MyComponent {
  override start() {
    void this.greetAll();
  }

  private async greetAll() {
    const isNews = PlayerData.checkLoginToHall() || room.startGiftToGame;
    // the server has refused; it is asked again when the player next enters the hall
    if (isNews && !(await this.fetchStates())) return;
    await this.checkName();
    const { startGiftToGame } = room;
    room.startGiftToGame = false;
    // the QR code for phones comes again after rooms that aren't in a list of the hall
    if (this.node.get(HallScene)?.energyToHallShowQR) {
      PlayerData.refreshPopData({ stateId: INSTALL_CODE, showFlag: LoginManager.isInstallQRCodeOpen });
    }
    for (const state of dueGreetings(startGiftToGame)) await this.greet(state);
  }

  /**
   * Asks the server which greetings are due. The player can use the hall if the answer takes long; it then waits until he has
   * closed his windows.
   */
  private async fetchStates() {
    const states = this.askStates();
    const isLate = !(await this.covered(states));
    const answer = await this.alive(states);
    if (!answer?.state.length) return false;
    while (isLate && PopLayerManager.isAnyOpen()) await pause(1, this);
    const isOpen = (state: number) => greetings[state]?.isOpen?.() ?? true;
    const all = [...answer.state, { stateId: INSTALL_CODE, showFlag: true }];
    PlayerData.initPopUI(all.map(({ stateId, showFlag }) => ({ stateId, showFlag: showFlag && isOpen(stateId) })));
    PlayerData.setLoginToHall(false);
    return true;
  }

  /** Asks again until the server answers; null means that it has refused. */
  private async askStates() {
    for (;;) {
      const answer = await this.alive(
        new Promise<Answer<typeof ONLINE_SYNC_USERSTATES> | null | undefined>((answered) =>
          tell(ONLINE_SYNC_USERSTATES, undefined, answered, () => answered(undefined)),
        ),
      );
      if (answer !== undefined) return answer;
      await pause(1, this);
    }
  }

  /** Checks whether the player may play, and waits for the notices about that. If nobody can tell, he may. */
  private async checkName() {
    const mayPlay = new Promise<void>((goOn) => {
      this.regEventOnce(ConstantVals.POPQUEUE_VIEW, () => goOn());
      void sendRealName(goOn);
    });
    await this.covered(mayPlay);
    for (const notice of NAME_NOTICES) await this.closed(notice);
  }

  private async greet(state: number) {
    const greeting = greetings[state]!;
    if (!PlayerData.getRedShowByKey(state)) return; // another greeting that shows the same window has been here already
    for (const stateId of [state, greeting.twin]) if (stateId) PlayerData.refreshPopData({ stateId, showFlag: false });
    await this.show(greeting);
  }

  private async show({ greet, views: shown }: Greeting) {
    if (!isMade(shown[0])) return;
    while (PopLayerManager.isAnyOpen()) await pause(0.5, this); // a new level from the table, or what the player has opened himself
    await this.covered(attempt(greet));
    for (const view of [...shown, ...AFTERWARDS]) await this.closed(view);
  }

  /** Waits until a window has closed. If it is still loading after a while, it is cancelled. */
  private async closed(view: ViewEntry) {
    const stop = frame.after(GREETING_OPENS_WITHIN, () => PopLayerManager.cancelLate(view), this);
    await this.alive(PopLayerManager.gone(view));
    stop();
  }

  /** Waits, but not for ever. Meanwhile a notice covers the hall; a window that comes takes it away. */
  private async covered<T>(work: Promise<T>) {
    const { POPVIEWLOGIC } = PopLayerManager;
    notices.popToast(Language.lang('popLayer_load'), POPVIEWLOGIC);
    const done = await this.alive(Promise.race([work, pause(GREETING_OPENS_WITHIN, this)]));
    notices.closeToast(POPVIEWLOGIC);
    return done;
  }
}

/** An error in one greeting must not stop the next. */
async function attempt(greet: Greeting['greet']) {
  try {
    await greet();
  } catch (error) {
    console.error(error);
  }
}
