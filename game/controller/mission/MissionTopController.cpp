/*
 * Runs the screen on which missions are listed by tab and their rewards are collected. Open
 * gathers masters, progress, quest stages and the player's jobs into chains, and Init builds the
 * scroll view from them. Later changes take the same path: LoadProgress renews chains, then
 * Refresh rebuilds the lists of the given types. A new day, a refused reward and a received one
 * all lead there. The tab click and the midnight loop share lastRefreshDate, so that whichever
 * comes first does the day's refresh.
 */
#include "game/controller/mission/MissionTopController.h"

#include "common/config/ICommonSeConfig.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/device/Device.h"
#include "framework/common/DefaultContainer.h"
#include "framework/http/util/ServerTime.h"
#include "framework/http/util/UrlString.h"
#include "game/config/LoadedConfig.h"
#include "game/config/mission/MissionDefine.h"
#include "game/controller/april_fool/AprilFoolControllerExtension.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/controller/common/NewDay.h"
#include "game/controller/common/screen/ScreenActions.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerExtension.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/achievement/AchievementManager.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/net/coin/CoinApi.h"
#include "game/net/mission/MissionApi.h"
#include "game/net/user/UserApi.h"
#include "game/util/Awaited.h"
#include "game/util/DebugDialog.h"
#include "game/util/adjust/VarekAdjustHelper.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/mission/MissionDescriptionPopupParts.h"
#include "game/view/mission/MissionRewardResultPopupParts.h"

namespace Varek::Controller::Mission {

SCENE("MissionTop", MissionTopController);

using Model::Mission::MissionMstModelRepository;
using Model::Mission::MissionTitleMstModelRepository;
using Model::Mission::OptionType;
using View::Mission::MissionScrollViewManager;

namespace {

// Values of missionType in the masters, apart from 0, which OffersOf takes for all of them.
constexpr int allTypes = 0, common = 1, daily = 2, event = 3;

std::string Words(const char* text) { return LocalizationManager::LocalizeScript(text); }

// The server tells visits of pages apart by their object.
void CheckPages(const std::vector<MissionMstModel>& missions) {
  // The ids are gathered before any is judged, since a later mission may share the object of an
  // earlier one. With missions 11 and 12 both at object 5, visits[5] holds both and the dialog
  // lists "11, 12, ".
  std::map<int, std::vector<int>> visits;
  for (const auto& mission : missions)
    if (mission.IsUrlTransitionMission()) visits[mission->conditionsObjectId].push_back(mission->missionMstId);
  for (const auto& mission : missions) {
    if (!mission.IsUrlTransitionMission()) continue;
    const auto& ids = visits[mission->conditionsObjectId];
    if (ids.size() < 2) continue;
    std::string list;
    for (const int id : ids) list += std::to_string(id) + ", ";
    // Returning here means one dialog at most, for the first shared object that is met.
    return Util::DebugDialog::Error("MissionMst\nmissionMstId: {0} の\nConditionsObjectIdの値が重複しています", list);
  }
}

}  // namespace

void MissionTopController::Initialize(const BaseInitialData& data) {
  if (const auto* given = data.As<InitialData>()) initial = *given;
}

// --- The way in

Routine MissionTopController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  const auto missions = MissionMstModelRepository::GetMissionMstModelList();
  CheckMasterInfo(missions);
  CheckPages(missions);
  missionTitleMstModel = MissionTitleMstModelRepository::GetMissionTitleMstModelList();
  if (!missions.empty()) CheckMasterInfo(missionTitleMstModel);
  // Init needs both lists, so without either of them nothing more is loaded or built.
  if (missions.empty() || missionTitleMstModel.empty()) co_return;
  // This replaces the whole object, so it has to come before LoadProgress and LoadOwner, which
  // store the progress, the stages and the jobs in it.
  chains = MissionChains(missions);

