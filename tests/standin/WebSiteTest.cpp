/*
 * Asks a running server for its web pages and looks for words in them. The first test takes
 * addresses from the deployment, from a record and from what the share functions hand to the URL
 * opener, and fetches them as a German browser. The second gathers addresses from constants, JSON
 * files and events, then follows the links of each page until no new one turns up. Both fetch
 * through Page.
 */
#include <filesystem>

#include "engine/data/Regex.h"
#include "engine/device/Device.h"
#include "framework/sns/KorvoSNS.h"
#include "game/data/mst/NovelMstRecords.h"
#include "game/event_handler/common/ScreenNames.h"
#include "standin/quest/EventGuide.h"
#include "standin/quest/Quests.h"
#include "tests/standin/ServerFixture.h"

namespace Standin {

using testing::HasSubstr;
using testing::Not;
using Varek::Data::Mst::MovieResourceMstRecord;

class WebSiteTest : public ServerFixture {
 protected:
  // Gives the body for status 200 and the bare status otherwise, so that a test can compare with
  // "404".
  std::string Page(const std::string& path, const std::string& browserLanguages = "") {
    const auto request = Send(path, "", {{"Accept-Language", browserLanguages}});
    Finish(*request);
    return request->Status() == 200 ? request->Body() : std::to_string(request->Status());
  }
};

TEST_F(WebSiteTest, HasAPageForEachAddressThatTheGameOpensInTheBrowser) {
  std::string opened;
  // Keeps the address instead of starting a browser; openedBy returns it once its action is over.
  Device::SetUrlOpener([&](const std::string& url) { opened = url; });
  const auto openedBy = [&](const auto& action) {
    action();
    return opened;
  };
  std::string letters;  // a film that is a page
  server.Run([&](World& world) {
    letters = world.Master().Find(&MovieResourceMstRecord::movieResourceMstId, 804)->resourceName;
  });
  // Has to survive the address and be escaped in the page, where only "<" and "&" change.
  const std::string words = "<b> & 50%";
  const std::pair<std::string, const char*> pages[] = {
      {server.Deployment().us.contactForm + "de", "Bevor du schreibst"},
      {server.Deployment().us.contactForm + "en", "Before you write"},
      {server.Deployment().us.storePage, "neuere Version"},
      {server.Deployment().socialAccountPage, "Folge ihm"},
      {server.Deployment().socialAccountPageKr, "Folge ihm"},
      {server.Deployment().socialPostPage + "Hello%20there", "Hello there"},
      {letters, "Briefe vom Hügel"},
      {openedBy(Korvo::KorvoSNS::OpenFacebookOfficialPage), "Folge ihm"},
      {openedBy([&] { Korvo::KorvoSNS::SendTwitterMessage(words); }), "&lt;b> &amp; 50%"},
      {openedBy([&] { Korvo::KorvoSNS::SendLineMessage(words); }), "&lt;b> &amp; 50%"},
      {openedBy([&] { Korvo::KorvoSNS::ShareToFacebook("link", words, "back"); }), "&lt;b> &amp; 50%"},
  };
  for (const auto& [url, text] : pages) {
    // The search starts behind "://", past the slashes of the scheme, so what is left begins with
    // the slash after host and port.
    const std::string path = url.substr(url.find('/', url.find("://") + 3));  // this server has another port
    EXPECT_THAT(Page(path, "de-DE,de;q=0.9"), HasSubstr(text)) << url;
  }
}

TEST_F(WebSiteTest, HasEachPageThatTheGameNamesAndWhereverThoseLead) {
  using Varek::Data::Mst::QuestScheduleMstRecord;
  using Varek::EventHandler::Common::ScreenNames;
  const Regex named(R"re("(?:\{site\})?(/web/[^"\\]+)")re"),
      link(R"re((?:href|src)="(?:http://localhost:18230)?(/web/[^"]+)")re");
  std::vector<std::string> addresses{ScreenNames::paymentDocumentUrl,  ScreenNames::legalDocumentUrl,
                                     ScreenNames::contractDocumentUrl, ScreenNames::privatePolicyUrl,
                                     ScreenNames::announceUrl,         "/web/guild_event/top"};
  // Without the look for duplicates, pages that link to each other would keep the loop below going
  // forever. In HTML "&" is written "&amp;", which is no part of the address.
  const auto addFrom = [&](const std::string& text, const Regex& address) {
    for (const auto& match : address.Matches(text)) {
      const std::string path = Replace(match.groups[0], "&amp;", "&");
      if (!std::ranges::count(addresses, path)) addresses.push_back(path);
    }
  };
  for (const char* folder : {"/standin/data/tables", "/standin/data/config", "/scenes"})
    for (const auto& file : std::filesystem::recursive_directory_iterator(DataFolders::Package() + folder))
      if (file.path().extension() == ".json") addFrom(ReadFile(file.path()).value(), named);
  const auto announcement = [](int id) {
    return fmt::format("/web/announce/body?announceMstId={}&languageType=2", id);
  };
  server.Run([&](World& world) {
    for (const auto& event : world.Master().All<QuestScheduleMstRecord>())
      addresses.push_back(announcement(event.announceMstId));
    for (const auto& lock : world.Master().All<QuestAreaLockMstRecord>())
      addresses.push_back(announcement(lock.announceMstId));
  });
  // The list grows during the walk, which would invalidate iterators; the index stays good, and
  // the size is read anew each time.
  for (size_t i = 0; i < addresses.size(); i++) {
    const std::string page = Page(addresses[i]);
    EXPECT_NE(page, "404") << addresses[i];
    EXPECT_THAT(page, Not(HasSubstr("sample text"))) << addresses[i];
    addFrom(page, link);
  }
  // Fails when a pattern or folder no longer finds anything and the loop has had little to check.
  EXPECT_GT(addresses.size(), 50);
  const std::string cellar = Page(announcement(firstEventGuide + 51));
  for (const char* words : {"The Wine Cellar", "Cellar Key</td><td>1 h", "The Good Barrel</td><td>7", "Cinder Glass"})
    EXPECT_THAT(cellar, HasSubstr(words));
  EXPECT_THAT(Page("/web/announce/body?announceMstId=1"), Not(HasSubstr("app:")));  // for a browser
}

}  // namespace Standin
