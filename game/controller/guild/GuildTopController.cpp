/*
 * Loads a guild, shows its page and answers the buttons on it. Start settles which scene to use,
 * awaits InitializeModel, leaves if there is no guild, and only then fills the view and offers
 * tutorials. The result is kept in guildTopModel, which most button handlers read without a check,
 * so they count on a finished load. Whether a tutorial has been put off is kept outside the
 * controller and outlives the page.
 */
#include "game/controller/guild/GuildTopController.h"

#include "game/config/guild/GuildDefine.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/controller/gvg_out_battle/GvgLoginBonusExtension.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/guild_ship_customize/GuildShipPartsTradeInitialData.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/gvg_out_battle/GvgLoginBonusModels.h"
#include "game/net/guild/GuildApi.h"
#include "game/util/adjust/VarekAdjust.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/guild/configuration/GuildUserConfigurationPopup.h"

namespace Varek::Controller::Guild {

// Both names lead to the same class. Start tells them apart by SceneName and goes from the first
// to the second when ships aren't available.
SCENE("GuildTop", GuildTopController);
SCENE("GuildTopOld", GuildTopController);  // the same while guilds have no ships to build

using Ways = GuildControllerExtension;
using Tutorials = MiniTutorialControllerExtension;
using enum MiniTutorialType;

namespace {

constexpr TextKey askWhetherToBeginAnew{21363}, askWhetherToPlay{21364};

bool HasShips() { return ContentsBlocker::Instance().IsContentAvailable("GuildShipCustomize"); }

bool AreFinished(std::initializer_list<MiniTutorialType> types) {
  return std::ranges::all_of(types, Tutorials::hasFinishMiniTutorial);
}

// Who has put it off, until the game is started again or the player wants to fight.
int& TutorialIsPutOffBy() {
  // A static, so the next instance of the page still knows the answer. It holds a user id and not
  // a flag: if user 5 has put it off, user 8 is still asked in the same run. Initialize writes 0
  // to forget it.
  static int userId = 0;
  return userId;
}

}  // namespace

void GuildTopController::Initialize(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  // Without fitting data both fields keep their zero values, and InitializeModel takes the id 0
  // for the player's own guild.
  if (!initial) return;
  initialGuildDataId = initial->guildDataId;
  initialSearchRouteType = initial->searchRouteType;
  if (!initial->isTutorialWanted) return;
  TutorialIsPutOffBy() = 0;
  UpdateCurrentInitialData({});  // who comes back to this page has not asked again
}

void GuildTopController::OnStart() {
  backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
  StartTask(Start());
}

// --- Loading

Routine GuildTopController::Start() {
  IEventMask::Instance()->Show(MaskType::Transition);
  // The test of the scene's name keeps this from going round in circles: under GuildTopOld the
  // condition is false and loading goes on.
  if (!HasShips() && SceneName() == NameOf(SceneType::GuildTop)) {
    RemoveCurrentQueueData();  // the way back from there isn't through here
    // The wish for a tutorial needn't be passed on, since Initialize has already cleared the
    // static that held it back.
    OnTransitionSceneStart(std::string(NameOf(SceneType::GuildTopOld)),
                           InitialData{initialGuildDataId, initialSearchRouteType});
    co_return;
  }
  guildTopModel = co_await InitializeModel(initialGuildDataId, initialSearchRouteType);
  if (!guildTopModel) co_return;
  const auto& guild = *guildTopModel->guildModel;
  // Must come before the view is set up. When the server knows no guild for an id, InitializeModel
  // still returns a model, with a default record in it, so a filled guildTopModel alone doesn't
  // prove that there is a guild.
  if (!guild.Exists()) co_return LeaveWithoutGuild();
  // Not awaited: the header updates while the page goes on opening.
  if (guild.IsOwnGuild()) StartTask(AsyncUpdateHeader());
  co_await EndOfFrame();
  StartTransitionInAnimation();
  InitializeView(*guildTopModel);
  // Comes after InitializeView, since it also sets a button on guildInformation.
  if (guild.IsOwnGuild()) OfferTutorials();
}

void GuildTopController::LeaveWithoutGuild() {
  // Off the queue first, or going back would reach a page that only leaves again.
  RemoveCurrentQueueData();
  if (guildTopModel->miniTutorialModel.HasGuildReleased())
    Ways::TransitionToNotAffiliationScene();
  else
    Ways::TransitionToMyPageScene();
}

// Without the player's open request the page shows as if there were none.
RoutineOf<std::optional<GuildTopModel>> GuildTopController::InitializeModel(int guildDataId,
                                                                            GuildSearchRouteType searchRouteType) {
  const ApiErrors leave = Guarded(this, &GuildControllerApiExtension::OnErrorToMyPage);
  // The answer serves only as a sign of success here. The guild itself is read from the repository
  // afterwards.
  if (!co_await GuildApi::GetGuildData({}, leave)) co_return std::nullopt;
  const auto own = GuildModelRepository::GetOwn();
  const auto user = co_await UserModelRepository::GetUserData(leave);
  if (!user) co_return std::nullopt;
  const auto requests = co_await GuildApi::UserJoinRequestList();
  // Only the first request counts, and 0 stands for none. If the first is for guild 12,
  // existsApplyingRequest is true on whichever page is shown, but the guild is marked
  // ApplyingType::Join only if it is guild 12 itself. A failed request gives 0 as well and doesn't
  // stop the page.
  const int asked = requests && !requests->guildDataList.empty() ? requests->guildDataList[0].guildDataId : 0;

  const int ownId = own->GuildDataModel().guildDataId;
  GuildTopModel model{.guildModel = own,
                      .ownUserModel = user,
                      .existsApplyingRequest = asked > 0,
                      .searchRouteType = searchRouteType,
                      .ownGuildJoinMember = own->GuildDataModel().joinMember};
  // If the own guild is 7, both 0 and 7 end here with the guild already loaded, while 9 goes on to
  // a second request by id. The own id is written into initialData in place of a 0.
  if (guildDataId <= 0 || guildDataId == ownId) {
    initialData = InitialData{.guildDataId = ownId};
    co_return model;
  }
  const auto answer = co_await GuildApi::GetGuildDataById({guildDataId}, {}, leave);
  if (!answer) co_return std::nullopt;
  // Only the guild shown is replaced. The user, the open request and ownGuildJoinMember stay those
  // of the player.
  model.guildModel =
      GuildModelFactory::Create(answer->guildData.value_or(GuildDataRecord()),
                                asked == guildDataId ? ApplyingType::Join : ApplyingType::None, answer->guildShipData);
  co_return model;
}

void GuildTopController::InitializeView(const GuildTopModel& model) {
  guildInformation->Initialize(model);
  CheckMasterInfo(BannerDataModelRepository::GetAll());
  guildInformation->SetBannerView(GuildGvgBannerParts::BannersOfNow());
  if (HasShips()) guildInformation->SetPickupShipBannerView();
}

// --- Guides. Of those for who has just joined, one at most.

void GuildTopController::OfferTutorials() {
  const int own = guildTopModel->ownUserModel->userId;
  // The order matters, as ShowTutorial opens the popup when it is due: for a player who has put it
  // off it must not even be called.
  const bool isNew = TutorialIsPutOffBy() != own && ShowTutorial(AfterJoinGuildTutorial);
  if (isNew) VarekAdjust::OnFirstGuildTop();
  // The first guide is finished when the player agrees to the movie, so this state, with the
  // battle tutorial still open, means that the movie was started but not seen through.
  const bool isBrokenOff = !isNew && AreFinished({AfterJoinGuildTutorial}) && !AreFinished({GvgTutorial});
  // The exchange makes the question come once. With 0 stored and user 5, 0 differs from 5, so it
  // is asked and 5 is stored; on the next visit 5 equals 5 and the page stays quiet. It runs only
  // when isBrokenOff holds, or it would put off the guide for everybody else.
  if (isBrokenOff && std::exchange(TutorialIsPutOffBy(), own) != own) AskToPlayMovie(askWhetherToBeginAnew());
  // ShowTutorial stands last because it has an effect: it may run only once the battle tutorial is
  // finished.
  const bool isTold = AreFinished({GvgTutorial}) && ShowTutorial(GvgConversationTutorial);
  // The guide to ships waits until no other one has been shown in this visit and all three earlier
  // ones are finished.
  if (!isTold && !isNew && !isBrokenOff && HasShips() &&
      AreFinished({BeforeJoinGuildTutorial, AfterJoinGuildTutorial, GvgTutorial}))
    ShowTutorial(GuildShipCustomize);
  guildInformation->SetGvgMovieListButtonActive(AreFinished({GvgTutorial}));
}

bool GuildTopController::ShowTutorial(MiniTutorialType type) {
  // Empty when this guide isn't due; then nothing opens and the caller gets false.
  const auto due = Tutorials::SetupMiniTutorial(type);
  if (due) OnShowPopup(MiniTutorialPopupName, *due);
  return due.has_value();
}

void GuildTopController::AskToPlayMovie(const std::string& question) {
  OnShowPopup(
      CommonQuestionPopupName,
      GeneralPopupView::InitData{.description = question, .okAct = Guarded(this, [this] { PlayGvgTutorialMovie(); })});
}

void GuildTopController::PlayGvgTutorialMovie() {
  OnTransitionSceneStart(
      std::string(NameOf(SceneType::TutorialMovie)),
      TutorialMovieInitialData{.moviePattern = MoviePattern::GvGTutorialOP1, .initialDataObj = initialData});
}

void GuildTopController::OnGvgTutorialMovieButtonClicked() { AskToPlayMovie(askWhetherToPlay()); }

void GuildTopController::OnMiniTutorialAButtonClicked() {
  // Finished before the movie starts, not after it. OfferTutorials relies on this to recognise a
  // movie that was broken off.
  Tutorials::FinishMiniTutorialByType(AfterJoinGuildTutorial);
  PlayGvgTutorialMovie();
}

// The guide isn't marked as finished, so it is offered again once the stored id is cleared or
// another user plays.
void GuildTopController::OnMiniTutorialBButtonClicked() { TutorialIsPutOffBy() = guildTopModel->ownUserModel->userId; }

void GuildTopController::WhenMiniTutorialConversationFinished() { OnHidePopup(GetCurrentPopupView()); }

// --- Buttons

void GuildTopController::OnClickGuildConfigurationButton() {
  // This and the next handlers pass on the guild on show, which need not be the player's own.
  Ways::TransitionToGuildConfigurationScene(guildTopModel->guildModel);
}
void GuildTopController::OnClickGuildTacticsDescriptionButton() {
  Ways::TransitionToTacticsDescriptionScene(guildTopModel->guildModel);
}
void GuildTopController::OnClickJoinInformationButton() {
  Ways::TransitionToJoinInformationScene(guildTopModel->guildModel);
}
void GuildTopController::OnClickGuildTitleHistoryButton() {
  Ways::TransitionToGuildTitleHistoryScene(guildTopModel->guildModel);
}
void GuildTopController::OnClickGuildContinuationRewardButton() {
  Ways::TransitionToGuildContinuationRewardScene(guildTopModel->guildModel);
}
void GuildTopController::OnClickGetGuildMemberList() {
  Ways::TransitionToGuildMemberListScene(guildTopModel->guildModel);
}
void GuildTopController::OnClickShowTutorialMovieList() { Ways::TransitionToGuildTutorialMovieListScene(); }
void GuildTopController::OnClickGvgReplayButton() { OnTransitionSceneStart(SceneType::MuseumGvgMenu); }

void GuildTopController::OnClick(int objectType, int objectId) {
  // The id goes first here, the other way round than in the parameters.
  OnTransitionSceneStart("GuildShipPartsTrade",
                         GuildShipCustomize::GuildShipPartsTradeInitialData{objectId, objectType});
}

void GuildTopController::OnHideLoginBonusPopup(Ref<PopupView> popupView, Callback<>) { OnHidePopup(popupView); }

void GuildTopController::OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data, Callback<> callback,
                                     const std::string& path) {
  // Only a call without data is turned aside. One that brings the popup's data opens it through
  // the base class.
  if (!data && pagePopupName == GvgLoginBonusPopupJoinedData::popupName) return GvgLoginBonusExtension::ShowProgress();
  BaseController::OnShowPopup(pagePopupName, data, std::move(callback), path);
}

