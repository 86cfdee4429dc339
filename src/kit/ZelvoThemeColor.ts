import { AppStatusHolder } from '@/core/AppStatusHolder';

/** The capitalised colour names in `theme.css`. */
export type ZelvoColorIndex =
  | 'ThemeColor'
  | 'NavigationColor'
  | 'CommonBGColor'
  | 'LineColor'
  | 'WhiteColor'
  | 'TextColor'
  | 'WXGreenColor'
  | 'ValueOrangeColor'
  | 'ThemeColorGradientStart'
  | 'ThemeColorGradientEnd'
  | 'MyValueCardAmountTextColor'
  | 'MyValueCardTextColor'
  | 'TextBlackColor'
  | 'TextWhiteColor'
  | 'TransparentColor'
  | 'ThemeColorNotClickable'
  | 'ThemeColorNotClickableBody'
  | 'ThemeColorNotClickableText'
  | 'TextDisableColor'
  | 'DialogBGColor'
  | 'TextHintColor'
  | 'RedColor'
  | 'DarkGoldColor'
  | 'TextGoldColor'
  | 'RedButtonColor'
  | 'TextRedColor'
  | 'ToastColor'
  | 'OrangeGradientStart'
  | 'OrangeGradientEnd'
  | 'VipGold'
  | 'GoldenGradientStart'
  | 'GoldenGradientEnd'
  | 'GoldenShadowOrangeColor'
  | 'MineUserLevel'
  | 'GoldenGiftCardNoBackground'
  | 'UnBindGiftCardBackground'
  | 'CellBackGroundColor'
  | 'ViewOnCellBackGroundColor'
  | 'NewGiftBackColor'
  | 'NewGiftDescriptionTextColor'
  | 'NewGiftText'
  | 'NewGiftBack'
  | 'NewGiftDescriptionBack'
  | 'DotUnselected'
  | 'GroupGoodsTextColor'
  | 'NewGiftColor'
  | 'AdTransparentColor'
  | 'BonusBgColor'
  | 'BonusTextColor'
  | 'IconBGTransparentColor'
  | 'GoodsDotColor'
  | 'TransparentWhiteColor'
  | 'TeambuyColorGradientStart'
  | 'TeambuyColorGradientEnd'
  | 'TeambuyColorGradientShadow'
  | 'YellowColorButton'
  | 'TransparentRedColor'
  | 'TeambuyCatColorOne'
  | 'TeambuyCatColorTwo'
  | 'TeambuyCatColorThree'
  | 'TeambuyCatColorFour'
  | 'TeambuyCatColorFives'
  | 'LightBGColor'
  | 'CouponBG'
  | 'TextBlueColor'
  | 'TextGreenColor'
  | 'TextLightBlueColor'
  | 'RechargeBGColor'
  | 'BodyBlueBGColorStart'
  | 'BodyBlueBGColorEnd'
  | 'LightYellowBGColorStart'
  | 'LightYellowBGColorEnd'
  | 'LightRedBGColor'
  | 'TextLightGrayColor'
  | 'LightRedBGColorStart'
  | 'LightRedBGColorEnd';

const roles = {
  scaffoldBackgroundColor: 'WhiteColor',
  backgroundColor: 'CommonBGColor',
  accentColor: 'ThemeColor',
} satisfies Record<string, ZelvoColorIndex>;

export type ThemeColorType = keyof typeof roles;

const dayOnly: ZelvoColorIndex[] = ['CouponBG', 'TextBlueColor', 'TextGreenColor', 'TextLightBlueColor'];

export const ZelvoThemeColor = {
  /** Returns a CSS colour that changes with the theme, or undefined if the current theme doesn't have the colour. */
  of(name: ZelvoColorIndex) {
    const missing = AppStatusHolder.gCurrentThemeIndex === 1 && dayOnly.includes(name);
    return missing ? undefined : `var(--color-${name})`;
  },

  /** Returns a colour by its role, such as the background of a page. */
  oft(role: ThemeColorType) {
    return ZelvoThemeColor.of(roles[role]);
  },
};
