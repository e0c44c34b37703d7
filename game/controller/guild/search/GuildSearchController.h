/*
 * Declares the screen that lists guilds to join. Its event handler interfaces receive the clicks
 * of the view, GuildJoinRequestActions asks it for HasApplied() and SearchRoute() and tells it
 * when a join request was made or canceled, and GuildSearchFilterController opens the popup with
 * the conditions. The lists live in guildSearchModel, while state describes the one on show, so
 * that it can be stored and opened again.
 */
#pragma once
#include "game/controller/guild/GuildPlayerActions.h"
#include "game/controller/guild/search/GuildSearchFilterController.h"
#include "game/event_handler/guild/GuildInitialData.h"
#include "game/event_handler/guild/GuildListEvents.h"
#include "game/model/guild/GuildSearchModels.h"
#include "game/view/guild/search/GuildListScrollView.h"

namespace Varek::Controller::Guild {

// Guilds to join: those that are recommended, the one that the player has asked, or what a search finds. Who comes back
// from a guild or a profile sees the same page of the same list, without another request.
class GuildSearchController : public GuildSearchFilterController,
                              public GuildJoinRequestActions,
                              public IGuildSearchEventHandler,
                              public IGuildInformationhEventHandler,
                              public IPagerEventHandler {
 public:
  using InitialData = GuildSearchInitialData;
  using SearchType = InitialData::SearchType;

  void Initialize(const BaseInitialData& data) override;
  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return BackType::Guild; }

  // This and the next two are called by InitializeView() as well as by the view, which is why they
  // take a scroll position and a page; a fresh list starts at 0 and 1.
  void OnClickShowRecommendListButton(float anchoredPosition, int currentPage) override;
  void OnClickShowApplyingGuildButton(float anchoredPosition, int currentPage) override;
  void OnClickSearchByGuildNameButton(const std::string& guildName, float anchoredPosition, int currentPage) override;
  void OnClickShowConditionPopupButton() override;
  // Hides the popup, if there is one, and searches from the first page.
  void OnClickSearchByConditionsButton(const GuildConditionsSearchDataModel& conditions,
                                       Ref<PopupView> popupView) override;
  void OnClickGuildInformationButton(int guildDataId) override;
  void OnClickCharacter(CharacterModelPtr characterModel) override;
  void OnPagerPrevArrowClicked() override;
  void OnPagerNextArrowClicked() override;

 protected:
  void OnStart() override;

  // This and the two below rely on guildSearchModel, which Start() creates once the
  // recommendations are there.
  Ptr<Model::Guild::GuildSearchFilter> SearchFilter() const override { return guildSearchModel; }
  bool HasApplied() const override { return guildSearchModel->ExistsApplyingJoinGuild(); }
  GuildSearchRouteType SearchRoute() const override { return guildSearchModel->searchRouteType; }
  void OnJoinRequested(int guildDataId) override;
  void OnJoinRequestCanceled(int guildDataId) override;

 private:
  using Answer = Ptr<const Net::Http::Guild::UserJoinRequestListRes>;
  // Where a list opens; by default at the top of its first page, which counts from 1.
  struct Place {
    float anchoredPosition = 0;
    int page = 1;
  };

  Routine Start();
  void InitializeView();
  // Judges the name before it is sent, and ends without a search if the name may not be used.
  Routine SearchByName(std::string guildName, Place place);
  void ShowFoundByName(const std::string& guildName, const Answer& answer, Place place);
  // Shows the stored answer when the conditions are the same and it came from such a search;
  // otherwise it asks the server.
  void SearchByConditions(const GuildConditionsSearchDataModel& conditions, Place place);
  void ShowFoundByConditions(const Answer& answer, Place place);
  void ShowList(const Model::Guild::GuildModels& guilds, Place place, const std::string& guildName = {});
  // Call it after ShowList(), as it stores the page that the view has reached.
  void UpdateCurrentSearchType(SearchType type, const Answer& answer, const std::string& guildName);
  void UpdatePageSetting();

  WIRED(Button, backButton);
  WIRED(GuildNameSearchButton, searchButton);
  WIRED(View::Guild::ShowGuildConditionsSearchPopupButton, conditionsButton);
  WIRED(GuildListScrollView, guildListScrollView);

  // The answer of the last search is kept here too, null for the lists that aren't searched for.
  InitialData state;  // of the list that is shown; place and page are those that the screen began with
  Ptr<Model::Guild::GuildSearchModel> guildSearchModel;
  // The running SearchByName(); a further search by name is ignored until it ends.
  TaskHandle judging;
};

}  // namespace Varek::Controller::Guild
