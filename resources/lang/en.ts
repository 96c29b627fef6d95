// All words of one language: a file for each feature that has words of its own.
import { merged } from '#core/i18n/merged';

export default merged((import.meta.glob(['./en/*.json', '../../src/**/resources/lang/en/*.json'], { eager: true, import: 'default' }) as Record<string, Record<string, string>>));
