let size: { width: number; height: number } | undefined;

const recorded = () => (size ??= { width: innerWidth, height: innerHeight });

/** The size of the screen, for pages that measure their content by it. An open keyboard doesn't change it. */
export const ZelvoScreenSizeManager = {
  get screenWidth() {
    return recorded().width;
  },
  get screenHeight() {
    return recorded().height;
  },
  /** What the native app says goes before what the first page would measure. */
  setSize(width: number, height: number) {
    size = { width, height };
  },
};
