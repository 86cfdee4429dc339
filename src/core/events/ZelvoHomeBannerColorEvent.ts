/** The banner at the head of the home feed has turned to a picture of another colour. */
export class ZelvoHomeBannerColorEvent {
  constructor(readonly color: string) {}
}
