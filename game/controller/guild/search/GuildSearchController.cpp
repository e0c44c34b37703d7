/*
 * Shows lists of guilds to join and remembers which one the player was looking at. Start() loads
 * the recommendations, builds guildSearchModel and then opens the list named in state through the
 * same methods that the buttons use. Each of these sets up the model and the view, calls
 * ShowList() and ends in UpdateCurrentSearchType(), which notes the list and its answer in state
 * and stores a copy for the way back. A search whose answer is still in state is shown from there,
 * without a request.
 */
#include "game/controller/guild/search/GuildSearchController.h"

#include "game/config/guild/GuildDefine.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/controller/guild/search/GuildRecommendations.h"
#include "game/event_handler/common/IEventMask.h"

namespace Varek::Controller::Guild {

SCENE("GuildSearch", GuildSearchController);

using enum Model::Guild::GuildSearchViewType;

void GuildSearchController::Initialize(const BaseInitialData& data) {
  // Without InitialData, state keeps its defaults.
  if (const auto* initial = data.As<InitialData>()) state = *initial;
}

void GuildSearchController::OnStart() {
  backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
  searchButton->Initialize(guildListScrollView->NameField());
  StartTask(Start());
}

Routine GuildSearchController::Start() {
  // Blocks input while the recommendations load: the click handlers use guildSearchModel, which is
  // still null until then.
  IEventMask::Instance()->Show(MaskType::Transition);
  const bool isMaster = GuildModelRepository::GetOwn()->HaveMasterAuthority();
  // A master isn't asked about, so found.applying stays null for them.
  const auto found = co_await GuildRecommendations::Load(!isMaster);
  guildSearchModel = MakePtr<Model::Guild::GuildSearchModel>(found.guilds, found.applying, nullptr, isMaster);
  co_await EndOfFrame();
  StartTransitionInAnimation();
  InitializeView();
}

void GuildSearchController::InitializeView() {
  // Copied first, since the methods below take the place as arguments and write to state.
  const Place place{state.anchoredPosition, state.currentPage};
  // Each case acts as if its button had been clicked. The type, name and answer in state are those
  // of the last visit, so a search finds its own answer there and shows it at once; without an
  // answer it is sent again.
  switch (state.searchType) {
    case SearchType::Recommend: return OnClickShowRecommendListButton(place.anchoredPosition, place.page);
    case SearchType::Applying: return OnClickShowApplyingGuildButton(place.anchoredPosition, place.page);
    case SearchType::GuildName:
      return OnClickSearchByGuildNameButton(state.guildName, place.anchoredPosition, place.page);
    case SearchType::Conditions: return SearchByConditions(guildSearchModel->GetConditions().conditions, place);
  }
}

// --- Lists

void GuildSearchController::ShowList(const Model::Guild::GuildModels& guilds, Place place,
                                     const std::string& guildName) {
  guildListScrollView->UpdateGuildListView(guilds, guildSearchModel->isOwnGuildHaveMasterAuthority,
                                           place.anchoredPosition, place.page, guildName);
}

void GuildSearchController::OnClickShowRecommendListButton(float anchoredPosition, int currentPage) {
  // Set before GuildModelList() is called, which isn't told in any other way which list is meant.
  guildSearchModel->viewType = Reccomend;
  guildSearchModel->searchRouteType = GuildSearchRouteType::Reccomend;
  guildListScrollView->SetRecommendView();
  ShowList(guildSearchModel->GuildModelList(), {anchoredPosition, currentPage});
  UpdateCurrentSearchType(SearchType::Recommend, nullptr, "");
}

void GuildSearchController::OnClickShowApplyingGuildButton(float anchoredPosition, int currentPage) {
  // Neither viewType nor searchRouteType changes here, so both still tell of the list shown
  // before. That this list is open can be seen from state.searchType alone.
  guildListScrollView->SetJoinRequestView();
  ShowList(guildSearchModel->GetApplyingGuildModelList(), {anchoredPosition, currentPage});
  UpdateCurrentSearchType(SearchType::Applying, nullptr, "");
}

void GuildSearchController::OnPagerPrevArrowClicked() {
  guildListScrollView->PrevPage(guildSearchModel->isOwnGuildHaveMasterAuthority);
  // The view has turned the page by now, so CurrentPage() gives the new one to store.
  UpdatePageSetting();
}

void GuildSearchController::OnPagerNextArrowClicked() {
  guildListScrollView->NextPage(guildSearchModel->isOwnGuildHaveMasterAuthority);
  UpdatePageSetting();
}

// --- By name

void GuildSearchController::OnClickSearchByGuildNameButton(const std::string& guildName, float anchoredPosition,
                                                           int currentPage) {
  const Place place{anchoredPosition, currentPage};
  // An empty name is ignored, and so is a click while the last name is still being judged.
  if (guildName.empty() || judging.IsRunning()) return;
  // The same name again, or a return to this screen, needs no request. After a search for "Ash", a
  // second one for "Ash" shows the stored answer, while "Oak" goes to the server.
  if (state.searchType == SearchType::GuildName && state.guildName == guildName && state.guildSearchRes)
    return ShowFoundByName(guildName, state.guildSearchRes, place);
  judging = StartTask(SearchByName(guildName, place));
}

// The name is taken by value: the task outlives the call, and a reference could dangle once it
// waits. The callback then captures its own copies of name and place.
Routine GuildSearchController::SearchByName(std::string guildName, Place place) {
  if (!co_await MayPublishGuildName(guildName)) co_return;
  GuildControllerApiExtension::ExecGuildNameSearch(guildName, [=, this](const auto& answer) {
    ShowFoundByName(guildName, MakePtr<const Net::Http::Guild::UserJoinRequestListRes>(answer), place);
  });
}

void GuildSearchController::ShowFoundByName(const std::string& guildName, const Answer& answer, Place place) {
  // The model gets its type and its result before the list is read from it, and state is updated
  // last, when the view knows its page.
  guildSearchModel->viewType = Search;
  guildSearchModel->searchRouteType = GuildSearchRouteType::Name;
  guildSearchModel->SetSearchResultGuildModelList(answer->guildDataList);
  guildListScrollView->SetNameSearchResultView();
  ShowList(guildSearchModel->GuildModelList(), place, guildName);
  UpdateCurrentSearchType(SearchType::GuildName, answer, guildName);
}

// --- By conditions

void GuildSearchController::OnClickShowConditionPopupButton() {
  guildSearchModel->SetLanguageUserCode();
  guildSearchModel->SetCountryCode();
  ShowSearchFilter(GuildDefine::popupNameGuildConditionsSearch);
}

void GuildSearchController::OnClickSearchByConditionsButton(const GuildConditionsSearchDataModel& conditions,
                                                            Ref<PopupView> popupView) {
  // There is no popup to hide when this comes without one.
  if (popupView) OnHidePopup(popupView);
  SearchByConditions(conditions, {});
}

void GuildSearchController::SearchByConditions(const GuildConditionsSearchDataModel& conditions, Place place) {
  // Compared before SetConditions(), after which the two would be equal.
  const bool isNew = guildSearchModel->CheckConditionDifference(conditions);
  if (isNew) guildSearchModel->SetConditions(conditions);
  if (isNew && state.searchType == SearchType::Conditions) {  // what it found before doesn't answer these
    state.guildSearchRes = nullptr;
    // Also stored for the way back. If the new search fails and the player leaves, the screen
    // later searches again by the new conditions instead of showing the old answer.
    UpdateCurrentInitialData(InitialData{.searchType = SearchType::Conditions});
  }
  // Reached with conditions unchanged, as from InitializeView(), which passes the model's own. If
  // the list on show came from a name search, the answer in state belongs to that, so the request
  // is sent.
  if (!isNew && state.searchType == SearchType::Conditions && state.guildSearchRes)
    return ShowFoundByConditions(state.guildSearchRes, place);
  GuildControllerApiExtension::ExecGuildConditionsSearch(
      {conditions, guildSearchModel->isOwnGuildHaveMasterAuthority}, [=, this](const auto& answer) {
        ShowFoundByConditions(MakePtr<const Net::Http::Guild::UserJoinRequestListRes>(answer), place);
      });
}

void GuildSearchController::ShowFoundByConditions(const Answer& answer, Place place) {
  guildSearchModel->viewType = Search;
  guildSearchModel->searchRouteType = GuildSearchRouteType::Conditions;
  guildSearchModel->SetSearchResultGuildModelList(answer->guildDataList);
  guildListScrollView->SetConditionSearchResultView();
  ShowList(guildSearchModel->GuildModelList(), place);
  UpdateCurrentSearchType(SearchType::Conditions, answer, "");
}

// --- Joining

void GuildSearchController::OnJoinRequested(int guildDataId) {
  guildSearchModel->UpdateGuildListWhenJoinRequest(guildDataId);
  // The list starts over at the top of page 1, the defaults of Place.
  ShowList(guildSearchModel->GuildModelList(), {});
}

// The id isn't needed, as the model holds a single guild that the player has asked.
void GuildSearchController::OnJoinRequestCanceled(int) {
  guildSearchModel->UpdateGuildListWhenJoinRequestCancel();
  // Both tests are needed. After a name search, opening the guild asked for leaves viewType at
  // Search but sets searchType to Applying; a cancellation there has to lead to the
  // recommendations, as that list has nothing left to show.
  if (guildSearchModel->viewType == Reccomend || state.searchType == SearchType::Applying)
    return OnClickShowRecommendListButton(0, 1);
  guildListScrollView->SetRecommendView();
  ShowList(guildSearchModel->GuildModelList(), {});
}

// --- What the player comes back to

void GuildSearchController::UpdateCurrentSearchType(SearchType type, const Answer& answer,
                                                    const std::string& guildName) {
  state.searchType = type;
  state.guildSearchRes = answer;
  state.guildName = guildName;
  // Has to come after ShowList(), because it reads the current page from the view.
  UpdatePageSetting();
}

void GuildSearchController::UpdatePageSetting() {
  // A copy, so that state keeps the place the screen began with. The player comes back to the same
  // page, scrolled to its start.
  InitialData left = state;
  left.anchoredPosition = 0;
  left.currentPage = guildListScrollView->CurrentPage();
  UpdateCurrentInitialData(left);
}

void GuildSearchController::OnClickGuildInformationButton(int guildDataId) {
  // Stored before the transition, while the view can still tell its page.
  UpdatePageSetting();
  GuildControllerExtension::TransitionToGuildTopScene(guildDataId, SearchRoute());
}

void GuildSearchController::OnClickCharacter(CharacterModelPtr characterModel) {
  UpdatePageSetting();
  GuildSearchFilterController::OnClickCharacter(std::move(characterModel));
}

}  // namespace Varek::Controller::Guild
