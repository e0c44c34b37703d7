#include "game/controller/my_page/HomeLoad.h"

#include "common/util/DateUtil.h"
#include "engine/core/Log.h"
#include "framework/adjust/KorvoAdjust.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "game/config/LoadedConfig.h"
#include "game/controller/common/NewDay.h"
#include "game/controller/gvg_out_battle/GvgGrowth.h"
#include "game/controller/my_page/GvgTournamentReminder.h"
#include "game/controller/my_page/MyPageController.h"
#include "game/data/gvg/GvgConfigValue.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/local_push/LocalPushManager.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/guild/GuildModel.h"
#include "game/model/gvg_out_battle/GvgOutBattleTopModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/clean/CleanApi.h"
#include "game/net/config/ConfigApi.h"
#include "game/net/guild/GuildApi.h"
#include "game/net/mst/MstApi.h"
#include "game/net/my_page/MyPageApi.h"
#include "game/net/tutorial/TutorialApi.h"
#include "game/util/Awaited.h"
#include "game/util/notification/NotificationHelper.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"

namespace Varek::Controller::MyPage {

using Data::Gvg::GvgConfigValue;
using Model::GvgOutBattle::CurrentGvgScheduleModel;
using Net::Http::Config::ConfigApi;
using Net::Http::Mst::MstApi;

namespace {

// What the server tells in one answer only. Each step of the arrival takes out what it tells; the rest waits for the
// next visit, as after a failed load or when a banner has led away.
struct Greetings {
  uint32_t userId{};
  std::vector<LoginBonusDataRecord> loginBonusDataList;
  int navigatorTalkMstId{};
  bool isLoseQuestExist{};
  std::vector<int> achievedExtraMissionMstIdList;
};

Greetings& Untold() {
  static auto& greetings = *new Greetings;
  return greetings;
}

void AddUntoldGreetings(MyPageDataModel& information) {
  const Greetings former = std::exchange(Untold(), {});
  if (former.userId != BriscUserInfo::userId) return;
  if (information.loginBonusDataList.empty()) information.loginBonusDataList = former.loginBonusDataList;
  if (information.navigatorTalkMstId == 0) information.navigatorTalkMstId = former.navigatorTalkMstId;
  information.isLoseQuestExist |= former.isLoseQuestExist;
  if (!information.extraMissionInfo) return;
  auto& achieved = information.extraMissionInfo->achievedExtraMissionMstIdList;
  achieved.insert(achieved.begin(), former.achievedExtraMissionMstIdList.begin(),
                  former.achievedExtraMissionMstIdList.end());
}

}  // namespace

void HomeLoad::KeepGreetings() const {
  if (const auto& information = Home().myPageDataModel)
    Untold() = {BriscUserInfo::userId, information->loginBonusDataList, information->navigatorTalkMstId,
                information->isLoseQuestExist, information->AchievedExtraMissionMstIdList()};
}

Routine HomeLoad::Run() {
  bool isLoaded = false;
  try {
    isLoaded = co_await LoadMyPageData();
    if (isLoaded) co_await GoOn();
  } catch (...) {
    LogCurrentException("HomeLoad");
    isLoaded = false;
  }
  if (!isLoaded) co_return co_await TellFailure();
  Home().Arrival().StartTask(FollowDays());  // which outlasts movies and detail screens
}

RoutineOf<bool> HomeLoad::LoadMyPageData() {
  MyPageController& home = Home();
  GvgGrowth::FollowIfDue();
  if (!co_await GetUserData()) co_return false;
  home.worldChat->InitWorldChat();
  if (!co_await LoadInformation() || !co_await LoadCharacter()) co_return false;
  if (ConfigApi::IsConfigOfEarlierDay() && !co_await BeginDay(OnErrorLoadMyPageData())) co_return false;
  const MyPageDataModel& information = *home.myPageDataModel;
  backgroundLoad =
      home.Arrival().StartTask(home.backgrounds->SetBackground(information.switchableBackgroundInfo, isTutorial));

  const auto& mvpAward = information.vozMvpAwardInfo;
  home.Parts().gvgEntryButtons->SetVozMvpAwardButton(mvpAward && mvpAward->isShowMvpButton);
  if (!LoadedConfig::Get<GvgConfigValue>().useCurrentSchedule) {
    co_await LoadGvgViewParams();
  } else if (!co_await LoadGvgSchedule()) {
    co_return false;
  }
  home.Parts().SetUI(information, isGvgTournamentButton);

  co_return !isTutorial || co_await LoadTutorialStep();
}

RoutineOf<bool> HomeLoad::GetUserData() {
  const auto user = co_await UserModelRepository::GetUserData(OnErrorLoadMyPageData());
  if (!user) co_return false;
  isTutorial = user->IsTutorial();
  const int chosen = StoredValueBase::GetValue<Data::MyPage::MyPageCharacterValue>().mypageCharacterMstId;
  mypageCharacterMstId = chosen > 0 ? chosen : user->gvgCharacterMstId;
  areMastersOld = areMastersOld || MstApi::HasAnyFailed() || ConfigApi::IsConfigOfEarlierDay();
  co_return !(isTutorial || areMastersOld) || co_await RefreshMasters();
}

// The login fetches few tables for a player in the first run, and goes on when a changed one hasn't come. Others stay
// logged in for days, and offers come again.
RoutineOf<bool> HomeLoad::RefreshMasters() {
  const bool isComplete = co_await Common::NewDay::FetchTables(OnErrorLoadMyPageData());
  areMastersOld = !isComplete || MstApi::HasAnyFailed();
  co_return isComplete;
}

RoutineOf<bool> HomeLoad::LoadInformation() {
  const auto answer = co_await MyPageApi::GetMyPageInfo({}, OnErrorLoadMyPageData());
  if (!answer) co_return false;
  auto& information = Home().myPageDataModel.emplace(MyPageDataModel{*answer});
  AddUntoldGreetings(information);
  // Announced once, so they are kept whatever fails after this.
  if (information.movieResourceMstIds) LoginMovies::SetLoginMovie(*information.movieResourceMstIds);
  if (information.GuildData().GuildDataId() != GuildModelRepository::GetOwn()->GuildDataModel().GuildDataId()) {
    if (!co_await GuildApi::GetGuildData({}, OnErrorLoadMyPageData())) co_return false;
  } else if (information.guildData) {
    GuildModelRepository::Update(*information.guildData);  // its name and hours may be new
  }
  co_await Home().AsyncUpdateHeader();
  // Who was expelled while away isn't called to the former guild's battles.
  if (!NotificationHelper::CheckGuildNotification())
    LocalPushManager::Instance().RemoveGvgBattleStartTimeLocalNotifications();
  co_return true;
}

// Who stays logged in for days learns of the guilds' new tournament, of the own guild's final and its new hours, too.
// The guild comes first, as the configuration tells the day.
RoutineOf<bool> HomeLoad::BeginDay(ApiErrors onError, ApiOptions options) {
  if (!co_await GuildApi::GetGuildData({}, onError, options)) co_return false;
  const auto config = co_await ConfigApi::GetConfig({}, onError, options);
  if (!config) co_return false;
  LoadedConfig::SetLoadedConfig(*config);
  co_await Home().AsyncUpdateHeader();  // counts to its battles
  co_return true;
}

RoutineOf<bool> HomeLoad::LoadCharacter() {
  if (!co_await CharacterModelRepository::GetCharacterModelList(OnErrorLoadMyPageData())) co_return false;
  const auto job = Home().characterModel = CharacterModelRepository::GetDataOrMstByCharacterMstId(mypageCharacterMstId);
  if (!job) co_return true;  // the masters don't have it: its place stays empty
  Home().spineContainer->Show(job->CharacterMstId());
  Home().myPageFadeView->SetMyPageOpenStory(*job);
  co_return true;
}

RoutineOf<bool> HomeLoad::LoadGvgSchedule() {
  const bool isOld = DateUtil::GetElapsedTimeSince(CurrentGvgScheduleModel::lastGetTime).TotalSeconds() >
                     LoadedConfig::Get<GvgConfigValue>().getCurrentSchedulePollingTime;
  if (isOld || !GvgOutBattleTopModelRepository::GetCurrentGvgSchedule())
    if (!co_await GvgOutBattleApi::GetCurrentGvgSchedule({}, OnErrorLoadMyPageData())) co_return false;
  const auto schedule = GvgOutBattleTopModelRepository::GetCurrentGvgSchedule().value_or(CurrentGvgScheduleModel());
  Home().Parts().gvgEntryButtons->SetGvgButton(schedule);
  HeaderCanvas::Instance()->SetCurrentGvgSchedule(schedule);
  GvgTournamentReminder::RegisterGvgTournamentLocalPush(schedule);
  co_return true;
}

// The screen does without them.
Routine HomeLoad::LoadGvgViewParams() {
  const Callback<const GvgTournamentReminder::ViewParams&> take =
      Guarded(this, [this](const GvgTournamentReminder::ViewParams& params) {
        isGvgTournamentButton = params.isGvgTournament > 0;
        GvgTournamentReminder::RegisterGvgTournamentLocalPush(params);
      });
  co_await Util::Finishes([&](Util::OnEnd onEnd) {
    const auto onAnswer = [take, onEnd](const auto* params) {
      onEnd();
      if (params) take(*params);
    };
    GvgOutBattleApi::GetGvgViewParams(onAnswer, [onEnd](const auto&) { onEnd(); }, onEnd);
  });
  Home().Parts().gvgEntryButtons->AsyncSetupGvgButton();
}

RoutineOf<bool> HomeLoad::LoadTutorialStep() {
  constexpr int cleanStep = 5, questStep = 6;
  Home().Parts().statusParts->HideGaugeBar();
  const auto next = co_await Net::Http::Tutorial::TutorialApi::GetNextTutorialMstId({}, OnErrorLoadMyPageData());
  if (!next) co_return false;
  if (next->nextTutorialMstId == cleanStep) Home().myPageTutorialType = MyPageTutorialType::Clean;
  if (next->nextTutorialMstId == questStep) Home().myPageTutorialType = MyPageTutorialType::Quest;
  if (!co_await GetUserData()) co_return false;
  Home().Parts().statusParts->ShowGaugeBar();
  co_return true;
}

Routine HomeLoad::GoOn() {
  static uint32_t lastShownTo = 0;  // whoever begins anew in the same run of the program sees it too
  const uint32_t player = BriscUserInfo::userId;
  MyPageController& home = Home();
  if (home.myPageTutorialType == MyPageTutorialType::Quest && std::exchange(lastShownTo, player) != player) {
    co_await ShowFirstStamina();
  } else if (home.myPageTutorialType == MyPageTutorialType::Clean) {
    home.tutorials->TutorialConversationClean();
    co_await EndOfFrame();
    home.MoveIn();
  } else {
    home.Arrival().Start(backgroundLoad);
  }
}

// Who leaves the screen open overnight sees the header count to the new day's battles. Without an answer nobody is
// troubled: it asks again.
Routine HomeLoad::FollowDays() {
  constexpr double interval = 10;
  for (;;) {
    co_await UnscaledSeconds(interval);
    if (!ConfigApi::IsConfigOfEarlierDay() || !Home().IsUndisturbed()) continue;
    if (co_await BeginDay({}, ApiOptions::Quiet())) areMastersOld = true;
  }
}

Routine HomeLoad::ShowFirstStamina() {
  Home().tutorials->LeaveOnly({}, false);
  co_await EndOfFrame();
  Home().MoveIn();
  KorvoAdjust::TrackEvent("z8qt5n");
  co_await Home().Parts().statusParts->ShowEffectCleanBloodCharge();
  Home().tutorials->TutorialConversationQuest();
  CleanApi::CleanRetire({}, ShowErrors());
}

ApiErrors HomeLoad::OnErrorLoadMyPageData() { return ShowErrors(); }

// Mostly a popup has said what is wrong, and some of those lead to the title. All others end in a new try.
Routine HomeLoad::TellFailure() {
  constexpr int connectionFailedText = 21188;
  co_await NextFrame();
  co_await NextFrame();
  if (Home().IsUndisturbed())
    Home().OnShowPopup(BaseController::CommonOKPopupName,
                       GeneralPopupView::InitData{.description = LocalizationManager::Localize(connectionFailedText)});
  co_await Home().UntilUndisturbed();
  MyPageController::Reload(Home().myPageTutorialType);
}

}  // namespace Varek::Controller::MyPage
