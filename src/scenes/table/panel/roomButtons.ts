// Which buttons each kind of room has.

import { GameTypeId, room } from '#core/player/room';
import { AudioManager } from '#core/sound/AudioManager';
import type { BtnPanel } from './BtnPanel';

/** Index of each button in `arenaHideNode`. */
export enum Place {
  lottery,
  tickets,
  unlockDrawer,
  unlock,
  buy,
  firstCharge,
  freeReward,
  gifts,
  lotteryDrawer,
}

const { lottery, tickets, unlockDrawer, unlock, freeReward, gifts, lotteryDrawer } = Place;
const CONTEST = [lottery, tickets, unlockDrawer, unlock, freeReward, gifts, lotteryDrawer];

const HIDDEN: Readonly<Record<number, readonly Place[]>> = {
  [GameTypeId.allPeopleArena]: CONTEST,
  [GameTypeId.bigAwardArena]: CONTEST,
  [GameTypeId.otherArena]: CONTEST,
  [GameTypeId.bomb]: [unlockDrawer, unlock],
  [GameTypeId.energy]: [lottery, tickets, unlockDrawer, unlock, freeReward, gifts],
  [GameTypeId.glacier]: [lottery, tickets],
  [GameTypeId.tribalWar]: [lottery, tickets],
};

/** In the warhead room, the prize pool moves up to the place of the cannon buttons: the new y of each button. */
const RAISED = [
  [lottery, -20],
  [tickets, -15],
  [lotteryDrawer, -45],
] as const;

/** The guide's welcome to a room, for a player's first visit. */
const VOICES: Readonly<Record<number, string>> = {
  [GameTypeId.glacier]: AudioManager.GUIDE_ORIGINAL_GLACIER,
  [GameTypeId.tribalWar]: AudioManager.GUIDE_TRIBAL_WAR,
};

export function suitRoom(panel: BtnPanel) {
  const { gameTypeId } = room;
  const isEnergy = room.checkEnergyGame();
  for (const place of HIDDEN[gameTypeId] ?? []) panel.arenaHideNode[place]!.active = false;
  if (room.checkBombGame()) for (const [place, y] of RAISED) panel.arenaHideNode[place]!.y = y;
  panel.taskSwitch.allow(!isEnergy);
  panel.conversionNode.active = isEnergy;
  panel.integralShop.active = room.checkOriginalGlacierGame();
  panel.integralRank.active = room.checkTribalWarGame();
  const voice = VOICES[gameTypeId];
  if (voice) AudioManager.instance.playOnlyOnceAudio(voice);
}
