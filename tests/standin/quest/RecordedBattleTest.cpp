/*
 * Lets GvgBattleApi read a battle from documents, either as a replay, which is read to its end, or
 * through listeners that report what is written while they run. The fixture signs the client in
 * first, then each test writes the documents itself, damaged ones among them, and compares what
 * the callbacks note down in strings. As a document with the same id is replaced, later steps of a
 * test can change what earlier ones wrote.
 */
#include <fmt/core.h>

#include "engine/core/Work.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "standin/Sentences.h"
#include "standin/server/Documents.h"
#include "tests/standin/StandinFixture.h"

namespace Varek::Net {
namespace {

using namespace Http::GvgBattle;
using testing::ElementsAre;

// They must match the "_9_5" that Write appends to its prefix by default, or the client would look
// into a collection where nothing was written.
constexpr int battleNum = 9, gvgDataId = 5;

// A battle that the server knows nothing of, and whose documents the test writes itself.
struct RecordedBattleTest : Standin::StandinFixture {
  RecordedBattleTest() {
    int userId = 0;
    FirestoreAgent::InitData project;
    server.Run([&](Standin::World& world) {
      Standin::Player& ann = world.FindOrAdd("ann");
      // German, so that the tests can tell from "Ann greift an." that a history's text reaches the
      // client translated.
      ann.account.locale = "de_DE";
      userId = ann.account.userId;
      const auto& config = world.config.One<Http::Config::GetConfigRes>().firestoreConfig.at(0);
      project = {{.android = config.appId.android}, config.apiKey, config.projectId};
    });
    bool hasSignedIn = false;
    // The id is padded to nine digits, so 7 becomes 000000007. The values were copied out of the
    // world above, as it is only used inside Run.
    KorvoCoroutine::Process(FirestoreAgent::Initialize(project, fmt::format("user{:09}@test", userId), "secret",
                                                       [&] { hasSignedIn = true; }, {}));
    // The tests read documents at once, so the sign-in has to be finished here. ASSERT_TRUE can't
    // be used in a constructor, because it returns.
    EXPECT_TRUE(StepUntil([&] { return hasSignedIn; }));
  }
  // The sign-in isn't tied to this object and would otherwise last into the next test.
  ~RecordedBattleTest() override { FirestoreAgent::ForgetSignIn(); }

  void Write(const std::string& prefix, const std::string& id, const Json& contents, const char* numbers = "_9_5") {
    server.Run([&](Standin::World& world) {
      Standin::Documents(world, Standin::Documents::BattleProject(world), prefix + numbers).Set(id, contents);
    });
  }
  // The history is a text that holds JSON itself, so it can be damaged while its document stays
  // readable. microtime grows with the id: 9 gives 9.5.
  void WriteAct(int id, const std::string& history) {
    Write("GvgHistory", std::to_string(id),
          Json::Object({{"gvgHistoryId", id},
                        {"time", "2026-12-26 21:00:05"},
                        {"history", history},
                        {"historyText", Standin::Sentence("{0} attacks.", "Ann")},
                        {"microtime", id + 0.5}}));
  }
  void WriteSituation(int id, const std::string& schedule) {
    Write("GvgSituationHistory", std::to_string(id),
          Json::Object({{"gvgHistoryId", id}, {"scheduleDataList", schedule}, {"microtime", id + 0.5}}));
  }

  // Both calls in a test use the same id, so the second changes the message instead of adding one.
  // The last 2 of the ending is the guild whose chat is listened to.
  void WriteChat(const char* word) {
    Write("GvgSupporterChat", "m", Json::Object({{"data", Json::Object({{"1", word}})}, {"microtime", 2}}), "_9_5_2");
  }

  // killed is written as true but read as a number, which the replay's test expects to be 1.
  static std::string Act(int actor) {
    return fmt::format(R"({{"historyData": [{{"actionUserId": {}, "killed": true}}]}})", actor);
  }
  static std::string Situation(int hp) {
    return fmt::format(
        R"({{"gvgSituationHistory": {{"general": {{"time": "2026-12-26 21:00:05"}}, "member": [{{"userId": 5, "hp": {}}}]}},
             "watchUserNumLevel": 213}})",
        hp);
  }
  static int HpOf(const GvgBattleSystemScheduleInfoRes& situation) {
    return situation.gvgSituationHistory->member.at(0).hp;
  }
};

