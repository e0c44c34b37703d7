// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/core/Callback.h"
#include "engine/core/Ref.h"
#include "game/Varek.h"

namespace Varek::View::Common {
class PopupView;
}
namespace Varek::View::GvgOutBattle {
class GvgBattleLogPopupView;
}

namespace Varek::EventHandler::GvgOutBattle {

enum class GvgLogPager { Next, Prev, First, Last };

// The older page of a battle, on which its log is a popup.
class IGvgOutBattleResultEventHandler {
 public:
  using LogPopup = Ref<View::GvgOutBattle::GvgBattleLogPopupView>;

  // The popup wants a page. The action hears how many there are.
  virtual void OnUpdatePage(LogPopup gvgBattleLogPopup, int type, int pageNo, Callback<int> pageAct) = 0;
  // Another kind of entries was chosen in a popup over the log.
  virtual void OnExtractPage(Ref<View::Common::PopupView> popupView, LogPopup gvgBattleLogPopup, int type) = 0;
  virtual void OnPager(Ref<View::Common::PopupView> popupView, GvgLogPager pager) = 0;
};

}  // namespace Varek::EventHandler::GvgOutBattle
