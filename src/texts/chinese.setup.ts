import { AppLocaleConfig } from './S';

// Unit tests read Chinese texts, as a start does before it builds a page.
await AppLocaleConfig.load('zh');
