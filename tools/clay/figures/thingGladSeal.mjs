// The same seal without a medal: it is glad with everybody who has taken part in a contest.
import { laughingSeal } from './thingChampion.mjs';

export const layers = { body: laughingSeal() };
