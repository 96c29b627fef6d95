// The older pages for the second password, which only the gallery shows: one sets it, the other changes it.
import { plainPrefab } from '#engine/prefab';
import { row } from '#ui';
import { another, first } from '../hall/accountsafetycenter/SecLvPasswordNode02';

export default plainPrefab(() =>
  row(
    10,
    [first(), another()].map(({ node }) => node.place({ scale: 0.72 })),
  ),
);
