/*
 * Fetches one video by `video_id`. `getDetail` converts whatever the last `handle()` stored,
 * without checking `isSuccess()`.
 */
import { VideoDetailModel } from '@/models/VideoDetailModel';
import { type Params, ZelvoBaseRequest } from './ZelvoBaseRequest';

export class VideoDetailRequest extends ZelvoBaseRequest<Params<'video_id'>> {
  endpoint = 'video/detail';

  getDetail() {
    return VideoDetailModel.fromJson(this.getData());
  }
}
