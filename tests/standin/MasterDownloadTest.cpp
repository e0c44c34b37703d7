#include "common/data/Rdb.h"
#include "game/net/mst/MstApi.h"
#include "game/net/mst_version/MstVersionApi.h"
#include "tests/standin/StandinFixture.h"

namespace Varek::Net::Http::Mst {
namespace {

class MasterDownloadTest : public Standin::StandinFixture {
 protected:
  MasterDownloadTest() { LogIn(); }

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
    EXPECT_TRUE(StepUntil([&] { return isFinished || !MstApi::IsConnection(); }));
    return tables;
  }
};

}  // namespace

TEST_F(MasterDownloadTest, EveryTableReachesTheStoreWholeAndOnlyOnce) {
  const auto fetched = Download();
  EXPECT_FALSE(fetched.empty());
  server.Run([&](Standin::World& world) {
    for (const auto& [name, table] : world.Master().Tables()) {
      const MstRoute* route = MstRoute::Find(table.id);
      ASSERT_TRUE(route) << name;
      EXPECT_EQ(Rdb::Instance().GetCountSync(route->makeRows().Record()), table.rowCount) << name;
    }
  });
  EXPECT_TRUE(Download().empty());
}

TEST_F(MasterDownloadTest, AFailedTableIsMissingAndFetchedNextTime) {
  server.faults.Add({.path = "/api/mst/get_localize_image_mst_list", .times = 1, .errorCode = 10'001});
  Download();
  EXPECT_EQ(MstApi::MissingTables(), std::vector<int>{static_cast<int>(MstTable::LocalizeImageMst)});
  EXPECT_EQ(Download(), std::vector<int>{static_cast<int>(MstTable::LocalizeImageMst)});
  EXPECT_TRUE(MstApi::MissingTables().empty());
}

}  // namespace Varek::Net::Http::Mst
