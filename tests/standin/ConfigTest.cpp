/*
 * Downloads the configuration into LoadedConfig and compares it with the sample data, with the
 * copies kept in the preferences, and with the defaults that stand in for missing sections.
 * Download() is the step most of this rests on: it puts the answer into LoadedConfig, which is
 * shared by the whole program. The last test goes another way and sends notification settings to
 * the server and back.
 */
#include "common/data/SerializeUtil.h"
#include "engine/core/Log.h"
#include "engine/data/RecordJson.h"
#include "engine/device/Preferences.h"
#include "game/config/ConfigRepository.h"
#include "game/config/LoadedConfig.h"
#include "game/net/config/ConfigApi.h"
#include "standin/DataFiles.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek::Net::Http::Config;
using namespace Engine;
using Varek::ConfigRepository;
using Varek::LoadedConfig;

// It stands outside the test because the log listener captures nothing.
static int warnings;

struct ConfigTest : StandinFixture {
  ConfigTest() { LogIn(); }

  // The ASSERT leaves only this function, so a test goes on after a failed download and reports
  // what follows from it too.
  void Download() {
    bool isFinished = false;
    ConfigApi::GetConfig(
        [&](const GetConfigRes& answer) {
          LoadedConfig::SetLoadedConfig(answer);
          isFinished = true;
        },
        [](const auto&) { FAIL(); });
    ASSERT_TRUE(StepUntil([&] { return isFinished; }));
  }
};

// Each section as the store has it.
static Json StoredSections() {
  Json sections = Json::Object();
  // Each section is stored under the full name of its record type, but set here under the name of
  // its field, so that it can be compared with the loaded answer. Every field has to wrap a
  // record, for its element is followed unchecked.
  for (const Field& field : RecordTypeOf<GetConfigRes>()) {
    const RecordType& type = *field.type->element->record;
    const std::string text = Preferences::GetText(type.FullName());
    // Not every section is stored; those without a text are left out instead of appearing empty.
    if (text.empty()) continue;
    const auto section = type.Create();
    LuskoCommon::SerializeUtil::Read(text, section.get(), type);
    sections.Set(field.Name(), ToJson(section.get(), type));
  }
  return sections;
}

TEST_F(ConfigTest, TheWholeConfigurationArrivesAndOutlivesTheRun) {
  // The sample's guild battles are of this day; the server moves them to the present one.
  server.Run([](World& world) { world.SetNow(DateTime(2000, 1, 1)); });
  Download();
  const Json sample = ReadMerged("standin/data/config")["GetConfigRes"];
  const Json loaded = ToJson(LoadedConfig::Answer());
  // With an empty sample the loop below would compare nothing and pass.
  ASSERT_GT(sample.Size(), 60u);
  // The server moves the dates in these sections, so they can't equal the sample and are checked
  // one by one below.
  const std::set<std::string> ownDays{"gvgUltimateConfig", "tournamentConfig", "gvgColosseumSpecialEventConfig",
                                      "missionAdditionalColumnList"};
  for (const auto& [section, content] : sample.Members())
    if (section != "globalNgWordConfig" && !ownDays.contains(section))
      EXPECT_EQ(loaded[section].Write(), content.Write()) << section;
  // These go by the season of the guilds, which began with the server.
  EXPECT_EQ(LoadedConfig::Answer().gvgUltimateConfig->ultimateBattleStartTime, DateTime(2000, 1, 7, 21));
  EXPECT_EQ(LoadedConfig::Answer().tournamentConfig->gvgTournamentTimeTable.size(), 5u);
  EXPECT_EQ(LoadedConfig::Answer().gvgColosseumSpecialEventConfig->startTime, DateTime(2000, 1, 13));
  constexpr int colosseumDays = 25;
  EXPECT_EQ(LoadedConfig::GetMissionAdditionalColumnConfig(colosseumDays)->explanationText,
            "This season: 01/13/2000 and 01/14/2000 (Japan time).");
  EXPECT_THAT(LoadedConfig::Get<GlobalNgWordConfig>().KeywordNgWords,
              testing::ElementsAre("simpleton", "nitwit", "馬鹿野郎"));

  // Saving and reading again stands for a new run: what is compared next has been through the
  // store.
  Preferences::Save();
  Preferences::Reload();
  const Json stored = StoredSections();
  // The answer has more than 60 sections, but only 33 of them are kept.
  EXPECT_EQ(stored.Size(), 33u);
  for (const auto& [section, content] : stored.Members()) EXPECT_EQ(content.Write(), loaded[section].Write());
  EXPECT_EQ(ConfigRepository::Get<Varek::Data::User::UserConfigValue>().staminaRecoverSec, 180);
}

TEST_F(ConfigTest, WhatTheServerLeavesOutHasDefaultsAndOneWarning) {
  Download();
  // Now the server's answer has no section at all. The listener is set after the first download,
  // so only what follows is counted.
  server.Run([](World& world) { world.config.One<GetConfigRes>() = {}; });
  Log::SetListener([](LogLevel level, std::string_view line) {
    warnings += level == LogLevel::Warning && line.find("left out") != line.npos;
  });
  Download();
  // Three sections are read twice, and all six reads together with the download may bring no more
  // than one warning.
  for (int read = 0; read < 2; read++) {
    EXPECT_EQ(LoadedConfig::Get<QuestSkipConfigValue>().questSkipItemUseLimit, 10);
    EXPECT_EQ(LoadedConfig::Get<WorldChatConfigValue>().maxRoomNum, 3);
    EXPECT_TRUE(LoadedConfig::All<PigStageConfig>().empty());
  }
  EXPECT_EQ(warnings, 1);
  // The stored copies of the first download stay.
  EXPECT_EQ(ConfigRepository::Get<Varek::Data::Guild::GuildConfigValue>().guildRank.size(), 6u);
}

TEST_F(ConfigTest, NotificationsAreKeptButForTheSwitchThatNobodySees) {
  GetPushNotificationConfigRes wished, kept;
  wished.isNotification = wished.isGvcNotification = wished.isAutoCardProtect = true;
  bool isFinished = false;
  const auto keep = [&](const GetPushNotificationConfigRes& answer) {
    kept = answer;
    isFinished = true;
  };
  // The settings are asked for only once the update has been answered; sent side by side, the two
  // requests could overtake each other.
  ConfigApi::UpdatePushNotificationConfig(wished, [&](const auto&) { ConfigApi::GetPushNotificationConfig(keep); });
  ASSERT_TRUE(StepUntil([&] { return isFinished; }));
  // This switch was sent as true and comes back as false. All other fields must return as they
  // were sent.
  wished.isGvcNotification = false;
  EXPECT_EQ(ToJson(kept), ToJson(wished));
}

}  // namespace Standin
