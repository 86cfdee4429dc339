/**
 * Fired when the shopper has signed in or out, or when their data in the mall might have changed. To react only to a
 * sign-in or sign-out, use `onOtherUser`.
 */
export class OLUserTokenRefreshEvent {
  constructor(readonly loggedIn: boolean) {}
}
