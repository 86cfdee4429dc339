import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { InviteTeamRankModel } from './InviteTeamRankModel';

export class InviteTeamRankRequest extends ZelvoPagedRequest<InviteTeamRankModel, Params<'type'>> {
  endpoint = 'invite/team/rank';
  protected model = InviteTeamRankModel;

  /** Sends the page number only if `getPage` has set it. */
  protected override defaults() {
    return this.page ? super.defaults() : {};
  }
}
