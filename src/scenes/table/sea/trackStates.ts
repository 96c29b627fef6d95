// The states of a fish on its track, and which may follow which.
import { StateMachine } from '#core/base/StateMachine';

export enum State {
  BEFORESHOW,
  SHOW,
  SPECIALSHOW,
  NORMAL,
  LEAVE,
  RECYCLE,
  TEMPLEAVE,
  TEMPAPPEAR,
  IDLE,
  SLOW,
}

const { BEFORESHOW, SHOW, SPECIALSHOW, NORMAL, LEAVE, RECYCLE, TEMPLEAVE, TEMPAPPEAR, IDLE, SLOW } = State;

export const NEXT = StateMachine.StateTreeArrToMap<State>({
  [IDLE]: [BEFORESHOW, SHOW, SPECIALSHOW, NORMAL, RECYCLE],
  [BEFORESHOW]: [SHOW, SPECIALSHOW, RECYCLE],
  [SHOW]: [NORMAL, LEAVE, TEMPLEAVE, SLOW],
  [SPECIALSHOW]: [NORMAL, LEAVE, TEMPLEAVE, SLOW],
  [NORMAL]: [LEAVE, TEMPLEAVE, TEMPAPPEAR, SLOW],
  [SLOW]: [NORMAL, LEAVE, TEMPLEAVE],
  [TEMPLEAVE]: [NORMAL, LEAVE],
  [TEMPAPPEAR]: [NORMAL, LEAVE, TEMPLEAVE],
  [LEAVE]: [RECYCLE],
  [RECYCLE]: [],
});

/** In these states a fish does not move between two frames. */
export const STANDING: ReadonlySet<State> = new Set([BEFORESHOW, SHOW, SPECIALSHOW, IDLE]);
