/*
 * Fetches the master tables through the client's own calls and compares the local store with what
 * the server has packed. Download follows the whole path: a version check lists what has changed,
 * one request for each table brings the rows, and a later check lists only what the store still
 * lacks. Other tests look at texts in the player's language, at tables that fail and at answers
 * that come too late or without rows. MstApi keeps its callbacks and its count of requests in
 * static state, so waiting means asking it whether a connection is open.
 */
#include <set>

#include "common/config/IAppResourceConfig.h"
#include "common/data/Rdb.h"
#include "engine/data/MessagePack.h"
#include "engine/data/RecordJson.h"
#include "framework/common/DefaultContainer.h"
#include "framework/sqlite/SQLiteAsync.h"
#include "framework/sqlite/SQLiteRepository.h"
#include "framework/sqlite/SQLiteTable.h"
#include "game/config/LoadedConfig.h"
#include "game/data/mst/CardMstRecords.h"
#include "game/data/mst/HelpMstRecords.h"
#include "game/data/mst/SkillMstRecords.h"
#include "game/global/language/LocalizationManager.h"
#include "game/net/chat/ChatApi.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/mst/MstApi.h"
#include "game/net/mst_version/MstVersionApi.h"
#include "standin/SampleTexts.h"
#include "standin/server/Handler.h"
#include "tests/standin/StandinFixture.h"
#include "tests/support/ExpectCaught.h"

namespace Varek::Net::Http::Mst {
namespace {

class MasterDownloadTest : public Standin::StandinFixture {
 protected:
  MasterDownloadTest() {
    LogIn();
    // Hands the server's config straight to the client, with no request for it.
    server.Run([](Standin::World& world) { LoadedConfig::SetLoadedConfig(world.config.One<Config::GetConfigRes>()); });
  }

