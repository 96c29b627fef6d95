// For the gallery: shows a boss's prize games and banners without a table, as if the seat at the upper left had caught
// the boss.

import { PlayerData } from '#core/player/PlayerData';
import { bring } from '#engine/bring';
import type { Component } from '#engine/component';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import type { EffectLayer } from '../effects/EffectLayer';
import { CENTRE } from '../effects/heights';
import type { LateCountDown } from '../effects/LateCountDown';
import { Prize } from '../effects/Prize';
import { ShowLayer } from '../effects/ShowLayer';
import { barOf } from '../sea/arrivals';
import type { CaughtFish } from '../sea/caught';

/** The catch that is shown. */
const CAUGHT = {
  fishId: '1_0',
  chairId: 2,
  fishPos: CENTRE,
  fishScore: 36_000,
  fishDeadMultiple: 360,
  fishExtraMul: 200,
  fishStateItem: { addIntegral: 360 },
} as CaughtFish;

export const exhibit = (show: (prize: Prize) => unknown) =>
  plainPrefab(() => {
    const sea = new Node().at(-CENTRE.x, -CENTRE.y);
    const hub = sea.addComponent(new ShowLayer()) as EffectLayer;
    const prize = new Prize(CAUGHT, hub);
    prize.begin();
    void show(prize);
    return new Node().add(sea);
  });

/** The winner's own game as the other players could see it: small, above his seat, and without the dark layer. */
export async function smallGame<Game extends Component>(prize: Prize, path: string, type: new () => Game) {
  const game = await prize.open(path, type, prize.seat);
  game?.node.place({ scale: 0.5 }).find('dusk')?.destroy();
  return game;
}

/** Seconds until the boss appears. */
const APPEARS_AFTER = 1;
/** Seconds that its bar counts down. */
const STAYS = 90;

/** A bar that waits until its boss appears. */
export async function lateBar({ hub }: Prize, type: number) {
  const bar = await bring<LateCountDown>(`${barOf(type)}Late`, hub.node, { at: CENTRE });
  if (!bar) return;
  bar.setContentTime(PlayerData.getServerTime(), STAYS, String(type));
  await hub.pause(APPEARS_AFTER);
  bar.appear();
}
