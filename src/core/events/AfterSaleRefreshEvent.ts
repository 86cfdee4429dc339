/** An application for a refund or return stands differently on the server now; "retId" is the mall's name for it. */
export class AfterSaleRefreshEvent {
  constructor(readonly retId?: string) {}
}
