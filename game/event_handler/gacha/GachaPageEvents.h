#pragma once
#include "game/model/gacha/GachaBonusMstModels.h"

namespace Varek::View::Gacha {
class LimitBreakGachaSelectCardConfirmPopupView;
}

// What the views of the gacha's side pages tell their screens.
namespace Varek::EventHandler::Gacha {

// A set in the list of bonuses was touched, or held.
class IGachaBonusDetailClickEventHandler {
 public:
  virtual void OnClickMultipleItem(const Model::Gacha::GachaBonus& bonus,
                                   const Model::Gacha::GachaBonusDetails& details) = 0;
};
class IGachaBonusDetailPressEventHandler {
 public:
  virtual void OnPressMultipleItem(const Model::Gacha::GachaBonus& bonus,
                                   const Model::Gacha::GachaBonusDetails& details) = 0;
};

// Of the screen that shows the films for one more draw a day.
class IGachaAdEventHandler {
 public:
  virtual bool IsViewedAdToday() const = 0;
};

// Of the screen on which the pickups of a limit-break gacha are chosen.
class ILimitBreakGachaMaterialSelectionEventHandler {
 public:
  virtual void OnRefineButtonClick() = 0;
  virtual void OnSortButtonClick() = 0;
  virtual void OnOkButtonClick(Ref<View::Gacha::LimitBreakGachaSelectCardConfirmPopupView> popupView) = 0;
  virtual void OnReset() = 0;
  virtual void OnConfirm() = 0;
};

}  // namespace Varek::EventHandler::Gacha

namespace Varek {
using EventHandler::Gacha::IGachaAdEventHandler;
using EventHandler::Gacha::IGachaBonusDetailClickEventHandler;
using EventHandler::Gacha::IGachaBonusDetailPressEventHandler;
using EventHandler::Gacha::ILimitBreakGachaMaterialSelectionEventHandler;
}  // namespace Varek
