// The pay table on one board.
export { default } from '../game/fish_list/FishList';
