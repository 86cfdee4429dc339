/** The product name over a video. A long name is cut off and ends with a button that shows all of it. */
export { TailText as ExtendedText } from '@/toolkit/TailText';
