// The queen is announced like any other great boss; her sandstorm follows.
export { default } from '../../../../../resources/game/boss_lx/boss_lx';
