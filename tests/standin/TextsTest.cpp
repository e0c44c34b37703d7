#include <gtest/gtest.h>

#include "engine/device/DataFolders.h"
#include "game/data/mst/LocalizeMstRecord.h"
#include "standin/MasterData.h"

namespace Standin {

TEST(TextsTest, AreServedAsFiveTables) {
  using namespace Varek::Data::Mst;
  MasterData master(Engine::DataFolders::Package() + "/standin/data/tables");
  for (const char* table : {"image", "prefab", "scene", "script", "server"}) {
    const std::string name = "localize_" + std::string(table) + "_mst";
    EXPECT_FALSE(master.Answer("/api/mst/get_" + name + "_list").value_or("").empty()) << name;
  }
  EXPECT_EQ(master.All<LocalizeScriptMstRecord>().at(0).EN, "Weapon Type");
  EXPECT_EQ(master.All<LocalizeServerMstRecord>().at(0).GameKey, "Server/config.clientResourceManagement.popupMessage");
}

}  // namespace Standin
