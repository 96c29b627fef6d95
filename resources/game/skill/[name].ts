// Said over the own seat when a skill begins.
import { plainPrefab } from '../../../src/engine/prefab';
import { passing } from '../../../src/table/effects/passing';
import { text } from '../../../src/ui';

const WORDS: Readonly<Record<string, string>> = { wz_bd: 'skill_102', wz_sd: 'skill_101', wz_kb: 'skill_103' };

export default (name: string) =>
  WORDS[name] && plainPrefab(() => passing(text(WORDS[name]!, 46, { style: 'banner' }), 1.6));
