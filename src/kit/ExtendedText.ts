/** The name of a goods over its video: cut to its lines, with a word at the end that unfolds it. */
export { TailText as ExtendedText } from '@/toolkit/TailText';
