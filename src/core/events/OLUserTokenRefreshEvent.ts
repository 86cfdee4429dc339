/**
 * The shopper has signed in or out, or their data in the mall may have changed. To react only to a sign-in or sign-out,
 * use `onOtherUser`.
 */
export class OLUserTokenRefreshEvent {
  constructor(readonly loggedIn: boolean) {}
}
