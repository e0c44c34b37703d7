/*
 * Checks that a request or a WebSocket reaches only a server whose certificate has a thumbprint
 * the check accepts and whose authority is trusted. A TLS server on loopback runs in threads of
 * this process and counts what it receives. Tests set the check with Know, try to connect, and
 * then look at the count, which shows whether anything was sent and not just whether the client
 * reported an error.
 */
#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <openssl/ssl.h>

#include <atomic>
#include <filesystem>
#include <fstream>
#include <thread>

#include "engine/net/Thumbprints.h"
#include "engine/net/WebRequest.h"
#include "engine/net/WebSocketClient.h"
#include "tests/support/Wall.h"

namespace Engine {
namespace {

// A server on loopback with a certificate of its own, which this process trusts while it stands. It keeps its
// connections open and answers every request with "ok".
class SafeHost {
 public:
  SafeHost() {
    // Writing to a connection the client has closed would otherwise end the whole process.
    signal(SIGPIPE, SIG_IGN);
    MakeCertificate();
    SSL_CTX_use_certificate_file(context, (folder / "certificate").c_str(), SSL_FILETYPE_PEM);
    SSL_CTX_use_PrivateKey_file(context, (folder / "key").c_str(), SSL_FILETYPE_PEM);
    setenv("SSL_CERT_FILE", (folder / "certificate").c_str(), 1);
    // Port 0 lets the system choose a free one; getsockname then tells which it was, for the
    // address in url.
    sockaddr_in address{.sin_family = AF_INET, .sin_port = 0, .sin_addr = {htonl(INADDR_LOOPBACK)}, .sin_zero = {}};
    socklen_t size = sizeof address;
    bind(listener, reinterpret_cast<sockaddr*>(&address), size);
    listen(listener, 8);
    getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size);
    url = "https://127.0.0.1:" + std::to_string(ntohs(address.sin_port)) + "/";
    accepting = std::thread([this] {
      for (int client; (client = accept(listener, nullptr, nullptr)) >= 0;)
        clients.emplace_back(client, std::thread(&SafeHost::Serve, this, client));
    });
  }
  // The accepting thread adds to the list of clients, so it is stopped and joined before the list
  // is walked. Shutting a connection down wakes its thread from reading; the number is closed only
  // after the join, so that nothing else can be given it while the thread still uses it.
  ~SafeHost() {
    shutdown(listener, SHUT_RDWR);
    accepting.join();
    close(listener);
    for (auto& [client, serving] : clients) {
      shutdown(client, SHUT_RDWR);
      serving.join();
      close(client);
    }
    SSL_CTX_free(context);
    unsetenv("SSL_CERT_FILE");
    std::filesystem::remove_all(folder);
  }

  std::string url, thumbprint;
  // Atomic, as the serving threads count while the test reads.
  std::atomic<int> requests{0};

 private:
  // Kept out of the constructor because ASSERT_EQ returns on failure in a way a constructor does
  // not allow. The thumbprint is the SHA-1 of the certificate in hex, with the colons removed.
  void MakeCertificate() {
    std::filesystem::create_directories(folder);
    const std::string command =
        "cd '" + folder.string() +
        "' && openssl req -x509 -newkey ec -pkeyopt ec_paramgen_curve:P-256 -nodes -subj /CN=loopback"
        " -addext subjectAltName=IP:127.0.0.1 -keyout key -out certificate 2>/dev/null"
        " && openssl x509 -in certificate -noout -fingerprint -sha1 | cut -d= -f2 | tr -d : >thumbprint";
    ASSERT_EQ(std::system(command.c_str()), 0);
    std::ifstream(folder / "thumbprint") >> thumbprint;
  }

  void Serve(int client) {
    constexpr std::string_view answer = "HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nok";
    SSL* connection = SSL_new(context);
    SSL_set_fd(connection, client);
    if (SSL_accept(connection) == 1)
      for (char request[4096]; SSL_read(connection, request, sizeof request) > 0;) {
        // One successful read counts as one request, which holds for the short requests sent here.
        requests++;
        SSL_write(connection, answer.data(), answer.size());
      }
    SSL_free(connection);
  }

  const std::filesystem::path folder =
      std::filesystem::temp_directory_path() / ("safe-host-" + std::to_string(getpid()));
  SSL_CTX* context = SSL_CTX_new(TLS_server_method());
  int listener = socket(AF_INET, SOCK_STREAM, 0);
  std::thread accepting;
  std::vector<std::pair<int, std::thread>> clients;
};

struct KnownCertificates : testing::Test {
  // The check is shared by the whole process and would otherwise apply to later tests too.
  ~KnownCertificates() override { Thumbprints::SetCheck({}); }

  static void Know(const std::string& known) {
    // The text is captured by value, since the check is called long after Know has returned.
    Thumbprints::SetCheck([known](const std::string& thumbprint) { return thumbprint == known; });
  }
  std::string Fetch() const {
    const WebRequest request({.url = host.url});
    WaitOnTheWall([&] { return request.IsDone(); });
    return request.Error().empty() ? request.Body() : "refused";
  }
  void OpenSocket() const {
    const WebSocketClient socket(host.url, 30);
    // The server answers with 200 instead of switching protocols, so the socket ends up closed
    // even at a known server; only the count tells the two cases apart.
    WaitOnTheWall([&] { return socket.GetState() == WebSocketClient::State::Closed; });
  }

  SafeHost host;
};

}  // namespace

TEST_F(KnownCertificates, AnotherServerGetsNoRequestNorOverAConnectionThatStands) {
  EXPECT_EQ(Fetch(), "ok");
  Know("another");
  EXPECT_EQ(Fetch(), "refused");
  EXPECT_EQ(Fetch(), "refused");
  // Still the one request from before the check was set: neither a new connection nor the one left
  // open has carried another.
  EXPECT_EQ(host.requests, 1);
  Know(host.thumbprint);
  EXPECT_EQ(Fetch(), "ok");
  EXPECT_EQ(Fetch(), "ok");
}

TEST_F(KnownCertificates, AWebSocketIsAskedForOnlyAtAKnownServer) {
  Know("another");
  OpenSocket();
  EXPECT_EQ(host.requests, 0);
  Know(host.thumbprint);
  OpenSocket();
  EXPECT_EQ(host.requests, 1);
}

TEST_F(KnownCertificates, AKnownThumbprintDoesNotReplaceTheAuthority) {
  // Without this variable the self-signed certificate has no trusted issuer, so the connection
  // must fail although its thumbprint matches.
  unsetenv("SSL_CERT_FILE");
  Know(host.thumbprint);
  EXPECT_EQ(Fetch(), "refused");
  OpenSocket();
  EXPECT_EQ(host.requests, 0);
}

}  // namespace Engine
