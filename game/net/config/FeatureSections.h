#pragma once
#include "common/data/StoredValueBase.h"
#include "framework/http/util/ServerTime.h"
#include "game/Varek.h"

// The sections of the server's configuration for everything but quests.
namespace Varek::Net::Http::Config {

// How patient the connections to the servers are.
struct ConnectionConfigRes {
  bool enable{};    // the next two count
  float timeout{};  // seconds
  int retry{};
  bool disableReflectorReconnect{};
  int reflectorTimeout{};  // seconds

  RECORD(ConnectionConfigRes, enable, timeout, retry, disableReflectorReconnect, reflectorTimeout)
};

struct MstCdnConfig {
  std::vector<int> targetMstTableIdList;  // master tables that come from the content host

  RECORD(MstCdnConfig, targetMstTableIdList)
};

struct SqlCipherConfig {
  bool disableSqlCipher{};

  RECORD(SqlCipherConfig, disableSqlCipher)
};

struct SystemConfig : StoredValueBase {
  DateTime releaseDateVer59;
  bool autoCacheClearOnDataError{};
  int lowMemoryDeviceThreshold{};  // megabytes

  static SystemConfig Missing() { return {.releaseDateVer59 = DateTime::MaxValue()}; }

  RECORD(SystemConfig, releaseDateVer59, autoCacheClearOnDataError, lowMemoryDeviceThreshold)
};

struct GeneralMessageConfigValue {
  std::string gveEntryOuttimeMessage;  // for who comes to a raid outside its hours

  RECORD(GeneralMessageConfigValue, gveEntryOuttimeMessage)
};

struct MissionAdditionalColumnConfig {
  int missionMstId{};
  std::string calloutText, assetBundleName, resourceName, explanationText;

  RECORD(MissionAdditionalColumnConfig, missionMstId, calloutText, assetBundleName, resourceName, explanationText)
};

struct GvgVersionConfig {
  int version{};

  RECORD(GvgVersionConfig, version)
};

struct GvgTournamentTimeTable {
  int classNo{};
  DateTime battleStartTime, battleEndTime;

  RECORD(GvgTournamentTimeTable, classNo, battleStartTime, battleEndTime)
};

struct TournamentConfig : StoredValueBase {
  int tournamentEventId{};
  std::vector<GvgTournamentTimeTable> gvgTournamentTimeTable;

  RECORD(TournamentConfig, tournamentEventId, gvgTournamentTimeTable)
};

struct GvgColosseumSpecialEventConfig : StoredValueBase {
  DateTime startTime, endTime;
  int announceMstId{};
  std::string infoAssetBundleName, infoResourceName, titleStr, ruleStr;

  RECORD(GvgColosseumSpecialEventConfig, startTime, endTime, announceMstId, infoAssetBundleName, infoResourceName,
         titleStr, ruleStr)
};

struct ReleaseGvgReplayConfig {
  bool isReleaseReplay{};

  RECORD(ReleaseGvgReplayConfig, isReleaseReplay)
};

// The championship's qualifier.
struct VOZQualifierConfig : StoredValueBase {
  int battleDelayTime{};            // seconds that the spectators are behind
  int chatTimeAfterBattleFinish{};  // seconds

  RECORD(VOZQualifierConfig, battleDelayTime, chatTimeAfterBattleFinish)
};

struct VozAppConfig {
  bool showAuthenticationButton{};

  RECORD(VozAppConfig, showAuthenticationButton)
};

struct RaidConfig {
  int eventId{};
  bool isRaidEnableForBattle{};
  std::vector<int> raidBossQuestStageMstIdList;
  int raidQuestAreaMstId{}, raidScenarioQuestAreaMstId{};
  std::vector<int> raidEncounterQuestAreaMstIdList, raidBonusCardUniqueIdList;

  RECORD(RaidConfig, eventId, isRaidEnableForBattle, raidBossQuestStageMstIdList, raidQuestAreaMstId,
         raidScenarioQuestAreaMstId, raidEncounterQuestAreaMstIdList, raidBonusCardUniqueIdList)
};

struct RiceEventConfig : StoredValueBase {
  DateTime startTime, endTime;
  int mypageBackgroundDustEffectId{}, mypageMiniTutorialId{}, cleanMiniTutorialId{};

  // By the clock of the player's own place: the event begins at the same hour everywhere.
  bool IsEventTime() const {
    const DateTime now = ServerTime::Now();
    return startTime < now && now < endTime;
  }

  RECORD(RiceEventConfig, startTime, endTime, mypageBackgroundDustEffectId, mypageMiniTutorialId, cleanMiniTutorialId)
};

struct TavrelCampaignPeriod {
  int campaignId{};
  DateTime startTime, endTime;

  RECORD(TavrelCampaignPeriod, campaignId, startTime, endTime)
};

struct TavrelConfig : StoredValueBase {
  std::string viewUrl, broadcastUrl;
  std::vector<TavrelCampaignPeriod> campaignPeriodList;

  RECORD(TavrelConfig, viewUrl, broadcastUrl, campaignPeriodList)
};

struct AppIdDependOnTerminalConfig {
  std::string ios, android, windows;

  RECORD(AppIdDependOnTerminalConfig, ios, android, windows)
};

// A project of the cloud's document database. No setting: its key has no place on the device.
struct FirestoreConfig {
  std::string projectId;
  AppIdDependOnTerminalConfig appId;
  std::string apiKey;

  RECORD(FirestoreConfig, projectId, appId, apiKey)
};

struct PlatformSpecificNgWordConfig {
  std::vector<std::string> ngWords;

  RECORD(PlatformSpecificNgWordConfig, ngWords)
};

struct NgWords {
  std::vector<std::string> ngWords1, ngWords2, ngWords3, ngWords4, ngWords5;

  RECORD(NgWords, ngWords1, ngWords2, ngWords3, ngWords4, ngWords5)
};

// Words that nobody may write.
struct GlobalNgWordConfig {
  NgWords regularExpressionNgWords, keywordNgWords;
  // The lists of each in one, every word once. The client joins them when the configuration comes.
  std::vector<std::string> RegularExpressionNgWords, KeywordNgWords;

  RECORD(GlobalNgWordConfig, regularExpressionNgWords, keywordNgWords, RegularExpressionNgWords, KeywordNgWords)
};

struct WorldChatRoomList {
  std::string name;
  int flag{};

  RECORD(WorldChatRoomList, name, flag)
};

struct WorldChatConfigValue {
  int maxRoomNum{};
  std::vector<WorldChatRoomList> roomList;

  static WorldChatConfigValue Missing() { return {.maxRoomNum = 3}; }

  RECORD(WorldChatConfigValue, maxRoomNum, roomList)
};

struct AdConfigValue {
  int intervalSec{};

  RECORD(AdConfigValue, intervalSec)
};

struct SerialCodeConfig {
  bool viewButton{};

  RECORD(SerialCodeConfig, viewButton)
};

struct CommemorativeMaterialItemMstConfig {
  std::vector<int> commemorativeMaterialItemMstIds;

  RECORD(CommemorativeMaterialItemMstConfig, commemorativeMaterialItemMstIds)
};

struct JobConfig {
  bool isReleasedJobAwakening{};

  RECORD(JobConfig, isReleasedJobAwakening)
};

}  // namespace Varek::Net::Http::Config
