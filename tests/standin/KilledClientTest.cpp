/*
 * Runs the real client as a process of its own against the test server, kills it in the middle of
 * its work and reads from its data folder what has survived. A Client is made inside server.Run,
 * as it needs the world for its account, then started and killed. The root of DataFolders belongs
 * to the whole test process, so it has to point to a client's folder before that client's files
 * are looked up. The program is found through /proc, which ties these tests to Linux.
 */
#include <signal.h>
#include <spawn.h>
#include <sys/wait.h>

#include <filesystem>
#include <list>

#include "common/config/IAppResourceConfig.h"
#include "common/data/Rdb.h"
#include "engine/data/MessagePack.h"
#include "engine/data/RecordJson.h"
#include "engine/device/Device.h"
#include "framework/common/DefaultContainer.h"
#include "framework/sqlite/SQLiteRepository.h"
#include "framework/sqlite/SQLiteTable.h"
#include "game/data/mst_version_summary/MstVersionSummaryRecord.h"
#include "game/net/mst/MstTable.h"
#include "partner/Identity.h"
#include "standin/player/FirstRun.h"
#include "standin/player/PlayerRecords.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;
using Data::MstVersionSummary::MstVersionSummaryRecord;
using Net::Http::Mst::MstRoute;

namespace {

// The program itself, with a data folder of its own, on the way through the title.
class Client {
 public:
  // Gives the server's account and the identity file the same uuid and key, so the client starts
  // as a player who is known already. The root of DataFolders stays at this folder afterwards,
  // until another client is made or a test moves it.
  Client(World& world, const std::string& uuid) : uuid(uuid), folder(testing::TempDir() + "/" + uuid) {
    Player& player = world.FindOrAdd(uuid);
    player.account.signingKey = "key of " + uuid;
    UserDataOf(player).gameStatus = 10;
    AgreeToLegalDocuments(player);
    DataFolders::SetRoot(folder);
    const HolvetGameLib::Identity identity{uuid, player.account.signingKey, Device::Identifier()};
    WriteFile(DataFolders::PartnerIdentityFile(), ToJson(identity).Write());
    WriteFile(SettingsFile(), R"({"CountryCode": 840, "AccessServerType": 1})");
  }

  void Start(const std::string& deployment, const std::vector<const char*>& walk = {"--tap", "topStartParts"}) {
    setenv("SDL_VIDEODRIVER", "dummy", true);  // it draws nothing
    const std::string program = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "client";
    // The array only borrows its strings, so all of them have to live until posix_spawn has
    // returned.
    std::vector<const char*> arguments{program.c_str(), "--data", folder.c_str(), "--deployment", deployment.c_str(),
                                       "--size",        "75x134", "--shots",      folder.c_str()};
    arguments.insert(arguments.end(), walk.begin(), walk.end());
    // posix_spawn reads the arguments up to a null pointer, so this has to come last.
    arguments.insert(arguments.end(), {"--wait", "600", nullptr});
    ASSERT_EQ(posix_spawn(&process, program.c_str(), nullptr, nullptr, const_cast<char**>(arguments.data()), environ),
              0)
        << "is the target client built?";
  }
  // SIGKILL cannot be caught, so the client has no chance to finish a write or close a file. The
  // wait makes sure that it is gone before anyone reads its folder. This needs a successful Start,
  // since a process of 0 would mean the caller's own group.
  void Kill() {
    kill(process, SIGKILL);
    waitpid(process, nullptr, 0);
  }

  std::string SettingsFile() const { return folder + "/settings/preferences.json"; }

  const std::string uuid, folder;

 private:
  pid_t process = 0;
};

// As the store has them after the end of the process that wrote them.
AnyRows StoredRows(const AnyRows& rows) {
  const auto files = DefaultContainer::Resolve<LuskoCommon::IAppResourceConfig>();
  const std::string file = files->GetLocalDBFileCachePath(rows.Record());
  // A store that was never written counts as one without rows.
  if (!std::filesystem::exists(file)) return rows;
  SQLiteConnection connection = SQLiteRepository::DirectOpenForRead(file);
  SQLiteTable(connection, rows.Record()).Read({}, [&] { return rows.Append(); });
  return rows;
}

}  // namespace

