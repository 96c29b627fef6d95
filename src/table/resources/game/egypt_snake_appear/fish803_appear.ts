// The snake king comes like any other great boss.
export { default } from '../boss_lx/boss_lx';
