/*
 * Runs web sockets, with or without TLS, on one network thread that they share. A session's
 * coroutine looks up the host, connects, shakes hands and then reads until it is dropped or
 * something fails. Sending and closing are posted to that thread, so the stream and the outgoing
 * texts need no lock; arrived texts and the error go back under the mutex, the state as an atomic.
 * Client and coroutine both hold the session, which can therefore outlive the client.
 */
#include "engine/net/WebSocketClient.h"

#include <openssl/sha.h>
#include <openssl/x509.h>

#include <atomic>
#include <boost/asio/co_spawn.hpp>
#include <boost/asio/detached.hpp>
#include <boost/asio/ssl/host_name_verification.hpp>
#include <boost/asio/use_awaitable.hpp>
#include <boost/beast/core.hpp>
#include <boost/beast/ssl.hpp>
#include <boost/beast/websocket.hpp>
#include <boost/beast/websocket/ssl.hpp>
#include <deque>
#include <mutex>
#include <thread>

#include "engine/core/Log.h"
#include "engine/core/Work.h"
#include "engine/net/Thumbprints.h"

namespace Engine {

namespace asio = boost::asio;
namespace beast = boost::beast;
using tcp = asio::ip::tcp;
using PlainStream = beast::websocket::stream<beast::tcp_stream>;
using SafeStream = beast::websocket::stream<beast::ssl_stream<beast::tcp_stream>>;

namespace {

asio::io_context& Network() {
  static auto& context = *new asio::io_context(1);
  // Without this guard, run() would return as soon as no socket had work, and later ones would
  // never be served.
  static const auto guard = new asio::executor_work_guard<asio::io_context::executor_type>(context.get_executor());
  static std::thread& thread = *new std::thread([] { context.run(); });
  static const bool isDetached = (thread.detach(), guard != nullptr);
  (void)isDetached;
  return context;
}

struct Address {
  bool isSafe;
  std::string host, port, target;

  static Address Of(const std::string& url) {
    const auto scheme = url.find("://");
    const auto path = std::min(url.find('/', scheme + 3), url.size());
    auto host = url.substr(scheme + 3, path - scheme - 3);
    const bool isSafe = url.starts_with("wss:") || url.starts_with("https:");
    const auto colon = host.rfind(':');
    std::string port = colon == host.npos ? (isSafe ? "443" : "80") : host.substr(colon + 1);
    return {isSafe, host.substr(0, colon), std::move(port), path == url.size() ? "/" : url.substr(path)};
  }
};

}  // namespace

// Everything but the guarded members belongs to the network's thread.
class WebSocketClient::Session : public std::enable_shared_from_this<Session> {
 public:
  Session(const std::string& url, double timeoutSeconds, OnText onText)
      : address(Address::Of(url)),
        timeout(Work::TakesTurns() ? std::chrono::days(1)
                                   : std::chrono::milliseconds(static_cast<int64_t>(timeoutSeconds * 1000))),
        onText(std::move(onText)),
        line(Work::EndOfLine(url)) {}

  // Apart from the constructor, since shared_from_this works only once a shared_ptr owns the
  // session.
  void Start() {
    asio::co_spawn(Network(), [self = shared_from_this()] { return self->Run(); }, asio::detached);
  }

  void Send(std::string text) {
    CountSent();
    asio::post(Network(), [self = shared_from_this(), text = std::move(text)]() mutable {
      self->line.AwaitTurn();
      self->outgoing.push_back(std::move(text));
      // The text being written stays at the front until it is done, so a size of 1 means that no
      // write is under way. Before the socket is open WriteNext does nothing, and Talk starts the
      // queue later.
      if (self->outgoing.size() == 1) self->WriteNext();
    });
  }

  void Close() {
    CountSent();  // which nobody takes: it is under way until both ends are gone
    asio::post(Network(), [self = shared_from_this()] {
      // While the socket is still connecting there is nothing to cancel; the flag then keeps Talk
      // from reading.
      self->isDropped = true;
      if (self->close) self->close();
    });
  }

  std::atomic<State> state = State::Opening;
  std::mutex mutex;  // for the next two, and the line
  std::deque<std::string> incoming;
  std::string error;

 private:
  void CountSent() {
    std::lock_guard lock(mutex);
    line.CountSent();
  }

  asio::awaitable<void> Run() {
    const auto self = shared_from_this();
    line.AwaitTurn();
    try {
      if (address.isSafe) {
        co_await RunSafe();
      } else {
        PlainStream stream(Network());
        co_await Connect(stream);
        co_await Talk(stream);
      }
    } catch (const boost::system::system_error& e) {
      Fail(e.code().message());  // its own text also names half the library
    } catch (const std::exception& e) {
      Fail(e.what());
    }
    // Both refer to a stream that is gone by now, and write also holds the session that owns it,
    // which would never be freed.
    close = write = nullptr;
    // Comes after Fail, so that whoever sees Closed also finds the error.
    state = State::Closed;
    if (onText) std::exchange(onText, {})(std::nullopt);
    std::lock_guard lock(mutex);
    line = {};
  }

