/*
 * Loads what the quest screens show, decides where a failure takes the player, and picks the area
 * to open from the level stored on the device. Most loaders pass OnError to the repository or
 * call, so an empty result means that the player is already being led to the quest menu. The level
 * is stored for each map group: one method finds the matching area for it, and two others fall
 * back to the normal level when the hard one isn't open. The header updates wait for data first
 * and then check that the header still exists.
 */
#include "game/controller/quest_out_battle/QuestOutBattleControllerExtension.h"

#include "framework/common/KorvoCoroutine.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerApiExtension.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/deck/DeckRepositories.h"
#include "game/model/item/BoostItemContainerModel.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/model/user/UserGameProgressModel.h"
#include "game/net/deck/DeckApi.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"
#include "game/view/common/popup/PopupView.h"
#include "game/view/quest_out_battle/QuestHeaderParts.h"

namespace Varek::ControllerExtension::QuestOutBattle {

namespace {

// The shared end of all the error handlers here, which differ only in the scene that they leave
// for.
void ShowErrorThen(const QuestOutBattleControllerExtension::Errors& errors, Callback<> leave) {
  // Without errors there is nothing to read, so the player leaves at once and no popup is opened.
  if (errors.empty()) return leave();
  const auto screen = BaseController::Instance();
  screen->OnShowErrorPopup(errors, leave);
  // Has to follow the line that shows the popup, since the action is attached to the last one.
  // Closing the popup and pressing the back key then both run the same leave, so neither way
  // strands the player on a screen without data.
  screen->AddAndroidBackKeyActionToLastPopup(
      [screen, leave] { screen->OnHidePopup(screen->GetCurrentPopupView(), leave); });
}

// The level belongs to the map's group, so all maps of one group share it.
QuestLevelType StoredLevelOf(const VarekQuestMapMstModel& map) {
  return QuestUserStoredEventMapDataModelRepository::GetByQuestMapGroupType(map.MapGroup()).QuestLevelType();
}

// Gives the area that is selected afterwards.
int FallBackToNormalLevel(const VarekQuestMapMstModel& map, int questAreaMstId) {
  // Must come before the lookup below, which reads the stored level. With Hard still stored, it
  // would lead to the hard area again.
  QuestUserStoredEventMapDataModelRepository::Upsert(map.MapGroupNum(), QuestLevelType::Normal);
  const int normalAreaMstId = QuestOutBattleControllerExtension::GetQuestAreaMstIdConsideringLocalData(questAreaMstId);
  // The selection is stored too, so that it and the level agree. If no normal counterpart is
  // found, this is the id that was passed in.
  QuestUserStoredDataModelRepository::SetQuestAreaMstId(normalAreaMstId);
  return normalAreaMstId;
}

}  // namespace

Ref<QuestOutBattleControllerExtension> QuestOutBattleControllerExtension::Of(Component& screen) {
  return screen.GetObject().NeedComponent<QuestOutBattleControllerExtension>();
}

void QuestOutBattleControllerExtension::OnError(const Errors& errors) {
  ShowErrorThen(errors, TransitionToQuestMenuScene);
}
void QuestOutBattleControllerExtension::OnEventsLocked() {
  // No call has failed here. The message is put into a list as its only reason, so the popup and
  // the way to the menu are those of a server error.
  OnError({{.reason = UserMiniTutorialDataModelRepository::GetMiniTutorialModel().QuestEventDisableMessage()}});
}
void QuestOutBattleControllerExtension::OnErrorJoinBattle(const Errors& errors) {
  ShowErrorThen(errors, TransitionToQuestUnitTopScene);
}
void QuestOutBattleControllerExtension::OnErrorEventMap(const Errors& errors) {
  ShowErrorThen(errors, TransitionToQuestEventTopScene);
}
void QuestOutBattleControllerExtension::OnMapMissing() {
  // Handled like a failed call, but it leads to the events' top and not to the quest menu.
  OnErrorEventMap({{.reason = LocalizationManager::Localize(934258, "このイベントの地図を表示できません。")}});
}
void QuestOutBattleControllerExtension::OnErrorAfterRaid(const Errors& errors) {
  ShowErrorThen(errors, TransitionToMypageFromResultScene);
}

RoutineOf<Ptr<UserModel>> QuestOutBattleControllerExtension::GetUserModel() {
  return UserModelRepository::GetUserData(OnError);
}

RoutineOf<Loaded<Ptr<QuestMapModel>>> QuestOutBattleControllerExtension::GetMapModelList(
    QuestMapGroupType doReleaseEffectMapGroupType) {
  const auto maps = co_await QuestMapDataModelRepository::GetModelList(OnError);
  if (!maps) co_return std::nullopt;
  co_return QuestMapModelFactory::CreateList(*maps, doReleaseEffectMapGroupType);
}

RoutineOf<Ptr<QuestAreaMapInfo>> QuestOutBattleControllerExtension::GetAreaDataModelList(int questMapMstId) {
  return QuestAreaDataModelRepository::GetModelListByQuestMapMstId(questMapMstId, OnError);
}

RoutineOf<Ptr<QuestStageListInfo>> QuestOutBattleControllerExtension::GetStageDataModelList(int questAreaMstId) {
  const auto info = co_await QuestVarekStageDataModelRepository::GetModelListByQuestAreaMstId(questAreaMstId, OnError);
  // The info carries the data and the models made from it. The models are filled in here, so
  // whoever takes the info from this method finds both; a null info is passed on as it is.
  if (info) info->questVarekStageModels = QuestVarekStageModelFactory::CreateList(info->questVarekStageDataModels);
  co_return info;
}

// One after the other: the player's row is nearly always at hand, and two failures would be two popups.
RoutineOf<Ptr<QuestStageMenuModel>> QuestOutBattleControllerExtension::InitializeStageDataModel(int questAreaMstId) {
  const auto user = co_await GetUserModel();
  if (!user) co_return nullptr;
  const auto info = co_await GetStageDataModelList(questAreaMstId);
  if (!info) co_return nullptr;
  const auto model = QuestStageMenuModelFactory::Create(
      info->questAreaMstId, info->canHardMode, info->boostCharacterName, info->questVarekStageModels, user, info);
  // The two fetches above send the player away through OnError when they fail. Here both have
  // succeeded and no handler has run, so this method has to leave by itself, without a popup.
  if (!model) TransitionToQuestMenuScene();
  co_return model;
}

RoutineOf<Ptr<QuestStageRewardModel>> QuestOutBattleControllerExtension::GetStageRewardDetail(int questStageMstId) {
  const auto answer = co_await QuestOutBattleApi::GetStageReward({questStageMstId}, {}, OnError);
  if (!answer) co_return nullptr;
  co_return QuestStageRewardModelFactory::Create(*answer);
}

RoutineOf<std::optional<GetStageDataContainer>> QuestOutBattleControllerExtension::GetStageData(int questStageMstId) {
  const auto answer = co_await QuestOutBattleApi::GetStageData({questStageMstId}, {}, OnError);
  if (!answer) co_return std::nullopt;
  co_return GetStageDataContainer::Of(*answer);
}

RoutineOf<Loaded<int>> QuestOutBattleControllerExtension::GetBonusDeckList(int questAreaMstId) {
  const auto answer = co_await DeckApi::GetBonusDeck({questAreaMstId}, {}, OnError);
  if (!answer) co_return std::nullopt;
  co_return answer->deckDataIdList;
}

RoutineOf<Loaded<Ptr<DeckModel>>> QuestOutBattleControllerExtension::GetDeckModelList() {
  return DeckModelRepository::GetDeckModelList(OnError);
}

RoutineOf<Loaded<Ptr<CharacterModel>>> QuestOutBattleControllerExtension::GetCharacterModelList() {
  return CharacterModelRepository::GetCharacterModelList(OnError);
}

RoutineOf<Ptr<CardModel>> QuestOutBattleControllerExtension::GetAvatarCardModel() {
  return CardModelFactory::CreateQuestAvatarWeaponCardModel();
}

RoutineOf<std::map<int, SpritePtr>> QuestOutBattleControllerExtension::GetCharacterSpriteDictionary(
    Jobs jobs, std::vector<VarekQuestAreaGroupMstModel> places) {
  // Shared, because the callbacks below write into it; each of them captures a copy of the
  // pointer.
  const auto sprites = MakePtr<std::map<int, SpritePtr>>();
  std::vector<TaskHandle> loads;
  for (const auto& place : places) {
    const int uniqueId = place->characterUniqueId;
    const auto job = std::ranges::find(jobs, uniqueId, [](const auto& each) { return each->CharacterUniqueId(); });
    // The null entry reserves the place and sorts out duplicates: for the ids 5, 5 and 8 the
    // second 5 isn't inserted and only two loads start. The job is checked first, so a character
    // without one gets no entry at all.
    if (job == jobs.end() || !sprites->emplace(uniqueId, nullptr).second) continue;
    // The handle is kept and not awaited here, so a load needn't wait for the one before it. The
    // entry already exists, so at() finds it.
    loads.push_back(KorvoCoroutine::Process(CharacterAssetLoader::LoadCharacterSSprite(*job),
                                            [=](const SpritePtr& sprite) { sprites->at(uniqueId) = sprite; }));
  }
  // The map may be handed out only after every load has ended; until then entries can still be
  // null.
  for (const auto& load : loads) co_await load;
  co_return *sprites;
}

RoutineOf<Loaded<QuestFriendDataModel>> QuestOutBattleControllerExtension::GetJoinSettingFriendDataModelList() {
  // This has to run first: it renews the rows of those who are still friends and deletes the
  // others, and only then do the stored rows fit the settings. Its failure has already been
  // handled by OnError.
  if (!co_await QuestOutBattleControllerApiExtension::UpdateQuestJoinFriend()) co_return std::nullopt;
  co_return QuestFriendDataModelRepository::GetAll();
}

Routine QuestOutBattleControllerExtension::UpdateHeaderUser(Ref<QuestHeaderParts> questHeaderParts,
                                                            int overrideUserRank) {
  const auto user = co_await UserModelRepository::GetUserData();
  // The header is checked after the wait, as it may have gone with its screen meanwhile. No
  // handler is passed, so without an answer it simply keeps what it shows.
  if (user && questHeaderParts) questHeaderParts->SetUserInfo(*user, overrideUserRank);
}

RoutineOf<Ptr<BoostItemContainerModel>> QuestOutBattleControllerExtension::UpdateHeaderBoostItem(
    Ref<QuestHeaderParts> questHeaderParts) {
  // The factory below takes no arguments and builds from what is stored, so the items must be
  // there first.
  if (!co_await ItemDataModelRepository::GetItemModelList()) co_return nullptr;
  const auto boosts = BoostItemContainerModelFactory::Create();
  // A header that has gone only skips the display; the caller still gets the boosts. Null means
  // that the items couldn't be had.
  if (questHeaderParts) questHeaderParts->SetBoostItem(*boosts);
  co_return boosts;
}

bool QuestOutBattleControllerExtension::ExistsLocalUserQuestData() {
  return QuestUserStoredDataModelRepository::Get().HasInitializedJoinFriendSetting();
}

QuestMapCategory QuestOutBattleControllerExtension::GetMapCategory(int questAreaMstId) {
  const auto map = VarekQuestMapMstModelRepository::GetByQuestAreaMstId(questAreaMstId);
  // An area without a known map counts as normal.
  return map ? map.MapCategory() : QuestMapCategory::Normal;
}

bool QuestOutBattleControllerExtension::IsSpaceStarwispsStage(int questStageMstId) {
  return ConfigRepository::Get<Config::SpaceStarwispsConfigModel>().IsTargetStage(questStageMstId);
}

// Swaps an event area for one of the same map group at the stored level. If the area lies in the
// group's normal map and Hard is stored, the result is the first area of its hard map, whichever
// area was passed in. Whenever no such counterpart exists, the given id comes back, so the result
// can be used without a check.
int QuestOutBattleControllerExtension::GetQuestAreaMstIdConsideringLocalData(int questAreaMstId) {
  const auto map = VarekQuestMapMstModelRepository::GetByQuestAreaMstId(questAreaMstId);
  if (!map || map.MapType() != QuestMapType::Event) return questAreaMstId;
  const QuestLevelType level = StoredLevelOf(map);
  // The area is already on the stored level; going on would swap it for its own map's first area.
  if (level == map.MapGroupLv()) return questAreaMstId;
  const auto other =
      VarekQuestMapMstModelRepository::GetByMapTypeAndGroupAndLevel(QuestMapType::Event, map.MapGroup(), level);
  if (!other) return questAreaMstId;
  const auto areas = VarekQuestAreaMstModelRepository::GetListByQuestMapMstId(other->questMapMstId);
  return areas.empty() ? questAreaMstId : areas.front()->questAreaMstId;
}

// Gives 0 when nothing has to change, otherwise the area to open instead. In that case the stored
// level and selection have already been changed, so the caller has to load the new area.
int QuestOutBattleControllerExtension::CheckCanPlayHardMode(const QuestStageMenuModel& model) {
  if (StoredLevelOf(model.varekQuestMapMstModel) != QuestLevelType::Hard || model.canHardMode) return 0;
  return FallBackToNormalLevel(model.varekQuestMapMstModel, model.varekQuestAreaMstModel->questAreaMstId);
}

// Asks the server whether the hard level may be shown before an area is opened. There are three
// outcomes: the same id, the id of the normal area after a fallback, or nullopt when the call has
// failed.
RoutineOf<std::optional<int>> QuestOutBattleControllerExtension::AdjustPlayableAreaIdSequence(int questAreaMstId) {
  const auto map = VarekQuestMapMstModelRepository::GetByQuestAreaMstId(questAreaMstId);
  // The normal level needs no permission, so the call is spared, and likewise for an area without
  // a known map.
  if (!map || StoredLevelOf(map) == QuestLevelType::Normal) co_return questAreaMstId;
  const auto answer = co_await QuestOutBattleApi::GetVarekStageList({.questAreaMstId = questAreaMstId}, {}, OnError);
  if (!answer) co_return std::nullopt;
  co_return answer->isHardView ? questAreaMstId : FallBackToNormalLevel(map, questAreaMstId);
}

void QuestOutBattleControllerExtension::SetLocalMapGroupType(QuestMapGroupType questMapGroupType) {
  using Progress = Model::User::UserGameProgressModelRepository;
  // Progress only moves forward: with a stored group of 3, a call with 2 or 3 changes nothing,
  // while 4 goes on to the next check.
  if (Progress::Get().QuestMapGroupType() >= questMapGroupType) return;
  // A group without maps in the master data isn't stored, as there would be nothing to show for
  // it.
  if (VarekQuestMapMstModelRepository::GetListByMapGroup(static_cast<int>(questMapGroupType)).empty()) return;
  Progress::SetQuestMapGroupType(questMapGroupType);
}

}  // namespace Varek::ControllerExtension::QuestOutBattle
