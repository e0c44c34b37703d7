#pragma once
#include "engine/core/Wired.h"
#include "game/Varek.h"

namespace Varek::Net::Http::GvgBattle {
struct GvgBattleGetBattleHistoryRes;
}

namespace Varek::View::GvgBattle {

// The window with the battle's log. Its tabs and its pager ask the screen for a page, which comes with Init.
class GvgBattleLogViewController : public Component {
 public:
  bool IsOpen() const { return isOpen; }
  void DispLoading();
  void OpenWindow();
  void CloseWindow();
  void TabSelected(int num);  // a HistoryType
  void Init(const Net::Http::GvgBattle::GvgBattleGetBattleHistoryRes& data);

 private:
  bool isOpen{};
};

}  // namespace Varek::View::GvgBattle
