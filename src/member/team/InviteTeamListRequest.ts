import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { InviteTeamListModel } from '@/models/InviteTeamListModel';

export class InviteTeamListRequest extends ZelvoPagedRequest<InviteTeamListModel, Params<'parent_id'>> {
  endpoint = 'invite/team/list';
  protected model = InviteTeamListModel;
}
