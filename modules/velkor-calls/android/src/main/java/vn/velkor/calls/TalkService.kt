package vn.velkor.calls

import android.app.PendingIntent
import android.app.Service
import android.content.Context
import android.content.Intent
import android.content.pm.ServiceInfo
import android.os.IBinder
import android.util.Log
import androidx.core.app.NotificationChannelCompat
import androidx.core.app.NotificationCompat
import androidx.core.app.NotificationManagerCompat
import androidx.core.app.ServiceCompat

private const val CHANNEL = "velkor-talk"
private const val NOTICE = 7301

/** Android takes microphone and camera from an app behind others, unless a notice says that they are in use. */
class TalkService : Service() {
  override fun onBind(intent: Intent?): IBinder? = null

  override fun onStartCommand(intent: Intent?, flags: Int, startId: Int): Int {
    val title = intent?.getStringExtra("title")
    val channel = NotificationChannelCompat.Builder(CHANNEL, NotificationManagerCompat.IMPORTANCE_LOW)
    NotificationManagerCompat.from(this).createNotificationChannel(channel.setName(title).build())
    val open = packageManager.getLaunchIntentForPackage(packageName)
    val notice = NotificationCompat.Builder(this, CHANNEL)
      .setSmallIcon(resources.getIdentifier("notification_icon", "drawable", packageName))
      .setContentTitle(title)
      .setContentText(intent?.getStringExtra("text"))
      .setContentIntent(PendingIntent.getActivity(this, 0, open, PendingIntent.FLAG_IMMUTABLE))
      .setCategory(NotificationCompat.CATEGORY_CALL)
      .setForegroundServiceBehavior(NotificationCompat.FOREGROUND_SERVICE_IMMEDIATE)
    val camera = if (intent?.getBooleanExtra("hasCamera", false) == true) ServiceInfo.FOREGROUND_SERVICE_TYPE_CAMERA else 0
    try {
      ServiceCompat.startForeground(this, NOTICE, notice.build(), ServiceInfo.FOREGROUND_SERVICE_TYPE_MICROPHONE or camera)
    } catch (refused: RuntimeException) {
      // The app has gone behind others at this very moment.
      Log.w("VelkorCalls", refused)
      stopSelf()
    }
    return START_NOT_STICKY
  }

  companion object {
    /** Only an app that is seen may start it. Without it the call goes on as long as that. */
    fun start(context: Context, title: String, text: String, hasCamera: Boolean) {
      val intent = Intent(context, TalkService::class.java)
      intent.putExtra("title", title).putExtra("text", text).putExtra("hasCamera", hasCamera)
      runCatching { context.startService(intent) }
    }

    fun stop(context: Context) {
      context.stopService(Intent(context, TalkService::class.java))
    }
  }
}
