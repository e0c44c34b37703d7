/*
 * Serves HTTP and web sockets on the loopback address with coroutines that all run in one
 * io_context on one thread, so the state they share has no locks and other threads have to go
 * through Run to touch it. Listen starts a coroutine for each accepted client, which reads a
 * request, has the Site answer it and writes the answer, until an error or the end of keep-alive.
 * A request to upgrade makes the connection a web socket for the rest of its life. Places counts
 * them all and cuts some when there are too many; closing the socket makes the waiting coroutine
 * end.
 */
#include "standin/server/HttpHost.h"

#include <fmt/format.h>

#include <boost/asio.hpp>
#include <boost/beast.hpp>
#include <deque>
#include <future>
#include <numeric>
#include <ranges>
#include <thread>

#include "engine/core/Work.h"
#include "engine/data/DateTime.h"
#include "standin/server/SentTexts.h"

namespace Standin {
namespace {

namespace asio = boost::asio;
namespace beast = boost::beast;
namespace http = beast::http;
using asio::ip::tcp;
using Engine::DateTime;
using Engine::Work;
using Error = boost::system::error_code;

// An operation that ends with an error gives it back instead of throwing it: a client may leave at any time.
constexpr auto waiting = asio::as_tuple(asio::use_awaitable);

// Splits the target at its first "?": "/a?b=1" has its mark at 2 and gives the path "/a" and the
// query "b=1". Without one, find returns npos and both limits fall back to the target's size, so
// the query is empty and substr doesn't throw.
HttpRequest Read(const http::request<http::string_body>& from) {
  const std::string_view target(from.target().data(), from.target().size());
  const size_t mark = std::min(target.find('?'), target.size());
  HttpRequest request{.method = std::string(from.method_string()),
                      .path = std::string(target.substr(0, mark)),
                      .query = std::string(target.substr(std::min(mark + 1, target.size()))),
                      .body = from.body()};
  // A header that comes twice keeps only its last value.
  for (const auto& field : from) request.headers[std::string(field.name_string())] = std::string(field.value());
  return request;
}

// By the clock on the wall, which scripts don't follow.
std::chrono::seconds LongestSilence() { return std::chrono::seconds(Work::TakesTurns() ? 1'000'000 : 60); }

// What a client's connection takes up.
struct Place {
  using Clock = std::chrono::steady_clock;

  const asio::ip::address client;
  // Closes the connection. It refers to its owner without keeping it alive, so it may be called
  // only while the place stands in Places.
  std::function<void()> cut;
  bool isSocket = false;  // a web socket
  bool hasSpoken = false;
  Clock::time_point lastSign = Clock::now();  // of life
  size_t untaken = 0;                         // bytes that wait for the client

  // Noted for what is written as well as for what is read, so a client that slowly takes a long
  // answer doesn't pass for a silent one.
  void NoteSign() {
    hasSpoken = true;
    lastSign = Clock::now();
  }
};

// An address has a share of the connections, and of the web sockets, which last longer. A newcomer always finds a
// place: that of the connection which has been silent for the longest, and first of one that has never said anything.
// Of the web sockets it is the one in the middle: whoever has been there for long stays, and so do the latest for a
// while.
class Places {
 public:
  std::shared_ptr<Place> Take(const asio::ip::address& client, std::function<void()> cut) {
    MakeRoom(client, false);
    return all.emplace_back(std::make_shared<Place>(client, std::move(cut)));
  }
  // The place counts as a web socket only after room has been made, so it can't be cut for its own
  // sake. The cut has to be replaced because the connection's stream has given its TCP socket
  // away.
  void TakeSocket(Place& place, std::function<void()> cut) {
    MakeRoom(place.client, true);
    place.isSocket = true;
    place.cut = std::move(cut);
  }
  void Leave(const std::shared_ptr<Place>& place) { std::erase(all, place); }

