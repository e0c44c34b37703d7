#include "engine/net/WebRequest.h"

#include <curl/curl.h>

#include <algorithm>
#include <atomic>
#include <chrono>
#include <cstdlib>
#include <deque>
#include <mutex>
#include <thread>
#include <vector>

#include "engine/core/Log.h"
#include "engine/core/Work.h"
#include "engine/net/Thumbprints.h"
#include "engine/net/Url.h"

namespace Engine {

bool HeaderLess::operator()(std::string_view a, std::string_view b) const {
  const auto lower = [](char c) { return c >= 'A' && c <= 'Z' ? static_cast<char>(c + 32) : c; };
  return std::lexicographical_compare(a.begin(), a.end(), b.begin(), b.end(),
                                      [&](char x, char y) { return lower(x) < lower(y); });
}

// Shared by the request and the network's thread. The plain members below belong to that thread until `isDone` is set.
struct WebRequest::Transfer {
  Options options;
  std::mutex workMutex;  // against the end of the work, which comes on the network's thread
  Work work;
  std::atomic<bool> isDone{false}, isAborted{false};
  std::atomic<int64_t> received{0}, sent{0}, length{0};
  int status = 0;
  std::string error;
  WebHeaders headers;
  std::string body;

  CURL* handle = nullptr;
  curl_slist* headerLines = nullptr;

  // When a kept connection last brought no answer. Where the device has changed networks, all older ones are as dead.
  static inline std::optional<std::chrono::steady_clock::time_point> lastSilence;

