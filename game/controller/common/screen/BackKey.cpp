/*
 * Maps a screen's name to what the back key does there: nothing, a step back in the history, or a
 * move to a fixed screen. The tables are arrays built at compile time, and From searches them in
 * order, the list for going back first and then each route with its target. A caller that gets a
 * target can ask LeadsTo whether some other screen, such as the previous one, already is that
 * target.
 */
#include "game/controller/common/screen/BackKey.h"

#include <algorithm>
#include <array>
#include <span>

namespace Varek::Controller::Common {

namespace {

using enum SceneType;

// Takes the array's length from the number of arguments, so a list can grow without a count to
// keep in step.
template <class... T>
constexpr std::array<SceneType, sizeof...(T)> Scenes(T... scenes) {
  return {scenes...};
}

// From a screen that stands in none of these lists the key leads nowhere; its own arrow does.
constexpr auto back = Scenes(
    BbsThreadList, BbsNewThread, BbsSearchThread, BbsReplyList, CardDetail, CardBaseSelection, CardSelection,
    CustomizeCardSelection, CustomizeSkillList, CharacterDetail, DeckJobSelection, DeckDetail, FriendAdd, FriendList,
    FriendSearchResult, GuildTop, GuildTopOld, GvgTop, GvgResult, GvgResultSelect, GvgRewardList, GvgUserResult,
    HelpSub, ItemShopMain, ItemShopCrystal, ItemShopCrystalHistory, MedalTradeMain, MedalTradeTop,
    NightmareSearchAreaSelect, NightmareSearchMemberSelect, PresentBox, PresentHistory, QuestAreaMenu, QuestEventTop,
    QuestFriendSelect, QuestSetUnitInfo, QuestStageMenu, QuestUnitStandBy, QuestUnitTop, GvgHistory, ItemShopExpand,
    ChatFixedMessage, MuseumTop, MuseumLibraryMenu, MuseumMainStory, UserTitleSelect, GvgEventMainBattleList,
    GvgEventRanking, GvgEventReward, GvgEventTop, GvgEventTitle, ShootingGachaTop, ShootingGachaRewardList,
    ShootingGachaHistoryList, MuseumMovie, GveSummonTop, GveLevelSelection, GveStandBy, GveTop, GveSummonHistory,
    GveBattleHistory, GveReward, GveQuestStageMenu, GveRanking, GveHowToPlay, CharacterBoard, CharacterSelect,
    GvgTournamentTop, GvgTournamentBookieTop, QuestEventMapScroll, MultipleJobSelection, GuildShipCustomize,
    GuildShipPartsTrade, GvgColosseumSpecialEventTop, SupportJobSelection, DeckMultiSupportJobSelection,
    QuestEventMap2D, CharaTalkEventSelect, DrellShootingGachaTop, DrellShootingGachaHistory, DrellShootingGachaReward,
    MuseumGvgMenu, VozGuildTop, VozGuildMemberList, VozTournamentBookieTop, VozTournamentBookieBet,
    VozTournamentBookieHistory, VozTournamentTop, VozProfileTop, VozTournamentSchedule, VozMvpAward, GachaBonusDetail,
    GuildBoxGachaTop, RewardItemList, GachaCountRewardList, FaceDivination, RecycleGachaMaterialSelection);
constexpr auto toMergeMenu =
    Scenes(CardMaterialSelection, CardMerge, CustomizeMenu, StorageMenu, StorageStoreCardSelection,
           StorageRestoreCardSelection, StorageSellCardSelection, Evolution, JobSelection, JobMerge,
           JobLimitBreakSelection, LimitBreak, Sale, JobAwakenedSelection);
constexpr auto toMainMenu = Scenes(Collection, FriendTop, GuildRanking, Help, ItemList, ItemShopTop, Option, Tips,
                                   TransferSetting, ChatStampSettingTop, SerialCodeTop, VozOneTimeToken);
constexpr auto toMypage =
    Scenes(DeckTop, GachaAnimation, MainMenu, MergeMenu, NightmareSearchTop, NotAffiliationGuild, QuestMenu, MissionTop,
           BookieTop, BookieBet, BookieDetail, BookieHistory, BookieHistoryDetail);
constexpr auto toGuildTop = Scenes(GuildConfiguration, GuildMemberList, GuildSearch, GuildTutorialMovie,
                                   JoinInformation, TacticsDescription, GuildTitleHistory);
constexpr auto toQuestEventTop = Scenes(Mystery);
constexpr auto toCustomizeMenu = Scenes(ParameterCustomize, SkillCustomize);

// The lists differ in length, from one entry in toQuestEventTop upwards, so the routes hold them
// as spans. A span owns nothing; these stay valid because the arrays are constants of the
// namespace.
constexpr struct {
  SceneType target;
  std::span<const SceneType> from;
} routes[] = {{MergeMenu, toMergeMenu}, {MainMenu, toMainMenu},           {Mypage, toMypage},
              {GuildTop, toGuildTop},   {QuestEventTop, toQuestEventTop}, {CustomizeMenu, toCustomizeMenu}};

}  // namespace

// A name that is no SceneType becomes None, which stands in no list and so ends as Nowhere.
// "DeckDetail" is found in back and gives Back with no target; "CardMerge" isn't there but in
// toMergeMenu, and gives ToScene with MergeMenu.
BackKey BackKey::From(std::string_view sceneName) {
  const SceneType scene = ValueOf<SceneType>(sceneName).value_or(None);
  // This list is asked first, so a scene entered both here and in a route would go back, and the
  // route would have no effect.
  if (std::ranges::count(back, scene)) return {Way::Back};
  for (const auto& route : routes)
    if (std::ranges::count(route.from, scene)) return {Way::ToScene, route.target};
  return {};
}

// Works on names because the history stores its screens as strings. It has a meaning only for
// ToScene, as From leaves the target at None otherwise.
bool BackKey::LeadsTo(std::string_view sceneName) const {
  if (target == GuildTop && (sceneName == NameOf(GuildTopOld) || sceneName == NameOf(NotAffiliationGuild))) return true;
  return sceneName == NameOf(target);
}

}  // namespace Varek::Controller::Common