  // Fetches what the server lists as changed, as the title does, and gives the numbers of the tables.
  std::vector<int> Download() {
    std::vector<int> tables;
    bool isChecked = false, isFinished = false;
    MstVersion::MstVersionApi::CheckMstVersion([&](const MstVersion::MstVersionRes& answer) {
      for (const auto& table : answer.mstVersionSummaryList) tables.push_back(table.mstTableId);
      isChecked = true;
    });
    EXPECT_TRUE(StepUntil([&] { return isChecked; }));
    MstApi::onFinishGetAllMst = [&] { isFinished = true; };
    for (const int table : tables) MstApi::GetMstList(table, true);
    // An empty list starts no request at all, so the wait must also end when no connection is
    // open.
    EXPECT_TRUE(StepUntil([&] { return isFinished || !MstApi::IsConnection(); }));
    return tables;
  }
};

// Opens the store's file itself instead of asking Rdb, so the comparison sees what was really
// written.
AnyRows StoredRows(const MstRoute& route) {
  const AnyRows rows = route.makeRows();
  const auto path =
      DefaultContainer::Resolve<LuskoCommon::IAppResourceConfig>()->GetLocalDBFileCachePath(rows.Record());
  SQLiteConnection connection = SQLiteRepository::DirectOpenForRead(path);
  SQLiteTable(connection, rows.Record()).Read({}, [&] { return rows.Append(); });
  return rows;
}

// Unpacks into the same record type that the store is read into, so both sides can be compared as
// text.
AnyRows SentRows(const MstRoute& route, const std::string& packed) {
  const AnyRows rows = route.makeRows();
  std::string error;
  EXPECT_TRUE(UnpackArray(packed, rows.rows.get(), *rows.type, error)) << error;
  return rows;
}

// The store has an order of its own.
std::multiset<std::string> Texts(const AnyRows& rows) {
  // Keeps duplicates, so a row that was stored twice makes the two sides differ.
  std::multiset<std::string> texts;
  for (size_t i = 0; i < rows.All().count; i++) texts.insert(ToJson(rows.All()[i], rows.Record()).Write());
  return texts;
}

}  // namespace

TEST_F(MasterDownloadTest, EveryTableReachesTheStoreWholeAndOnlyOnce) {
  EXPECT_EQ(Download().size(), MstRoute::All().size());
  server.Run([](Standin::World& world) {
    for (const MstRoute& route : MstRoute::All()) {
      SCOPED_TRACE(route.Name());
      const auto stored = Texts(StoredRows(route));
      // Compared as a plain truth value, so a failure names the table through the trace without
      // printing all its rows.
      EXPECT_TRUE(stored == Texts(SentRows(route, world.Master().Tables().at(route.Name()).rows)));
      // These list the files of the content host, which has none yet.
      const bool listsFiles = route.table == MstTable::ResourceFileMst || route.table == MstTable::AssetBundleMst;
      EXPECT_TRUE(listsFiles || !stored.empty());
    }
  });
  // With every version stored, the second check has nothing left to list.
  EXPECT_TRUE(Download().empty());
}

TEST_F(MasterDownloadTest, TheSampleGameSpeaksThePlayersLanguage) {
  // Set before the download, since the rows are stored in the language in which they arrive.
  server.Run([](Standin::World& world) { world.Find("ann")->account.locale = "de_DE"; });
  Download();
  using Data::Mst::CardMstRecord, Data::Mst::CardStoryMstRecord, Data::Mst::ChatStampMstRecord,
      Data::Mst::SkillMstRecord;
  const auto cards = Rdb::Instance().GetDataSync<CardMstRecord>();
  using testing::Contains, testing::Field, testing::AllOf;
  // The number and the name have to stand in the same row, not just somewhere in the table.
  EXPECT_THAT(cards,
              Contains(AllOf(Field(&CardMstRecord::cardMstId, 105), Field(&CardMstRecord::name, "Geborgte Uhr"))));
  EXPECT_THAT(cards, Contains(Field(&CardMstRecord::name, "Der große Klöppel, entfacht")));
  EXPECT_THAT(Rdb::Instance().GetDataSync<SkillMstRecord>(),
              Contains(Field(&SkillMstRecord::description, "Kolosseum: P.ABW +3% je Grenzbruch.")));
  EXPECT_THAT(Rdb::Instance().GetDataSync<ChatStampMstRecord>(),
              Contains(AllOf(Field(&ChatStampMstRecord::name, "Nach dir"),
                             Field(&ChatStampMstRecord::replaceMessage, "[After you]"))));  // as others send it
  // Who can carry a weapon comes first, as the gacha shows only the beginning.
  const auto carriers = [](const char* text) {
    return Contains(Field(&CardStoryMstRecord::story, testing::HasSubstr(text)));
  };
  // The line must be followed by another one, and no story in the table may have it after a line
  // break.
  EXPECT_THAT(Rdb::Instance().GetDataSync<CardStoryMstRecord>(),
              AllOf(carriers("Für Maren, Tibb und Wenna.\n"), Not(carriers("\nFür Maren, Tibb und Wenna."))));
}

TEST_F(MasterDownloadTest, WhatPlayersHaveWrittenStaysAsItIs) {
  server.Run([](Standin::World& world) { world.Find("ann")->account.locale = "de_DE"; });
  const auto given = Answer(ChatApi::GetFixedMessageList()).value().chatFixedMessageDataList;
  EXPECT_EQ(given.at(0).fixedMessage, "Guten Abend!");
  // The server has a translation for this text, which must not be applied to what a player has
  // written.
  const auto changed = Answer(ChatApi::SetFixedMessage({{{given[0].chatFixedMessageDataId, "Read the news"}}})).value();
  EXPECT_EQ(changed.chatFixedMessageDataList.at(0).fixedMessage, "Read the news");  // a mission's name, too
  // Only the message with the given number changes; the next one keeps its translated default.
  EXPECT_EQ(changed.chatFixedMessageDataList.at(1).fixedMessage, "Danke!");
}

TEST_F(MasterDownloadTest, PagesAreTranslatedAsWell) {
  server.Run([](Standin::World& world) {
    Standin::Player& ann = *world.Find("ann");
    ann.account.locale = "de_DE";
    // The heading is exchanged, while the paragraph comes back as it was, with its attribute and
    // the tags inside it.
    EXPECT_EQ(Standin::TranslatedPage("de_DE", world, R"(<h1>News</h1><p class="note">A new <b>one</b>.</p>)"),
              R"(<h1>Neuigkeiten</h1><p class="note">A new <b>one</b>.</p>)");
    // The numbers sit inside a longer text and get the separators of the language: 1,400 becomes
    // 1.400.
    EXPECT_EQ(Standin::Translated(ann, "1,400 Magic Crystals, 200 of them free"),
              "1.400 Magiekristalle, davon 200 gratis");
    EXPECT_EQ(Standin::Translated(ann, "Round of 16"), "Achtelfinale");
    // Packs an answer with a single field, so that the same word can stand as its name and as its
    // value.
    const auto answerOf = [](std::string_view field, std::string_view text) {
      Engine::PackWriter answer;
      answer.Map(1);
      answer.Text(field);
      answer.Text(text);
      return answer.bytes;
    };
    EXPECT_EQ(Standin::TranslatedAnswer("de_DE", world, "/api/item/get", answerOf("Key", "Key")),
              answerOf("Key", "Schlüssel"));  // the name of a field stays
  });
}

TEST_F(MasterDownloadTest, AFailedTableIsMissingAndFetchedNextTime) {
  // The fault is good for one request, so the second download below gets the table.
  server.faults.Add({.path = "/api/mst/get_localize_image_mst_list", .times = 1, .errorCode = 10'001});
  Download();
  EXPECT_EQ(MstApi::MissingTables(), std::vector<int>{static_cast<int>(MstTable::LocalizeImageMst)});
  // The failed table has no stored version, so the next check lists it again, and it alone.
  EXPECT_EQ(Download(), std::vector<int>{static_cast<int>(MstTable::LocalizeImageMst)});
  EXPECT_TRUE(MstApi::MissingTables().empty());
}

TEST_F(MasterDownloadTest, ATableThatIsNoLongerListedIsNotMissed) {
  server.faults.Add({.path = "/api/mst/get_tips_mst_list", .errorCode = 10'001});
  Download();
  // The check by itself empties the list of missing tables; nothing is fetched after it.
  const auto check = MstVersion::MstVersionApi::CheckMstVersion({});
  EXPECT_TRUE(StepUntil([&] { return check->IsDone(); }));
  EXPECT_TRUE(MstApi::MissingTables().empty());
}

TEST_F(MasterDownloadTest, AnAnswerFromBeforeANewStartIsNotStored) {
  MstApi::GetMstList(static_cast<int>(MstTable::TipsMst), true);
  // The request for the tips is still on its way, but from here on it no longer counts, and its
  // answer must be dropped.
  MstApi::ResetConnectionCount();
  EXPECT_FALSE(MstApi::IsConnection());
  MstApi::GetMstList(static_cast<int>(MstTable::HelpMst), true);
  ASSERT_TRUE(StepUntil([] { return !MstApi::IsConnection(); }));
  // Another full round trip gives the old answer time to arrive, so that its absence below means
  // something.
  const auto check = MstVersion::MstVersionApi::CheckMstVersion({});
  ASSERT_TRUE(StepUntil([&] { return check->IsDone(); }));
  bool isStoreIdle = false;
  // An empty task behind the writes queued so far: once its callback has come, the store can be
  // read.
  SQLiteAsync::AddTaskAndMainThreadCallback([] {}, [&] { isStoreIdle = true; });
  ASSERT_TRUE(StepUntil([&] { return isStoreIdle; }));
  const auto versions = Rdb::Instance().GetDataSync<MstVersionSummaryRecord>();
  ASSERT_EQ(versions.size(), 1u);
  EXPECT_EQ(versions[0].mstTableId, static_cast<int>(MstTable::HelpMst));
}

// An answer that has the version but no field for rows at all.
struct VersionAloneRes {
  MstVersionSummaryRecord mstVersionSummary;
  RECORD(VersionAloneRes, mstVersionSummary)
};

TEST_F(MasterDownloadTest, AnAnswerWithoutRowsStillBringsItsVersion) {
  constexpr int tips = static_cast<int>(MstTable::TipsMst);
  // Being static, it is made when control first gets here and not at the start of the program.
  static const Standin::Handler versionAlone("/api/mst/get_tips_mst_list", [](const MstReq&, Standin::Player&) {
    return VersionAloneRes{{.mstTableId = tips, .version = 77}};
  });
  MstApi::GetMstList(tips, true);
  ASSERT_TRUE(StepUntil([] { return !MstApi::IsConnection(); }));
  const auto versions = Rdb::Instance().GetDataSync<MstVersionSummaryRecord>();
  ASSERT_EQ(versions.size(), 1u);
  // This number comes from the handler above, so the version must have been stored without any
  // rows.
  EXPECT_EQ(versions[0].version, 77);
}

TEST_F(MasterDownloadTest, TheDownloadEndsThoughItsGaugeIsGone) {
  ExpectCaught("gauge is none");
  // Throws the way a callback does when its gauge is gone. The request must still be counted as
  // finished, or IsConnection would stay true and the download would never end.
  MstApi::onFinishGetEachMst = [] { throw NullReference("gauge"); };
  MstApi::GetMstList(static_cast<int>(MstTable::TipsMst), true);
  EXPECT_TRUE(StepUntil([] { return !MstApi::IsConnection(); }));
}

}  // namespace Varek::Net::Http::Mst
