// Lights up the fish inside the ring of the next blow: they swim before the half darkness in which the player's hammer works, so that
// he sees whom it will strike.
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import { fishOf } from '../../sea/Fish';
import { preyAround } from '../journeys';

export class PreyInLight extends Component {
  /** How far the blow reaches. */
  reach = 0;
  /** Who is in the light, with the layer that each has come from. */
  private readonly homes = new Map<Node, Node>();

  override lateUpdate() {
    const prey = preyAround(this.node, this.reach);
    for (const fish of this.homes.keys()) if (!prey.includes(fish)) this.sendHome(fish);
    for (const fish of prey) if (!this.homes.has(fish)) this.bring(fish);
  }

  override onDisable() {
    for (const fish of this.homes.keys()) this.sendHome(fish);
  }

  private bring(fish: Node) {
    const { parent: light } = this.node;
    if (!light || !fish.parent) return;
    this.homes.set(fish, fish.parent);
    light.adopt(fish);
  }

  private sendHome(fish: Node) {
    const home = this.homes.get(fish);
    this.homes.delete(fish);
    if (!fish.isValid || fishOf(fish).isDie) return; // the blow has caught him, and he dies there
    if (home?.isValid && fish.parent === this.node.parent) home.adopt(fish);
  }
}
