/*
 * Checks how texts are judged by the forbidden words of the config and of the list that the server
 * sends, and what becomes of a text when that list or the check itself fails. The fixture puts the
 * words into the config; Load and Filter note their callbacks in loads and results, from which the
 * tests read what was answered and in which order.
 */
#include "framework/game_lib/Initializer.h"
#include "framework/game_lib/KeywordFilter.h"
#include "game/config/LoadedConfig.h"
#include "game/net/config/GetConfigRes.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;
using enum KeywordFilter::Result;
using namespace std::string_literals;

class KeywordFilterTest : public StandinFixture {
 protected:
  KeywordFilterTest() {
    server.Enrol("ann");
    Initializer::Initialize();
    GetConfigRes config;
    // An empty entry would be found in every text, so the lists hold one each to show that it is
    // passed over.
    config.platformSpecificNgWordConfig.emplace().ngWords = {"", "nitwit"};
    config.globalNgWordConfig.emplace().KeywordNgWords = {"", "simple ton"};
    // The lone bracket is no valid expression and must not spoil the patterns after it.
    config.globalNgWordConfig->RegularExpressionNgWords = {"", "(", "f[o0]+l", "(x+x+)+y"};
    LoadedConfig::SetLoadedConfig(config);
  }

  void Load() {
    KeywordFilter::Load([this] { loads += "loaded "; }, [this] { loads += "failed "; });
  }
  // The return value only says whether the text was taken; the verdict comes through the callback,
  // at once or later.
  void Filter(const std::string& text) {
    EXPECT_TRUE(KeywordFilter::Filter(text, [this](auto result) { results.push_back(result); }));
  }
  bool HasResults(size_t count) {
    return StepUntil([&] { return results.size() == count; });
  }

  std::string loads;
  std::vector<KeywordFilter::Result> results;
};

TEST_F(KeywordFilterTest, OneTextWaitsForTheWords) {
  Filter("hello");
  Load();
  Load();
  for (const char* text : {"an ngword", "hello", "nitwit"}) Filter(text);
  // Before Load nothing is on its way, so the first text fails at once. "an ngword" then waits,
  // the second "hello" fails because one text is waiting already, and "nitwit" is known from the
  // config. The fourth result belongs to "an ngword".
  EXPECT_THAT(results, testing::ElementsAre(ERROR, ERROR, BLACK));
  EXPECT_TRUE(HasResults(4));
  EXPECT_EQ(results.back(), BLACK);
  EXPECT_EQ(loads, "loaded loaded ");
  // Two loads share one request, though each gets its own callback.
  EXPECT_EQ(server.requests.All("*KeywordList").size(), 1u);
  Filter("hello");
  EXPECT_TRUE(HasResults(5));
  EXPECT_EQ(results.back(), OK);
}

TEST_F(KeywordFilterTest, NothingPassesThatWasNotChecked) {
  server.faults.Add({.path = "*KeywordList", .errorCode = 1});
  Load();
  Filter("hello");
  EXPECT_TRUE(HasResults(1));
  // A failed load is not final: the next one asks again.
  Load();
  EXPECT_TRUE(StepUntil([&] { return loads == "failed loaded "; }));
  server.faults.Add({.path = "*_filter", .errorCode = 1});
  Filter("hello");
  EXPECT_TRUE(HasResults(2));
  EXPECT_THAT(results, testing::Each(ERROR));
}

TEST_F(KeywordFilterTest, WhoeverIsMutedIsNotAnswered) {
  server.Run([](World& world) { world.FindOrAdd("ann").account.isMuted = true; });
  Load();
  // Waits for the words first, so that the refusal below cannot come from a list that is not there
  // yet.
  EXPECT_TRUE(StepUntil([&] { return !loads.empty(); }));
  EXPECT_FALSE(KeywordFilter::Filter("hello", [](auto) { FAIL(); }));
}

TEST_F(KeywordFilterTest, BetweenServersMoreWordsAreForbidden) {
  Load();
  EXPECT_TRUE(StepUntil([&] { return !loads.empty(); }));
  const std::string endless = std::string(60, 'x') + " y";  // makes the last pattern take for ever
  for (const std::string& text : {"a <b>simple</b> ton"s, "FOOL"s, "Simple Ton"s, "n g w o r d"s, endless})
    KeywordFilter::CheckGlobalFilterAfterFilter(text, [this](auto result) { results.push_back(result); });
  EXPECT_TRUE(HasResults(5));
  // The first text matches once its tags are gone, and capitals do not help the next two. The last
  // one does not match, since a space parts x and y, but a pattern that cannot be finished counts
  // as a hit.
  EXPECT_THAT(results, testing::ElementsAre(BLACK, BLACK, BLACK, OK, BLACK));
}

}  // namespace Standin
