// The snake king comes like any other great boss.
export { default } from '../../../../../resources/game/boss_lx/boss_lx';
