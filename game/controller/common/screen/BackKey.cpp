#include "game/controller/common/screen/BackKey.h"

#include <algorithm>
#include <array>
#include <span>

namespace Varek::Controller::Common {

namespace {

using enum SceneType;

template <class... T>
constexpr std::array<SceneType, sizeof...(T)> Scenes(T... scenes) {
  return {scenes...};
}

// These have no arrow: they lead on by themselves, or ask before they let the player go.
constexpr auto nowhere = Scenes(None, Login, Mypage, TutorialGacha, QuestTutorialController, Novel, CharaTalkEvent,
                                GuildBoxGachaOP, DrellShootingGachaAnimation, DrellShootingGachaResult, GveResult);
constexpr auto toMergeMenu =
    Scenes(CardMaterialSelection, CardMerge, CustomizeMenu, StorageMenu, StorageStoreCardSelection,
           StorageRestoreCardSelection, StorageSellCardSelection, Evolution, JobSelection, JobMerge,
           JobLimitBreakSelection, LimitBreak, Sale, JobAwakenedSelection);
constexpr auto toMainMenu = Scenes(Collection, FriendTop, GuildRanking, Help, ItemList, ItemShopTop, Option, Tips,
                                   TransferSetting, ChatStampSetting, SerialCodeTop, VozOneTimeToken);
constexpr auto toMypage =
    Scenes(DeckTop, GachaAnimation, MainMenu, MergeMenu, NightmareSearchTop, NotAffiliationGuild, QuestMenu, MissionTop,
           BookieTop, BookieBet, BookieDetail, BookieHistory, BookieHistoryDetail);
constexpr auto toGuildTop = Scenes(GuildConfiguration, GuildMemberList, GuildSearch, GuildTutorialMovie,
                                   JoinInformation, TacticsDescription, GuildTitleHistory);
constexpr auto toQuestEventTop = Scenes(Mystery);
constexpr auto toCustomizeMenu = Scenes(ParameterCustomize, SkillCustomize);

constexpr struct {
  SceneType target;
  std::span<const SceneType> from;
} routes[] = {{MergeMenu, toMergeMenu}, {MainMenu, toMainMenu},           {Mypage, toMypage},
              {GuildTop, toGuildTop},   {QuestEventTop, toQuestEventTop}, {CustomizeMenu, toCustomizeMenu}};

}  // namespace

BackKey BackKey::From(std::string_view sceneName) {
  const SceneType scene = ValueOf<SceneType>(sceneName).value_or(None);
  if (std::ranges::count(nowhere, scene)) return {};
  for (const auto& route : routes)
    if (std::ranges::count(route.from, scene)) return {Way::ToScene, route.target};
  return {Way::BackInHistory};
}

bool BackKey::LeadsTo(std::string_view sceneName) const {
  if (target == GuildTop && (sceneName == NameOf(GuildTopOld) || sceneName == NameOf(NotAffiliationGuild))) return true;
  return sceneName == NameOf(target);
}

}  // namespace Varek::Controller::Common
