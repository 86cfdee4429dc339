/** The login token changed: set at the start or by a login, or cleared by a logout. */
export class OLUserTokenRefreshEvent {
  constructor(readonly loggedIn: boolean) {}
}
