// The base of nearly every screen: what it registers, hears and asks ends with it.
import { Component } from '#engine/component';
import { Drawing } from '#engine/drawing';
import { type Args, bus, type EventName } from '#engine/events';
import { HEIGHT, WIDTH } from '#engine/stage';
import { type CmdHandler, HandleMsgPack } from '../net/HandleMsgPack';
import { type Asking, ask, askFor } from '../net/requests';
import type { Askable } from '../net/roads';
import type { Changes } from '../player/account';
import { closeOwnView } from '../popups/BgLayer';
import { ClientCmd } from '../proto/ClientCmd';
import type { Answer, Asks, Gets, RequestFields, Requests } from '../proto/messages';
import { notices } from './notices';
import { screens } from './screens';

interface Asked<Got> extends Asking<Got> {
  /** A list, which may have changed: only the latest answer counts. */
  readonly anew?: boolean;
  /** False: the game goes on meanwhile, so no notice asks the player to wait. */
  readonly patience?: boolean;
}

export class MyComponent extends Component {
  /** The latest of each request that has no answer yet, by its fields. */
  private readonly asked = new Map<string, object>();

  /** Who overrides this, or `onDestroy`, calls the base's as well. */
  override onLoad() {
    screens.registerUI(this.node);
  }

  override onDestroy() {
    HandleMsgPack.getHandleMsgPack().popRegCmdForTarget(this);
    screens.destroyUI(this.node);
  }

  /**
   * Called whenever something about the player has changed, with what has; with nothing when it may be everything.
   * `systemConfItems` is there when the feature switches have changed.
   */
  refreshProperty(_changes?: Changes) {}

  /**
   * Asks the server and gives the answer, null after a refusal, or undefined after a silence: the player has read why then. Nothing
   * goes on once this component has ended. Two taps that ask the very same count as one.
   */
  protected ask<C extends Askable>(
    cmd: C,
    fields?: RequestFields<C>,
    { quiet = false, anew = quiet, patience = !anew, done }: Asked<Answer<C>> = {},
  ): Promise<Answer<C> | null | undefined> {
    const question = `${cmd} ${JSON.stringify(fields ?? {})} ${anew}`;
    if (!anew && this.asked.has(question)) {
      console.debug(`${ClientCmd[cmd]} is already on its way`);
      return new Promise(() => {});
    }
    const turn = {};
    this.asked.set(question, turn);
    const told = done && ((got: Answer<C>, isLate: boolean) => done(got, isLate || !this.isValid));
    const answered = ask(cmd, fields, { quiet, done: told }).then((answer) => {
      if (this.asked.get(question) !== turn) return new Promise<never>(() => {}); // a later one has taken its place
      this.asked.delete(question);
      return answer;
    });
    return this.alive(patience ? notices.patient(answered) : answered);
  }

  /** The same for a request that a feature has named itself. */
  protected askFor<Name extends keyof Requests>(name: Name, fields: Asks<Name>, how?: Asking<Gets<Name>>) {
    return askFor(name, fields, how, (cmd, own, asking) => this.ask(cmd, own, asking));
  }

  /** Hears a command of the server: answers that anybody asked for, and what comes unasked. */
  protected regCmd<C extends number>(cmd: C, handler: CmdHandler<C>) {
    HandleMsgPack.getHandleMsgPack().regCmd(this, cmd, handler);
  }

  /** Listens to the bus; the handler runs with this component as its `this`. */
  protected regEvent<Name extends EventName>(name: Name, handler: (...data: Args<Name>) => unknown) {
    bus.on(name, handler, this);
  }

  protected regEventOnce<Name extends EventName>(name: Name, handler: (...data: Args<Name>) => unknown) {
    bus.once(name, handler, this);
  }

  /** Closes the window that this belongs to. Who does more overrides it. */
  closeBtnClick() {
    closeOwnView(this);
  }

  /** Some buttons know it by this name. */
  closeBtnListener() {
    this.closeBtnClick();
  }

  /** While a screen is laid out: shows how much of it every window has. Spare: nothing uses it at present. */
  protected drawPoint() {
    this.node.put(new Drawing().rect(0, 0, WIDTH, HEIGHT).stroke({ width: 2, color: 'red' }));
  }
}