TEST_F(RecordedBattleTest, AReplayIsReadInTheOrderOfItsNumbersWithoutWhatIsDamaged) {
  WriteAct(1, "{damaged");
  WriteAct(2, "null");
  // 10 is written before 9, and as text "10" would also sort before "9"; the replay must give 9
  // first.
  WriteAct(10, Act(7));
  WriteAct(9, Act(5));
  WriteSituation(2, Situation(80));
  WriteSituation(10, Situation(70));
  // Proper JSON but not an object, so it must be left out like a damaged text.
  WriteSituation(3, "5");
  std::string heard;
  const auto note = [&](const char* what) { return [&heard, what] { heard += what; }; };
  const auto acts = MakePtr<std::vector<GvgBattleHistoryDataListRes>>();
  // The first callback notes how many acts there are when it is called. The 0 in "0end" shows that
  // it comes before the list is filled.
  GvgBattleApi::GetFirestoreReplayGvgHistoryJson(battleNum, gvgDataId, acts,
                                                 [&] { heard += std::to_string(acts->size()); }, note("end"), {});
  ASSERT_TRUE(StepUntil([&] { return heard.ends_with("end"); }));
  EXPECT_EQ(heard, "0end");  // an empty document begins it, a damaged one doesn't
  ASSERT_EQ(acts->size(), 2u);
  // ConvertedTime lies nine hours before the written 21:00:05, hence 12:00:05.
  const auto& act = acts->at(0);
  EXPECT_EQ(std::tuple(act.gvgHistoryId, act.historyText, act.ConvertedTime()),
            std::tuple(9, "Ann greift an.", DateTime(2026, 12, 26, 12, 0, 5)));
  const auto& effect = act.history->historyData.at(0);
  EXPECT_EQ(std::tuple(effect.actionUserId, effect.killed, acts->at(1).gvgHistoryId), std::tuple(5, 1, 10));

  heard.clear();
  const auto situations = MakePtr<std::vector<ReplayGvgSituationHistoryRes>>();
  GvgBattleApi::GetFirestoreReplayGvgSituationHistoryJson(battleNum, gvgDataId, situations, note("begin "), note("end"),
                                                          {});
  ASSERT_TRUE(StepUntil([&] { return heard.ends_with("end"); }));
  EXPECT_EQ(heard, "begin end");
  ASSERT_EQ(situations->size(), 2u);
  // 2 and 10 are left of the three, in this order; hp 80 belongs to the first.
  EXPECT_EQ(std::pair(HpOf(situations->at(0).scheduleDataList), situations->at(1).gvgHistoryId), std::pair(80, 10));
  EXPECT_EQ(situations->at(0).scheduleDataList.watchUserNumLevel, 213);

  // A replay whose documents are all damaged ends nevertheless, and an empty one fails.
  heard.clear();
  // Document 1 is still damaged from above, so now all four are.
  for (const int id : {2, 9, 10}) WriteAct(id, "{damaged");
  GvgBattleApi::GetFirestoreReplayGvgHistoryJson(battleNum, gvgDataId, acts, note("begin "), note("end"), {});
  ASSERT_TRUE(StepUntil([&] { return heard.ends_with("end"); }));
  EXPECT_EQ(heard, "begin end");
  // Nothing was written for battle 6. A "!" from either callback would end the waiting too, but
  // then fail the comparison.
  GvgBattleApi::GetFirestoreReplayGvgHistoryJson(battleNum, 6, acts, note("!"), note("!"),
                                                 [&](const auto& errors) { heard = errors.at(0).reason; });
  ASSERT_TRUE(StepUntil([&] { return heard != "begin end"; }));
  EXPECT_EQ(heard, "データがありません。");
}