void GuildTopController::OnJoinRequested(int) {
  // The model is changed in place and the panel drawn again from it, without another request. The
  // id isn't needed, as the guild concerned is the one on show.
  guildTopModel->UpdateGuildModelWhenJoinRequest();
  guildInformation->Initialize(*guildTopModel);
}

void GuildTopController::OnJoinRequestCanceled(int) {
  guildTopModel->UpdateGuildModelWhenJoinRequestCancel();
  guildInformation->Initialize(*guildTopModel);
}

void GuildTopController::OnClickShowGuildUserConfigPopup() {
  // Cleared before the popup opens, so that PrepareLanguages starts from the saved language and
  // not from a choice left over from last time.
  selectValue = {};
  GuildUserConfigActions::OnClickShowGuildUserConfigPopup();
}

void GuildTopController::PrepareLanguages(BbsLanguageSelectPopupParts::InitData& popup) const {
  // Once the player has chosen something, the list is no longer empty and the saved language
  // doesn't overwrite the choice.
  if (selectValue.FiilterTypeList.empty())
    popup.languageUserCode = static_cast<LanguageUserCode>(guildTopModel->GuildUserConfigModel().guildLanguageUserCode);
}

void GuildTopController::OnLanguagesChosen(const std::vector<LanguageUserCode>& languages) {
  // Does nothing when the current popup is of another kind or there is none.
  if (const auto popup = GetCurrentPopupView<UserConfigurationPopupParts>()) popup->SetGuildLanguage(OneOf(languages));
}

