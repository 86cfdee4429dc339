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

/** Calls the app without waiting for a reply, and ignores errors. The second call of a double tap is dropped. */
function start(method: string, map?: JsonObject) {
  if (isSameExit(method + jsonText(map))) return;
  channel.invoke(method, map).catch(() => {});
  leaveForApp();
}

/** Calls that open the app's own pages and services. Map keys are spelt as the app expects, misspellings included. */
export class ZelvoNativePagePlugin {
  /** Opens the app's login page and takes over the login. Returns whether the reply contains a user record. */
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

  /** Returns the address that the shopper has chosen, with its "address_id"; undefined if they chose none. */
  async gotoAddressListPage(map?: JsonObject) {
    leaveForApp();
    return mapOrNone(await channel.invoke('AddressListPage', map));
  }

  /** Returns the text of the scanned code; undefined if the shopper scanned none. */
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
    // Doesn't use `start`: `Payment` guards against double taps itself, and allows a new payment immediately.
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
