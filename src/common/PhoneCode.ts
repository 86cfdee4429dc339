/** The code that goes to a phone by SMS. One for another phone doesn't wait for it: the first number had a slip. */
export class PhoneCode {
  constructor(readonly phone: string) {}
}
