import { MethodChannel } from '@/host/MethodChannel';
import { isObject, type JsonObject, jsonText } from '@/models/json';
import { isSameExit } from '@/toolkit/taps';
import { leaveForApp } from './appReturn';
import { GlobalParams } from './GlobalParams';
import { mapOrNone, textOrNone } from './hostReplies';
import { redact } from './redact';
import { UserInfoManager } from './UserInfoManager';
import { ZelvoPrint } from './ZelvoPrint';

const channel = new MethodChannel('com.zelvo.qorbix/plugin');

/** Calls the app without waiting for a reply. Errors are ignored, and so is the second tap of a double tap. */
function start(method: string, map?: JsonObject) {
  if (isSameExit(method + jsonText(map))) return;
  channel.invoke(method, map).catch(() => {});
  leaveForApp();
}

/**
 * Opens the app's own pages and services. Some method names and map keys are misspelt, but the app expects these
 * spellings.
 */
export class ZelvoNativePagePlugin {
  /**
   * Opens the app's login page and saves the login token from the app's reply. Returns whether the reply also contains
   * a user record.
   */
  async gotoNativeUserLoginPage(map?: JsonObject): Promise<boolean> {
    const reply = await channel.invoke('UserLoginPage', map);
    ZelvoPrint.log(`gotoNativeUserLoginPage result ${redact(reply)}`);
    if (!isObject(reply)) return false;
    const token = textOrNone(reply.token ?? undefined);
    if (GlobalParams.current) GlobalParams.current.token = token;
    if (isObject(reply.user_info)) {
      UserInfoManager.setupUserInfoWithMap(reply.user_info);
      return true;
    }
    UserInfoManager.userInfoModel = undefined;
    return false;
  }

  /**
   * Opens the app's address list. Returns the chosen address as an object with an "address_id", or undefined if the
   * shopper hasn't chosen an address.
   */
  async gotoAddressListPage(map?: JsonObject) {
    leaveForApp();
    return mapOrNone(await channel.invoke('AddressListPage', map));
  }

  /** Opens the app's QR code scanner. Returns the text in the scanned code, or undefined if no code was scanned. */
  async gotoNativeQrScanPage(map?: JsonObject) {
    return textOrNone(await channel.invoke('QrScanPage', map));
  }

  async gotoNativePaymentRechargePage(map: {
    paymentId: string;
    accountId: string;
    amount: string;
    payCode: string;
  }) {
    leaveForApp();
    return mapOrNone(await channel.invoke('PaymentRechargePage', map));
  }

  gotoWxPay(map?: JsonObject) {
    // This doesn't use `start`, because `Payment` has its own protection against double taps.
    channel.invoke('wxpay', map).catch(() => {});
  }
  gotoShare(map?: JsonObject) {
    start('Share', map);
  }
  gotoNativeNavigation(map?: JsonObject) {
    start('navigation', map);
  }
  gotoNativePageOpenType(map?: JsonObject) {
    start('NativeOpenType', map);
  }
  gotoNativeGoodsDetailPage(map?: JsonObject) {
    start('GoodsDetailPage', map);
  }
  gotoNativeGoodsListKeywordPage(map?: JsonObject) {
    start('GoodsListKeywordsPage', map);
  }
  gotoNativeHomePage(map?: JsonObject) {
    start('NativeHomePage', map);
  }
  gotoNativeMyOrderPage(map?: JsonObject) {
    start('MyOrderPage', map);
  }
  gotoNativeMyWalletPage(map?: JsonObject) {
    start('MyWalletPage', map);
  }
  gotoNativeMyIntegralPage(map?: JsonObject) {
    start('MyIntegralPage', map);
  }
  gotoNativeEarnPointsPage(map?: JsonObject) {
    start('EarnPointsPage', map);
  }
  gotoNativeOfflineRedPage(map?: JsonObject) {
    start('OfflineBonusPage', map);
  }
  gotoNativeOrderApplyRefundPage(map?: JsonObject) {
    start('OrderApplyRefundPage', map);
  }
  gotoNativeOrderEvalutePage(map?: JsonObject) {
    start('OrderEvalutePage', map);
  }
  gotoNativeOrderBuyAgainCartPage(map?: JsonObject) {
    start('OrderBuyAgainCartPage', map);
  }
  gotoNativeUserInfoCenterPage(map?: JsonObject) {
    start('UserInfoCenterPage', map);
  }
  gotoNativePageMyCheckInPage(map?: JsonObject) {
    start('CheckInPage', map);
  }
  gotoNativeMyServiceTeamBuyPage(map?: JsonObject) {
    start('MyServiceTeamBuyPage', map);
  }
  gotoNativeMyServiceChangePasswordPage(map?: JsonObject) {
    start('MyServiceChangePasswordPage', map);
  }
  gotoNativeMyServiceDeliveryAddressPage(map?: JsonObject) {
    start('MyServiceDeliveryAddressPage', map);
  }
  gotoNativeMyServiceAboutUsPage(map?: JsonObject) {
    start('AboutUsPage', map);
  }
  gotoNativePageMyServiceHelpCenterPage(map?: JsonObject) {
    start('HelpCenterPage', map);
  }
  gotoLauncher() {
    start('gotoLauncher');
  }
  notifyClose() {
    start('Close');
  }
  notifyExit() {
    start('Exit');
  }
  notifyAgreePrivacy() {
    start('PrivacyAgree');
  }
}
