/** The short round line under the chosen tab of a `TabStrip`: its `markClass`. */
export const RoundUnderlineTabIndicator = 'h-[5px] w-[25px] rounded-full bg-action';
