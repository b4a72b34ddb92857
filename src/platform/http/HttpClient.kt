package fleet.http

import android.content.Context
import com.facebook.react.modules.network.OkHttpClientProvider
import java.io.IOException
import java.util.concurrent.TimeUnit
import okhttp3.Call
import okhttp3.Connection
import okhttp3.ConnectionPool
import okhttp3.Dispatcher
import okhttp3.EventListener
import okhttp3.Interceptor
import okhttp3.Protocol
import okhttp3.RequestBody
import okhttp3.Response
import okio.BufferedSink

/**
 * When a kept connection breaks before the answer, OkHttp sends a request again by itself, unless its body can be written
 * only once. A report whose answer is lost would reach the back end twice.
 */
private object SendOnce : Interceptor {
  private class OneShotBody(private val body: RequestBody) : RequestBody() {
    override fun contentType() = body.contentType()

    override fun contentLength() = body.contentLength()

    override fun writeTo(sink: BufferedSink) = body.writeTo(sink)

    override fun isOneShot() = true
  }

  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    val body = request.body ?: return chain.proceed(request)
    return chain.proceed(request.newBuilder().method(request.method, OneShotBody(body)).build())
  }
}

/** The script limits its own calls, but nothing limits a picture, which would wait on a dead connection for good. */
private object EndStalledReading : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    if (request.body != null) return chain.proceed(request)
    return chain.withConnectTimeout(30, TimeUnit.SECONDS).withReadTimeout(30, TimeUnit.SECONDS).proceed(request)
  }
}

/** What one call means for the connections that are kept idle. */
private class CallEvents(private val connections: ConnectionPool) : EventListener() {
  private var isKept = true

  // What a report that has run out of time leaves in the phone's send buffer would still reach the back end once the
  // signal is back, and then after its repeat. With no time to linger it goes with its socket.
  override fun connectionAcquired(call: Call, connection: Connection) {
    if (call.request().body != null) runCatching { connection.socket().setSoLinger(true, 0) }
  }

  // "timeout=5": some servers close an idle connection before the phone does. What is sent into that cannot be sent again.
  override fun responseHeadersEnd(call: Call, response: Response) {
    val seconds = response.header("Keep-Alive")?.substringAfter("timeout=", "")?.takeWhile { it.isDigit() }?.toIntOrNull()
    isKept = seconds == null || seconds >= 20
  }

  override fun callEnd(call: Call) {
    if (!isKept) connections.evictAll()
  }

  // Only a call that fails shows that a connection has died in a dead zone. The other idle ones are no better.
  override fun callFailed(call: Call, ioe: IOException) = connections.evictAll()
}

/** Sets the client of `fetch` and of all else in the app. Call it before anything uses the network. */
fun setUpHttpClient(context: Context) {
  OkHttpClientProvider.setOkHttpClientFactory {
    // On a weak line a new connection costs each press its handshakes.
    val connections = ConnectionPool(5, 15, TimeUnit.SECONDS)
    OkHttpClientProvider.createClientBuilder(context)
      .addInterceptor(SendOnce)
      .addInterceptor(EndStalledReading)
      // Over HTTP/2 all calls share an upload's connection, also once that has died. A ping would tell, but it waits
      // behind the upload's bytes, and so ends every upload on a weak line.
      .protocols(listOf(Protocol.HTTP_1_1))
      .connectionPool(connections)
      .eventListenerFactory { CallEvents(connections) }
      // By default five calls go to a host at a time, and the others use up their time limits within the phone.
      .dispatcher(Dispatcher().apply { maxRequestsPerHost = maxRequests })
      .build()
  }
}
