import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { InviteTeamRankModel } from './InviteTeamRankModel';

export class InviteTeamRankRequest extends ZelvoPagedRequest<InviteTeamRankModel, Params<'type'>> {
  endpoint = 'invite/team/rank';
  protected model = InviteTeamRankModel;

  /** Sends a page number only after `getPage` has set one. */
  protected override defaults() {
    return this.page ? super.defaults() : {};
  }
}
