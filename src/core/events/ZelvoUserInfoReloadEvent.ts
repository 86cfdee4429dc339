/** The mall knows something new of the signed-in user. */
export class ZelvoUserInfoReloadEvent {}
