// The drill of the glacier looks like any other; it only flies in its own way.
export { default } from '../../table/bulletFish_table/firePrefab';
