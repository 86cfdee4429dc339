/** Somebody has signed in or out, or what the mall tells of the user may have changed; `onOtherUser` is for the former. */
export class OLUserTokenRefreshEvent {
  constructor(readonly loggedIn: boolean) {}
}
