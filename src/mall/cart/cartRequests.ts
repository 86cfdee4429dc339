import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';

export class CartUpdateRequest extends ZelvoBaseRequest {
  endpoint = 'cart/update';
}

export class CartDeleteRequest extends ZelvoBaseRequest<Params<'rec_id'>> {
  endpoint = 'cart/delete';
}
