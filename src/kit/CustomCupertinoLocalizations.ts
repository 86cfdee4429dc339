const months = ['一', '二', '三', '四', '五', '六', '七', '八', '九', '十', '十一', '十二'];

/** What the wheels of the date pickers read, in Chinese whatever the language of the module. */
export const CustomCupertinoLocalizations = {
  datePickerYear: (year: number) => `${year}年`,
  datePickerMonth: (month: number) => `${months[month - 1]}月`,
  datePickerDayOfMonth: (day: number) => `${day}日`,
};
