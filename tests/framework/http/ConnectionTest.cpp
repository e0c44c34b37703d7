/*
 * Checks the HTTP client from the single connection up to cached bundles, downloads, cookies and
 * tasks. Most tests give TextHost a list of answers, start something and step frames until it is
 * done. The host uses its answers in the order of the requests, so a list and the calls after it
 * have to be changed together. Failures arrive as a KorvoHttpException with a reason, not as a
 * throw.
 */
#include <gtest/gtest.h>

#include <filesystem>

#include "engine/assets/AssetBundle.h"
#include "engine/core/Frame.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Device.h"
#include "engine/device/Files.h"
#include "framework/http/Connection.h"
#include "framework/http/ConnectionTask.h"
#include "framework/http/Cookie.h"
#include "framework/http/FileDownloader.h"
#include "framework/http/util/UrlString.h"
#include "tests/support/Frames.h"
#include "tests/support/TextHost.h"
#include "tests/support/ZipFile.h"

namespace Korvo {
namespace {

using Reason = KorvoHttpException::Reason;

// The status goes in unchecked, so it may bring further header lines, as the one with Set-Cookie
// does below.
std::string Answer(const std::string& status, const std::string& body) {
  return "HTTP/1.1 " + status + "\r\nContent-Length: " + std::to_string(body.size()) + "\r\n\r\n" + body;
}

}  // namespace

TEST(Connection, EveryFailureHasItsReason) {
  TextHost host({Answer("404 Not Found", "lost"), Answer("503 Busy", ""), "", Answer("200 OK", "body")});
  // No reason means that the call should succeed, and then the status is not looked at. A
  // connection that was cut has no status, hence the 0.
  struct {
    const char* name;
    std::optional<Reason> reason;
    int status;
    std::string body;
  } cases[] = {{"not found", Reason::ClientError, 404, "lost"},
               {"server error", Reason::ServerError, 503, ""},
               {"cut", Reason::NetworkError, 0, ""},
               {"answer", std::nullopt, 0, "body"}};
  for (const auto& expected : cases) {
    SCOPED_TRACE(expected.name);
    std::string body;
    const auto connection = PostConnection::Create(host.url, "data", {{"X-Name", "value"}});
    // Added before Start, so that the end cannot come first. It does not run for a failure, whose
    // body is read from LastError instead.
    connection->OnFinish.Add([&](WWW& www) { body = www.Text(); });
    connection->Start();
    ASSERT_TRUE(StepUntil([&] { return connection->IsDone(); }));
    EXPECT_EQ(connection->Succeeded(), !expected.reason);
    if (!expected.reason) {
      EXPECT_EQ(body, expected.body);
      continue;
    }
    EXPECT_EQ(connection->LastError()->ErrorReason(), *expected.reason);
    EXPECT_EQ(connection->LastError()->StatusCode(), expected.status);
    EXPECT_EQ(connection->LastError()->Response(), expected.body);
  }
  EXPECT_NE(host.requests.find("X-Name: value"), std::string::npos);
}

TEST(Connection, WaitsTenSecondsForALostNetwork) {
  Device::SetOffline(true);
  const auto connection = GetConnection::Create("http://127.0.0.1:9/");
  connection->Start();
  // 99 steps stay just below the ten seconds and the 3 that follow pass them, so the test notices
  // a limit that is shorter or longer.
  EXPECT_FALSE(StepUntil([&] { return connection->IsDone(); }, 99));
  ASSERT_TRUE(StepUntil([&] { return connection->IsDone(); }, 3));
  EXPECT_EQ(connection->LastError()->ErrorReason(), Reason::Offline);
}

TEST(Connection, SilenceEndsInATimeoutAndCancellingIsHeardOnce) {
  // The host sends one letter and then keeps the connection open. The answer is neither complete
  // nor cut off, and only the timeout can end it.
  TextHost host({std::string(1, 'H'), std::string(1, 'H')});
  host.staysOpen = true;
  const auto silent = GetConnection::Create(host.url);
  silent->SetTimeout(0);  // means 30 seconds
  silent->Start();
  // These steps reach 29 seconds, and the next 20 lead past the 30.
  EXPECT_FALSE(StepUntil([&] { return silent->IsDone(); }, 290));
  ASSERT_TRUE(StepUntil([&] { return silent->IsDone(); }, 20));
  EXPECT_EQ(silent->LastError()->ErrorReason(), Reason::Timeout);

  int cancels = 0;
  const auto cancelled = GetConnection::Create(host.url);
  cancelled->OnCancel.Add([&] { cancels++; });
  cancelled->Start();
  cancelled->Cancel();
  // The condition never holds, so this just lets three frames pass in which a second notice could
  // come.
  StepUntil([] { return false; }, 3);
  EXPECT_EQ(cancels, 1);
}

TEST(Connection, ABundleIsFetchedOnceForEachContent) {
  const std::string bundle = Zipped({{"index.json", R"({"cover": {"texture": "a.png"}, "word": {"text": "b.txt"}})"},
                                     {"a.png", *ReadFile("scenes/sprites/arrow.png")},
                                     {"b.txt", "hello"}});
  // The length is counted from the shortened body, so the first transfer is complete for HTTP and
  // only the archive inside it is broken.
  TextHost host({Answer("200 OK", bundle.substr(0, 99)), Answer("200 OK", bundle), Answer("200 OK", bundle),
                 Answer("200 OK", bundle)});
  // Takes a text or a number as the version, and gives null when the content is no bundle.
  const auto load = [&](const auto& version) {
    Ptr<AssetBundle> loaded;
    const auto connection = LoadFromCacheOrDownloadConnection::Create(host.url, version);
    connection->OnFinish.Add([&](WWW& www) { loaded = www.Bundle(); });
    connection->Start();
    EXPECT_TRUE(StepUntil([&] { return connection->IsDone(); }));
    return loaded;
  };
  EXPECT_FALSE(load("one")) << "half of it is no bundle, and not worth keeping";
  const auto fetched = load("one");
  EXPECT_EQ(fetched->LoadText("word"), "hello");
  // An entry that is a texture has no text to give.
  EXPECT_EQ(fetched->LoadText("cover"), std::nullopt);
  const auto cover = fetched->LoadTexture("cover");
  EXPECT_GT(cover->Size().x, 0);
  // The bundle hands out the same texture again and does not make a second one.
  EXPECT_EQ(cover, fetched->LoadTexture("cover"));

  // The cache may be written after the connection is done, so the next load has to wait for it.
  ASSERT_TRUE(StepUntil([&] { return AssetBundleCache::Has(host.url, "one"); }));
  EXPECT_EQ(load("one")->LoadText("word"), "hello");
  // Still two answers, the broken one and the good one: the last load came from the cache.
  EXPECT_EQ(host.answered, 2);
  EXPECT_TRUE(load("two"));
  EXPECT_EQ(host.answered, 3);
  EXPECT_TRUE(StepUntil([&] { return AssetBundleCache::Has(host.url, "two"); }));
  // A new version of the same address takes the place of the old one.
  EXPECT_FALSE(AssetBundleCache::Has(host.url, "one"));
  EXPECT_TRUE(load(3)) << "a number says nothing about the content";
}

TEST(WWW, ReadsOnlyTheClientsOwnFiles) {
  const std::string files = DataFolders::Path(DataFolder::Files), identity = DataFolders::PartnerIdentityFile();
  WriteFile(files + "/own", "own");
  WriteFile(identity, "secret");
  std::filesystem::create_symlink(identity, files + "/link");
  EXPECT_EQ(WWW("file://" + files + "/own").Text(), "own");
  // Three ways to the same kind of file: by its own path, by ".." and by a link inside the allowed
  // folder. The link shows that comparing the text of the path is not enough.
  for (const std::string& path : {identity, files + "/../partner_identity", files + "/link"})
    EXPECT_TRUE(WWW("file://" + path).Error()) << path;
}

TEST(FileDownloader, AFailureLeavesTheFileThatWasThere) {
  // The last answer promises 9 bytes and sends 3, so it breaks off in the middle. The error page
  // is complete, but must not replace the file either.
  TextHost host({Answer("200 OK", "first"), Answer("500 Broken", "error page"),
                 "HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\nhal"});
  DataFolders::SetRoot(testing::TempDir() + "/downloads");
  const std::string path = DataFolders::Path(DataFolder::Files) + "/new/file";
  for (const bool succeeds : {true, false, false}) {
    const auto download = FileDownloader(MakePtr<RemoteUrl>(host.url), path).Start();
    ASSERT_TRUE(StepUntil([&] { return download->IsDone(); }));
    EXPECT_EQ(download->IsSucceeded(), succeeds);
    EXPECT_EQ(ReadFile(path), "first");
    // The unfinished part must be gone after a failure as well as after a success.
    EXPECT_FALSE(std::filesystem::exists(path + ".part"));
  }
}

TEST(FileDownloader, AFileThatGrowsPastItsSizeIsGivenUp) {
  const TextHost host({Answer("200 OK", "12345"), Answer("200 OK", "123456")});
  const std::string path = testing::TempDir() + "/growing";
  for (const bool fits : {true, false}) {
    // The limit is 5 bytes: "12345" just fits, and "123456" is one too many and leaves the earlier
    // file alone.
    const auto download = MakePtr<FileDownloadOperation>(host.url, path, WebHeaders{}, 5);
    ConnectionOperationScheduler::Enqueue(download);
    ASSERT_TRUE(StepUntil([&] { return download->IsDone(); }));
    EXPECT_EQ(download->WasTooLarge(), !fits);
    EXPECT_EQ(ReadFile(path), "12345");
  }
}

TEST(UrlString, JoinsPathsAndParameters) {
  // Exactly one slash joins the paths, and an empty relative part adds none. Marks at the front of
  // the parameters do not count; the base decides. "a?b=1" already has its question mark and gets
  // "&", while "a?b=1&" needs nothing more before "c=1".
  struct {
    const char *base, *relative, *parameters, *expected;
  } cases[] = {
      {"http://a", "b", "", "http://a/b"},
      {"http://a//", "/b", "", "http://a/b"},
      {"http://a/", "b", "?c=1", "http://a/b?c=1"},
      {"http://a", "/b", "&c=1", "http://a/b?c=1"},
      {"a?b=1", "", "c=1", "a?b=1&c=1"},
      {"a?b=1", "", "&c=1", "a?b=1&c=1"},
      {"a?b=1&", "", "?c=1", "a?b=1&c=1"},
      {"a?", "", "?&c=1", "a?c=1"},
  };
  for (const auto& each : cases) EXPECT_EQ(UrlString::Join(each.base, each.relative, each.parameters), each.expected);
  // Text is escaped byte by byte in UTF-8, so ü becomes two groups, and a parameter without a
  // value keeps its equals sign.
  EXPECT_EQ(UrlString::Create("a", {{"b c", "ü&"}, {"d", std::nullopt}}), "a?b%20c=%C3%BC%26&d=");
}

TEST(Cookie, GoesBackOnlyWhereItBelongs) {
  // The second "all" replaces the first. A Max-Age of 0 removes "gone", and "old" has expired
  // before it arrives. "api" names no path and gets the folder of the address that set it, /api.
  for (const char* header : {"all=0; Path=/", "all=1; Path=/", "api=2", "safe=3; Secure; path=/", "gone=4; Path=/",
                             "gone=; Path=/; Max-Age=0", "old=5; Expires=Thu, 01 Jan 1998 00:00:00 GMT"})
    Cookie::SetCookie("https://game.example/api/login", header);
  EXPECT_EQ(Cookie::GetCookieHeader("https://GAME.example/api/user?id=1"), "all=1; api=2; safe=3");
  // "safe" needs https, and /apiary only begins like /api without lying below it.
  EXPECT_EQ(Cookie::GetCookieHeader("http://game.example/apiary"), "all=1");
  EXPECT_EQ(Cookie::GetCookieHeader("https://other.example/api/user"), "");
}

TEST(ConnectionTask, EndsAlsoWhenAConnectionFails) {
  struct Visit : ConnectionTask {
    void Init() override {
      // The cookie support has to be added before Start, or the request would leave without the
      // cookie.
      Cookie::AddCookieSupport(*connections.emplace_back(GetConnection::Create(url)));
      connections.back()->Start();
    }
    std::string url;
  } visit;
  TextHost host({Answer("200 OK\r\nSet-Cookie: id=7", ""), Answer("503 Busy", "")});
  visit.url = host.url;
  // Run calls Init again each time and so adds a connection. The first round brings the cookie,
  // and the second sends it back and ends with a 503, after which the task must not go on working.
  for (int round = 0; round < 2; round++) {
    visit.Run();
    EXPECT_TRUE(visit.IsWorking());
    StepUntil([&] { return !visit.IsWorking(); });
  }
  EXPECT_FALSE(visit.IsWorking());
  EXPECT_NE(host.requests.find("Cookie: id=7"), std::string::npos);
}

}  // namespace Korvo
