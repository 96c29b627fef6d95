// A place for what another feature brings into the panel: it stays empty as long as there is no such prefab.
import { Component } from '../../engine/component';
import { Node } from '../../engine/node';
import type { Prefab } from '../../engine/prefab';
import { resources } from '../../engine/resources';
import { guests } from './panelButtons';

export class Guest extends Component {
  it?: Component;
  /** Called when it has come. */
  onFilled?: () => void;

  constructor(private readonly path: string) {
    super();
  }

  get isMade() {
    return resources.has(this.path);
  }

  override async onLoad() {
    const create = this.isMade && (await this.alive(resources.load<Prefab>(this.path)));
    if (!create) return;
    this.it = this.node.put(create());
    this.onFilled?.();
  }
}

export const guest = (name: keyof typeof guests) => new Node().place({ name }).addComponent(new Guest(guests[name]));
