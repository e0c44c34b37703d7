#pragma once
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/gvg_event/reward/GvgEventRewardBlocks.h"
#include "game/view/gvg_event/top/GvgEventTopParts.h"

// What the league has given the player's guild, and what it gives at all.
namespace Varek::View::GvgEvent {

using Data::GvgEvent::GvgEventRewardInfoData;
using Model::GvgEvent::GvgEventRewardType;

// --- New rewards, which the league's top announces

class GvgEventRewardPopupOkButton : public HidePagePopupButton {
 protected:
  void OnCreate() override;
};

class GvgEventRewardPopupView : public PopupView {
 public:
  struct InitialData {
    Ptr<GvgEventTopModel> gvgEventTopModel;
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  void AddGroup(const std::string& result, const std::vector<GvgEventReward>& rewards);

  WIRED(GvgEventRewardBlocks, groups);
  WIRED(GvgEventRewardPopupOkButton, okButton);
};

// --- All rewards of the league, in three tabs

class GvgEventRewardListPopUpParts : public PopupView {
 public:
  struct InitialData {
    Ptr<GvgEventTopModel> gvgEventRewardModel;
  };

  bool SetData(const BaseInitialData& data) override;
  void SetUI(GvgEventRewardType type);

 protected:
  void OnCreate() override;

 private:
  void ShowPlaces();

  WIRED(ChoiceRow, gvgEventRewardTabMenuParts);
  WIRED(Text, winPointValueText);  // the guild's own
  WIRED(Text, rankingValueText);
  WIRED(GvgEventRewardBlocks, gvgEventRewardParts);
  WIRED(HidePagePopupButton, closeButton);
  Ptr<GvgEventTopModel> gvgEventRewardModel;
};

// --- How a guild has done, and what each result has brought it

}  // namespace Varek::View::GvgEvent
