#pragma once
#include "game/data/april_fool/AprilFoolConfigValue.h"
#include "game/data/client_resource_management_config_value/ClientResourceManagementConfigValue.h"
#include "game/data/deck/DeckConfigValue.h"
#include "game/data/guild/GuildConfigValue.h"
#include "game/data/gvg/GvgConfigValue.h"
#include "game/data/navigator_talk/NavigatorTalkConfigValue.h"
#include "game/data/quest_out_battle/QuestConfigValues.h"
#include "game/data/quest_out_battle/QuestMapGroupType.h"
#include "game/data/resource_file/ResourceFileConfigValue.h"
#include "game/data/space_starwisps/SpaceStarwispsConfigValue.h"
#include "game/data/store_url/StoreUrlConfigValue.h"
#include "game/global/language/LocalizationManager.h"

namespace Engine {
struct Sprite;
}

// The sections of the server's configuration that answer more than their fields say. ConfigRepository::Get gives them.
namespace Varek::Config {

// A band of total power that a guild may look for.
struct InvitationTotalPowerTypeModel {
  int Index{};
  std::string Text;  // in the player's language
};

class GuildConfigModel : public Data::Guild::GuildConfigValue {
 public:
  // The choices of the forms in the player's language.
  std::vector<std::string> SubscriptionGvgJoinTypeList() const { return Localized(subscriptionGvgJoinType); }
  std::vector<std::string> SubscriptionActionTypeList() const { return Localized(subscriptionActionType); }
  std::vector<std::string> SubscriptionStyleTypeList() const { return Localized(subscriptionStyleType); }
  std::vector<std::string> InvitationGvgJoinTypeList() const { return Localized(invitationGvgJoinType); }
  std::vector<std::string> InvitationGuildRankTypeList() const { return Localized(invitationGuildRankType); }
  std::vector<std::string> InvitationActionTypeList() const { return Localized(invitationActionType); }
  std::vector<std::string> InvitationAffiliatedTypeList() const { return Localized(invitationAffiliatedType); }
  std::vector<InvitationTotalPowerTypeModel> InvitationTotalPowerTypeModelList() const;
  std::vector<int> SubscriptionPowerTypeList() const { return subscriptionPowerType; }

  // Ranks are places in guildRank.
  std::vector<std::string> GuildRankList() const { return guildRank; }
  std::map<int, std::string> RankDictionary() const;
  static constexpr int LowestRank = 0;
  int HighestRank() const { return static_cast<int>(guildRank.size()) - 1; }
  // Counted from the highest; what is no rank comes behind all of them.
  int ReverseRankIndex(int source) const;

  // Groups of battle hours; only the time of day counts.
  std::vector<std::vector<DateTime>> RecommendGuildBattleTimeDblList() const;

  // A screen sets it on its own copy, for the popup in which a guild is founded.
  std::shared_ptr<const Sprite> GuildCountryFlag;

 private:
  static std::vector<std::string> Localized(std::vector<std::string> texts);
};

// When slots start is told by the clock of the player's device.
struct GvgConfigModel : Data::Gvg::GvgConfigValue {
  std::vector<DateTime> GvgConvertStartTimeList() const;
  std::vector<std::string> GvgTimeTableStringList() const;   // "21:00"
  Data::Gvg::GvgTimetable GetGvgTimetable(int index) const;  // an empty one when there is none
  std::vector<Data::Gvg::GvgTimetable> GvgTimetable() const { return timetable; }
  auto GvgComboList() const { return comboList; }
  // The bit by which guilds remember the slot that starts then; 0 when none does.
  int GetGvgTimeType(DateTime time) const;
};

struct DeckConfigModel : Data::Deck::DeckConfigValue {
  std::string IsGvgDeckMessage() const { return LocalizationManager::LocalizeServer(isGvgDeckMessage); }
  std::string IsGvgSubSetMessage() const { return LocalizationManager::LocalizeServer(isGvgSubSetMessage); }
};

struct QuestEnemyConfigModel : Data::QuestOutBattle::QuestEnemyConfigValue {
  std::string GetKindNameByKindId(int kindId) const;
};

// What a character says and shows on the maps; empty where the server has nothing for them.
struct QuestAreaWindowTextConfigModel : Data::QuestOutBattle::QuestAreaWindowTextConfigValue {
  using MapGroup = Model::QuestOutBattle::QuestMapGroupType;

  std::string GetText(int characterUniqueId, MapGroup mapGroup) const;
  void GetIconAssetBundleName(int characterUniqueId, MapGroup mapGroup, std::string& assetName,
                              std::string& resourceName) const;
  // Who lost against whom, and in which areas.
  void GetSelectionLoseEffectParam(int characterUniqueId, MapGroup mapGroup, int& firstLoseId, int& firstLoseAreaId,
                                   int& secondLoseAreaId, std::string& loseCharacterName) const;
  std::string GetSelectionLoserCharacterName(int characterUniqueId, MapGroup mapGroup) const {
    return GetIcon(characterUniqueId, mapGroup).loseCharacterName;
  }
  // All of these at once.
  Data::QuestOutBattle::QuestAreaIconAssetName GetIcon(int characterUniqueId, MapGroup mapGroup) const;
};

struct NavigatorTalkConfigModel : Data::NavigatorTalk::NavigatorTalkConfigValue {
  std::vector<Data::NavigatorTalk::EffectNavigatorTalkStory> GetEffectNavigatorTalkStoryList(int talkMstId) const;
};

struct SpaceStarwispsConfigModel : Data::SpaceStarwisps::SpaceStarwispsConfigValue {
  bool IsTargetStage(int questStageMstId) const;
  bool IsInfiniteShootingStage(int questStageMstId) const;
};

struct ResourceFileConfigModel : Data::ResourceFile::ResourceFileConfigValue {
  int GetGvgBgmUniqueIdByDayOfWeek(DayOfWeek dayOfWeek) const;
};

struct AprilFoolConfigModel : Data::AprilFool::AprilFoolConfigValue {
  bool IsAprilFoolValid() const;
};

struct ClientResourceManagementConfigModel
    : Data::ClientResourceManagementConfigValue::ClientResourceManagementConfigValue {
  std::string PopupMessage() const;
  std::string PopupMessageWhenReleaseGuild() const;
};

struct StoreUrlConfigModel : Data::StoreUrl::StoreUrlConfigValue {
  std::string Url() const;  // this platform's
};

}  // namespace Varek::Config
