export const ZelvoCommonFormatUtil = {
  /** Hides the middle digits of an 11-digit mobile number. Any other text is returned unchanged. */
  hideMobile(mobile: string) {
    return mobile.length === 11 ? `${mobile.slice(0, 3)}****${mobile.slice(-4)}` : mobile;
  },
};
