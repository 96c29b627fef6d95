// Greets the player in the hall: one pop-up after the other, as the server says they are due. Whatever becomes of one of
// them, the next one comes and the hall stays open.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { Language } from '../../../core/base/Language';
import { MyComponent } from '../../../core/base/MyComponent';
import { tell } from '../../../core/net/requests';
import { LoginManager } from '../../../core/player/LoginManager';
import { PlayerData } from '../../../core/player/PlayerData';
import { room } from '../../../core/player/room';
import { isMade, PopLayerManager } from '../../../core/popups/PopLayerManager';
import { type ViewEntry, ViewConstantVals as views } from '../../../core/popups/ViewConstantVals';
import { ClientCmd } from '../../../core/proto/ClientCmd';
import { StateIdEnum } from '../../../core/proto/enums';
import type { Answer } from '../../../core/proto/messages';
import { frame, pause } from '../../../engine/frame';
import { sendRealName } from '../../../features/account/realName';
import { windowHints } from '../../../features/guide/guideEvents';
import { HallScene } from '../HallScene';
import { dueGreetings, type Greeting, greetings, installCode } from './greetings';

declare module '../../../engine/events' {
  interface Payloads {
    POPQUEUE_VIEW: [];
  }
}

const { ONLINE_SYNC_USERSTATES } = ClientCmd;

/** Seconds that the hall waits for a greeting. What is not there by then does not come any more. */
const PATIENCE = 6;

/** The check of the player's name may lead through these. */
const NAME_NOTICES = [views.RealNameTips1, views.realAuthLayer, views.realAuthLayer2, views.AntiAddictionTips1];
/** What a greeting may leave behind: a reward, or words of the server. */
const AFTERWARDS = [views.CongratulationsLayer, views.TipsLayer_1];

export class PopViewLogic extends MyComponent {
  override start() {
    void this.greetAll();
  }

  private async greetAll() {
    const isNews = PlayerData.checkLoginToHall() || room.startGiftToGame;
    if (isNews && !(await this.fetchStates())) return; // refused: the next visit to the hall asks again
    await this.checkName();
    const { startGiftToGame } = room;
    room.startGiftToGame = false;
    windowHints.left = 1;
    const due = dueGreetings(startGiftToGame);
    for (const state of due) await this.greet(state);
    if (this.wantsInstallCode(isNews && !due.includes(StateIdEnum.State_NewPlayer))) await this.show(installCode);
    windowHints.left = Number.POSITIVE_INFINITY;
  }

  override onDestroy() {
    windowHints.left = Number.POSITIVE_INFINITY;
    super.onDestroy();
  }

  /** Nobody is held up by a silent line: what it says later greets whoever is still in the hall, and has closed his windows. */
  private async fetchStates() {
    const { POPVIEWLOGIC } = PopLayerManager;
    PopLayerManager.popToast(Language.lang('popLayer_load'), POPVIEWLOGIC);
    const states = this.askStates();
    const isLate = !(await this.inTime(states));
    PopLayerManager.closeToast(POPVIEWLOGIC);
    const answer = await this.alive(states);
    if (!answer?.state.length) return false;
    while (isLate && PopLayerManager.isAnyOpen()) await pause(1, this);
    const isOpen = (state: StateIdEnum) => greetings[state]?.isOpen?.() ?? true;
    PlayerData.initPopUI(
      answer.state.map(({ stateId, showFlag }) => ({ stateId, showFlag: showFlag && isOpen(stateId) })),
    );
    PlayerData.setLoginToHall(false);
    return true;
  }

  /** Asks until there is an answer; null is a refusal. */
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

  /** Goes on when the player may play, or when nobody can tell. */
  private async checkName() {
    const mayPlay = new Promise<void>((goOn) => this.regEventOnce(ConstantVals.POPQUEUE_VIEW, () => goOn()));
    void sendRealName();
    await this.inTime(mayPlay);
    for (const notice of NAME_NOTICES) await this.closed(notice);
  }

  /** At the login, and after rooms that players enter from the middle of the hall. */
  private wantsInstallCode(isLogin: boolean) {
    const hall = this.node.get(HallScene);
    const isBack = !!hall?.energyToHallShowQR;
    if (hall) hall.energyToHallShowQR = false;
    return LoginManager.isInstallQRCodeOpen && (isLogin || isBack);
  }

  private async greet(state: StateIdEnum) {
    const greeting = greetings[state]!;
    if (!PlayerData.getRedShowByKey(state)) return; // its twin has been here
    for (const stateId of [state, greeting.twin]) if (stateId) PlayerData.refreshPopData({ stateId, showFlag: false });
    await this.show(greeting);
  }

  private async show({ greet, views: shown }: Greeting) {
    if (!isMade(shown[0])) return;
    await this.inTime((async () => greet())().catch(console.error));
    for (const view of [...shown, ...AFTERWARDS]) await this.closed(view);
  }

  /** Waits until a view has closed; one that is still on its way has to hurry. */
  private async closed(view: ViewEntry) {
    const stop = frame.after(PATIENCE, () => PopLayerManager.cancelLate(view), this);
    await this.alive(PopLayerManager.gone(view));
    stop();
  }

  private inTime<T>(promise: Promise<T>) {
    return this.alive(Promise.race([promise, pause(PATIENCE, this)]));
  }
}