  // Many short texts take more room than their letters.
  void AddUntaken(Place& to, size_t bytes) {
    to.untaken += bytes + sizeof(std::string);
    const auto add = [](size_t sum, const auto& place) { return sum + place->untaken; };
    // Whoever has the most waiting is cut, which may be the very place that was added to. The sum
    // covers only places still listed, so each cut lowers it and the loop ends.
    while (std::accumulate(all.begin(), all.end(), size_t{0}, add) > mostUntaken)
      Cut(*std::ranges::max_element(all, {}, &Place::untaken));
  }
  // Must match an earlier AddUntaken with the same size, or the unsigned count wraps around.
  void TakeUntaken(Place& from, size_t bytes) { from.untaken -= bytes + sizeof(std::string); }

 private:
  static constexpr int mostOfAnAddress = 100;
  static constexpr int mostPlaces = 400;  // of either kind
  static constexpr size_t mostUntaken = 100 << 20;

  // Web sockets and other connections are counted apart. The address comes first, since a cut
  // there may already make the room that the second limit asks for.
  void MakeRoom(const asio::ip::address& client, bool isSocket) {
    const auto isAlike = [&](const auto& place) { return place->isSocket == isSocket; };
    const auto isTheirs = [&](const auto& place) { return isAlike(place) && place->client == client; };
    while (std::ranges::count_if(all, isTheirs) >= mostOfAnAddress) CutLeast(isTheirs, isSocket);
    while (std::ranges::count_if(all, isAlike) >= mostPlaces) CutLeast(isAlike, isSocket);
  }

  // MakeRoom calls this with at least 100 candidates, so neither choice comes up empty. Of 100 web
  // sockets the one at index 50 goes. Of 100 other connections the latest 10 are spared and 90
  // compared: false sorts before true, so the silent newcomers go first, and among equals the one
  // with the oldest sign.
  void CutLeast(const auto& isMeant, bool isSocket) {
    constexpr int aboutToSpeak = 10;  // those who have only just come
    auto meant = all | std::views::filter(isMeant);
    const auto count = std::ranges::distance(meant);
    if (isSocket) return Cut(*std::ranges::next(meant.begin(), count / 2));
    auto others = meant | std::views::take(count - aboutToSpeak);
    Cut(*std::ranges::min_element(others, {},
                                  [](const auto& place) { return std::pair(place->hasSpoken, place->lastSign); }));
  }

  // Taken by value, because Leave erases the list's own pointer and a reference to it would dangle
  // before cut is called.
  void Cut(std::shared_ptr<Place> place) {
    Leave(place);
    place->cut();
  }

  std::vector<std::shared_ptr<Place>> all;  // in the order of their coming
};

class BeastSocket final : public WebSocket, public std::enable_shared_from_this<BeastSocket> {
 public:
  BeastSocket(tcp::socket socket, int clientPort, Places& places, std::shared_ptr<Place> place)
      : stream(std::move(socket)), clientPort(clientPort), places(places), place(std::move(place)) {}

  void Send(std::string text) override {
    if (standsStill) return heldBack.push_back(std::move(text));
    line.CountSent();
    places.AddUntaken(*place, text.size());
    queue.push_back(std::move(text));
    // With more than one text in the queue a writer is already at work and will come to this one;
    // Beast allows only one write at a time.
    if (queue.size() == 1) asio::co_spawn(stream.get_executor(), Write(shared_from_this()), asio::detached);
  }

  void Cut() override {
    line.CountSent();  // which nobody takes: it is under way until both ends are gone
    Error ignored;
    beast::get_lowest_layer(stream).socket().close(ignored);
  }

  void SetStandsStill(bool value) override {
    // The flag changes before the texts go out, or Send would hold them back again. Each list is
    // emptied before its loop, since onText may call back into this socket and add to it.
    standsStill = value;
    if (value) return;
    for (auto& text : std::exchange(heldBack, {})) Send(std::move(text));
    for (const auto& text : std::exchange(received, {})) onText(text);  // the answers come last
  }

