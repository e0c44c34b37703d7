/*
 * Loads the master tables from the package and checks that the five localize tables are answered
 * as lists and that two of them hold known texts as typed records.
 */
#include <gmock/gmock.h>

#include "engine/device/DataFolders.h"
#include "game/data/mst/LocalizeMstRecord.h"
#include "standin/MasterData.h"

namespace Standin {

TEST(TextsTest, AreServedAsFiveTables) {
  using namespace Varek::Data::Mst;
  MasterData master(Engine::DataFolders::Package() + "/standin/data/tables");
  for (const char* table : {"image", "prefab", "scene", "script", "server"}) {
    const std::string name = "localize_" + std::string(table) + "_mst";
    // A path without an answer becomes an empty text, so a missing table fails like an empty one.
    EXPECT_FALSE(master.Answer("/api/mst/get_" + name + "_list").value_or("").empty()) << name;
  }
  using testing::Contains, testing::Field;
  EXPECT_THAT(master.All<LocalizeScriptMstRecord>(), Contains(Field(&LocalizeScriptMstRecord::EN, "Weapon Type")));
  EXPECT_THAT(
      master.All<LocalizeServerMstRecord>(),
      Contains(Field(&LocalizeServerMstRecord::GameKey, "Server/config.clientResourceManagement.popupMessage")));
}

}  // namespace Standin