TEST_F(RecordedBattleTest, ABattleIsReadAsItBegan) {
  Write("GvgBattleContext", "gvgData", Json::Object({{"gvgDataId", 5}, {"ownGuildDataId", 2}}));
  // The members are fields of one document; their keys are dropped and their values become the
  // list, b as the second.
  Write("GvgBattleContext", "member",
        Json::Object({{"a", Json::Object({{"userId", 5}})}, {"b", Json::Object({{"userId", 9}})}}));
  Write("GvgUserDataHistory", "1", Json::Object({{"userId", 9}, {"deckChangeUpdated", "2026-12-26 21:00:05"}}));
  std::optional<GvgReplayBattleContext> context;
  std::vector<GvgBattleUserDataHistory> members;
  GvgBattleApi::GetFirestoreReplayBattleContext(battleNum, gvgDataId, [&](const auto& read) { context = read; });
  GvgBattleApi::GetFirestoreReplayGvgBattleUserDataHistory(battleNum, gvgDataId,
                                                           [&](const auto& read) { members = read; });
  ASSERT_TRUE(StepUntil([&] { return context && !members.empty(); }));
  // No document "general" was written, so that part must stay empty without holding up the others.
  EXPECT_EQ(std::tuple(context->gvgData->ownGuildDataId, context->member.at(1).userId, context->general.has_value()),
            std::tuple(2, 9, false));
  // Unlike ConvertedTime above, this time is taken over as it was written.
  EXPECT_EQ(members.at(0).deckChangeUpdated, DateTime(2026, 12, 26, 21, 0, 5));
}

TEST_F(RecordedBattleTest, WhoWatchesHearsWhatIsNewUntilItStops) {
  WriteSituation(1, Situation(90));
  WriteSituation(2, Situation(80));
  std::string live, delayed, chat;
  // Returns two functions: the first starts the listening, the second stops it. Until latest[0]()
  // is called below, nothing goes into live.
  const auto latest = GvgBattleApi::ListenFirestoreRealTimeGvgSituationHistoryJson(
      battleNum, gvgDataId, [&](const auto& situation) { live += std::to_string(HpOf(situation)) + " "; });
  GvgBattleApi::ListenFirestoreRealTimeGvgHistoryJson(battleNum, gvgDataId, [&](const auto& act) {
    live += fmt::format("act{} ", act.influence.at(0).actionUserId);
  })[0]();
  // The delayed listener begins without a call and gives only the newest of the two situations, 2.
  // Its second function stops it.
  const auto later = GvgBattleApi::ListenFirestoreDelayPlayGvgSituationHistoryJson(
      battleNum, gvgDataId, 1.5,
      [&](const auto& situation) { delayed += std::to_string(situation.gvgHistoryId) + " "; });
  GvgBattleApi::ListenFirestoreDelayPlayGvgHistoryJson(battleNum, gvgDataId, 1.5, [&](const auto& act) {
    delayed += fmt::format("act{}{} ", act.gvgHistoryId, act.history ? "" : "?");
    EXPECT_EQ(act.historyText, "Ann greift an.");
  });
  GvgBattleApi::ListenFirestoreGvgSupporterChat(
      battleNum, gvgDataId, 2, 1.5, [&](const GvgBattleSpectateChatRecord& message, FirestoreAgent::ChangeType type) {
        // Picks the sign by the type's number: "+" for a new message, "~" for a changed one.
        chat += message.data.at(1) + "+~-"[static_cast<int>(type)];
      });
  ASSERT_TRUE(StepUntil([&] { return delayed == "2 "; }));
  // Situations 1 and 2 are already there and must not be reported; the first to be heard is 4 with
  // hp 70.
  latest[0]();
  WriteSituation(3, "{damaged");
  WriteSituation(4, Situation(70));
  WriteAct(5, Act(7));
  // Only the delayed listener passes this act on, marked "?" for the missing history; live stays
  // at "act7".
  WriteAct(6, "");
  WriteChat("Hi");
  WriteChat("Hello");
  // "Hi+" has three characters, so more than three mean that the change has come as well.
  ASSERT_TRUE(StepUntil([&] { return live.ends_with("act7 ") && delayed.ends_with("act6? ") && chat.size() > 3; }));
  // live notes the actor and delayed the id, so act 5 by user 7 appears as "act7" here and as
  // "act5" there.
  EXPECT_EQ(live, "70 act7 ");
  EXPECT_EQ(delayed, "2 4 act5 act6? ");
  EXPECT_EQ(chat, "Hi+Hello~");

  latest[1]();
  later[1]();
  // Both situation listeners have stopped, so 7 must not appear. Act 8, written after it, is still
  // heard by both act listeners and tells the test when to look.
  WriteSituation(7, Situation(60));
  WriteAct(8, Act(9));
  ASSERT_TRUE(StepUntil([&] { return live.ends_with("act9 ") && delayed.ends_with("act8 "); }));
  EXPECT_EQ(live, "70 act7 act9 ");
  EXPECT_EQ(delayed, "2 4 act5 act6? act8 ");
}

}  // namespace
}  // namespace Varek::Net
