// The queen is announced like any other great boss; her sandstorm follows.
export { default } from '../boss_lx/boss_lx';
