#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/scroll/CommonPagerParts.h"
#include "game/view/guild_ranking/GvgEventGuildRankingListView.h"
#include "game/view/gvg_event/GvgEventButtons.h"

// A popup with the guilds of a league, all of them or those around the player's own. The league's top, whose ranking
// has a screen of its own, answers it.
namespace Varek::View::GvgEvent {

using EventHandler::GvgEvent::IGvgEventGuildRankingEventHandler;

// Tells the top of a tap, with the popup in which it was.
template <auto Operation>
class GvgEventPagerArrowButton : public BaseButton<IGvgEventGuildRankingEventHandler> {
 private:
  void Execute(IGvgEventGuildRankingEventHandler& controller) override {
    (controller.*Operation)(GetComponentInParent<GvgEventRankingPopUpParts>());
  }
};
class GvgEventPagerPrevArrowButton
    : public GvgEventPagerArrowButton<&IGvgEventGuildRankingEventHandler::OnEventGvgPagerPrevArrowClicked> {};
class GvgEventPagerNextArrowButton
    : public GvgEventPagerArrowButton<&IGvgEventGuildRankingEventHandler::OnEventGvgPagerNextArrowClicked> {};

class GvgEventGuildRankingListScrollView : public ScrollView {
 public:
  using Rows = GuildGvgEventRankingModel::Places;

  void Initialize(const Rows& guilds);
  void Clear();
  void AddListItem(const GuildGvgEventRankingGuildModel& guild);

 private:
  WIRED_TEMPLATE(GvgEventGuildRankingListView, guildRankingListPrefab);
  std::vector<Ref<GvgEventGuildRankingListView>> guildRankingList;
};

class GvgEventGuildRankingParts : public Component {
 public:
  void Initialize(const GuildGvgEventRankingModel& model);
  void InitializeWhenAllRanking() { SetguildRankingListView(true); }
  void InitializeWhenSelfRanking(const GuildGvgEventRankingModel& model) {
    SetguildRankingListView(model.IsGuildDataIdExist());
  }
  void SetguildRankingListView(bool isMatched);
  void UpdateListView(const GuildGvgEventRankingModel& model);  // an empty page leaves the rows as they were
  void PrevPage(const GuildGvgEventRankingModel& model);
  void NextPage(const GuildGvgEventRankingModel& model);

 private:
  void ShowPage(const GvgEventGuildRankingListScrollView::Rows& page);

  WIRED(GvgEventGuildRankingListScrollView, gvgEventGuildRankingListScrollView);
  WIRED(Text, guildNoMatched);
  WIRED(CommonPagerParts, pagerParts);  // only counts; its arrows are those below
  WIRED(GvgEventPagerPrevArrowButton, prevArrowButton);
  WIRED(GvgEventPagerNextArrowButton, nextArrowButton);
};

class GvgEventRankingPopUpParts : public PopupView {
 public:
  struct InitialData {
    GuildGvgEventRankingModel guildGvgEventRankingModel;
  };

  bool SetData(const BaseInitialData& data) override;
  void Initialize(const GuildGvgEventRankingModel& model);
  Ref<GvgEventGuildRankingParts> GuildRankingParts() const { return gvgEventGuildRankingParts; }

 protected:
  void OnCreate() override;

 private:
  WIRED(ChoiceRow, gvgEventGuildRankingMenuParts);  // by the mode
  WIRED(GvgEventGuildRankingParts, gvgEventGuildRankingParts);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::GvgEvent
