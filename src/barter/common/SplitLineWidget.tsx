export const SplitLineWidget = () => <div class="mx-[15px] border-t border-hairline" />;