  asio::awaitable<void> Serve(const http::request<http::string_body>& request, Site& site) {
    stream.set_option(beast::websocket::stream_base::timeout{LongestSilence(), LongestSilence(), true});
    stream.read_message_max(longestMessage);
    // After a failed handshake the site has never heard of the socket, so onClosed isn't called
    // either.
    if (auto [error] = co_await stream.async_accept(request, waiting); error) co_return;
    site.Accept(Read(request), *this);
    line.SetPort(clientPort);
    beast::flat_buffer buffer;
    for (;;) {
      auto [error, size] = co_await stream.async_read(buffer, waiting);
      if (error) break;
      place->NoteSign();
      if (onText && stream.got_text()) {
        const std::string text = beast::buffers_to_string(buffer.data());
        if (standsStill)
          received.push_back(text);
        else
          onText(text);
      }
      // async_read appends, so without this the next text would begin with the last one.
      buffer.clear();
      line.CountTaken();
    }
    if (onClosed) onClosed();
    line = {};
  }

 private:
  // Nothing goes out before the site is done with what it is about.
  static asio::awaitable<void> Write(std::shared_ptr<BeastSocket> self) {
    co_await asio::post(self->stream.get_executor(), asio::use_awaitable);
    while (!self->queue.empty()) {
      // The buffer only points to the text, so it stays in the queue until it is written. A deque
      // leaves its first element in place when Send adds behind it.
      auto [error, size] = co_await self->stream.async_write(asio::buffer(self->queue.front()), waiting);
      // The queue keeps its text, so a later Send finds it filled and starts no new writer on the
      // broken line.
      if (error) co_return;
      self->place->NoteSign();
      self->places.TakeUntaken(*self->place, self->queue.front().size());
      self->queue.pop_front();
    }
  }

  beast::websocket::stream<beast::tcp_stream> stream;
  std::deque<std::string> queue;  // the first one is under way
  std::vector<std::string> received, heldBack;
  bool standsStill = false;
  const int clientPort;
  Places& places;
  const std::shared_ptr<Place> place;
  Work line = Work::EndOfLine("a web socket of the server");
};

class Connection {
 public:
  Connection(Site& site, Places& places, tcp::socket socket) : site(site), places(places), stream(std::move(socket)) {
    Error ignored;
    const tcp::endpoint client = stream.socket().remote_endpoint(ignored);
    clientPort = client.port();
    place = places.Take(client.address(), [this] { stream.close(); });
  }
  ~Connection() { places.Leave(place); }

  asio::awaitable<void> Serve() {
    for (;;) {
      // A parser reads a single message, so each request gets a new one. The buffer lives on, as
      // it may already hold the beginning of the next request.
      http::request_parser<http::string_body> parser;
      parser.body_limit(longestMessage);
      // One deadline for the whole request, the wait for its first byte included.
      stream.expires_after(LongestSilence());
      auto [error, size] = co_await http::async_read(stream, buffer, parser, waiting);
      if (error) co_return;
      place->NoteSign();
      if (beast::websocket::is_upgrade(parser.get())) co_return co_await ServeSocket(parser.release());
      HttpAnswer answer = site.Answer(Read(parser.get()));
      if (!co_await Deliver(std::move(answer), parser.keep_alive())) co_return;
    }
  }

 private:
  asio::awaitable<void> ServeSocket(http::request<http::string_body> request) {
    const auto socket = std::make_shared<BeastSocket>(stream.release_socket(), clientPort, places, place);
    places.TakeSocket(*place, [&socket = *socket] { socket.Cut(); });
    co_await socket->Serve(request, site);
  }

