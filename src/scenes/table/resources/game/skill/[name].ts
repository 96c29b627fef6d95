// The word that appears above the player's seat when a skill begins.
import { plainPrefab } from '#engine/prefab';
import { passing } from '#scenes/table/effects/passing';
import { text } from '#ui';

const WORDS: Readonly<Record<string, string>> = {
  word_frozen: 'skill_102',
  word_lock: 'skill_101',
  word_rage: 'skill_103',
};

export default (name: string) =>
  WORDS[name] && plainPrefab(() => passing(text(WORDS[name]!, 46, { style: 'banner' }), 1.6));
