/*
 * Shows a ranking of guilds that the player can filter by mode, rank, period and flag and leaf
 * through page by page. Two records work together: guildRankingModel describes the present query
 * and its result, while `state` holds what the page is reopened with. A handler changes the model
 * first, then Fetch sends a query made from it, and the view is updated once the answer is in the
 * model. Before leaving for a guild or a character, KeepPlace stores the position and page.
 */
#include "game/config/guild/GuildDefine.h"
#include "game/controller/guild/GuildChoiceController.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/guild/GuildInitialData.h"
#include "game/event_handler/guild/GuildListEvents.h"
#include "game/event_handler/guild/GuildRankSortingInitialData.h"
#include "game/event_handler/guild/GuildTopEvents.h"
#include "game/net/guild/GuildApi.h"
#include "game/view/guild_ranking/GuildRankingParts.h"

namespace Varek::Controller::Guild {

// The guilds of a rank by what they have won in a day, a week or a month: the best ones, or those around the player's
// own. Each page comes from the server.
class GuildRankingController : public GuildChoiceController,
                               public IGuildRankingEventHandler,
                               public IGuildInformationhEventHandler,
                               public IPagerEventHandler {
 public:
  using InitialData = GuildRankingInitialData;

  void Initialize(const BaseInitialData& data) override {
    // Data of another type is ignored, and `state` keeps its defaults.
    if (const auto* initial = data.As<InitialData>()) state = *initial;
  }
  // Start begins the transition itself, once the list has been filled.
  bool IsAutoTransition() const override { return false; }

  void OnClickGuildRankingSwitchVIewButton(ModeType modeType) override;
  void OnClickShowGuildRankSortingPopupButton() override;
  void OnClickShowGuildPeriodSortingPopupButton() override;
  void OnClickRankingSortingByRankButton(int rank, Ref<PopupView> popupView) override;
  void OnClickRankingSortingByPeriodButton(PeriodType periodType, Ref<PopupView> popupView) override;
  void OnClickFlagSelectButton() override { OnClickSelectFlagButton(); }
  void OnClickSelectFlagCancelButton() override;
  void OnClickGuildInformationButton(int guildDataId) override;
  void OnClickCharacter(CharacterModelPtr characterModel) override;
  void OnPagerPrevArrowClicked() override;
  void OnPagerNextArrowClicked() override;

 private:
  void OnStart() override;
  Routine Start();
  void Fetch(Callback<> show);
  void ShowFromTheTop() { guildRankingParts->UpdateListView(*guildRankingModel, 0, 1); }
  void ShowFiltered();  // from the first page on
  void KeepPlace();

  FlagWish PresentFlag() const override { return {SelectCountryCode, true}; }
  void OnFlagChosen(int countryCode, const SpritePtr& flag) override;

  WIRED(Button, backButton);
  WIRED(GuildRankingParts, guildRankingParts);

  // Holds mode, period, rank, page and scroll position, but not the flag.
  InitialData state;
  // The handlers dereference this without asking, so they rely on Start having filled it.
  std::optional<GuildRankingModel> guildRankingModel;  // none until the page is loaded
};
SCENE("GuildRanking", GuildRankingController);

void GuildRankingController::OnStart() {
  backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
  StartTask(Start());
}

// Whose guild can't be found out sees the ranking as a player without one.
Routine GuildRankingController::Start() {
  IEventMask::Instance()->Show(MaskType::Transition);
  const auto answer = co_await GuildApi::GetGuildData();
  guildRankingModel.emplace(answer ? GuildModelRepository::GetOwn()->GuildDataModel() : GuildDataModel());
  guildRankingModel->SetModeType(state.modeType);
  guildRankingModel->SetPeriodType(state.periodType);
  guildRankingModel->SetRank(state.rank);
  guildRankingModel->SetPageNo(state.currentPage);
  // The flag isn't restored from `state`, so a reopened page begins without the former choice.
  guildRankingModel->ResetFlagNo();
  // Starts as false. It is shared because the callback keeps its own copy, and can still write to
  // it if this coroutine has ended by then.
  const auto isFetched = std::make_shared<bool>();
  Fetch([isFetched] { *isFetched = true; });  // an error leads away from here
  // After an error the flag stays false, so the steps below, which need the fetched list, aren't
  // reached.
  co_await Until([&] { return *isFetched; });
  guildRankingParts->Initialize(*guildRankingModel);
  guildRankingParts->SetFilterButtonText(*guildRankingModel);
  // Uses the stored position and page instead of the top, which brings a returning player back to
  // the same place.
  guildRankingParts->UpdateListView(*guildRankingModel, state.anchoredPosition, state.currentPage);
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

// Around the own guild only its own rank has it.
void GuildRankingController::Fetch(Callback<> show) {
  // A copy, so that the rank of the own guild doesn't overwrite the chosen one. With rank 3 chosen
  // and an own lastRank of 5, SelfRanking asks for 5, and the model still holds 3 when the player
  // switches back.
  GuildRankingModel wish = *guildRankingModel;
  if (wish.mode == ModeType::SelfRanking) wish.rank = wish.ownGuildDataModel.lastRank;
  GuildControllerApiExtension::ExecGetGuildRanking(wish, [=, this](int maxPageNo, const auto& page) {
    // The model must take in the page before `show` runs, since the callbacks passed here draw
    // from the model.
    guildRankingModel->SetGuildRankingGuildModelList(maxPageNo, page);
    show();
  });
}

void GuildRankingController::ShowFiltered() {
  // The button changes at once, the list only when the answer has come.
  guildRankingParts->SetFilterButtonText(*guildRankingModel);
  Fetch([this] { ShowFromTheTop(); });
}

// --- What is ranked

void GuildRankingController::OnClickGuildRankingSwitchVIewButton(ModeType modeType) {
  // Written to both records: the model serves the query that follows, `state` the next opening of
  // the page. The rank and period handlers do the same.
  state.modeType = modeType;
  guildRankingModel->SetModeType(modeType);
  // The parts are set up again for the new mode before the filter text and the list are renewed.
  guildRankingParts->Initialize(*guildRankingModel);
  ShowFiltered();
}

void GuildRankingController::OnClickShowGuildRankSortingPopupButton() {
  OnShowPopup(GuildDefine::popupNameAsRankingRankFilter, GuildRankSortingInitialData{guildRankingModel->rank});
}

void GuildRankingController::OnClickShowGuildPeriodSortingPopupButton() {
  OnShowPopup(GuildDefine::popupNameAsRankingPeriodFilter,
              GuildPeriodSortingInitialData{static_cast<int>(guildRankingModel->period)});
}

void GuildRankingController::OnClickRankingSortingByRankButton(int rank, Ref<PopupView> popupView) {
  OnHidePopup(popupView);
  state.rank = rank;
  guildRankingModel->SetRank(rank);
  ShowFiltered();
}

void GuildRankingController::OnClickRankingSortingByPeriodButton(PeriodType periodType, Ref<PopupView> popupView) {
  OnHidePopup(popupView);
  state.periodType = periodType;
  guildRankingModel->SetPeriodType(periodType);
  ShowFiltered();
}

void GuildRankingController::OnFlagChosen(int countryCode, const SpritePtr&) {
  // -1 stands for no flag and turns the mark off; any other code turns it on.
  guildRankingParts->SetFlagOn(countryCode != -1);
  guildRankingModel->SetFlagNo(countryCode);
  // The page number belonged to the former filter: page 4 may not exist in the list for a single
  // country. It must be reset before ShowFiltered, which queries with the page the model holds.
  guildRankingModel->initializePageNo();
  ShowFiltered();
}

void GuildRankingController::OnClickSelectFlagCancelButton() {
  // Undoes a choice that wasn't confirmed by going back to the flag the model still holds. Then
  // the usual path runs, so cancelling also fetches the list again from its first page.
  SelectCountryCode = guildRankingModel->flagNo;
  OnFlagChosen(SelectCountryCode, nullptr);
}

// --- Pages

void GuildRankingController::OnPagerPrevArrowClicked() {
  // The model moves first because Fetch copies it for the query. The view follows in the callback,
  // when the new page is there to be shown.
  guildRankingModel->PrevPage();
  Fetch([this] { guildRankingParts->PrevPage(*guildRankingModel); });
}

void GuildRankingController::OnPagerNextArrowClicked() {
  guildRankingModel->NextPage();
  Fetch([this] { guildRankingParts->NextPage(*guildRankingModel); });
}

// Position and page are read from the view, which knows what the player has in front of them. They
// must be in `state` before it is handed over as the data of the current page.
void GuildRankingController::KeepPlace() {
  state.anchoredPosition = guildRankingParts->AnchoredPosition();
  state.currentPage = guildRankingParts->CurrentPage();
  UpdateCurrentInitialData(state);
}

void GuildRankingController::OnClickGuildInformationButton(int guildDataId) {
  // Must precede the transition, while this page's data is still the current one.
  KeepPlace();
  GuildControllerExtension::TransitionToGuildTopScene(guildDataId, GuildSearchRouteType::None);
}

void GuildRankingController::OnClickCharacter(CharacterModelPtr characterModel) {
  // Stored first here too, because the base class then takes over the click and the character is
  // moved into it.
  KeepPlace();
  GuildChoiceController::OnClickCharacter(std::move(characterModel));
}

}  // namespace Varek::Controller::Guild
