/*
 * Runs the page for a player without a guild, which shows one guild at a time and lets the player
 * apply to it, step to another or found a new one. Start checks whether the page applies at all,
 * then loads the user and the recommendations into one model, and the later handlers change that
 * model before they redraw from it. Founding has two parts, opening the popup and sending the
 * request, which share one task handle. Flag and language choices come back through the popup that
 * is current at that moment.
 */
#include "game/controller/guild/search/NotAffiliationGuildController.h"

#include "game/asset_bundle/flag/FlagAssetLoader.h"
#include "game/asset_bundle/guild/GuildAssetLoader.h"
#include "game/config/ConfigModels.h"
#include "game/config/guild/GuildDefine.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/controller/guild/search/GuildRecommendations.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/net/guild/GuildApi.h"

namespace Varek::Controller::Guild {

SCENE("NotAffiliationGuild", NotAffiliationGuildController);

using Ways = GuildControllerExtension;

void NotAffiliationGuildController::OnStart() {
  titleText->SetText(GuildDefine::sceneTitleNotAffiliationGuild());
  backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
  StartTask(Start());
}

// --- Loading

Routine NotAffiliationGuildController::Start() {
  IEventMask::Instance()->Show(MaskType::Transition);
  co_await GuildApi::GetGuildData();  // one may have answered meanwhile
  const bool hasGuild = GuildModelRepository::GetOwn()->IsAffiliation();
  // Having a guild wins over the tutorial: such a player goes to the guild's top page, and one
  // without a guild whose tutorial has not released guilds goes to my page.
  if (hasGuild || !UserMiniTutorialDataModelRepository::GetMiniTutorialModel().HasGuildReleased()) {
    RemoveCurrentQueueData();
    co_return hasGuild ? Ways::TransitionToGuildTopSceneAsOwnGuild() : Ways::TransitionToMyPageScene();
  }
  // ShowGuild dereferences the model, so a failed load has to end the start here, before the page
  // moves in.
  if (!co_await InitializeModel()) co_return;
  ShowGuild();
  co_await ShowInformation();
  // A conversation opens when one is due; WhenMiniTutorialConversationFinished closes it again.
  if (const auto due = MiniTutorialControllerExtension::SetupMiniTutorial(MiniTutorialType::BeforeJoinGuildTutorial))
    OnShowPopup(MiniTutorialPopupName, *due);
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

RoutineOf<bool> NotAffiliationGuildController::InitializeModel() {
  const auto user =
      co_await UserModelRepository::GetUserData(Guarded(this, &GuildControllerApiExtension::OnErrorToMyPage));
  if (!user) co_return false;
  const auto found = co_await GuildRecommendations::Load(true);
  // Until this line the optional is empty, and the handlers that dereference it must not run.
  notAffiliationGuildModel.emplace(user, found.guilds, found.applying);
  co_return true;
}

void NotAffiliationGuildController::ShowGuild() {
  const auto& model = *notAffiliationGuildModel;
  // A pending application takes precedence, so the recommendation shows up again once it is
  // cancelled.
  notAffiliationGuildParts->SetGuildInformationView(
      model.ExistsApplyingGuild() ? model.applyingGuildModel : model.GetDisplayRecommendGuildModel(), false);
}

Routine NotAffiliationGuildController::ShowInformation() {
  // For Japanese a null sprite is passed and nothing is loaded; the co_await runs for the other
  // languages.
  const bool isBuiltIn = LocalizationManager::Language() == LanguageType::JP;
  notAffiliationGuildParts->SetGuildInfomationImage(isBuiltIn ? nullptr
                                                              : co_await GuildAssetLoader::LoadGuildInfomationSprite());
}

void NotAffiliationGuildController::WhenMiniTutorialConversationFinished() { OnHidePopup(GetCurrentPopupView()); }

// --- Joining

void NotAffiliationGuildController::OnClickShowNextRecommendGuildButton() {
  // Moves the model on first, then draws the recommendation directly, without ShowGuild's look at
  // a pending application.
  notAffiliationGuildModel->NextRecommendGuil();
  notAffiliationGuildParts->SetGuildInformationView(notAffiliationGuildModel->GetDisplayRecommendGuildModel(), false);
}

void NotAffiliationGuildController::OnClickGuildInformationButton(int guildDataId) {
  Ways::TransitionToGuildTopScene(guildDataId, SearchRoute());
}

void NotAffiliationGuildController::OnJoinRequested(int guildDataId) {
  // The model has to change before the redraw, because ShowGuild asks it whether there is an
  // application.
  notAffiliationGuildModel->UpdateRecommendGuildListWhenJoinRequest(guildDataId);
  ShowGuild();
}

void NotAffiliationGuildController::OnJoinRequestCanceled(int) {
  // The id is not needed: the model itself knows which application is pending.
  notAffiliationGuildModel->UpdateRecommendGuildListWhenJoinRequestCancel();
  ShowGuild();
}

const char* NotAffiliationGuildController::UserConfigPopupName() const { return GuildDefine::popupNameAsInvitation; }

// --- Founding

void NotAffiliationGuildController::OnClickShowGuildCreatingPopupButton() {
  // A further press does nothing while the flag for the popup is loading or a creation is being
  // checked.
  if (!founding.IsRunning()) founding = StartTask(ShowCreatingPopup());
}

Routine NotAffiliationGuildController::ShowCreatingPopup() {
  // Each opening starts from country code 0, so a flag picked in an earlier popup is not carried
  // over.
  guildCountryCode = 0;
  auto config = GuildModel::GuildConfigModel();
  config.GuildCountryFlag = co_await FlagAssetLoader::LoadFlagData(guildCountryCode);
  OnShowPopup(GuildDefine::popupNameAsCreateGuild, config);
}

void NotAffiliationGuildController::OnClickGuildCreateButton(const std::string& guildName,
                                                             const std::string& subscriptionComment,
                                                             int languageUserCode, int countryCode,
                                                             Ref<GuildCreatingPopupParts> popupView) {
  // Both validators answer with a text, and an empty one means that the field is fine.
  const auto aboutName = Ways::ValidateGuildName(guildName);
  const auto aboutComment = Ways::ValidateGuildDescription(subscriptionComment);
  const bool hasLanguage = languageUserCode != static_cast<int>(LanguageUserCode::UNKNOWN);
  // All three results reach the popup before any of them can stop the request, so the player sees
  // every problem at once. With a fine name, a refused comment and a chosen language, the popup is
  // told all three and the method then returns without starting a task.
  popupView->OnOpenGuildNameCheckErrorMessage(aboutName);
  popupView->OnOpenGuildCommentCheckErrorMessage(aboutComment);
  popupView->OnOpenGuildCountryCodeErrorMessage(hasLanguage);
  if (!aboutName.empty() || !aboutComment.empty() || !hasLanguage || founding.IsRunning()) return;
  founding = StartTask(CreateGuild({guildName, subscriptionComment, languageUserCode, countryCode}, popupView));
}

Routine NotAffiliationGuildController::CreateGuild(CreateGuildReqOld guild, Ref<GuildCreatingPopupParts> popupView) {
  // The two checks run one after the other, and a refused name ends the routine before the comment
  // is looked at.
  if (!co_await MayPublishGuildName(guild.guildName)) co_return;
  if (!co_await MayPublishGuildComment(guild.guildDescription)) co_return;
  GuildControllerApiExtension::ExecCreateGuild(guild, popupView, Ways::TransitionToNewGuild);
}

void NotAffiliationGuildController::OnFlagChosen(int countryCode, const SpritePtr& flag) {
  const auto popup = GetCurrentPopupView<GuildCreatingPopupParts>();
  // The popup may be gone by the time the flag arrives; the choice is then dropped and the stored
  // code stays as it was.
  if (!popup) return;
  guildCountryCode = countryCode;
  popup->SetGuildFlag(countryCode, flag);
}

void NotAffiliationGuildController::PrepareLanguages(BbsLanguageSelectPopupParts::InitData& popup) const {
  popup.isShowResetButton = false;
  // Without a language so far, the selection starts out empty instead of marking UNKNOWN.
  if (guildLanguageUserCode == LanguageUserCode::UNKNOWN) popup.selectValue = {};
}

void NotAffiliationGuildController::OnLanguagesChosen(const std::vector<LanguageUserCode>& languages) {
  const auto popup = GetCurrentPopupView<GuildCreatingPopupParts>();
  if (!popup) return;
  // The selection arrives as a list, while a guild has a single language.
  guildLanguageUserCode = OneOf(languages);
  popup->SetGuildLanguage(guildLanguageUserCode, false);
}

}  // namespace Varek::Controller::Guild