  // False when the connection has come to its end.
  asio::awaitable<bool> Deliver(HttpAnswer answer, bool keepAlive) {
    if (answer.delay.count() > 0) co_await Delay(answer.delay);
    // The client's leaving, a further byte or the deadline set in Serve ends this read, and false
    // then ends the connection.
    if (answer.delivery == HttpAnswer::Delivery::Never) {
      Work::Postpone(clientPort, DateTime::MaxValue().Ticks());
      co_await stream.async_read_some(buffer.prepare(1), waiting);  // until the client gives up
      co_return false;
    }
    http::response<http::span_body<const char>> response(http::status::ok, 11);
    response.result(static_cast<unsigned>(answer.status));
    for (const auto& [name, value] : answer.headers) response.set(name, value);
    response.keep_alive(keepAlive);
    // The span only points to the text, which lives as long as answer, a parameter in this
    // coroutine's frame. It must be set before prepare_payload, which takes the Content-Length
    // from it.
    response.body() = answer.sharedBody ? *answer.sharedBody : answer.body;
    response.prepare_payload();
    if (answer.delivery == HttpAnswer::Delivery::CutInTheMiddle) co_return co_await DeliverHalf(response);
    // All who wait for the same text share the room that it takes. Who keeps it for the next ones will forget it.
    const auto sharers = std::max(answer.sharedBody.use_count() - 1, 1L);
    // With a use_count of 4 there are 3 sharers, and a text of 9,000 bytes counts as 3,000 for
    // each. Without a shared body the count is 0, and max makes it 1.
    places.AddUntaken(*place, response.body().size() / static_cast<size_t>(sharers));
    co_return co_await Write(response) && keepAlive;
  }

  // However slowly the client takes it.
  asio::awaitable<bool> Write(http::response<http::span_body<const char>>& response) {
    http::response_serializer<http::span_body<const char>> serializer(response);
    serializer.limit(64 << 10);  // others have a turn between
    while (!serializer.is_done()) {
      // Starts anew with each piece, so only a client that takes nothing for that long is dropped.
      stream.expires_after(LongestSilence());
      auto [error, size] = co_await http::async_write_some(stream, serializer, waiting);
      if (error) co_return false;
      place->NoteSign();
    }
    // Not subtracted, because the share was worked out beforehand and the number of sharers may
    // have changed since.
    place->untaken = 0;
    co_return true;
  }

  // By the device's clock, which may be that of a script's frames.
  asio::awaitable<void> Delay(std::chrono::milliseconds delay) {
    const int64_t end = DateTime::UtcNow().Ticks() + delay.count() * Engine::TimeSpan::PerMillisecond;
    Work::Postpone(clientPort, end);
    asio::steady_timer timer(stream.get_executor());
    while (DateTime::UtcNow().Ticks() < end) {
      // Looks at the clock again and again, since a single timer for the whole delay would follow
      // real time instead.
      timer.expires_after(std::chrono::milliseconds(2));
      co_await timer.async_wait(waiting);
    }
  }

  // The header promises the whole length: of a body of 1,001 bytes it announces 1,001 and 500
  // follow. Errors don't matter here, as the connection ends either way.
  asio::awaitable<bool> DeliverHalf(http::response<http::span_body<const char>>& response) {
    http::response_serializer<http::span_body<const char>> serializer(response);
    co_await http::async_write_header(stream, serializer, waiting);
    co_await asio::async_write(stream, asio::buffer(response.body().data(), response.body().size() / 2), waiting);
    co_return false;
  }

  Site& site;
  Places& places;
  std::shared_ptr<Place> place;
  beast::tcp_stream stream;
  beast::flat_buffer buffer;
  int clientPort = 0;
};

}  // namespace

// The cast drops higher bits, so the port must lie between 0 and 65535.
static tcp::endpoint LocalPlace(int port) { return {asio::ip::address_v4::loopback(), static_cast<uint16_t>(port)}; }

std::string HttpRequest::Header(std::string_view name) const {
  const auto found = headers.find(name);
  return found == headers.end() ? std::string() : found->second;
}

struct HttpHost::Implementation {
  // The acceptor binds its port before any thread exists, so a failure throws out of here with
  // nothing to stop.
  Implementation(Site& site, int port) : site(site), acceptor(context, LocalPlace(port)) {
    asio::co_spawn(context, Listen(), asio::detached);
    Start();
  }
  ~Implementation() { Stop(); }

  void Start() {
    // A stopped context would return from run at once.
    context.restart();
    thread = std::thread([this] { context.run(); });
  }
  // Not to be called on the host's thread, which can't join itself. Coroutines that wait stay in
  // the context and go on after the next Start.
  void Stop() {
    context.stop();
    thread.join();
  }

