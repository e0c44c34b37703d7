/*
 * Runs the league's top page, from loading to the ways on. Start fetches the league, the own guild
 * and the player's progress one after another, while the how-to-play pictures load beside them,
 * and moves the page in only when all are there. The button handlers rely on the models that Start
 * has stored. Pages that need the league get its model as initial data, so they needn't fetch it.
 * The ranking popup has a model of its own, which is made when first needed and filled again by
 * each request.
 */
#include "game/controller/gvg_event/GvgEventTopController.h"

#include "engine/core/scene/SceneManager.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/gvg_event/GvgEventInitialData.h"
#include "game/global/language/TextKey.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/net/guild/GuildApi.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common_canvas/BackCanvas.h"
#include "game/view/gvg_event/GvgEventPopups.h"
#include "game/view/gvg_event/ranking/GvgEventGuildRankingParts.h"
#include "game/view/gvg_event/reward/GvgEventRewardPopups.h"

namespace Varek::Controller::GvgEvent {

SCENE("GvgEventTop", GvgEventTopController);

using namespace View::GvgEvent;
using Net::Http::GvgEvent::GvgEventApi;

namespace {

// The how-to-play pages, in their order.
constexpr const char* howToPlayPages[] = {"004", "002", "005", "006"};
// An index into howToPlayPages, here the page "004". Whoever reorders the pages must move it too.
constexpr size_t howToGuildPointPage = 0;

std::string NameOfScene(SceneType scene) { return std::string(NameOf(scene)); }

}  // namespace

// --- Loading

void GvgEventTopController::OnStart() {
  backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
  StartTask(Start());
}

Routine GvgEventTopController::Start() {
  IEventMask::Instance()->Show(MaskType::Transition);
  // The page doesn't move in by itself, so the mask covers it while the requests run.
  const TaskHandle pictures = StartTask(LoadHowToPlaySprites());
  const auto answer = co_await GvgEventApi::GetGvgEventData({}, LeaveAfterError());
  // An empty answer means that the request failed; its error handler already shows why and leads
  // back, so there is nothing left to do here.
  if (!answer) co_return;
  const auto top = MakePtr<GvgEventTopModel>(*answer);
  // Asked before the own guild is fetched, since without a league nothing of it is shown.
  if (top->EventStateType() == Model::GvgEvent::GvgEventStateType::None) co_return co_await LeaveWithoutEvent();
  if (!co_await GuildApi::GetGuildData({}, Guarded(this, &GuildControllerApiExtension::OnErrorToMyPage))) co_return;
  // Read only after GetGuildData has succeeded, as the repository has the current guild from then
  // on.
  ownGuildModel = GuildModelRepository::GetOwn();
  const auto progress = co_await UserMiniTutorialDataModelRepository::GetData(LeaveAfterError());
  if (!progress) co_return;
  hasGuildReleased = progress->HasGuildReleased();
  // Stored only once all requests have succeeded; ShowBackground and AnnounceRewards read it from
  // the member.
  gvgEventTopModel = top;
  co_await ShowBackground();
  // Waits for the pictures started above, so that the how-to-play popup has them as soon as the
  // page can be used.
  co_await pictures;
  gvgEventTopView->SetUI(*top, *ownGuildModel, hasGuildReleased);
  StartTransitionInAnimation();
  AnnounceRewards();
}

// Scene data has the Japanese ones.
Routine GvgEventTopController::LoadHowToPlaySprites() {
  // Sized before the language is checked, so there are four entries in every language. In Japanese
  // they stay null.
  howToPlaySprites.resize(std::size(howToPlayPages));
  if (LocalizationManager::Language() == LanguageType::JP) co_return;
  for (size_t i = 0; i < std::size(howToPlayPages); i++) {
    const std::string page = howToPlayPages[i];
    howToPlaySprites[i] = co_await VarekAssetLoader::LoadSpriteFromAssetBundle(
        "quarn_gvgeventinfomation" + page + "image_" + LocalizationManager::GetLanguageFolderName(),
        "GvgEventInfomation" + page + "Image");
  }
}

// The way back doesn't lead here, where there is nothing to see.
Routine GvgEventTopController::LeaveWithoutEvent() {
  // Start leaves for here before it asks for the progress, so it is fetched now.
  const auto progress = co_await UserMiniTutorialDataModelRepository::GetData(LeaveAfterError());
  if (!progress) co_return;
  if (progress->HasGuildReleased()) {
    // Only a player who has guilds unlocked is sent on to them, and this page leaves the history
    // first. Others get the reason in a popup and go back with its OK.
    RemoveCurrentQueueData();
    co_return OnHeaderGuildButtonClicked();
  }
  IEventMask::Instance()->Hide(MaskType::Scene);
  OnShowPopup(CommonOKPopupName,
              GeneralPopupView::InitData{.description = progress->GuildDisableMessage(),
                                         .okAct = Guarded(this, [this] { OnTransitionSceneBackStart(); })});
}

Routine GvgEventTopController::ShowBackground() {
  using enum Model::GvgEvent::GvgEventStateType;
  // Relies on the order of the enum: BeforeUltimateBattle and whatever follows it count as finals,
  // all before it as preliminaries. The choice is static, so the other screens of the league can
  // use it as well.
  backType = gvgEventTopModel->EventStateType() >= BeforeUltimateBattle ? BackType::GvgEventUltimateBattle
                                                                        : BackType::GvgEventPreliminaryBattle;
  SetViewBackType(backType);
  // Shared with the callback, because a local of the coroutine could be gone when the callback
  // comes. It starts as false.
  const auto isThere = std::make_shared<bool>();
  BackCanvas::Instance()->Init(backType, [isThere] { *isThere = true; });
  // The callback may have come during Init already, and then there is no need to wait.
  if (!*isThere) co_await Until([=] { return *isThere; });
}

void GvgEventTopController::AnnounceRewards() {
  const auto& top = *gvgEventTopModel;
  // One entry in any of the three lists is enough for the popup; only when all are empty is there
  // nothing to announce.
  if (top.gvgUltimateRewardMstList.empty() && top.gvgUltimateRankingRewardMstList.empty() &&
      top.gvgUltimateWinPointRewardMstList.empty())
    return;
  OnShowPopup("GvgEventRewardPopup", GvgEventRewardPopupView::InitialData{gvgEventTopModel});
}

// The server hears of it on OK, not when the popup opens.
void GvgEventTopController::OnClickRewardPopupOkButton() { GvgEventApi::UpdateUserEventCheckDataForGroundColiseum(); }

// --- The entry

void GvgEventTopController::OnEntryConfirmButtonClicked() {
  constexpr TextKey askToEnter{19624}, askToWithdraw{21191};
  // Fixed when the popup opens and captured by okAct, so OK does what the text asked. NotEntry
  // gives true: the question is whether to enter, the notice is shown, and Enter(true) follows.
  // Any other status gives false and withdraws.
  const bool isNotEntry = gvgEventTopModel->EntryStatus() == Model::GvgEvent::GvgEventEntryStatus::NotEntry;
  OnShowPopup("GvgEventEntryQuestionPopup", GvgEventEntryQuestionPopupParts::InitData{
                                                .description = isNotEntry ? askToEnter() : askToWithdraw(),
                                                .okAct = Guarded(this, [this, isNotEntry] { Enter(isNotEntry); }),
                                                .isDisplayNotice = isNotEntry,
                                                .gvgTournamentInfo = gvgEventTopModel->gvgTournament});
}

// The page starts anew with what the server says now, in its own place of the history.
void GvgEventTopController::Enter(bool isEntry) {
  // Nothing is changed in the model at hand; a success opens the scene again and Start fetches
  // everything. After an error the page stays as it was.
  const auto startAnew = [this](const auto&) { DoNotAddQueueDataTransitionSceneStart(SceneType::GvgEventTop, {}); };
  GvgEventApi::EntryGvgEvent({isEntry}, Guarded(this, startAnew), ShowErrors());
}

// --- Explanations

void GvgEventTopController::OnHowToPlayButtonClicked() {
  OnShowPopup("HowToPlayGvgEventPopUpParts", HowToPlayGvgEventPopUpParts::InitialData{howToPlaySprites});
}

void GvgEventTopController::OnRuleButtonClicked() {
  OnShowPopup("GvgEventRulePopUpParts", GvgEventRulePopUpParts::InitialData());
}

void GvgEventTopController::OnGuildPointDetailButtonClicked() {
  // The list is empty until LoadHowToPlaySprites has sized it; the popup then gets null, as it
  // does for an entry without a picture.
  const bool hasPicture = howToGuildPointPage < howToPlaySprites.size();
  OnShowPopup("HowToGuildPointPopUpParts",
              HowToGuildPointPopupParts::InitialData{hasPicture ? howToPlaySprites[howToGuildPointPage] : nullptr});
}

void GvgEventTopController::OnUltimateBattleDetailButtonClicked() {
  const auto* match = gvgEventTopModel->SelectionScheduleModel();
  // Without a match in the schedule, the button does nothing.
  if (!match) return;
  OnShowPopup("GvgEventVersusItemPopup",
              GvgEventVersusItemPopupView::InitialData{*match, ownGuildModel->GuildDataModel().guildDataId});
}

void GvgEventTopController::OnClickRewardTabSwitchViewButton(GvgEventRewardType gvgEventRewardType,
                                                             Ref<GvgEventRewardListPopUpParts> popup) {
  popup->SetUI(gvgEventRewardType);
}

// --- Ways on

void GvgEventTopController::OnRankingButtonClicked() {
  OnTransitionSceneStart(NameOfScene(SceneType::GvgEventRanking), GvgEventRankingInitialData{{gvgEventTopModel}});
}

void GvgEventTopController::OnBattleListButtonClicked() {
  Model::GvgEvent::GvgEventTopModelRepository::SetUltimateBattleResultButtonClicked();
  OnTransitionSceneStart(NameOfScene(SceneType::GvgEventMainBattleList),
                         GvgEventMainBattleListInitialData{{gvgEventTopModel}});
}

void GvgEventTopController::OnTransitionSceneStart(const std::string& sceneName, LoadMode mode, Callback<> callback) {
  // Buttons that know only a scene's name end up here. These two scenes need the league's model,
  // so the call goes on to the overload with initial data; being another overload, it doesn't come
  // back here.
  if (sceneName == NameOf(SceneType::GvgEventTitle))
    return OnTransitionSceneStart(sceneName, GvgEventTitleInitialData{{gvgEventTopModel}}, std::move(callback));
  if (sceneName == NameOf(SceneType::GvgEventReward))
    return OnTransitionSceneStart(sceneName, GvgEventRewardInitialData{{gvgEventTopModel}}, std::move(callback));
  // Named with its class, since the plain name would call this override again without end.
  GvgEventScreen::OnTransitionSceneStart(sceneName, LoadMode::Additive, std::move(callback));
}

// --- The popup with the guilds' ranking

GuildGvgEventRankingModel& GvgEventTopController::RankingModel() {
  // Made on first use from the league's guildDataId, so it must not be called before the page is
  // loaded.
  if (!guildGvgEventRankingModel) guildGvgEventRankingModel.emplace(gvgEventTopModel->guildDataId);
  return *guildGvgEventRankingModel;
}

void GvgEventTopController::FetchRanking(Callback<const GuildGvgEventRankingModel&> show) {
  GuildControllerApiExtension::ExecGetGvgEventGuildRanking(
      RankingModel(), Guarded(this, [this, show](int maxPageNo, const auto& page) {
        // Asks RankingModel() again instead of keeping a reference: InitializeGuildRankingModel
        // may have replaced the model while the request was under way, and a reference would then
        // dangle.
        RankingModel().SetGuildRankingGuildModelList(maxPageNo, page);
        show(RankingModel());
      }));
}

void GvgEventTopController::InitializeGuildRankingModel(Callback<const GuildGvgEventRankingModel&> callback) {
  // Drops the pages and the mode of an earlier opening, so the popup begins with a new model in
  // AllRanking.
  guildGvgEventRankingModel.reset();
  RankingModel().SetModeType(RankingMode::AllRanking);
  FetchRanking(std::move(callback));
}

void GvgEventTopController::OnClickGvgEventGuildRankingSwitchViewButton(RankingMode modeType, RankingPopup popup) {
  RankingModel().SetModeType(modeType);
  // The popup changes to the new mode at once, and its parts are filled a second time when the
  // answer is there.
  popup->Initialize(RankingModel());
  FetchRanking([parts = popup->GuildRankingParts()](const auto& model) {
    parts->Initialize(model);
    parts->UpdateListView(model);
  });
}

void GvgEventTopController::OnEventGvgPagerPrevArrowClicked(RankingPopup popup) {
  // The model turns its page before the request, which is made from it; the parts follow only with
  // the answer.
  RankingModel().PrevPage();
  FetchRanking([parts = popup->GuildRankingParts()](const auto& model) { parts->PrevPage(model); });
}

void GvgEventTopController::OnEventGvgPagerNextArrowClicked(RankingPopup popup) {
  RankingModel().NextPage();
  FetchRanking([parts = popup->GuildRankingParts()](const auto& model) { parts->NextPage(model); });
}

}  // namespace Varek::Controller::GvgEvent
