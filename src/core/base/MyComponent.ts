// The base of nearly every screen: what it registers, hears and asks ends with it.
import { Component } from '#engine/component';
import { Drawing } from '#engine/drawing';
import { type Args, bus, type EventName } from '#engine/events';
import { HEIGHT, WIDTH } from '#engine/stage';
import { type CmdHandler, HandleMsgPack } from '../net/HandleMsgPack';
import { ask, askFor } from '../net/requests';
import type { Askable } from '../net/roads';
import type { Changes } from '../player/account';
import { closeOwnView } from '../popups/BgLayer';
import { ClientCmd } from '../proto/ClientCmd';
import type { Answer, Asks, RequestFields, Requests } from '../proto/messages';
import { notices } from './notices';
import { screens } from './screens';

export class MyComponent extends Component {
  /** Requests that have no answer yet, with their fields: the very same is not sent twice. */
  private readonly asked = new Set<string>();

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
   * Asks the server and gives the answer, or null when it refuses or is silent: the player has read why then. Nothing goes
   * on once this component has ended, nor after a second call that asks the very same while the first is on its way: two
   * taps count as one. When it takes long, the player is asked for patience; not so for what the game asks by itself.
   */
  protected ask<C extends Askable>(
    cmd: C,
    fields?: RequestFields<C>,
    { quiet = false } = {},
  ): Promise<Answer<C> | null> {
    const words = `${cmd} ${JSON.stringify(fields ?? {})}`;
    if (this.asked.has(words)) {
      console.debug(`${ClientCmd[cmd]} is already on its way`);
      return new Promise(() => {});
    }
    this.asked.add(words);
    const answer = ask(cmd, fields).finally(() => this.asked.delete(words));
    return this.alive(quiet ? answer : notices.patient(answer));
  }

  /** The same for a request that a feature has named itself. */
  protected askFor<Name extends keyof Requests>(name: Name, fields: Asks<Name>, options?: { quiet?: boolean }) {
    return askFor(name, fields, (cmd, own) => this.ask(cmd, own, options));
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
