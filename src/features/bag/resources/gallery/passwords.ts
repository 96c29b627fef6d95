// The older pages for the second password: the first one, and another one.
import { plainPrefab } from '../../../../engine/prefab';
import { row } from '../../../../ui';
import { another, first } from '../hall/accountsafetycenter/SecLvPasswordNode02';

export default plainPrefab(() =>
  row(
    10,
    [first(), another()].map(({ node }) => node.place({ scale: 0.72 })),
  ),
);
