/** Classes for the `markClass` of a `TabStrip`. They draw a short rounded line under the selected tab. */
export const RoundUnderlineTabIndicator = 'h-[5px] w-[25px] rounded-full bg-action';
