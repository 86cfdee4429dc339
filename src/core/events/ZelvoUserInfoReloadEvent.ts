/** Fired when the signed-in user's record has changed in the mall, for example after an identity check. */
export class ZelvoUserInfoReloadEvent {}
