package fleet.http

import android.content.Context
import com.facebook.react.modules.network.OkHttpClientProvider
import java.util.concurrent.TimeUnit
import okhttp3.ConnectionPool
import okhttp3.Interceptor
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

/** Sets the client of `fetch` and of all else in the app. Call it before anything uses the network. */
fun setUpHttpClient(context: Context) {
  OkHttpClientProvider.setOkHttpClientFactory {
    OkHttpClientProvider.createClientBuilder(context)
      .addInterceptor(SendOnce)
      // Without these a connection that died in a dead zone stays in use after the signal is back.
      .pingInterval(10, TimeUnit.SECONDS)
      .connectionPool(ConnectionPool(5, 30, TimeUnit.SECONDS))
      .build()
  }
}
