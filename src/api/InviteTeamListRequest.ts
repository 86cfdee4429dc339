/*
 * Loads page by page the members of an invited team, selected by their `parent_id`.
 */
import { InviteTeamListModel } from '@/models/InviteTeamListModel';
import type { Params } from './ZelvoBaseRequest';
import { ZelvoPagedRequest } from './ZelvoListRequest';

export class InviteTeamListRequest extends ZelvoPagedRequest<InviteTeamListModel, Params<'parent_id'>> {
  endpoint = 'invite/team/list';
  protected model = InviteTeamListModel;
}
