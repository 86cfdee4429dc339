/** The account has another phone number: codes go there. */
export class PhoneNumberEvent {}