// --- The ship, while the page goes

Ref<GuildShipObjectShowParts> GuildTopController::ShownShip() const {
  // Checked from left to right, so that nothing empty is dereferenced. The back button is
  // connected before loading begins, and a transition can therefore ask for the ship while
  // guildTopModel is still empty.
  const bool isShown = HasShips() && guildInformation && guildTopModel && guildTopModel->guildModel->Exists();
  return isShown ? guildInformation->ShipObject() : Ref<GuildShipObjectShowParts>();
}

void GuildTopController::OnTransitionSceneBackStart() {
  const auto ship = ShownShip();
  // While the flag is set, a press on back changes only the ship's view, and the page stays.
  if (ship && ship->ShipShowFlag()) return ship->ChangeGuildShipView();
  BaseController::OnTransitionSceneBackStart();
}

void GuildTopController::OnHeaderGuildButtonClicked() {
  // On the own guild's page the button would lead to where the player already is, so it does
  // nothing. Before the page is loaded the base class still handles it.
  if (!guildTopModel || !guildTopModel->guildModel->IsOwnGuild()) BaseController::OnHeaderGuildButtonClicked();
}

void GuildTopController::PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) {
  // The fade is only started here and not awaited; the base class takes over the sequence at once.
  if (const auto ship = ShownShip()) ship->FadeGuildShip(GuildShipFadeType::FadeOut);
  BaseController::PreTransitionSequence(sceneName, std::move(transitionSequence));
}

}  // namespace Varek::Controller::Guild
