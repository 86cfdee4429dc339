/** A product name over a video. A long name is truncated and followed by a button that shows it in full. */
export { TailText as ExtendedText } from '@/toolkit/TailText';
