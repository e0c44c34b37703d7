#pragma once
#include "game/controller/medal_trade/MedalTradeCommonController.h"
#include "game/view/medal_trade/MedalSeriesListScrollView.h"

namespace Varek::Controller::MedalTrade {

// The screen "MedalTradeTop": all medals that can be exchanged. Some stand together behind a parent, which opens the
// same screen again.
class MedalTradeTopController : public MedalTradeCommonController, public IMedalTradeTopEventHandler {
 public:
  using InitialData = MedalTradeTopInitialData;

  void Initialize(const BaseInitialData& data) override;
  void OnTransitionSceneBackStart() override;
  void OnMedalTradeSeriesButtonClick(Ref<View::MedalTrade::MedalPartView> row) override;
  void OnMedalTradeSeriesDetailPopupButtonClick(Ref<View::MedalTrade::MedalPartView> row) override;

 protected:
  void OnStart() override { StartTask(Open()); }

 private:
  using Series = MedalTradeSeriesMstModel;

  Routine Open();
  void InitMaster();
  Routine SetMedalScrollView();
  static Routine LoadMedalImage(Ref<View::MedalTrade::MedalPartView> row);

  // The parent is none for the whole list.
  bool IsTargetMedal(const Series& series, const Series& parent) const;
  bool IsDisplayMedalItem(const Series& series) const;
  int GetMedalTradeCount(const Series& series) const;
  int GetAssociatedSubMedalsTotalCount(const Series& parent) const;

  WIRED(View::MedalTrade::MedalSeriesListScrollView, medalSeriesListScrollView);
  MedalTradeMainInitialData medalTradeMainControllerInitialData;  // but for the chosen series
  Series parentMedalTradeSeriesMstModel;
  bool hasCounts = false;
};

}  // namespace Varek::Controller::MedalTrade
