/** Fired when the mall's data about the signed-in user has changed, for example after an identity check. */
export class ZelvoUserInfoReloadEvent {}
