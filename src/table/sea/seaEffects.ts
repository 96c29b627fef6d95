// What the sea asks of the effects above it. Some of them belong to one kind of room: whichever component of the effect layer
// knows the answer gives it, and where none does, nothing is shown.
import type { Point } from '../../engine/geometry';
import type { Node } from '../../engine/node';
import type { ClientCmd } from '../../proto/ClientCmd';
import type { Answer } from '../../proto/messages';
import type { Arrival } from '../effects/BossCountDown';

type Summons = Answer<ClientCmd.GAMESERVER_CALL_SD_FISH>;
/** Seconds left, time of birth in milliseconds, life in seconds, id. */
type CountDown = (left: number, bornTime: number, lifeTime: number, fishId: string) => void;

interface SeaEffects {
  // entrances and farewells of bosses
  showMRYAppear(fishId: string): void;
  showBaiBaoLuAppear(fishId: string): void;
  showSealAppear(fishId: string): void;
  showSnakeAppear(fishId: string): void;
  showBaiBaoLuleave(): void;
  showSealleave(): void;
  showSnakeLeave(): void;
  /** 0 is the sea god, 2 the pirate ship. */
  worldBossAppear(leaves: boolean, index: number): void;
  recyEgyptQueneBossLeave(type: number, isQuiet: boolean): void;
  // what stands beside them
  showBulletCountDown: CountDown;
  showGoblinCountDown: CountDown;
  showGoblinPanel(): void;
  playRedLightEffect(): void;
  /** 0 is the sea god, 1 the pirate ship. */
  showEnergyAnim(index: number, maxHP: number, curHP: number, mainId: number): void;
  /** From the seat to the pile; the last is the place of the piranha. */
  showPiranhaGold(from: Point, to: Point, position: number): void;
  /** The lamp's flight to where the summoned fish will come; it tells `SD_FISH` at its end. */
  lamp(to: Point, charId: number, message: Summons): void;

  // what announces somebody
  playSmallBossLx(type: number): void;
  playBosslx(picture: number, multiple: string, actFrame: number, fishId: string, caption: number): void;
  playPiranhaBossLx(): void;
  showAngelComing(fishId: string): void;
  /** 0 is the pirate ship, 3 the sea god. */
  worldBossShowUp(index: number): void;
  showBossCountDown(arrival: Arrival): void;

  // what a catch brings
  addLighting(from: Point, to: Point, bothDot: boolean, isRed?: boolean): void;
  playExcellent(sum: number, then?: () => void): void;
  playZhongJiangLe(sum: number, then?: () => void): void;
  /** The greater banner of the energy room. */
  showEnergyBigWin(sum: number): void;
  collectFishTicket(from: Point, pieces: number, chairId: number, tickets: string): void;
  collectBullet(award: Answer<ClientCmd.BOMBBOSS_NOTIFY_KILLAWARD>): void;

  // what piranhas do to a seat
  showPiranhaMiss(place: Point): void;
  showPiranhaLostGold(place: Point, amount: number, isAcross: boolean): void;
}

/** False when nobody is there who could show it. */
export function showEffect<Name extends keyof SeaEffects>(
  layer: Node | undefined,
  name: Name,
  ...args: Parameters<SeaEffects[Name]>
) {
  const able = layer?.components.find((component) => name in component) as Partial<SeaEffects> | undefined;
  (able?.[name] as ((...args: unknown[]) => void) | undefined)?.call(able, ...args);
  return !!able;
}
