// Shows the pay table on one board in the gallery.
export { default } from '../game/fish_list/FishList';
