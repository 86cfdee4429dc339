import { id, int, keys, strictRecord, text } from '@/models/record';

type InvoiceReview = 'waiting' | 'approved' | 'rejected';

/** A company's billing details for invoices. The mall reviews them before the shopper can use them. */
export class MyInvoiceTemplateModel extends strictRecord({
  ...keys(id, 'id user_id'),
  ...keys(text, 'company_name company_address tax_id company_telephone bank_of_deposit bank_account'),
  ...keys(text, 'consignee_name consignee_mobile_phone consignee_address'),
  ...keys(int, 'audit_status add_time country'),
  ...keys(text, 'province city district'),
}) {
  get review(): InvoiceReview {
    if (this.audit_status === 0) return 'waiting';
    return this.audit_status === 1 ? 'approved' : 'rejected';
  }
}
