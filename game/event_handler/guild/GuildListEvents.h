/*
 * Declares the calls by which the guild search and the guild ranking report what the player
 * presses. Nothing is kept or returned here, so whoever answers gets the list's place and the
 * chosen values as arguments. Choices made in a popup take two calls: one asks for the popup, and
 * a later one brings the choice together with the popup itself.
 */
#pragma once
#include "game/model/guild/GuildRankingModels.h"
#include "game/model/guild/GuildSearchConditions.h"

namespace Varek::View::Common {
class PopupView;
}

// The search for a guild, and the guilds' ranking.
namespace Varek::EventHandler::Guild {

// Each list opens at a place: that of its scroll view, and a page from 1.
class IGuildSearchEventHandler {
 public:
  virtual void OnClickShowRecommendListButton(float anchoredPosition, int currentPage) = 0;
  virtual void OnClickShowApplyingGuildButton(float anchoredPosition, int currentPage) = 0;
  virtual void OnClickSearchByGuildNameButton(const std::string& guildName, float anchoredPosition,
                                              int currentPage) = 0;
  virtual void OnClickShowConditionPopupButton() = 0;
  // The conditions come by reference, so an answer that outlives this call, such as a request to a
  // server, needs its own copy.
  virtual void OnClickSearchByConditionsButton(const GuildConditionsSearchDataModel& conditions,
                                               Ref<View::Common::PopupView> popupView) = 0;
};

class IGuildRankingEventHandler {
 public:
  using ModeType = GuildRankingModel::ModeType;
  using PeriodType = GuildRankingModel::PeriodType;

  virtual void OnClickGuildRankingSwitchVIewButton(ModeType modeType) = 0;
  virtual void OnClickShowGuildRankSortingPopupButton() = 0;
  virtual void OnClickShowGuildPeriodSortingPopupButton() = 0;
  virtual void OnClickRankingSortingByRankButton(int rank, Ref<View::Common::PopupView> popupView) = 0;
  // GuildPeriodSortingInitialData holds the period as a plain int, so a cast lies between that
  // value and this enum.
  virtual void OnClickRankingSortingByPeriodButton(PeriodType periodType, Ref<View::Common::PopupView> popupView) = 0;
  virtual void OnClickFlagSelectButton() = 0;
};

}  // namespace Varek::EventHandler::Guild

namespace Varek {
using EventHandler::Guild::IGuildRankingEventHandler;
using EventHandler::Guild::IGuildSearchEventHandler;
}  // namespace Varek
