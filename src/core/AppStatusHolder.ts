/** What the kit and the texts look at on every build. */
export const AppStatusHolder = {
  /** 0 the normal look, 1 the night look. */
  gCurrentThemeIndex: 0,
  /** 0 the default, 1 Chinese, 2 English. */
  gCurrentSupportLocale: 0,
};
