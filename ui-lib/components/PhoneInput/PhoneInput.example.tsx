/*
 * Shows the phone field with its defaults, required but empty, with a valid number, and with one
 * that is too short.
 */
import { PhoneInput } from './PhoneInput.tsx';

export const Defaults = () => <PhoneInput />;
export const Empty = () => <PhoneInput initialCountryCode="DE" required showErrorMsg />;
export const WithNumber = () => <PhoneInput initialValue="+12025550123" />;
export const WrongNumber = () => <PhoneInput initialCountryCode="DE" initialValue="12" showErrorMsg />;
