import { InviteTeamRankModel } from '@/models/InviteTeamRankModel';
import type { Params } from './ZelvoBaseRequest';
import { ZelvoPagedRequest } from './ZelvoListRequest';

export class InviteTeamRankRequest extends ZelvoPagedRequest<InviteTeamRankModel, Params<'type'>> {
  endpoint = 'invite/team/rank';
  protected model = InviteTeamRankModel;

  /** Sends a page only when the caller asks for one. */
  protected override defaults() {
    return this.page ? super.defaults() : {};
  }
}
