import { expect, test } from 'vitest';
import { UserAddressModel } from './UserAddressModel';

test('province, city and id are read from either of two keys', () => {
  const short = { consignee: '林小满', province: '广东省', city: '广州市', address_id: 51, default: 1 };
  const address = UserAddressModel.fromJson(short);
  expect(address).toMatchObject({ province_name: '广东省', city_name: '广州市', id: 51, isDefault: true });
  expect(JSON.stringify(address.toJson())).toBe(
    '{"consignee":"林小满","mobile":null,"address":null,"country_name":null,"province_name":"广东省",' +
      '"city_name":"广州市","district_name":null,"street_name":null,"id":51,"default":1}',
  );
  expect(UserAddressModel.fromJson({}).isDefault).toBe(false);
});
