// What a seat has won from a boss, while it plays for it: the catch, the stage of the current game, and who has finished.
// `prizeRoad.ts` leads each prize from the catch to its payment.

import { tell } from '#core/net/requests';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Component } from '#engine/component';
import type { Point } from '#engine/geometry';
import { Node } from '#engine/node';
import { type CaughtFish, isOwn } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';
import { badgeAt } from './badges';
import type { EffectLayer } from './EffectLayer';
import { CENTRE, zIndexLevel0 } from './heights';

export class Prize {
  readonly isOwn: boolean;
  /** Holds everything that the current game shows, and is destroyed with it. */
  stage = new Node();
  /** True when the winner has finished the current game, false when he has left before that. */
  settled!: Promise<boolean>;
  private end?: (done: boolean) => void;
  /** How many games have begun here. */
  private begun = 0;
  /** How many the winner has reported as finished. The report may come before the game has begun here. */
  private finished = 0;
  private hasLeft = false;

  constructor(
    readonly fish: CaughtFish,
    /** The effect layer on which the games are shown. */
    readonly hub: EffectLayer,
  ) {
    this.isOwn = isOwn(fish.chairId);
  }

  begin(isUntold = false) {
    if (!isUntold) this.begun++;
    const { node, prizeNode } = this.hub;
    const name = `games${FishUtil.getRelativeChairId(this.fish.chairId)}`;
    this.stage = new Node().place({ name, z: this.isOwn ? zIndexLevel0 + 1 : zIndexLevel0 });
    // the player's own above the buttons, all others on the sea
    (this.isOwn && prizeNode.live ? prizeNode : node).put(this.stage);
    this.settled = new Promise((settled) => {
      this.end = settled;
    });
    if (this.hasLeft || (!isUntold && this.finished >= this.begun)) this.end?.(!this.hasLeft);
  }

  /** Place above the winner's cannon, where the others see a small version of the game. */
  get seat(): Readonly<Point> {
    return badgeAt(this.fish.chairId);
  }

  /** Puts a prefab on the stage. Undefined if there is no such prefab, or if the game was over before it had loaded. */
  async open<C extends Component>(path: string, type: new () => C, { x, y }: Readonly<Point> = CENTRE) {
    const { hub, stage } = this;
    const node = await hub.create(path);
    if (stage.isValid) return node ? stage.put(node.at(x, y)).get(type) : undefined;
    node?.destroy();
    return undefined;
  }

  /** The current game is finished. Further calls do nothing. The player's own game is reported to the others. */
  settle() {
    if (this.finished >= this.begun) return;
    this.finished = this.begun;
    this.end?.(true);
    if (this.isOwn) tellDone(this.fish);
  }

  /** The winner has reported that he has finished his next game. */
  hear() {
    this.finished++;
    if (this.finished >= this.begun) this.end?.(true);
  }

  leave() {
    this.hasLeft = true;
    this.stage.destroy();
    this.end?.(false);
  }
}

/** Tells the other players that the winner has finished a game. */
export function tellDone({ chairId, fishId }: Pick<CaughtFish, 'chairId' | 'fishId'>) {
  const { userId } = PlayerData;
  tell(ClientCmd.SYNC_TREASURETHIEF_MUL, { userId, chairId, fishId });
}
