/** The product name over a video. A long name is cut off, with a word at the end that expands it. */
export { TailText as ExtendedText } from '@/toolkit/TailText';