  void Open();
  bool MayTalkTo(const std::string& address) const;
  int BeforeSending();
  void Close(CURLcode result);
  void Resume();
  size_t TakeHeader(std::string_view line);
  size_t TakeBody(std::string_view piece);
};

namespace {

// Of an answer that is kept in memory, unpacked. The largest master table has a few megabytes.
constexpr int64_t LargestBody = 256 << 20;

void Set(CURL* handle, auto option, auto value) { curl_easy_setopt(handle, option, value); }

// Before anything is sent, also over a connection that is used again and after a redirect.
int CheckThumbprint(CURL* handle) {
  const curl_tlssessioninfo* session = nullptr;
  curl_easy_getinfo(handle, CURLINFO_TLS_SSL_PTR, &session);
  const auto* connection = session ? static_cast<const ssl_st*>(session->internals) : nullptr;
  return !connection || Thumbprints::Accepts(connection) ? CURL_PREREQFUNC_OK : CURL_PREREQFUNC_ABORT;
}

}  // namespace

// Signatures and sessions stand in headers and bodies. The library itself keeps cookies from other hosts, and files,
// whose hosts may lead to others, are asked for with the program's name.
bool WebRequest::Transfer::MayTalkTo(const std::string& address) const {
  const size_t harmless = options.headers.count("Cookie") + options.headers.count("User-Agent");
  if (options.body.empty() && options.headers.size() == harmless) return true;
  return Url::IsSameHost(address, options.url) && (address.starts_with("https:") || options.url.starts_with("http:"));
}

int WebRequest::Transfer::BeforeSending() {
  const char* address = nullptr;
  curl_easy_getinfo(handle, CURLINFO_EFFECTIVE_URL, &address);
  if (MayTalkTo(address ? address : "")) return CheckThumbprint(handle);
  error = "Led to another host";
  return CURL_PREREQFUNC_ABORT;
}

void WebRequest::Transfer::Open() {
  handle = curl_easy_init();
  Set(handle, CURLOPT_URL, options.url.c_str());
  Set(handle, CURLOPT_PROTOCOLS_STR, "http,https");
  Set(handle, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
  Set(handle, CURLOPT_FOLLOWLOCATION, 1L);
  Set(handle, CURLOPT_MAXREDIRS, 10L);
  Set(handle, CURLOPT_NOSIGNAL, 1L);
  Set(handle, CURLOPT_QUICK_EXIT, 1L);  // whose name is still being looked up can be dropped without a wait
  Set(handle, CURLOPT_ACCEPT_ENCODING, "");
  // The same authorities as for web sockets, whose library reads this variable by itself.
  if (const char* authorities = std::getenv("SSL_CERT_FILE")) Set(handle, CURLOPT_CAINFO, authorities);
  if (!options.body.empty() || options.method == "POST") {
    Set(handle, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(options.body.size()));
    Set(handle, CURLOPT_POSTFIELDS, options.body.c_str());
  }
  // A method that is set by name stays when a redirect asks for another one.
  const bool isUsual = options.method.empty() || options.method == "GET" || options.method == "POST";
  if (!isUsual) Set(handle, CURLOPT_CUSTOMREQUEST, options.method.c_str());
  if (options.receiveBufferSize) Set(handle, CURLOPT_BUFFERSIZE, options.receiveBufferSize);
  if (options.stallSeconds && !Work::TakesTurns()) {
    Set(handle, CURLOPT_CONNECTTIMEOUT, options.stallSeconds);  // the speed counts only once it is connected
    Set(handle, CURLOPT_LOW_SPEED_LIMIT, 1L);
    Set(handle, CURLOPT_LOW_SPEED_TIME, options.stallSeconds);
  }
  if (lastSilence) {
    const auto age = std::chrono::floor<std::chrono::seconds>(std::chrono::steady_clock::now() - *lastSilence);
    Set(handle, CURLOPT_MAXLIFETIME_CONN, std::max<long>(1, age.count()));
  }
  // Without the empty one, large posts wait a second for a "100 Continue" that never comes.
  headerLines = curl_slist_append(nullptr, "Expect:");
  for (const auto& [name, value] : options.headers)
    headerLines = curl_slist_append(headerLines, (name + (value.empty() ? ";" : ": " + value)).c_str());
  Set(handle, CURLOPT_HTTPHEADER, headerLines);

  Set(handle, CURLOPT_PRIVATE, this);
  Set(handle, CURLOPT_HEADERDATA, this);
  Set(
      handle, CURLOPT_HEADERFUNCTION, +[](char* data, size_t size, size_t count, Transfer* self) -> size_t {
        return self->TakeHeader({data, size * count});
      });
  Set(handle, CURLOPT_WRITEDATA, this);
  Set(
      handle, CURLOPT_WRITEFUNCTION, +[](char* data, size_t size, size_t count, Transfer* self) -> size_t {
        return self->TakeBody({data, size * count});
      });
  Set(handle, CURLOPT_PREREQDATA, this);
  Set(
      handle, CURLOPT_PREREQFUNCTION, +[](Transfer* self, char*, char*, int, int ownPort) -> int {
        self->work.SetPort(ownPort);
        return self->BeforeSending();
      });
  Set(handle, CURLOPT_NOPROGRESS, 0L);
  Set(handle, CURLOPT_XFERINFODATA, this);
  Set(
      handle, CURLOPT_XFERINFOFUNCTION,
      +[](Transfer* self, curl_off_t length, curl_off_t received, curl_off_t, curl_off_t sent) -> int {
        self->length = length;
        self->received = received;
        self->sent = sent;
        return self->isAborted ? 1 : 0;
      });
}

size_t WebRequest::Transfer::TakeHeader(std::string_view line) {
  if (line.starts_with("HTTP/")) headers.clear();  // of a redirect's next answer
  const auto colon = line.find(':');
  if (colon != line.npos) {
    auto value = line.substr(colon + 1);
    while (!value.empty() && (value.back() == '\r' || value.back() == '\n' || value.back() == ' '))
      value.remove_suffix(1);
    while (!value.empty() && value.front() == ' ') value.remove_prefix(1);
    headers[std::string(line.substr(0, colon))] = value;
  }
  return line.size();
}

size_t WebRequest::Transfer::TakeBody(std::string_view piece) {
  long answer = 0;
  if (options.receive) curl_easy_getinfo(handle, CURLINFO_RESPONSE_CODE, &answer);
  if (!options.receive || answer >= 400) {
    curl_off_t announced = 0;
    curl_easy_getinfo(handle, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &announced);
    if (announced > LargestBody || std::ssize(body) + std::ssize(piece) > LargestBody) {
      error = "The answer is too large";
      std::string().swap(body);
      return CURL_WRITEFUNC_ERROR;
    }
    body += piece;
    return piece.size();
  }
  try {
    return options.receive(piece) ? piece.size() : CURL_WRITEFUNC_ERROR;
  } catch (...) {
    LogCurrentException("a download's receiver");
    return CURL_WRITEFUNC_ERROR;
  }
}

void WebRequest::Transfer::Close(CURLcode result) {
  long answer = 0, newConnections = 0, sentBytes = 0;
  curl_easy_getinfo(handle, CURLINFO_RESPONSE_CODE, &answer);
  curl_easy_getinfo(handle, CURLINFO_NUM_CONNECTS, &newConnections);
  curl_easy_getinfo(handle, CURLINFO_REQUEST_SIZE, &sentBytes);
  if (sentBytes && !answer && !newConnections && !Work::TakesTurns()) lastSilence = std::chrono::steady_clock::now();
  status = static_cast<int>(answer);
  if (result != CURLE_OK && error.empty()) error = isAborted ? "Request aborted" : curl_easy_strerror(result);
  curl_easy_cleanup(handle);
  curl_slist_free_all(headerLines);
  isDone.store(true, std::memory_order_release);
  const std::lock_guard lock(workMutex);
  work = {};
}

void WebRequest::Transfer::Resume() {
  const std::lock_guard lock(workMutex);
  work.Resume();
}

// Carries out all exchanges on one thread, which lives as long as the process.
class WebRequest::Worker {
 public:
  static Worker& Get() {
    static Worker& worker = *new Worker;
    return worker;
  }

  void Add(std::shared_ptr<Transfer> transfer) {
    {
      std::lock_guard lock(mutex);
      waiting.push_back(std::move(transfer));
    }
    curl_multi_wakeup(multi);
  }
  void Wake() { curl_multi_wakeup(multi); }

 private:
  Worker() {
    curl_global_init(CURL_GLOBAL_DEFAULT);
    multi = curl_multi_init();
    std::thread([this] { Run(); }).detach();
  }

  void Run() {
    for (;;) {
      Work().AwaitTurn();
      BeginWaiting();
      int count = 0;
      curl_multi_perform(multi, &count);
      Finish();
      curl_multi_poll(multi, nullptr, 0, MillisecondsOfRest(), nullptr);
    }
  }

  void BeginWaiting() {
    std::lock_guard lock(mutex);
    // These first: they may tell that older connections are dead.
    std::erase_if(running, [this](const auto& transfer) {
      if (!transfer->isAborted) return false;
      End(*transfer, CURLE_ABORTED_BY_CALLBACK);
      return true;
    });
    for (; !waiting.empty() && waiting.front()->work.HasTurn(); waiting.pop_front()) {
      waiting.front()->Open();
      curl_multi_add_handle(multi, waiting.front()->handle);
      running.push_back(waiting.front());
    }
  }

  // Nothing wakes this thread when a transfer's turn has come.
  int MillisecondsOfRest() {
    std::lock_guard lock(mutex);
    return waiting.empty() ? 1000 : waiting.front()->work.HasTurn() ? 0 : 1;
  }

  void Finish() {
    int left = 0;
    while (const CURLMsg* message = curl_multi_info_read(multi, &left)) {
      if (message->msg != CURLMSG_DONE) continue;
      const CURLcode result = message->data.result;
      Transfer* transfer = nullptr;
      curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &transfer);
      End(*transfer, result);
      std::erase_if(running, [&](const auto& each) { return each.get() == transfer; });
    }
  }

  void End(Transfer& transfer, CURLcode result) {
    curl_multi_remove_handle(multi, transfer.handle);
    transfer.Close(result);
  }

  CURLM* multi = nullptr;
  std::mutex mutex;
  std::deque<std::shared_ptr<Transfer>> waiting;
  std::vector<std::shared_ptr<Transfer>> running;
};

WebRequest::WebRequest(Options options) : transfer(std::make_shared<Transfer>()) {
  transfer->work = Work(options.url);
  transfer->options = std::move(options);
  Worker::Get().Add(transfer);
}
WebRequest::~WebRequest() { Abort(); }

void WebRequest::Abort() {
  if (IsDone()) return;
  transfer->isAborted = true;
  transfer->Resume();
  Worker::Get().Wake();
}

const std::string& WebRequest::Url() const { return transfer->options.url; }
bool WebRequest::IsDone() const { return transfer->isDone.load(std::memory_order_acquire); }
int64_t WebRequest::BytesMoved() const { return transfer->received + transfer->sent; }
int64_t WebRequest::BytesReceived() const { return transfer->received; }
int64_t WebRequest::ContentLength() const { return transfer->length; }

// What belongs to the network's thread reads as empty until it is done with it.
namespace {
const std::string noText;
const WebHeaders noHeaders;
}  // namespace
int WebRequest::Status() const { return IsDone() ? transfer->status : 0; }
const std::string& WebRequest::Error() const { return IsDone() ? transfer->error : noText; }
const WebHeaders& WebRequest::Headers() const { return IsDone() ? transfer->headers : noHeaders; }
const std::string& WebRequest::Body() const { return IsDone() ? transfer->body : noText; }

}  // namespace Engine
