/** The theme and the language from the launch object. */
export const AppStatusHolder = {
  /** 0: day, 1: night. */
  gCurrentThemeIndex: 0,
  /** 1: Chinese (zh-CN), 2: English (en), 0: any other locale or none. */
  gCurrentSupportLocale: 0,
};
