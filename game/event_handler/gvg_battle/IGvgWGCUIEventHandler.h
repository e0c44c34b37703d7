#pragma once
#include <string>

#include "engine/core/Ref.h"
#include "game/Varek.h"

namespace Varek::Data::GvgBattle {
struct GvgBattleSpectateChatRecord;
}
namespace Varek::View::Common {
class PopupView;
}

namespace Varek::EventHandler::GvgBattle {

// The chat of those who watch a battle of the championship.
class IGvgWGCUIEventHandler {
 public:
  using GvgBattleSpectateChatRecord = Data::GvgBattle::GvgBattleSpectateChatRecord;

  virtual void OnVOZOpenChatButton(bool isBattleChat) {}  // a fighter changes between this chat and the guild's
  virtual void OnOpenReport(const GvgBattleSpectateChatRecord& record) {}
  // The popup goes once the report has been taken.
  virtual void OnReportMessage(const GvgBattleSpectateChatRecord& record, const std::string& report,
                               Ref<View::Common::PopupView> popupView) {}

 protected:
  ~IGvgWGCUIEventHandler() = default;
};

}  // namespace Varek::EventHandler::GvgBattle
