// What an object is doing at the moment, what it may do next, and what happens when that changes.

export interface StateHandlers<Owner, State> {
  /** Given the state that it comes from. */
  onEnter?(this: Owner, from: State): void;
  update?(this: Owner, dt: number): void;
  /** Given the state that follows. */
  onExit?(this: Owner, to: State): void;
}

/** By state, those that may follow. */
type Tree<State extends PropertyKey> = { readonly [from in State]?: { readonly [to in State]?: true } };
type Lists<State extends PropertyKey> = { readonly [from in State]?: readonly State[] };

/** The handlers run on the owner. */
export class StateMachine<Owner extends object, State extends PropertyKey> {
  private tree: Tree<State> = {};
  private readonly states = new Map<State, StateHandlers<Owner, State>>();
  /** The state whose `update` runs: none before the first change. */
  private running?: StateHandlers<Owner, State>;

  constructor(
    private readonly owner: Owner,
    private state: State,
  ) {}

  setStateTree(tree: Tree<State>) {
    this.tree = tree;
  }

  /** Spare: nothing uses it at present. */
  setStateTreeInArrMap(lists: Lists<State>) {
    this.setStateTree(StateMachine.StateTreeArrToMap(lists));
  }

  static StateTreeArrToMap<State extends PropertyKey>(lists: Lists<State>) {
    const rows = Object.entries(lists) as [string, readonly State[]][];
    return Object.fromEntries(
      rows.map(([from, next]) => [from, Object.fromEntries(next.map((to) => [to, true]))]),
    ) as Tree<State>;
  }

  /** Only states of the tree can be registered; the first change needs them. */
  registerState(name: State, handlers: StateHandlers<Owner, State> = {}) {
    if (this.tree[name]) this.states.set(name, handlers);
    else console.error('注册状态失败, 需要先设置stateTree!');
  }

  /** A change that the tree does not know is reported and made all the same. False when nothing has changed. */
  changeState(next: State) {
    const from = this.state;
    if (next === from) {
      console.error(`当前状态已经是 ${String(next)}, 若想刷新状态, 请使用refreshState`);
      return false;
    }
    const handlers = this.states.get(next);
    if (!handlers) {
      console.error(`未注册状态 ${String(next)}`);
      return false;
    }
    if (!this.checkStateCanSwitch(next)) console.error(`无法从 ${String(from)} 切换为 ${String(next)}`);
    this.invokeOnExit(next);
    this.state = next;
    this.running = handlers; // before entering, which may already lead on to another state
    this.invokeOnEnter(from);
    return true;
  }

  /** Enters the current state again, after leaving it if asked to. Spare: nothing uses it at present. */
  refreshState(withExit = false) {
    if (withExit) this.invokeOnExit(this.state);
    this.invokeOnEnter(this.state);
  }

  getCurrentState() {
    return this.state;
  }

  /** Spare: nothing uses it at present. */
  checkStateExists(name: State) {
    return this.states.has(name);
  }

  checkStateCanSwitch(next: State) {
    return !!this.tree[this.state]?.[next];
  }

  invokeOnEnter(from: State) {
    this.states.get(this.state)?.onEnter?.call(this.owner, from);
  }

  invokeOnExit(to: State) {
    this.states.get(this.state)?.onExit?.call(this.owner, to);
  }

  update(dt: number) {
    this.running?.update?.call(this.owner, dt);
  }
}
