// All words of one language: a file for each feature that has words of its own.
import { merged } from '#core/i18n/merged';

export default merged((import.meta.glob(['./zh/*.json', '../../src/**/resources/lang/zh/*.json'], { eager: true, import: 'default' }) as Record<string, Record<string, string>>));