  co_await CheckAchievements();
  if (!co_await LoadProgress(ShowErrorsAndLeave())) co_return;
  if (!co_await LoadOwner()) co_return;
  Init();
  AprilFoolControllerExtension::Of(*this)->SetupAprilFool(MiniTutorialType::AprilFoolMission);
  co_await NextFrame();
  StartTransitionInAnimation();
  // Started last, as the loop begins from lastRefreshDate, which LoadProgress has set.
  StartTask(AwaitNewDays());
}

// The missions open without an answer, too, once the player has read why there was none.
Routine MissionTopController::CheckAchievements() {
  co_await Util::Succeeds([this](Util::OnEnd onAnswer, Util::OnEnd onRead) {
    AchievementManager::CheckAchievementProgress(onAnswer, ShowErrors(onRead));
  });
  IEventMask::Instance()->Show(MaskType::Transition);
}

RoutineOf<bool> MissionTopController::LoadOwner() {
  // The callback and the wait below share this flag. It lives on the heap because the routine may
  // end for want of characters while the guild's answer is still to come, and the callback must
  // then still have a place to write.
  const auto hasGuildData = std::make_shared<bool>(false);
  // This request runs while the characters load. What counts here is that the answer has come, not
  // what is in it.
  GuildControllerApiExtension::GetOwnGuildModel([hasGuildData](const auto&) { *hasGuildData = true; });
  const auto jobs = co_await CharacterModelRepository::GetCharacterModelList(ShowErrorsAndLeave());
  if (!jobs) co_return false;
  // Several characters of one master count as one job.
  std::set<int> ids;
  for (const auto& job : *jobs) ids.insert(job->CharacterMstId());
  chains.SetJobs(std::move(ids));
  co_await Until([hasGuildData] { return *hasGuildData; });
  co_return true;
}

// The order matters: the view is filled before its missions are organized under titles, and the
// badges come after that because they ask the view what is cleared.
void MissionTopController::Init() {
  missionScrollViewManager->Init();
  missionTabManagerView->SetGuildMissionTab(false);
  Fill(allTypes);
  missionScrollViewManager->OrganizeAll(missionTitleMstModel);
  ShowBadges();
  // Set before Begin, so that a reward reported from there on finds its handler.
  adMovie->onReward = [this] { StartTask(UpdatePurse()); };
  adMovie->Begin(missionScrollViewManager, initial.playedPV);
  OpenTab(FirstTab());
}

// A mission given by id decides first. An id without a master is logged and then ignored, so the
// choice falls to the daily tab after a movie and otherwise to the tab that was asked for.
MissionTabType MissionTopController::FirstTab() const {
  if (initial.missionMstId > 0) {
    if (const auto mission = MissionMstModelRepository::GetByMissionMstId(initial.missionMstId))
      return MissionScrollViewManager::MissionTypeToTabMapping(mission->missionType);
    Log::Error("bannerMstで指定したmissionMstId={}が存在しません！", initial.missionMstId);
  }
  return initial.playedPV ? MissionTabType::MissionDaily : initial.missionTabType;
}

void MissionTopController::OpenTab(MissionTabType tab) {
  // Bar and list have to change together, since collecting all rewards asks the bar for the tab
  // whose list it reads.
  missionTabManagerView->SetCurrentTab(tab);
  missionScrollViewManager->SetActive(tab);
}

ApiErrors MissionTopController::ShowErrorsAndLeave() {
  return ShowErrors([this] { OnTransitionSceneStart(SceneType::Mypage); });
}

// --- The lists

RoutineOf<bool> MissionTopController::LoadProgress(ApiErrors onError) {
  using Stages = Model::QuestOutBattle::QuestVarekStageDataModelRepository;
  // Only this request uses the caller's error handling. The stages below show their own errors and
  // don't make the load fail.
  const auto missions = co_await Model::Mission::MissionDataModelRepository::GetMissionData(std::move(onError));
  if (!missions) co_return false;
  chains.SetProgress(*missions);
  // The areas depend on the progress, so SetProgress comes first.
  for (const int area : chains.QuestAreas()) {
    const auto list = co_await Stages::GetModelListByQuestAreaMstId(area, ShowErrors());
    // A failed area gets an empty list, which also replaces the stages of an earlier load.
    chains.SetStages(area, list ? list->questVarekStageDataModels : MissionChains::Stages());
  }
  // Set only after success. When the load at midnight fails, the old date stays, and the next
  // change of tab tries again.
  lastRefreshDate = ServerTime::JstNow().Date();
  co_return true;
}

