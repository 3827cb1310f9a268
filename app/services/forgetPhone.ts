import { NotificationApi } from './api/NotificationApi';
import { untilAnswered } from './http/untilAnswered';

/**
 * Ends the pushes of who leaves. Call it right before the logout: the request needs the session and the host that the
 * user leaves. What a lost connection has kept from the server is asked for again, until somebody else logs in, whose
 * pushes then come here: the messages of one user are not for the next holder of the phone.
 */
export async function forgetPhone() {
  const { answered } = await NotificationApi.clearNotificationToken();
  if (answered === false) await untilAnswered('clear push token', NotificationApi.clearNotificationToken);
}