  asio::awaitable<void> RunSafe() {
    asio::ssl::context context(asio::ssl::context::tls_client);
    context.set_default_verify_paths();
    context.set_verify_mode(asio::ssl::verify_peer);
    SafeStream stream(Network(), context);
    auto& tls = stream.next_layer();
    if (!SSL_set_tlsext_host_name(tls.native_handle(), address.host.c_str())) throw std::runtime_error("No host name");
    // Checking the chain alone would accept a valid certificate of any other host.
    tls.set_verify_callback(asio::ssl::host_name_verification(address.host));
    co_await Connect(stream);
    co_await tls.async_handshake(asio::ssl::stream_base::client, asio::use_awaitable);
    // Needs the finished handshake for the certificate, and comes before the web socket's own
    // request is sent.
    if (!Thumbprints::Accepts(tls.native_handle()))
      throw std::runtime_error("The server's certificate is not among the known ones");
    co_await Talk(stream);
  }

  asio::awaitable<void> Connect(auto& stream) {
    tcp::resolver resolver(Network());
    const auto found = co_await resolver.async_resolve(address.host, address.port, asio::use_awaitable);
    auto& socket = beast::get_lowest_layer(stream);
    // One deadline for the connection and the TLS handshake together; looking up the name is not
    // counted.
    socket.expires_after(timeout);
    co_await socket.async_connect(found, asio::use_awaitable);
    line.SetPort(socket.socket().local_endpoint().port());
  }

  asio::awaitable<void> Talk(auto& stream) {
    // The web socket stream has its own timeouts from here on, and the old deadline would cut off
    // a healthy connection.
    beast::get_lowest_layer(stream).expires_never();
    using Stream = beast::websocket::stream_base;
    // With a timeout of 10 seconds, a socket with onText pings after 15 quiet seconds and fails
    // after 30. Without onText only the handshake is limited.
    stream.set_option(onText ? Stream::timeout{timeout, 3 * timeout, true}
                             : Stream::timeout{timeout, Stream::none(), false});
    stream.read_message_max(16 << 20);
    co_await stream.async_handshake(address.host + ":" + address.port, address.target, asio::use_awaitable);
    // The pending read fails, which throws out of Talk and ends Run.
    close = [&stream] { beast::get_lowest_layer(stream).cancel(); };
    write = [&stream, self = shared_from_this()] {
      // The buffer only points at the text, which must stay in place until the write is over.
      // Adding to the back of a deque does not move it.
      stream.async_write(asio::buffer(self->outgoing.front()), [self](beast::error_code failure, size_t) {
        if (failure) return;
        self->outgoing.pop_front();
        self->WriteNext();
      });
    };
    state = State::Open;
    WriteNext();
    while (!isDropped) {
      beast::flat_buffer buffer;
      co_await stream.async_read(buffer, asio::use_awaitable);
      const bool isText = stream.got_text();
      // Called before the mutex is taken, because onText may call Send, which locks it too. Binary
      // messages are dropped but still counted as taken.
      if (isText && onText) onText(beast::buffers_to_string(buffer.data()));
      std::lock_guard lock(mutex);
      if (isText && !onText) incoming.push_back(beast::buffers_to_string(buffer.data()));
      line.CountTaken();
    }
  }

  void Fail(std::string reason) {
    std::lock_guard lock(mutex);
    error = std::move(reason);
  }

  void WriteNext() {
    // Empty before the handshake and after the end, when a late Send or a finished write may still
    // come here.
    if (write && !outgoing.empty()) write();
  }

  const Address address;
  const std::chrono::milliseconds timeout;
  OnText onText;
  Work line;
  std::deque<std::string> outgoing;
  std::function<void()> write, close;  // while it is open
  bool isDropped = false;
};

WebSocketClient::WebSocketClient(const std::string& url, double timeoutSeconds, OnText onText)
    : session(std::make_shared<Session>(url, timeoutSeconds, std::move(onText))) {
  session->Start();
}
// Does not wait for the end: onText can still be called after this, so what it uses must live long
// enough.
WebSocketClient::~WebSocketClient() { session->Close(); }

WebSocketClient::State WebSocketClient::GetState() const { return session->state; }
void WebSocketClient::Send(std::string text) { session->Send(std::move(text)); }

std::string WebSocketClient::Error() const {
  std::lock_guard lock(session->mutex);
  return session->error;
}

std::optional<std::string> WebSocketClient::Receive() {
  // Texts that arrived before the socket closed can still be fetched afterwards.
  std::lock_guard lock(session->mutex);
  if (session->incoming.empty()) return std::nullopt;
  std::optional<std::string> text(std::move(session->incoming.front()));
  session->incoming.pop_front();
  return text;
}

}  // namespace Engine