// Adds without removing anything, which is why Refresh empties a type before it calls this.
void MissionTopController::Fill(int missionType) {
  for (const auto& [mission, data] : chains.OffersOf(missionType)) {
    if (mission.Has(OptionType::growthSupportPack))
      missionScrollViewManager->SetEventMissionEndTime(mission->missionTitleMstId, data->GetTrancateTime());
    missionScrollViewManager->SetUI(mission, data);
  }
}

// Shows what chains holds at the moment, so LoadProgress has to have succeeded before. The badges
// are renewed once, after the last type.
void MissionTopController::Refresh(const MissionTypes& missionTypes) {
  for (const int type : missionTypes) {
    missionScrollViewManager->RemoveAll(type);
    Fill(type);
    missionScrollViewManager->Organize(type, missionTitleMstModel);
  }
  ShowBadges();
}

void MissionTopController::ShowBadges() {
  for (const auto tab : {MissionTabType::MissionMain, MissionTabType::MissionDaily, MissionTabType::MissionEvent})
    missionTabManagerView->SetTabBadge(tab, missionScrollViewManager->HasClearMission(tab));
}

void MissionTopController::OnMissionTabClick(MissionTabType tab) {
  if (tab == missionTabManagerView->CurrentTab()) return;
  // The tab opens without waiting for this; the lists are replaced when the answer is there.
  if (lastRefreshDate != ServerTime::JstNow().Date()) StartTask(RefreshForNewDay());
  OpenTab(tab);
  RememberTab(tab);
}

// For the way back from where a mission leads. A movie whose reward hasn't come is asked for again then.
void MissionTopController::RememberTab(MissionTabType tab) {
  // Held in a variable because entered points into it.
  const BaseInitialData entry = GetCurrentSceneInitialData();
  const auto* entered = entry.As<InitialData>();
  // The mission's id isn't carried over, since FirstTab would prefer that mission's tab to the
  // remembered one.
  UpdateCurrentInitialData(InitialData{.playedPV = entered && entered->playedPV, .missionTabType = tab});
}

// At midnight in Japan the missions begin anew before the player's eyes. Who is busy sees it when that is over.
Routine MissionTopController::AwaitNewDays() {
  // day is the date already dealt with. It moves on even when a refresh fails, so the loop then
  // waits for the next midnight instead of asking again at once.
  for (DateTime day = lastRefreshDate;;) {
    co_await Common::NewDay::Await(*this, day);
    day = ServerTime::JstNow().Date();
    // If a tab click after midnight has already refreshed the lists, both dates are equal and the
    // player isn't told twice.
    if (lastRefreshDate != day) co_await RefreshForNewDay();
  }
}

Routine MissionTopController::RefreshForNewDay() {
  const EventMaskCanvasScope mask(MaskType::Scene);
  // Has to be read before Refresh, which replaces yesterday's list with the new one.
  const bool hasEarned = missionScrollViewManager->HasClearMission(MissionTabType::MissionDaily);
  if (!co_await LoadProgress(ShowErrors())) co_return;
  Refresh({daily, event});
  std::string news = Words("日付が変わり、ミッションが新しくなりました。");
  if (hasEarned) news += "\n" + Words("受け取っていない報酬はプレゼントボックスにあります。");
  OnShowPopup(CommonOKPopupName, GeneralPopupData{.description = news});
}

// --- Rewards

void MissionTopController::OnReceiveMultMissionRewardButtonClicked() {
  auto ids = missionScrollViewManager->GetCompletedMissionMstIdList(missionTabManagerView->CurrentTab());
  // With 45 finished missions the first 20 are sent, and the other 25 stay in the list for further
  // presses.
  if (ids.size() > mostReceivedAtOnce) ids.resize(mostReceivedAtOnce);
  if (!ids.empty()) StartTask(Receive(std::move(ids)));
}

