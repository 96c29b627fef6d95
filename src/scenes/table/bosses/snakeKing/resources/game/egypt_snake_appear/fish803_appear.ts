// The snake king comes like any other great boss.
export { default } from '../../../../../resources/game/boss_arrival/boss_arrival';
