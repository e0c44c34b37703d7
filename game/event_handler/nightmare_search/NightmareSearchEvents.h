#pragma once
#include "game/Varek.h"

// What the views of the two screens tell them on which a search is planned.
namespace Varek::EventHandler::NightmareSearch {

class INightmareSearchAreaSelectEventHandler {
 public:
  virtual void OnChangeAreaView() = 0;  // the next panel, in all areas at once
  virtual void OnSelectArea(int nightmareSearchMstId) = 0;
};

class INightmareSearchMemberSelectEventHandler {
 public:
  virtual void OnExecuteDispatch() = 0;
};

}  // namespace Varek::EventHandler::NightmareSearch

namespace Varek {
using EventHandler::NightmareSearch::INightmareSearchAreaSelectEventHandler;
using EventHandler::NightmareSearch::INightmareSearchMemberSelectEventHandler;
}  // namespace Varek
