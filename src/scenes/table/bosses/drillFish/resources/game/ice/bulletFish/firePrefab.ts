// The drill in the glacier room. It looks the same as elsewhere; `BulletFishFire` makes it fly differently.
export { default } from '../../table/bulletFish_table/firePrefab';
