#pragma once
#include "common/core/ObjectExtension.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/ScrollView.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/battle/IBattleEventHandler.h"
#include "game/view/common/button/TransitionButtons.h"
#include "tools/debug/TestTransitionSceneButton.h"

namespace Varek::Controller::Test {

// Where the testers write what comes from the server.
class TestApiMainView : public Component {
 public:
  void SetResultText(const std::string& text);

 private:
  WIRED(ScrollView, resultScroll);
};

// Base of the scenes that try the calls and the relay of battles by hand: a button for each operation, and a listing of
// what comes. They have no stage, so any battle may be joined.
class BattleTester : public BaseController, public EventHandler::Battle::IBattleEventHandler {
 public:
  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
  void OnCheckBattlePlaying(std::function<void()> callback) override { callback(); }

  template <class T>
  void Show(const T& answer) {
    mainView->SetResultText(LuskoCommon::Dump(answer));
  }
  // For the callback of a call.
  auto Showing() {
    return Guarded(this, [this](const auto& answer) { Show(answer); });
  }

 protected:
  // Labels the buttons with the names of a table, which each hands to the function.
  template <class Operations, class F>
  void SetUpButtons(const Operations& operations, F onClick) {
    for (size_t i = 0; i < buttons.size(); i++) {
      const bool isUsed = i < std::size(operations);
      buttons[i]->GetObject().SetActive(isUsed);
      if (!isUsed) continue;
      const std::string name(operations[i].name);
      buttons[i]->SetLabel(name);
      buttons[i]->onClick.Add([=] { onClick(name); });
    }
  }
  template <class Operations>
  static auto Find(const Operations& operations, std::string_view name) {
    const auto found = std::ranges::find_if(operations, [=](const auto& operation) { return operation.name == name; });
    return found == std::end(operations) ? nullptr : found;
  }

  WIRED(TestApiMainView, mainView);

 private:
  WIRED_LIST(View::Common::ScreenButton, buttons, 12);
  WIRED(View::Common::TransitionSceneBackButton, backButton);
  WIRED(View::Common::TestTransitionSceneButton, otherTesterButton);
};

}  // namespace Varek::Controller::Test
