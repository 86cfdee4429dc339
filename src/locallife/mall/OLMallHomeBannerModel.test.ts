import { expect, test } from 'vitest';
import { OLMallHomeBannerModel } from './OLMallHomeBannerModel';

test('a follower without a picture doesn’t hide the others', () => {
  const home = OLMallHomeBannerModel.fromJson({ browse: 12, browse_user: ['a.png', null] });
  expect(home).toMatchObject({ browse: '12', browse_user: ['a.png', ''] });
});
