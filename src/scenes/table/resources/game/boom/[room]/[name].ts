// Explosions of single rooms, which are asked for with a folder.
import blastPrefab from '../[name]';

export default (_room: string, name: string) => blastPrefab(name);
