import type { Id } from '@/models/json';
import { anyText, id, int, keys, list, raw, strictRecord, text } from '@/models/record';

class Invoice extends strictRecord({
  id,
  ...keys(text, 'company_name company_address tax_id company_telephone bank_of_deposit bank_account'),
  ...keys(text, 'consignee_name consignee_mobile_phone consignee_address'),
  country: id,
  ...keys(text, 'province_name city_name district_name'),
  ...keys(id, 'province city district'),
  town_name: text,
  town: anyText,
}) {}

const region = {
  ...keys(id, 'region_id parent_id'),
  region_name: text,
  ...keys(int, 'region_type agency_id grade id_del'),
};

class Province extends strictRecord(region) {}

class RegionModel extends strictRecord({ ...region, update_time: raw }) {}

/** The billing details that the shopper edits, and the regions to choose from. */
export class InvoiceDetailModel extends strictRecord({
  invoice: Invoice,
  province: list(Province),
  city: list(RegionModel),
  district: list(RegionModel),
  country: id,
}) {}

/**
 * The billing details that the form sends. `province`, `city`, `district` and `town` are region ids, or 0 if the
 * address has no such level.
 */
export interface InvoiceRequestModel {
  company_name: string;
  tax_id: string;
  company_address: string;
  company_telephone: string;
  consignee_name: string;
  consignee_mobile_phone: string;
  country: 1;
  province?: Id;
  city?: Id;
  district?: Id;
  town: Id;
  consignee_address: string;
  bank_of_deposit: string;
  bank_account: string;
}
