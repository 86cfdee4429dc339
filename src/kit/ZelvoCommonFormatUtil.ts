export const ZelvoCommonFormatUtil = {
  /** A mobile number of 11 digits keeps its first 3 and last 4; any other text stays as it is. */
  hideMobile(mobile: string) {
    return mobile.length === 11 ? `${mobile.slice(0, 3)}****${mobile.slice(-4)}` : mobile;
  },
};
