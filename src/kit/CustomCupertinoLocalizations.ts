const months = ['一', '二', '三', '四', '五', '六', '七', '八', '九', '十', '十一', '十二'];

/** The labels on the wheels of a `DateWheel`. They are always Chinese, even if the module is in English. */
export const CustomCupertinoLocalizations = {
  dateLabel(number: number, part: number) {
    return part === 1 ? `${months[number - 1]}月` : `${number}${part === 0 ? '年' : '日'}`;
  },
};
