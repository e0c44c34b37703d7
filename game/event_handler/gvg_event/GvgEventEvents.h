#pragma once
#include "engine/core/Ref.h"
#include "game/model/guild/GuildRankingModels.h"
#include "game/model/gvg_event/GvgEventTopModel.h"

namespace Varek::View::GvgEvent {
class GvgEventRankingPopUpParts;
class GvgEventRewardListPopUpParts;
}  // namespace Varek::View::GvgEvent

namespace Varek::EventHandler::GvgEvent {

// What the views of the league tell its top.
class IGvgEventEventHandler {
 public:
  virtual void OnHowToPlayButtonClicked() = 0;
  virtual void OnRuleButtonClicked() = 0;
  virtual void OnRankingButtonClicked() = 0;
  virtual void OnBattleListButtonClicked() = 0;
  virtual void OnEntryConfirmButtonClicked() = 0;
  virtual void OnUltimateBattleDetailButtonClicked() = 0;
  virtual void OnGuildDetailButtonClicked(int guildDataId) = 0;  // below 1: the guild has been dissolved
  virtual void OnClickRewardPopupOkButton() = 0;
  virtual void OnClickRewardTabSwitchViewButton(
      Model::GvgEvent::GvgEventRewardType gvgEventRewardType,
      Ref<View::GvgEvent::GvgEventRewardListPopUpParts> gvgEventRewardListPopUpParts) = 0;
  virtual void OnGuildPointDetailButtonClicked() = 0;
};

// The same for the popup with a ranking of guilds.
class IGvgEventGuildRankingEventHandler {
 public:
  using Popup = Ref<View::GvgEvent::GvgEventRankingPopUpParts>;

  virtual void OnClickGvgEventGuildRankingSwitchViewButton(GuildGvgEventRankingModel::ModeType modeType,
                                                           Popup gvgEventRankingPopUpParts) = 0;
  virtual void OnEventGvgPagerPrevArrowClicked(Popup gvgEventRankingPopUpParts) = 0;
  virtual void OnEventGvgPagerNextArrowClicked(Popup gvgEventRankingPopUpParts) = 0;
};

// The popups in which an hour or a league is chosen.
class IgvgEventRankingEventHandler {
 public:
  virtual void OnClickGvgEventRankingTimeShiftOkButton(int gvgTimeType) = 0;
};
class IGvgEventleagueChangeEventHandler {
 public:
  virtual void OnGvgEventleagueSelectPopupOkButtonClicked(int gvgEventleagueType) = 0;
};

}  // namespace Varek::EventHandler::GvgEvent
