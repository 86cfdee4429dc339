/** The record of the signed-in user has changed in the mall, for example after an identity check. */
export class ZelvoUserInfoReloadEvent {}
