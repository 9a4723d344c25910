const { withMainApplication } = require("expo/config-plugins");

const imports = `
import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import okhttp3.Interceptor
import okhttp3.RequestBody
import okio.BufferedSink
`;

const factory = `
    OkHttpClientProvider.setOkHttpClientFactory(OkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder().addInterceptor(Interceptor { chain ->
        val request = chain.request()
        val body = request.body
        if (body == null || request.method !in listOf("POST", "PATCH")) chain.proceed(request)
        else chain.proceed(request.newBuilder().method(request.method, SentOnce(body)).build())
      }).build()
    })
`;

const body = `
private class SentOnce(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun isOneShot() = true
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
}
`;

function insertAfter(source, line, addition) {
  if (!source.includes(line))
    throw new Error(`MainApplication.kt has no "${line.trim()}" any more.`);
  return source.replace(line, () => line + addition);
}

/**
 * The phone's HTTP library sends a request again when a kept connection breaks before the reply.
 * The server may have taken the order by then, so what writes goes out once; reads may be repeated.
 */
module.exports = function withWritesOnce(config) {
  return withMainApplication(config, (applicationConfig) => {
    const application = applicationConfig.modResults;
    const imported = insertAfter(application.contents, "import android.app.Application\n", imports);
    application.contents = insertAfter(imported, "    super.onCreate()\n", factory) + body;
    return applicationConfig;
  });
};
