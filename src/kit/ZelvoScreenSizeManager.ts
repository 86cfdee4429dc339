let size: { width: number; height: number } | undefined;

const recorded = () => (size ??= { width: innerWidth, height: innerHeight });

/** The size of the screen (px). It doesn't change when the keyboard opens. */
export const ZelvoScreenSizeManager = {
  get screenWidth() {
    return recorded().width;
  },
  get screenHeight() {
    return recorded().height;
  },
  /** Sets the screen size that the app has sent. By default, the size of the web view is used. */
  setSize(width: number, height: number) {
    size = { width, height };
  },
};
