// All words of one language: a file for each feature that has words of its own.
import { merged } from '#core/i18n/merged';

export default merged((import.meta.glob(['./zh_tw/*.json', '../../src/**/resources/lang/zh_tw/*.json'], { eager: true, import: 'default' }) as Record<string, Record<string, string>>));