// Serves the button of one mission and the one for a whole tab. Without an answer the lists stay
// as they are; a refusal reloads them and shows the server's message, even if that reload fails.
Routine MissionTopController::Receive(std::vector<int> missionMstIds) {
  SoundManager::Instance()->Play(DefaultContainer::Resolve<ICommonSeConfig>()->SeLoginBonus());
  const EventMaskCanvasScope mask(MaskType::Scene);
  const auto answer = co_await MissionApi::GetMissionReward({missionMstIds}, {}, ShowErrors());
  if (!answer) co_return;
  if (!answer->success) {
    // What was refused may have ended, or begun anew.
    if (co_await LoadProgress({})) Refresh({common, daily, event});
    co_return OnShowPopup(CommonOKPopupName, GeneralPopupData{.description = answer->message});
  }
  VarekAdjustHelper::OnMissionGet(missionMstIds);
  co_await UpdatePurse();
  // A task of its own, so that this routine ends and its mask goes with it.
  StartTask(RefreshAfterReceiving(std::move(missionMstIds)));
}

// The rewards are booked whatever becomes of this.
Routine MissionTopController::RefreshAfterReceiving(std::vector<int> missionMstIds) {
  // Asking again repeats only the load of the progress, not the receiving, so the player may do so
  // as often as needed. The ids are copied into the button's action because this routine is over
  // when it is pressed.
  if (co_await LoadProgressBehindMask()) {
    Refresh({common, daily, event});  // missions of other types may count the received ones
    co_await LetNavigatorsTalk(missionMstIds);
    co_return ShowReceived(missionMstIds);
  }
  OnShowPopup(CommonQuestionPopupName,
              GeneralPopupData{
                  .description = Words("ミッションデータを取得できませんでした。\n") + Words("再度、取得をしますか？"),
                  .okAct = [=, this] { StartTask(RefreshAfterReceiving(missionMstIds)); },
                  .cancelAct = [this] { OnTransitionSceneStart(SceneType::Login); }});
}

// A separate routine keeps the mask to the load alone. It is gone before the navigators talk or
// the question appears.
RoutineOf<bool> MissionTopController::LoadProgressBehindMask() {
  const EventMaskCanvasScope mask(MaskType::Scene);
  co_return co_await LoadProgress({});
}

void MissionTopController::ShowReceived(const std::vector<int>& missionMstIds) {
  auto received = MissionMstModelRepository::GetMissionMstModelList();
  // Keeps the masters' order, not that of the ids.
  std::erase_if(received, [&](const auto& each) { return !std::ranges::count(missionMstIds, each->missionMstId); });
  // Fewer masters than ids means that one is unknown: of three ids with two masters, nothing is
  // listed and the player is sent to the login.
  if (received.size() == missionMstIds.size())
    return OnShowPopup("MissionRewardResultPopupParts", MissionRewardResultPopupParts::InitialData{received});
  Log::Warning("Only {} of {} received missions have a master", received.size(), missionMstIds.size());
  OnShowPopup(CommonOKPopupName, GeneralPopupData{.description = Words("ミッションマスターを取得できませんでした。\n") +
                                                                 Words("TOPへ戻ります。"),
                                                  .okAct = [this] { OnTransitionSceneStart(SceneType::Login); }});
}

// Takes the ids by value, as a reference might not outlive the waits. The talks follow one
// another, and a mission for which Initialize returns false is passed over.
Routine MissionTopController::LetNavigatorsTalk(std::vector<int> missionMstIds) {
  const auto navigators = NavigatorTalkControllerExtension::Of(*this);
  for (const int id : missionMstIds)
    if (navigators->Initialize(NavigatorTalkType::Mission, id)) co_await navigators->WaitEndNavigatorTalk();
}

