import { regionsOf } from './regions';
import { type Body, endpoint, find, refusal, sameId, signedIn } from './server/endpoint';
import type { Address, MallState } from './server/MallState';

/** Returns an address with the keys of all endpoints that list addresses. */
export function addressRow({ id, consignee, mobile, regions, street, isDefault }: Address) {
  const [province, city, district, town] = regions;
  return {
    id,
    address_id: id,
    default: isDefault ? 1 : 0,
    default_address: isDefault,
    consignee,
    mobile,
    address: street,
    country: '1',
    province: String(province?.id ?? ''),
    city: String(city?.id ?? ''),
    district: String(district?.id ?? ''),
    country_name: '中国',
    province_name: province?.name,
    city_name: city?.name,
    district_name: district?.name,
    street_name: town?.name ?? '',
  };
}

for (const name of ['address/list', 'user/address/list'])
  endpoint(name, (state, _, call) => {
    signedIn(call);
    return state.addresses.map(addressRow);
  });

endpoint('user/address/detail', (state, { id }) => {
  const { consignee, mobile, regions, street } = find(state.addresses, id);
  const [province, city, district, town] = regions;
  return {
    address: {
      id: Number(id),
      consignee,
      province_id: province?.id,
      city_id: city?.id,
      district_id: district?.id,
      town_id: town?.id,
      country: '中国',
      province: province?.name,
      city: city?.name,
      district: district?.name,
      town: town?.name,
      address: street,
      mobile,
    },
  };
});

function written({ consignee, mobile, address, province, city, district, town }: Body) {
  if (!/^1\d{10}$/.test(mobile)) throw refusal('请输入正确的手机号码');
  return { consignee, mobile, street: address, regions: regionsOf([province, city, district, town]) };
}

endpoint('user/address/add', (state, body, call) => {
  signedIn(call);
  state.addresses.push({ id: state.nextId(), isDefault: state.addresses.length === 0, ...written(body) });
});

endpoint('user/address/update', (state, body) => {
  Object.assign(find(state.addresses, body.id), written(body));
});

function makeDefault(state: MallState, chosen?: Address) {
  for (const address of state.addresses) address.isDefault = address === chosen;
}

endpoint('user/address/choice', (state, { id }) => makeDefault(state, find(state.addresses, id)));

endpoint('user/address/delete', (state, { id }) => {
  const { isDefault } = find(state.addresses, id);
  state.addresses = state.addresses.filter((address) => !sameId(address.id, id));
  if (isDefault) makeDefault(state, state.addresses[0]);
});
