import { ActivationSubscriberSlice } from './ActivationSubscriberSlice';
import * as account from './eKYCOperations';
import { EKYCSlice } from './eKYCSlice';
import * as activation from './operations';

/** Apart from the slices, which the start loads: the operations need services that it doesn't. */
export const ActivationSubscriberActions = { ...ActivationSubscriberSlice.actions, ...activation };
export const eKYCActions = { ...EKYCSlice.actions, ...account };