struct KilledClientTest : StandinFixture {
  std::string DeploymentFile() const {
    const std::string file = testing::TempDir() + "/deployment.json", address = server.Deployment().us.gameServer;
    // Takes what follows the last colon, so an address that ends in ":8123" gives 8123.
    const int port = ParseInt(address.substr(address.rfind(':') + 1)).value();
    WriteFile(file, Korvo::Deployment::TextWithPort("deployment/local.json", port));
    return file;
  }
  // Gives how many tables the client holds.
  size_t CheckTablesOf(const Client& client) {
    // The client made last has left the root at its own folder, which need not be this one.
    DataFolders::SetRoot(client.folder);
    const auto versions = StoredRows(AnyRows::Make<MstVersionSummaryRecord>()).As<MstVersionSummaryRecord>();
    server.Run([&](World& world) {
      // Only tables with a stored version are compared. One that was cut off may be missing or
      // partial, but then it must have no version, or the client would take it for current and not
      // fetch it again.
      for (const auto& version : versions) {
        const MstRoute& route = *MstRoute::Find(version.mstTableId);
        // The packed rows begin with the header of their array, so its count tells how many were
        // sent without unpacking them.
        const uint32_t sent = PackReader(world.Master().Tables().at(route.Name()).rows).Next().count;
        EXPECT_EQ(StoredRows(route.makeRows()).All().count, sent) << client.uuid << " " << route.Name();
      }
    });
    return versions.size();
  }
  size_t TablesSentTo(const std::string& uuid) const {
    const auto sent = server.requests.All("/api/mst/get_*");
    return static_cast<size_t>(std::ranges::count(sent, uuid, &LoggedRequest::uuid));
  }
};

TEST_F(KilledClientTest, NoTableIsEverIncompleteInACurrentVersion) {
  constexpr int atOnce = 5;
  // Five clients make one round; with LONG_TESTS set there are four rounds.
  const int clients = getenv("LONG_TESTS") ? 20 : atOnce;
  const std::string deployment = DeploymentFile();
  size_t held = 0;
  for (int first = 0; first < clients; first += atOnce) {
    std::list<Client> running;
    for (int i = first; i < first + atOnce; i++) {
      server.Run([&](World& world) { running.emplace_back(world, "client" + std::to_string(i)); });
      running.back().Start(deployment);
      // The ASSERT in Start leaves only Start itself, so the failure has to be looked for here.
      if (HasFatalFailure()) return;
    }
    // How many table requests a client must have made before it is killed. The number grows by a
    // tenth of all tables, so each client of a round dies at another point: with 100 tables after
    // 1, 11, 21, 31 and 41 requests.
    size_t tables = 1;
    for (Client& client : running) {
      while (TablesSentTo(client.uuid) < tables) std::this_thread::sleep_for(std::chrono::milliseconds(1));
      client.Kill();
      held += CheckTablesOf(client);
      tables += MstRoute::All().size() / atOnce / 2;
    }
  }
  // Without a single table held, the comparisons above would have proved nothing.
  EXPECT_GT(held, 0u);
}

TEST_F(KilledClientTest, WhatThePlayerHasSetIsOnDiskSoonAfter) {
  // Optional because the client can only be made inside server.Run, where the world is at hand.
  std::optional<Client> client;
  server.Run([&](World& world) {
    client.emplace(world, "ann");
    SkipFirstRun(*world.Find("ann"));
  });
  client->Start(DeploymentFile(), {"--scene", "Option", "--tap", "questCameraZoomSetting/settingSlider"});
  // The client is still running here, so the setting has to reach the disk without an orderly
  // exit.
  while (ReadFile(client->SettingsFile()).value_or("").find("QuestCameraZoomConfigValue") == std::string::npos)
    std::this_thread::sleep_for(std::chrono::milliseconds(100));
  client->Kill();
}

}  // namespace Standin