  asio::awaitable<void> Listen() {
    constexpr std::chrono::milliseconds pause(100);
    for (asio::steady_timer timer(context);;) {
      auto [error, socket] = co_await acceptor.async_accept(waiting);
      if (error) {  // too many files are open
        // Accepting would fail again at once, and without a pause the loop would keep the only
        // thread busy.
        timer.expires_after(pause);
        co_await timer.async_wait(waiting);
        continue;
      }
      socket.set_option(tcp::no_delay(true), error);
      // A coroutine of its own lets this loop accept the next client meanwhile. An exception from
      // the site ends that connection but not the host, as detached drops it.
      asio::co_spawn(context, Serve(std::move(socket)), asio::detached);
    }
  }

  asio::awaitable<void> Serve(tcp::socket socket) {
    Connection connection(site, places, std::move(socket));
    co_await connection.Serve();
  }

  // The interval runs from the end of one call to the start of the next, so calls don't overlap. A
  // function that throws isn't called again.
  asio::awaitable<void> Repeat(std::chrono::milliseconds interval, std::function<void()> function) {
    asio::steady_timer timer(context);
    for (;;) {
      timer.expires_after(interval);
      co_await timer.async_wait(waiting);
      function();
    }
  }

  Site& site;
  Places places;
  // Declared after places: destroying the context destroys the waiting coroutines, and their
  // connections still call places.Leave.
  asio::io_context context{1};
  tcp::acceptor acceptor;
  std::thread thread;
};

HttpHost::HttpHost(Site& site, int port) try : implementation(std::make_unique<Implementation>(site, port)) {
} catch (const boost::system::system_error& error) {
  throw PortTaken(port, error.code().message());
}

HttpHost::~HttpHost() = default;

PortTaken::PortTaken(int port, const std::string& reason)
    : std::runtime_error(fmt::format("Port {} can't be used ({})", port, reason)), port(port) {}

bool HttpHost::AnswersAt(int port) {
  constexpr std::chrono::seconds patience{20};  // for a server that has much to do; others answer at once or never
  bool isOurs = false;
  asio::io_context context;
  // A refused connection or a broken answer throws, which detached drops: isOurs stays false and
  // the context, out of work, returns before the time is up.
  const auto ask = [&]() -> asio::awaitable<void> {
    beast::tcp_stream stream(context);
    co_await stream.async_connect(LocalPlace(port), asio::use_awaitable);
    co_await http::async_write(stream, http::request<http::empty_body>(http::verb::options, "/", 11),
                               asio::use_awaitable);
    beast::flat_buffer buffer;
    http::response<http::string_body> answer;
    co_await http::async_read(stream, buffer, answer, asio::use_awaitable);
    isOurs = answer.count("X-SERVERTIME") > 0;
  };
  asio::co_spawn(context, ask, asio::detached);
  context.run_for(patience);
  return isOurs;
}

// Asks the acceptor, so that a host made with port 0 tells the port it was given.
int HttpHost::Port() const { return implementation->acceptor.local_endpoint().port(); }

void HttpHost::Run(const std::function<void()>& function) {
  // Waiting here for a posted task would block the thread that has to run it.
  if (std::this_thread::get_id() == implementation->thread.get_id()) return function();
  // The future also brings an exception of the function back to the caller.
  asio::post(implementation->context, std::packaged_task<void()>(function)).get();
}

void HttpHost::RestForFork(const std::function<bool()>& fork) {
  asio::io_context& context = implementation->context;
  // A fork copies only the calling thread, so the host's has to end first; both processes then
  // start one of their own.
  implementation->Stop();
  context.notify_fork(asio::io_context::fork_prepare);
  context.notify_fork(fork() ? asio::io_context::fork_child : asio::io_context::fork_parent);
  implementation->Start();
}

void HttpHost::Repeat(std::chrono::milliseconds interval, std::function<void()> function) {
  asio::co_spawn(implementation->context, implementation->Repeat(interval, std::move(function)), asio::detached);
}

}  // namespace Standin
