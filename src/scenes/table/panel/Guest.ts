// A place in the panel that another feature fills with its prefab. Without such a prefab, the place stays empty.
import { bring } from '#engine/bring';
import { Component } from '#engine/component';
import { Node } from '#engine/node';
import { resources } from '#engine/resources';
import { guests } from './panelButtons';

export class Guest extends Component {
  it?: Component;
  /** Called when the prefab has been added. */
  onFilled?: () => void;

  constructor(private readonly path: string) {
    super();
  }

  get isMade() {
    return resources.has(this.path);
  }

  override async onLoad() {
    const it = this.isMade && (await bring(this.path, this.node));
    if (!it) return;
    this.it = it;
    this.onFilled?.();
  }
}

export const guest = (name: keyof typeof guests) => new Node().place({ name }).addComponent(new Guest(guests[name]));
