import { ask } from '@/common/ask';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { isObject } from '@/models/json';
import { dial } from '@/platform/links';
import { S } from '@/texts/S';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { pageStack } from '@/toolkit/pageStack';
import { showBottomSheet } from '@/toolkit/showBottomSheet';
import { Tappable } from '@/toolkit/Tappable';

/** Shows the phone number of the mall's customer service, with a button to call it. */
export const callService = oneAtATime(async () => {
  const page = pageStack.here;
  const answer = await ask('shop/system', { type: '0' });
  if (!answer || !page?.isOnTop) return;
  const data = answer.getData();
  if (!isObject(data) || !data.phone) {
    ZelvoBaseApp.showAndDismiss('normal', S.no_data);
    return;
  }
  const phone = String(data.phone);
  const sheet = showBottomSheet(
    <div class="text-center">
      <div class="py-[15px] text-[15px]">{phone}</div>
      <Tappable class="border-t border-faint py-[13px] text-base" onTap={() => dial(phone)}>
        呼叫
      </Tappable>
      <div class="h-2.5 bg-faint opacity-65" />
      <Tappable class="py-[13px] text-base" onTap={() => sheet.close()}>
        取消
      </Tappable>
    </div>,
  );
});