// Without an answer the header keeps the old balance.
Routine MissionTopController::UpdatePurse() {
  // The result isn't looked at: the user's data is asked for either way, and the header changes
  // only when that comes.
  co_await Util::Succeeds(CoinApi::GetCoinFromGameLib);
  if (co_await Net::Http::User::UserApi::GetUserData()) UpdateCrystalAndGold();
}

// --- One mission

void MissionTopController::OnMissionDetailPopupButtonClick(const MissionMstModel& mission,
                                                           const SpritePtr& rewardIcon) {
  using Define = Config::MissionDefine;
  // Copied out because the calls below run after the player's OK, when the reference to the
  // mission may no longer hold.
  const int objectId = mission->conditionsObjectId;
  if (mission.IsTwitterFollowMission())
    return AskToGoOutside(
        {.description = Define::TwitterFollowMissionConfirmPopupText(),
         .okText = Define::TwitterMissionConfirmOkButtonText(),
         .fontSize = 22},
        [](const auto&... how) { MissionApi::TwitterMission(how...); },
        LocalizationManager::Language() == LanguageType::KR ? Define::TwitterFollowMissionOpenURLForKr()
                                                            : Define::TwitterFollowMissionOpenURL());
  // Here the mission's description is the text to post, so it is escaped before it joins the
  // address.
  if (mission.IsTwitterTweetMission())
    return AskToGoOutside(
        {.description = Define::TwitterTweetMissionConfirmPopupText(),
         .okText = Define::TwitterMissionConfirmOkButtonText()},
        [=](const auto&... how) { MissionApi::TwitterTweetMission({objectId}, how...); },
        Define::TwitterTweetMissionOpenURL() + Korvo::UrlString::Escape(mission->description));
  // Here the description is the address itself. Afterwards the screen is entered anew without
  // another entry in the queue.
  if (mission.IsUrlTransitionMission())
    return AskToGoOutside(
        {.description = Define::UrlTransitionMissionConfirmPopupText(),
         .okText = Define::UrlTransitionMissionConfirmOkButtonText()},
        [=](const auto&... how) { MissionApi::UrlTransitionMission({objectId}, how...); }, mission->description,
        [this] { DoNotAddQueueDataTransitionSceneStart(SceneType::MissionTop, {}); });
  // Most popups' data is held by value, so a column that exists is copied and a missing one
  // becomes nullopt.
  const auto* column = LoadedConfig::GetMissionAdditionalColumnConfig(mission->missionMstId);
  OnShowPopup("MissionDescriptionPopupParts", MissionDescriptionPopupParts::InitialData{
                                                  mission, rewardIcon, column ? std::optional(*column) : std::nullopt});
}

template <class Call>
void MissionTopController::AskToGoOutside(GeneralPopupData question, Call call, std::string url, Callback<> after) {
  // Runs only when the server has answered the call. If the device can't open the address, the
  // page is shown by ShowOutsidePage, which is handed after; otherwise after runs here, if there
  // is one.
  const auto open = Guarded(this, [=, this](const CommonRes&) {
    if (!Device::OpenUrl(url))
      Common::ShowOutsidePage(*this, url, after);
    else if (after)
      after();
  });
  question.okAct = [=, this] { call(open, ShowErrors()); };
  OnShowPopup(CommonQuestionPopupName, question);
}

void MissionTopController::OnGuildMissionDetailPopupButtonClick(const Model::Mission::GuildMissionMstModel& mission,
                                                                const SpritePtr& rewardIcon) {
  OnShowPopup("GuildMissionDescriptionPopupParts", GuildMissionDescriptionPopupView::InitialData{mission, rewardIcon});
}

void MissionTopController::OnMissionTransitionButtonClicked(const Data::Mst::MissionMstRecord& missionMst) {
  QuestOutBattleControllerExtension::Of(*this)->OnMissionTransitionButtonClicked(missionMst);
}

void MissionTopController::WhenMiniTutorialConversationFinished() {
  // Asks first, so that some other popup which happens to be the current one stays open.
  if (AprilFoolControllerExtension::Of(*this)->IsOpenAprilFoolPopup()) OnHidePopup(GetCurrentPopupView());
}

}  // namespace Varek::Controller::Mission
