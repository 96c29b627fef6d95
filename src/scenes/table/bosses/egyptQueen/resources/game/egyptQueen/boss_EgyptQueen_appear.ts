// The queen is announced like any other great boss; her sandstorm follows.
export { default } from '../../../../../resources/game/boss_arrival/boss_arrival';
